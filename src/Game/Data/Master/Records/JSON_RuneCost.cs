namespace VIDA;

[Wire]
public partial class JSON_RuneCost
{
    public string iname;
    public string use_item;
    public int use_item_num;
    public int use_gold;
    public int use_coin;
}
