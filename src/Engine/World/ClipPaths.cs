using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The objects that a clip moves, as a tree of names, so that each is looked for once.</summary>
internal sealed class ClipPaths
{
    private static readonly ConditionalWeakTable<Track[], ClipPaths> Known = [];

    private static Transform?[] found = new Transform?[64];

    private readonly List<(int Parent, string Name)> steps = [(-1, "")];

    private ClipPaths(Track[] tracks)
    {
        var places = new Dictionary<string, int> { [""] = 0 };
        TrackSteps = [.. tracks.Select(t => Place(t.Path))];

        int Place(string path)
        {
            if (places.TryGetValue(path, out int at)) return at;
            int slash = path.LastIndexOf('/');
            int parent = Place(slash < 0 ? "" : path[..slash]);
            steps.Add((parent, path[(slash + 1)..]));
            return places[path] = steps.Count - 1;
        }
    }

    /// <summary>For each track, the place of its object in what <see cref="Resolve"/> answers.</summary>
    public int[] TrackSteps { get; }

    public static ClipPaths Of(Track[] tracks) => Known.GetValue(tracks, static t => new(t));

    /// <summary>The objects below a root, null where there is none. The next call uses the list again.</summary>
    public ReadOnlySpan<Transform?> Resolve(Transform root)
    {
        if (found.Length < steps.Count) found = new Transform?[steps.Count * 2];
        found[0] = root;
        for (int i = 1; i < steps.Count; i++)
        {
            var (parent, name) = steps[i];
            found[i] = found[parent] is { } above ? Child(above, name) : null;
        }
        return found.AsSpan(0, steps.Count);
    }

    private static Transform? Child(Transform above, string name)
    {
        foreach (var child in above.Children)
            if (!child.IsLeaving && child.Owner.Name == name) return child;
        return null;
    }
}
