/*
 * Carries the same two fields as PaidGacha, without logic.
 */
namespace VIDA;

[Wire]
public partial class Json_PaidGacha
{
    public int num;
    public long at;
}
