/*
 * Compares the numbers printed in a skill's line with what the skill does in battle. Differences
 * is the way in: it has the line written, picks damage, healing, bonuses and turns out of it with
 * the regexes at the end, and yields a sentence for each number that isn't kept. Dealt, Healed and
 * Held try the skill on benches which the private constructor sets up for them, because a use
 * leaves its marks on the battle. Whoever builds a measure has to dispose it, and its bench with
 * it.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Content.Tables;
using VIDA;

namespace Content.Tests;

/// <summary>Reads the numbers out of a skill's line, uses the skill, and tells where something else happens.</summary>
internal sealed partial class SkillMeasure : IDisposable
{
    private const string Friend = "COLM", Foe = "SWEEPER";
    /// <summary>
    /// Held counts no further than MostTurns, so this has to lie above the longest length a line
    /// promises: an effect without end would count 6 and pass for one of six turns.
    /// </summary>
    private const int Tries = 40, MostTurns = 6;

    /// <summary>Blows vary by a few points, which are a few percent of a weak blow.</summary>
    private const int Margin = 6;

    private readonly SkillBench bench;
    private readonly Sheet.Row row;
    private readonly SkillData skill;
    private readonly Unit target;

    private SkillMeasure(Sheet.Row row, bool isLast, int seed, int foeLevel = 80)
    {
        this.row = row;
        string[] abilities = row.Find("ability") is { } ability ? [$"AB_{row["owner"]}_{Tables.World.Id(ability)}"] : []; // items need none
        string id = $"SK_{row["owner"]}_{Tables.World.Id(row["skill"])}";
        var param = GameManager.Instance.MasterParam.GetSkillParam(id);
        // The foe stands on the nearest cell in reach: with range_min 0 that is x 2, one step from
        // the user at 1, and with range_min 2 it is x 4. A Bishop range runs aslant, so there the
        // foe is moved down by as many cells.
        int near = param.range_min + 1;
        bool aslant = param.select_range == ESelectType.Bishop;
        bench = SkillBench.Knowing(abilities, isLast ? param.lvcap : 1, seed, row["owner"], [new(Friend, 0), new(Foe, 1 + near, SkillBench.Middle + (aslant ? near : 0), foeLevel)]);
        skill = new SkillData();
        skill.Setup(id, isLast ? param.lvcap : 1, param.lvcap);
        // The unit on which the effect is read, not always the one aimed at: for cover it is the
        // user, while Use aims at the friend.
        target = row["kind"] is "heal" or "help" or "shield" or "cover" or "mirror" ? param.range_max == 0 || row["kind"] == "cover" ? bench.User : bench[Friend] : bench[Foe];
    }

    public static IEnumerable<string> Differences(Sheet.Row row, bool isLast)
    {
        string line;
        using (var measure = new SkillMeasure(row, isLast, 1)) line = SkillEffects.Line(measure.skill.SkillParam, measure.skill.Rank, measure.skill.GetRankCap());
        if (Damage().Match(line) is { Success: true } damage && !row.List("effects").Any(static effect => effect is "blast" or "pickpocket" or "wither" or "fixed"))
        {
            // A plain 80% has no second group, so least and most are both 80.
            var (least, most) = (Number(damage, 1), Number(damage, damage.Groups[2].Success ? 2 : 1));
            // Every other blow comes from a badly wounded user, for skills whose damage hangs on
            // his health. Blows that yield nothing to measure come back as 0 and are dropped.
            int[] dealt = [.. Enumerable.Range(1, Tries).Select(seed => Dealt(row, isLast, seed, hurt: seed % 2 == 0)).Where(static part => part > 0)];
            // For 80–120% the weakest blow may not fall below 74, and the strongest has to lie
            // between 110 and 126. The top must nearly be reached; nothing asks that of the
            // bottom.
            if (dealt.Length == 0) yield return $"{line} hits nobody";
            else if (dealt.Min() < least - Margin || dealt.Max() > most + Margin || dealt.Max() < most - (most - least) / 10 - Margin) yield return $"{line} does {dealt.Min()} to {dealt.Max()}%";
        }
        if (Healing().Match(line) is { Success: true } healing && Healed(row, isLast) is var healed && Math.Abs(healed - Number(healing, 1)) > 2) yield return $"{line} heals {healed}%";
        foreach (string wrong in Held(row, isLast, line)) yield return wrong;
        // The row has one text whatever the rank, so its digits are looked for in the line of the
        // first rank only.
        if (!isLast && Digits().Matches(row["about"]).Any(number => !line.Contains(number.Value))) yield return $"{line} isn’t what its words say: {row["about"]}";
    }

    public void Dispose() => bench.Dispose();

    /// <summary>Damage of one blow in percent of the user's own strength, with what the other's defence took from it.</summary>
    private static int Dealt(Sheet.Row row, bool isLast, int seed, bool hurt)
    {
        using var measure = new SkillMeasure(row, isLast, seed, foeLevel: 1); // whose defence never takes all of a blow
        var (bench, skill, foe) = (measure.bench, measure.skill, measure.bench[Foe]);
        var user = bench.User;
        bool answers = skill.IsReactionSkill();
        bench.Await(answers ? foe : user);
        int strength, defence;
        using (bench.Battle.Change())
        {
            // Strength and defence are worked out after gems and wounds are set and before the
            // blow falls, so that they fit the state in which it is struck.
            user.Gems = user.MaximumStatus.param.mp;
            if (hurt) user.Damage(user.CurrentStatus.param.hp * 99 / 100);
            (strength, defence) = (bench.Battle.CalcAtkPointSkillBase(user, foe, skill), bench.Battle.CalcDefPointSkill(user, foe, skill, null));
        }
        // A reaction isn't used at will: the foe has to strike the user first, and the answer is
        // then found in the log by its id.
        if (answers) bench.Use(foe, "SK_SWEEPER_BROOM", user.x);
        else measure.Use();
        var struck = bench.Log.OfType<LogSkill>().FirstOrDefault(log => log.skill.SkillID == skill.SkillID)?.FindTarget(foe);
        if (struck?.hits.Find(static hit => hit is { hp_damage: > 0, is_critical: false }) is not { } blow) return 0;
        // Adds what defence took before dividing by strength: 90 damage against defence 20, at a
        // ComboDamageRate of 100 and strength 100, gives (9000 + 2000) / 100 = 110%.
        return (int)Math.Round((blow.hp_damage * 100 + defence * skill.SkillParam.ComboDamageRate) / (double)strength);
    }

    private static int Healed(Sheet.Row row, bool isLast)
    {
        using var measure = new SkillMeasure(row, isLast, 1);
        var target = measure.target;
        // Leaves one point of health, so that healing has the most room below the maximum.
        using (measure.bench.Battle.Change()) target.Damage(target.CurrentStatus.param.hp - 1);
        measure.Use();
        int healed = measure.bench.Log.OfType<LogSkill>().First(log => log.skill.SkillID == measure.skill.SkillID).FindTarget(target)!.hits[0].hp_heal;
        // The same 60 points are 20% for a RateHeal on a target with 300 health, but 50% for other
        // healing by a user whose mag is 120.
        return (int)Math.Round(healed * 100.0 / (measure.skill.EffectType == SkillEffectTypes.RateHeal ? target.MaximumStatus.param.hp : measure.bench.User.CurrentStatus.param.mag));
    }

    /// <summary>Bonuses as strong as they are called, for as many of the holder's turns.</summary>
    private static IEnumerable<string> Held(Sheet.Row row, bool isLast, string line)
    {
        var bonuses = Bonus().Matches(line).Select(static match => (Type: TypeOf(match.Groups[1].Value), Percent: match.Groups[3].Length > 0,
            Value: Number(match, 2) * (match.Value.Contains('−') ? -1 : 1))).Where(static bonus => bonus.Type != ParamTypes.None).ToArray();
        int[] turns = [.. Turns().Matches(line).Select(static match => Number(match, 1)).Distinct()];
        if (bonuses.Length == 0 && turns.Length == 0) yield break;
        using var measure = new SkillMeasure(row, isLast, 1);
        var holder = line.Contains("user: ") ? measure.bench.User : measure.target;
        bool always = measure.skill.IsPassiveSkill();
        // A passive skill works from the start and leaves no earlier state to compare with, so a
        // second bench without abilities gives the usual values.
        using var without = always ? SkillBench.Knowing([], 1, 1, row["owner"], [new(Friend, 0), new(Foe, 3)]) : null;
        // Changes are counted from usual, percentages taken of own; both must be read before Use
        // below.
        var (usual, own) = (new BaseStatus(always ? without!.User.MaximumStatus : holder.MaximumStatus), always ? without!.User.MaximumStatus : new BaseStatus(holder.UnitData.Status));
        if (always) holder = measure.bench.User;
        else measure.Use();
        int held = 0;
        var most = new int[bonuses.Length];
        for (int i = 0; i < (always ? 1 : MostTurns); i++)
        {
            measure.bench.Await(holder);
            if (measure.Holds(holder, bonuses.Length > 0)) held++;
            // Keeps the greatest change either way, so that a bonus which has run out by a later
            // turn still counts.
            for (int at = 0; at < most.Length; at++)
                if (holder.MaximumStatus[bonuses[at].Type] - usual[bonuses[at].Type] is var change && Math.Abs(change) > Math.Abs(most[at])) most[at] = change;
            measure.bench.Wait();
        }
        if (turns.Length > 0 && !turns.Contains(held)) yield return $"{line} lasts {held}";
        for (int at = 0; at < most.Length; at++)
        {
            var (type, percent, value) = bonuses[at];
            // With own at 200, +30% asks for 60; the next line lets 1 + 60 / 20 = 4 pass, so 56 to
            // 64 will do.
            int expected = percent && type != ParamTypes.GutsRate ? own[type] * value / 100 : value; // that one is a chance itself
            if (Math.Abs(most[at] - expected) > 1 + Math.Abs(expected) / 20) yield return $"{line} changes {type} by {most[at]}, not {expected}";
        }
    }

    private static ParamTypes TypeOf(string name) => Enum.GetValues<ParamTypes>().FirstOrDefault(type => LocalizedText.Get("sys." + type) == name);

    private static int Number(Match match, int group) => int.Parse(match.Groups[group].Value, CultureInfo.InvariantCulture);

    /// <param name="asBonus">An ailment that comes along has a length of its own.</param>
    private bool Holds(Unit unit, bool asBonus) => unit.BuffAttachments.Exists(buff => buff.skill?.SkillID == skill.SkillID) || unit.Shields.Count > 0 || unit.IsFtgtFromValid()
        || unit.Protects.Count > 0 || unit.CopyToManipulate().Count > 0 || !asBonus && unit.CondAttachments.Exists(cond => cond.skill?.SkillID == skill.SkillID && cond.IsFailCondition());

    private void Use()
    {
        var aim = row["kind"] == "cover" ? bench[Friend] : skill.SkillParam.range_max == 0 ? bench.User : target;
        bench.Use(bench.User, skill, aim.x, aim.y);
        bench.Finish(bench.User);
    }

    [GeneratedRegex(@"(?:\d+ × )?(\d+)(?:–(\d+))?% damage")]
    private static partial Regex Damage();

    [GeneratedRegex(@"Heals (\d+)% of")]
    private static partial Regex Healing();

    /// <summary>
    /// The atomic groups keep the regex from giving characters back to get round the lookahead: in
    /// "+15% against" it would otherwise let go of the % and take +15 for a bonus without
    /// condition.
    /// </summary>
    [GeneratedRegex(@"([A-Z][A-Za-z ]*) [+−]((?>\d+))((?>%?))(?! a turn| against| for each| if)")]
    private static partial Regex Bonus();

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();

    [GeneratedRegex(@"for (\d+) turns?")]
    private static partial Regex Turns();
}
