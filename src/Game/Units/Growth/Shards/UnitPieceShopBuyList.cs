/*
 * Draws one offer of the shard stall. SetUp stores the offer, fills the labels and sets the button
 * by stock, then ends with Refresh, which works out the time left. Refresh only ever turns the
 * button off, so it relies on SetUp having set it before.
 */
namespace VIDA;

/// <summary>An offer of the shard stall.</summary>
public class UnitPieceShopBuyList : EverySecond
{
    public GrowthRow Row;
    public Label amount_text, cost_text;
    public GameObject soldout;
    public VIDA_Button button;
    public GameObject TimeLimitBase, TimeLimitPopup;
    public Label TimeLimitText;

    /// <summary>Shows while the shards are at their lowest price, for somebody in the story's party whom they help.</summary>
    public GameObject Pays;

    private UnitPieceShopItem? mShopItem;

    public void SetUp(UnitPieceShopItem offer)
    {
        mShopItem = offer;
        var (hub, item) = (GameManager.Instance, GameManager.Instance.MasterParam.GetItemParam(offer.IName)!);
        Row.Show(item, hub.Player.GetItemAmount(offer.IName));
        amount_text.Text = offer.IsSoldOut ? "" : LocalizedText.Get("sys.SHOP_BUY_REMAINING", offer.RemainCount);
        cost_text.Text = Written.Number(offer.CostNum);
        soldout.SetActive(offer.IsSoldOut);
        button.Interactable = !offer.IsSoldOut;
        // The price counts as the lowest when it equals the first cost of some price group.
        Pays.SetActive(!offer.IsSoldOut && hub.MasterParam.GetUnitPieceShopGroups()?.Exists(group => group.Costs[0].Cost == offer.CostNum) == true
            && hub.Player.StoryParty.Any(unit => unit.UnitParam.piece == offer.IName && unit.AwakeLv < unit.GetAwakeLevelCap()));
        Refresh();
    }

    public override void Refresh()
    {
        // With no offer yet, no end or nothing left to buy, the time is MaxValue, which never
        // reaches the test that disables the button.
        var left = mShopItem is { IsExpired: true, IsSoldOut: false } ? mShopItem.EndAt - TimeManager.ServerTime : TimeSpan.MaxValue;
        TimedOfferRow.ShowTimeLimit(left, TimeLimitBase, TimeLimitPopup, TimeLimitText);
        if (left <= TimeSpan.Zero) button.Interactable = false;
    }
}
