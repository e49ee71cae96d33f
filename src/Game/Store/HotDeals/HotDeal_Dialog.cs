/*
 * Shows one offer in full and lets the player leaf through the others or buy. HotDealManager opens
 * it through SetUp. An arrow moves the place in HotDealData at once but only fires an animation
 * pin; the page itself changes when the flow comes back with PIN_IN_REFRESH. Leafing and buying go
 * through HotDealManager.Instance, so a manager has to exist.
 */
using Vrn.Purchase.Platform;

namespace VIDA;

[Pin(PIN_IN_REFRESH, "RefreshDialog", PinTypes.Input, PIN_IN_REFRESH)]
[Pin(PIN_OUT_RIGHT, "RightAnimStart", PinTypes.Output, PIN_OUT_RIGHT), Pin(PIN_OUT_LEFT, "LeftAnimStart", PinTypes.Output, PIN_OUT_LEFT)]
public class HotDeal_Dialog : HotDealView, IWebHelp
{
    public const int PIN_OUT_RIGHT = 0, PIN_OUT_LEFT = 1, PIN_IN_REFRESH = 10;

    public GameObject? m_RightButton, m_LeftButton, m_RightBadge, m_LeftBadge, m_LayoutParent, m_SwitchItemDisplayLow, m_SwitchItemDisplayHigh;
    public RewardListItem? m_SwitchItemDisplayLowReward, m_SwitchItemDisplayHighReward;
    public string ResourcePath = "UI/HotDeal/";
    /// <summary>
    /// From this many rewards on the larger display is used: at 7, six rewards go to the low one
    /// and seven to the high one.
    /// </summary>
    public int m_SwitchItemDisplayNum = 7;

    private GameObject? m_load_object;
    private bool m_HasAsked;

    private static HotDealData Pages => HotDealManager.Instance!.HotDealData;

    public override void Activated(int pinID)
    {
        // A page reached by leafing counts neither as new nor as a first view, so its opening
        // effects aren't asked for again.
        if (pinID == PIN_IN_REFRESH) SetUp(Pages.GetCurrHotDealInfo(), false, false);
    }

    public void SetUp(HotDealInfo? deal, bool isNewly, bool isFirstView)
    {
        if (deal == null) return;
        GlobalVars.SelectedProductID = deal.ProductId; // so that it can be confirmed as seen
        if (!m_HasAsked && PlayMoneyStore.Best.Length == 0) PlayMoneyStore.Recount(); // at home nobody has asked yet, or not since the month began
        m_HasAsked = true; // where all is spent, each page would ask again
        bool many = IsRewardIconScroll(deal), several = Pages.SlideList.Count > 1;
        // The icons go into the display that is switched on just below, so both must follow the
        // same flag.
        Present(deal, many ? m_SwitchItemDisplayHighReward : m_SwitchItemDisplayLowReward);
        Show(m_SwitchItemDisplayLow, !many);
        Show(m_SwitchItemDisplayHigh, many);
        Show(m_RightButton, several);
        Show(m_LeftButton, several);
        // The property is true for a neighbour already looked at, hence the negation: the badge
        // marks one not yet seen. With two offers both arrows lead to the same one, and their
        // badges agree.
        Show(m_RightBadge, several && !Pages.IsFoundNextInfo);
        Show(m_LeftBadge, several && !Pages.IsFoundPrevInfo);
        // Removed before the checks below, so that an offer without a layout of its own doesn't
        // keep the one before it.
        GameUtility.DestroyGameObject(m_load_object);
        if (!m_LayoutParent || deal.Param?.prefab_name is not { Length: > 0 } name || AssetManager.Load<GameObject>(ResourcePath + name) is not { } layout) return;
        m_load_object = Objects.Copy(layout, m_LayoutParent!.Transform);
        m_load_object.SetActive(true);
        m_load_object.InChildren<HotDeal_EffectDialog>()?.SetUp(deal.GetSpeech(), isFirstView, isNewly);
    }

    public void OnClickRight()
    {
        Pages.Next();
        ActivateOutputLinks(PIN_OUT_RIGHT);
    }

    public void OnClickLeft()
    {
        Pages.Prev();
        ActivateOutputLinks(PIN_OUT_LEFT);
    }

    public bool GetHelpURL(out string url, out string title)
    {
        (url, title) = (Info?.Param?.url ?? "", Info?.GetName() ?? "");
        // False means that there is no page to open; url and title are filled even then, if only
        // with empty text.
        return url.Length > 0;
    }

    public void SelectedItem()
    {
        // Nothing happens while the store doesn't know the product, or when GetProductBuyConfirm
        // turns it down.
        if (Info?.GetProduct() is not { ID.Length: > 0 } product || !BuyCoinManager.GetProductBuyConfirm(product)) return;
        // The choice has to be made before the pin fires, because ActivatedBuyCoin passes no
        // product along.
        product.Select();
        HotDealManager.Instance!.ActivatedBuyCoin();
    }

    /// <summary>So many gifts need the larger place.</summary>
    private bool IsRewardIconScroll(HotDealInfo deal) => deal.Rewards.Count >= m_SwitchItemDisplayNum;
}
