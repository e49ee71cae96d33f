namespace VIDA;

/// <summary>One way to pay.</summary>
public class RuneDrawCost : Component
{
    public GameObject mMaterialParent, mZenyParent, mCoinParent;
    public GrowthRow mMaterial;
    public Label mZeny, mCoin;
    public VIDA_Button? Button;

    private RuneCost? mRuneCost;

    /// <summary>Whether the player can pay it once.</summary>
    public bool IsEnoughCost => mRuneCost?.IsPlayerAmountEnough() == true;

    /// <summary>The parts of a cost in words; empty if it has none.</summary>
    public static string CreateCostText(RuneCost cost) => string.Join(LocalizedText.Get("sys.RUNE_RESET_COST_AND"), new[]
    {
        cost.use_coin > 0 ? LocalizedText.Get("sys.RUNE_RESET_COST_COIN", Written.Number(cost.use_coin)) : null,
        ItemOf(cost) is { } item ? LocalizedText.Get("sys.RUNE_RESET_COST_ITEM", item.name, Written.Number(cost.use_num)) : null,
        cost.use_zeny > 0 ? LocalizedText.Get("sys.RUNE_RESET_COST_ZENY", Written.Number(cost.use_zeny)) : null,
    }.OfType<string>());

    /// <param name="use_count">How many times over it is paid.</param>
    public void SetDrawParam(RuneCost? cost, int use_count = 1)
    {
        mRuneCost = cost;
        GameObject.SetActive(cost is not null);
        if (cost is null) return;
        var item = ItemOf(cost);
        mMaterialParent.SetActive(item is not null);
        if (item is not null) mMaterial.ShowNeed(item, cost.use_num * use_count);
        Sum(mZenyParent, mZeny, cost.use_zeny * use_count, GameManager.Instance.Player.Gold);
        Sum(mCoinParent, mCoin, cost.use_coin * use_count, GameManager.Instance.Player.Coin);
    }

    /// <summary>Makes a button of this template for each way to pay. A tap asks before it pays.</summary>
    /// <param name="key">Of the question.</param>
    public void Offer(RuneCost?[]? costs, bool allowed, string key, Action<int> pay) => this.Repeat((costs ?? []).Index().Where(static way => way.Item != null), (row, way) =>
    {
        row.SetDrawParam(way.Item);
        row.Button!.GameObject.Name = $"Pay {way.Index + 1}";
        row.Button.Interactable = allowed && row.IsEnoughCost;
        string price = CreateCostText(way.Item!);
        Popup.Bind(row.Button, () => UIUtility.ConfirmBox(price == "" ? LocalizedText.Get(key + "_NOCOST") : LocalizedText.Get(key, price), _ => pay(way.Index), null));
    });

    private static ItemParam? ItemOf(RuneCost cost) =>
        string.IsNullOrEmpty(cost.use_item) || cost.use_num <= 0 ? null : GameManager.Instance.MasterParam.GetItemParam(cost.use_item);

    private void Sum(GameObject parent, Label label, int needed, int owned)
    {
        parent.SetActive(needed > 0);
        (label.Text, label.Color) = (Written.Number(needed), owned < needed ? mMaterial.ShortColor : mMaterial.EnoughColor);
    }
}
