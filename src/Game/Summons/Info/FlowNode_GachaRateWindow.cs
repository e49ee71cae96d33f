namespace VIDA;

/// <summary>Hosts the list of chances.</summary>
[NodeType("UI/Gacha/RateWindow", DefaultNodeColor)]
[Pin(GachaInfoRateWindow.PIN_IN_SHOW, "Show", PinTypes.Input, GachaInfoRateWindow.PIN_IN_SHOW)]
[Pin(GachaInfoRateWindow.PIN_OUT_SHOWN, "Shown", PinTypes.Output, GachaInfoRateWindow.PIN_OUT_SHOWN)]
public class FlowNode_GachaRateWindow : FlowNodePersistent
{
    public GachaInfoRateWindow.SerializeParam Window = new();

    private readonly FlowWindowController m_WindowController = new();

    public override void OnActivate(int pinID) => m_WindowController.OnActivate(pinID);

    protected override void Awake()
    {
        base.Awake();
        m_WindowController.Initialize(this);
        m_WindowController.Add(Window);
    }

    protected override void Start() => m_WindowController.Start();

    protected override void Update() => m_WindowController.Update();

    protected override void OnDestroy() => m_WindowController.Release();
}
