namespace VIDA;

// The pages that tell more about a summon.
public partial class GachaWindow
{
    public const string GACHA_URL_PREFIX = "notice/index.html?gachaid=gacha/", DESCRIPTION_URL = "description";

    public GameObject? DetailButton;
    public Button? DescriptionButton;
    public ButtonEvent? DetailButtonEvent;

    public static string BaseDetailUrl { get; private set; } = "";

    /// <summary>Leaves the title and the address of a summon's page where the windows that show it look.</summary>
    public static string PointPagesAt(GachaTopParamNew gacha)
    {
        string url = Network.SiteHost + GACHA_URL_PREFIX + gacha.detail_url;
        FlowNode_Variable.Set("SHARED_WEBWINDOW_TITLE", LocalizedText.Get(GachaTopPopup.GACHA_DETAIL_TITLE));
        FlowNode_Variable.Set("SHARED_WEBWINDOW_URL", url);
        FlowNode_Variable.Set("SHARED_WEBWINDOW_URL2", url);
        FlowNode_Variable.Set(GachaTopPopup.SummonVariable, gacha.iname);
        return url;
    }

    public void OnClickDetail() => OpenPage(BaseDetailUrl);

    public void OnClickDescription() => OpenPage(Network.SiteHost + GACHA_URL_PREFIX + DESCRIPTION_URL);

    private void OpenPage(string url)
    {
        FlowNode_Variable.Set("SHARED_WEBWINDOW_URL", url);
        Fire(PIN_OT_WEBVIEW);
    }

    private void RefreshGachaDetailSelectID(GachaTabCategory category)
    {
        if (GetCurrentGachaLists(category) is not [var first, ..]) return;
        BaseDetailUrl = PointPagesAt(first);
        DetailButtonEvent.OrNull()?.GetEvent("TAP_GACHA_DETAIL")?.valueList.SetField("select_gachaid", first.iname);
    }
}
