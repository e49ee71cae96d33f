namespace VIDA;

/// <summary>Leads the camera back to the unit whose turn it is.</summary>
[NodeType("Battle/FocusUnit")]
[Pin(PIN_IN_FOCUS, "フォーカス", PinTypes.Input)]
public class FlowNode_BattleFocusUnit : FlowNode
{
    public const int PIN_IN_FOCUS = 0;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_FOCUS) SceneBattle.Instance.OrNull()?.ResetMoveCamera();
    }
}
