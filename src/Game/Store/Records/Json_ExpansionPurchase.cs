/*
 * Carries one raw expansion by iname, with its expiry as a 64-bit number.
 */
namespace VIDA;

[Wire]
public partial class Json_ExpansionPurchase
{
    public string iname;
    public long expired_at;
}
