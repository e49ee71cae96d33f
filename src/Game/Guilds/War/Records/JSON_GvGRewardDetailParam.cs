namespace VIDA;

[Wire]
public partial class JSON_GvGRewardDetailParam
{
    public int item_type;
    public string item_iname;
    public int item_num;
}
