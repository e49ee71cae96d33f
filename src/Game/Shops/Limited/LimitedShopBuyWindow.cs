/*
 * Fills the shelves of two windows from the player's limited shop data. LimitedShopBuyWindow finds
 * its shop through GlobalVars.LimitedShopItem, so one must be chosen before Refresh does anything;
 * a locked guild stall still shows its offers, but a tap explains the lock instead of choosing.
 * BazaarWindow is handed its shop through SetShopList, which sets banner and title, while Refresh
 * fills in the offers.
 */
namespace VIDA;

/// <summary>The offers of a limited shop, or of one of the guild's stalls, which may be locked.</summary>
[Pin(PIN_IN_CLEAR_ITEM, "ClearItem", PinTypes.Input, 2)]
public class LimitedShopBuyWindow : ListedShopShelves
{
    public const int PIN_IN_CLEAR_ITEM = 2;

    public GameObject? Updated, UpdateTime, Lineup;
    public GameObject? GoPaidCoinParent, GoPaidCoinIcon, GoPaidCoinNum, GoNoSellMask;

    private static JSON_ShopListArray.Shops? Shop => GlobalVars.LimitedShopItem.OrNull()?.shops;
    private static bool IsPort => GlobalVars.ShopType == EShopType.Port;
    /// <summary>
    /// Only guild stalls can be locked. A shop without info counts as open here.
    /// </summary>
    private static bool IsLocked => IsPort && Shop?.info?.unlock == 0;

    /// <summary>Tells from which level of the guild's stall a shop is open.</summary>
    public static bool PopupUnlockInfo(JSON_ShopListArray.Shops? shop)
    {
        // Gives -1 when there is no guild shop manager or its list lacks this shop, and then no
        // message appears.
        int place = TessalineShopManager.GetShopListIndex(shop);
        if (place < 0 || Master.GetGuildFacilityFromFacilityType(GuildFacilityParam.eFacilityType.GUILD_SHOP) is not { } facility) return false;
        // Places count from 0 and shops of the facility from 1, so the first stall asks for shop
        // 1.
        int level = facility.GetGuildShopLevelRequiredUnlockShop(place + 1);
        if (level > 0) UIUtility.SystemMessage(LocalizedText.Get("sys.GUILDFACILITY_SHOP_UNLOCK_NOTICE", level), null);
        return level > 0;
    }

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_REFRESH) Refresh();
        else if (pinID == PIN_IN_CLEAR_ITEM) ClearItem();
    }

    public override void Refresh()
    {
        if (!ItemTemplate || Shop is not { } shop) return;
        Player.UpdateEventCoin();
        Say(ShopName, shop.info.title);
        // One flag of the shop shows or hides all three parts about restocking.
        foreach (var part in (GameObject?[])[Updated, UpdateTime, Lineup]) Show(part, GlobalVars.LimitedShopItem!.btn_update);
        var offers = Player.GetLimitedShopData().items;
        var ending = FillRunning(offers);
        // Guild stalls keep their record of warnings under a key of their own, apart from other
        // limited shops.
        string key = IsPort ? PlayerPrefsUtility.WARNED_PORTSHOP_ITEM_TIMEOUT : PlayerPrefsUtility.WARNED_LIMITEDSHOP_ITEM_TIMEOUT;
        // What can't be bought yet needs no warning that it is about to end.
        if (!IsLocked) ShowAndSaveTimeOutItem(key, shop.gname, ending);

        // The first offer priced in event coins decides which coin's balance is shown. Without one
        // the panel is hidden.
        var forCoins = offers.Find(static offer => offer.saleType == ESaleType.EventCoin);
        if (forCoins != null) ShopGoods.BindCoin(GoPaidCoinIcon, GoPaidCoinNum, forCoins.cost_iname);
        Show(GoPaidCoinParent, forCoins != null);
        Show(GoNoSellMask, IsLocked);
        if (BtnUpdated) BtnUpdated!.Interactable = !IsLocked;
        GameParameter.UpdateAll(GameObject);
    }

    /// <summary>
    /// Unbinds the rows and then fills the shelves with no offers. Coin panel and mask are hidden
    /// whatever the shop, until the next Refresh sets them anew.
    /// </summary>
    public void ClearItem()
    {
        foreach (var row in mBuyItems) DataSource.Clear(row);
        Fill([]);
        Show(GoPaidCoinParent, false);
        Show(GoNoSellMask, false);
    }

    public override void OnSelect(GameObject go)
    {
        if (IsLocked) PopupUnlockInfo(Shop);
        else base.OnSelect(go);
    }

    /// <summary>
    /// A locked stall ignores the update.
    /// </summary>
    public override void OnItemUpdated()
    {
        if (!IsLocked) base.OnItemUpdated();
    }
}

public class BazaarWindow : ListedShopShelves
{
    public Image? banner;
    public string BannerSpritePath = "BazaarBanner/BazaarSprites";

    public JSON_ShopListArray.Shops? shops { get; private set; }

    public void SetShopList(JSON_ShopListArray.Shops shop)
    {
        shops = shop;
        // The shop is kept even without info; only banner and title are then left as they were.
        if (shop.info is not { } info) return;
        if (info.msg != null && banner && ShopGoods.Parse<Json_ShopMsgResponse>(info.msg) is { } message) ShopGoods.ShowBanner(banner, BannerSpritePath, message.banner);
        // A missing title gets a fixed one. Otherwise the title is JSON with a text per language,
        // and languages other than German, Spanish and French take en. If it can't be parsed, the
        // label stays unchanged.
        if (info.title == null) Say(ShopName, "sys.SHOP_BAZAAR_TITLE");
        else if (ShopGoods.Parse<Json_ShopTitles>(info.title) is { } title)
            GameUtility.SetText(ShopName, Words.Of(GameUtility.Config_Language switch { "german" => title.de, "spanish" => title.es, "french" => title.fr, _ => title.en } ?? ""));
    }

    public override void Refresh()
    {
        if (!ItemTemplate) return;
        // Relies on GlobalVars.BazaarShopName, which the bazaar's list request sets. The warnings
        // share their key with the limited shops, told apart by the shop's name.
        ShowAndSaveTimeOutItem(PlayerPrefsUtility.WARNED_LIMITEDSHOP_ITEM_TIMEOUT, GlobalVars.BazaarShopName, FillRunning(Player.GetLimitedShopData().items));
        GameParameter.UpdateAll(GameObject);
    }

    public class Json_ShopTitles
    {
        public string? en, fr, de, es;
    }
}
