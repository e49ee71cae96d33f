namespace Art.Maps;

/// <summary>
/// A map as one writes it down: every line holds a row of heights, a row of tiles and a row of props. The first line is the
/// far side. Tiles: see <see cref="Tiles"/>. Props: see <see cref="Props"/>.
/// </summary>
internal sealed class MapPlan
{
    /// <summary>Metres between two heights.</summary>
    public const float Step = .5f;

    private readonly string[][] rows;

    public MapPlan(string name, Weather weather, string text)
    {
        (Name, Weather) = (name, weather);
        rows = text.Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToArray();
        if (rows.Any(row => row.Length != 3 || row.Any(group => group.Length != rows[0][0].Length)))
            throw new FormatException($"{name}: every line needs three groups of equal length.");
    }

    /// <summary>It can be looked at from all sides. What stands on its far sides is apart, to be left out while one looks from there.</summary>
    public bool IsRound { get; init; }

    public string Name { get; }
    public Weather Weather { get; }
    public int Width => rows[0][0].Length;
    public int Depth => rows.Length;

    public char Tile(int x, int z) => x < 0 || z < 0 || x >= Width || z >= Depth ? '.' : Row(z)[1][x];

    public char Prop(int x, int z) => Row(z)[2][x];

    public int Height(int x, int z) => Row(z)[0][x] - '0';

    /// <summary>How high a cell's top lies; far below where there is no cell.</summary>
    public float Top(int x, int z) => Tile(x, z) == '.' ? -9 : Height(x, z) * Step;

    private string[] Row(int z) => rows[Depth - 1 - z];
}
