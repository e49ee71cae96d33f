namespace VIDA;

/// <summary>The screen around the results of a summon.</summary>
[Pin(PIN_IN_SETUP, "Setup", PinTypes.Input, PIN_IN_SETUP)]
[Pin(PIN_OUT_SETUP, "Setuped", PinTypes.Output, PIN_OUT_SETUP)]
public class GachaResultWindow : Screen
{
    public const int PIN_IN_SETUP = 0, PIN_OUT_SETUP = 10;

    /// <summary>A local event: the player has seen enough.</summary>
    public const string ClosedEvent = "CLOSED_RESULT";

    public Button? BackButton;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_SETUP) return;
        FlowNode_Variable.Set("GachaResultCurrentDetail", "");
        FlowNode_Variable.Set("GachaResultSingle", "0");
        Fire(PIN_OUT_SETUP);
    }

    protected override void Start()
    {
        HomeWindow.Current?.SetVisible(true);
        BackButton.OrNull()?.Clicked.Add(OnCloseWindow);
    }

    private void OnCloseWindow() => FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, ClosedEvent);
}
