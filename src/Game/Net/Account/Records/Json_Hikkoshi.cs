/*
 * Carries an id and the number of its expiry.
 */
namespace VIDA;

public partial class Json_Hikkoshi
{
    public string id;
    public long expired_at;
}
