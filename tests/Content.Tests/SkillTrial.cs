/*
 * Plays one scene with a skill and writes down as text all that can be told of the outcome. Of is
 * the way in: it builds the bench, lets Before prepare what the word needs, has the user act, the
 * foe strike or both, and joins the chances with what Seen reports. The text is meant for
 * comparison: SkillPromiseTests runs a copy of a skill with an effect and one without it on the
 * same seed, and takes any difference as proof that the effect matters. So nothing that differs
 * merely by the copy's name may get into it.
 */
using Content.Tables;
using VIDA;

namespace Content.Tests;

/// <summary>
/// Somebody who can do what a row of the table of skills says, between a friend and three foes. He uses the skill, or is struck if it works by itself, in
/// the situation that one word of the row names.
/// </summary>
internal sealed class SkillTrial : IDisposable
{
    /// <summary>
    /// The bench finds its units by these names, so those that stand on it together must differ.
    /// Giant takes the place of Foe and is never there beside it.
    /// </summary>
    private const string Friend = "COLM", Foe = "GROUTLING", Beside = "SWEEPER", Behind = "CLERK", Giant = "LEFTOVER";
    private const int Rank = 20;

    /// <summary>What has to be so that a word can matter; the others need nothing.</summary>
    private static readonly Dictionary<string, Action<SkillTrial>> Before = new()
    {
        ["startle"] = static trial => trial.Let(trial.foe, "SK_GLAZIER_THE_BIG_PANE", trial.User),
        ["catch"] = static trial => trial.Let(trial.foe, "SK_PUDDLEJACK_DEEP_END", trial.User),
        ["sure"] = static trial => trial.bench.Afflict(trial.User, EUnitCondition.Blindness),
        ["kindle"] = static trial => trial.Let(trial.friend, "SK_SPARKSMITH_LONG_FUSE", trial.foe),
        ["bare"] = static trial => trial.Let(trial.foe, "SK_GATEWARDEN_SHUT_THE_GATE", trial.foe),
        ["addressed"] = static trial => trial.Let(trial.bench[Beside], "SK_GATEWARDEN_AFTER_ME", trial.foe),
        ["rear"] = static trial => trial.foe.Direction = EUnitDirection.PositiveX,
        ["worn"] = static trial => trial.Hurt(trial.User),
        ["fresh"] = static trial => trial.Hurt(trial.User),
        ["drain"] = static trial => trial.Hurt(trial.User),
        ["cheers"] = static trial => trial.Hurt(trial.User),
        ["last"] = static trial => trial.Hurt(trial.User, 34),
        ["rise"] = static trial => trial.Hurt(trial.User, 1),
        ["fallen"] = static trial => trial.Hurt(trial.friend, 0),
        ["against"] = static trial =>
        {
            // The order counts: the friend has to stand next to the foe before he strikes, and the
            // foe's health is filled up only after that blow.
            trial.bench.Afflict(trial.foe, EUnitCondition.Blindness);
            trial.friend.x = trial.foe.x; // next to each other
            trial.Let(trial.friend, "SK_HEWER_SPLIT_GUARD", trial.foe);
            trial.Hurt(trial.foe, 100); // the blow that counts must not be its last
        },
        ["through"] = static trial => trial.Let(trial.foe, "SK_GATEWARDEN_DOOR_CHAIN", trial.foe),
        ["bursts"] = static trial => trial.Let(trial.foe, "SK_GLAZIER_LOOKING_GLASS", trial.foe),
        ["ends"] = static trial =>
        {
            // The user's turn is ended and his next one awaited, so that the skill on trial is
            // used a turn after this one.
            trial.Let(trial.User, "SK_SPARKSMITH_OVERWIND", trial.User);
            trial.bench.Wait();
            trial.bench.Await(trial.User);
        },
        ["stack"] = static trial => trial.Act(),
        ["cure"] = static trial => trial.bench.Afflict(trial.friend, EUnitCondition.Poison),
    };

