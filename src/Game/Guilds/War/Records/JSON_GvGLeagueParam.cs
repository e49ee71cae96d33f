namespace VIDA;

[Wire]
public partial class JSON_GvGLeagueParam : JSON_GvGMasterParam
{
    public string id;
    public string name;
    public int min_rate;
    public int max_rate;
    public string begin_at;
    public string end_at;
    public string ranking_reward;
    public int sprite_key;
}
