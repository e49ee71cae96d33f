/*
 * Slides the Shift of rectangles to a target in unscaled time, with at most one move per
 * rectangle, as Start replaces a running one and Step advances them all.
 */
namespace Engine;

/// <summary>Rectangles on their way to another distance from their place, such as the surface of a pressed button.</summary>
internal static class ShiftMoves
{
    private record struct Move(RectTransform Rect, Vector2 From, Vector2 To, float Seconds, float Passed, Ease Ease);

    private static readonly List<Move> Running = [];

    public static void Start(RectTransform rect, Vector2 to, float seconds, Ease ease)
    {
        // The new move sets out from the present Shift, so a move broken off halfway doesn't jump.
        Running.RemoveAll(m => ReferenceEquals(m.Rect, rect));
        if (rect.Shift != to) Running.Add(new(rect, rect.Shift, to, seconds, 0, ease));
    }

    public static void Step()
    {
        for (int i = Running.Count - 1; i >= 0; i--)
        {
            var move = Running[i];
            move.Passed += Clock.UnscaledDelta;
            // Zero seconds are over at the first step, which also keeps the division below from
            // meeting 0.
            bool over = move.Passed >= move.Seconds;
            if (move.Rect) move.Rect.Shift = over ? move.To : move.From + (move.To - move.From) * move.Ease.At(move.Passed / move.Seconds);
            if (over) Running.RemoveAt(i);
            else Running[i] = move;
        }
    }

    public static void Forget() => Running.Clear();
}
