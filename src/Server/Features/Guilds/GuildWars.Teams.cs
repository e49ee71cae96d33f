using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// The teams that a player keeps ready for the war. Their members stand with their outfits, in the loadouts of this kind.
internal static partial class GuildWars
{
    private const string TeamKind = "gvg";
    private const int LongestName = 20;

    [Answers("gvg/party")]
    public static object Teams(Call call) => new ReqGvGParty.Response { parties = TeamsOf(call.Player), party_decks = [.. Decks(call.Player)] };

    /// <summary>A unit stands in one team only: it leaves the one that it was in.</summary>
    [Answers("gvg/party/set")]
    public static object SetTeam(Call call)
    {
        var (player, number, ids) = (call.Player, TeamAsked(call), Call.Need(call.Read<TeamRequest>().units, EErrCode.IllegalParty));
        long[] members = [.. ids.Where(static id => id != 0)];
        Call.Check(ids.Length <= PartySize && members.Distinct().Count() == members.Length && Array.TrueForAll(members, id => player.Units.Find(id) is not null), EErrCode.IllegalParty);
        Loadouts.Form(player, TeamKind, number, ids); // first, so that they take along what was chosen for them
        foreach (var other in Decks(player).Where(deck => deck.party_no != number && Array.Exists(deck.unit_ow, loadout => members.Contains(loadout.unit_iid))).ToList())
            Loadouts.Form(player, TeamKind, other.party_no, other.unit_ow.Select(loadout => members.Contains(loadout.unit_iid) ? 0 : loadout.unit_iid));
        return new ReqGvGPartySet.Response { parties = TeamsOf(player) };
    }

    [Answers("gvg/party/set_name")]
    public static object NameTeam(Call call)
    {
        string name = call.Text("party_name").Trim();
        Call.Check(name.Length is > 0 and <= LongestName, EErrCode.IllegalParty);
        call.Player.AtWar.Change().TeamNames[TeamAsked(call)] = name;
        return new ReqGvGPartyNameSet.Response();
    }

    private static IEnumerable<JSON_PartyOverWrite> Decks(PlayerState player) => player.Decks.All.Where(static deck => deck.ptype == TeamKind);

    private static int TeamAsked(Call call)
    {
        long number = call.Number("party_no");
        Call.Check(number >= 1 && number <= Tables.World.Master.Fix[0].ptnum_gvg, EErrCode.IllegalParty);
        return (int)number;
    }

    private static JSON_GvGPresetPartyUnits[] TeamsOf(PlayerState player)
    {
        var (decks, names) = (Decks(player).ToDictionary(static deck => deck.party_no), player.AtWar.Now.TeamNames);
        return [.. decks.Keys.Union(names.Keys).Order().Select(number => new JSON_GvGPresetPartyUnits
        {
            party_no = number, name = names.GetValueOrDefault(number, ""), units = [.. (decks.GetValueOrDefault(number)?.unit_ow ?? []).Select(static loadout => loadout.unit_iid)],
        })];
    }

    /// <summary>A copy of a unit in what the request has it wear, or else in what was prepared for the war.</summary>
    private static Json_Unit Dressed(Call call, JSON_GvGUnitOverWriteData wish)
    {
        const int Kind = (int)EInvalidSkillApplyType.GvG;
        var unit = Call.Need(call.Player.Units.Find(wish.unit_iid), EErrCode.GvG_NotMatchUnit);
        if (wish.job_iid == 0) return Loadouts.Dressed(call.Player, unit, TeamKind);
        try
        {
            var job = Call.Need(Array.Find(unit.jobs, job => job.iid == wish.job_iid), EErrCode.NoUnitSetJob);
            long[] artifacts = wish.artifacts ?? [];
            Artifacts.CheckOutfit(call, unit, job, artifacts);
            Runes.Outfit(call, wish.runes);
            var cards = Cards.Slots(call, unit, Array.ConvertAll(wish.concept_cards ?? [], static id => (long)id), null);
            cards[0].leaderskill = wish.is_leaderskill != 0 && Tables.World.Find<JSON_ConceptCardParam>(cards[0].iname) is { leader_skill.Length: > 0 } ? 1 : 0;
            var copy = Loadouts.Dressed(call.Player, unit, new JSON_UnitOverWriteData
            {
                unit_iid = unit.iid, job_iid = job.iid, abils = Units.AbilityChoiceOf(unit, job, wish.abils, job.select?.abils), artifacts = artifacts, runes = wish.runes, concept_cards = cards,
            });
            if (wish.invalid_skills is { } choices)
                copy.invalid_skills = [.. choices.Where(static choice => choice?.apply_type == Kind).Take(1).Select(static choice => new Json_InvalidSkillApplyType { apply_type = Kind, skills = Units.LeftOut(choice.skills) })];
            return copy;
        }
        catch (GameError)
        {
            throw new GameError(EErrCode.GVG_NotUsedItem); // whatever doesn't fit, the player looks at the war again
        }
    }

    private sealed record TeamRequest(long[]? units);
}
