/*
 * Shows the tiers of one bonus at a time, chosen by trigger (buy or use) and kind (daily or
 * period). Init picks both, then ChangeTrigger sets titles, switches and badges and calls
 * ChangeTab, which fills the rows; a toggle goes to ChangeTab directly. A claim in a row comes
 * back through Instance to ReceiveReward, which stores the target and activates the output. Apart
 * from this, the static PlayerCoin remembers the gems at the last sync, across windows.
 */
using Kind = VIDA.eCoinBuyUseBonusType;
using Trigger = VIDA.eCoinBuyUseBonusTrigger;

namespace VIDA;

/// <summary>Presents for gems bought and for gems spent, in a day or over a longer time.</summary>
[Pin(PIN_INPUT_INIT, "Init", PinTypes.Input, PIN_INPUT_INIT), Pin(PIN_INPUT_REFRESH, "Refresh", PinTypes.Input, PIN_INPUT_REFRESH)]
[Pin(PIN_INPUT_CHANGE_USE_BONUS, "Show Use", PinTypes.Input, PIN_INPUT_CHANGE_USE_BONUS)]
[Pin(PIN_INPUT_CHANGE_BUY_BONUS, "Show Buy", PinTypes.Input, PIN_INPUT_CHANGE_BUY_BONUS)]
[Pin(PIN_INPUT_REFRESH_BADGE, "Refresh Badge", PinTypes.Input, PIN_INPUT_REFRESH_BADGE)]
[Pin(PIN_OUTPUT_RECEIVE_REWARD, "Receive Reward", PinTypes.Output, PIN_OUTPUT_RECEIVE_REWARD)]
public partial class CoinBuyUseBonusWindow : ShopPanel
{
    public const int PIN_INPUT_INIT = 100, PIN_INPUT_REFRESH = 101, PIN_INPUT_CHANGE_USE_BONUS = 110, PIN_INPUT_CHANGE_BUY_BONUS = 120;
    public const int PIN_INPUT_REFRESH_BADGE = 130, PIN_OUTPUT_RECEIVE_REWARD = 1000;

    /// <summary>
    /// The order of both arrays decides the defaults. If buy and use both have something to claim,
    /// the last, Use, is opened; if neither has but both run, the first, Buy.
    /// </summary>
    private static readonly Trigger[] Triggers = [Trigger.Buy, Trigger.Use];
    private static readonly Kind[] Kinds = [Kind.Daily, Kind.Period];

    // The totals can only have moved when the gems did.
    private static int PlayerCoin = -1;

    public Label? mBonusPeriodText, mCurrentUseCoinCount, mCurrentBuyCoinCount;
    public Toggle? mDaliyToggle, mPeriodToggle;
    public CoinBuyUseBonusContent? mRewardContentTemplate;
    public GameObject? mBonusPeriodTextRoot, mSwitchButton_Use, mSwitchButton_Buy, mTitleBackground_Use, mTitleBackground_Buy, mNoBonusText;
    public GameObject? mUseDayResetExplainObject, mBuyDayResetExplainObject;
    public GameObject? mSwitchButton_Use_Badge, mSwitchButton_Buy_Badge, mDaliyToggle_Badge, mPeriodToggle_Badge;

    /// <summary>
    /// Each trigger remembers its own kind: whoever leaves Use on Period, looks at Buy and returns
    /// finds Period again. A trigger without an entry counts as Daily.
    /// </summary>
    private readonly Dictionary<Trigger, Kind> mSelectedType = [];
    private (Kind Type, Toggle? Toggle, GameObject? Badge)[] mTypeToggles = [];
    private readonly List<CoinBuyUseBonusContent> mCreatedObjects = [];
    private Trigger mSelectedTrigger;

    public static CoinBuyUseBonusWindow? Instance { get => field.OrNull(); private set; }

    public CoinBuyUseBonusParam? TargetBonusParam { get; private set; }
    public CoinBuyUseBonusContentParam? TargetContentParam { get; private set; }

    private Kind SelectedType
    {
        get => mSelectedType.GetValueOrDefault(mSelectedTrigger, Kind.Daily);
        set => mSelectedType[mSelectedTrigger] = value;
    }

