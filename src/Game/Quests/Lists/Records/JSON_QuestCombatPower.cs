namespace VIDA;

[Wire]
public partial class JSON_QuestCombatPower
{
    public string i;
    public int c_pow;
}
