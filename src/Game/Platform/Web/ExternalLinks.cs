using Place = VIDA.ExternalVideoLinkParam.ePlaceType;

namespace VIDA;

/// <summary>Leads to the films that explain what is on the screen, and hides where there are none.</summary>
[Pin(PIN_INPUT_BUTTON_CLICK_START, "ボタンクリック", PinTypes.Input)]
[Pin(PIN_OUTPUT_BUTTON_CLICK_FINISH, "ボタンクリック処理終了", PinTypes.Output)]
[Pin(PIN_OUTPUT_DISPLAY_LIST, "リスト表示", PinTypes.Output)]
public class ExternalLinkButton : Screen
{
    public const string SVB_OBJECT_KEY = "ExternalLinkButtonListParam";
    public const int PIN_INPUT_BUTTON_CLICK_START = 1, PIN_OUTPUT_BUTTON_CLICK_FINISH = 2, PIN_OUTPUT_DISPLAY_LIST = 3;

    public eDisplayType DisplayType;

    /// <summary>Takes several links to the window that lets the player choose.</summary>
    public SerializeValueBehaviour? SVBData;

    private List<ExternalVideoLinkParam> mParamList = [];

    public enum eDisplayType
    {
        None = 0,
        ConceptCard = 1,
        Artifact = 2,
        Unit = 3,
        Quest = 4,
    }

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_BUTTON_CLICK_START) OnClickButton();
    }

    /// <summary>What there is about a unit, and about all units.</summary>
    public void SetUp(UnitParam? unit)
    {
        mParamList = [];
        if (unit is not null)
        {
            if (DisplayType != eDisplayType.Unit) return;
            mParamList = Master.GetUnitExternalVideoLinkParams(unit.iname);
            foreach (var type in (Place[])[Place.Job, Place.Ability, Place.Evolution, Place.Rune]) AddParam(type);
        }
        GameObject.SetActive(mParamList.Count > 0);
    }

    /// <summary>An address without a host lies on the game's own site. The game shows those pages itself: a browser would get them in English only.</summary>
    internal static void Open(ExternalVideoLinkParam link)
    {
        string address = new Uri(new Uri(Network.SiteHost!), link.VideoPath).AbsoluteUri;
        if (!WebAddresses.IsOurs(address) || AssetManager.Load<GameObject>(FlowNode_WebView.TemplatePath).OrNull()?.Get<WebView>() is not { } template)
        {
            Browser.Open(address);
            return;
        }
        var page = Objects.Copy(template);
        page.InParents<Canvas>()?.Get<CanvasStack>()?.BecomeSystem(1); // whoever has just been beaten is asked something meanwhile
        page.OpenURL(address, reopen: false, inIsAppendLanguage: true, isGachaNews: false);
    }

    protected override void Start()
    {
        if (DisplayType is eDisplayType.None or eDisplayType.Unit) return;
        if (DisplayType == eDisplayType.Quest)
        {
            string? quest = SceneBattle.Instance.OrNull()?.Battle?.QuestID;
            mParamList = Master.GetQuestExternalVideoLinkParams(GameManager.Instance.GetMTFloorParam(quest)?.iname_text ?? quest); // floors share one id
        }
        else AddParam(DisplayType == eDisplayType.Artifact ? Place.Artifact : Place.ConceptCard);
        GameObject.SetActive(mParamList.Count > 0);
    }

    private void AddParam(Place type)
    {
        if (Master.GetExternalVideoLinkParam(type) is { VideoPath.Length: > 0 } link && (link.HideLevel < 1 || Player.CalcLevel() < link.HideLevel)) mParamList.Add(link);
    }

    private void OnClickButton()
    {
        if (mParamList is []) return;
        bool chooses = mParamList.Count > 1 && SVBData;
        if (chooses) SVBData!.list.SetObject(SVB_OBJECT_KEY, new ExternalLinkButtonListParam { ExternalVideoLinkParamList = mParamList });
        else Open(mParamList[0]);
        Fire(chooses ? PIN_OUTPUT_DISPLAY_LIST : PIN_OUTPUT_BUTTON_CLICK_FINISH);
    }
}

/// <summary>Lets the player choose among several films.</summary>
public class ExternalLinkWindow : Component
{
    public SerializeValueBehaviour? SVB_Data;
    public GameObject? ItemParent;
    public ExternalLinkWindowItem? ItemTempleate;

    /// <summary>Kinds that are not named here come last.</summary>
    public List<Place> SortOrder = [];

    protected override void Start()
    {
        if (SVB_Data.OrNull()?.list.GetObject(ExternalLinkButton.SVB_OBJECT_KEY) is not ExternalLinkButtonListParam { ExternalVideoLinkParamList: [_, ..] links }
            || !ItemParent || !ItemTempleate)
        {
            Objects.Destroy(GameObject);
            return;
        }
        ItemTempleate.Repeat(links.OrderBy(link => (uint)SortOrder.IndexOf(link.PlaceType)), static (row, link) => row.SetUp(link), ItemParent!.Transform);
    }
}

[Pin(PIN_INPUT_CLICK_ITEM, "外部サイトに飛ばす", PinTypes.Input)]
[Pin(PIN_OUTPUT_CLICK_FINISH, "ボタン処理終了", PinTypes.Output)]
public class ExternalLinkWindowItem : Screen
{
    public const int PIN_INPUT_CLICK_ITEM = 1, PIN_OUTPUT_CLICK_FINISH = 2;

    public Label? TitleText, MainText;

    private ExternalVideoLinkParam? mParam;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_INPUT_CLICK_ITEM || mParam is null) return;
        ExternalLinkButton.Open(mParam);
        Fire(PIN_OUTPUT_CLICK_FINISH);
    }

    public void SetUp(ExternalVideoLinkParam link)
    {
        mParam = link;
        string? unit = link.PlaceType == Place.Unit ? GameManager.Instance.MasterParam.FindUnitParam(link.UnitIname)?.name : null;
        string? key = !string.IsNullOrEmpty(link.TextPath) ? link.TextPath : link.PlaceType switch
        {
            Place.Job => "UNIT_JOB",
            Place.Ability => "UNIT_AB",
            Place.Evolution => "UNIT_EVOLUTION",
            Place.Rune => "UNIT_RUNE",
            Place.Unit when unit is not null => "UNIT_UNIQUE",
            _ => null,
        };
        if (key is null) return;
        GameUtility.SetText(TitleText, LocalizedText.Get("sys.CAPTUREVIDEO_TITLE_" + key, unit));
        GameUtility.SetText(MainText, LocalizedText.Get("sys.CAPTUREVIDEO_MAIN_" + key, unit));
    }
}
