namespace VIDA;

[Wire]
public partial class JSON_ResetCostInfoParam
{
    public int type;
    public string item_iname;
    public int[] costs;
}
