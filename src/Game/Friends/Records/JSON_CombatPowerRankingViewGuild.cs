namespace VIDA;

[Wire]
public partial class JSON_CombatPowerRankingViewGuild : JSON_ViewGuild
{
    public int rank;
    public long combat_power;
}
