namespace Engine.Window;

/// <summary>
/// Sees whether the card keeps up with the world. Pictures of it have several pixels for each of the window's, which smooths edges; a card
/// that is late all the time draws one for one instead, a quarter of them.
/// </summary>
internal sealed class Strain
{
    private const double Late = 1 / 40.0;
    private const int Patience = 120; // frames; a room that opens is late for a few, too

    private int late;

    /// <param name="seconds">What the frame took.</param>
    public void Count(double seconds)
    {
        late = seconds > Late ? late + 1 : Math.Max(0, late - 2);
        if (late >= Patience) Viewport.IsFine = false;
    }
}
