/*
 * Polls a chosen set of conditions once per Update. The graph first marks what to watch through
 * the other input pins, then starts the wait with pin 10 or 11. Update asks Holds about each
 * marked condition and fires PIN_OUT_HELD or PIN_OUT_QUIET once the result is one that was waited
 * for. For example, pins 1250 and 8000 followed by 11 fire pin 1 as soon as neither the network is
 * connecting nor a critical section is active.
 */
namespace VIDA;

/// <summary>Waits until the program is quiet, or until it isn't. Other inputs say first what counts.</summary>
[NodeType("System/PollSystem", DefaultNodeColor)]
[Pin(PIN_IN_WAIT_UNTIL_HELD, "どれかに引っかかるまで待つ", PinTypes.Input)]
[Pin(PIN_IN_WAIT_UNTIL_QUIET, "すべてパスするまで待つ", PinTypes.Input)]
[Pin(PIN_IN_DISABLE_INPUT_MODULE, "DisableInputModule", PinTypes.Input)]
[Pin(PIN_IN_FADE_VISIBLE, "FadeVisible", PinTypes.Input)]
[Pin(PIN_IN_NETWORK_CONNECTING, "NetworkConnecting", PinTypes.Input)]
[Pin(PIN_IN_BEFORE_LOGIN, "BeforeLogin", PinTypes.Input)]
[Pin(PIN_IN_BLOCK_INTERRUPT_ALL, "BlockInterruptAll", PinTypes.Input)]
[Pin(PIN_IN_BLOCK_INTERRUPT_PHOTON_DISCONNECTED, "BlockInterruptPhotonDisconnected", PinTypes.Input)]
[Pin(PIN_IN_BLOCK_INTERRUPT_URL_SCHEME_LAUNCH, "BlockInterruptUrlSchemeLaunch", PinTypes.Input)]
[Pin(PIN_IN_CRITICAL_SECTION, "CriticalSection", PinTypes.Input)]
[Pin(PIN_OUT_HELD, "どれかに引っかかった", PinTypes.Output)]
[Pin(PIN_OUT_QUIET, "すべてパスした", PinTypes.Output)]
public class FlowNode_PollSystem : FlowNodePersistent
{
    public const int PIN_IN_WAIT_UNTIL_HELD = 10, PIN_IN_WAIT_UNTIL_QUIET = 11, PIN_IN_DISABLE_INPUT_MODULE = 1100, PIN_IN_FADE_VISIBLE = 1200;
    public const int PIN_IN_NETWORK_CONNECTING = 1250, PIN_IN_BEFORE_LOGIN = 1280, PIN_IN_BLOCK_INTERRUPT_ALL = 1300;
    public const int PIN_IN_BLOCK_INTERRUPT_PHOTON_DISCONNECTED = 1400, PIN_IN_BLOCK_INTERRUPT_URL_SCHEME_LAUNCH = 1500, PIN_IN_CRITICAL_SECTION = 8000;
    public const int PIN_OUT_HELD = 0, PIN_OUT_QUIET = 1;

    /// <summary>
    /// The first is indexed by EType and says what to watch, the second by EState and says which
    /// result ends the wait. Marks are only ever set, so they carry over into later waits of the
    /// same node.
    /// </summary>
    private readonly bool[] mCheckFlag = new bool[(int)EType.NUM], mCheckType = new bool[(int)EState.NUM];
    private bool mStart;

    /// <summary>
    /// Update walks these from the first up to NUM, so the values must stay without gaps, with NUM
    /// last.
    /// </summary>
    public enum EType
    {
        DISABLE_INPUT_MODULE = 0,
        FADE_VISIBLE = 1,
        NETWORK_CONNECTING = 2,
        BEFORE_LOGIN = 3,
        INTERRUPT_STOPPER_ALL = 4,
        INTERRUPT_STOPPER_PHOTON_DISCONNECTED = 5,
        INTERRUPT_STOPPER_URL_SCHEME_LAUNCH = 6,
        CRITIAL_SECTION = 7,
        NUM = 8,
    }

