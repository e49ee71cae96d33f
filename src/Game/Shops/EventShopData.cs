namespace VIDA;

/// <summary>The goods of the event shop that is open, or of the duel's.</summary>
public partial class EventShopData
{
    public List<EventShopItem> items = [];
    public int UpdateCount;

    private ShopData mShopData = new();

    public ShopData GetShopData()
    {
        (mShopData.items, mShopData.UpdateCount) = ([.. items], UpdateCount);
        return mShopData;
    }

    public void SetShopData(ShopData shopData) => mShopData = shopData;

    public bool Deserialize(JSON_EventShopItemListSet[]? shopitems) => ShopAnswers.Replace(items, shopitems, Read);

    public bool Deserialize(Json_EventShopResponse response) =>
        response.shopitems != null && Deserialize(response.shopitems) && ShopAnswers.Counts(out UpdateCount, response.relcnt, response.concept_count);

    public bool Deserialize(Json_EventShopUpdateResponse response) =>
        ShopAnswers.Pay(response.currencies, response.items) && response.items != null && Deserialize((Json_EventShopResponse)response);

    public bool Deserialize(Json_EventShopBuyResponse response) =>
        ShopAnswers.Pay(response.currencies, response.items) && response.items != null && ShopAnswers.Overwrite(items, response.shopitems, Read) &&
        response.mail_info != null && ShopAnswers.Receive(response, response.mail_info);

    private static bool Read(EventShopItem offer, JSON_EventShopItemListSet json) => offer.Deserialize(json);
}
