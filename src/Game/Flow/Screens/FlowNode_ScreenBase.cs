namespace VIDA;

/// <summary>
/// Opens a screen from a graph. Its template is loaded by path unless one is set, in the background if need be; a modal
/// screen gets a canvas of its own on top. Enabled while it loads.
/// </summary>
[Pin(PIN_IN_CREATE, "Create", PinTypes.Input, 0)]
[Pin(PIN_IN_DESTROY, "Destroy", PinTypes.Input, 1)]
[Pin(PIN_IN_PRELOAD, "Preload", PinTypes.Input, 2)]
[Pin(PIN_OUT_CREATED, "Created", PinTypes.Output, 10)]
[Pin(PIN_OUT_DESTROYED, "Destroyed", PinTypes.Output, 11)]
public abstract class FlowNode_ScreenBase : FlowNode_WatchedLink
{
    public const int PIN_IN_CREATE = 100, PIN_IN_DESTROY = 101, PIN_IN_PRELOAD = 102, PIN_OUT_CREATED = 1, PIN_OUT_DESTROYED = 2;

    public string ResourcePath = "";
    public bool Modal;
    public bool SystemModal;
    private LoadRequest? mResourceRequest;
    private static FlowNode_ScreenBase? coming;

    /// <summary>Gives a modal screen <see cref="Priority"/>, as a system screen always has it.</summary>
    public bool OverridePriority;
    public int Priority;

    /// <summary>Loads the template within the call.</summary>
    public bool LoadImmediately;

    /// <summary>A screen that is there already, to be taken over instead of creating one.</summary>
    public GameObject? InstanceRef;

    /// <summary>A screen was asked for and isn't there yet.</summary>
    internal static bool IsOneComing => coming.OrNull() is { Enabled: true, mResourceRequest: not null, GameObject.ActiveInHierarchy: true };

    protected override bool ShouldCreateInstanceOnStart => false;

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_CREATE: OnCreatePinActive(); break;
            case PIN_IN_DESTROY: Close(); break;
            case PIN_IN_PRELOAD: LoadResource(); break;
            default: base.OnActivate(pinID); break;
        }
    }

    /// <summary>Opens the screen unless it is open.</summary>
    protected virtual void OnCreatePinActive()
    {
        if (Instance is not null) return;
        if (Target)
        {
            CreateInstance();
            ActivateOutputLinks(PIN_OUT_CREATED);
        }
        else if (!LoadImmediately)
        {
            LoadResource();
            Enabled = true;
            coming = this;
        }
        else
        {
            Open(AssetManager.Load<GameObject>(ResourcePath));
        }
    }

    protected void LoadResource()
    {
        if (mResourceRequest is not null) return;
        DebugUtility.Log("Loading " + ResourcePath);
        mResourceRequest = AssetManager.LoadAsync<GameObject>(ResourcePath);
    }

    protected override void OnInstanceCreate()
    {
        base.OnInstanceCreate();
        if (Modal || SystemModal) LiftOntoCanvas();
        Watch();
    }

    protected override void Awake()
    {
        base.Awake();
        if (InstanceRef) Enabled = true;
    }

    protected override void Start()
    {
        if (!InstanceRef) return;
        mInstance = InstanceRef;
        BindPins();
    }

    protected override void Update()
    {
        if (mResourceRequest is null)
        {
            Enabled = false;
        }
        else if (mResourceRequest.isDone)
        {
            // A failed request stays, so that the same file isn't asked for again and again.
            var template = mResourceRequest.asset as GameObject;
            if (template) mResourceRequest = null;
            else Enabled = false;
            Open(template);
        }
    }

    private void Open(GameObject? template)
    {
        if (!template)
        {
            EngineLog.Error($"Failed to load '{ResourcePath}'");
            return;
        }
        Target = template;
        CreateInstance();
        ActivateOutputLinks(PIN_OUT_CREATED);
        Target = null;
    }

    private void Close()
    {
        Unsubscribe();
        if (Instance is not null)
        {
            Enabled = false;
            DestroyInstance();
            ActivateOutputLinks(PIN_OUT_DESTROYED);
        }
        else if (mResourceRequest is not null)
        {
            mResourceRequest = null;
            Enabled = false;
        }
    }

    private void LiftOntoCanvas()
    {
        var screen = mInstance!;
        var canvas = screen.Get<Canvas>();
        if (canvas is null)
        {
            var holder = new GameObject("ModalCanvas", typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler), typeof(CanvasStack),
                typeof(TemporaryCanvas));
            holder.Get<TemporaryCanvas>()!.Instance = screen;
            screen.Transform.SetParent(holder.Transform, keepWorld: false);
            canvas = holder.Get<Canvas>()!;
            mInstance = screen = holder;
        }
        screen.Transform.SetParent(null, keepWorld: false);
        if (screen.Get<CanvasStack>() is { } stack)
        {
            if (SystemModal) stack.BecomeSystem(Priority);
            else if (OverridePriority) (stack.Modal, stack.Priority) = (true, Priority);
            else stack.LieOver(this);
        }
        canvas.Enabled = false;
        CanvasStack.Switch(canvas, true); // parts of it lost the pointer with the window that opened it, while they still hung there
    }
}
