/*
 * Takes the strengths that a client reports for its crew and opens the areas and quests that ask
 * for a minimum. Update checks the reported values and adds them to the player's Powers, where the
 * guild ranking looks for TOTAL. Open holds a claimed power against the doors in CombatPowerQuest
 * by way of Enough and keeps it as c_pow. IsOpen later compares that kept number with the doors,
 * so a new report through Update alone opens nothing.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>
/// The strength of a crew. Only the client can reckon it, so the server takes its word; that opens doors, but the battles behind them
/// still have to be won.
/// </summary>
internal static partial class CombatPower
{
    /// <summary>
    /// A report with a type outside this list is refused, so no other key gets into Powers from a
    /// request.
    /// </summary>
    private static readonly string[] Kinds = ["TOTAL", "FIRE", "WATER", "WIND", "THUNDER", "LIGHT", "DARK"];

    [Answers("combat_power/update")]
    public static object Update(Call call)
    {
        var report = call.Read<Report>();
        foreach (var power in Call.Need(report.combat_powers, EErrCode.IllegalParam))
        {
            // The pattern also refuses a null entry, and zero is a valid strength.
            Call.Check(power is { power: >= 0 } && Kinds.Contains(power.type), EErrCode.IllegalParam);
            call.Player.Powers.Add(power);
        }
        Missions.TakeProgress(call, report.trophyProgs, report.bingoProgs);
        return new ReqCombatPowerUpdate.Response();
    }

    [Answers("btl/com/combat_power/open")]
    public static object Open(Call call)
    {
        var asked = call.Read<ReqBtlComCombatPowerOpen.Request>();
        // OfType drops null entries. Enough refuses the request at the first place that fails, and
        // nothing is kept until both lists have passed.
        JSON_AreaCombatPower[] areas =
            [.. (asked.areas ?? []).OfType<ReqBtlComCombatPowerOpen.RequestArea>().Select(static area => new JSON_AreaCombatPower { i = area.iname, c_pow = Enough(area.iname, area.combat_power) })];
        JSON_QuestCombatPower[] quests =
            [.. (asked.quests ?? []).OfType<ReqBtlComCombatPowerOpen.RequestQuest>().Select(static quest => new JSON_QuestCombatPower { i = quest.iname, c_pow = Enough(quest.iname, quest.combat_power) })];
        foreach (var area in areas) call.Player.OpenedAreas.Add(area);
        foreach (var quest in quests) call.Player.OpenedQuests.Add(quest);
        return new ReqBtlComCombatPowerOpen.Response { combat_powers = new JSON_QuestCombatPowers { areas = areas, quests = quests } };
    }

    public static JSON_QuestCombatPowers Opened(Call call) => new() { areas = [.. call.Player.OpenedAreas.All], quests = [.. call.Player.OpenedQuests.All] };

    /// <summary>Whether neither the quest nor its chapter waits for a stronger crew.</summary>
    public static bool IsOpen(Call call, JSON_QuestParam quest) => (Tables.World.Quests.CombatPowerQuest ?? []).All(door =>
        door.quest_iname != quest.iname && door.quest_iname != quest.area ||
        Math.Max(call.Player.OpenedQuests.Find(door.quest_iname)?.c_pow ?? 0, call.Player.OpenedAreas.Find(door.quest_iname)?.c_pow ?? 0) >= door.num);

    private static int Enough(string place, int power)
    {
        // A place without a door is refused like one whose door asks for more, and so is any place
        // when the table is null. With a door at 5000, a power of 5000 passes and 4999 does not.
        Call.Check(Tables.World.Quests.CombatPowerQuest?.Any(door => door.quest_iname == place && power >= door.num) == true, EErrCode.IllegalParam);
        return power;
    }

    private sealed class Report
    {
        public ReqCombatPowerUpdate.Request.CombatPowers[]? combat_powers { get; init; }
        public string? trophyProgs { get; init; }
        public string? bingoProgs { get; init; }
    }
}
