namespace VIDA;

public partial class JSON_ResetCostParam
{
    public string iname;
    public JSON_ResetCostInfoParam[] cost;
}
