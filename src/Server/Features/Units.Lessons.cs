using Server.Calls;
using Server.Players;

namespace Server.Features;

// What won quests have taught a unit. It can use each thing once it has also grown enough for it.
internal static partial class Units
{
    public static void Teach(Call call, Json_Unit unit)
    {
        string[] known = unit.quest_clear_unlocks ?? [];
        string[] learnt = [.. (Master.QuestClearUnlockUnitData ?? []).Where(lesson => lesson.uid == unit.iname && !known.Contains(lesson.iname) && IsReadyFor(lesson)).Select(static lesson => lesson.iname)];
        if (learnt.Length > 0) unit.quest_clear_unlocks = [.. known, .. learnt];

        bool IsReadyFor(JSON_QuestClearUnlockUnitDataParam lesson) => unit.lv >= lesson.ulv && lesson.qids is { Length: > 0 } quests && quests.All(quest => HasWon(call, quest))
            && (string.IsNullOrEmpty(lesson.aid) || AbilitiesOf(unit).Any(ability => ability.iname == lesson.aid && ability.exp + 1 >= lesson.alv));
    }

    public static bool HasWon(Call call, string quest) => call.Player.Quests.Find(quest) is { t: (int)QuestStates.Cleared };

    /// <summary>One of the crew has won something that it isn't grown enough for.</summary>
    [When(Moment.Seasoned)]
    public static void SeasonLessons(Call call) =>
        call.Player.Quests.Add(new JSON_QuestProgress { i = "QE_CH_RENN_1", t = (int)QuestStates.Cleared, d = new JSON_QuestCount() });
}
