namespace VIDA;

/// <summary>Whether the player is at home or in one of its rooms, whatever kind of scene that room counts as.</summary>
[Pin(0, "Input", PinTypes.Input, 0), Pin(PIN_OUT_YES, "Yes", PinTypes.Output, 10), Pin(PIN_OUT_NO, "No", PinTypes.Output, 11)]
public class FlowNode_IsAtHome : FlowNode
{
    public const int PIN_OUT_YES = 10, PIN_OUT_NO = 11;

    public override void OnActivate(int pinID) => ActivateOutputLinks(HomeWindow.Current ? PIN_OUT_YES : PIN_OUT_NO);
}
