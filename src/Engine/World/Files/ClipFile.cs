/*
 * Turns an animation clip into bytes and back. Write puts out length, wrap mode and calls, then
 * the distinct lists of key times, then the tracks, which name their times by index. Read takes
 * all this in the same order, using ReadMany for counted lists and ReadTrack for a single track. A
 * change to the layout has to be made on both sides, with a new Kind so that Open refuses older
 * files.
 */
namespace Engine;

/// <summary>Clips as files (".clip"). Values are rounded to a 65,536th of what their track spans.</summary>
public static class ClipFile
{
    private const int Kind = 0x01435354;

    public static byte[] Write(AnimationClip clip)
    {
        var bytes = new MemoryStream();
        var to = new BinaryWriter(bytes);
        to.Write(Kind);
        to.Write(clip.Length);
        to.Write((byte)clip.Wrap);
        to.Write7BitEncodedInt(clip.Calls.Length);
        foreach (var call in clip.Calls)
        {
            to.Write(call.Time);
            // BinaryWriter throws on a null string, so null is stored as "" and comes back as "".
            to.Write(call.Method ?? "");
            to.Write(call.Argument ?? "");
        }

        // Most tracks of a clip have their keys at the same times.
        var times = new List<float[]>();
        foreach (var track in clip.Tracks)
            if (!times.Exists(t => t.AsSpan().SequenceEqual(track.Times))) times.Add(track.Times);
        to.Write7BitEncodedInt(times.Count);
        foreach (float[] list in times) to.WriteList<float>(list);

        to.Write7BitEncodedInt(clip.Tracks.Length);
        foreach (var track in clip.Tracks)
        {
            to.Write(TypeNames.Of(track.GetType()));
            to.Write(track.Path);
            to.Write7BitEncodedInt(times.FindIndex(t => t.AsSpan().SequenceEqual(track.Times)));
            // Min and Max throw on an empty list, so a track without values counts as a single 0
            // here.
            float low = track.Values.DefaultIfEmpty().Min(), span = track.Values.DefaultIfEmpty().Max() - low;
            to.Write(low);
            to.Write(span);
            // With low 2 and span 4, the value 3 becomes 0.25 * 65,535 + 0.5, which the cast cuts
            // to 16,384; it reads back as about 3.00002. The added half makes the cast round to
            // the nearest step. A span of 0 stores zeros, and low alone restores the value.
            to.WriteList<ushort>([.. track.Values.Select(v => (ushort)(span > 0 ? (v - low) / span * ushort.MaxValue + 0.5f : 0))]);
        }
        return bytes.ToArray();
    }

    public static AnimationClip Read(byte[] file)
    {
        var from = Blocks.Open(file, Kind);
        var clip = new AnimationClip { Length = from.ReadSingle(), Wrap = (WrapMode)from.ReadByte() };
        clip.Calls = ReadMany(from, static from => new ClipCall { Time = from.ReadSingle(), Method = from.ReadString(), Argument = from.ReadString() });
        float[][] times = ReadMany(from, static from => from.ReadList<float>());
        clip.Tracks = ReadMany(from, from => ReadTrack(from, times));
        return clip;
    }

    private static Track ReadTrack(BinaryReader from, float[][] times)
    {
        string name = from.ReadString();
        // The name comes from the file, so it must lead to a concrete kind of track before an
        // instance is made.
        if (TypeNames.Find(name) is not { IsAbstract: false } type || !typeof(Track).IsAssignableFrom(type))
            throw new InvalidDataException($"There is no kind of track called {name}.");
        var track = (Track)Activator.CreateInstance(type)!;
        track.Path = from.ReadString();
        // An index outside the list gives null and so throws. Tracks with the same index are given
        // the same array.
        track.Times = times.ElementAtOrDefault(from.Read7BitEncodedInt()) ?? throw new InvalidDataException("A track has no times.");
        float low = from.ReadSingle(), span = from.ReadSingle();
        track.Values = [.. from.ReadList<ushort>().Select(v => low + v * span / ushort.MaxValue)];
        // Each key needs Width numbers: 10 keys of width 3 take 30 values.
        if (track.Times.Length == 0 || track.Values.Length != track.Times.Length * track.Width)
            throw new InvalidDataException($"The track of {track.Path} lacks values.");
        return track;
    }

    private static T[] ReadMany<T>(BinaryReader from, Func<BinaryReader, T> read)
    {
        int count = from.Read7BitEncodedInt();
        // Each item takes at least one byte, so a count above the file's length must be wrong.
        if (count < 0 || count > from.BaseStream.Length) throw new InvalidDataException("The file is broken.");
        var all = new T[count];
        for (int i = 0; i < count; i++) all[i] = read(from);
        return all;
    }
}
