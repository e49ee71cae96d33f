using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>The parties that a player forms.</summary>
internal static class Parties
{
    private const string Story = "norm";

    /// <summary>Those who go elsewhere are the story's, until the player chooses others.</summary>
    private static readonly PlayerPartyTypes[] Followers =
    [
        PlayerPartyTypes.Event, PlayerPartyTypes.Multiplay, PlayerPartyTypes.Arena, PlayerPartyTypes.ArenaDef, PlayerPartyTypes.Character, PlayerPartyTypes.StoryExtra, PlayerPartyTypes.Tower,
        PlayerPartyTypes.MultiTower, PlayerPartyTypes.Versus, PlayerPartyTypes.RankMatch, PlayerPartyTypes.Raid, PlayerPartyTypes.GuildRaid, PlayerPartyTypes.WorldRaid,
        PlayerPartyTypes.BulkSkip,
    ];

    /// <summary>Only the player's own units can stand in a party, each in one place, and the story needs somebody.</summary>
    [Answers("party2")]
    public static object Save(Call call)
    {
        LookBack(call);
        foreach (var party in Call.Need(call.Read<Request>().parties, EErrCode.IllegalParam))
        {
            Call.Check(party is not null, EErrCode.IllegalParam);
            var type = PartyData.GetPartyTypeFromString(party.ptype);
            Call.Check(party.ptype == PartyData.GetStringFromPartyType(type) && party.units is not null, EErrCode.IllegalParam);
            long[] members = Array.FindAll(party.units, static id => id != 0);
            bool isKnown = party.units.Length <= new PartyData(type).MAX_UNIT && members.All(id => call.Player.Units.Find(id) is not null);
            Call.Check(isKnown && members.Distinct().Count() == members.Length, EErrCode.IllegalParty);
            Call.Check(party.ptype != Story || members.Length > 0, EErrCode.NoUnitParty);
            var stored = call.Player.Parties.Change(party.ptype) ?? call.Player.Parties.Add(new Json_Party { ptype = party.ptype, units = [] });
            if (!IsAlike(party.units, stored.units)) stored.formed = 1;
            stored.units = party.units;
        }
        Follow(call);
        Coop.ShowLeader(call);
        // The client forgets every party that the answer leaves out.
        return new Json_PlayerDataAll { player = call.Player.Data.Now, parties = [.. call.Player.Parties.All] };
    }

    /// <summary>
    /// Gives the parties that the player has never formed the story's people, and the strongest of the others where these are too few. Nobody fights in a round of skips, and all learn the
    /// same there: it takes those of the lowest levels who can still learn.
    /// </summary>
    [When(Moment.NewDay)]
    public static void Follow(Call call)
    {
        var player = call.Player;
        if (player.Parties.Find(Story) is null) return;
        LookBack(call);
        Json_Unit[] crew = [.. Rivals.PartyOf(player, PlayerPartyTypes.Normal).Where(static unit => unit.rental == 0)]; // guests go on quests only
        Json_Unit[] others = [.. player.Units.All.Where(unit => unit.rental == 0 && !crew.Contains(unit)).OrderByDescending(CombatPower.Of)];
        foreach (var type in Followers)
        {
            string name = PartyData.GetStringFromPartyType(type);
            var (party, places) = (player.Parties.Find(name), new PartyData(type));
            if (party is { formed: not 0 }) continue;
            int fighting = type == PlayerPartyTypes.ArenaDef ? Rivals.Defenders : places.MAX_MAINMEMBER;
            int most = type is PlayerPartyTypes.ArenaDef or PlayerPartyTypes.MultiTower ? fighting : places.MAX_UNIT;
            var suited = type == PlayerPartyTypes.BulkSkip ? crew.Concat(others).OrderBy(static unit => unit.lv >= Call.HighestLevel(unit)).ThenBy(static unit => unit.lv) : crew.Concat(others.Take(fighting - crew.Length));
            long[] members = [.. suited.Take(most).Select(static unit => unit.iid)];
            if (party is null) player.Parties.Add(new() { ptype = name, units = members });
            else if (!IsAlike(members, party.units)) player.Parties.Change(name)!.units = members;
        }
    }

    /// <summary>Whoever a new player has welcomed stands behind the story's people, where the game shows them at once.</summary>
    public static void TakeIn(Call call, string newcomer)
    {
        var party = call.Player.Parties.Change(Story)!;
        party.units = [.. party.units.Where(static id => id != 0).Union([call.Player.Units.All.First(unit => unit.iname == newcomer).iid])];
        Follow(call);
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
        Loadouts.ChooseLead(call, call.Text("ptype"), call.Number("unit_iid"), cards => LeadWith(call, cards));
        return new ReqSetConceptLeaderSkill_OverWrite.Response { player = call.Player.Data.Now };
    }

    // Older games didn't note who was chosen: a party that still stands as on the first day wasn't.
    private static void LookBack(Call call)
    {
        if (call.Player.Parties.Find(Story) is not { formed: 0 }) return;
        string[] first = [.. (Tables.World.Master.InitUnit ?? []).Select(static unit => unit.iname)];
        foreach (var party in call.Player.Parties.All.ToArray())
        {
            var members = party.units.Select(id => call.Player.Units.Find(id)?.iname).OfType<string>();
            if (party.ptype == Story || !first.Take(members.Count()).SequenceEqual(members)) call.Player.Parties.Change(party.ptype)!.formed = 1;
        }
    }

    private static bool IsAlike(long[] units, long[] others) => Enumerable.Range(0, Math.Max(units.Length, others.Length)).All(i => units.ElementAtOrDefault(i) == others.ElementAtOrDefault(i));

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
