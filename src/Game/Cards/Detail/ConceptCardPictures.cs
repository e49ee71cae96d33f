using static VIDA.Showing;

namespace VIDA;

/// <summary>Where the pictures of units stand on cards that are put together from a background and units.</summary>
public class ConceptCardUnitImageSettings : DataAsset
{
    public const string ASSET_NAME = "ConceptCardSettings/ConceptCardUnitImageSettings";

    private static ConceptCardUnitImageSettings? mInstance;

    public List<Placement> UnitImageSetting = [];

    public static ConceptCardUnitImageSettings Instance => mInstance = mInstance.OrNull() ?? AssetManager.Load<ConceptCardUnitImageSettings>(ASSET_NAME)!;

    /// <param name="imageTemplate">Hidden, and alone with its copies.</param>
    public static void ComposeUnitConceptCardImage(ConceptCardParam param, RawImage? bgImage, RawImage imageTemplate, GameObject? msg, Label? msgText)
    {
        string[] units = param.unit_images ?? [];
        LoadPicture(bgImage, AssetPath.ConceptCard(param.IsComposite() ? param.bg_image : param.icon));
        imageTemplate.Repeat(units, static (picture, name) =>
        {
            var rect = (RectTransform)picture.Transform;
            LoadPicture(picture, AssetPath.UnitImage(name));
            rect.Pivot = new(0, 1);
            if (Instance.UnitImageSetting.Find(place => place.Key == name) is { } place)
                (rect.AnchoredPosition, rect.LocalScale) = (rect.AnchoredPosition + rect.SizeDelta * place.Offset, new(place.Scale));
        });
        Reveal(msg, units.Length > 0);
        Put(msgText, units.Length > 0 ? param.GetLocalizedTextMessage() : "");
    }

    [Serializable]
    public class Placement
    {
        public string Key = "";

        /// <summary>In parts of the picture's size.</summary>
        public Vector2 Offset;
        public float Scale = 1;
    }
}

/// <summary>
/// Puts a card's picture together where another screen shows cards as one picture. Cards with a picture of their own need none of it.
/// </summary>
public class ConceptCardCompositeRenderer : Component
{
    public RawImage Image, OverlayImageTemplate;

    public void Setup(ConceptCardParam? param)
    {
        OverlayImageTemplate.ClearCopies();
        if (param?.IsComposite() == true) ConceptCardUnitImageSettings.ComposeUnitConceptCardImage(param, Image, OverlayImageTemplate, null, null);
    }
}

/// <summary>A card's picture at full size: the manager's material or selected card, or else the one whose icon was tapped.</summary>
public class ConceptCardDetailImage : Component
{
    public RawImage Image, OverlayImageTemplate;
    public GameObject? Message;
    public Label? MessageText;
    public ConceptCardFace Face;

    protected virtual ConceptCardData? Card => ConceptCardManager.Instance.OrNull() is { } manager
        ? manager.SelectedConceptCardMaterialData ?? manager.SelectedConceptCardData
        : (FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetObject<ConceptCardData>("conceptcard_data");

    protected override void Start()
    {
        if (Card?.Param is not { } card) return;
        ConceptCardUnitImageSettings.ComposeUnitConceptCardImage(card, Image, OverlayImageTemplate, Message, MessageText);
        Face.ShowWords(card);
    }
}

/// <summary>The picture of the card whose icon was tapped, from where it can be handed on to a larger view.</summary>
[Pin(PIN_OPEN_IN_IMAGE, "Enlarge", PinTypes.Input)]
[Pin(PIN_CLOSE_IMAGE, "Enlarged no more", PinTypes.Input)]
[Pin(PIN_OPEN_OUT_IMAGE, "Handed on", PinTypes.Output)]
public class ConceptCardEnhanceCardDetail : ConceptCardDetailImage, IFlowInterface
{
    public const int PIN_OPEN_IN_IMAGE = 0, PIN_CLOSE_IMAGE = 1, PIN_OPEN_OUT_IMAGE = 100;

    private ConceptCardData? mConceptCardData;

    protected override ConceptCardData? Card =>
        mConceptCardData ??= (FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetComponent<ConceptCardIcon>("_self")?.ConceptCard;

    public void Activated(int pinID)
    {
        if (pinID == PIN_CLOSE_IMAGE) ConceptCardManager.Instance.OrNull()?.SelectedConceptCardMaterialData = null;
        if (pinID != PIN_OPEN_IN_IMAGE) return;
        var values = new SerializeValueList();
        values.AddObject("conceptcard_data", Card);
        if (ConceptCardManager.Instance.OrNull() is { } manager) manager.SelectedConceptCardMaterialData = Card;
        else FlowNode_ButtonEvent.currentValue = values;
        FlowNode_GameObject.ActivateOutputLinks(this, PIN_OPEN_OUT_IMAGE);
    }
}
