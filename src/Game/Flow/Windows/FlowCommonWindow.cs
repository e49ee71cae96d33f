using System.Collections;

namespace VIDA;

/// <summary>Hosts a window that needs no code of its own; it raises each turn of its life on the objects of the window.</summary>
[NodeType("UI/FlowCommonWindow", DefaultNodeColor)]
[Pin(OUTPUT_WINDOW_START, "開始", PinTypes.Output, OUTPUT_WINDOW_START)]
[Pin(INPUT_WINDOW_OPEN, "ウィンド開く", PinTypes.Input, INPUT_WINDOW_OPEN)]
[Pin(OUTPUT_WINDOW_OPEN, "開く", PinTypes.Output, OUTPUT_WINDOW_OPEN)]
[Pin(OUTPUT_WINDOW_OPENED, "開いた", PinTypes.Output, OUTPUT_WINDOW_OPENED)]
[Pin(INPUT_WINDOW_CLOSE, "ウィンド閉じる", PinTypes.Input, INPUT_WINDOW_CLOSE)]
[Pin(OUTPUT_WINDOW_CLOSE, "閉じる", PinTypes.Output, OUTPUT_WINDOW_CLOSE)]
[Pin(OUTPUT_WINDOW_CLOSED, "閉じた", PinTypes.Output, OUTPUT_WINDOW_CLOSED)]
[Pin(INPUT_WINDOW_REFRESH, "更新", PinTypes.Input, INPUT_WINDOW_REFRESH)]
[Pin(OUTPUT_WINDOW_REFRESH, "更新した", PinTypes.Output, OUTPUT_WINDOW_REFRESH)]
[Pin(INPUT_WINDOW_SELECT, "選択", PinTypes.Input, INPUT_WINDOW_SELECT)]
[Pin(OUTPUT_WINDOW_SELECT, "選択した", PinTypes.Output, OUTPUT_WINDOW_SELECT)]
[Pin(INPUT_WINDOW_HOLD, "長押し", PinTypes.Input, INPUT_WINDOW_HOLD)]
[Pin(OUTPUT_WINDOW_HOLD, "長押しした", PinTypes.Output, OUTPUT_WINDOW_HOLD)]
public class FlowCommonWindow : FlowWindowHost
{
    public const int OUTPUT_WINDOW_START = 50;
    public const int INPUT_WINDOW_OPEN = 100;
    public const int OUTPUT_WINDOW_OPEN = 190;
    public const int OUTPUT_WINDOW_OPENED = 191;
    public const int INPUT_WINDOW_CLOSE = 200;
    public const int OUTPUT_WINDOW_CLOSE = 290;
    public const int OUTPUT_WINDOW_CLOSED = 291;
    public const int INPUT_WINDOW_REFRESH = 300;
    public const int OUTPUT_WINDOW_REFRESH = 390;
    public const int INPUT_WINDOW_SELECT = 400;
    public const int OUTPUT_WINDOW_SELECT = 490;
    public const int INPUT_WINDOW_HOLD = 500;
    public const int OUTPUT_WINDOW_HOLD = 590;

    public RootWindow.SerializeParam m_RootWindowParam = new();
    private RootWindow? m_RootWindow;

    public RootWindow? Root => m_RootWindow;

    protected override FlowWindowBase.SerializeParamBase[] Windows => [m_RootWindowParam];

    protected override void Awake()
    {
        base.Awake();
        m_RootWindow = m_WindowController.GetWindow<RootWindow>();
    }

    protected override void Start() => StartTask(Begin());

    protected override void OnDestroy()
    {
        m_RootWindow = null;
        base.OnDestroy();
    }

    private IEnumerator Begin()
    {
        m_WindowController.Start();
        while (!m_WindowController.IsStartUp()) yield return null;
        ActivateOutputLinks(OUTPUT_WINDOW_START);
    }

    public class RootWindow : FlowWindowBase
    {
        private EventCall? m_CustomEvent;
        private SerializeValueList m_ValueList = new();
        private bool m_Destroy;

        public override string name => "FlowCommonWindow.RootWindow";

        /// <summary>Handed over with every event.</summary>
        public SerializeValueList valueList => m_ValueList;

        public override void Initialize(SerializeParamBase param)
        {
            base.Initialize(param);
            if (GetChild("root") is { } root)
            {
                m_CustomEvent = root.Get<EventCall>();
                m_ValueList = root.Get<SerializeValueBehaviour>()?.m_List ?? new SerializeValueList();
            }
            m_Destroy = false;
            Close(immediate: true);
        }

        public override void Start()
        {
            Raise("START");
            base.Start();
        }

        public override int OnActivate(int pinId)
        {
            switch (pinId)
            {
                case INPUT_WINDOW_OPEN:
                    Raise("OPEN");
                    m_Destroy = false;
                    Open();
                    return OUTPUT_WINDOW_OPEN;
                case INPUT_WINDOW_CLOSE:
                    Raise("CLOSE");
                    m_Destroy = true;
                    Close();
                    return OUTPUT_WINDOW_CLOSE;
                case INPUT_WINDOW_REFRESH:
                    Raise("REFRESH");
                    return OUTPUT_WINDOW_REFRESH;
                case INPUT_WINDOW_SELECT:
                    Raise("SELECT");
                    return OUTPUT_WINDOW_SELECT;
                case INPUT_WINDOW_HOLD:
                    Raise("HOLD");
                    return OUTPUT_WINDOW_HOLD;
                default:
                    return -1;
            }
        }

        public override int OnOpened()
        {
            Raise("OPENED");
            return OUTPUT_WINDOW_OPENED;
        }

        public override int OnClosed()
        {
            if (!m_Destroy) return -1;
            Raise("CLOSED");
            return OUTPUT_WINDOW_CLOSED;
        }

        public override int Update()
        {
            base.Update();
            if (isClosed) SetActiveChild(false);
            return -1;
        }

        private void Raise(string key)
        {
            if (m_CustomEvent) m_CustomEvent!.Invoke(key, "", m_ValueList);
        }

        [Serializable]
        public class SerializeParam : SerializeParamBase
        {
            public override Type type => typeof(RootWindow);
        }
    }
}
