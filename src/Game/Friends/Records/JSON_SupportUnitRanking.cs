namespace VIDA;

[Wire]
public partial class JSON_SupportUnitRanking
{
    public int rank;
    public int score;
    public string unit_iname;
    public string job_iname;
}
