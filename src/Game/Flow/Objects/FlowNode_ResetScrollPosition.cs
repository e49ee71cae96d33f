using System.Collections;

namespace VIDA;

/// <summary>Scrolls a list back to its top.</summary>
[NodeType("UI/ResetScrollPosition", DefaultNodeColor)]
[Pin(0, "Input", PinTypes.Input)]
[Pin(10, "Output", PinTypes.Output)]
public class FlowNode_ResetScrollPosition : FlowNode
{
    public ScrollView? ScrollParent;
    public RectTransform? ResetTransform;
    private float mDecelerationRate;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (ScrollParent && ResetTransform)
        {
            // Standing still for a frame, so that the list doesn't glide on from its new place.
            if (ScrollParent!.DecelerationRate != 0) mDecelerationRate = ScrollParent.DecelerationRate;
            ScrollParent.DecelerationRate = 0;
            ResetTransform!.AnchoredPosition = ResetTransform.AnchoredPosition with { Y = 0 };
            StartTask(LetGo());
        }
        ActivateOutputLinks(10);
    }

    private IEnumerator LetGo()
    {
        yield return null;
        if (ScrollParent) ScrollParent!.DecelerationRate = mDecelerationRate;
    }
}
