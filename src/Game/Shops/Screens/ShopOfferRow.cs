/*
 * Draws the marks of a single offer in a shop's list. Assigning Offer stores it and calls Lay,
 * where the base class sets the marks common to every shop and subclasses add discounts or a time
 * limit. Timed rows compare the offer's end with the end of their shop, which each subclass
 * supplies, and work out the time left again on every Refresh.
 */
using static VIDA.GameUtility;

namespace VIDA;

/// <summary>One offer on the shelves: which of its marks show.</summary>
public abstract class ShopOfferRow : EverySecond
{
    public GameObject? amount, day_reset, limit, icon_set, sold_count, no_limited_price;
    public Label? amount_text;
    public GameObject? item_name, item_icon, artifact_name, artifact_icon, conceptCard_name;
    public ConceptCardIcon? conceptCard_icon;

    private ShopItem? mShopItem;

    public ShopItem? Offer
    {
        get => mShopItem;
        set
        {
            // Stored before Lay runs, because the subclasses read Offer again from there. Null is
            // stored too, but the row then keeps its old marks.
            mShopItem = value;
            if (value != null) Lay(value);
        }
    }

    public void SetupConceptCard(ConceptCardData conceptCardData) => conceptCard_icon.OrNull()?.Setup(conceptCardData);

    protected virtual void Lay(ShopItem offer)
    {
        SetGameObjectActive(day_reset, offer.is_reset);
        SetGameObjectActive(limit, !offer.is_reset);
        SetGameObjectActive(icon_set, offer.saleType == ESaleType.Coin_P);
        SetGameObjectActive(sold_count, !offer.IsNotLimited);
        SetGameObjectActive(no_limited_price, offer.IsNotLimited);
        SetGameObjectActive(amount, !offer.IsSet);
        SetText(amount_text, Written.Number(offer.remaining_num));
        // A set is shown with the name and icon of an item.
        bool isItem = offer.IsItem || offer.IsSet;
        // An offer of no known kind leaves the name and icon marks below as they were.
        if (!isItem && !offer.IsArtifact && !offer.IsConceptCard) return;
        SetGameObjectActive(item_name, isItem);
        SetGameObjectActive(item_icon, isItem);
        SetGameObjectActive(artifact_name, offer.IsArtifact);
        SetGameObjectActive(artifact_icon, offer.IsArtifact);
        SetGameObjectActive(conceptCard_name, offer.IsConceptCard);
        SetGameObjectActive(conceptCard_icon, offer.IsConceptCard);
    }
}

public class ShopBuyList : ShopOfferRow
{
    private const int MiddleDiscount = 40, HighDiscount = 70;

    public GameObject? discount_low, discount_middle, discount_high;

    public ShopItem? ShopItem { get => Offer; set => Offer = value; }

    public void SetupDiscountUI()
    {
        int discount = Offer?.discount ?? 0;
        // No badge below 1, low for 1 to 39, middle for 40 to 69, high from 70 on.
        var chosen = discount switch { < 1 => null, < MiddleDiscount => discount_low, < HighDiscount => discount_middle, _ => discount_high };
        // All three are set each time, since a row used again may still show the badge of its last
        // offer.
        foreach (var badge in (GameObject?[])[discount_low, discount_middle, discount_high]) SetGameObjectActive(badge, badge == chosen);
        SetText(chosen.OrNull()?.Get<SerializeValueBehaviour>()?.m_List.GetUILabel("text"), Written.Number(discount));
    }

    // Nothing in a fixed shop counts down.
    public override void Refresh()
    {
    }

    protected override void Lay(ShopItem offer)
    {
        base.Lay(offer);
        SetupDiscountUI();
    }
}

/// <summary>An offer that says how long it lasts, if it ends before its shop does.</summary>
public abstract class TimedOfferRow : ShopOfferRow
{
    private const int DaysShown = 8;

    private static readonly Color Soon = new(1, 0.45f, 0.38f), Later = new(1, 0.92f, 0.016f);

    public Button? self_button;
    public GameObject? TimeLimitBase, TimeLimitPopup;
    public Label? TimeLimitText;

    /// <summary>
    /// In the same server seconds as the offer's end. Subclasses answer long.MaxValue where no shop
    /// sets a bound.
    /// </summary>
    protected abstract long ShopEnd { get; }

    public override void Refresh()
    {
        if (Offer is not { } offer) return;
        // An end of 0 means none. An offer that outlasts its shop shows no time of its own, while
        // one that ends at the same moment does.
        bool ends = !offer.is_soldout && offer.end > 0 && offer.end <= ShopEnd;
        // MaxValue stands for no end: it is too many days for the plate and never counts as run
        // out.
        var left = ends ? TimeSpan.FromSeconds(offer.end - Network.GetServerTime()) : TimeSpan.MaxValue;
        ShowTimeLimit(left, TimeLimitBase, TimeLimitPopup, TimeLimitText);
        // Refresh only switches the button off; whoever lays out the row has to switch it on
        // again.
        if (left <= TimeSpan.Zero && self_button) self_button!.Interactable = false;
    }

    /// <summary>Says how long an offer still lasts, once that is worth hurrying for.</summary>
    public static void ShowTimeLimit(TimeSpan left, GameObject? plate, GameObject? hurry, Label? text)
    {
        // Shown from just above zero to just under eight days. With 90 minutes left the plate
        // shows in the Soon colour; with 30 minutes the hurry mark joins it; at exactly eight days
        // neither shows.
        bool counts = left > TimeSpan.Zero && left.TotalDays < DaysShown;
        SetGameObjectActive(plate, counts);
        SetGameObjectActive(hurry, counts && left.TotalHours < 1);
        if (counts) SetText(text, ContestParts.TimeLeft("sys.SHOP_TIMELIMIT_", left), true, left.TotalDays < 1 ? Soon : Later);
    }

    protected override void Lay(ShopItem offer)
    {
        base.Lay(offer);
        // Works the time out at once, so that a row used again does not keep the last offer's
        // time.
        Refresh();
    }
}

public class LimitedShopBuyList : TimedOfferRow
{
    /// <summary>
    /// Reads as null when the row holds an offer of another kind.
    /// </summary>
    public LimitedShopItem? limitedShopItem { get => Offer as LimitedShopItem; set => Offer = value; }

    protected override long ShopEnd => GlobalVars.LimitedShopItem.OrNull()?.shops.end ?? long.MaxValue;
}

public class BazaarBuyList : LimitedShopBuyList
{
    public GameObject? DiscountObject;
    public Label? DiscountText;

    /// <summary>
    /// No shop's end applies here, so every unsold offer with an end of its own is counted down.
    /// </summary>
    protected override long ShopEnd => long.MaxValue;

    protected override void Lay(ShopItem offer)
    {
        base.Lay(offer);
        // Any discount above 0 shows the same mark; there are no steps as in ShopBuyList.
        SetGameObjectActive(DiscountObject, offer.discount > 0);
        SetText(DiscountText, Written.Number(offer.discount));
    }
}

public class EventShopBuyList : TimedOfferRow
{
    public EventShopItem? eventShopItem { get => Offer as EventShopItem; set => Offer = value; }

    /// <summary>
    /// Without a chosen event shop there is no bound, so the offer's own end decides alone.
    /// </summary>
    protected override long ShopEnd => GlobalVars.EventShopItem?.shops.end ?? long.MaxValue;
}
