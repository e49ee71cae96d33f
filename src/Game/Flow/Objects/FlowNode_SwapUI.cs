namespace VIDA;

/// <summary>Lifts a part out of its screen and puts it back; a placeholder keeps its place. Each goes with the other.</summary>
[NodeType("UI/Swap", DefaultNodeColor)]
[Pin(1, "Swap In", PinTypes.Input)]
[Pin(2, "Swap Out", PinTypes.Input)]
[Pin(10, "Output", PinTypes.Output)]
public class FlowNode_SwapUI : FlowNode
{
    public GameObject? Target;

    /// <summary>Switches the object off while it is out.</summary>
    public bool Deactivate;
    private GameObject? mDummy;
    private DestroyEventListener? mTargetDestroyEvent;
    private DestroyEventListener? mDummyDestroyEvent;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (1 or 2)) return;
        if (pinID == 1 && mDummy && Target) SwapIn(Target!, mDummy!);
        else if (pinID == 2 && !mDummy && Target) SwapOut(Target!);
        ActivateOutputLinks(10);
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
