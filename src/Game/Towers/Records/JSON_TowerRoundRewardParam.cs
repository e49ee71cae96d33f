namespace VIDA;

[Wire]
public partial class JSON_TowerRoundRewardParam
{
    public string iname;
    public JSON_TowerRoundRewardItem[] rewards;
}
