namespace VIDA;

/// <summary>Leads the camera back to the unit whose turn it is.</summary>
[NodeType("Battle/FocusUnit")]
[Pin(0, "フォーカス", PinTypes.Input)]
public class FlowNode_BattleFocusUnit : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID == 0) SceneBattle.Instance.OrNull()?.ResetMoveCamera();
    }
}
