/*
 * Runs the bonus sheet from the flow graph's pins. Init finds the bonus of the chosen sheet, sorts
 * its tiers by threshold and draws them with the count already known, then asks the graph to fetch
 * the progress. Refresh reads the player's data again and redraws ring, texts and buttons. The
 * chosen tier is shared state: the detail panel and the claim request both read it from here, and
 * each redraw of the buttons tells the graph that the panel may need a refresh.
 */
namespace VIDA;

/// <summary>One bonus as a sheet of the notice board: its tiers stand around a ring, which fills with the player's count.</summary>
[Pin(PIN_INPUT_INIT, "Initialize", PinTypes.Input, PIN_INPUT_INIT), Pin(PIN_INPUT_REFRESH, "Refresh", PinTypes.Input, PIN_INPUT_REFRESH)]
[Pin(PIN_CLOSE_BOARD, "Close Board", PinTypes.Input, PIN_CLOSE_BOARD), Pin(PIN_CLAIM_BUTTON, "Claim Button", PinTypes.Input, PIN_CLAIM_BUTTON)]
[Pin(PIN_OUTPUT_REQ_PROGRESS, "Request Progress", PinTypes.Output, PIN_OUTPUT_REQ_PROGRESS)]
[Pin(PIN_OUTPUT_RECEIVE_REWARD, "Receive Reward", PinTypes.Output, PIN_OUTPUT_RECEIVE_REWARD)]
[Pin(PIN_OUTPUT_REFRESH_TIER, "Refresh Tier", PinTypes.Output, PIN_OUTPUT_REFRESH_TIER)]
[Pin(PIN_OUTPUT_GOTO_GACHA, "Go to Gacha", PinTypes.Output, PIN_OUTPUT_GOTO_GACHA), Pin(PIN_OUTPUT_GOTO_SHOP, "Go to Shop", PinTypes.Output, PIN_OUTPUT_GOTO_SHOP)]
public class UlmyCoinBuyUseBonusWindow : EventBoardWindow, IFlowInterface
{
    public const int PIN_INPUT_INIT = 100, PIN_INPUT_REFRESH = 101, PIN_CLOSE_BOARD = 102, PIN_CLAIM_BUTTON = 103, PIN_OUTPUT_REQ_PROGRESS = 1000;
    public const int PIN_OUTPUT_RECEIVE_REWARD = 1001, PIN_OUTPUT_REFRESH_TIER = 1002, PIN_OUTPUT_GOTO_GACHA = 1003, PIN_OUTPUT_GOTO_SHOP = 1004;

    /// <summary>
    /// Must stay in falling order, as ToRoman takes the first value that fits. The pairs such as CM
    /// and IV stand among the others so that no subtraction is needed.
    /// </summary>
    private static readonly (int Value, string Signs)[] Numerals =
        [(1000, "M"), (900, "CM"), (500, "D"), (400, "CD"), (100, "C"), (90, "XC"), (50, "L"), (40, "XL"), (10, "X"), (9, "IX"), (5, "V"), (4, "IV"), (1, "I")];

    /// <summary>Its copies are set around the middle of its parent, as far from it as it is.</summary>
    public UlmyCoinBuyUseBonusTierButton? RewardTemplate;
    public Image? progressImage;
    public Label? CountLabel, countText, infoText, infoRewardText;
    public GameObject? infoContainer;

    /// <summary>Somebody whom the board may name for the sheet.</summary>
    public RawImage? BGUnitImage;

    /// <summary>
    /// One button for each tier, at the same index as in mBonusContent. They are made on first need
    /// and used again afterwards.
    /// </summary>
    private readonly List<UlmyCoinBuyUseBonusTierButton> mRewardButtons = [];
    /// <summary>
    /// Sorted by rising threshold in Init; Refresh and the count text rely on that order.
    /// </summary>
    private CoinBuyUseBonusContentParam[] mBonusContent = [];
    private EventBoardParam? mCurrentEvent;

    /// <summary>What the player has bought or spent for it.</summary>
    private int mGemSpent;

