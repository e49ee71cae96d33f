using System.Text.RegularExpressions;
using Content.Tables;
using VIDA;

namespace Content.Tests;

/// <summary>Goes through the whole table of skills: what a row says happens, and as much as the player reads of it.</summary>
public sealed partial class SkillPromiseTests : WorldTest
{
    /// <summary>So many tries let anything happen that has a chance worth telling.</summary>
    private const int Seeds = 60;

    private static readonly List<Sheet.Row> Rows = Sheet.Read("Skills").Rows;

    public SkillPromiseTests() => LoadTables();

    /// <summary>Each word of a skill's effects changes something in the situation for which it is meant.</summary>
    [Fact]
    public void No_effect_is_idle()
    {
        var tries = Rows.SelectMany(static (row, i) => row.List("effects").Select((effect, at) => new Try(row, effect, $"Try {i}", $"Try {i} {at}")))
            .Where(static one => one.Word is not ("self" or "scene" or "look" or "way")).ToArray(); // some only change what is seen
        GameManager.Instance.mMasterParam = new MasterParam();
        GameManager.Instance.Deserialize(Tables.World.Make(WithTries(tries)).Master);
        None(tries.AsParallel().AsOrdered().Where(static one => !one.Matters()).Select(static one => $"{one.Row["skill"]}: {one.Effect}"));
    }

    /// <summary>Damage, healing, bonuses and turns are as long and as strong as the line says, at the first rank and at the last.</summary>
    [Fact]
    public void Numbers_are_kept()
    {
        var wrong = Rows.Where(static row => row.Find("ability") != null).Select(static row => (Row: row, IsLast: true))
            .Concat(Rows.Where(static row => row.Find("ability") != null || row["owner"] == "BAG").Select(static row => (Row: row, IsLast: false)))
            .AsParallel().AsOrdered().SelectMany(static one => SkillMeasure.Differences(one.Row, one.IsLast).Select(what => $"{one.Row["skill"]}{(one.IsLast ? ", last rank" : "")}: {what}"));
        None(wrong);
    }

    /// <summary>Whoever is in reach can be struck, however large; and a range that begins with 0 holds the user, too.</summary>
    [Fact]
    public void Reach_leaves_nobody_out()
    {
        const int Farthest = 6;
        var foes = Sheet.Read("Monsters").Rows.SelectMany(static foe => Enumerable.Range(1, Farthest).Select(distance => (Foe: foe["id"], Distance: distance)));
        None(foes.AsParallel().AsOrdered().SelectMany(static one => Missed(one.Foe, one.Distance)));
        using var bench = new SkillBench("PELL", "LAMPLIGHTER", ("SWEEPER", 6));
        None(Rows.Where(static row => row["range"][0] == '0' && row["kind"] is "heal" or "help" or "shield" or "cure").Where(row => !Reaches(bench, row, bench.User, 0, 0)).Select(static row => row["skill"]));
    }

    /// <summary>Ranks of jobs' abilities cost gold and practice: each teaches something or makes a number better that can be read.</summary>
    [Fact]
    public void No_rank_is_paid_for_in_vain()
    {
        var master = GameManager.Instance.MasterParam;
        string[] jobs = [.. Sheet.Read("Jobs").Rows.Select(static job => job["id"])];
        var abilities = Rows.Where(row => jobs.Contains(row["owner"]) && row.Find("ability") != null).Select(static row => $"AB_{row["owner"]}_{Tables.World.Id(row["ability"])}").Distinct();
        None(abilities.Select(id => master.GetAbilityParam(id)!).SelectMany(ability =>
            Enumerable.Range(2, ability.GetRankCap() - 1).Where(rank => Says(ability, rank) == Says(ability, rank - 1)).Select(rank => $"{ability.name}, rank {rank}")));

        string Says(AbilityParam ability, int rank) => string.Join('\n', ability.skills!.Where(skill => skill.locklv <= rank)
            .Select(skill => SkillEffects.Of(master.GetSkillParam(skill.iname), rank, ability.GetRankCap())));
    }

