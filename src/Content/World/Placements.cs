using System.Text.Json;
using System.Text.Json.Serialization;
using Content.Tables;

namespace Content.World;

/// <summary>Who stands where when a quest's battle begins.</summary>
internal static class Placements
{
    private const int Away = 1, Towards = 3, Enemy = 1, Neutral = 2;

    // In percent of the turns in which a foe could use one.
    private const int SkillRate = 60;

    public static readonly JsonSerializerOptions WithoutNothing = new() { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull };

    [File("LocalMaps")]
    public static IEnumerable<(string Name, byte[] Bytes)> All()
    {
        var fields = Sheet.Read("Placements");
        return fields.Rows.Select(static row => Place(row, row.Int("level"))).Concat(Tables.World.CoopWithFoes
            .Select(row => (Tables.World.SetOf(row["iname"]) + ".json", Place(fields.Named(row["field"], row, "quest"), row.Int("foes")).Bytes)));
    }

    /// <summary>The file of a quest's map: who stands where, what lies about, and what decides.</summary>
    public static (string Name, byte[] Bytes) Write(string quest, int facing, IEnumerable<(int X, int Y)> cells, IEnumerable<object> foes, int level)
    {
        var goals = Goals.Of(quest);
        var party = cells.Select((cell, i) => new { name = $"p{i + 1}", x = cell.X, y = cell.Y, dir = facing });
        var wards = goals.Wards.Select((ward, i) => ward.Place($"w{i + 1}", level, facing, "", new((int)EEventTrigger.Dead, (int)EEventType.Lose), side: (int)EUnitSide.Player));
        var deck = Lots.Deck(quest, level);
        var more = Reinforcements.Of(quest, facing + 2, level);
        var set = new
        {
            party, enemy = foes.Concat(wards), deck, rand_tag = deck is null ? null : new[] { new { spawn = 1 } }, tricks = Traps(quest), w_cond = goals.Win, l_cond = goals.Lose,
            gs = Happenings.Of(quest), inf_spawn = more.Cells, inf_spawn_group = more.Groups, inf_deck = more.Deck,
        };
        return (Tables.World.SetOf(quest) + ".json", JsonSerializer.SerializeToUtf8Bytes(set, WithoutNothing));
    }

    /// <param name="isHunted">Only the first foe counts, as in raids.</param>
    public static Foe.EventTriggerRecord? Deciding(Goals goals, int foe, bool isHunted = false) =>
        (isHunted || goals.HasChief) && foe == 0 ? new((int)EEventTrigger.Dead, (int)EEventType.Win) : null;

    /// <summary>What a monster can do besides its plain attack; it gets better at it with its level, and can't at the first.</summary>
    public static object[] Abilities(string monster, int level) => level == 1 ? [] :
        [.. from ability in Tables.World.AbilitiesOf(monster)
            select new { iname = ability.Ability, rank = 1 + (level / 5), skills = ability.Skills.Select(static skill => new { iname = skill.Id, rate = skill.IsLast ? 0 : SkillRate, check_cnt = skill.IsLimited ? 1 : 0 }) }];

    public static IEnumerable<object> Traps(string quest) => Laid(quest, "traps").Select(static (trap, i) => new { id = "TR_" + trap.Id, gx = trap.Cell.X, gy = trap.Cell.Y, tag = $"l{i + 1}" });

    private static IEnumerable<(string Id, (int X, int Y) Cell)> Laid(string quest, string column) =>
        Tables.World.FieldOf(quest, column).Select(static word => word.Split(':')).Select(static word => (word[0], Cell(word[1])));

    private static (string Name, byte[] Bytes) Place(Sheet.Row row, int level)
    {
        var (quest, goals) = (row["quest"], Goals.Of(row["quest"]));
        var foes = Foe.Of(row).Select((foe, i) => foe.Place($"e{i + 1}", level, Towards, Tables.World.DropsOf(foe.Id), Deciding(goals, i)));
        return Write(quest, Away, row.List("party").Select(Cell), foes.Concat(Laid(quest, "things").Select((thing, i) => Thing($"t{i + 1}", thing.Id, thing.Cell, level))), level);
    }

    // Chests and jewels go to whoever stops on them; crates are in the way until somebody breaks them.
    private static object Thing(string name, string id, (int X, int Y) cell, int level)
    {
        var (iname, x, y) = ("UN_V2_" + id, cell.X, cell.Y);
        return id switch
        {
            Tables.World.Chest => new { name, iname, side = Enemy, lv = level, x, y, dir = Towards, gold = 50 * level, drop = Tables.World.DropsOf(id), trg = Taken(EEventType.Treasure) },
            Tables.World.Gem => new { name, iname, side = Enemy, lv = level, x, y, dir = Towards, trg = Taken(EEventType.Gem) },
            _ => (object)new { name, iname, side = Neutral, lv = level, x, y, dir = Towards, break_obj = new { is_ui = 1 } },
        };

        static object Taken(EEventType type) => new { trg = (int)EEventTrigger.Stop, type = (int)type, cnt = 1 };
    }

    public static (int X, int Y) Cell(string text)
    {
        int[] numbers = Array.ConvertAll(text.Split(','), int.Parse);
        return (numbers[0], numbers[1]);
    }
}
