namespace VIDA;

/// <summary>Whether an offer may open at home. If not, it waits until the player comes home again.</summary>
[Pin(0, "Input", PinTypes.Input, 0), Pin(PIN_OUT_YES, "Yes", PinTypes.Output, 10), Pin(PIN_OUT_NO, "No", PinTypes.Output, 11)]
public class FlowNode_IsHomeAtRest : FlowNode
{
    public const int PIN_OUT_YES = 10, PIN_OUT_NO = 11;

    /// <summary>The answer comes in the next frame, when a window that has just been closed is gone.</summary>
    public override void OnActivate(int pinID) => Enabled = true;

    protected override void Update()
    {
        Enabled = false;
        ActivateOutputLinks(HomeWindow.Current is { IsUntouched: true } ? PIN_OUT_YES : PIN_OUT_NO);
    }
}