    private static void None(IEnumerable<string> wrong)
    {
        string list = string.Join("\n", wrong);
        Assert.True(list.Length == 0, list);
    }

    private static IEnumerable<string> Missed(string foe, int distance)
    {
        // Large ones stand on the cells behind, too.
        using var straight = new SkillBench("RENN", "SETTER", (foe, 1 + distance));
        using var slanting = distance > SkillBench.Slant ? null : SkillBench.Knowing([], 1, 1, "SETTER", [new(foe, 1 + distance, SkillBench.Middle + distance)]);
        foreach (var row in Rows.Where(static row => row["kind"] is "slash" or "stab" or "blow" or "shot" or "magic" or "hinder" or "tax" or "halve" && !row.List("effects").Contains("drop")))
        {
            var param = Param(row);
            bool slants = param.select_range == ESelectType.Bishop;
            int farthest = param.range_max == 0 ? param.scope : param.range_max;
            if (distance <= param.range_min || (slants ? 2 * distance : distance) > farthest || slants && slanting is null) continue;
            var bench = slants ? slanting! : straight;
            int steps = param.range_max == 0 ? 0 : distance;
            if (!Reaches(bench, row, bench[foe], steps, slants ? steps : 0)) yield return $"{row["skill"]} misses {foe}, {distance} away";
        }
    }

    private static bool Reaches(SkillBench bench, Sheet.Row row, Unit target, int right, int down)
    {
        var (user, skill) = (bench.User, SkillBench.Known(bench.User, Param(row).iname));
        var (x, y) = (user.x + right, user.y + down);
        List<Unit>? struck = null;
        using var call = bench.Battle.Change();
        if (!bench.Battle.CreateSelectGridMap(user, user.x, user.y, skill).get(x, y)) return false;
        bench.Battle.GetExecuteSkillLineTarget(user, x, y, skill, ref struck, out _);
        return struck?.Contains(target) == true;
    }

    private static SkillParam Param(Sheet.Row row) => GameManager.Instance.MasterParam.GetSkillParam($"SK_{row["owner"]}_{Tables.World.Id(row["skill"])}");

    /// <summary>The table with each skill that is tried once more as it is, and once without the effect in question. Nobody learns these.</summary>
    private static Sheet WithTries(Try[] tries)
    {
        string[] columns = [.. Sheet.Read("Skills").Columns];
        var copies = tries.Select(static one => (one.Row, Name: one.With, Left: one.Row.List("effects"))).DistinctBy(static copy => copy.Name)
            .Concat(tries.Select(static one => (one.Row, Name: one.Without, Left: one.Row.List("effects").Where(effect => effect != one.Effect).ToArray())));
        var lines = Rows.Select(row => columns.Select(column => row.Find(column) ?? "-"))
            .Concat(copies.Select(copy => columns.Select(column => column switch
            {
                "owner" => SkillBench.OwnerOf(copy.Row),
                "skill" => copy.Name,
                "ability" => SkillBench.IsLoose(copy.Row) ? "-" : copy.Name,
                "effects" => copy.Left.Length == 0 ? "-" : string.Join(' ', copy.Left),
                _ => copy.Row.Find(column) ?? "-",
            })));
        return Sheet.Parse("Skills", string.Join('\n', lines.Prepend(columns).Select(static cells => string.Join("  ", cells))));
    }

    /// <param name="With">The name of a copy of the skill.</param>
    /// <param name="Without">That of one which lacks the effect.</param>
    private sealed partial record Try(Sheet.Row Row, string Effect, string With, string Without)
    {
        public string Word { get; } = FirstWord().Match(Effect).Value;

        public bool Matters() => Enumerable.Range(1, Seeds).Any(seed => SkillTrial.Of(Row, With, Word, seed) != SkillTrial.Of(Row, Without, Word, seed));

        [GeneratedRegex("^!?[A-Za-z]+")]
        private static partial Regex FirstWord();
    }
}
