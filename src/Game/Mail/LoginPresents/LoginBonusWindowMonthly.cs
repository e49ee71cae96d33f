using System.Collections;

namespace VIDA;

/// <summary>A present for each day of the month. A few missed days can be made up.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 0)]
[Pin(PIN_OT_LOAD_COMPLETE, "LoadComplete", PinTypes.Output, 10)]
[Pin(PIN_OT_SELECT_ITEM, "詳細表示(アイテム)", PinTypes.Output, 11)]
[Pin(PIN_OT_SELECT_CONCEPTCARD, "詳細表示(真理想札)", PinTypes.Output, 12)]
[Pin(PIN_OT_SELECT_RECOVER, "補填表示", PinTypes.Output, 13)]
public class LoginBonusWindowMonthly : LoginBonusDays
{
    public const int PIN_IN_REFRESH = 0, PIN_OT_LOAD_COMPLETE = 10, PIN_OT_SELECT_ITEM = 11, PIN_OT_SELECT_CONCEPTCARD = 12, PIN_OT_SELECT_RECOVER = 13;

    /// <summary>The child of an entry that marks the best of the missed days, as many as can still be made up.</summary>
    public const string BestName = "Best";

    private const int GoldForGem = 1000, LastDays = 3;

    public ScrollView? ScrollLayout;

    /// <summary>Leads to the four weeks of presents, while the player gets them.</summary>
    public GameObject? Weeks;

    /// <summary>Tells how many missed days can still be made up, once there are any.</summary>
    public GameObject? MissedDays;
    public Label? TitleMonthText, LoginTotalCountText, RecoverRemainText, RecoverMaxText;

    protected override (int Item, int Card) DetailPins => (PIN_OT_SELECT_ITEM, PIN_OT_SELECT_CONCEPTCARD);

    private static int Recovered => GlobalVars.MonthlyLoginBonus_SelectRecoverDay;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_REFRESH) return;
        ClearItems();
        Refresh();
    }

    /// <summary>What stands for a day that may give several things.</summary>
    internal static GiftRecieveItemData? RewardOf(Json_PremiumLoginBonus day)
    {
        var lines = day.item ?? [];
        bool coins = day.coin >= 1 && lines.Length == 0;
        string? iname = !string.IsNullOrEmpty(day.icon) ? day.icon : coins ? GiftRecieveItemData.CoinItem : lines.FirstOrDefault()?.iname;
        int num = coins ? day.coin : lines switch { [var only] => only.num, [] => Math.Max(day.gold, 1), _ => 1 };
        var reward = !string.IsNullOrEmpty(iname) ? GiftRecieveItemData.OfItemOrCard(iname, num) : day.gold >= 1 ? GiftRecieveItemData.OfGold(day.gold) : null;
        if (reward is null) DebugUtility.LogError($"A day of the month has no reward that is known: '{iname}'.");
        return reward;
    }

    /// <summary>The missed days that are worth most, as many as can be made up.</summary>
    internal static int[] BestMissed(Json_PremiumLoginBonus[] days, int today, int[] visited, int left) =>
        [.. Enumerable.Range(1, Math.Min(today, days.Length)).Except(visited).OrderByDescending(day => WorthOf(days[day - 1])).Take(left)];

    /// <summary>What the things of a day would cost, in gold.</summary>
    private static int WorthOf(Json_PremiumLoginBonus day) => day.coin * GoldForGem + day.gold + (day.item ?? []).Sum(static line =>
        GameManager.Instance.MasterParam.GetItemParam(line.iname, false) is { } item ? line.num * Math.Max(item.coin * GoldForGem, item.buy) : 0);

    /// <summary>How many heights of the list it moves on, so that today shows.</summary>
    internal static float ScrollAmount(int today, int days) => today >= days ? 999 : today > days / 2 ? 1 : today == days / 2 ? 0.5f : -1;

    internal static void TellMonth(string table, Label? month, Label? count, Label? left, Label? most)
    {
        GameUtility.SetText(month, Player.GetLoginBonusCurrentMonth(table));
        GameUtility.SetText(count, Player.LoginCountWithType(table));
        if (!left || !most) return;
        GameUtility.SetText(left, Player.GetLoginBonusRemainRecover(table));
        GameUtility.SetText(most, Player.GetLoginBonusMaxRecover(table));
    }

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(Weeks, Player.LoginBonus28days is not null);
        Refresh();
    }

    protected override void OnItemSelect(GameObject entry)
    {
        if (ChooseMissed(entry)) Fire(PIN_OT_SELECT_RECOVER);
        else base.OnItemSelect(entry);
    }

    private void Refresh()
    {
        string? table = IsConfigWindow ? Player.LoginBonus30days?.type : TableID;
        if (!Player.IsLoginBonusTable(table))
        {
            DebugUtility.LogError($"There is no monthly table '{table}'.");
            return;
        }
        GlobalVars.MonthlyLoginBonus_SelectTableIname = table;
        var days = Player.FindPremiumLoginBonuses(table) ?? [];
        int[] visited = Player.GetLoginBonusLoginDays(table) ?? [];
        int left = Player.GetLoginBonusRemainRecover(table), today = DayOfMonth;
        var missed = left > 0 ? LoginBonusMonthState.NotReceived : LoginBonusMonthState.ShortRecover;
        int[] best = BestMissed(days, today, visited, left);
        int stamped = Recovered >= 1 ? Recovered : IsConfigWindow ? 0 : today;
        for (int day = 1; day <= days.Length; day++)
        {
            if (RewardOf(days[day - 1]) is not { } reward) continue;
            var state = day > today ? LoginBonusMonthState.None : visited.Contains(day) ? LoginBonusMonthState.Received : missed;
            var entry = AddEntry(day, today, reward, visited.Contains(day), stamps: day == stamped, month: new(state, day));
            entry.Transform.Find(BestName)?.GameObject.SetActive(best.Contains(day));
        }
        this.InChildren<OtherLook>(inactive: true)?.Wear(best.Length > 0 && today > days.Length - LastDays); // nobody is hurried on past what is soon gone
        GameUtility.SetGameObjectActive(MissedDays, Enumerable.Range(1, today).Except(visited).Any());
        TellMonth(table!, TitleMonthText, LoginTotalCountText, RecoverRemainText, RecoverMaxText);
        StartTask(WaitLoadAsync(IsConfigWindow || Recovered >= 1 ? -1 : ScrollAmount(today, days.Length)));
    }

    private void ClearItems()
    {
        // The marks would go with the entries that they lie on.
        foreach (var badge in new[] { TodayBadge, TommorowBadge }.Where(static badge => badge.Exists()))
        {
            badge!.GameObject.SetActive(false);
            badge.SetParent(Transform, keepWorld: false);
        }
        GameUtility.DestroyGameObjects(mItems);
        mItems.Clear();
    }

    private IEnumerator WaitLoadAsync(float scroll)
    {
        yield return WaitForPictures();
        if (scroll > 0) ScrollLayout.OrNull()?.Get<ListExtras>()?.PageDown(scroll);
        Fire(PIN_OT_LOAD_COMPLETE);
    }
}
