/*
 * Carries raw VIP points, with the expiry as a 64-bit number.
 */
namespace VIDA;

[Wire]
public partial class Json_Vip
{
    public int pt;
    public long expired_at;
}
