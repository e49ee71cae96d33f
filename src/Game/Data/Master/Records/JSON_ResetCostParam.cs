namespace VIDA;

[Wire]
public partial class JSON_ResetCostParam
{
    public string iname;
    public JSON_ResetCostInfoParam[] cost;
}
