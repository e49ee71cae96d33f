/*
 * Shows one bonus on the notice board as a ring of tier buttons, with a panel for the chosen tier.
 * Init finds the bonus named by the selected board, sorts its tiers, draws them and fires pin 1000
 * for fresh progress; pin 101 draws again. A click on a tier button changes SelectedTier and calls
 * Refresh, which ends with pin 1002, so that UlmyCoinBuyUseBonusRewardDetail can read the new
 * choice from the window. Pin 103 claims the chosen tier or leads to where gems are bought or
 * spent.
 */
using System.Collections;

namespace VIDA;

/// <summary>One bonus as a sheet of the notice board: its tiers stand around a ring, which fills with the player's count.</summary>
[Pin(100, "Initialize", PinTypes.Input, 100), Pin(101, "Refresh", PinTypes.Input, 101), Pin(102, "Close Board", PinTypes.Input, 102)]
[Pin(103, "Claim Button", PinTypes.Input, 103), Pin(1000, "Request Progress", PinTypes.Output, 1000), Pin(1001, "Receive Reward", PinTypes.Output, 1001)]
[Pin(1002, "Refresh Tier", PinTypes.Output, 1002), Pin(1003, "Go to Gacha", PinTypes.Output, 1003), Pin(1004, "Go to Shop", PinTypes.Output, 1004)]
public class UlmyCoinBuyUseBonusWindow : EventBoardWindow, IFlowInterface
{
    private const int CompletionSteps = 10;

    /// <summary>
    /// Must stay in descending order with the subtractive pairs included, since ToRoman takes the
    /// first value that fits.
    /// </summary>
    private static readonly (int Value, string Signs)[] Numerals =
        [(1000, "M"), (900, "CM"), (500, "D"), (400, "CD"), (100, "C"), (90, "XC"), (50, "L"), (40, "XL"), (10, "X"), (9, "IX"), (5, "V"), (4, "IV"), (1, "I")];

    /// <summary>Its copies are set around the middle of its parent, as far from it as it is.</summary>
    public UlmyCoinBuyUseBonusTierButton? RewardTemplate;
    public Image? progressImage;
    public Label? CountLabel, countText, infoText, infoRewardText;
    public GameObject? infoContainer;

    /// <summary>Somebody whom the board may name for the sheet.</summary>
    public RawImage? unitImage;

    private readonly List<UlmyCoinBuyUseBonusTierButton> mRewardButtons = [];
    /// <summary>
    /// Init sorts these by ascending Num. The search for the next tier, the cap on the shown count
    /// and FillOf depend on that order.
    /// </summary>
    private CoinBuyUseBonusContentParam[] mBonusContent = [];

    public static UlmyCoinBuyUseBonusWindow? Instance { get => field.OrNull(); private set; }

    public CoinBuyUseBonusParam? TargetBonusParam { get; private set; }
    public CoinBuyUseBonusContentParam? TargetContentParam => mBonusContent.ElementAtOrDefault(SelectedTier);
    public int SelectedTier { get; private set; }
    /// <summary>
    /// A tier that is achieved but no longer receivable counts as claimed. With no tiers this is
    /// true.
    /// </summary>
    public bool ClaimedAll => Array.TrueForAll(mBonusContent, tier => IsAchieved(tier) && !IsReceivable(tier));

    private static PlayerData Player => GameManager.Instance.Player;

    private bool IsForBuying => TargetBonusParam?.Trigger == eCoinBuyUseBonusTrigger.Buy;

    /// <summary>
    /// Takes the greatest numeral that fits and recurses on the rest: 14 gives X, then 4 gives IV,
    /// so XIV. Zero and below find no numeral and give an empty string, which ends the recursion.
    /// </summary>
    public static string ToRoman(int number) =>
        Array.Find(Numerals, numeral => numeral.Value <= number) is (> 0 and int value, var signs) ? signs + ToRoman(number - value) : "";

    /// <summary>How much of the ring a count fills. The tiers divide it evenly, with one more part after the last.</summary>
    public static float FillOf(int count, int[] thresholds)
    {
        // With thresholds 100 and 300, a count of 200 has next 1 and before 100, so (1 + 100/200)
        // / 3 = 0.5. A count of exactly 300 gives 2/3, and anything above it finds no threshold
        // and fills the ring. For the first tier, index -1 yields 0 as the start. Math.Max
        // prevents a division by zero when a threshold equals the one before it.
        int next = Array.FindIndex(thresholds, threshold => count <= threshold), before = thresholds.ElementAtOrDefault(next - 1);
        return next < 0 ? 1 : (next + (float)(count - before) / Math.Max(1, thresholds[next] - before)) / (thresholds.Length + 1);
    }

