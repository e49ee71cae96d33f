/*
 * Carries pid, num_m and at as plain values, without logic.
 */
namespace VIDA;

public partial class Json_PaymentInfo
{
    public string pid;
    public int num_m;
    public long at;
}
