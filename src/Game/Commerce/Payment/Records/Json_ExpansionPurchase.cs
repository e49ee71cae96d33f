/*
 * Pairs the iname of an expansion with the time it expires.
 */
namespace VIDA;

public partial class Json_ExpansionPurchase
{
    public string iname;
    public long expired_at;
}
