namespace VIDA;

[Wire]
public partial class Json_LoginBonusTable
{
    public bool IsCanRecover { get; }
    public int count;
    public string type;
    public string prefab;
    public string[] bonus_units;
    public int lastday;
    public int[] login_days;
    public int remain_recover;
    public int max_recover;
    public int current_month;
    public Json_LoginBonus[] bonuses;
    public Json_PremiumLoginBonus[] premium_bonuses;
}
