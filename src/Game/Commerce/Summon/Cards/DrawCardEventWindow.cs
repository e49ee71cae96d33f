/*
 * Runs the entry to the game of cards and the dealer's speech. DrawCardParam tells whether a game
 * is active and which style its window and icon take. For speech, the message node calls the
 * static methods of DrawCardCharacterMessage, which act on the one instance kept in a static
 * field, and its Update brings out the letters. The wait node watches IsMessaging and goes on once
 * the text is complete. The message component must have awoken before anything is said.
 */
using static VIDA.Showing;

namespace VIDA;

/// <summary>The way into the game of cards: it tells the rules, and whether the player may still pick.</summary>
[Pin(InCheck, "IsEnable", PinTypes.Input), Pin(Open, "Enable", PinTypes.Output), Pin(Over, "Disable", PinTypes.Output)]
public class DrawCardEventWindow : Screen
{
    public const int InCheck = 1, Open = 101, Over = 111;

    public GameObject? RuleWindow, DrawCard, GameStart;
    public Label? RuleText;

    public override void Activated(int pinID)
    {
        if (pinID != InCheck) return;
        // The parts are hidden whichever output follows; showing them again is not done here.
        foreach (var part in new[] { RuleWindow, DrawCard, GameStart }) Reveal(part, false);
        if (DrawCardParam.GetActiveDrawCardParam() is { } game) Put(RuleText, Words("sys.DRAWCARD_RULE", game.DrawCardList.Count));
        Fire(DrawCardParam.DrawCardActive ? Open : Over);
    }
}

/// <summary>Opens the window that suits the style of the present game.</summary>
[NodeType("DrawCard/StartUpWindow", DefaultNodeColor)]
public class FlowNode_DrawCardStartUpWindow : FlowNode_GUI
{
    public const string PREFAB_DEFAULT_PATH = "UI/DrawCard/DrawCardEventWindow";

    public List<string> DrawCardPrefabPathList = [];

    protected override void OnCreatePinActive()
    {
        // The type is an index into the list: with two paths, 0 and 1 pick those, and 2 falls back
        // to the default. It must be set before the base call, so that the chosen window is the
        // one opened.
        ResourcePath = DrawCardPrefabPathList.ElementAtOrDefault(DrawCardParam.GetDrawCardType()) ?? PREFAB_DEFAULT_PATH;
        base.OnCreatePinActive();
    }
}

/// <summary>Sparks that begin anew each time they show.</summary>
public class DrawCardParticleEff : Component
{
    private UIParticleSystem[] mParticle = [];

    protected override void OnEnable()
    {
        // Searched once and kept, inactive ones included; if none were found, the next enabling
        // searches again.
        if (mParticle.Length == 0) mParticle = this.AllInChildren<UIParticleSystem>(inactive: true);
        foreach (var sparks in mParticle) sparks.ResetParticleSystem();
    }
}

/// <summary>
/// Shows the picture at the index of the game's type. It is set once at Start, so a later change of
/// type does not show.
/// </summary>
public class DrawCardTopMenuIcon : Component
{
    public ImageArray? IconImage;

    protected override void Start() => Put(IconImage, DrawCardParam.GetDrawCardType());
}

/// <summary>What the dealer says, a letter at a time.</summary>
public class DrawCardCharacterMessage : Component
{
    /// <summary>
    /// Seconds for one letter, so 20 letters take about a second.
    /// </summary>
    private const float MESSAGE_SPEED = 0.05f;

    /// <summary>
    /// The component that awoke last; the static methods speak through it.
    /// </summary>
    private static DrawCardCharacterMessage? mInstance;

    public GameObject? mMessageParent;
    public Label? mMessageText;

    private string mMessageString = "";
    private int mMessageIndex;
    private float mMessageSeconds;

    /// <summary>
    /// True until the last letter is out. It is false with no instance or an empty text, so a wait
    /// then ends at once.
    /// </summary>
    public static bool IsMessaging => mInstance != null && mInstance.mMessageIndex < mInstance.mMessageString.Length;

    public static void ShowMessage(string key) => Say(Words(key));

    public static void HiddenMessage() => Say("");

    /// <summary>For a tap: the rest is said at once.</summary>
    public void Complete() => Put(mMessageText, mMessageString[..(mMessageIndex = mMessageString.Length)]);

    protected override void Awake()
    {
        mInstance = this;
        Reveal(mMessageParent, false);
    }

    protected override void Update()
    {
        // Time is added only while letters remain. At most one letter comes out per frame.
        if (mMessageIndex >= mMessageString.Length || (mMessageSeconds += Clock.Delta) < MESSAGE_SPEED) return;
        // Keeps the rest for the next letter: 0.07 seconds show one letter and leave 0.02.
        mMessageSeconds -= MESSAGE_SPEED;
        Put(mMessageText, mMessageString[..++mMessageIndex]);
    }

    /// <summary>
    /// Starts a text from its first letter, replacing one still under way. The clock begins at a
    /// full MESSAGE_SPEED, so the first letter comes at the next Update. An empty text hides the
    /// parent.
    /// </summary>
    private static void Say(string text)
    {
        if (mInstance == null)
        {
            DebugUtility.LogError("It is uninitialized.");
            return;
        }
        (mInstance.mMessageString, mInstance.mMessageIndex, mInstance.mMessageSeconds) = (text, 0, MESSAGE_SPEED);
        Reveal(mInstance.mMessageParent, text != "");
    }
}

[NodeType("DrawCard/Character/Message", DefaultNodeColor), Pin(1, "Start", PinTypes.Input), Pin(2, "Hidden", PinTypes.Input), Pin(10, "Output", PinTypes.Output)]
public class FlowNode_DrawCardCharacterMessage : FlowNode
{
    public string Message = "Empty";

    public override void OnActivate(int pinID)
    {
        if (pinID == 1) DrawCardCharacterMessage.ShowMessage(Message);
        else if (pinID == 2) DrawCardCharacterMessage.HiddenMessage();
        // Fires at once for either input, without waiting for the text;
        // FlowNode_DrawCardCharacterMessageWait does the waiting.
        ActivateOutputLinks(10);
    }
}

[NodeType("DrawCard/Character/MessageWait", DefaultNodeColor), Pin(1, "Start", PinTypes.Input), Pin(10, "Output", PinTypes.Output)]
public class FlowNode_DrawCardCharacterMessageWait : FlowNode
{
    /// <summary>
    /// Other pins leave a running wait as it is.
    /// </summary>
    public override void OnActivate(int pinID) => Enabled |= pinID == 1;

    protected override void Update()
    {
        if (DrawCardCharacterMessage.IsMessaging) return;
        // Disabled before the output fires, so that a link leading back to this node can start a
        // new wait.
        Enabled = false;
        ActivateOutputLinks(10);
    }
}
