namespace VIDA;

/// <summary>The offers of an event shop, and how many of its coins the player has.</summary>
public class EventShopBuyWindow : ListedShopShelves
{
    public GameObject? ObjUpdateBtn, ObjUpdateTime, ObjLineup, ObjItemNumLimit, ImgEventCoinType, CoinPeriodBanner;
    public Label? TxtPossessionCoinNum, CoinPeriodText;

    public override void Refresh()
    {
        Player.UpdateEventCoin();
        if (!ItemTemplate || GlobalVars.EventShopItem is not { } shop) return;
        ShowShop(shop);
        ShowCoins(true);
        ShopGoods.BindCoin(ImgEventCoinType, TxtPossessionCoinNum.OrNull()?.GameObject, shop.shop_cost_iname);
        ShowAndSaveTimeOutItem(PlayerPrefsUtility.WARNED_EVENTSHOP_ITEM_TIMEOUT, shop.shops.gname, FillRunning(Player.GetEventShopData().items));
        GameParameter.UpdateAll(GameObject);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        GameUtility.SetText(ShopName, "");
        foreach (var part in (GameObject?[])[ObjUpdateBtn, ObjUpdateTime, ObjLineup]) Show(part, false); // most of these shops have none, which is known with their goods
        ShowCoins(false); // nor is it known before which they are
    }

    private void ShowCoins(bool shown)
    {
        Show(ImgEventCoinType, shown);
        Show(TxtPossessionCoinNum.OrNull()?.GameObject, shown);
    }

    private void ShowShop(EventShopInfo shop)
    {
        foreach (var part in (GameObject?[])[ObjUpdateBtn, ObjUpdateTime, ObjLineup]) Show(part, shop.btn_update);
        Show(ObjItemNumLimit, !shop.btn_update);
        Say(ShopName, shop.shops.info.title);
        var coin = EventShopInfo.KindOf(shop.shops) == EventShopInfo.SummonShop ? GlobalVars.NewSummonCoinInfo : null;
        Show(CoinPeriodBanner, coin != null);
        if (coin == null) return;
        var end = GameUtility.UnixtimeToLocalTime(coin.Period);
        Say(CoinPeriodText, "sys.SUMMON_COIN_PERIOD_TEXT", Written.Date(end), Written.Time(end));
    }
}
