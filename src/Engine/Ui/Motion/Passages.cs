namespace Engine;

/// <summary>Values that are on their way to another, such as a tint or the surface of a pressed button.</summary>
internal static class Passages
{
    private record struct Passage(Component Of, Action<float> Set, float Seconds, float Passed, bool Unscaled);

    private static readonly List<Passage> Running = [];

    /// <summary>Calls back with 0 to 1 as the time passes; at once with 1 when there is none, or nobody sees it.</summary>
    public static void Start(Component of, float seconds, bool unscaled, Action<float> set)
    {
        Stop(of);
        if (seconds <= 0 || !of.Running) set(1);
        else Running.Add(new(of, set, seconds, 0, unscaled));
    }

    public static void Stop(Component of)
    {
        for (int i = Running.Count - 1; i >= 0; i--)
            if (ReferenceEquals(Running[i].Of, of)) Running.RemoveAt(i);
    }

    public static void Step()
    {
        for (int i = Running.Count - 1; i >= 0; i--)
        {
            var passage = Running[i];
            passage.Passed += passage.Unscaled ? Clock.UnscaledDelta : Clock.Delta;
            bool over = passage.Passed >= passage.Seconds || !passage.Of.Running;
            if (over) Running.RemoveAt(i);
            else Running[i] = passage;
            if (passage.Of) passage.Set(over ? 1 : passage.Passed / passage.Seconds);
        }
    }

    public static void Forget() => Running.Clear();
}
