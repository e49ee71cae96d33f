/*
 * Gives units the abilities that are tied to won quests. Teach handles one quest: it passes the
 * units tied to it to Units.Teach and has TeachTogether rebuild the joint abilities whose quest
 * list names it. RefreshTogether uses the same rebuild when the tables name another ability than
 * the one a unit knows. Both reach units through Pupil, which gives null for a unit that the
 * player doesn't own, and those are skipped.
 */
using Server.Calls;
using Server.Players;

namespace Server.Features;

// What units learn from the quests that the player has won.
internal static partial class Battles
{
    private static void Teach(Call call, JSON_QuestParam quest)
    {
        var world = Tables.World.Master;
        foreach (string pupil in (world.QuestClearUnlockUnitData ?? []).Where(lesson => lesson.qids?.Contains(quest.iname) == true).Select(static lesson => lesson.uid)
            .Concat(world.Unit.Where(unit => unit.ma_quest == quest.iname).Select(static unit => unit.iname)))
            if (Pupil(call, pupil) is { } unit) Units.Teach(call, unit);

        foreach (var pair in (world.CollaboSkill ?? []).Where(pair => pair.lqs?.Contains(quest.iname) == true)) TeachTogether(call, pair);
    }

    /// <summary>Whoever has learnt to do something with somebody else does it the way it is done now.</summary>
    [When(Moment.NewDay)]
    public static void RefreshTogether(Call call)
    {
        foreach (var pair in Tables.World.Master.CollaboSkill ?? [])
            if (call.Player.Units.All.Any(unit => unit.iname == pair.uname && unit.c_abil is { } known && known.iname != pair.abid)) TeachTogether(call, pair);
    }

    private static void TeachTogether(Call call, JSON_CollaboSkillParam pair)
    {
        if (Pupil(call, pair.uname) is not { } unit || Tables.World.Find<JSON_AbilityParam>(pair.abid) is not { } ability) return;
        // The order matters: the skill at each position belongs to the quest at the same position
        // in lqs, and Zip stops at the shorter list.
        string[] skills = [ability.skl1, ability.skl2, ability.skl3, ability.skl4, ability.skl5];
        // An ability that is already known keeps its iid, even if its name changes below.
        unit.c_abil ??= new() { iid = call.Player.NextId() };
        unit.c_abil.iname = pair.abid;
        // The list is built anew from the quests won, so repeated calls add nothing twice. If the
        // first and third quests of lqs are won, it holds skl1 and skl3.
        unit.c_abil.skills = [.. pair.lqs.Zip(skills).Where(step => Units.HasWon(call, step.First)).Select(static step => new Json_CollaboSkill { iname = step.Second })];
    }

    private static Json_Unit? Pupil(Call call, string iname) => call.Player.Units.All.FirstOrDefault(unit => unit.iname == iname) is { } own ? call.Player.Units.Change(own.iid) : null;
}