    /// <summary>
    /// This and IsReceivable need TargetBonusParam to be set, so call them after Init has found a
    /// bonus.
    /// </summary>
    public bool IsAchieved(CoinBuyUseBonusContentParam tier) => Player.IsAchievedCoinBuyUseBonus(TargetBonusParam!.Iname, tier.Num);

    public bool IsReceivable(CoinBuyUseBonusContentParam tier) => Player.IsReceivableCoinBuyUseBonus(TargetBonusParam!.Iname, tier.Num);

    public void Activated(int pinID)
    {
        if (pinID == 100) Init();
        else if (pinID == 101) Refresh();
        else if (pinID == 102) CloseBoard();
        else if (pinID == 103 && TargetContentParam is { } tier) Fire(IsReceivable(tier) ? 1001 : IsForBuying ? 1004 : 1003);
    }

    protected override void Awake()
    {
        Instance = this;
        GameUtility.SetGameObjectActive(RewardTemplate, false);
    }

    private void Fire(int pinID) => FlowNode_GameObject.ActivateOutputLinks(this, pinID);

    private void Init()
    {
        string name = GlobalVars.SelectedEventBoardParam?.EventCategoryId ?? "";
        // The player's own copy of the bonus is preferred if it has the board's name; otherwise
        // the master data is searched.
        TargetBonusParam = Player.GetCoinBuyUseBonusParam() is { } told && told.Iname == name ? told : GameManager.Instance.MasterParam.FindCoinBuyUseBonusParam(name);
        if (TargetBonusParam == null)
        {
            DebugUtility.LogError("Current Bonus Param is null");
            return;
        }
        (mBonusContent, SelectedTier) = ([.. (TargetBonusParam.RewardSet?.Contents ?? []).OrderBy(static tier => tier.Num)], 0);
        var guest = GlobalVars.SelectedEventBoardParam?.UnitId is { Length: > 0 } id ? GameManager.Instance.MasterParam.GetUnitParam(id) : null;
        GameUtility.SetGameObjectActive(unitImage, guest != null);
        if (guest != null) GameManager.Instance.ApplyTextureAsync(unitImage, AssetPath.UnitImage2(guest, ""));
        GameUtility.SetText(CountLabel, LocalizedText.Get(IsForBuying ? "sys.COIN_BUY_LABEL" : "sys.COIN_USE_LABEL"));
        Refresh();
        // The sheet is drawn from the known counts first, so it is not blank while progress is
        // requested.
        Fire(1000);
    }

    private void Refresh()
    {
        if (TargetBonusParam == null) return;
        foreach (var (i, tier) in mBonusContent.Index())
        {
            if (i == mRewardButtons.Count) AddButton(i);
            mRewardButtons[i].Show(i, tier.Num, i == SelectedTier, IsAchieved(tier), IsReceivable(tier));
        }
        // The comparison is strict, unlike the one in FillOf: at exactly 100 of 100 and 300 the
        // text already speaks of tier II, 200 gems away, while the ring ends at the button of tier
        // I.
        int count = Player.GetCoinBuyUseBonusProgress(TargetBonusParam.Iname), next = Array.FindIndex(mBonusContent, tier => count < tier.Num);
        GameUtility.SetGameObjectActive(infoContainer, next >= 0);
        if (next >= 0)
        {
            string sentence = IsForBuying ? "sys.COIN_BUY_INFO" : "sys.COIN_USE_INFO";
            GameUtility.SetText(infoText, LocalizedText.Get(sentence, mBonusContent[next].Num - count, LocalizedText.Get("sys.COIN")));
            GameUtility.SetText(infoRewardText, LocalizedText.Get("sys.COIN_BONUS_TIER_REWARD", ToRoman(next + 1)));
        }
        // The shown count stops at the last threshold, so 350 of 300 reads 300.
        GameUtility.SetText(countText, Written.Number(Math.Min(count, mBonusContent.LastOrDefault()?.Num ?? 0)));
        progressImage!.FillAmount = FillOf(count, Array.ConvertAll(mBonusContent, static tier => tier.Num));
        // FillAmount has just been set from the count, and the animation takes the ring from there
        // to full in ten equal steps.
        if (ClaimedAll) StartTask(CompletedAnim());
        Fire(1002);
    }

