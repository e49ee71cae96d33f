/*
 * Gathers small parts that deal with the device and the screen: copying text, vibrating, hiding
 * objects by platform, and showing a camera through a texture. They share no state and can be
 * changed one by one. The two flow nodes do their work at once and then fire an output pin. The
 * camera part works in two steps, as Awake builds the canvas and image and Start supplies the
 * texture that they show.
 */
namespace VIDA;

[NodeType("System/ClipBoard/CopyClipBoard", DefaultNodeColor)]
[Pin(PIN_IN_COPY, "コピー", PinTypes.Input)]
[Pin(PIN_OUT_COPIED, "成功", PinTypes.Output)]
[Pin(PIN_OUT_FAILED, "失敗", PinTypes.Output)]
public class FlowNode_CopyClipBoard : FlowNode
{
    public const int PIN_IN_COPY = 0, PIN_OUT_COPIED = 1, PIN_OUT_FAILED = 2;

    public Label? Target;

    /// <summary>The key of a text to copy instead.</summary>
    public string LocalizeText = "";

    /// <summary>
    /// Returns false for null or empty text and leaves the clipboard alone. Otherwise
    /// "a&lt;br&gt;b" is copied as two lines.
    /// </summary>
    public static bool CopyFrom(string? text)
    {
        if (string.IsNullOrEmpty(text)) return false;
        Hostprobe.App.SetClipboard(text.Replace("<br>", "\n"));
        return true;
    }

    public override void OnActivate(int pinID)
    {
        // A text key wins over the label. With neither a key nor a living label the text is null,
        // and the failure pin fires.
        if (pinID == PIN_IN_COPY) ActivateOutputLinks(CopyFrom(LocalizeText != "" ? LocalizedText.Get(LocalizeText) : Target.OrNull()?.Text) ? PIN_OUT_COPIED : PIN_OUT_FAILED);
    }
}

/// <summary>Shakes the device, if it can be shaken and the player's options allow it.</summary>
[NodeType("System/Vibrate", DefaultNodeColor)]
[Pin(PINID_STORY, "Story", PinTypes.Input)]
[Pin(PINID_MULTI, "Multi", PinTypes.Input)]
[Pin(PINID_JUSTVIBRATE, "Vibrate", PinTypes.Input)]
[Pin(PINID_FINISHED, "Finished", PinTypes.Output)]
public class FlowNode_Vibrate : FlowNode
{
    public const int PINID_STORY = 0, PINID_MULTI = 1, PINID_JUSTVIBRATE = 2, PINID_FINISHED = 3;

    /// <summary>A platform with a motor puts its short pulse here.</summary>
    public static Action? Pulse { get; set; }

    /// <summary>
    /// Does nothing where no platform has set Pulse.
    /// </summary>
    public static void Vibrate() => Pulse?.Invoke();

    public override void OnActivate(int pinID)
    {
        if (pinID is not (PINID_STORY or PINID_MULTI or PINID_JUSTVIBRATE)) return;
        // The plain pin skips the options; the story and multi pins each ask their own.
        if (pinID == PINID_JUSTVIBRATE || (pinID == PINID_STORY ? GameUtility.Config_ToggleVibrateStory : GameUtility.Config_ToggleVibrateMulti).Value) Vibrate();
        // Fires even when the option is off, so the graph never stalls on a player's choice.
        ActivateOutputLinks(PINID_FINISHED);
    }
}

/// <summary>Hides its object on some platforms.</summary>
public class SwitchByPlatform : Component
{
    public List<RunPlatform> hides = [];

    protected override void Start()
    {
        // Checked once at the start; an empty list hides nothing.
        if (hides.Contains(Application.Platform)) GameObject.SetActive(false);
    }
}

/// <summary>Shows a camera's picture on a canvas, so that other canvases can lie behind it.</summary>
public class RenderForWindows : Component
{
    private const int DepthBits = 24;

    public eTargetType target_type;
    public Camera? target_camera;
    public int canvas_sort_order = -1;
    public bool is_enable;

    private RenderTexture? render_texture;
    private RawImage? image;

    public enum eTargetType
    {
        MAIN_CAMERA = 0,
        SELECTED = 1,
    }

    /// <summary>Somebody else brings the texture.</summary>
    public bool IsDontCreteRenderTexture { get; set; }

    /// <summary>
    /// Start reads the target once, so a call after that moves no camera. For MAIN_CAMERA the
    /// camera argument is ignored.
    /// </summary>
    public void SetTargetType(eTargetType type, Camera? camera)
    {
        target_type = type;
        if (type == eTargetType.SELECTED) target_camera = camera;
    }

    /// <summary>
    /// Without an image the right-hand side isn't evaluated either, so a texture passed before
    /// Awake is not remembered.
    /// </summary>
    public void SetRenderTexture(RenderTexture texture) => image.OrNull()?.Texture = render_texture = texture;

    protected override void Awake()
    {
        if (!is_enable) return;
        var canvas = new GameObject("Canvas").Add<Canvas>();
        canvas.SortingOrder = canvas_sort_order;
        // The canvas becomes a sibling of this object, not a child.
        canvas.Transform.SetParent(Transform.Parent);
        var rect = new GameObject("RawImage").Add<RectTransform>();
        // Anchors from zero to one with no extra size then stretch the image over the whole
        // canvas.
        rect.SetParent(canvas.Transform, keepWorld: false);
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        image = rect.GameObject.Add<RawImage>();
        // Lets clicks pass through the picture to what lies behind.
        image.RaycastTarget = false;
    }

    protected override void Start()
    {
        // A texture handed over between Awake and Start is kept, and no second one is made.
        if (!is_enable || render_texture || IsDontCreteRenderTexture) return;
        // Takes the viewport's size at this moment; a later resize doesn't change it.
        var texture = new RenderTexture(Viewport.Width, Viewport.Height, DepthBits) { Smooth = false };
        // On failure the camera's target is left untouched.
        if (!texture.Create())
        {
            DebugUtility.LogError("RenderTexture生成に失敗");
            return;
        }
        ((target_type == eTargetType.SELECTED ? target_camera.OrNull() : null) ?? Camera.Main)?.Target = texture;
        SetRenderTexture(texture);
    }
}
