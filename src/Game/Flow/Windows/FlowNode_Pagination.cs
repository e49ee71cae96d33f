/*
 * Turns the pages of the target from a flow graph.
 */
namespace VIDA;

[NodeType("Common/Pagination", DefaultNodeColor)]
[Pin(PIN_IN_NEXT, "Next", PinTypes.Input)]
[Pin(PIN_IN_PREV, "Prev", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Output", PinTypes.Output)]
public class FlowNode_Pagination : FlowNode
{
    public const int PIN_IN_NEXT = 1, PIN_IN_PREV = 2, PIN_OUT_DONE = 10;

    /// <summary>
    /// Must be the component that implements IPagination itself; its neighbours on the same object
    /// are not searched.
    /// </summary>
    public Component? target;

    public override void OnActivate(int pinID)
    {
        if (target.OrNull() is not IPagination pages) DebugUtility.LogWarning("FlowNode_Pagination Target is not have IPagination");
        else if (pinID == PIN_IN_NEXT) pages.NextPage();
        else pages.PrevPage();
        // Fires even after the warning, so the graph goes on without a usable target.
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}
