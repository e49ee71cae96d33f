using System.Collections;

namespace VIDA;

/// <summary>Four weeks of presents, a week at a time, with one of the table's units standing beside them.</summary>
[Pin(PIN_IN_TAKE_BONUS, "Take Bonus", PinTypes.Input, 0)]
[Pin(PIN_OUT_LOAD_COMPLETE, "Load Complete", PinTypes.Output, 10)]
[Pin(PIN_OUT_LAST_DAY, "Last Day", PinTypes.Output, 12)]
[Pin(PIN_OUT_TAKEN, "Taked", PinTypes.Output, 13)]
[Pin(PIN_OUT_ITEM_DETAIL, "詳細表示（アイテム）", PinTypes.Output, 14)]
[Pin(PIN_OUT_CARD_DETAIL, "詳細表示（真理想札）", PinTypes.Output, 15)]
[Pin(PIN_OUT_MESSAGE_CLOSED, "Message Closed", PinTypes.Output, 16)]
public class LoginBonusWindow28days : LoginBonusDays
{
    public const int PIN_IN_TAKE_BONUS = 11;
    public const int PIN_OUT_LOAD_COMPLETE = 10, PIN_OUT_LAST_DAY = 12, PIN_OUT_TAKEN = 13, PIN_OUT_ITEM_DETAIL = 14, PIN_OUT_CARD_DETAIL = 15;
    public const int PIN_OUT_MESSAGE_CLOSED = 16;
    private const int Week = 7, Days = 28;

    /// <summary>A place for each day of a week, where the list won't do.</summary>
    public GameObject?[] PositionList = [];
    public GameObject? LastItem, TodayItem, TommorowItem;
    public List<Toggle> WeakToggle = [];
    public Label? Title, GainLastItemMessage, PopupMessage;
    public GameObject? RemainingCounter;
    public Label? RemainingCount;
    public PreviewStage? Preview;

    /// <summary>A window that tells about today and tomorrow, so many seconds after the stamp.</summary>
    public LoginBonusWindow? Message;
    public float MessageDelay;

    private LoginBonusWindow? mMessageWindow;

    protected override (int Item, int Card) DetailPins => (PIN_OUT_ITEM_DETAIL, PIN_OUT_CARD_DETAIL);

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_TAKE_BONUS || !FlipTodaysItem()) return;
        if (Message) StartTask(DelayPopupMessage());
        else Fire(PIN_OUT_TAKEN);
    }

    protected override void Start()
    {
        string table = (IsConfigWindow ? Player.LoginBonus28days?.type : TableID) ?? "";
        mLoginBonusCount = Player.LoginCountWithType(table);
        var rewards = Array.ConvertAll(Player.FindLoginBonuses(table) ?? [], RewardOf);
        foreach (var (i, reward) in rewards.Index())
        {
            if (reward is null || !ItemList) continue;
            AddEntry(i + 1, mLoginBonusCount, reward, IsTaken(i + 1), stamps: false, PositionList.ElementAtOrDefault(i % Week).OrNull()?.Transform);
        }
        bool last = Player.IsLastLoginBonus(TableID) || rewards.Length > 0 && mLoginBonusCount == rewards.Length;
        Tell(rewards, last);
        if (last) Fire(PIN_OUT_LAST_DAY);

        int week = Math.Max(mLoginBonusCount - 1, 0) / Week;
        OnWeakSelect(week);
        if (week > 0) GameUtility.SetText(Title, LocalizedText.Get("sys.LOGBO_WEEKS"));
        foreach (var (i, toggle) in WeakToggle.Index())
        {
            toggle.IsOn = i == week;
            toggle.Changed.Add(on =>
            {
                if (on) OnWeakSelect(i);
            });
        }
        StartTask(WaitLoadAsync(Present(Player.GetLoginBonuseUnitIDs(table))));
    }

    protected override void OnDestroy() => GameUtility.DestroyGameObject(mMessageWindow);

    private static string GetPopupMessage(GiftRecieveItemData? today) => today is null ? "" : LocalizedText.Get("sys.LOGBO_POPUP_MESSAGE", today.name, today.num);

    private static string GetGainLastItemMessage(GiftRecieveItemData? last) => last is null ? "" : LocalizedText.Get("sys.LOGBO_GAIN_LASTITEM", last.name);

    private void Tell(GiftRecieveItemData?[] rewards, bool last)
    {
        var (today, final) = (rewards.ElementAtOrDefault(mLoginBonusCount - 1), rewards.LastOrDefault(static reward => reward is not null));
        GameUtility.SetText(RemainingCount, Math.Max(Days - mLoginBonusCount, 0));
        GameUtility.SetGameObjectActive(RemainingCounter, !last);
        GameUtility.SetText(PopupMessage, GetPopupMessage(today));
        GameUtility.SetText(GainLastItemMessage, GetGainLastItemMessage(final));
        Bind(TodayItem, today);
        Bind(TommorowItem, rewards.ElementAtOrDefault(mLoginBonusCount));
        Bind(LastItem, final);
    }

    private void OnWeakSelect(int week)
    {
        foreach (var (i, entry) in mItems.Index()) entry.GameObject.SetActive(i / Week == week);
    }

    private UnitPreview? Present(string[]? units)
    {
        if (units is not { Length: > 0 } || !Preview) return null;
        var unit = new UnitData();
        unit.Setup(units[Random.Shared.Next(units.Length)], 0, 0, 0, null, 1, EElement.None);
        return Preview!.Show(unit);
    }

    private IEnumerator WaitLoadAsync(UnitPreview? figure)
    {
        yield return WaitForPictures();
        while (figure.OrNull() is { IsLoading: true }) yield return null;
        Fire(PIN_OUT_LOAD_COMPLETE);
    }

    private IEnumerator DelayPopupMessage()
    {
        yield return WaitFor.Seconds(MessageDelay);
        mMessageWindow = Objects.Copy(Message!);
        mMessageWindow.TableID = TableID;
        while (mMessageWindow) yield return null;
        Fire(PIN_OUT_MESSAGE_CLOSED);
    }
}
