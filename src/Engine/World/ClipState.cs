namespace Engine;

/// <summary>One clip of a <see cref="ClipPlayer"/>: how far it is and how strongly it counts.</summary>
[Serializable]
public sealed class ClipState
{
    [Stored] private string name = "";
    [Stored] private AnimationClip? clip;

    public ClipState()
    {
    }

    internal ClipState(string name, AnimationClip clip) => (this.name, this.clip) = (name, clip);

    public string Name => name;
    public AnimationClip? Clip => clip;
    public float Length => clip ? clip!.Length : 0;

    /// <summary>Seconds into the clip; writing the length or more ends what plays.</summary>
    public float Time { get; set; }

    public float NormalizedTime
    {
        get => Length > 0 ? Time / Length : 0;
        set => Time = value * Length;
    }

    public float Speed { get; set; } = 1;
    public float Weight { get; set; }

    /// <summary>Over what the clip itself says.</summary>
    public WrapMode Wrap { get; set; }

    /// <summary>Whether it counts when the player samples.</summary>
    public bool Enabled { get; set; }

    /// <summary>Moved on by the player itself.</summary>
    internal bool Playing;

    internal bool Loops => (Wrap == WrapMode.Default && clip ? clip!.Wrap : Wrap) == WrapMode.Loop;

    /// <summary>Where the clip is read. The very end is the last pose also in a loop.</summary>
    internal float Place => Time > Length && Loops && Length > 0 ? Time % Length : Time;
}
