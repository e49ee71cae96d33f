namespace Engine;

public enum ScaleMode
{
    /// <summary>Units are picture units.</summary>
    Constant = 0,

    /// <summary>The canvas scales so that a reference size fits the screen.</summary>
    WithScreen = 1,
}

public enum ScreenMatch
{
    /// <summary>Between both ratios, by weight.</summary>
    Match = 0,

    /// <summary>The canvas is never smaller than the reference.</summary>
    Expand = 1,

    /// <summary>The canvas is never larger than the reference.</summary>
    Shrink = 2,
}

/// <summary>Chooses the scale of a screen canvas.</summary>
[Needs(typeof(Canvas))]
public class CanvasScaler : UiBehaviour
{
    [field: Stored] public ScaleMode Mode { get; set; } = ScaleMode.WithScreen;
    [field: Stored] public Vector2 ReferenceResolution { get; set; } = new(1334, 750);
    [field: Stored] public ScreenMatch ScreenMatch { get; set; } = ScreenMatch.Expand;

    /// <summary>For <see cref="ScreenMatch.Match"/>: 0 follows the width, 1 the height.</summary>
    [field: Stored] public float MatchWeight { get; set; }

    internal float Scale(Vector2 screen)
    {
        if (Mode == ScaleMode.Constant || ReferenceResolution.X <= 0 || ReferenceResolution.Y <= 0) return 1;
        var (across, up) = (screen.X / ReferenceResolution.X, screen.Y / ReferenceResolution.Y);
        return ScreenMatch switch
        {
            ScreenMatch.Expand => Math.Min(across, up),
            ScreenMatch.Shrink => Math.Max(across, up),
            _ => MathF.Pow(across, 1 - MatchWeight) * MathF.Pow(up, MatchWeight),
        };
    }
}
