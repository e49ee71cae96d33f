namespace VIDA;

[Wire]
public partial class JSON_TowerRewardItem
{
    public string iname;
    public int num;
    public byte type;
    public byte visible;
}
