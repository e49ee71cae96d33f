namespace VIDA;

[Wire]
public partial class Json_PremiumLoginBonus
{
    public string icon;
    public Json_PremiumLoginBonusItem[] item;
    public int coin;
    public int gold;
    public Json_PremiumLoginBonus premium;
}
