namespace Engine;

/// <summary>What is known of one sound.</summary>
public sealed record CueInfo(int Id, string Name, long LengthMs)
{
    /// <summary>The length of a sound that never ends by itself.</summary>
    public const long Endless = -1;
}

/// <summary>A sound for <see cref="CueFile.Write"/>: 16-bit samples, of all channels in turn.</summary>
public sealed record CueDraft(int Id, string Name, int Rate, int Channels, short[] Samples)
{
    public float Volume { get; init; } = 1;

    /// <summary>The samples between which it repeats; none for a sound that ends.</summary>
    public (int Start, int End)? Loop { get; init; }

    /// <summary>Texts that are sent when the sound comes to their second.</summary>
    public (float Time, string Text)[] Events { get; init; } = [];
}

/// <summary>A loaded table of sounds (".acb"). Long ones may lie in a file of their own (".awb").</summary>
public sealed class CueFile
{
    private const int Kind = 0x01425354, LongSeconds = 8;

    private readonly Dictionary<string, Cue[]> cues;
    private int turn;

    private CueFile(string name, IEnumerable<Cue> all)
    {
        Name = name;
        cues = all.GroupBy(static c => c.Info.Name).ToDictionary(static takes => takes.Key, static takes => takes.ToArray());
    }

    public string Name { get; }

    public IEnumerable<CueInfo> Cues => cues.Values.Select(static takes => takes[0].Info);

    public bool Has(string cue) => cues.ContainsKey(cue);

    public CueInfo? Info(string cue) => Find(cue)?.Info;

    internal Cue? Find(string cue) => cues.GetValueOrDefault(cue)?[0];

    /// <summary>Cues of one name are takes of the same sound, which are played in turn.</summary>
    internal Cue? NextTake(string cue) => cues.TryGetValue(cue, out var takes) ? takes[turn++ % takes.Length] : null;

    /// <summary>Makes the two files of a table; the second is empty when nothing is long.</summary>
    public static (byte[] Table, byte[] Waves) Write(params IEnumerable<CueDraft> drafts)
    {
        MemoryStream table = new(), near = new(), far = new();
        var to = new BinaryWriter(table);
        var all = drafts.ToArray();
        to.Write(Kind);
        to.Write7BitEncodedInt(all.Length);
        foreach (var cue in all)
        {
            bool isLong = cue.Samples.Length / cue.Channels > LongSeconds * cue.Rate;
            var place = isLong ? far : near;
            byte[] wave = Qoa.Write(cue.Samples, cue.Channels, cue.Rate);
            to.Write(cue.Id);
            to.Write(cue.Name);
            to.Write(cue.Volume);
            to.Write(isLong);
            to.Write((int)place.Length);
            to.Write(wave.Length);
            to.Write(cue.Loop?.Start ?? -1);
            to.Write(cue.Loop?.End ?? -1);
            to.Write7BitEncodedInt(cue.Events.Length);
            foreach (var (time, text) in cue.Events)
            {
                to.Write(time);
                to.Write(text);
            }
            place.Write(wave);
        }
        to.WriteList<byte>(near.ToArray());
        return (table.ToArray(), far.ToArray());
    }

    internal static CueFile Read(string name, byte[] table, byte[] waves)
    {
        var from = Blocks.Open(table, Kind);
        var read = new List<Func<ReadOnlyMemory<byte>, Cue>>();
        for (int left = from.Read7BitEncodedInt(); left > 0; left--) read.Add(ReadOne(from, waves));
        int length = from.Read7BitEncodedInt(), start = (int)from.BaseStream.Position;
        if (length < 0 || length > table.Length - start) throw new InvalidDataException("The file ends too early.");
        var near = table.AsMemory(start, length); // not copied: tables are read in the middle of a frame
        return new(name, read.Select(make => make(near)));
    }

    private static Func<ReadOnlyMemory<byte>, Cue> ReadOne(BinaryReader from, byte[] waves)
    {
        var (id, name, volume, isLong) = (from.ReadInt32(), from.ReadString(), from.ReadSingle(), from.ReadBoolean());
        var (start, length, loopStart, loopEnd) = (from.ReadInt32(), from.ReadInt32(), from.ReadInt32(), from.ReadInt32());
        var events = new (float, string)[Math.Min(from.Read7BitEncodedInt(), 1024)];
        for (int i = 0; i < events.Length; i++) events[i] = (from.ReadSingle(), from.ReadString());
        return near =>
        {
            var place = isLong ? waves : near;
            if (start < 0 || length < 0 || start > place.Length - length) throw new InvalidDataException($"The sound {name} lies outside of its file.");
            var wave = new Wave(place.Slice(start, length));
            bool loops = loopStart >= 0 && loopStart < loopEnd && loopEnd <= wave.Length;
            if (loops) wave = new Wave(place.Slice(start, length)) { LoopStart = loopStart, LoopEnd = loopEnd };
            return new(new(id, name, loops ? CueInfo.Endless : wave.Length * 1000L / wave.Rate), wave, volume, loops, events);
        };
    }
}

/// <summary>A sound with all that is needed to play it.</summary>
internal sealed record Cue(CueInfo Info, Wave Wave, float Volume, bool Loops, (float Time, string Text)[] Events);
