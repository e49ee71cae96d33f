namespace VIDA;

/// <summary>Whether the player is at home or in one of its rooms, whatever kind of scene that room counts as.</summary>
[Pin(0, "Input", PinTypes.Input, 0), Pin(10, "Yes", PinTypes.Output, 10), Pin(11, "No", PinTypes.Output, 11)]
public class FlowNode_IsAtHome : FlowNode
{
    public override void OnActivate(int pinID) => ActivateOutputLinks(HomeWindow.Current ? 10 : 11);
}
