namespace VIDA;

/// <summary>
/// A part of the battle's display that comes and goes with what the player is doing. Battles go on quickly: a part that is still
/// closing turns back when it is wanted again, and the other way round.
/// </summary>
[Pin(PIN_IN_OPEN, "Open", PinTypes.Input)]
[Pin(PIN_IN_CLOSE, "Close", PinTypes.Input)]
public class HudPanel : Screen
{
    public const int PIN_IN_OPEN = 10, PIN_IN_CLOSE = 20;

    private WindowController? Window => this.Get<WindowController>();

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_OPEN) Window?.ForceOpen();
        else if (pinID == PIN_IN_CLOSE) Window?.ForceClose();
    }
}
