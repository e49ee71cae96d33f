/*
 * Connects the player's offers with the banner list and the dialog, on orders that come in by
 * pins. The banner pin and the pin for new ones choose and sort the offers into HotDealData; the
 * dialog pins then show whichever offer is current there, so a list has to be chosen first.
 * Banners and dialog reach back through Instance to select an offer, open the dialog or start a
 * purchase.
 */
namespace VIDA;

[Pin(PIN_IN_BANNERS, "Banners", PinTypes.Input, 0), Pin(PIN_OUT_BANNERS_SHOWN, "Banners shown", PinTypes.Output, 1), Pin(PIN_IN_NEW, "New ones", PinTypes.Input, 10)]
[Pin(PIN_OUT_NEW_CHOSEN, "New ones chosen", PinTypes.Output, 11), Pin(PIN_IN_DIALOG, "Dialog", PinTypes.Input, 20), Pin(PIN_OUT_DIALOG_SHOWN, "Dialog shown", PinTypes.Output, 21)]
[Pin(PIN_IN_DIALOG_OF_NEW, "Dialog of a new one", PinTypes.Input, 30), Pin(PIN_OUT_DIALOG_OF_NEW_SHOWN, "New one shown", PinTypes.Output, 31), Pin(PIN_IN_CLEAR, "Clear", PinTypes.Input, 40)]
[Pin(PIN_OUT_CLEARED, "Cleared", PinTypes.Output, 41), Pin(OpenDialog, "OpenDialog", PinTypes.Output, 200), Pin(BuyHotDeal, "BuyHotDeal", PinTypes.Output, 300)]
public class HotDealManager : ShopPanel
{
    /// <summary>
    /// Each input is answered by the pin one above it, which Activated counts on: 30 is answered by
    /// 31. A new pair must keep to this.
    /// </summary>
    public const int PIN_IN_BANNERS = 0, PIN_IN_NEW = 10, PIN_IN_DIALOG = 20, PIN_IN_DIALOG_OF_NEW = 30, PIN_IN_CLEAR = 40;
    public const int PIN_OUT_BANNERS_SHOWN = 1, PIN_OUT_NEW_CHOSEN = 11, PIN_OUT_DIALOG_SHOWN = 21, PIN_OUT_DIALOG_OF_NEW_SHOWN = 31;
    public const int PIN_OUT_CLEARED = 41;
    public const int OpenDialog = 200, BuyHotDeal = 300;

    public HotDeal_BannerList? m_HotDealBannerList;
    public HotDeal_Dialog? m_HotDealDialog;

    public static HotDealManager? Instance { get => field.OrNull(); private set; }

    public HotDealData HotDealData { get; } = new();

    public void ActivatedOpenDialog() => ActivateOutputLinks(OpenDialog);

    public void ActivatedBuyCoin() => ActivateOutputLinks(BuyHotDeal);

    public override void Activated(int pinID)
    {
        Instance = this; // one at home may still be on its way out
        var deals = GameManager.Instance.HotDealManageData;
        if (pinID is PIN_IN_BANNERS or PIN_IN_NEW)
        {
            // With no unstarted offers the pin for new ones falls back to all of them, so the
            // dialog still has something to show.
            var shown = pinID == PIN_IN_NEW && deals.IsNewlyGeneratedHotDeal() ? deals.GenerateHotDealNewlyList() : deals.HotDealInfo;
            // A new list is made, so offers that arrive or are removed later don't shift the
            // pages. The offers in it are the same objects, so changes to them show. A higher sort
            // order comes first, then the higher price; an offer whose product isn't known has no
            // price and comes last among its equals.
            HotDealData.Setup([.. shown.OrderByDescending(static deal => deal.GetSortOrder()).ThenByDescending(static deal => deal.GetProduct()?.sellPrice)]);
        }
        if (pinID == PIN_IN_BANNERS) m_HotDealBannerList.OrNull()?.SetListData(HotDealData.SlideList);
        else if (pinID is PIN_IN_DIALOG or PIN_IN_DIALOG_OF_NEW) m_HotDealDialog.OrNull()?.SetUp(HotDealData.GetCurrHotDealInfo(), pinID == PIN_IN_DIALOG_OF_NEW, true);
        else if (pinID == PIN_IN_CLEAR) deals.ClearBuyHotDeal();
        else if (pinID != PIN_IN_NEW) return;
        // The known pins get here even if the banner list or the dialog is missing, so the flow
        // doesn't stall; an unknown pin has returned above.
        ActivateOutputLinks(pinID + 1);
    }

    /// <summary>
    /// A manager that is still there keeps its place for now; this one takes over when its first
    /// pin is activated.
    /// </summary>
    protected override void Awake() => Instance = Instance.OrNull() ?? this;
}
