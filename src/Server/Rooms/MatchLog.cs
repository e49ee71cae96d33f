using Server.Players;

namespace Server.Rooms;

/// <summary>What those who watch a match are sent: a line for each thing that its players have told each other. Whoever touches it holds the service's gate.</summary>
internal sealed class MatchLog
{
    public static int MostWatchers => Tables.World.Master.Fix[0].aud_max;
    private const int MostCharacters = 16 << 20;

    private readonly List<string> lines = [];
    private int length;

    public int Watchers { get; set; }

    /// <summary>No more will come.</summary>
    public bool IsOver { get; set; }

    public void Add(string member, byte[]? bytes)
    {
        if (bytes is null || IsOver) return;
        lines.Add($"{{\"{member}\":[{string.Join(',', bytes)}]}}\n");
        IsOver = (length += lines[^1].Length) > MostCharacters;
    }

    /// <summary>All that is new since the last look.</summary>
    public string From(ref int read)
    {
        string fresh = string.Concat(lines.Skip(read));
        read = lines.Count;
        return fresh;
    }
}
