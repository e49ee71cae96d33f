/*
 * Presents one cost of a rune action as a material row and two sums, and can repeat itself as a
 * list of payment buttons. Offer calls SetDrawParam on each copy and words the question with
 * CreateCostText; only a confirmed question reaches the pay callback.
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
        // With no cost the whole object is hidden and its labels keep their old content.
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
        // way.Index is the place in the unfiltered array, so pay can use it to look up the cost
        // even if nulls stand before it.
        row.SetDrawParam(way.Item);
        row.Button!.GameObject.Name = $"Pay {way.Index + 1}";
        // A way the player can't afford stays visible but can't be tapped.
        row.Button.Interactable = allowed && way.Item!.IsPlayerAmountEnough();
        string price = CreateCostText(way.Item!);
        Popup.Bind(row.Button, () => UIUtility.ConfirmBox(price == "" ? LocalizedText.Get(key + "_NOCOST") : LocalizedText.Get(key, price), _ => pay(way.Index), null));
    });

    /// <summary>
    /// An empty id or an amount of 0 or less means that no item is asked for, and master data is
    /// not searched.
    /// </summary>
    private static ItemParam? ItemOf(RuneCost cost) =>
        string.IsNullOrEmpty(cost.use_item) || cost.use_num <= 0 ? null : GameManager.Instance.MasterParam.GetItemParam(cost.use_item);

    /// <summary>
    /// Only owned &lt; needed takes the short colour; a sum of 0 hides the label's parent.
    /// </summary>
    private void Sum(Label label, int needed, int owned)
    {
        label.Transform.Parent!.GameObject.SetActive(needed > 0);
        (label.Text, label.Color) = (Written.Number(needed), owned < needed ? Material.ShortColor : Material.EnoughColor);
    }
}
