using System.Collections;
using Anchors = VIDA.EventDialogBubble.Anchors;

namespace VIDA;

/// <summary>The guide's layer over the screen: a hole at what the player is to touch, and a bubble that says why.</summary>
public partial class UlmyHighlightObject : Screen
{
    public const string Path = "UI/Guide";

    /// <summary>The picture of whoever explains. New players have it fetched before the rest.</summary>
    public const string Guide = "PortraitsM/pell";

    private const int SortingOrder = 50;
    private const float HoldToSkip = 0.2f;

    /// <summary>The order of turns stands at the top of a battle.</summary>
    private const float OrderOfTurns = 70;

    private static UlmyHighlightObject? instance;

    public GameObject? blockAll;
    public Button? nextButton;
    public Label? noPortraitText, portraitText;
    public EventDialogBubble? dialogBubble;
    public string GuidePortrait = "", GuideName = "";

    [NonSerialized] public GameObject? highlightedObject;

    /// <summary>A cell of the battlefield. Those in its first row or column count as none.</summary>
    [NonSerialized] public IntVector2 highlightedGrid;

    /// <summary>A click on the object, or on anything if there is none, does its work and also goes on. Only where the words can be tapped away.</summary>
    [NonSerialized] public bool LetsThrough;

    private Canvas canvas = null!;
    private Raycaster? rayCaster;
    private Camera? uiCam;
    private bool isHighlighted, isPortraitVisible, isOverlayInteractable, isObjectPressed, buttonDown;
    private float holdDownTime;
    private Action? onActivate;
    private string? mTextData;
    private Anchors DialogBubbleAnchor;

    /// <summary>The bubble lies at the lower edge.</summary>
    public bool SpeaksBelow => DialogBubbleAnchor is Anchors.BottomLeft or Anchors.BottomCenter or Anchors.BottomRight;

    public string? UnitID { get; private set; }
    public string? TextID { get; private set; }

    /// <summary>The guide's layer if it is shown, or a new one if asked for.</summary>
    public static UlmyHighlightObject? Instance(bool create = false)
    {
        if (create) CreateInstance();
        return instance.OrNull();
    }

    public static void CreateInstance()
    {
        if (!instance) Make();
    }

    /// <summary>A new layer, whether there is one or not.</summary>
    internal static UlmyHighlightObject? Make()
    {
        if (AssetManager.Load<GameObject>(Path) is { } template) return instance = Objects.Copy(template).Get<UlmyHighlightObject>();
        DebugUtility.LogError("Failed to load");
        return null;
    }

    /// <summary>Points at the object or cell that was set before.</summary>
    /// <param name="interactable">A tap anywhere goes on. Otherwise touches pass through the hole.</param>
    public void Highlight(string? unitID, string? textID, Action? callback, Anchors anchor, bool portrait, bool interactable, bool small)
    {
        isHighlighted = true;
        dialogBubble!.HeadRoom = SceneBattle.Instance ? OrderOfTurns : 0;
        ShowShadows(false);
        (UnitID, TextID) = (unitID, textID);
        AnalyticsManager.TrackAnalyticsEvent(textID ?? "");
        onActivate = callback;
        DialogBubbleAnchor = anchor;
        uiCam = Camera.Main;
        isPortraitVisible = portrait;
        isSmallerHighlight = small;
        isOverlayInteractable |= interactable;
        nextButton!.GameObject.SetActive(interactable);
        elapsedAnimTime = 0;
        StartTask(Speak());
        rayCaster = this.Get<Raycaster>();
    }

    public void GridSelected(int x, int y) => onActivate?.Invoke();

    public override void Activated(int pinID)
    {
        if (pinID == 0) onActivate?.Invoke();
    }

    protected override void Awake()
    {
        instance = this;
        canvas = this.Get<Canvas>()!;
        var anywhere = GameObject.Add<Button>();
        anywhere.Look = ControlLook.None;
        anywhere.Clicked.Add(OnClick);
        nextButton!.Clicked.Add(OnClick);
        var hold = GameObject.Add<HoldGesture>();
        hold.OnHoldStart.Add(() => (buttonDown, holdDownTime) = (true, Clock.UnscaledNow));
        hold.OnHoldEnd.Add(() => buttonDown = false);
    }

    protected override void Start()
    {
        if (!isHighlighted && TextID is null) Highlight(null, null, null, Anchors.None, portrait: true, interactable: false, small: false);
    }

    protected override void Update()
    {
        if (!dialogBubble!.Finished && buttonDown && Clock.UnscaledNow - holdDownTime > HoldToSkip) dialogBubble.Skip();
        rayCaster.OrNull()?.Enabled = true;
        canvas.SortingOrder = SortingOrder;
        if (LetsThrough) FollowClick();
        if (isHighlighted) TakePlace();
    }

    private void TakePlace()
    {
        if (DialogBubbleAnchor != Anchors.None) dialogBubble!.Anchor = DialogBubbleAnchor;
        if (highlightedObject) PointAt((RectTransform)highlightedObject!.Transform);
        else if (highlightedGrid is { x: not 0, y: not 0 }) PointAt(highlightedGrid);
        else HideHighlight();
    }

    private void FollowClick()
    {
        if (DeviceInput.Down(0)) isObjectPressed = IsMeant(EventSystem.Current?.TopAt(DeviceInput.Position));
        if (!DeviceInput.Up(0) || !isObjectPressed) return;
        isObjectPressed = false;
        OnClick();
    }

    // The object may be a part of what takes the click. The guide's own buttons hear theirs.
    private bool IsMeant(GameObject? pressed) => highlightedObject.OrNull() is { } target
        ? pressed?.Transform.IsChildOf(target.InParents<Selectable>()?.Transform ?? target.Transform) == true
        : pressed?.Transform.IsChildOf(Transform) != true;

    private IEnumerator Speak()
    {
        var face = AssetManager.LoadAsync<Texture2D>(GuidePortrait)!;
        while (!face.isDone) yield return null;
        if (TextID is { Length: > 0 } id) mTextData = LocalizedText.Get(id).Split('\t')[0]; // what follows is a voice's cue
        var bubble = dialogBubble!;
        bubble.CustomEmotion = face.asset as Texture;
        if (mTextData is not null)
        {
            foreach (var part in new Component?[] { bubble.PortraitFront, bubble.NameText, portraitText }) part.OrNull()?.GameObject.SetActive(isPortraitVisible);
            noPortraitText!.GameObject.SetActive(!isPortraitVisible);
            bubble.BodyText = isPortraitVisible ? portraitText : noPortraitText;
            bubble.SetBody(mTextData);
        }
        bubble.SetName(LocalizedText.Get(GuideName));
        bubble.Emotion = PortraitSet.EmotionTypes.Normal;
        bubble.Open();
        ShowShadows(true);
        if (isHighlighted) TakePlace(); // so that nobody sees it elsewhere first, and everything dark
    }

    private void OnClick()
    {
        if (dialogBubble.OrNull() is not { } bubble) return;
        if (!bubble.Finished)
        {
            bubble.Skip();
            return;
        }
        if (isOverlayInteractable && onActivate is not null)
        {
            isOverlayInteractable = false;
            onActivate();
        }
        bubble.Forward();
    }
}
