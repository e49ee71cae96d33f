using System.Text;
using System.Text.Json;
using Content.Tables;

namespace Content.World;

/// <summary>Who stands where in quests that borrow their ground.</summary>
internal static class Fields
{
    private const int Right = 0, Away = 1, Enemy = 1, Sight = 20;

    private static readonly Lazy<Dictionary<string, Field>> Known = new(static () => Sheet.Read("Fields").Rows
        .Select(static row => (row["ground"], new Field(row["music"], Cells(row, "party"), Cells(row, "foes"))))
        .Concat(Sheet.Read("Placements").Rows.Select(static row => (row["quest"].ToLowerInvariant(), new Field("BGM_0005", Cells(row, "party"), Cells(row, "foes")))))
        .ToDictionary());

    public static Field Of(string ground) => Known.Value.GetValueOrDefault(ground) ?? throw new InvalidDataException($"Nobody knows where to stand on {ground}.");

    [File("LocalMaps")]
    private static IEnumerable<(string Name, byte[] Bytes)> All()
    {
        var minds = Sheet.Read("Monsters").Rows.ToDictionary(static row => row["id"], static row => row["ai"]);
        foreach (var row in Tables.World.FieldQuests.Concat(Sheet.Read("Tower").Rows).Concat(Sheet.Read("RaidBosses").Rows))
        {
            var (field, level, foes) = (Of(row["ground"]), row.Int("level"), row.List("foes"));
            if (foes.Length > field.Foes.Length) throw row.Wrong("has more foes than its ground has places");
            bool isRaid = row["iname"].StartsWith("QE_GR", StringComparison.Ordinal);
            int facing = field.Foes[0].X - field.Party[0].X > field.Foes[0].Y - field.Party[0].Y ? Right : Away;
            var party = field.Party.Select((cell, i) => new { name = $"p{i + 1}", x = cell.X, y = cell.Y, dir = facing });
            var leveled = foes.Select(static foe => foe.Split('*')).Select(foe => (Id: foe[0], Level: level + (foe.Length > 1 ? int.Parse(foe[1]) : 0)));
            var enemy = leveled.Select((foe, i) => new
            {
                name = $"e{i + 1}", iname = "UN_V2_" + foe.Id, side = Enemy, lv = foe.Level, x = field.Foes[i].X, y = field.Foes[i].Y, dir = facing + 2, ai = minds[foe.Id],
                exp = 5 * level, gold = 10 * level, gems = 10, abils = Placements.Abilities(foe.Id, foe.Level), search = Sight, drop = Tables.World.DropsOf(row["iname"]),
                is_raid_boss = (isRaid || Tables.World.IsBoss(row)) && i == 0 ? 1 : 0,
            });
            object set = !isRaid ? new { party, enemy, tricks = Placements.Traps(row["iname"]) } : new
            {
                party, enemy, w_cond = new { withdraw = new[] { new { tag = "e1" } } },
                l_cond = new { actions = new[] { new { tag = "every_pall", turn = Tables.World.RaidTurns } } },
            };
            yield return (row["iname"].ToLowerInvariant() + "_set.json", Encoding.UTF8.GetBytes(JsonSerializer.Serialize(set)));
        }
    }

    private static (int X, int Y)[] Cells(Sheet.Row row, string column) => Array.ConvertAll(row.List(column), static cell => Placements.Cell(cell.Split(':')[^1].Split('+')[0]));

    public sealed record Field(string Music, (int X, int Y)[] Party, (int X, int Y)[] Foes);
}
