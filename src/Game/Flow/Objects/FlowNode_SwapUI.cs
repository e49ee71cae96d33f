namespace VIDA;

/// <summary>Lifts a part out of its screen and puts it back; a placeholder keeps its place. Each goes with the other.</summary>
[NodeType("UI/Swap", DefaultNodeColor)]
[Pin(PIN_IN_SWAP_IN, "Swap In", PinTypes.Input)]
[Pin(PIN_IN_SWAP_OUT, "Swap Out", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Output", PinTypes.Output)]
public class FlowNode_SwapUI : FlowNode
{
    public const int PIN_IN_SWAP_IN = 1, PIN_IN_SWAP_OUT = 2, PIN_OUT_DONE = 10;

    public GameObject? Target;

    /// <summary>Switches the object off while it is out.</summary>
    public bool Deactivate;
    private GameObject? mDummy;
    private DestroyEventListener? mTargetDestroyEvent;
    private DestroyEventListener? mDummyDestroyEvent;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (PIN_IN_SWAP_IN or PIN_IN_SWAP_OUT)) return;
        if (pinID == PIN_IN_SWAP_IN && mDummy && Target) SwapIn(Target!, mDummy!);
        else if (pinID == PIN_IN_SWAP_OUT && !mDummy && Target) SwapOut(Target!);
        ActivateOutputLinks(PIN_OUT_DONE);
    }

    private void SwapOut(GameObject target)
    {
        mDummy = new GameObject(target.Name + "(Dummy)", typeof(RectTransform), typeof(DestroyEventListener));
        mDummy.Transform.SetParent(target.Transform.Parent, keepWorld: false);
        mDummy.Transform.SiblingIndex = target.Transform.SiblingIndex;
        mDummyDestroyEvent = mDummy.Get<DestroyEventListener>()!;
        mTargetDestroyEvent = target.Add<DestroyEventListener>();
        mDummyDestroyEvent.Listeners = _ => Follow(Target);
        mTargetDestroyEvent.Listeners = _ => Follow(mDummy);
        target.Transform.SetParent(UIUtility.Pool, keepWorld: false);
        if (Deactivate) target.SetActive(false);
    }

    private void SwapIn(GameObject target, GameObject dummy)
    {
        target.Transform.SetParent(dummy.Transform.Parent, keepWorld: false);
        target.Transform.SiblingIndex = dummy.Transform.SiblingIndex;
        if (mDummyDestroyEvent) mDummyDestroyEvent!.Listeners = null;
        Objects.Destroy(dummy);
        mDummy = null;
        if (Deactivate) target.SetActive(true);
    }

    /// <summary>One of the two is gone: the other goes too.</summary>
    private void Follow(GameObject? other)
    {
        if (mDummyDestroyEvent) mDummyDestroyEvent!.Listeners = null;
        if (mTargetDestroyEvent) mTargetDestroyEvent!.Listeners = null;
        Objects.Destroy(other);
    }
}
