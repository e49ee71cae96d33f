namespace VIDA;

[Wire]
public partial class Json_LoginBonus
{
    public string iname;
    public int num;
    public int coin;
    public Json_LoginBonusVip vip;
}
