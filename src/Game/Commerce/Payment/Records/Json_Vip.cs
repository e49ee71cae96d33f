/*
 * Holds the number pt beside the time at which the VIP state expires.
 */
namespace VIDA;

public partial class Json_Vip
{
    public int pt;
    public long expired_at;
}
