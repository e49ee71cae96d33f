namespace VIDA;

[Wire]
public partial class Json_PremiumLoginBonusItem
{
    public string iname;
    public int num;
}
