namespace Content.World;

/// <summary>
/// Finds firm ground for everybody who borrows a field. Its places are made for one cell each: whoever is larger, or loses a place to somebody
/// larger, takes the nearest that does.
/// </summary>
internal static class Footing
{
    // As far as the large ones walk in a turn.
    private const int Way = 3;

    /// <summary>The same foes, each with its cell.</summary>
    public static Foe[] For(Foe[] foes, Fields.Field field)
    {
        if (Array.TrueForAll(foes, static foe => foe.Size == 1)) return [.. foes.Select((foe, i) => foe with { Cell = Wish(i) })];

        var free = FirmCells(field.Ground);
        free.ExceptWith(field.Party);
        var (placed, kept) = (new Foe[foes.Length], new HashSet<(int X, int Y)>());
        var (large, small) = (Places().Where(i => foes[i].Size > 1), Places().Where(i => foes[i].Size == 1));
        foreach (int i in large) Settle(i);
        foreach (int i in small.OrderByDescending(i => free.Contains(Wish(i)))) Settle(i); // who can stay where they belong comes first
        return placed;

        IEnumerable<int> Places() => Enumerable.Range(0, foes.Length);

        (int X, int Y) Wish(int i) => foes[i].Cell == default ? field.Foes[i] : foes[i].Cell;

        void Settle(int i)
        {
            var (wish, size) = (Wish(i), foes[i].Size);
            var cell = free.Where(at => Body(at, size).All(free.Contains) && (at == wish || !kept.Contains(at)))
                .OrderBy(at => Distance(at, wish)).ThenBy(at => field.Facing == Fields.Right ? at.X : at.Y).ThenBy(static at => at).First();
            placed[i] = foes[i] with { Cell = cell };
            free.ExceptWith(Body(cell, size));
            if (size > 1) kept.UnionWith(Before(cell, size));
        }

        // Who looks for a new place doesn't take one that a large foe needs to come out.
        IEnumerable<(int X, int Y)> Before((int X, int Y) cell, int size)
        {
            var (dx, dy) = field.Facing == Fields.Right ? (-1, 0) : (0, -1);
            return Enumerable.Range(1, Way).SelectMany(step => Body((cell.X + dx * step, cell.Y + dy * step), size));
        }
    }

    private static int Distance((int X, int Y) a, (int X, int Y) b) => Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y);

    // As the rules have it: the cell of a unit is the middle of its body, or left and near of the middle.
    private static IEnumerable<(int X, int Y)> Body((int X, int Y) cell, int size) =>
        from x in Enumerable.Range(cell.X - (size - 1) / 2, size) from y in Enumerable.Range(cell.Y - (size - 1) / 2, size) select (x, y);

    private static HashSet<(int X, int Y)> FirmCells(string ground)
    {
        var map = RecordJson.Read<JSON_Map>(File.ReadAllText(Path.Combine(Paths.Data, "Resources", "LocalMaps", ground + ".json")));
        var firm = Tables.Sheet.Read("Ground").Rows.Where(static row => row.Int("stop") == 0).Select(static row => row["iname"]).ToHashSet();
        return [.. map.grid.Index().Where(cell => firm.Contains(cell.Item.tile)).Select(cell => (cell.Index % map.w, cell.Index / map.w))];
    }
}
