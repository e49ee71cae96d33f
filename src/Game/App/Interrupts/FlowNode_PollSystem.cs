namespace VIDA;

/// <summary>Waits until the program is quiet, or until it isn't. Other inputs say first what counts.</summary>
[NodeType("System/PollSystem", DefaultNodeColor)]
[Pin(10, "どれかに引っかかるまで待つ", PinTypes.Input)]
[Pin(11, "すべてパスするまで待つ", PinTypes.Input)]
[Pin(1100, "DisableInputModule", PinTypes.Input)]
[Pin(1200, "FadeVisible", PinTypes.Input)]
[Pin(1250, "NetworkConnecting", PinTypes.Input)]
[Pin(1280, "BeforeLogin", PinTypes.Input)]
[Pin(1300, "BlockInterruptAll", PinTypes.Input)]
[Pin(1400, "BlockInterruptPhotonDisconnected", PinTypes.Input)]
[Pin(1500, "BlockInterruptUrlSchemeLaunch", PinTypes.Input)]
[Pin(8000, "CriticalSection", PinTypes.Input)]
[Pin(0, "どれかに引っかかった", PinTypes.Output)]
[Pin(1, "すべてパスした", PinTypes.Output)]
public class FlowNode_PollSystem : FlowNodePersistent
{
    private readonly bool[] mCheckFlag = new bool[(int)EType.NUM], mCheckType = new bool[(int)EState.NUM];
    private bool mStart;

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
        if (pinID is 10 or 11)
        {
            mCheckType[(int)(pinID == 10 ? EState.CHECK : EState.PASS)] = true;
            mStart = true;
            return;
        }
        EType? watched = pinID switch
        {
            1100 => EType.DISABLE_INPUT_MODULE,
            1200 => EType.FADE_VISIBLE,
            1250 => EType.NETWORK_CONNECTING,
            1280 => EType.BEFORE_LOGIN,
            1300 => EType.INTERRUPT_STOPPER_ALL,
            1400 => EType.INTERRUPT_STOPPER_PHOTON_DISCONNECTED,
            1500 => EType.INTERRUPT_STOPPER_URL_SCHEME_LAUNCH,
            8000 => EType.CRITIAL_SECTION,
            _ => null,
        };
        if (watched is { } type) mCheckFlag[(int)type] = true;
    }

    public void Reset() => mStart = false;

    protected override void Update()
    {
        if (!mStart) return;
        bool held = false;
        for (var type = EType.DISABLE_INPUT_MODULE; type < EType.NUM && !held; type++) held = mCheckFlag[(int)type] && Holds(type);
        if (!mCheckType[(int)(held ? EState.CHECK : EState.PASS)]) return;
        mStart = false;
        ActivateOutputLinks(held ? 0 : 1);
    }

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