    private void AddButton(int index)
    {
        var button = Objects.Copy(RewardTemplate!, RewardTemplate!.Transform.Parent);
        // The angle matches FillOf: button i stands at (i + 1) / (n + 1) of the circle, the fill
        // reached at its threshold. With three tiers that is a quarter, a half and three quarters
        // of a turn, starting from the positive y axis towards positive x.
        var (sin, cos) = MathF.SinCos(MathF.Tau * (index + 1) / (mBonusContent.Length + 1));
        var place = (RectTransform)button.Transform;
        place.AnchoredPosition = new Vector2(sin, cos) * place.AnchoredPosition.Length();
        button.Button!.Clicked.Add(() =>
        {
            // index is a parameter of this call, so each button's handler keeps its own tier.
            SelectedTier = index;
            Refresh();
        });
        button.GameObject.SetActive(true);
        mRewardButtons.Add(button);
    }

    private IEnumerator CompletedAnim()
    {
        float step = (1 - progressImage!.FillAmount) / CompletionSteps;
        for (int i = 0; i < CompletionSteps; i++)
        {
            progressImage.FillAmount += step;
            yield return WaitFor.Seconds(0.02f);
        }
    }
}

public class UlmyCoinBuyUseBonusTierButton : Component
{
    public Button? Button;
    public GameObject? ClaimEffect, GetStamp, Chosen;
    public Label? TierText, SpendAmount;

    public void Show(int index, int threshold, bool selected, bool achieved, bool receivable)
    {
        GameUtility.SetText(TierText, UlmyCoinBuyUseBonusWindow.ToRoman(index + 1));
        GameUtility.SetText(SpendAmount, Written.Number(threshold));
        GameUtility.SetGameObjectActive(Chosen, selected);
        GameUtility.SetGameObjectActive(ClaimEffect, receivable);
        // Reached and no longer claimable means collected, so the stamp and the claim effect never
        // show together.
        GameUtility.SetGameObjectActive(GetStamp, achieved && !receivable);
    }
}

/// <summary>The goods of the chosen tier, and the way to them.</summary>
[Pin(100, "Refresh", PinTypes.Input, 100)]
public class UlmyCoinBuyUseBonusRewardDetail : ShopPanel
{
    public UlmyCoinBuyUseBonusWindow? mainWindow;
    public Label? tierText, claimText;
    public Button? claimButton;
    public GameObject? RewardTemplate, CompletedLabel, RewardRoot;

    public override void Activated(int pinID)
    {
        if (pinID != 100) return;
        // Once everything is claimed the chosen tier no longer matters, and the completed label
        // replaces the rewards.
        var tier = mainWindow!.ClaimedAll ? null : mainWindow.TargetContentParam;
        Show(RewardRoot, tier != null);
        Show(CompletedLabel, tier == null);
        if (tier == null) return;
        Say(tierText, "sys.COIN_BUY_USE_TIER", UlmyCoinBuyUseBonusWindow.ToRoman(mainWindow.SelectedTier + 1));
        CoinBuyUseBonusContent.LayOut(RewardTemplate, tier);
        bool waits = mainWindow.IsReceivable(tier), achieved = mainWindow.IsAchieved(tier);
        Say(claimText, waits ? "sys.MAILBOX_RECEIVE" : achieved ? "sys.MAILBOX_RECEIVED" : "sys.TROPHY_BTN_GO");
        // Disabled just for a collected tier. One not yet reached keeps the button, which then
        // reads as the way to go and earn it.
        claimButton.OrNull()?.Interactable = waits || !achieved;
    }

    protected override void Awake() => Show(RewardTemplate, false);
}

/// <summary>Fetches the bonus of the chosen sheet.</summary>
[NodeType("System/CoinBuyUse/ReqCoinBuyUseDetail", DefaultNodeColor)]
[Pin(100, "Start", PinTypes.Input, 100), Pin(1000, "End", PinTypes.Output, 1000), Pin(1001, "No data", PinTypes.Output, 1001)]
public class FlowNode_ReqCoinBuyUseBonusDetail : RequestNode<JSON_CoinBuyUseBonusDetails>
{
    protected override (int Input, int Output) Way => (100, 1000);

    /// <summary>
    /// The board's category id names the bonus; without a board the flow goes on by End.
    /// </summary>
    protected override WebAPI? Ask() =>
        GlobalVars.SelectedEventBoardParam is { } board ? new ReqCoinBuyUseBonusDetail(board.EventCategoryId, ResponseCallback) : Skip(1000);

    protected override void Take(JSON_CoinBuyUseBonusDetails body) => CoinBuyUseBonusDetail.Deserialize(body);

    protected override Action On(Network.EErrCode code) => Leave(1001);
}
