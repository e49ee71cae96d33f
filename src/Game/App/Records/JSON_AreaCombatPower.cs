/*
 * Carries one string and one integer as plain data.
 */
namespace VIDA;

public partial class JSON_AreaCombatPower
{
    public string i;
    public int c_pow;
}