    public static UlmyCoinBuyUseBonusWindow? Instance { get => field.OrNull(); private set; }

    public CoinBuyUseBonusParam? TargetBonusParam { get; private set; }
    public CoinBuyUseBonusContentParam? TargetContentParam => mBonusContent.ElementAtOrDefault(SelectedTier);
    /// <summary>
    /// Counted from 0 in the sorted tiers. Init puts it back to 0, while a refresh leaves the
    /// player's choice alone.
    /// </summary>
    public int SelectedTier { get; private set; }
    /// <summary>
    /// True as well for a bonus without tiers, as there is nothing left to collect.
    /// </summary>
    public bool ClaimedAll => Array.TrueForAll(mBonusContent, tier => IsAchieved(tier) && !IsReceivable(tier));

    private static PlayerData Player => GameManager.Instance.Player;

    /// <summary>
    /// Any trigger other than Buy is treated as spending, in the texts and in where the claim
    /// button leads.
    /// </summary>
    private bool IsForBuying => TargetBonusParam?.Trigger == eCoinBuyUseBonusTrigger.Buy;

    /// <summary>
    /// Takes the largest value that fits and goes on with the rest: 14 gives X, then 4 gives IV, so
    /// XIV. At 0 nothing fits, Find returns the default pair, and the empty string ends the
    /// recursion.
    /// </summary>
    public static string ToRoman(int number) =>
        Array.Find(Numerals, numeral => numeral.Value <= number) is ( > 0 and int value, var signs) ? signs + ToRoman(number - value) : "";

    /// <summary>
    /// Needs a bonus found by Init. Achieved and receivable are looked up separately by bonus name
    /// and threshold; achieved but not receivable means collected.
    /// </summary>
    public bool IsAchieved(CoinBuyUseBonusContentParam tier) => Player.IsAchievedCoinBuyUseBonus(TargetBonusParam!.Iname, tier.Num);

    public bool IsReceivable(CoinBuyUseBonusContentParam tier) => Player.IsReceivableCoinBuyUseBonus(TargetBonusParam!.Iname, tier.Num);