    /// <summary>The skill that tells whether somebody is proof against something.</summary>
    private static readonly Dictionary<string, string> Tests = new()
    {
        ["!push"] = "SK_DOCKHAND_MAN_OVERBOARD", ["!freeze"] = "SK_COLDFOOT_COLD_FEET", ["!slow"] = "SK_SETTER_GROUT_LINE", ["!root"] = "SK_LONGEYE_PIN_THE_SLEEVE",
        ["!stop"] = "SK_NOONBEETLE_STOPPED_CLOCK", ["!delay"] = "SK_BELLRINGER_GREAT_BELL", ["!taunt"] = "SK_BELLRINGER_LAST_ORDERS",
        ["!side"] = "SK_NIGHTPOST_SIGN_HERE", ["!back"] = "SK_NIGHTPOST_SIGN_HERE", ["!wither"] = "SK_HEWER_WHITTLE", ["!weaken"] = "SK_HEWER_SPLIT_GUARD", ["!guard"] = "SK_NIGHTPOST_SIGN_HERE", ["!area"] = "SK_HEWER_BIG_SWING",
        ["anything"] = "SK_SETTER_GROUT_LINE", ["only"] = "SK_GLAZIER_SPARK",
    };

    private readonly SkillBench bench;
    private readonly Sheet.Row row;
    private readonly string skill, word;
    private readonly Unit friend, foe;

    private SkillTrial(Sheet.Row row, string name, string word, int seed)
    {
        (this.row, this.word, skill) = (row, word, $"SK_{SkillBench.OwnerOf(row)}_{Tables.World.Id(name)}");
        // The copy's ability comes first, then the owner's others without the one the row belongs
        // to. With that one the row's own skill would be known too, and could do what the copy
        // lacks.
        string[] abilities = SkillBench.IsLoose(row) ? [] :
        [
            $"AB_{row["owner"]}_{Tables.World.Id(name)}",
            .. Tables.World.AbilitiesOf(row["owner"]).Select(static ability => ability.Ability).Where(ability => row.Find("ability") is not { } own || !ability.EndsWith(Tables.World.Id(own), StringComparison.Ordinal)),
        ];
        // With range_min 0 the foe stands at x 2, right next to the user at 1, with Beside one
        // cell below it and Behind at x 5. The friend is just above the user.
        int near = GameManager.Instance.MasterParam.GetSkillParam(skill).range_min + 1;
        string struck = word == "most" ? Giant : Foe;
        bench = SkillBench.Knowing(abilities, Rank, seed, row["owner"],
            [new(Friend, 1, SkillBench.Middle - 1), new(struck, 1 + near, Ability: word == "hush" ? "AB_HEWER_SECOND_HELPING" : null), new(Beside, 1 + near, SkillBench.Middle + 1), new(Behind, 4 + near)], word == "arc" ? 2 * BattleMap.MAP_FLOOR_HEIGHT : 0);
        (friend, foe) = (bench[Friend], bench[struck]);
        // Preparations and the skill itself start from the user's turn.
        bench.Await(User);
    }

    private Unit User => bench.User;

    private bool IsFriendly => row["kind"] is "heal" or "help" or "cure" or "shield" or "cover" or "share" or "mirror";

    /// <summary>
    /// These kinds are never used by choice; Of skips Act for them and only has the user struck.
    /// </summary>
    private bool IsBySelf => row["kind"] is "passive" or "counter" or "thorns" or "guard" or "dodge";

    /// <summary>All that can be seen in the end.</summary>
    /// <param name="name">Of the skill, which may be a copy of the row's.</param>
    public static string Of(Sheet.Row row, string name, string word, int seed)
    {
        // A skill against foes is done once it has been used. One for friends, or one that works
        // by itself, may show only under a blow, so the state is written down before and after
        // Strike.
        using var trial = new SkillTrial(row, name, word, seed);
        if (Before.TryGetValue(word, out var prepare)) prepare(trial);
        string chances = "";
        if (!trial.IsBySelf)
        {
            // The chances are read before Act, while the units are still as Before left them.
            chances = trial.Chances(trial.User, trial.foe, trial.skill) + trial.Act();
            if (!trial.IsFriendly) return chances + trial.Seen();
        }
        return chances + trial.Seen() + trial.Strike() + trial.Seen();
    }

    public void Dispose() => bench.Dispose();

    private string Act()
    {
        var param = GameManager.Instance.MasterParam.GetSkillParam(skill);
        // What is laid, built or dropped goes to the cell up and to the right of the user, beside
        // the friend and not on him.
        bool aside = row["kind"] is "lay" or "build" || row.List("effects").Contains("drop");
        var (x, y) = aside ? (User.x + 1, User.y - 1)
            : param.range_max == 0 ? (User.x, User.y)
            : IsFriendly ? (friend.x, friend.y)
            : param.select_range == ESelectType.Bishop ? (bench[Beside].x, bench[Beside].y) : (foe.x, foe.y);
        // Comes last, as it overrides whichever cell was chosen above.
        if (word == "rolling") (x, y) = (bench[Behind].x, bench[Behind].y);
        bench.Use(User, skill, x, y);
        // Taken before Finish, since a jump or a cast under way can no longer be seen afterwards.
        string casting = $"{User.IsJump} {Seen()}";
        bench.Finish(User);
        return casting;
    }

