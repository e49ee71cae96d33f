namespace VIDA;

[NodeType("Common/IsActiveGameObject", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "Check", PinTypes.Input)]
[Pin(PIN_OUT_ACTIVE, "Active", PinTypes.Output)]
[Pin(PIN_OUT_NOT_ACTIVE, "NotActive", PinTypes.Output)]
public class FlowNode_IsActiveGameObject : FlowNode
{
    public const int PIN_IN_CHECK = 1;
    public const int PIN_OUT_ACTIVE = 101;
    public const int PIN_OUT_NOT_ACTIVE = 102;

    public GameObject? Target;

    /// <summary>Counts the objects above as well.</summary>
    public bool CheckActiveInHierarchy;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_CHECK) return;
        bool active = Target.OrNull() is { } o && (CheckActiveInHierarchy ? o.ActiveInHierarchy : o.Active);
        ActivateOutputLinks(active ? PIN_OUT_ACTIVE : PIN_OUT_NOT_ACTIVE);
    }
}
