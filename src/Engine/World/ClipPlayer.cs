using System.Collections;

namespace Engine;

/// <summary>Plays clips on its object and mixes them. It moves by itself only what <see cref="Play"/> started.</summary>
public sealed class ClipPlayer : Component, IEnumerable<ClipState>
{
    /// <summary>The clip that <see cref="Play"/> takes without a name.</summary>
    public AnimationClip? Clip;

    /// <summary>Start afresh whenever the object is activated.</summary>
    public bool PlayAutomatically = true;

    [Stored] private AnimationClip?[] clips = [];

    public bool IsPlaying => false;
    public int ClipCount => clips.Length;
    public ClipState? this[string name] => null;

    public void Add(AnimationClip clip, string name)
    {
    }

    public void Remove(string name)
    {
    }

    public void Play(string? name = null)
    {
    }

    public void Stop()
    {
    }

    /// <summary>Puts everything where the enabled states have it, with their times as they stand.</summary>
    public void Sample()
    {
    }

    public IEnumerator<ClipState> GetEnumerator() => Enumerable.Empty<ClipState>().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
