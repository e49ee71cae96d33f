using Server.Players;

namespace Server.Rooms;

/// <summary>What those who watch a match are sent: a line for each thing that its players have told each other. Whoever touches it holds the service's gate.</summary>
internal sealed class MatchLog
{
    public static int MostWatchers => Tables.World.Master.Fix[0].aud_max;
    private const int MostBytes = 4 << 20, BytesAtOnce = 1 << 18, BytesOfLine = 64;

    private readonly List<(string Member, byte[] Said)> lines = [];

    /// <summary>How many bytes it keeps. Empty lines cost some, too.</summary>
    public int Size { get; private set; }

    /// <summary>Everybody watches once: the latest connection counts.</summary>
    public Dictionary<long, object> Watchers { get; } = [];

    /// <summary>No more will come.</summary>
    public bool IsOver { get; set; }

    public void Add(string member, byte[]? bytes)
    {
        if (bytes is null || IsOver) return;
        lines.Add((member, bytes));
        IsOver = (Size += BytesOfLine + bytes.Length) > MostBytes;
    }

    /// <summary>What is new since the last look, as text. A long match comes in pieces; at its end there is none.</summary>
    public string From(ref int read)
    {
        var fresh = new System.Text.StringBuilder();
        for (int size = 0; read < lines.Count && size < BytesAtOnce; size += lines[read++].Said.Length)
            fresh.Append($"{{\"{lines[read].Member}\":[").AppendJoin(',', lines[read].Said).Append("]}\n");
        return fresh.ToString();
    }
}
