namespace VIDA;

[Wire]
public partial class JSON_SupportRanking
{
    public int rank;
    public int score;
    public string uid;
    public int lv;
    public string name;
    public string selected_award;
    public Json_Unit unit;
    public JSON_SupportRankingGuild guild;
}
