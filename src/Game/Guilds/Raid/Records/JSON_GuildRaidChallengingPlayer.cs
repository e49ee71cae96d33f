namespace VIDA;

[Wire]
public partial class JSON_GuildRaidChallengingPlayer
{
    public string name;
    public string unit;
    public int lv;
    public string selected_award;
    public int role_id;
    public int challenge_time;
}
