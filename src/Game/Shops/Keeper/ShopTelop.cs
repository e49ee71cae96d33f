/*
 * Shows the keeper's lines in a band that an animator opens and closes. SetText only leaves a
 * request; Update carries it out over the following frames. While no line is active, it waits for
 * the band to reach its loop state and then begins the line; afterwards it fades letters in until
 * a new request comes, fades them out, and begins the next line or closes the band. The flow node
 * finds the band by its ID and hands it the localized text.
 */
using System.Globalization;
using System.Text;

namespace VIDA;

/// <summary>What the keeper says: letters fade in one after another, and out again when the next line comes. An empty line closes the band.</summary>
public class ShopTelop : Component
{
    public Label? BodyText;
    /// <summary>
    /// Letter i starts i intervals late. With these values the last of 21 letters starts to appear
    /// after 1 second and is full after 2.
    /// </summary>
    public float FadeInSec = 1, FadeInInterval = 0.05f, FadeOutSec = 0.1f, FadeOutInterval = 0.005f;
    public GameObject? WindowAnimator;
    public string WindowOpenProperty = "close:false", WindowCloseProperty = "close:true";
    public string WindowOpeningState = "open", WindowClosingState = "close", WindowClosedState = "", WindowLoopState = "loop";
    public CanvasGroup? WindowAlphaCanvasGroup;

    private string line = "";
    /// <summary>
    /// One entry per letter of line. Both are replaced together in Begin, since Draw uses one index
    /// for the two.
    /// </summary>
    private float[] alphas = [];
    private float mPastSec;
    private string? mNextText;
    /// <summary>
    /// mNextTextUpdated is kept apart from mNextText because an empty text is a request too: it
    /// closes the band.
    /// </summary>
    private bool active, mNextTextUpdated, mFadeOut;

    private Animator? Motion => WindowAnimator.OrNull()?.Get<Animator>();

    public void SetText(string? text)
    {
        (mNextText, mNextTextUpdated) = (text, true);
        if (!string.IsNullOrEmpty(text)) GameObject.SetActive(true);
    }

    /// <summary>
    /// SetText stores the text before it activates the object, so an Awake set off by that
    /// activation doesn't hide it again.
    /// </summary>
    protected override void Awake() => GameObject.SetActive(!string.IsNullOrEmpty(mNextText));

    protected override void Update()
    {
        if (!BodyText) return;
        if (!active)
        {
            BodyText!.Text = "";
            if (!UpdateWindowState()) return;
            Begin();
        }
        // FadeOut returns false until the last letter is gone, which holds back both the next line
        // and the closing.
        if (!mNextTextUpdated) FadeIn();
        else if (!FadeOut()) return;
        else if (!string.IsNullOrEmpty(mNextText)) Begin();
        else
        {
            Apply(WindowCloseProperty);
            active = false;
        }
    }

    /// <summary>Opens or closes the band as need be. True once a line may start.</summary>
    private bool UpdateWindowState()
    {
        // A closing or closed band is told to open, but the line has to wait for the loop state,
        // usually some frames later.
        if (!string.IsNullOrEmpty(mNextText))
        {
            if (IsIn(WindowClosingState) || IsIn(WindowClosedState)) Apply(WindowOpenProperty);
            return IsIn(WindowLoopState);
        }
        // The object is switched off only once the band is closed or fully transparent, so that
        // the closing motion can be seen.
        if (IsIn(WindowClosedState) || WindowAlphaCanvasGroup.OrNull()?.Alpha <= 0) GameObject.SetActive(false);
        else if (IsIn(WindowOpeningState) || IsIn(WindowLoopState)) Apply(WindowCloseProperty);
        return false;
    }

    /// <summary>
    /// An empty name matches no state. Without an animator any other name matches, so a line starts
    /// without waiting.
    /// </summary>
    private bool IsIn(string state) => state != "" && Motion?.State().Is(state) != false;

    /// <summary>
    /// Takes "name:value". "close:true" and a bare "close" set the flag, and any other value clears
    /// it.
    /// </summary>
    private void Apply(string property)
    {
        string[] parts = property.Split(':');
        Motion?.SetBool(parts[0], parts is [_] or [_, "true"]);
    }

    private void Begin()
    {
        (line, alphas) = (mNextText!, new float[mNextText!.Length]);
        // Needs a text that is not empty, as FadeIn reads the last alpha. Both callers have
        // checked this.
        active = true;
        mPastSec = 0;
        mFadeOut = false;
        mNextText = null;
        mNextTextUpdated = false;
    }

    private void FadeIn()
    {
        // The last letter starts last, so once it is full there is nothing left to draw.
        if (alphas[^1] >= 1) return;
        mPastSec += TimeManager.DeltaTime;
        for (int i = 0; i < alphas.Length; i++) alphas[i] = Progress(FadeInInterval * i, FadeInSec);
        Draw();
    }

    private bool FadeOut()
    {
        // Restarts the clock in the first frame of the fade only.
        if (!mFadeOut) (mFadeOut, mPastSec) = (true, 0);
        mPastSec += TimeManager.DeltaTime;
        // Multiplying starts from the alpha a letter has now, so a half-shown one doesn't flash
        // up. The factors add up over the frames: progress 0.5 and then 0.75 leave 0.5 × 0.25 =
        // 0.125.
        for (int i = 0; i < alphas.Length; i++) alphas[i] *= 1 - Progress(FadeOutInterval * i, FadeOutSec);
        Draw();
        return Progress(FadeOutInterval * (alphas.Length - 1), FadeOutSec) >= 1;
    }

    /// <summary>
    /// Runs from 0 at begin to 1. With begin 1 and 1 second, it is 0.25 at 1.25 seconds. A length
    /// of zero jumps to 1 and avoids the division.
    /// </summary>
    private float Progress(float begin, float seconds) => mPastSec <= begin ? 0 : seconds <= 0 ? 1 : Math.Min((mPastSec - begin) / seconds, 1);

    private void Draw()
    {
        var (text, ink) = (new StringBuilder(), BodyText!.Color);
        foreach (var (i, letter) in line.Index())
            text.Append(CultureInfo.InvariantCulture, $"<color=#{Level(ink.R):X2}{Level(ink.G):X2}{Level(ink.B):X2}{Level(alphas[i]):X2}>{letter}</color>");
        BodyText.Text = text.ToString();

        // Turns a share into a colour byte: 0.5 gives 127, written as 7F.
        static int Level(float share) => Math.Clamp((int)(share * 255), 0, 255);
    }
}

[NodeType("VIDA/ShopTelop", DefaultNodeColor)]
[Pin(10, "SetText", PinTypes.Input, 10)]
[Pin(1, "Out", PinTypes.Output, 1)]
public class FlowNode_ShopTelop : FlowNode
{
    public string Text = "";
    public string TelopID = "ShopTelop";

    public override void OnActivate(int pinID)
    {
        if (pinID != 10) return;
        // An empty text is passed on without a lookup, because it closes the band. Out fires even
        // if no band is found.
        GameObjectID.FindGameObject<ShopTelop>(TelopID).OrNull()?.SetText(Text == "" ? "" : LocalizedText.Get(Text));
        ActivateOutputLinks(1);
    }
}
