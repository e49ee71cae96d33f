/*
 * Changes items, artifacts, shop offers and purses directly in memory. Purchases go through Pay,
 * which tests and takes the price before the shop is touched, so a refused payment changes
 * nothing. The nested Json classes are plain data holders for a starting player and hold no logic.
 */
namespace VIDA;

// For tools that play without a server. With one, its next answer undoes all of this.
public partial class PlayerData
{
    public void DEBUG_GAIN_ALL_ITEMS()
    {
        // Takes only items of type Used that carry a skill, 10 of each; without master data
        // nothing happens.
        foreach (var item in Master.Items ?? [])
            if (item.type == EItemType.Used && !string.IsNullOrEmpty(item.skill)) GainItem(item.iname, 10);
    }

    public void DEBUG_TRASH_ALL_ITEMS() => ClearItems();

    public void DEBUG_ADD_ARTIFACTS(ArtifactData artifact)
    {
        if (!mArtifacts.Contains(artifact)) AddArtifact(artifact);
    }

    public void DEBUG_GAIN_ALL_ARTIFACT()
    {
        // Numbering happens after the filter, so the ids run 1, 2, 3 without gaps within one call.
        foreach (var (i, param) in (Master.Artifacts ?? []).Where(static param => param.is_create).Index())
            DEBUG_ADD_ARTIFACTS(NewArtifact(new Json_Artifact { iid = i + 1, iname = param.iname, rare = param.rareini }));
    }

    public void DEBUG_TRASH_ALL_ARTIFACT() => ClearArtifacts();

    public void DEBUG_BUY_ITEM(EShopType type, int index)
    {
        // Pay must stay last in this condition, because it takes the money as soon as it succeeds.
        // An index out of range or an offer already sold leaves before that.
        if (GetShopData(type)?.items.ElementAtOrDefault(index) is not { is_soldout: false } offer || !Pay(offer.saleType, offer.saleValue)) return;
        offer.is_soldout = true;
        GainItem(offer.iname, offer.num);
    }

    public void DEBUG_BUY_ITEM_UPDATED(EShopType type)
    {
        // The price is read and paid before UpdateCount goes up, and then every offer can be
        // bought again.
        if (GetShopData(type) is not { } shop || Master.GetShopParam(type) is not { } param || !Pay(param.UpdateCostType, GetShopUpdateCost(type))) return;
        shop.UpdateCount++;
        foreach (var offer in shop.items) offer.is_soldout = false;
    }

    private bool Pay(ESaleType currency, int price)
    {
        // EventCoin has no purse in the switch and would otherwise fall to the default case, which
        // takes coins. A balance equal to the price is enough.
        if (currency == ESaleType.EventCoin || GetShopTypeCostAmount(currency) < price) return false;
        switch (currency)
        {
            case ESaleType.Gold: mGold -= price; break;
            case ESaleType.TourCoin: mTourCoin -= price; break;
            case ESaleType.ArenaCoin: mArenaCoin -= price; break;
            case ESaleType.PiecePoint: mPiecePoint -= price; break;
            case ESaleType.MultiCoin: mMultiCoin -= price; break;
            case ESaleType.Coin_P: mPaidCoin -= price; break;
            default: DEBUG_CONSUME_COIN(price); break;
        }
        return true;
    }

    // The form in which such a tool describes a first player.
    public class Json_InitData
    {
        public Json_InitUnits[] units;
        public Json_InitItems[] items;
        public Json_InitParty[] party;
        public Json_Friend[] friends;
    }

    public class Json_FriendData
    {
        public Json_Friend[] friends;
    }

    public class Json_InitUnits
    {
        public string iname;
        public int exp;
        public string[] skills;
    }

    public class Json_InitItems
    {
        public string iname;
        public int num;
    }

    public class Json_InitParty
    {
        public Json_InitPartyUnit[] units;
    }

    public class Json_InitPartyUnit
    {
        public int iid;
        public int leader;
    }
}
