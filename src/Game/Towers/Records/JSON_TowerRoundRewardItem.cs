namespace VIDA;

[Wire]
public partial class JSON_TowerRoundRewardItem : JSON_TowerRewardItem
{
    public byte round_num;
}
