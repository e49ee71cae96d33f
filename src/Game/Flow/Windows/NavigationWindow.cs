/*
 * Shows hint balloons on a canvas of their own, which the static members share. Show copies the
 * template, places it and counts it; the copy's Start then dismisses the balloon before it and
 * becomes mCurrent. A dismissed balloon lives on for DestroyDelay, so several can exist although
 * one is current. The canvas is made for the first balloon and goes with the last.
 */
namespace VIDA;

/// <summary>A balloon with a hint. There is one at a time; the next one sends it away.</summary>
public class NavigationWindow : Component
{
    private const int CanvasPriority = 5000;

    private static NavigationWindow? mCurrent;
    /// <summary>
    /// Balloons that exist, those on their way out included. If a second appears while the first is
    /// leaving, the count goes 1, 2, 1 and the canvas stays.
    /// </summary>
    private static int mNumNavigations;
    private static GameObject? mNavigationCanvas;

    public Label? Text;

    /// <summary>Seconds that a dismissed balloon has to leave.</summary>
    public float DestroyDelay = 1;
    public string HideTrigger = "";
    public Vector2 Margin = new(20);
    private Animator? mAnimator;
    private RectTransform? mRect;

    public static void Show(NavigationWindow? template, string text, Alignment alignment)
    {
        if (!template) return;
        if (mNumNavigations == 0) MakeCanvas();
        var balloon = Objects.Copy(template!);
        // Needs the mRect that Awake fills in; without it the balloon keeps the template's place.
        balloon.SetAlignment(alignment);
        balloon.SetText(text);
        // The balloon keeps its local layout, so the anchors and offset just set now apply to the
        // panel.
        balloon.Transform.SetParent(mNavigationCanvas!.Get<SetCanvasBounds>()!.Panel, keepWorld: false);
        mNumNavigations++;
    }

    public static void DiscardCurrent()
    {
        if (mCurrent.OrNull() is not { } balloon) return;
        // Destruction is only scheduled here, which leaves the hide animation DestroyDelay seconds
        // to play.
        Objects.Destroy(balloon.GameObject, balloon.DestroyDelay);
        if (balloon.mAnimator && !string.IsNullOrEmpty(balloon.HideTrigger)) balloon.mAnimator!.SetTrigger(balloon.HideTrigger);
        // Forgotten at once, so a second discard during the delay finds nothing to do.
        mCurrent = null;
    }

    public static void DiscardByTxt(string text)
    {
        // Compares with the text on display, so callers pass the localised words, not their key.
        if (mCurrent.OrNull()?.Text.OrNull()?.Text == text) DiscardCurrent();
    }

    public void SetText(string text) => GameUtility.SetText(Text, text);

    /// <summary>Puts the balloon to an edge or corner of the screen.</summary>
    public void SetAlignment(Alignment alignment)
    {
        if (!mRect) return;
        var (x, left) = Side((int)alignment & 3, Margin.X);
        var (y, bottom) = Side((int)alignment >> 2 & 3, Margin.Y);
        // With the pivot on the anchor, the offset is the gap to the edge. TopRight is 10, binary
        // 1010: both fields are 2, so the anchor is (1, 1) and a margin of 20 gives the offset
        // (-20, -20).
        mRect!.AnchorMin = mRect.AnchorMax = mRect.Pivot = new(x, y);
        mRect.AnchoredPosition = new(left, bottom);
    }

    protected override void Awake()
    {
        mAnimator = this.Get<Animator>();
        mRect = Transform as RectTransform;
    }

    protected override void Start()
    {
        DiscardCurrent();
        mCurrent = this;
    }

    protected override void OnDestroy()
    {
        if (--mNumNavigations > 0) return;
        Objects.Destroy(mNavigationCanvas);
        mNavigationCanvas = null;
    }

    private static (float Anchor, float Offset) Side(int field, float margin) => field switch
    {
        0 => (0, margin),
        1 => (0.5f, 0),
        2 => (1, -margin),
        _ => (0, 0),
    };

    private static void MakeCanvas()
    {
        mNavigationCanvas = new GameObject("NavigationCanvas", typeof(Canvas), typeof(VIDA_CanvasScaler), typeof(SetCanvasBounds));
        mNavigationCanvas.Get<Canvas>()!.SortingOrder = CanvasPriority;
        Objects.Keep(mNavigationCanvas);
        var panel = new GameObject("CanvasBoundsPanel", typeof(RectTransform));
        panel.Transform.SetParent(mNavigationCanvas.Transform, keepWorld: false);
        // Anchors from zero to one with no extra size stretch the panel over its whole parent.
        var rect = (RectTransform)panel.Transform;
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        mNavigationCanvas.Get<SetCanvasBounds>()!.Panel = rect;
    }

    /// <summary>Left, centre or right in the lower two bits, bottom, middle or top in the next two.</summary>
    public enum Alignment
    {
        BottomLeft = 0,
        Bottom = 1,
        BottomRight = 2,
        MiddleLeft = 4,
        Middle = 5,
        MiddleRight = 6,
        TopLeft = 8,
        Top = 9,
        TopRight = 10,
    }
}
