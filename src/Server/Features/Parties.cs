using Server.Calls;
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
            var type = PartyData.GetPartyTypeFromString(party.ptype);
            Call.Check(party.ptype == PartyData.GetStringFromPartyType(type) && party.units is not null, EErrCode.IllegalParam);
            long[] members = Array.FindAll(party.units, static id => id != 0);
            bool isKnown = party.units.Length <= new PartyData(type).MAX_UNIT && members.All(id => call.Player.Units.Find(id) is not null);
            Call.Check(isKnown && members.Distinct().Count() == members.Length, EErrCode.IllegalParty);
            Call.Check(party.ptype != Story || members.Length > 0, EErrCode.NoUnitParty);
            var stored = call.Player.Parties.Change(party.ptype) ?? call.Player.Parties.Add(new Json_Party { ptype = party.ptype });
            stored.units = party.units;
        }
        // The client forgets every party that the answer leaves out.
        return new Json_PlayerDataAll { player = call.Player.Data.Now, parties = [.. call.Player.Parties.All] };
    }

    [Answers("party_decks")]
    public static object Loadouts(Call call) => new ReqOverWriteParty.Response { party_decks = [] };

    private sealed class Request
    {
        public Json_Party[]? parties { get; init; }
    }
}
