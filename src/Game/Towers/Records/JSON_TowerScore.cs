namespace VIDA;

[Wire]
public partial class JSON_TowerScore
{
    public string iname;
    public JSON_TowerScoreThreshold[] threshold_vals;
}
