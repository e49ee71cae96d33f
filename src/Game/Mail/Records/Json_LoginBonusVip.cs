namespace VIDA;

[Wire]
public partial class Json_LoginBonusVip
{
    public int lv;
}