    public void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_INIT: Init(); break;
            case PIN_INPUT_REFRESH: Refresh(); break;
            case PIN_CLOSE_BOARD: CloseBoard(); break;
            // With no tier at the chosen place the claim is ignored.
            case PIN_CLAIM_BUTTON when TargetContentParam is { } tier: HandleContentParam(tier); break;
        }
    }

    protected override void Awake()
    {
        Instance = this;
        GameUtility.SetGameObjectActive(RewardTemplate, false);
    }

    private void Fire(int pinID) => FlowNode_GameObject.ActivateOutputLinks(this, pinID);

    private void Init()
    {
        mCurrentEvent = GlobalVars.SelectedEventBoardParam;
        string name = mCurrentEvent?.EventCategoryId ?? "";
        // The bonus held with the player's data goes first, but only if it is the one the sheet
        // names; otherwise the master data is searched by that name. If neither has it, Init stops
        // before any request, and Refresh does nothing either.
        TargetBonusParam = Player.GetCoinBuyUseBonusParam() is { } told && told.Iname == name ? told : GameManager.Instance.MasterParam.FindCoinBuyUseBonusParam(name);
        if (TargetBonusParam == null)
        {
            DebugUtility.LogError(mCurrentEvent == null ? "Current Event is null" : "Current Bonus Param is null");
            return;
        }
        (mBonusContent, SelectedTier) = ([.. (TargetBonusParam.RewardSet?.Contents ?? []).OrderBy(static tier => tier.Num)], 0);
        RefreshUnitImage();
        GameUtility.SetText(CountLabel, LocalizedText.Get(IsForBuying ? "sys.COIN_BUY_LABEL" : "sys.COIN_USE_LABEL"));
        Refresh();
        // Comes after the first drawing, so the sheet already shows the known count while the
        // request runs. The new count appears only when the graph comes back by PIN_INPUT_REFRESH.
        Fire(PIN_OUTPUT_REQ_PROGRESS);
    }

    private void Refresh()
    {
        if (TargetBonusParam == null) return;
        mGemSpent = Player.GetCoinBuyUseBonusProgress(TargetBonusParam.Iname);
        // The first threshold above the count is the next goal. With tiers at 100, 300 and 500 and
        // a count of 300, index 2 is found: 200 are missing and tier III is announced. Once the
        // last is reached the result is -1 and the info is hidden.
        int next = Array.FindIndex(mBonusContent, tier => mGemSpent < tier.Num);
        GameUtility.SetGameObjectActive(infoContainer, next >= 0);
        if (next >= 0)
        {
            GameUtility.SetText(infoText, GetRequiredText(mBonusContent[next]));
            GameUtility.SetText(infoRewardText, GetRewardText(next + 1));
        }
        SetProgressArrow();
        // Has to follow SetProgressArrow, which sets the fill of the same image.
        if (ClaimedAll) StartTask(RewardRing.Complete(progressImage!));
        ShowTiers();
    }

    private void ShowTiers()
    {
        foreach (var (i, tier) in mBonusContent.Index())
        {
            // The tiers are walked in order, so a missing button is the next to be appended and
            // gets index i.
            if (i == mRewardButtons.Count) AddButton(i);
            mRewardButtons[i].SetOverallButton(i, tier.Num, i == SelectedTier, IsAchieved(tier), IsReceivable(tier));
        }
        // The detail panel doesn't watch SelectedTier; this pin is how the graph learns to refresh
        // it.
        Fire(PIN_OUTPUT_REFRESH_TIER);
    }

    /// <summary>
    /// Called only for a tier above the count, so the difference is greater than zero.
    /// </summary>
    private string GetRequiredText(CoinBuyUseBonusContentParam tier) =>
        LocalizedText.Get(IsForBuying ? "sys.COIN_BUY_INFO" : "sys.COIN_USE_INFO", tier.Num - mGemSpent, LocalizedText.Get("sys.COIN"));

    private static string GetRewardText(int tier) => LocalizedText.Get("sys.COIN_BONUS_TIER_REWARD", ToRoman(tier));

    private void SetProgressArrow()
    {
        // The text stops at the last threshold: a count of 620 with a last tier of 500 shows 500.
        // Without tiers it shows 0.
        GameUtility.SetText(countText, Math.Min(mGemSpent, mBonusContent.LastOrDefault()?.Num ?? 0));
        progressImage!.FillAmount = RewardRing.FillOf(mGemSpent, Array.ConvertAll(mBonusContent, static tier => tier.Num));
    }

    private void RefreshUnitImage()
    {
        // A sheet without a unit id, or with one the master data doesn't know, hides the picture.
        var guest = mCurrentEvent?.UnitId is { Length: > 0 } id ? GameManager.Instance.MasterParam.FindUnitParam(id) : null;
        GameUtility.SetGameObjectActive(BGUnitImage, guest != null);
        if (guest != null) GameManager.Instance.ApplyTextureAsync(BGUnitImage, AssetPath.UnitImage2(guest, ""));
    }

    /// <summary>A tier that isn't reached yet leads to where gems are bought or spent.</summary>
    private void HandleContentParam(CoinBuyUseBonusContentParam tier) =>
        Fire(IsReceivable(tier) ? PIN_OUTPUT_RECEIVE_REWARD : IsForBuying ? PIN_OUTPUT_GOTO_SHOP : PIN_OUTPUT_GOTO_GACHA);

    private void AddButton(int index)
    {
        // The template was hidden in Awake, so the copy is turned on only after it has its place
        // and its handler.
        var button = Objects.Copy(RewardTemplate!, RewardTemplate!.Transform.Parent);
        RewardRing.Place(button, index, mBonusContent.Length);
        // The index is this call's own parameter, so each handler keeps the place of its button.
        button.Button!.Clicked.Add(() => OnTierSelect(index));
        button.GameObject.SetActive(true);
        mRewardButtons.Add(button);
    }

    private void OnTierSelect(int index)
    {
        // The count hasn't changed, so drawing the buttons again is enough; Refresh isn't needed.
        SelectedTier = index;
        ShowTiers();
    }
}
