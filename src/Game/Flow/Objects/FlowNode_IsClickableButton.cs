namespace VIDA;

/// <summary>Tests whether a tap would reach a button, or something that bears its name.</summary>
[NodeType("UI/IsClickableButton", DefaultNodeColor)]
[Pin(PININ_CHECK, "Check", PinTypes.Input)]
[Pin(PINOUT_IS_CLICKABLE, "Is Clickable", PinTypes.Output)]
[Pin(PINOUT_IS_NOT_CLICKABLE, "Is Not Clickable", PinTypes.Output)]
[Pin(PINOUT_ERROR, "Error", PinTypes.Output)]
public class FlowNode_IsClickableButton : FlowNode
{
    public const int PININ_CHECK = 1;
    public const int PINOUT_IS_CLICKABLE = 2;
    public const int PINOUT_IS_NOT_CLICKABLE = 3;
    public const int PINOUT_ERROR = 10;

    public Canvas? targetCanvas;
    public Button? targetButton;

    public override void OnActivate(int pinID)
    {
        if (!targetCanvas || !targetButton) ActivateOutputLinks(PINOUT_ERROR);
        else ActivateOutputLinks(IsOnTop(targetButton!) ? PINOUT_IS_CLICKABLE : PINOUT_IS_NOT_CLICKABLE);
    }

    private bool IsOnTop(Button button)
    {
        var place = button.Transform.Position;
        return EventSystem.Current.OrNull()?.TopAt(new(place.X, place.Y)) is { } top && top.Name == button.GameObject.Name;
    }
}
