using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>The parties that a player forms.</summary>
internal static class Parties
{
    private const string Story = "norm";

    /// <summary>Only the player's own units can stand in a party, each in one place, and the story needs somebody.</summary>
    [Answers("party2")]
    public static object Save(Call call)
    {
        foreach (var party in Call.Need(call.Read<Request>().parties, EErrCode.IllegalParam))
        {
            Call.Check(party is not null, EErrCode.IllegalParam);
            var type = PartyData.GetPartyTypeFromString(party.ptype);
            Call.Check(party.ptype == PartyData.GetStringFromPartyType(type) && party.units is not null, EErrCode.IllegalParam);
            long[] members = Array.FindAll(party.units, static id => id != 0);
            bool isKnown = party.units.Length <= new PartyData(type).MAX_UNIT && members.All(id => call.Player.Units.Find(id) is not null);
            Call.Check(isKnown && members.Distinct().Count() == members.Length, EErrCode.IllegalParty);
            Call.Check(party.ptype != Story || members.Length > 0, EErrCode.NoUnitParty);
            var stored = call.Player.Parties.Change(party.ptype) ?? call.Player.Parties.Add(new Json_Party { ptype = party.ptype });
            stored.units = party.units;
        }
        Coop.ShowLeader(call);
        // The client forgets every party that the answer leaves out.
        return new Json_PlayerDataAll { player = call.Player.Data.Now, parties = [.. call.Player.Parties.All] };
    }

    /// <summary>A leader leads with its own skill or with that of its first card.</summary>
    [Answers("unit/concept/leaderskill/set")]
    public static object ChooseLeaderSkill(Call call)
    {
        var unit = Call.Need(call.Player.Units.Change(call.Number("unit_iid")), EErrCode.IllegalParam);
        LeadWith(call, unit.concept_cards);
        return new Json_PlayerDataAll { player = call.Player.Data.Now };
    }

    [Answers("unit/concept/leaderskill/set_deck")]
    public static object ChooseLeaderSkillInDeck(Call call)
    {
        Loadouts.Change(call, call.Text("ptype"), call.Number("unit_iid"), EErrCode.IllegalParam, loadout => LeadWith(call, loadout.concept_cards));
        return new ReqSetConceptLeaderSkill_OverWrite.Response { player = call.Player.Data.Now };
    }

    private static void LeadWith(Call call, JSON_ConceptCard[]? cards)
    {
        var card = Call.Need(cards?.FirstOrDefault(), EErrCode.NotExistConceptCard);
        bool chosen = call.Number("is_set") != 0;
        Call.Check(!chosen || Tables.World.Find<JSON_ConceptCardParam>(card.iname) is { leader_skill.Length: > 0 }, EErrCode.IllegalParam);
        card.leaderskill = chosen ? 1 : 0;
    }

    private sealed class Request
    {
        public Json_Party[]? parties { get; init; }
    }
}
