/*
 * Holds the steps that the purchase windows share, and the windows for single goods. Refresh finds
 * the offer whose id is in GlobalVars.ShopBuyIndex, binds it, lets the subclass fill in its part
 * through Describe, updates the bound parameters and sets up the slider last. From then on
 * SetSliderValue keeps the number, the buttons and the sum in step, and UpdateBuyAmount has to run
 * before the purchase to put the amount into GlobalVars. Subclasses choose the shop by overriding
 * Offers. ShopBuyUpdateConfirmWindow stands apart and asks about restocking.
 */
namespace VIDA;

/// <summary>Asks whether to buy the chosen offer, and how many where there is a limit with room in it.</summary>
[Pin(PINID_REFRESH, "Refresh", PinTypes.Input, 1)]
[Pin(PINID_SLIDER_PLUS, "Slider Plus", PinTypes.Input, 10)]
[Pin(PINID_SLIDER_MINUS, "Slider Minus", PinTypes.Input, 11)]
public abstract class ShopConfirmation : ShopPanel
{
    public const int PINID_REFRESH = 1, PINID_SLIDER_PLUS = 10, PINID_SLIDER_MINUS = 11;

    public GameObject? AmountSliderHolder, Sold;
    public Slider? AmountSlider;
    public Label? AmountSliderNum, LimitedItemPriceText, TextDesc;
    public Button? IncrementButton, DecrementButton;

    /// <summary>Is there for goods that have more to tell than a description.</summary>
    public Button? LookButton;

    /// <summary>Warns that the price will rise.</summary>
    public Label? DearerText;

    /// <summary>All gems, before the bought ones among them, where only those can pay.</summary>
    public GameObject? AllGems;

    /// <summary>
    /// The slider that already has OnSliderValueChanged on it. Refresh can run many times, and
    /// without this the handler would be added again each time.
    /// </summary>
    private Slider? heard;
    /// <summary>
    /// Set by SetUpAmount. When false, the slider's value means nothing and the amount is 1.
    /// </summary>
    private bool mEnabledSlider;

    protected ShopItem? mShopitem { get; private set; }

    private GiftRecieveItemData? Goods => mShopitem == null ? null : GiftRecieveItemData.Of(mShopitem.iname, mShopitem.num);

    protected virtual IEnumerable<ShopItem>? Offers => Player.GetShopData(GlobalVars.ShopType)?.items;

    /// <summary>As many as are left and can be paid for, but at least one.</summary>
    public static int MostOf(ShopItem offer) =>
        ShopData.GetBuyPrice(offer) is >= 1 and int price ? Math.Max(Math.Min(ShopData.GetRemainingCurrency(offer) / price, offer.remaining_num), 1) : 1;

    public override void Activated(int pinID)
    {
        if (pinID == PINID_REFRESH) Refresh();
        else if (pinID == PINID_SLIDER_PLUS) IncrementSliderValue();
        else if (pinID == PINID_SLIDER_MINUS) DecrementSliderValue();
    }

    public void Refresh()
    {
        // The field is written even when nothing is found, so it turns null then, while the window
        // keeps showing what it did.
        if ((mShopitem = Offers?.FirstOrDefault(static offer => offer.id == GlobalVars.ShopBuyIndex)) is not { } chosen) return;
        Show(Sold, !chosen.IsNotLimited);
        Show(AllGems, chosen.saleType == ESaleType.Coin_P);
        // Binding comes first, as Describe may bind more on the same object. It answers card data
        // for a card, and Describe takes null to mean other goods.
        Describe(chosen, ShopGoods.Bind(GameObject, chosen));
        // A following price of zero or less means that there is no rise to warn of.
        Show(DearerText.OrNull()?.GameObject, chosen.nextValue > 0);
        Say(DearerText, "sys.MARKET_DEARER", chosen.remaining_num, chosen.nextValue);
        Show(LookButton.OrNull()?.GameObject, CloserLook.SaysMore(Goods));
        GameParameter.UpdateAll(GameObject);
        SetUpAmount(chosen); // writes the sum over the price of one
    }

    public void LookCloser() => CloserLook.At(Goods, this);

    public void IncrementSliderValue() => SetSliderValue(AmountSlider!.Value + 1);

    public void DecrementSliderValue() => SetSliderValue(AmountSlider!.Value - 1);

    public void OnSliderValueChanged(float newValue) => SetSliderValue(newValue);

    public void SetSliderValue(float newValue)
    {
        var slider = AmountSlider!;
        // Everything below reads the value back from the slider instead of using the argument, so
        // the number, the buttons and the sum agree with what the slider holds.
        slider.Value = newValue;
        // With a single possible amount there is nothing to slide.
        slider.Interactable = slider.Max > slider.Min;
        AmountSliderNum!.Text = Written.Number((int)slider.Value);
        if (DecrementButton) DecrementButton!.Interactable = slider.Value > slider.Min;
        if (IncrementButton) IncrementButton!.Interactable = slider.Value < slider.Max;
        // Multiplied as long, since a price of 50,000 times 50,000 pieces is 2,500,000,000 and
        // would overflow an int.
        GameUtility.SetText(LimitedItemPriceText, ShopData.GetBuyPrice(mShopitem!) * (long)slider.Value);
    }

