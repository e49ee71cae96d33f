/*
 * Plain data for the wire: a text id and a 64-bit expiry.
 */
namespace VIDA;

[Wire]
public partial class Json_Hikkoshi
{
    public string id;
    public long expired_at;
}
