namespace VIDA;

[Wire]
public partial class JSON_GuildRaidReport
{
    public int report_id;
    public int boss_id;
    public int round;
    public int damage;
    public int posted_at;
    public JSON_GuildRaidDeck deck;
}
