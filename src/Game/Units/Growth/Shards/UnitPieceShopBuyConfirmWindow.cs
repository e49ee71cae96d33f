/*
 * Shows the chosen offer with its price and lets the player set an amount.
 * GlobalVars.BuyUnitPieceShopItem must be set before PINID_REFRESH arrives, because Refresh reads
 * the offer and works out how many the coins pay for, and SetSliderValue needs both. The amount is
 * left in GlobalVars.ShopBuyAmount for the buying node.
 */
namespace VIDA;

/// <summary>How many of the chosen shards it shall be.</summary>
[Pin(PINID_REFRESH, "Refresh", PinTypes.Input)]
public class UnitPieceShopBuyConfirmWindow : Popup
{
    public const string PATH = "UI/Shop/UnitPieceConfirm";
    public const int PINID_REFRESH = 1;

    public GrowthRow Item;
    public Label m_SoldText, m_ItemPriceText, HasCoin, Short;
    public CountSlider Amount;
    public VIDA_Button BuyButton;

    private UnitPieceShopItem mShopitem;
    private int mAffordable;

    public override void Activated(int pinID)
    {
        if (pinID == PINID_REFRESH) Refresh();
    }

    private void Refresh()
    {
        mShopitem = GlobalVars.BuyUnitPieceShopItem!;
        var item = Master.GetItemParam(mShopitem.IName)!;
        int coins = Player.GetItemAmount(Player.UnitPieceShopData.CostIName);
        HasCoin.Text = LocalizedText.Get("sys.COIN_AMOUNT", coins);
        // Rounded down: 25 coins at a cost of 10 pay for 2. A cost of 0 counts as 1, so there is
        // no division by zero.
        mAffordable = coins / Math.Max(mShopitem.CostNum, 1);
        Item.Show(item, Player.GetItemAmount(item.iname));
        m_SoldText.Text = LocalizedText.Get(mShopitem.HasNextStep ? "sys.SHOP_UNITPIECE_NEXT_INCREASE" : "sys.SHOP_UNITPIECE_NEXT_SOLDOUT", mShopitem.MaxBuyNum);
        m_SoldText.Color = mShopitem.HasNextStep ? Item.EnoughColor : Item.ShortColor;
        Short.Text = mAffordable > 0 ? "" : LocalizedText.Get("sys.MARKET_SHORT_EVENTCOIN");
        BuyButton.Interactable = mAffordable > 0;
        Amount.GameObject.SetActive(mShopitem.MaxBuyNum > 1);
        Amount.OnChange = SetSliderValue;
        SetSliderValue(1);
    }

    private void SetSliderValue(int count)
    {
        // Stays at 1 or more, since Math.Clamp throws if its maximum is below its minimum. A limit
        // of 5 with 2 affordable gives 2; with none affordable it gives 1, and the disabled
        // BuyButton stops the purchase.
        int most = Math.Max(1, Math.Min(mShopitem.MaxBuyNum, mAffordable));
        GlobalVars.ShopBuyAmount = Math.Clamp(count, 1, most);
        Amount.Show(GlobalVars.ShopBuyAmount, most, least: 1);
        // Multiplied as long, so that a high cost times the amount does not overflow an int.
        m_ItemPriceText.Text = Written.Number((long)mShopitem.CostNum * GlobalVars.ShopBuyAmount);
    }
}