    /// <summary>The foe hits whoever has got something, or the user: as the word asks, or plainly and with magic.</summary>
    private string Strike()
    {
        // The blow has to fall on whoever received the effect: the friend if the skill reaches
        // beyond the user, otherwise the user himself.
        var target = IsFriendly && GameManager.Instance.MasterParam.GetSkillParam(skill).range_max > 0 ? friend : User;
        // The foe stands towards greater x, so facing along y offers it the side, and facing lower
        // x the back.
        if (word is "!side" or "!back") target.Direction = word is "!side" ? EUnitDirection.PositiveY : EUnitDirection.NegativeX;
        string[] blows = word is "!hurry" ? ["SK_MAPREADER_SKIP_A_PAGE"] : Tests.TryGetValue(word, out string? test) ? [test] : ["SK_SWEEPER_BROOM", "SK_GLAZIER_SPARK"];
        string chances = "";
        foreach (string blow in blows)
        {
            // For !hurry the friend acts on the target instead of the foe.
            var striker = word is "!hurry" ? friend : foe;
            chances += Chances(striker, target, blow);
            Let(striker, blow, target);
            if (striker.CastSkill != null) bench.Finish(striker);
            chances += Seen();
            bench.Wait();
            // Lets the target's next turn come before the next blow, so that effects tied to turns
            // can show; the dead have none to wait for.
            if (!target.IsDead) bench.Await(target);
        }
        return chances;
    }

    private string Chances(Unit user, Unit target, string with)
    {
        // Rates and reach are written down as numbers, so that an effect on them shows even when
        // the dice fall the same way. A critical rate counts as 0 for a skill that can't be
        // critical.
        var data = SkillBench.Known(user, with);
        using var call = bench.Battle.Change();
        var reach = bench.Battle.CreateSelectGridMap(user, user.x, user.y, data);
        // Numbers the grid's cells row by row: with a width of 10, cell 23 is x 3, y 2.
        int cells = Enumerable.Range(0, reach.w * reach.h).Count(cell => reach.get(cell % reach.w, cell / reach.w));
        return $"{bench.Battle.GetAvoidRate(user, target, data)} {bench.Battle.GetCriticalRate(user, target, data) * (data.SkillParam.IsCritical ? 1 : 0)} {cells} ";
    }

    private void Let(Unit unit, string other, Unit target) => bench.Slip(unit, other, target);

    /// <summary>
    /// Sets health to a share of the maximum instead of taking that share away. Of 200, 50 leaves
    /// 100 and 34 leaves 68; 100 gives negative damage, which fills a wounded unit up. Any percent
    /// above 0 leaves at least one point, so 1 of 60 gives 1 and not 0, while 0 kills.
    /// </summary>
    private void Hurt(Unit unit, int percent = 50)
    {
        using var call = bench.Battle.Change();
        unit.Damage(unit.CurrentStatus.param.hp - Math.Max(unit.MaximumStatus.param.hp * percent / 100, Math.Min(percent, 1)));
    }

    /// <summary>
    /// The id of the skill on trial is left out, and use counts are given without their keys: the
    /// two copies have different names, and with these in the text every effect would seem to
    /// matter.
    /// </summary>
    private string Seen() => string.Join('\n', bench.Battle.AllUnits.Select(unit =>
        $"{unit.UnitParam.iname} {unit.x},{unit.y} {unit.GetCurrentHP()}/{unit.GetMaximumHP()} {unit.Gems} {unit.ChargeTime} {unit.CastSkill != null} {unit.CurrentStatus.ToSuspendString()} "
        + $"{string.Join(',', unit.CondAttachments.Where(static cond => cond.IsFailCondition()).Select(static cond => $"{cond.Condition}{cond.turn}"))} "
        + $"{string.Join(',', unit.Shields.Select(static shield => shield.hp))} {unit.IsFtgtFromValid()} {string.Join(',', unit.BattleSkills.Select(known => known.SkillID).Where(known => known != skill))} "
        + string.Join(',', unit.GetSkillUseCount().Values)))
        + $"{TrickData.GetEffectAll().Count} {WeatherData.CurrentWeatherData?.WeatherParam.Iname}";
}