    public void UpdateBuyAmount()
    {
        // Read from the slider at this moment, so later moves do not count until this is called
        // again.
        GlobalVars.ShopBuyAmount = mEnabledSlider ? (int)AmountSlider!.Value : 1;
        ShelfWay.Forget();
    }

    protected override void Start() => Refresh();

    /// <summary>
    /// Called by Refresh after the offer is bound and before the parameters are updated, so what is
    /// bound here still shows up. The card is null for other goods.
    /// </summary>
    protected abstract void Describe(ShopItem offer, ConceptCardData? card);

    /// <summary>Shows the one of three purses from which the offer is paid.</summary>
    protected static void ShowPurse(ShopItem offer, GameObject? gold, GameObject? coins, GameObject? other)
    {
        // Both kinds of gems share one purse, and whatever is neither gold nor gems falls to the
        // last one.
        var paying = offer.saleType switch { ESaleType.Gold => gold, ESaleType.Coin or ESaleType.Coin_P => coins, _ => other };
        foreach (var purse in (GameObject?[])[gold, coins, other]) Show(purse, purse == paying);
        // For paid gems the shared purse has to count the bought ones alone, so its parameter is
        // switched.
        if (offer.saleType == ESaleType.Coin_P) coins.OrNull()?.Get<GameParameter>()?.ParameterType = ParameterTypes.GLOBAL_PLAYER_COINPAID;
        // Event coins come in several sorts, so the purse is told which one this offer costs.
        if (offer is ListedShopItem { saleType: ESaleType.EventCoin } listed) ShopGoods.BindCoin(null, other, listed.cost_iname);
    }

    private void SetUpAmount(ShopItem offer)
    {
        // Needs the holder, the slider and its label, and a limited offer with at least two left.
        // Otherwise the window sells one piece and leaves the price to the bound parameter.
        mEnabledSlider = AmountSliderHolder && AmountSlider && AmountSliderNum && !offer.IsNotLimited && offer.remaining_num > 1;
        Show(AmountSliderHolder, mEnabledSlider);
        if (!mEnabledSlider) return;
        // From here on the window writes the sum itself.
        LimitedItemPriceText.OrNull()?.Get<GameParameter>()?.Enabled = false;
        (AmountSlider!.Min, AmountSlider.Max) = (1, MostOf(offer));
        // With 1000 in hand, a price of 300 and 5 left, MostOf gives 1000 / 300 = 3, so the slider
        // runs from 1 to 3 and a wish for 4 becomes 3. If not even one can be paid for, the range
        // is 1 to 1.
        SetSliderValue(Math.Min(ShelfWay.Wanted(offer), AmountSlider.Max));
        // Added after the first value is set, so setting up for the first time does not call the
        // handler.
        if (heard != AmountSlider) (heard = AmountSlider).Changed.Add(OnSliderValueChanged);
    }
}

/// <summary>For an item or a card, with the units that could wear it.</summary>
public class ShopBuyConfirmWindow : ShopConfirmation
{
    /// <summary>
    /// With 9 wearers the row shows 7 and MoreWearers tells of the other 2.
    /// </summary>
    public const int MostFaces = 7;

    public GameObject? limited_item, no_limited_item, HasCount, ItemIconRoot, ConceptCardIconRoot, LayoutRight, ConceptCardDetail;
    public Label? SoldNum;

    /// <summary>What a card gives to whoever keeps it.</summary>
    public StatusList? CardStatus;

    /// <summary>Counts those who can wear it and have no room in the row.</summary>
    public Label? MoreWearers;
    public GameObject? EnableEquipUnitWindow, UnitTemplate, HasJem, HasCoin, HasZenny;
    public RectTransform? UnitLayoutParent;

    /// <summary>
    /// Offers for paid gems take the limited look even without a limit. The event shop overrides
    /// this and goes by the limit alone.
    /// </summary>
    protected virtual bool LooksLimited(ShopItem offer) => !offer.IsNotLimited || offer.saleType == ESaleType.Coin_P;

    protected virtual string LeftOf(ShopItem offer) => Written.Number(offer.remaining_num);

