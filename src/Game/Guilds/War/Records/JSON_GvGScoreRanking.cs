namespace VIDA;

[Wire]
public partial class JSON_GvGScoreRanking
{
    public int rank;
    public int score;
    public string name;
    public int level;
    public string unit;
    public string skin;
    public int role;
    public int gid;
}
