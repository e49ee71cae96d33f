/*
 * Shows how many rank-ups the player has left and sells more of them for coins. The panel compares
 * the player's state with what it drew last on each Update and redraws only on a change. Its
 * button opens the add window and hands it Buy, which the window calls with the number chosen on
 * its slider. The window's other button, for a full refill, doesn't pass through Buy but fires a
 * pin.
 */
namespace VIDA;

/// <summary>How many rank-ups are left, when the next comes back, and the way to buy more.</summary>
public class AbilityRankUpPanel : Widget
{
    public const string AB_RANKUP_ADD_WINDOW_PATH = "UI/AbilityRankupPointWindow";

    public Label RemainingCount, RecoveryTimeText;
    public VIDA_Button ResetButton;

    /// <summary>
    /// The pair drawn last. The count of -1 makes the first Update draw.
    /// </summary>
    private (int Count, long Seconds) mShown = (-1, 0);

    private static FixParam Fix => GameManager.Instance.MasterParam.FixParam;

    protected override void Awake() =>
        Popup.Bind(ResetButton, () => Popup.Open<AbilityRankUpPointAddWindow>(AB_RANKUP_ADD_WINDOW_PATH, this)?.Init(Buy));

    protected override void Update()
    {
        int count = Player.AbilityRankUpCountNum;
        // -1 stands for a full allowance, where there is nothing to wait for and the time is left
        // blank.
        long seconds = count < Player.AbilityRankUpCountMax ? Player.GetNextAbilityRankUpCountRecoverySec() : -1;
        if (mShown == (count, seconds)) return;
        mShown = (count, seconds);
        RemainingCount.Text = LocalizedText.Get("sys.AB_RANKUPCOUNT", count);
        // 125 seconds read 2:05. Minutes don't roll over into hours, so 3600 seconds read 60:00.
        RecoveryTimeText.Text = seconds < 0 ? "" : LocalizedText.Get("sys.UE_ABILITY_RECOVERY", $"{seconds / 60}:{seconds % 60:00}");
        ResetButton.Interactable = count < Fix.AbilityRankUpPointMax && Player.Coin > 0;
    }

    private static void Buy(int points)
    {
        int price = points * Fix.AbilityRankupPointCoinRate;
        // The slider's limit counts coins without the rate, so the whole price is checked here: 10
        // coins let 10 points be chosen, which cost 20 at a rate of 2.
        if (Player.Coin < price)
        {
            GameManager.Instance.ConfirmBuyCoin(null, null);
            return;
        }
        GameManager.Instance.OnAbilityRankUpCountPreReset?.Invoke(0); // steps that still wait were taken before the purchase
        Network.RequestAPI(new ReqItemAbilPointPaid(points, www =>
        {
            // An answer that can't be applied ends here, with no spending recorded and no listener
            // told.
            if (!GrowthAnswer.Apply(www)) return;
            AnalyticsManager.TrackOriginalCurrencyUse(ESaleType.Coin, price, "AbilityPoint");
            GameManager.Instance.NotifyAbilityRankUpCountChanged();
        }));
    }
}

/// <summary>Sells some of them, or as many as the player can hold at a lower price.</summary>
[Pin(PIN_OUT_REFILL, "Refill", PinTypes.Output)]
public class AbilityRankUpPointAddWindow : Popup
{
    public const int PIN_OUT_REFILL = 10;

    public CountSlider SelectSlider;
    public Label ConfirmText;

    /// <summary>What the player has, and how much of it was bought.</summary>
    public Label CurrentAmountCoin, PaidCoin;
    public VIDA_Button DecideButton, RefillButton;
    public Label RefillPrice;

    public void Init(Action<int> onDecide)
    {
        var fix = Hub.MasterParam.FixParam;
        // With 30 coins, 20 allowed at once, and 45 held out of 50, the limit is 5. It doesn't
        // fall below 1, the slider's least.
        int most = Math.Max(1, Math.Min(Player.Coin, Math.Min(fix.AbilityRankUpPointAddMax, fix.AbilityRankUpPointMax - Player.AbilityRankUpCountNum)));
        (CurrentAmountCoin.Text, PaidCoin.Text) = (Written.Number(Player.Coin), Written.Number(Player.PaidCoin));
        SelectSlider.OnChange = Show;
        Show(1);
        RefillPrice.Text = LocalizedText.Get("sys.UE_RANKUPS_REFILL", fix.AbilityRankUpCountCoin);
        RefillButton.GameObject.SetActive(IsRefillCheaper());
        BindClosing(RefillButton, () =>
        {
            // Asked again at the press, since the count may have risen since the button was shown
            // and made the refill the dearer choice.
            if (IsRefillCheaper()) Fire(PIN_OUT_REFILL);
            else Promise.TellChange();
        });
        BindClosing(DecideButton, () => onDecide(SelectSlider.Value));

        // Rank-ups come back while the player thinks.
        bool IsRefillCheaper() => (Player.AbilityRankUpCountMax - Player.AbilityRankUpCountNum) * fix.AbilityRankupPointCoinRate > fix.AbilityRankUpCountCoin;

        void Show(int points)
        {
            SelectSlider.Show(points = Math.Clamp(points, 1, most), most, least: 1);
            ConfirmText.Text = LocalizedText.Get("sys.CONFIRM_ABILITY_RANKUP_POINT_ADD", points * fix.AbilityRankupPointCoinRate, points);
        }
    }
}
