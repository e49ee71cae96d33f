/*
 * Writes the map files of quests that are fought on shared grounds. All goes through the rows of
 * several tables: Of finds the ground's field, Footing gives the foes their cells, and each foe
 * becomes a record or, if the server draws it, a symbol. Raids are then written by Raid, the
 * others by Placements.Write. Known and Levels are read from the sheets on first use and kept.
 */
using System.Text.Json;
using Content.Tables;

namespace Content.World;

/// <summary>Who stands where in quests that borrow their ground.</summary>
internal static class Fields
{
    /// <summary>
    /// Directions as the map files count them; adding 2 gives the opposite one, so foes look 2
    /// against 0 or 3 against 1.
    /// </summary>
    public const int Right = 0, Away = 1;

    // In percent of a quest's level: whoever reaches it has more by then than levels. Most quests have been measured since.
    private const int Grown = 135;

    /// <summary>
    /// Keyed by quest, so a quest listed twice throws on first use.
    /// </summary>
    private static readonly Lazy<Dictionary<string, int>> Levels = new(static () => Sheet.Read("FoeLevels").Rows.ToDictionary(static row => row["quest"], static row => row.Int("level")));

    /// <summary>
    /// Quests with placements of their own serve as grounds too, under their name in lower case. A
    /// name that occurs twice, even once in each sheet, makes ToDictionary throw.
    /// </summary>
    private static readonly Lazy<Dictionary<string, Field>> Known = new(static () => Sheet.Read("Fields").Rows.Select(static row => Read(row["ground"], row["music"], row))
        .Concat(Sheet.Read("Placements").Rows.Select(static row => Read(row["quest"].ToLowerInvariant(), "BGM_0005", row))).ToDictionary(static field => field.Ground));

    /// <summary>The ground that a row names.</summary>
    public static Field Of(Sheet.Row row) => Known.Value.GetValueOrDefault(row["ground"]) ?? throw row.Wrong($"is fought on {row["ground"]}, but neither Fields nor Placements says where to stand there");

    [File("LocalMaps")]
    private static IEnumerable<(string Name, byte[] Bytes)> All()
    {
        foreach (var row in Tables.World.FieldQuests.Concat(Tables.World.FurtherMaps).Concat(Sheet.Read("Tower").Rows).Concat(Sheet.Read("CrewTower").Rows).Concat(Sheet.Read("RaidBosses").Rows).Concat(Sheet.Read("RaidHunt").Rows))
        {
            var (quest, field) = (row["iname"], Of(row));
            var foes = Foe.Of(row);
            // A foe without a cell of its own takes the place with its own index, so there must be
            // one for it.
            if (foes.Length > field.Foes.Length) throw row.Wrong("has more foes than its ground has places");
            bool isRaid = quest.StartsWith("QE_GR", StringComparison.Ordinal) || quest.StartsWith("QE_RB", StringComparison.Ordinal), hasBoss = isRaid || Tables.World.IsBoss(row);
            // Bosses, raids and the two towers take their level as written. Others take the
            // measured one or, without it, 135 percent rounded down: 7 becomes 945 / 100 = 9.
            int level = hasBoss || quest.StartsWith("QE_TW", StringComparison.Ordinal) || quest.StartsWith("QE_CT", StringComparison.Ordinal) ? row.Int("level") : Levels.Value.GetValueOrDefault(quest, row.Int("level") * Grown / 100);
            int facing = field.Facing;
            // Footing keeps the order of the row, so e1 is the first foe named. Raid's winning
            // condition and foes that wait for the first one's health rely on that tag.
            var enemy = Footing.For(foes, field).Select((foe, i) => foe.Id == Lots.Anybody ? Lots.Symbol($"e{i + 1}", level, facing + 2, foe.Cell) : foe
                .Place($"e{i + 1}", level, facing + 2, Tables.World.DropsOf(quest), Placements.Deciding(Goals.Of(quest), i, isRaid), boss: hasBoss && i == 0));
            yield return isRaid ? Raid(quest, field, facing, enemy) : Placements.Write(quest, facing, field.Party, enemy, level);
        }
    }

    private static (string Name, byte[] Bytes) Raid(string quest, Field field, int facing, IEnumerable<object> enemy) => (Tables.World.SetOf(quest) + ".json", JsonSerializer.SerializeToUtf8Bytes(new
    {
        party = field.Party.Select((cell, i) => new { name = $"p{i + 1}", x = cell.X, y = cell.Y, dir = facing }), enemy,
        w_cond = new { withdraw = new[] { new { tag = "e1" } } },
        l_cond = new { actions = new[] { Goals.TurnsPassed(Tables.World.RaidTurns) } },
    }, Placements.WithoutNothing));

    private static Field Read(string ground, string music, Sheet.Row row) => new(ground, music, Cells(row, "party"), Cells(row, "foes"));

    /// <summary>
    /// An entry is either a bare cell or a foe with its cell: "4,6" and "MONSTER:4,6" both give (4,
    /// 6).
    /// </summary>
    private static (int X, int Y)[] Cells(Sheet.Row row, string column) => Array.ConvertAll(row.List(column), cell => cell.Contains(':') ? Foe.Read(cell, row).Cell : Placements.Cell(cell));

    /// <summary>
    /// Facing compares the first cells of both sides, so neither list may be empty. Party at (1, 2)
    /// and foe at (6, 3) give 5 &gt; 1, hence Right; a tie gives Away.
    /// </summary>
    public sealed record Field(string Ground, string Music, (int X, int Y)[] Party, (int X, int Y)[] Foes)
    {
        /// <summary>Where the party looks; the foes look back.</summary>
        public int Facing => Foes[0].X - Party[0].X > Foes[0].Y - Party[0].Y ? Right : Away;
    }
}