    protected override void Describe(ShopItem offer, ConceptCardData? card)
    {
        Show(limited_item, LooksLimited(offer));
        Show(no_limited_item, !LooksLimited(offer));
        GameUtility.SetText(SoldNum, LeftOf(offer));
        ShowPurse(offer, HasZenny, HasJem, HasCoin);
        ListWearers(offer.iname);
        // A card brings its own text. An item gets its text and the number held, and an artifact
        // passes both branches by.
        if (card != null) DescribeCard(card);
        else if (!offer.IsArtifact && Master.GetItemParam(offer.iname) is { } item)
        {
            DataSource.Bind(GameObject, Player.FindItemDataByItemID(offer.iname));
            GameUtility.SetText(TextDesc, item.Expr);
            // The count held is hidden for runes.
            Show(HasCount, item.type != EItemType.Rune);
        }
    }

    private void DescribeCard(ConceptCardData card)
    {
        // Set before the part with the card's details is shown below, so that it can find the card
        // there.
        GlobalVars.SelectedConceptCardData.Set(card);
        GameUtility.SetText(TextDesc, card.Param!.expr);
        CardStatus.OrNull()?.SetValues(card.GetNoConditionsEquipEffectStatus(), new());
        Show(ItemIconRoot, false);
        Show(HasCount, false);
        foreach (var part in (GameObject?[])[ConceptCardIconRoot, ConceptCardDetail]) Show(part, true);
        if (ConceptCardDetail) Show(LayoutRight, true);
    }

    private void ListWearers(string iname)
    {
        // Stands before the early return, so the template is hidden even when the rest of the list
        // is missing.
        Show(UnitTemplate, false);
        if (!EnableEquipUnitWindow || !UnitTemplate) return;
        // A player without a list of units counts as having none, which hides the whole part
        // below.
        var wearers = (Player.Units ?? []).FindAll(unit => ShopGoods.CanWear(unit, iname));
        Show(MoreWearers.OrNull()?.GameObject, wearers.Count > MostFaces);
        Say(MoreWearers, "sys.MARKET_MORE_WEARERS", wearers.Count - MostFaces);
        UnitTemplate.Repeat(wearers.Take(MostFaces), into: UnitLayoutParent);
        Show(EnableEquipUnitWindow, wearers.Count > 0);
        // The right side is switched on here and in DescribeCard but off in neither, so one does
        // not undo the other.
        if (wearers.Count > 0) Show(LayoutRight, true);
    }
}

public class LimitedShopBuyConfirmWindow : ShopBuyConfirmWindow
{
    protected override IEnumerable<ShopItem> Offers => Player.GetLimitedShopData().items;
}

public class EventShopBuyConfirmWindow : ShopBuyConfirmWindow
{
    /// <summary>The key of a text around the number of offers left, which the label bears until the first offer is shown.</summary>
    public string SoldNum_sysID = "";

    protected override IEnumerable<ShopItem> Offers => Player.GetEventShopData().items;

    protected override bool LooksLimited(ShopItem offer) => !offer.IsNotLimited;

    protected override void Start()
    {
        // The label's text is the key until LeftOf overwrites it, so it has to be read before the
        // base refreshes. If an offer is already chosen, a refresh came earlier and the label may
        // no longer hold the key.
        if (mShopitem == null && SoldNum) SoldNum_sysID = SoldNum!.Text;
        base.Start();
    }

    /// <summary>
    /// Without a key the bare number is shown.
    /// </summary>
    protected override string LeftOf(ShopItem offer) => SoldNum_sysID == "" ? base.LeftOf(offer) : LocalizedText.Get(SoldNum_sysID, offer.remaining_num);
}

/// <summary>Asks whether new goods are worth their price.</summary>
[Pin(1, "Refresh", PinTypes.Input, 1)]
public class ShopBuyUpdateConfirmWindow : ShopPanel
{
    public Label? Title, Message, DecideText, CancelText;

    /// <summary>
    /// Pin 1 switches the component on; any other pin leaves it as it is and never switches it off.
    /// </summary>
    public override void Activated(int pinID) => Enabled |= pinID == 1;

    protected override void Start()
    {
        // A shop without parameters counts as one that restocks for gems.
        var currency = Master.GetShopParam(GlobalVars.ShopType)?.UpdateCostType ?? ESaleType.Coin;
        // Event coins bear the name of the coin item. If that is unknown, the general name of the
        // currency steps in.
        string name = (currency == ESaleType.EventCoin ? ShopGoods.NameOf(ShopGoods.CoinOfShop, EShopItemType.Item) : null) ?? ShopGoods.CurrencyName(currency);
        Say(Title, "sys.UPDATE_ITEMLIST_TITLE");
        int price = Player.GetShopUpdateCost(GlobalVars.ShopType);
        // A price of zero has its own text. The last argument is filled for gold alone and is
        // empty otherwise.
        Say(Message, price == 0 ? "sys.MARKET_RESTOCK_FREE" : "sys.UPDATE_ITEMLIST_MESSAGE", name, price, currency == ESaleType.Gold ? name : "");
        Say(DecideText, "sys.CMD_YES");
        Say(CancelText, "sys.CMD_NO");
    }
}
