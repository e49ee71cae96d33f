namespace Engine;

/// <summary>A colour at one point of a gradient.</summary>
[Serializable]
public struct GradientKey(float time, Color color)
{
    public float Time = time;
    public Color Color = color;
}

/// <summary>Colours that run into each other, usually over times from 0 to 1.</summary>
[Serializable]
public sealed class Gradient
{
    public GradientKey[] Keys;

    public Gradient() : this([])
    {
    }

    public Gradient(params GradientKey[] keys) => Keys = keys;

    /// <summary>The colour at a time; white without keys.</summary>
    public Color Evaluate(float time)
    {
        if (Keys.Length == 0) return Color.White;
        if (time <= Keys[0].Time) return Keys[0].Color;
        for (int i = 1; i < Keys.Length; i++)
        {
            if (time > Keys[i].Time) continue;
            float span = Keys[i].Time - Keys[i - 1].Time;
            return Color.Lerp(Keys[i - 1].Color, Keys[i].Color, span > 0 ? (time - Keys[i - 1].Time) / span : 1);
        }
        return Keys[^1].Color;
    }
}
