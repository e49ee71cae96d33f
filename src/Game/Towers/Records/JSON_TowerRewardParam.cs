namespace VIDA;

[Wire]
public partial class JSON_TowerRewardParam
{
    public string iname;
    public JSON_TowerRewardItem[] rewards;
}
