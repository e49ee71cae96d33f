/*
 * Shows the running gem bonuses, split by trigger (Buy or Use) and kind (Daily or Period), and
 * passes a tier to be claimed on to the server. Init picks what to open on, and Refresh redraws
 * the window from master data and the player's record, with one CoinBuyUseBonusContent row per
 * tier. A row's button calls ReceiveReward, which stores the bonus and tier and fires pin 1000;
 * the reward request node reads that pair back through the static Instance. The progress request
 * node updates the player's totals first and then the badge of CoinBuyUseBonusIcon, which reads
 * them.
 */
using Kind = VIDA.eCoinBuyUseBonusType;
using Trigger = VIDA.eCoinBuyUseBonusTrigger;

namespace VIDA;

/// <summary>Presents for gems bought and for gems spent, in a day or over a longer time.</summary>
[Pin(100, "Init", PinTypes.Input, 100), Pin(101, "Refresh", PinTypes.Input, 101), Pin(110, "Show Use", PinTypes.Input, 110)]
[Pin(120, "Show Buy", PinTypes.Input, 120), Pin(130, "Refresh Badge", PinTypes.Input, 130), Pin(1000, "Receive Reward", PinTypes.Output, 1000)]
public partial class CoinBuyUseBonusWindow : ShopPanel
{
    /// <summary>
    /// The order matters: Init takes the last entry with a claim waiting, but otherwise the first
    /// that runs, so Use wins among claims and Buy among running bonuses.
    /// </summary>
    private static readonly Trigger[] Triggers = [Trigger.Buy, Trigger.Use];
    /// <summary>
    /// Awake pairs these by position with the toggles, Daily first and Period second.
    /// </summary>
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
    /// The kind last chosen for each trigger, so that switching sides brings back that side's own
    /// tab. It is empty until Init, which Activated takes as the sign that there is nothing to draw
    /// yet.
    /// </summary>
    private readonly Dictionary<Trigger, Kind> mSelectedType = [];
    private readonly List<CoinBuyUseBonusContent> mCreatedObjects = [];
    private Trigger mSelectedTrigger;

    public static CoinBuyUseBonusWindow? Instance { get => field.OrNull(); private set; }

    public CoinBuyUseBonusParam? TargetBonusParam { get; private set; }
    public CoinBuyUseBonusContentParam? TargetContentParam { get; private set; }

    public static bool IsDirtyBonusProgress() => Player.Coin != PlayerCoin;
    public static void SyncCoin() => PlayerCoin = Player.Coin;
    /// <summary>
    /// No gem count of zero or more equals -1, so the next IsDirtyBonusProgress answers true until
    /// SyncCoin stores the count again.
    /// </summary>
    public static void ResetParam() => PlayerCoin = -1;

    /// <summary>
    /// Pin 101 has no branch of its own and falls through to Refresh, as do 100, 110 and 120 once
    /// they have set their choice. Pin 130 touches just the icon's badge.
    /// </summary>
    public override void Activated(int pinID)
    {
        if (pinID == 100) Init();
        else if (pinID is 110 or 120) mSelectedTrigger = pinID == 110 ? Trigger.Use : Trigger.Buy;
        if (pinID == 130) CoinBuyUseBonusIcon.Instance.OrNull()?.RefreshBadge();
        else if (mSelectedType.Count > 0) Refresh();
    }

    public void ReceiveReward(CoinBuyUseBonusParam bonus, CoinBuyUseBonusContentParam tier)
    {
        (TargetBonusParam, TargetContentParam) = (bonus, tier);
        // The pair must be stored before the pin fires, because the reward request reads it in its
        // Ask.
        ActivateOutputLinks(1000);
    }

    protected override void Awake()
    {
        Instance = this;
        GameUtility.SetGameObjectActive(mRewardContentTemplate, false);
        foreach (var (kind, toggle) in Kinds.Zip([mDaliyToggle, mPeriodToggle]))
        {
            toggle.OrNull()?.Changed.Add(isOn =>
            {
                // Ignores a toggle going off and a kind that is already stored, so the IsOn values
                // that Refresh sets cannot start another Refresh. Before Init nothing is stored,
                // the fallback equals kind, and the handler returns.
                if (!isOn || mSelectedType.GetValueOrDefault(mSelectedTrigger, kind) == kind) return;
                mSelectedType[mSelectedTrigger] = kind;
                Refresh();
            });
        }
    }

    private static bool Runs(Trigger trigger, Kind kind) => Master.GetActiveCoinBuyUseBonusParam(trigger, kind) != null;
    private static bool Runs(Trigger trigger) => Kinds.Any(kind => Runs(trigger, kind));
    private static bool Waits(Trigger trigger) => Kinds.Any(kind => Player.IsExistReceivableCoinBuyUseBonus(trigger, kind));

