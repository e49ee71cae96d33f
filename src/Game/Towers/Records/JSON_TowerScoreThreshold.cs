namespace VIDA;

[Wire]
public partial class JSON_TowerScoreThreshold
{
    public int score;
    public string rank;
    public int turn;
    public int died;
    public int retire;
    public int recover;
}
