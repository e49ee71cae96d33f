using Server.Calls;
using Server.Players;

namespace Server.Features;

// What was done and never collected, once that can't be done any more.
internal static partial class Missions
{
    /// <summary>Rewards of a day wait until the next one ends, others as long as their missions hang anywhere.</summary>
    [Owes("MISSIONS_LEFT")]
    public static IEnumerable<Json_Gift> CloseMissions(Call call)
    {
        bool endsRounds = Board.AreRoundsOver(call) && Dues.PaysPlace(call, "first rounds");
        List<Json_Gift> owed = [];
        while (Left().ToArray() is { Length: > 0 } left)
        {
            foreach (var (mission, section, kept) in left)
            {
                section.Change(mission.iname)!.rewarded_at = Yesterday(call); // it isn't one of today's
                owed.AddRange(GiftsOf(mission));
                if (mission.StarNum > 0) AddStars(call, mission.StarNum, kept.ymd.FromYMD());
            }
            foreach (var (mission, _, _) in left.Where(static one => !one.Mission.IsDaily)) CountGroups(call, mission); // some are done by collecting others
        }
        return owed;

        IEnumerable<(TrophyParam Mission, Section<JSON_TrophyProgress> Section, JSON_TrophyProgress Kept)> Left() =>
            from section in new[] { call.Player.LateTrophies, call.Player.Trophies }
            from kept in section.All
            where kept.rewarded_at == 0
            let mission = Find(kept.iname)
            where mission is not null && IsReached(mission, kept) && IsOver(mission, kept) && StillCounts(call, mission.Objectives[0], kept.ymd.FromYMD())
            select (mission, section, kept);

        bool IsOver(TrophyParam mission, JSON_TrophyProgress kept) =>
            mission.IsDaily ? kept.ymd < Yesterday(call) : !IsOpen(call, mission) || endsRounds && mission.Category == Board.Rounds;
    }

    /// <summary>Nobody keeps a meal, and a card pays for the days on which it ran.</summary>
    private static bool StillCounts(Call call, TrophyObjective goal, DateTime day) => goal.type switch
    {
        TrophyConditionTypes.stamina => false,
        TrophyConditionTypes.card => Members.HadCard(call, day),
        _ => IsBorneOut(call, goal),
    };

    private static IEnumerable<Json_Gift> GiftsOf(TrophyParam mission) =>
    [
        new() { gold = mission.Gold, coin = mission.Coin },
        .. mission.Items.Concat(mission.Artifacts).Select(static thing => new Json_Gift { iname = thing.iname, num = thing.Num }),
        .. mission.ConceptCards.Select(static card => new Json_Gift { concept_card = new() { iname = card.iname, num = card.Num } }),
    ];
}
