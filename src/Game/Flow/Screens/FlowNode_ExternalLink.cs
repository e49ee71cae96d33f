namespace VIDA;

/// <summary>
/// Copies a template into the scene and offers its entries and exits as pins of its own, matched by name. Screens open from
/// graphs in this way.
/// </summary>
[NodeType("ExternalLink", DefaultNodeColor)]
public partial class FlowNode_ExternalLink : FlowNode
{
    public GameObject? Target;
    protected GameObject? mInstance;

    /// <summary>Name for the copy, if any.</summary>
    public string InstanceName = "";

    /// <summary>Leaves the copy when this node goes.</summary>
    public bool NoAutoDestruct;

    /// <summary>Places the copy beside this node's object.</summary>
    public bool SetSibling;
    public Transform? Parent;
    public Transform? ParentObject;
    [Stored] protected PinData[] mPins = [];

    public GameObject? Instance => mInstance.OrNull();

    /// <summary>The pins that stand for the template's entries and exits.</summary>
    public PinData[] SubPins
    {
        get => mPins;
        set => mPins = value;
    }

    protected virtual bool ShouldCreateInstanceOnStart => true;

    public override void OnActivate(int pinID)
    {
        for (int i = 0; i < mPins.Length; i++)
        {
            var pin = mPins[i];
            if (pin.PinID == pinID && pin.PinType == PinTypes.Input && pin.NodeBinding) pin.NodeBinding!.ActivateOutputLinks(1);
        }
    }

    public void CreateInstance()
    {
        Enabled = false;
        DestroyInstance();
        if (!Target) return;
        mInstance = Objects.Copy(Target!);
        mInstance.Transform.SetParent(ChooseParent(), keepWorld: false);
        if (Target!.Transform is RectTransform from && Target.Get<Canvas>() is not null && mInstance.Transform is RectTransform to)
        {
            to.AnchorMax = from.AnchorMax;
            to.AnchorMin = from.AnchorMin;
            to.AnchoredPosition = from.AnchoredPosition;
            to.SizeDelta = from.SizeDelta;
        }
        if (!string.IsNullOrEmpty(InstanceName)) mInstance.Name = InstanceName;
        BindPins();
        OnInstanceCreate();
    }

    public void DestroyInstance()
    {
        if (!mInstance) return;
        for (int i = 0; i < mPins.Length; i++)
        {
            ref var pin = ref mPins[i];
            if (pin.PinType == PinTypes.Output && pin.NodeBinding.OrNull() is FlowNode_Output exit) (exit.TargetNode, exit.TargetPinID) = (null, -1);
            pin.NodeBinding = null;
        }
        Objects.Destroy(mInstance);
        mInstance = null;
        OnInstanceDestroy();
    }

    /// <summary>Ties the entries and exits on the copy's top object to this node's pins.</summary>
    public void BindPins()
    {
        foreach (var node in mInstance!.GetAll<FlowNode>())
        {
            var (name, type) = EndOf(node);
            int index = name is null ? -1 : FindIndexOfEmbeddedPin(mPins, name);
            if (index < 0 || mPins[index].PinType != type) continue;
            mPins[index].NodeBinding = node;
            if (node is FlowNode_Output exit) (exit.TargetNode, exit.TargetPinID) = (this, mPins[index].PinID);
        }
    }

    public override Pin[] GetDynamicPins()
    {
        var pins = new Pin[mPins.Length];
        for (int i = 0; i < pins.Length; i++) pins[i] = new Pin(mPins[i].PinID, mPins[i].PinName, mPins[i].PinType, 1000 + i);
        return pins;
    }

    protected virtual void OnInstanceCreate()
    {
    }

    protected virtual void OnInstanceDestroy()
    {
    }

    protected override void Awake()
    {
        base.Awake();
        if (ShouldCreateInstanceOnStart) Enabled = true;
    }

    protected override void Start() => CreateInstance();

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (!NoAutoDestruct) DestroyInstance();
    }

    private Transform ChooseParent()
    {
        if (SetSibling && Transform.Parent is { } beside) return beside;
        if (Parent) return Parent!;
        if (mInstance!.InChildren<SetCanvasBounds>() is not null) return Transform;
        if (ParentObject) return ParentObject!;
        if (this.Get<SetCanvasBounds>() is null) return Transform;
        for (int i = 0; i < Transform.ChildCount; i++)
            if (Transform.Child(i).GameObject.Name == "CanvasBoundsPanel") return Transform.Child(i);
        return Transform;
    }

    /// <summary>A pin that stands for an entry or exit of the template.</summary>
    [Serializable]
    public struct PinData
    {
        public int PinID;
        public string PinName;

        /// <summary>Input for an entry, output for an exit.</summary>
        public PinTypes PinType;

        /// <summary>The entry or exit inside the copy, while there is one.</summary>
        [NonSerialized] public FlowNode? NodeBinding;
    }
}
