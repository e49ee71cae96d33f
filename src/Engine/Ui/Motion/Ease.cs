namespace Engine;

/// <summary>How a change is spread over its time.</summary>
public enum Ease
{
    Linear,

    /// <summary>Fast first, then gently to its end.</summary>
    Out,

    /// <summary>Past its end and back.</summary>
    Pop,
    InOut,

    /// <summary>The old value until the end, then the new one.</summary>
    Step,
}

public static class Easing
{
    /// <summary>How much of a change has happened at a part of its time.</summary>
    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.Out => Bezier(t, 0.2f, 0.8f, 0.3f, 1),
        Ease.Pop => Bezier(t, 0.3f, 1.5f, 0.5f, 1),
        Ease.InOut => t * t * (3 - 2 * t),
        Ease.Step => t < 1 ? 0 : 1,
        _ => t,
    };

    // A curve from (0, 0) to (1, 1) that two points pull; halving finds the place on it that belongs to the time.
    private static float Bezier(float time, float x1, float y1, float x2, float y2)
    {
        float low = 0, high = 1;
        for (int i = 0; i < 16; i++)
        {
            float middle = (low + high) / 2;
            if (Axis(middle, x1, x2) < time) low = middle;
            else high = middle;
        }
        return Axis(high, y1, y2);

        static float Axis(float s, float a, float b) => 3 * (1 - s) * (1 - s) * s * a + 3 * (1 - s) * s * s * b + s * s * s;
    }
}
