namespace VIDA;

[Wire]
public partial class JSON_CombatPowerRankingGuildMember : JSON_GuildMember
{
    public int rank;
    public long combat_power;
}
