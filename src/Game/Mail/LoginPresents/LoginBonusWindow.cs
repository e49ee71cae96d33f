using System.Collections;

namespace VIDA;

/// <summary>A table of presents that counts the days on which the player came. A table that knows its days shows as a month.</summary>
[Pin(PIN_TAKE_BONUS, "Take Bonus", PinTypes.Input, 0)]
[Pin(PIN_LOADED, "Load Complete", PinTypes.Output, 10)]
[Pin(PIN_LAST_DAY, "Last Day", PinTypes.Output, 12)]
[Pin(PIN_OT_SELECT_ITEM, "詳細表示(アイテム)", PinTypes.Output, 20)]
[Pin(PIN_OT_SELECT_CONCEPTCARD, "詳細表示(真理想札)", PinTypes.Output, 21)]
[Pin(PIN_OT_SELECT_RECOVER, "補填可能なアイコンをタップ", PinTypes.Output, 22)]
public class LoginBonusWindow : LoginBonusDays
{
    public const int PIN_TAKE_BONUS = 11, PIN_LOADED = 10, PIN_LAST_DAY = 12;
    public const int PIN_OT_SELECT_ITEM = 20, PIN_OT_SELECT_CONCEPTCARD = 21, PIN_OT_SELECT_RECOVER = 22;

    /// <summary>A place of its own for each day, where the list won't do.</summary>
    public GameObject?[] PositionList = [];
    public GameObject? TodayItem, TommorowItem;
    public Label? Today, Tommorow;
    public GameObject? TommorowRow, VIPBonusRow;
    public LoginBonusVIPBadge? VIPBadge;

    /// <summary>Keys that stand in for those of the table.</summary>
    public string TodayTextID = "", TommorowTextID1 = "", TommorowTextID2 = "", LastDayTextID = "";
    public Label? TitleMonthText, LoginTotalCount, RecoverRemain, RecoverMax;

    protected override (int Item, int Card) DetailPins => (PIN_OT_SELECT_ITEM, PIN_OT_SELECT_CONCEPTCARD);

    public override void Activated(int pinID)
    {
        if (pinID == PIN_TAKE_BONUS) FlipTodaysItem();
    }

    protected override void Awake()
    {
        base.Awake();
        GameUtility.SetGameObjectActive(VIPBadge, false);
    }

    protected override void Start()
    {
        string table = (IsConfigWindow ? Player.LoginBonus30days?.type : TableID) ?? "";
        GlobalVars.MonthlyLoginBonus_SelectTableIname = table;
        mLoginBonusCount = Player.LoginCountWithType(table);
        var days = Player.FindLoginBonuses(table) ?? [];
        var rewards = Array.ConvertAll(days, RewardOf);
        int[] visited = Player.GetLoginBonusLoginDays(table) ?? [];
        foreach (var (i, reward) in rewards.Index())
            if (reward is not null && ItemList) AddDay(i + 1, reward, days[i].vip?.lv ?? 0, visited);

        bool last = Player.IsLastLoginBonus(TableID) || days.Length > 0 && mLoginBonusCount == days.Length;
        var (today, tomorrow) = (rewards.ElementAtOrDefault(mLoginBonusCount - 1), rewards.ElementAtOrDefault(mLoginBonusCount));
        Bind(TodayItem, today);
        Bind(TommorowItem, tomorrow);
        if (today is not null) GameUtility.SetText(Today, MakeTodayText(today));
        if (tomorrow is not null && !last) GameUtility.SetText(Tommorow, MakeTomorrowText(today, tomorrow));
        else if (TommorowRow) GameUtility.SetText(Tommorow, MakeLastText());
        GameUtility.SetGameObjectActive(VIPBonusRow, days.ElementAtOrDefault(mLoginBonusCount - 1)?.vip?.lv >= 1);
        if (last) Fire(PIN_LAST_DAY);
        if (visited.Length > 0) LoginBonusWindowMonthly.TellMonth(table, TitleMonthText, LoginTotalCount, RecoverRemain, RecoverMax);
        StartTask(WaitLoadAsync());
    }

    protected override void OnItemSelect(GameObject entry)
    {
        if (ChooseMissed(entry)) Fire(PIN_OT_SELECT_RECOVER);
        else base.OnItemSelect(entry);
    }

    private void AddDay(int day, GiftRecieveItemData reward, int vip, int[] visited)
    {
        bool month = visited.Length > 0, taken = month ? visited.Contains(day) : IsTaken(day);
        var state = !month || day > DayOfMonth ? LoginBonusMonthState.None : taken ? LoginBonusMonthState.Received : LoginBonusMonthState.NotReceived;
        var place = PositionList.ElementAtOrDefault(day - 1).OrNull()?.Transform;
        var entry = AddEntry(day, month ? DayOfMonth : mLoginBonusCount, reward, taken, stamps: day >= mLoginBonusCount, place, new(state, day));
        if (taken || vip <= 0 || !VIPBadge) return;
        var badge = Objects.Copy(VIPBadge!);
        GameUtility.SetText(badge.VIPRank, vip);
        Attach(badge, entry);
    }

    private string MakeTodayText(GiftRecieveItemData today) => LocalizedText.Get(Key(TodayTextID, "TODAY"), today.name, today.num, mLoginBonusCount);

    private string MakeTomorrowText(GiftRecieveItemData? today, GiftRecieveItemData tomorrow) =>
        LocalizedText.Get(today?.iname == tomorrow.iname ? Key(TommorowTextID2, "TOMMOROW2") : Key(TommorowTextID1, "TOMMOROW"), tomorrow.name);

    private string MakeLastText() => LocalizedText.Get(Key(LastDayTextID, "LAST"));

    private string Key(string given, string sentence) =>
        given != "" ? given : "sys.LOGBO_" + (TableID == "" ? "" : TableID.ToUpperInvariant() + "_") + sentence;

    private IEnumerator WaitLoadAsync()
    {
        yield return WaitForPictures();
        Fire(PIN_LOADED);
    }
}