    public enum EState
    {
        NOP = 0,
        CHECK = 1,
        PASS = 2,
        NUM = 3,
    }

    public override void OnActivate(int pinID)
    {
        if (pinID is PIN_IN_WAIT_UNTIL_HELD or PIN_IN_WAIT_UNTIL_QUIET)
        {
            // CHECK stands for waiting until something holds, PASS for waiting until nothing does.
            // If both are marked, the next Update ends the wait whatever it finds.
            mCheckType[(int)(pinID == PIN_IN_WAIT_UNTIL_HELD ? EState.CHECK : EState.PASS)] = true;
            mStart = true;
            return;
        }
        EType? watched = pinID switch
        {
            PIN_IN_DISABLE_INPUT_MODULE => EType.DISABLE_INPUT_MODULE,
            PIN_IN_FADE_VISIBLE => EType.FADE_VISIBLE,
            PIN_IN_NETWORK_CONNECTING => EType.NETWORK_CONNECTING,
            PIN_IN_BEFORE_LOGIN => EType.BEFORE_LOGIN,
            PIN_IN_BLOCK_INTERRUPT_ALL => EType.INTERRUPT_STOPPER_ALL,
            PIN_IN_BLOCK_INTERRUPT_PHOTON_DISCONNECTED => EType.INTERRUPT_STOPPER_PHOTON_DISCONNECTED,
            PIN_IN_BLOCK_INTERRUPT_URL_SCHEME_LAUNCH => EType.INTERRUPT_STOPPER_URL_SCHEME_LAUNCH,
            PIN_IN_CRITICAL_SECTION => EType.CRITIAL_SECTION,
            _ => null,
        };
        if (watched is { } type) mCheckFlag[(int)type] = true;
    }

    /// <summary>
    /// Only stops the wait; what was marked stays marked.
    /// </summary>
    public void Reset() => mStart = false;

    protected override void Update()
    {
        if (!mStart) return;
        bool held = false;
        // Stops at the first condition that holds. With nothing marked, held stays false, which
        // counts as quiet.
        for (var type = EType.DISABLE_INPUT_MODULE; type < EType.NUM && !held; type++) held = mCheckFlag[(int)type] && Holds(type);
        if (!mCheckType[(int)(held ? EState.CHECK : EState.PASS)]) return;
        // Cleared before the output fires, so that the graph can start a new wait from there
        // without having it wiped out.
        mStart = false;
        ActivateOutputLinks(held ? PIN_OUT_HELD : PIN_OUT_QUIET);
    }

    /// <summary>
    /// A missing event system or input module doesn't hold, and neither does a missing
    /// FadeController. The last arm serves CRITIAL_SECTION, the one type not named above it.
    /// </summary>
    private static bool Holds(EType type) => type switch
    {
        EType.DISABLE_INPUT_MODULE => EventSystem.Current.OrNull()?.Module is { Enabled: false },
        EType.FADE_VISIBLE => FadeController.InstanceExists && FadeController.Instance.IsFading(0),
        EType.NETWORK_CONNECTING => Network.IsConnecting,
        EType.BEFORE_LOGIN => !FlowNode_GetCurrentScene.IsAfterLogin(),
        EType.INTERRUPT_STOPPER_ALL => BlockInterrupt.IsBlocked(BlockInterrupt.EType.ALL),
        EType.INTERRUPT_STOPPER_PHOTON_DISCONNECTED => BlockInterrupt.IsBlocked(BlockInterrupt.EType.PHOTON_DISCONNECTED),
        EType.INTERRUPT_STOPPER_URL_SCHEME_LAUNCH => BlockInterrupt.IsBlocked(BlockInterrupt.EType.URL_SCHEME_LAUNCH),
        _ => CriticalSection.IsActive,
    };
}
