/*
 * Shows what a rune action costs and how likely the next enhancement is. Offer repeats the cost
 * template for the non-null costs; a copy fills itself through SetDrawParam, and its button opens
 * a confirm box that passes the index of the cost to the caller. The chance widget works in two
 * steps: SetDrawParam puts the gauge at its end value, and StartGaugeAnim then lets Update move it
 * there from an older one.
 */
namespace VIDA;

/// <summary>One way to pay.</summary>
public class RuneDrawCost : Component
{
    public GrowthRow Material;
    public Label mZeny, mCoin;
    public VIDA_Button? Button;

    /// <summary>The parts of a cost in words, so many times over; empty if it has none.</summary>
    public static string CreateCostText(RuneCost cost, int times = 1) => string.Join(LocalizedText.Get("sys.RUNE_RESET_COST_AND"), new[]
    {
        cost.use_coin > 0 ? LocalizedText.Get("sys.RUNE_RESET_COST_COIN", Written.Number(cost.use_coin * times)) : null,
        ItemOf(cost) is { } item ? LocalizedText.Get("sys.RUNE_RESET_COST_ITEM", item.name, Written.Number(cost.use_num * times)) : null,
        cost.use_zeny > 0 ? LocalizedText.Get("sys.RUNE_RESET_COST_ZENY", Written.Number(cost.use_zeny * times)) : null,
    }.OfType<string>());

    public void SetDrawParam(RuneCost? cost)
    {
        GameObject.SetActive(cost is not null);
        if (cost is null) return;
        var item = ItemOf(cost);
        Material.GameObject.SetActive(item is not null);
        if (item is not null) Material.ShowNeed(item, cost.use_num);
        Sum(mZeny, cost.use_zeny, GameManager.Instance.Player.Gold);
        Sum(mCoin, cost.use_coin, GameManager.Instance.Player.Coin);
    }

    /// <summary>Makes a button of this template for each way to pay. A tap asks before it pays.</summary>
    /// <param name="key">Of the question.</param>
    public void Offer(RuneCost?[]? costs, bool allowed, string key, Action<int> pay) => this.Repeat((costs ?? []).Index().Where(static way => way.Item != null), (row, way) =>
    {
        row.SetDrawParam(way.Item);
        // Index() runs before the nulls are filtered out, so numbers follow the array: for [null,
        // a] the one button is "Pay 2" and pay receives 1.
        row.Button!.GameObject.Name = $"Pay {way.Index + 1}";
        row.Button.Interactable = allowed && way.Item!.IsPlayerAmountEnough();
        string price = CreateCostText(way.Item!);
        Popup.Bind(row.Button, () => UIUtility.ConfirmBox(price == "" ? LocalizedText.Get(key + "_NOCOST") : LocalizedText.Get(key, price), _ => pay(way.Index), null));
    });

    /// <summary>
    /// The item part needs both an id and a positive amount. Otherwise this is null, which drops it
    /// from the text and hides its row.
    /// </summary>
    private static ItemParam? ItemOf(RuneCost cost) =>
        string.IsNullOrEmpty(cost.use_item) || cost.use_num <= 0 ? null : GameManager.Instance.MasterParam.GetItemParam(cost.use_item);

    /// <summary>
    /// Switches the parent of the label, so what sits beside it vanishes too when nothing is
    /// needed. Owning exactly enough counts as enough: 100 of 100 is not short.
    /// </summary>
    private void Sum(Label label, int needed, int owned)
    {
        label.Transform.Parent!.GameObject.SetActive(needed > 0);
        (label.Text, label.Color) = (Written.Number(needed), owned < needed ? Material.ShortColor : Material.EnoughColor);
    }
}

/// <summary>The chance of the next enhancement, and the gauge that failures fill.</summary>
public class RuneDrawEnhancePercentage : Component
{
    private const float Full = RuneUtility.CAN_USE_GAUGE_PERCENTAGE;

    public Label mPercentage, mGaugeText;
    public Slider mGauge;
    public float mAnimTime = 1;

    /// <summary>Sounds for a gauge that begins to fill, and for one that is full.</summary>
    public string mGaugeStartSE = "", mGaugeFullSE = "";

    /// <summary>
    /// The huge start value keeps Update idle until StartGaugeAnim sets mTime to 0.
    /// </summary>
    private float mStartGauge, mEndGauge, mTime = float.MaxValue;

    public void SetDrawParam(BindRuneData rune, bool use_gauge)
    {
        mEndGauge = RuneUtility.CalcPlayerGauge(rune);
        mPercentage.Text = $"{(use_gauge && RuneUtility.IsCanUseGauge(rune) ? Full : RuneUtility.CalcSuccessPercentage(rune))}%";
        (mGaugeText.Text, mGauge.Value) = ($"{mEndGauge}", mEndGauge / Full);
    }

    /// <summary>
    /// Needs SetDrawParam first, since it compares with mEndGauge. If the gauge has not grown,
    /// mTime starts at mAnimTime, so nothing moves or sounds.
    /// </summary>
    public void StartGaugeAnim(float from)
    {
        (mStartGauge, mTime) = (from, from < mEndGauge ? 0 : mAnimTime);
        if (from < mEndGauge) Play(mGaugeStartSE);
    }

    protected override void Update()
    {
        if (mTime >= mAnimTime) return;
        mTime += Clock.Delta;
        // Min stops a long frame from overshooting. From 20 to 50, half of mAnimTime gives 35,
        // which is then divided by Full.
        mGauge.Value = float.Lerp(mStartGauge, mEndGauge, Math.Min(mTime / mAnimTime, 1)) / Full;
        // Reached once per animation, because the next Update returns at the top.
        if (mTime >= mAnimTime && mEndGauge >= Full) Play(mGaugeFullSE);
    }

    private static void Play(string cue)
    {
        if (cue != "") MySound.Instance.PlaySEOneShot(cue);
    }
}