    /// <summary>
    /// After a sync at 500 gems, a balance of 450 is dirty until the next SyncCoin. ResetParam puts
    /// -1 there, which no balance of zero or more equals, so the next question is answered with
    /// true.
    /// </summary>
    public static bool IsDirtyBonusProgress() => Player.Coin != PlayerCoin;
    public static void SyncCoin() => PlayerCoin = Player.Coin;
    public static void ResetParam() => PlayerCoin = -1;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_INIT: Init(); break;
            case PIN_INPUT_REFRESH: ChangeTrigger(mSelectedTrigger); break;
            case PIN_INPUT_CHANGE_USE_BONUS: ChangeTrigger(Trigger.Use); break;
            case PIN_INPUT_CHANGE_BUY_BONUS: ChangeTrigger(Trigger.Buy); break;
            case PIN_INPUT_REFRESH_BADGE: RefreshHomeBadge(); break;
        }
    }

    public void ReceiveReward(CoinBuyUseBonusParam bonus, CoinBuyUseBonusContentParam tier)
    {
        (TargetBonusParam, TargetContentParam) = (bonus, tier);
        // The targets are set before this, so that whatever the link starts can read them.
        ActivateOutputLinks(PIN_OUTPUT_RECEIVE_REWARD);
    }

    protected override void Awake()
    {
        Instance = this;
        // The template is only copied from, never filled, so it stays hidden.
        GameUtility.SetGameObjectActive(mRewardContentTemplate, false);
        mTypeToggles = [(Kind.Daily, mDaliyToggle, mDaliyToggle_Badge), (Kind.Period, mPeriodToggle, mPeriodToggle_Badge)];
        foreach (var (type, toggle, _) in mTypeToggles) toggle.OrNull()?.Changed.Add(isOn => OnChangeTypeToggle(type, isOn));
    }

    private static void RefreshHomeBadge() => CoinBuyUseBonusIcon.Instance.OrNull()?.RefreshBadge();

    private static bool Runs(Trigger trigger, Kind kind) => Master.GetActiveCoinBuyUseBonusParam(trigger, kind) != null;
    private static bool Runs(Trigger trigger) => Kinds.Any(kind => Runs(trigger, kind));
    private static bool IsActiveBonusTriggerBadge(Trigger trigger) => Kinds.Any(kind => Player.IsExistReceivableCoinBuyUseBonus(trigger, kind));

    /// <summary>The last bonus with something to claim, else the first that runs.</summary>
    private static Trigger SelectDefaultTrigger() => Triggers.LastOrDefault(IsActiveBonusTriggerBadge, Triggers.FirstOrDefault(Runs, Trigger.Buy));

    /// <summary>
    /// Something to claim comes before what merely runs: with both claimable it is Period, with
    /// none claimable but both running Daily, and with nothing running Daily too.
    /// </summary>
    private static Kind SelectDefaultToggle(Trigger trigger) =>
        Kinds.LastOrDefault(kind => Player.IsExistReceivableCoinBuyUseBonus(trigger, kind), Kinds.FirstOrDefault(kind => Runs(trigger, kind), Kind.Daily));

    private void Init()
    {
        foreach (var trigger in Triggers) mSelectedType[trigger] = SelectDefaultToggle(trigger);
        ChangeTrigger(SelectDefaultTrigger());
    }

    private void OnChangeTypeToggle(Kind kind, bool isOn)
    {
        // ChangeTab sets the toggles itself, which may call this again. The toggle switched off
        // and the kind already selected are ignored, so that ends here; for this SelectedType must
        // be set before ChangeTab is called.
        if (!isOn || kind == SelectedType) return;
        SelectedType = kind;
        ChangeTab(mSelectedTrigger, kind);
    }

    private void ChangeTrigger(Trigger trigger)
    {
        // Comes first, because SelectedType below looks up the kind under this trigger.
        mSelectedTrigger = trigger;
        // The switch is shown only if both triggers have a running bonus, as there is no other
        // side to go to otherwise.
        bool buying = trigger == Trigger.Buy, both = Triggers.All(Runs);
        Show(mNoBonusText, !Triggers.Any(Runs));
        Show(mSwitchButton_Buy, buying && both);
        Show(mSwitchButton_Use, !buying && both);
        Show(mTitleBackground_Buy, buying);
        Show(mTitleBackground_Use, !buying);
        RefreshBadge(trigger);
        ChangeTab(trigger, SelectedType);
    }

    private void RefreshBadge(Trigger trigger)
    {
        // Crosswise, because the Buy switch is visible while Buy is open: its badge tells of
        // claims waiting on the Use side, and the other way round.
        Show(mSwitchButton_Buy_Badge, IsActiveBonusTriggerBadge(Trigger.Use));
        Show(mSwitchButton_Use_Badge, IsActiveBonusTriggerBadge(Trigger.Buy));
        foreach (var (type, _, badge) in mTypeToggles) Show(badge, Player.IsExistReceivableCoinBuyUseBonus(trigger, type));
    }

    private void ChangeTab(Trigger trigger, Kind kind)
    {
        var bonus = Master.GetActiveCoinBuyUseBonusParam(trigger, kind);
        // Without a bonus, daily is false and the comparison with EndAt below is false too, so
        // explanations and period are hidden.
        bool buying = trigger == Trigger.Buy, daily = bonus?.Type == Kind.Daily;
        foreach (var (type, toggle, _) in mTypeToggles)
        {
            GameUtility.SetGameObjectActive(toggle, Runs(trigger, type));
            toggle.OrNull()?.IsOn = type == kind;
        }
        Show(mBuyDayResetExplainObject, buying && daily);
        Show(mUseDayResetExplainObject, !buying && daily);
        Show(mBonusPeriodTextRoot, bonus?.EndAt < TimeManager.ServerTime.AddYears(1)); // others have no end that matters
        // Hides all rows before the early return, so none of the last tab stays. After five rows,
        // a bonus with three tiers shows the first three again and leaves two hidden.
        foreach (var row in mCreatedObjects) row.GameObject.SetActive(false);
        if (bonus == null) return;

        Say(mBonusPeriodText, "sys.BUYUSE_PERIOD_FORMAT2", Written.Moment(bonus.BeginAt), Written.End(bonus.EndAt));
        GameUtility.SetText(buying ? mCurrentBuyCoinCount : mCurrentUseCoinCount, Player.GetCoinBuyUseBonusProgress(bonus.Iname));
        // False sorts before true and the sort is stable, so claimed tiers sink to the end and the
        // rest keep their order: 100 (claimed), 300, 500 become 300, 500, 100.
        foreach (var (i, tier) in (bonus.RewardSet?.Contents ?? []).OrderBy(tier => Player.IsReceivedCoinBuyUseBonus(bonus.Iname, tier.Num)).Index())
        {
            // Rows are made only when the list runs out and are kept for later tabs, so there are
            // never more than the longest bonus needed.
            if (i == mCreatedObjects.Count) mCreatedObjects.Add(Objects.Copy(mRewardContentTemplate!, mRewardContentTemplate!.Transform.Parent));
            mCreatedObjects[i].GameObject.SetActive(true);
            mCreatedObjects[i].Refresh(bonus, tier);
        }
    }
}
