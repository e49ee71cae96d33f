namespace Engine;

public enum WrapMode
{
    /// <summary>As the clip itself says.</summary>
    Default = 0,
    Once = 1,
    Loop = 2,
}

/// <summary>A call that a clip makes while it plays.</summary>
[Serializable]
public struct ClipCall
{
    public float Time;
    public string Method;
    public string Argument;
}

/// <summary>Values over time for objects found by name below the one that a clip is played on.</summary>
public sealed class AnimationClip : Asset
{
    public float Length { get; set; }
    public WrapMode Wrap { get; set; } = WrapMode.Once;
    public Track[] Tracks { get; set; } = [];
    public ClipCall[] Calls { get; set; } = [];

    /// <summary>Puts everything below an object where the clip has it at that time.</summary>
    public void Sample(GameObject root, float time)
    {
        var paths = ClipPaths.Of(Tracks);
        var targets = paths.Resolve(root.Transform);
        Span<float> value = stackalloc float[Track.Widest];
        for (int i = 0; i < Tracks.Length; i++)
        {
            if (targets[paths.TrackSteps[i]] is not { } target) continue;
            var part = value[..Tracks[i].Width];
            Tracks[i].Evaluate(time, part);
            Tracks[i].Write(target.Owner, part);
        }
    }
}
