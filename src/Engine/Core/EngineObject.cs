namespace Engine;

/// <summary>
/// Base of everything the engine owns. A destroyed object counts as absent: <c>==</c>, <c>!=</c> and the bool conversion
/// say so. <c>?.</c>, <c>??</c> and <c>is null</c> can't; write <see cref="Objects.OrNull{T}"/> or <see cref="Exists"/> there.
/// </summary>
public abstract class EngineObject
{
    private static int lastId;

    public int InstanceId { get; } = Interlocked.Increment(ref lastId);

    /// <summary>Removed for good.</summary>
    internal bool Gone;

    /// <summary>Named by a pending <see cref="Objects.Destroy"/>: still present, but no longer started.</summary>
    internal bool Marked;

    /// <summary>Just being removed: its hooks are still told things, but searches skip it and its parts.</summary>
    public bool IsLeaving { get; internal set; }

    /// <summary>The copy that stands for this object while a tree is being copied.</summary>
    internal EngineObject? Twin;

    /// <summary>Whether a value is there at all: not null and not destroyed.</summary>
    public static bool Exists(object? o) => o is EngineObject e ? !e.Gone : o is not null;

    public static bool operator ==(EngineObject? a, EngineObject? b)
    {
        if (ReferenceEquals(a, b)) return true;
        if (a is null) return b!.Gone;
        return b is null && a.Gone;
    }

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public static implicit operator bool(EngineObject? o) => o is not null && !o.Gone;

    public override bool Equals(object? other) => other is null ? Gone : other is EngineObject o && this == o;

    public override int GetHashCode() => InstanceId;

    /// <summary>Ends an object that is no part of a scene, such as an asset.</summary>
    internal virtual void Discard() => Gone = true;
}