    /// <summary>It opens on the last bonus with something to claim, else on the first that runs.</summary>
    private void Init()
    {
        mSelectedTrigger = Triggers.LastOrDefault(Waits, Triggers.FirstOrDefault(Runs, Trigger.Buy));
        foreach (var trigger in Triggers)
        {
            // Both triggers get an entry, even one without a bonus, because Refresh indexes the
            // dictionary directly.
            mSelectedType[trigger] =
                Kinds.LastOrDefault(kind => Player.IsExistReceivableCoinBuyUseBonus(trigger, kind), Kinds.FirstOrDefault(kind => Runs(trigger, kind), Kind.Daily));
        }
    }

    private void Refresh()
    {
        var (trigger, kind) = (mSelectedTrigger, mSelectedType[mSelectedTrigger]);
        var bonus = Master.GetActiveCoinBuyUseBonusParam(trigger, kind);
        // The switch buttons need a running bonus under both triggers. Their badges speak for the
        // opposite side: the Buy button, shown while buying, lights up for claims waiting under
        // Use.
        bool buying = trigger == Trigger.Buy, both = Triggers.All(Runs), daily = bonus?.Type == Kind.Daily;
        (GameObject? Part, bool Shown)[] parts =
        [
            (mNoBonusText, !Triggers.Any(Runs)), (mSwitchButton_Buy, buying && both), (mSwitchButton_Use, !buying && both),
            (mTitleBackground_Buy, buying), (mTitleBackground_Use, !buying), (mBonusPeriodTextRoot, bonus != null),
            (mSwitchButton_Buy_Badge, Waits(Trigger.Use)), (mSwitchButton_Use_Badge, Waits(Trigger.Buy)),
            (mDaliyToggle_Badge, Player.IsExistReceivableCoinBuyUseBonus(trigger, Kind.Daily)),
            (mPeriodToggle_Badge, Player.IsExistReceivableCoinBuyUseBonus(trigger, Kind.Period)),
            (mDaliyToggle.OrNull()?.GameObject, Runs(trigger, Kind.Daily)), (mPeriodToggle.OrNull()?.GameObject, Runs(trigger, Kind.Period)),
            (mBuyDayResetExplainObject, buying && daily), (mUseDayResetExplainObject, !buying && daily),
        ];
        foreach (var (part, shown) in parts) Show(part, shown);
        (kind == Kind.Daily ? mDaliyToggle : mPeriodToggle).OrNull()?.IsOn = true;
        (kind == Kind.Daily ? mPeriodToggle : mDaliyToggle).OrNull()?.IsOn = false;
        // Rows are reused, so they are hidden before the early return; otherwise a side without a
        // bonus, or with fewer tiers, would still show rows of the last one.
        foreach (var row in mCreatedObjects) row.GameObject.SetActive(false);
        if (bonus == null) return;

        string pattern = LocalizedText.Get("sys.BUYUSE_PERIOD_FORMAT1");
        Say(mBonusPeriodText, "sys.BUYUSE_PERIOD_FORMAT2", bonus.BeginAt.ToString(pattern), bonus.EndAt.ToString(pattern));
        GameUtility.SetText(buying ? mCurrentBuyCoinCount : mCurrentUseCoinCount, Written.Number(Player.GetCoinBuyUseBonusProgress(bonus.Iname)));
        // False sorts before true and OrderBy is stable, so claimed tiers sink to the end while
        // the rest keep their order: tiers 1, 2, 3 with 1 claimed come out as 2, 3, 1.
        foreach (var (i, tier) in (bonus.RewardSet?.Contents ?? []).OrderBy(tier => Player.IsReceivedCoinBuyUseBonus(bonus.Iname, tier.Num)).Index())
        {
            if (i == mCreatedObjects.Count) mCreatedObjects.Add(Objects.Copy(mRewardContentTemplate!, mRewardContentTemplate!.Transform.Parent));
            mCreatedObjects[i].GameObject.SetActive(true);
            mCreatedObjects[i].Refresh(bonus, tier);
        }
    }
}

/// <summary>The row of one tier.</summary>
public class CoinBuyUseBonusContent : Component
{
    /// <summary>It shows the gift that is bound to it.</summary>
    public GameObject? mRewardIcon;
    public GameObject? mReceivedImage;
    public Button? mReceiveButton;
    public Label? mTitleText, mCurrentValueText, mTargetValueText;
    public ImageArray? mBackgroundImageArray;

    private CoinBuyUseBonusParam? mBonusParam;
    private CoinBuyUseBonusContentParam? mContentParam;

    public void Refresh(CoinBuyUseBonusParam bonus, CoinBuyUseBonusContentParam tier)
    {
        (mBonusParam, mContentParam) = (bonus, tier);
        var player = GameManager.Instance.Player;
        bool waits = player.IsReceivableCoinBuyUseBonus(bonus.Iname, tier.Num);
        mReceiveButton.OrNull()?.Interactable = waits;
        // Picture 1 marks a tier that can be claimed now; one not yet reached and one already
        // claimed both get picture 0.
        mBackgroundImageArray.OrNull()?.ImageIndex = waits ? 1 : 0;
        GameUtility.SetGameObjectActive(mReceivedImage, player.IsReceivedCoinBuyUseBonus(bonus.Iname, tier.Num));
        GameUtility.SetText(mTitleText, tier.Name);
        GameUtility.SetText(mCurrentValueText, Written.Number(player.GetCoinBuyUseBonusProgress(bonus.Iname)));
        GameUtility.SetText(mTargetValueText, Written.Number(tier.Num));
        LayOut(mRewardIcon, tier);
    }

