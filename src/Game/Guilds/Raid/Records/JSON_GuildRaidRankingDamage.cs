namespace VIDA;

[Wire]
public partial class JSON_GuildRaidRankingDamage
{
    public int role;
    public int rank;
    public long score;
    public string name;
    public int lv;
    public string unit;
    public int unit_strength_total;
    public int boss_id;
    public int round;
    public int knock_down_at;
}
