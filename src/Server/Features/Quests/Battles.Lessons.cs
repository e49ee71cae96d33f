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
            if (Pupil(pupil) is { } unit) Units.Teach(call, unit);

        foreach (var pair in (world.CollaboSkill ?? []).Where(pair => pair.lqs?.Contains(quest.iname) == true))
        {
            if (Pupil(pair.uname) is not { } unit || Tables.World.Find<JSON_AbilityParam>(pair.abid) is not { } ability) continue;
            string[] skills = [ability.skl1, ability.skl2, ability.skl3, ability.skl4, ability.skl5];
            unit.c_abil ??= new() { iid = call.Player.NextId(), iname = pair.abid };
            unit.c_abil.skills = [.. pair.lqs.Zip(skills).Where(step => Units.HasWon(call, step.First)).Select(static step => new Json_CollaboSkill { iname = step.Second })];
        }

        Json_Unit? Pupil(string iname) => call.Player.Units.All.FirstOrDefault(unit => unit.iname == iname) is { } own ? call.Player.Units.Change(own.iid) : null;
    }
}
