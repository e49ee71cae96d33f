/*
 * Moves the tints of graphics towards their goals with each Step, from a list that Start fills
 * with at most one fade per graphic, or passes by when there is no time to fade or the graphic
 * isn't running.
 */
namespace Engine;

/// <summary>Tints that are on their way to another colour.</summary>
internal static class TintFades
{
    private record struct Fade(Graphic Graphic, Color From, Color To, float Seconds, float Passed, bool Unscaled);

    private static readonly List<Fade> Running = [];

    public static void Start(Graphic graphic, Color to, float seconds, bool unscaled)
    {
        Running.RemoveAll(f => ReferenceEquals(f.Graphic, graphic));
        if (seconds <= 0 || !graphic.Running) graphic.Tint = to;
        else if (graphic.Tint != to) Running.Add(new(graphic, graphic.Tint, to, seconds, 0, unscaled));
    }

    public static void Step()
    {
        // Goes backwards, so removing an entry doesn't shift those still to come.
        for (int i = Running.Count - 1; i >= 0; i--)
        {
            var fade = Running[i];
            fade.Passed += fade.Unscaled ? Clock.UnscaledDelta : Clock.Delta;
            // A fade whose graphic stops running ends early, at its goal colour.
            bool over = fade.Passed >= fade.Seconds || !fade.Graphic.Running;
            if (fade.Graphic) fade.Graphic.Tint = over ? fade.To : Color.Lerp(fade.From, fade.To, fade.Passed / fade.Seconds);
            if (over) Running.RemoveAt(i);
            else Running[i] = fade;
        }
    }
}
