using Server.Calls;
using Server.Players;
using static VIDA.TrophyConditionTypes;

namespace Server.Features;

/// <summary>Deeds that the server counts, since only it knows them for sure. Answers carry the missions that they move.</summary>
internal static partial class Missions
{
    /// <summary>Counts a deed for all missions that ask for it.</summary>
    public static void Count(Call call, TrophyConditionTypes deed, int times = 1, Func<TrophyObjective, bool>? fits = null)
    {
        if (times <= 0) return;
        foreach (var mission in Asking(call, deed))
            if (fits?.Invoke(mission.Objectives[0]) != false) Raise(call, mission, (SectionOf(call, mission).Find(mission.iname)?.pts[0] ?? 0) + times);
    }

    /// <summary>
    /// The game counts summons itself when it has the answer, which therefore doesn't tell of them. They count here as well for whoever is stopped
    /// before the game has reported.
    /// </summary>
    public static void CountSummons(Call call, Json_GachaResult answer, int times)
    {
        Count(call, gacha, times, static goal => goal.SvalCount == 0);
        (answer.trophyprogs, answer.bingoprogs) = (Others(call.Player.Trophies), Others(call.Player.Challenges));

        static JSON_TrophyProgress[] Others(Section<JSON_TrophyProgress> moved) =>
            Array.FindAll((JSON_TrophyProgress[])moved.ToAnswer(whole: false), static kept => Find(kept.iname)?.Objectives[0].type != gacha);
    }

    /// <summary>Energy counts in all, and for the quest that it went to.</summary>
    public static void CountEnergy(Call call, JSON_QuestParam quest, int spent)
    {
        Count(call, consume_stamina_by_quest, spent, goal => goal.ContainsSval(quest.iname));
        Count(call, consume_stamina_by_area, spent, goal => goal.ContainsSval(quest.area));
        Count(call, consume_stamina_by_mode, spent, goal => goal.sval?.Exists(mode => (int)QuestParam.GetQuestDifficulties(mode) == quest.mode) == true);
    }

    /// <summary>Some missions want a quest won with somebody along.</summary>
    public static void CountCrew(Call call, IEnumerable<string> crew, int wins = 1) =>
        Count(call, specific_type_unit_trophy, wins, goal => goal.sval?.Exists(crew.Contains) == true);

    /// <summary>An extra quest counts once for each element that won it alone, and once more without standing up again.</summary>
    public static void CountElement(Call call, JSON_QuestParam quest, IEnumerable<string> crew, bool stoodUpAgain)
    {
        int[] elements = [.. crew.Select(static unit => Tables.World.Find<JSON_UnitParam>(unit)?.elem ?? 0).Distinct()];
        if (quest.extra == 0 || elements is not [>= (int)EElement.Fire and <= (int)EElement.Dark and var element]) return;
        var kind = exclear_fire + (element - (int)EElement.Fire);
        var known = call.Player.ElementClears.Change(quest.iname) ?? call.Player.ElementClears.Add(new() { iname = quest.iname, types = [] });
        known.types = [.. known.types.Append((int)kind).Concat(stoodUpAgain ? [] : [(int)WithoutContinuing(kind)]).Distinct()];
        foreach (var mission in Asking(call, kind).Concat(Asking(call, WithoutContinuing(kind)))) Raise(call, mission, Judge(call, mission) ?? 0);
    }

    /// <summary>The quests that already count for a mission about extra quests.</summary>
    [Answers("trophy/history")]
    public static object History(Call call)
    {
        var mission = Call.Need(Find(call.Text("iname")), Network.EErrCode.TrophyOutOfDate);
        int kind = (int)mission.Objectives[0].type;
        return new TrophyQuests { histories = [.. call.Player.ElementClears.All.Where(quest => quest.types.Contains(kind)).Select(static quest => quest.iname)] };
    }

    [When(Moment.NewDay)]
    public static void CountDay(Call call) => Count(call, logincount_periodoftime);

    private static TrophyConditionTypes WithoutContinuing(TrophyConditionTypes kind) => kind + (exclear_fire_nocon - exclear_fire);

    private static TrophyParam[] Asking(Call call, TrophyConditionTypes deed)
    {
        TrophyParam[] found = [.. Table.Value.Values.Where(mission => mission.Objectives[0].type == deed && IsOpen(call, mission))];
        if (found.Any(static mission => mission.IsDaily)) TurnDay(call);
        return found;
    }

    /// <summary>Missions that are done once enough of others are paid: those that they name, or else all of their group.</summary>
    private static void CountGroups(Call call, TrophyParam paid)
    {
        foreach (var group in Asking(call, trophy_group).Where(group => group.Objectives[0].AsksFor(paid))) Raise(call, group, Judge(call, group) ?? 0);
    }

    /// <summary>For a group of one day, only what was paid today counts.</summary>
    private static int PaidMembers(Call call, TrophyParam group) => Table.Value.Values.Count(member =>
        group.Objectives[0].AsksFor(member) && SectionOf(call, member).Find(member.iname) is { rewarded_at: not 0 and var paid } && (!group.IsDaily || paid == call.Date.ToYMD()));

    /// <summary>The count of a mission that the server judges, or null for one that the client counts.</summary>
    private static int? Judge(Call call, TrophyParam mission) => mission.Objectives[0].type switch
    {
        consecutive_login => Login.DaysInARow(call),
        trophy_group => PaidMembers(call, mission),
        >= exclear_fire and <= exclear_dark_nocon and var kind => call.Player.ElementClears.All.Count(quest => quest.types.Contains((int)kind)),
        (>= consume_stamina and <= logincount_periodoftime) or (>= becomeduelrank and <= adventure_quest_count) or pointquest_point or pointquest_total_point or
            milestone_completed or summon_currencies_consumed or specific_type_unit_trophy => SectionOf(call, mission).Find(mission.iname)?.pts[0] ?? 0,
        _ => null,
    };
}
