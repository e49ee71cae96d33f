namespace Engine;

/// <summary>One clip of a <see cref="ClipPlayer"/>: how far it is and how strongly it counts.</summary>
public sealed class ClipState
{
    internal ClipState(string name, AnimationClip clip)
    {
        (Name, Clip) = (name, clip);
        Wrap = clip.Wrap;
    }

    public string Name { get; }
    public AnimationClip Clip { get; }
    public float Length => Clip.Length;
    public float Time { get; set; }
    public float Speed { get; set; } = 1;
    public float Weight { get; set; } = 1;
    public WrapMode Wrap { get; set; }
    public bool Enabled { get; set; }

    /// <summary>Time as a share of the length; writing 1 ends it.</summary>
    public float NormalizedTime
    {
        get => Length > 0 ? Time / Length : 0;
        set => Time = value * Length;
    }
}
