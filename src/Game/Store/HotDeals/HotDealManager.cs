namespace VIDA;

[Pin(0, "Banners", PinTypes.Input, 0), Pin(1, "Banners shown", PinTypes.Output, 1), Pin(10, "New ones", PinTypes.Input, 10)]
[Pin(11, "New ones chosen", PinTypes.Output, 11), Pin(20, "Dialog", PinTypes.Input, 20), Pin(21, "Dialog shown", PinTypes.Output, 21)]
[Pin(30, "Dialog of a new one", PinTypes.Input, 30), Pin(31, "New one shown", PinTypes.Output, 31), Pin(40, "Clear", PinTypes.Input, 40)]
[Pin(41, "Cleared", PinTypes.Output, 41), Pin(OpenDialog, "OpenDialog", PinTypes.Output, 200), Pin(BuyHotDeal, "BuyHotDeal", PinTypes.Output, 300)]
public class HotDealManager : ShopPanel
{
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
        if (pinID is 0 or 10)
        {
            var shown = pinID == 10 && deals.IsNewlyGeneratedHotDeal() ? deals.GenerateHotDealNewlyList() : deals.HotDealInfo;
            HotDealData.Setup([.. shown.OrderByDescending(static deal => deal.GetSortOrder()).ThenByDescending(static deal => deal.GetProduct()?.sellPrice)]);
        }
        if (pinID == 0) m_HotDealBannerList.OrNull()?.SetListData(HotDealData.SlideList);
        else if (pinID is 20 or 30) m_HotDealDialog.OrNull()?.SetUp(HotDealData.GetCurrHotDealInfo(), pinID == 30, true);
        else if (pinID == 40) deals.ClearBuyHotDeal();
        else if (pinID != 10) return;
        ActivateOutputLinks(pinID + 1);
    }

    protected override void Awake() => Instance = Instance.OrNull() ?? this;
}