    /// <summary>
    /// Clears the earlier gifts first, so a reused row does not pile them up. A tier without reward
    /// data ends up empty. The reward panel of the notice board sheet uses this too.
    /// </summary>
    public static void LayOut(GameObject? template, CoinBuyUseBonusContentParam tier)
    {
        Gifts.Clear(template);
        foreach (var good in tier.RewardParam?.Rewards ?? [])
            Gifts.Add(template, Gifts.Of(good.iname, good.num, good.type == eCoinBuyUseBonusRewardType.Gold, good.type == eCoinBuyUseBonusRewardType.Coin));
    }

    public void OnClickReceiveReward()
    {
        // A row that Refresh has not bound yet does nothing when clicked.
        if (mBonusParam != null && mContentParam != null) CoinBuyUseBonusWindow.Instance.OrNull()?.ReceiveReward(mBonusParam, mContentParam);
    }
}

/// <summary>The way to the bonuses, while one runs.</summary>
public class CoinBuyUseBonusIcon : EverySecond
{
    public Button? mIcon;
    public GameObject? mBadge;

    public static CoinBuyUseBonusIcon? Instance { get => field.OrNull(); private set; }

    // Several doors may wear it, and what the server says of the totals comes later than they do.
    public override void Refresh() => RefreshBadge();

    public void RefreshBadge()
    {
        // A missing list counts as empty, which hides both the icon and its badge.
        var running = GameManager.Instance.MasterParam.GetEnableCoinBuyUseBonusParams() ?? [];
        GameUtility.SetGameObjectActive(mIcon, running.Length > 0);
        GameUtility.SetGameObjectActive(mBadge, running.Any(static bonus => GameManager.Instance.Player.IsExistReceivableCoinBuyUseBonus(bonus.Iname)));
    }

    protected override void Awake()
    {
        Instance = this;
        RefreshBadge();
    }
}

[NodeType("System/CoinBuyUse/ReqCoinBuyUseProgress", DefaultNodeColor)]
[Pin(100, "Start", PinTypes.Input, 100), Pin(1000, "End", PinTypes.Output, 1000)]
public class FlowNode_ReqCoinBuyUseBonusProgress : RequestNode<ReqCoinBuyUseBonusProgress.Response>
{
    protected override (int Input, int Output) Way => (100, 1000);

    /// <summary>
    /// With no bonus enabled there is nothing to ask for, so the flow leaves by End without a
    /// request.
    /// </summary>
    protected override WebAPI? Ask() =>
        Master.GetEnableCoinBuyUseBonusParams() is { Length: > 0 } ? new ReqCoinBuyUseBonusProgress(ResponseCallback) : Skip(1000);

    protected override void Take(ReqCoinBuyUseBonusProgress.Response body)
    {
        Player.Deserialize(body.bonus_stats);
        if (body.bonus_rewards != null) Player.Deserialize(body.bonus_rewards);
        // Comes after both Deserialize calls, since the badge is worked out from the player's
        // record that they update.
        CoinBuyUseBonusIcon.Instance.OrNull()?.RefreshBadge();
    }
}

[NodeType("System/CoinBuyUse/ReqCoinBuyUseReward", DefaultNodeColor)]
[Pin(100, "Start", PinTypes.Input, 100), Pin(1000, "End", PinTypes.Output, 1000), Pin(1010, "No data", PinTypes.Output, 1010)]
public class FlowNode_ReqCoinBuyUseBonusReward : RequestNode<ReqCoinBuyUseBonusReward.Response>
{
    protected override (int Input, int Output) Way => (100, 1000);

    protected override WebAPI? Ask()
    {
        // The window opens over the sheet, never the other way round.
        var (bonus, tier) = CoinBuyUseBonusWindow.Instance.OrNull() is { } window
            ? (window.TargetBonusParam, window.TargetContentParam)
            : (UlmyCoinBuyUseBonusWindow.Instance.OrNull()?.TargetBonusParam, UlmyCoinBuyUseBonusWindow.Instance.OrNull()?.TargetContentParam);
        // Without a chosen bonus and tier the flow leaves by "No data" instead of sending half a
        // request.
        return bonus != null && tier != null ? new ReqCoinBuyUseBonusReward(bonus.Iname, tier.Num, ResponseCallback) : Skip(1010);
    }

    protected override void Take(ReqCoinBuyUseBonusReward.Response body) => Player.Deserialize(body.bonus_rewards);

    /// <summary>
    /// A bonus whose period is over would fail again on a retry, so that code goes back; other
    /// codes offer the retry.
    /// </summary>
    protected override Action On(Network.EErrCode code) => code == Network.EErrCode.CoinBuyUse_OutOfPeriod ? OnBack : OnRetry;
}
