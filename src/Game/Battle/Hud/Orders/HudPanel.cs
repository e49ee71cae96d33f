namespace VIDA;

/// <summary>
/// A part of the battle's display that comes and goes with what the player is doing. Battles go on quickly: a part that is still
/// closing turns back when it is wanted again, and the other way round.
/// </summary>
[Pin(10, "Open", PinTypes.Input)]
[Pin(20, "Close", PinTypes.Input)]
public class HudPanel : Screen
{
    private WindowController? Window => this.Get<WindowController>();

    public override void Activated(int pinID)
    {
        if (pinID == 10) Window?.ForceOpen();
        else if (pinID == 20) Window?.ForceClose();
    }
}
