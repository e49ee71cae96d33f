/*
 * Carries a number and a long named at, without logic.
 */
namespace VIDA;

[Wire]
public partial class Json_FreeGacha
{
    public int num;
    public long at;
}
