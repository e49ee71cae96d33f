/*
 * Mixes clips in rounds: Add is called for each clip and sums its weighted values, then Apply
 * divides the sums by their weights and writes them to the objects. Apply also sets the weights
 * back to 0, which starts the next round. Values are told apart by path and kind of track, not by
 * root, so one round should serve one root.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Brings several clips to their middle, value by value, counting for each only the clips that have it.</summary>
internal sealed class ClipMixer
{
    private readonly Dictionary<(string Path, Type Kind), int> places = [];
    /// <summary>
    /// Looked up by the array itself, not its contents, so tracks exchanged inside a known array
    /// keep their old places.
    /// </summary>
    private readonly Dictionary<Track[], int[]> clips = [];
    private readonly List<Value> values = [];

    public void Add(Transform root, AnimationClip clip, float time, float weight)
    {
        var paths = ClipPaths.Of(clip.Tracks);
        var targets = paths.Resolve(root);
        int[] own = PlacesOf(clip.Tracks);
        // Taken only after PlacesOf, which may grow the list and leave an earlier span on the old
        // storage.
        var all = CollectionsMarshal.AsSpan(values);
        Span<float> now = stackalloc float[Track.Widest];
        for (int i = 0; i < own.Length; i++)
        {
            if (targets[paths.TrackSteps[i]] is not { } target) continue;
            var track = clip.Tracks[i];
            ref var value = ref all[own[i]];
            // No weight yet means that the sum still holds the values of an earlier round.
            if (value.Weight == 0) Array.Clear(value.Sum);
            track.Evaluate(time, now);
            track.Mix(value.Sum.AsSpan(0, track.Width), now[..track.Width], weight);
            value.Weight += weight;
            (value.Track, value.Target) = (track, target);
        }
    }

    /// <summary>Sets all values and begins anew.</summary>
    public void Apply()
    {
        foreach (ref var value in CollectionsMarshal.AsSpan(values))
        {
            if (value.Weight <= 0) continue;
            var sum = value.Sum.AsSpan(0, value.Track!.Width);
            // Weights needn't add up to 1: 0.5 and 0.25 divide the sum by 0.75.
            foreach (ref float f in sum) f /= value.Weight;
            value.Track.Write(value.Target!.Owner, sum);
            value.Weight = 0;
            value.Target = null;
        }
    }

    private int[] PlacesOf(Track[] tracks)
    {
        if (clips.TryGetValue(tracks, out int[]? known)) return known;
        var own = new int[tracks.Length];
        for (int i = 0; i < own.Length; i++)
        {
            var key = (tracks[i].Path, tracks[i].GetType());
            if (!places.TryGetValue(key, out own[i]))
            {
                places[key] = own[i] = values.Count;
                values.Add(new() { Sum = new float[Track.Widest] });
            }
        }
        return clips[tracks] = own;
    }

    private struct Value
    {
        public float[] Sum;
        public float Weight;
        public Track? Track;
        public Transform? Target;
    }
}
