namespace VIDA;

[Wire]
public partial class JSON_GuildRaidBattlePoint
{
    public int pt;
    public int max;
    public int ap;
    public int defbp;
}
