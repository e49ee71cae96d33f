using System.Collections;

namespace VIDA;

/// <summary>A ring that fills with a count. Its steps stand around it and divide it evenly, with one more part after the last.</summary>
internal static class RewardRing
{
    private const int CompletionSteps = 10;

    /// <summary>How much of the ring a count fills.</summary>
    public static float FillOf(int count, int[] thresholds)
    {
        int next = Array.FindIndex(thresholds, threshold => count <= threshold), before = thresholds.ElementAtOrDefault(next - 1);
        return next < 0 ? 1 : (next + (float)(count - before) / Math.Max(1, thresholds[next] - before)) / (thresholds.Length + 1);
    }

    /// <summary>Sets a step's copy around the middle of its parent, as far from it as its template is.</summary>
    public static void Place(EngineObject copy, int index, int steps)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * (index + 1) / (steps + 1));
        var place = (RectTransform)((copy as GameObject)?.Transform ?? ((Component)copy).Transform);
        place.AnchoredPosition = new Vector2(sin, cos) * place.AnchoredPosition.Length();
    }

    /// <summary>The last part fills when everything is collected.</summary>
    public static IEnumerator Complete(Image ring)
    {
        float step = (1 - ring.FillAmount) / CompletionSteps;
        for (int i = 0; i < CompletionSteps; i++)
        {
            ring.FillAmount += step;
            yield return WaitFor.Seconds(0.02f);
        }
    }
}
