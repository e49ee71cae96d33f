namespace VIDA;

[Wire]
public partial class Json_LoginBonusTable
{
    public bool IsCanRecover => remain_recover > 0 && login_days is { Length: > 0 } && TimeManager.ServerTime.Day > login_days.Length;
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
