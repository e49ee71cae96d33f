using Server.Calls;
using Server.Players;

namespace Server.Features;

// What won quests have taught a unit. It can use each thing once it has also grown enough for it.
internal static partial class Units
{
    public static void Teach(Call call, Json_Unit unit)
    {
        string[] learnt = [.. ReadyLessons(call, unit)];
        if (learnt.Length > 0) unit.quest_clear_unlocks = [.. unit.quest_clear_unlocks ?? [], .. learnt];
        if (TalentOf(call, unit) is { } talent && unit.abil?.iname != talent) unit.abil = new() { iid = unit.abil?.iid ?? call.Player.NextId(), iname = talent };
        foreach (var job in unit.jobs.Where(static job => job.rank > 0))
        {
            foreach (var ability in job.abils ?? []) ability.iname = InItsOwnWay(unit, ability.iname);
            foreach (var more in ChangesOfJobs(unit).Where(lesson => lesson.add > 0 && lesson.parent_id == job.iname)) Learn(call, job, more.new_id);
        }
    }

    private static bool HasMoreToLearn(Call call, Json_Unit unit) => ReadyLessons(call, unit).Any() || TalentOf(call, unit) != unit.abil?.iname
        || unit.jobs.SelectMany(static job => job.abils ?? []).Any(ability => InItsOwnWay(unit, ability.iname) != ability.iname);

    public static bool HasWon(Call call, string quest) => call.Player.Quests.Find(quest) is { t: (int)QuestStates.Cleared };

    /// <summary>One of the crew has won something that it isn't grown enough for.</summary>
    [When(Moment.Seasoned)]
    public static void SeasonLessons(Call call) =>
        call.Player.Quests.Add(new JSON_QuestProgress { i = "QE_CH_RENN_1", t = (int)QuestStates.Cleared, d = new JSON_QuestCount() });

    private static IEnumerable<string> ReadyLessons(Call call, Json_Unit unit)
    {
        return (Master.QuestClearUnlockUnitData ?? [])
            .Where(lesson => lesson.uid == unit.iname && unit.quest_clear_unlocks?.Contains(lesson.iname) != true && IsReadyFor(lesson)).Select(static lesson => lesson.iname);

        bool IsReadyFor(JSON_QuestClearUnlockUnitDataParam lesson) => unit.lv >= lesson.ulv && lesson.qids is { Length: > 0 } quests && quests.All(quest => HasWon(call, quest))
            && (string.IsNullOrEmpty(lesson.aid) || AbilitiesOf(unit).Any(ability => ability.iname == lesson.aid && ability.exp + 1 >= lesson.alv));
    }

    /// <summary>What a job teaches a unit, which may have learnt to do it differently, from quests or behind a door.</summary>
    private static string InItsOwnWay(Json_Unit unit, string ability)
    {
        string known = ChangesOfJobs(unit).FirstOrDefault(lesson => lesson.add == 0 && lesson.old_id == ability)?.new_id ?? ability;
        return DoorLessonsOf(unit).FirstOrDefault(lesson => ChangesJob(lesson) && lesson.abil_overwrite == known)?.abil_iname ?? known;
    }

    private static IEnumerable<JSON_QuestClearUnlockUnitDataParam> ChangesOfJobs(Json_Unit unit) => (Master.QuestClearUnlockUnitData ?? [])
        .Where(lesson => lesson.type == (int)QuestClearUnlockUnitDataParam.EUnlockTypes.Ability && unit.quest_clear_unlocks?.Contains(lesson.iname) == true);

    /// <summary>The one ability that is a unit's own, in any job: a quest brings it out, and lessons put others in its place.</summary>
    private static string? TalentOf(Call call, Json_Unit unit)
    {
        string? talent = Tables.World.Find<JSON_UnitParam>(unit.iname) is { ability.Length: > 0 } kind && HasWon(call, kind.ma_quest) ? kind.ability : null;
        foreach (var lesson in (Master.QuestClearUnlockUnitData ?? []).Where(lesson => lesson.type == (int)QuestClearUnlockUnitDataParam.EUnlockTypes.MasterAbility))
            if (unit.quest_clear_unlocks?.Contains(lesson.iname) == true && (lesson.add > 0 ? talent is null : lesson.old_id == talent)) talent = lesson.new_id;
        return talent;
    }
}
