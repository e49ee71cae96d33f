namespace VIDA;

// Gifts for signing in. The server says which day the player has reached; what each day brings stands in data files.
public partial class PlayerData
{
    private Json_LoginBonus[]? mLoginBonus;
    private int mLoginBonusCount;
    private bool mFirstLogin;
    private readonly Dictionary<string, Json_LoginBonusTable> mLoginBonusTables = new();
    private readonly Queue<string> mLoginBonusQueue = new();
    private Json_Notify? mServerNotify;
    private Json_LoginBonusTable? mLoginBonus30days;
    private Json_LoginBonusTable? mLoginBonus28days;
    private Json_LoginBonusTable? mPremiumLoginBonus;

    public int SupportCount;
    public int SupportGold;

    public bool IsFirstLogin => mFirstLogin;
    public Json_LoginBonus[]? LoginBonus => mLoginBonus;
    public int LoginBonusCount => mLoginBonusCount;
    public Json_LoginBonusTable? LoginBonus28days => mLoginBonus28days;
    public Json_LoginBonusTable? LoginBonus30days => mLoginBonus30days;
    public Json_LoginBonusTable? PremiumLoginBonus => mPremiumLoginBonus;
    public Json_LoginBonus? RecentLoginBonus => mLoginBonus?.ElementAtOrDefault(mLoginBonusCount - 1);

    public void ForceFirstLogin() => mFirstLogin = true;

    public void ResetPremiumLoginBonus() => mPremiumLoginBonus = null;

    public int LoginCountWithType(string? type) => TableOf(type)?.count ?? 0;

    public Json_LoginBonus[]? FindLoginBonuses(string? type) => string.IsNullOrEmpty(type) ? mLoginBonus : TableOf(type)?.bonuses;

    public Json_LoginBonus? FindRecentLoginBonus(string? type) => FindLoginBonuses(type)?.ElementAtOrDefault(LoginCountWithType(type) - 1);

    public Json_PremiumLoginBonus[]? FindPremiumLoginBonuses(string? type) => TableOf(type)?.premium_bonuses;

    public string? GetLoginBonusePrefabName(string? type) => TableOf(type)?.prefab;

    public string[]? GetLoginBonuseUnitIDs(string? type) => TableOf(type)?.bonus_units;

    public int[]? GetLoginBonusLoginDays(string? type) => TableOf(type)?.login_days;

    public bool IsLastLoginBonus(string? type) => TableOf(type) is { lastday: > 0 };

    public int GetLoginBonusRemainRecover(string? type) => TableOf(type)?.remain_recover ?? -1;

    public int GetLoginBonusMaxRecover(string? type) => TableOf(type)?.max_recover ?? -1;

    public int GetLoginBonusCurrentMonth(string? type) => TableOf(type)?.current_month ?? -1;

    public bool IsLoginBonusTable(string? type) => TableOf(type) != null;

    public bool HasQueuedLoginBonus => mLoginBonusQueue.Count > 0;

    public string? DequeueNextLoginBonusTableID() => mLoginBonusQueue.TryDequeue(out string? type) ? type : null;

    /// <summary>Builds the tables of this sign-in from what the server told.</summary>
    public void InitLoginBonusTable()
    {
        if (mServerNotify is not { } notify) return;
        mFirstLogin = (notify.bonus >> 5 & 1) != 0 || (TutorialFlags & 1) == 0;
        mLoginBonusCount = notify.bonus & 0x1f;
        mLoginBonus = notify.logbonus;
        mLoginBonus28days = mPremiumLoginBonus = null;
        var tables = LoginBonusTables.Create(notify.logbotables, out var premium, notify.activePremiumBonus);
        mServerNotify = null;
        foreach (var table in tables ?? [])
        {
            if (string.IsNullOrEmpty(table.type)) continue;
            mLoginBonusTables[table.type] = table;
            if (mFirstLogin) mLoginBonusQueue.Enqueue(table.type);
            if (table.bonus_units != null && table.premium_bonuses == null) mLoginBonus28days = table;
            else if (table.login_days is { Length: > 0 }) mLoginBonus30days = table;
            else if (table.premium_bonuses != null) mPremiumLoginBonus = table;
        }
        mPremiumLoginBonus ??= premium;
        SupportCount = 1;
        SupportGold = notify.supgold;
    }

    public void UpdateLoginBonusTable(Json_Notify_Monthly monthly)
    {
        foreach (var table in LoginBonusTables.Create(monthly.tables, out _) ?? [])
        {
            if (!mLoginBonusTables.ContainsKey(table.type)) continue;
            mLoginBonusTables[table.type] = table;
            mLoginBonus30days = table;
        }
    }

    public bool SetPremiumLoginBonus(Json_LoginBonusTable? json)
    {
        if (json?.type != null && LoginBonusTables.Join(LoginBonusTables.ReadFiles(), json) is { } table)
            mPremiumLoginBonus = mLoginBonusTables[table.type] = table;
        return true;
    }

    private Json_LoginBonusTable? TableOf(string? type) => string.IsNullOrEmpty(type) ? null : mLoginBonusTables.GetValueOrDefault(type);
}
