/*
 * Stores a player's teams for quests that several teams fight, and starts and ends those battles.
 * KeepTeams must come first, since StartOrdeal takes the teams from the player's Sagas and reads
 * only the helpers from its request. The battle begins with one flat crew and is then split into
 * teams again in its ordeals. Its end goes the way of other quests.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// Quests for several teams.
internal static partial class Battles
{
    [Answers("party2/ordeal/update")]
    public static void KeepTeams(Call call)
    {
        long[][] teams = Call.Need(call.Read<TeamsRequest>().parties?.FirstOrDefault()?.units, EErrCode.IllegalParam);
        int size = new PartyData(PlayerPartyTypes.Ordeal).MAX_UNIT;
        // A null team fails here too, because a comparison with null is false, so the flattening
        // below meets no null.
        Call.Check(teams.Length <= Tables.World.Master.Fix[0].ptnum_ordeal && teams.All(team => team?.Length <= size), EErrCode.IllegalParty);
        long[] members = [.. teams.SelectMany(static team => team)];
        // A unit can stand in one team only, and it must be the player's own.
        Call.Check(members.Distinct().Count() == members.Length && members.All(id => call.Player.Units.Find(id) is not null), EErrCode.IllegalParty);
        call.Player.Sagas.Change().OrdealTeams = teams;
    }

    [Answers("btl/ordeal/req")]
    public static object StartOrdeal(Call call)
    {
        var quest = Call.Need(Tables.World.Find<JSON_QuestParam>(call.Text("iname")), EErrCode.UnSelectable);
        // Units may have gone since the teams were stored, so they are sifted again. A team left
        // empty by this makes the check below refuse the start.
        long[][] teams = [.. call.Player.Sagas.Now.OrdealTeams.Select(team => Array.FindAll(team, id => call.Player.Units.Find(id) is not null))];
        Call.Check(quest.type == (int)QuestTypes.Ordeal && teams.Length > 0 && teams.All(static team => team.Length > 0), EErrCode.UnSelectable);
        CheckMayPlay(call, quest, ownWay: true);
        var battle = Begin(call, quest, [.. teams.SelectMany(static team => team)]);
        var helps = call.Read<StartRequest>().btlparam?.helps ?? [];
        // An empty place means a team without a helper, so it is dropped before the check that no
        // lender helps twice.
        string[] lenders = [.. helps.Select(static help => help?.fuid ?? "").Where(static lender => lender.Length > 0)];
        Call.Check(lenders.Distinct().Count() == lenders.Length, EErrCode.UnSelectable);
        // Helpers match teams by position: the second help goes to the second team, and a list
        // that is too short gives Lend a null.
        battle.btlinfo!.ordeals = [.. teams.Select((team, i) => new Json_BtlOrdeal
        {
            units = Array.ConvertAll(team, static id => new Json_BtlUnit { iid = (int)id }), help = Supports.Lend(call, helps.ElementAtOrDefault(i)),
        })];
        return battle;
    }

    [Answers("btl/ordeal/end")]
    public static object EndOrdeal(Call call) => End(call);

    private sealed class TeamsRequest
    {
        public Teams[]? parties { get; init; }
    }

    private sealed class Teams
    {
        public long[][]? units { get; init; }
    }
}
