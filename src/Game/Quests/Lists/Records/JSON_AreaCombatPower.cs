namespace VIDA;

[Wire]
public partial class JSON_AreaCombatPower
{
    public string i;
    public int c_pow;
}
