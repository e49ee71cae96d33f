using Server.Calls;
using Server.Http;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>
/// What units wear in those parties that have outfits of their own: the arena's, the guild war's, and each place of lent units. What the player
/// chooses for a member there, such as its runes, is its own there; all else is as everywhere, but for what the others took of it.
/// </summary>
internal static partial class Loadouts
{
    private static readonly PlayerPartyTypes[] Contests = [PlayerPartyTypes.Arena, PlayerPartyTypes.ArenaDef];

    public enum Part { Job, Abilities, Artifacts, Cards, Runes }

    [Answers("party_decks")]
    public static object List(Call call) => new ReqOverWriteParty.Response { party_decks = [.. call.Player.Decks.All] };

    [Answers("unit/job/set_deck")]
    public static object ChangeJob(Call call)
    {
        var wish = call.Read<JobChoice>();
        Change(call, wish.ptype, wish.iid, Part.Job, EErrCode.NoUnitSetJob, loadout =>
        {
            var unit = call.Player.Units.Find(wish.iid)!;
            var job = Call.Need(Array.Find(unit.jobs, job => job.iid == wish.iid_job), EErrCode.NoJobSetJob);
            Call.Check(job.rank > 0, EErrCode.CantSelectJob);
            var worn = Everyday(unit, job);
            (loadout.job_iid, loadout.abils, loadout.artifacts) = (worn.job_iid, worn.abils, worn.artifacts);
        });
        return new ReqUnitJob_OverWrite.Response { player = call.Player.Data.Now };
    }

    [Answers("unit/job/abil/set_deck")]
    public static object ChangeAbilities(Call call)
    {
        var (unit, job) = Units.JobById(call, call.Number("iid"), EErrCode.NoJobSetAbility);
        Change(call, call.Text("ptype"), unit.iid, Part.Abilities, EErrCode.NoJobSetAbility, loadout =>
        {
            Call.Check(loadout.job_iid == job.iid, EErrCode.NoJobSetAbility);
            loadout.abils = Units.AbilityChoiceOf(call, unit, job, loadout.abils);
        });
        return new ReqJobAbility_OverWrite.Response { player = call.Player.Data.Now };
    }

    /// <summary>Changes a part of what a member wears in one kind of party. It is its own there from then on, and what it takes is missing from the others'.</summary>
    public static void Change(Call call, string? type, long unit, Part part, EErrCode absent, Action<JSON_UnitOverWriteData> dress)
    {
        var player = call.Player;
        var decks = player.Decks.All.Where(deck => deck.ptype == type).ToList();
        var (own, others) = (decks.SelectMany(static deck => deck.unit_ow).Where(loadout => loadout.unit_iid == unit).ToList(),
            decks.SelectMany(static deck => deck.unit_ow).Where(loadout => loadout.unit_iid != unit).ToList());
        Call.Check(unit != 0 && own.Count > 0, absent);
        own.ForEach(dress);
        others.ForEach(other => TakeOff(other, own[0], part));
        decks.ForEach(deck => player.Decks.Add(deck));
        MarkOwn(player, type!, unit, part);
        FollowAll(player);
    }

    /// <summary>Chooses whether a member leads such a party with its card. All else that it wears there goes on as it was, like everywhere or its own.</summary>
    public static void ChooseLead(Call call, string? type, long unit, Action<JSON_ConceptCard[]?> choose)
    {
        var player = call.Player;
        if (IsOwn(player, type!, unit, Part.Cards))
        {
            Change(call, type, unit, Part.Cards, EErrCode.IllegalParam, loadout => choose(loadout.concept_cards));
            return;
        }
        var worn = Call.Need(player.Decks.All.Where(deck => deck.ptype == type).SelectMany(static deck => deck.unit_ow).FirstOrDefault(loadout => unit != 0 && loadout.unit_iid == unit), EErrCode.IllegalParam);
        var cards = Copy(worn, null).concept_cards;
        choose(cards);
        var marks = player.Tailored.Change();
        marks.RemoveWhere(mark => IsLead(mark, type!, unit));
        marks.Add(Lead(type!, unit, cards[0].iid, cards[0].leaderskill));
        FollowAll(player);
    }

    /// <summary>A job has taken the place of another, which had outfits.</summary>
    public static void Succeed(PlayerState player, long former, long job)
    {
        foreach (var deck in player.Decks.All.Where(deck => Array.Exists(deck.unit_ow, loadout => loadout.job_iid == former)).ToList())
        {
            foreach (var loadout in deck.unit_ow.Where(loadout => loadout.job_iid == former)) loadout.job_iid = job;
            player.Decks.Add(deck);
        }
    }

    /// <summary>Brings the loadouts in line with the player's parties and what their members wear, once a call has changed any of these.</summary>
    public static void Follow(PlayerState player)
    {
        bool isCurrent = player.Decks is { Count: > 0, IsChanged: false } && !player.Units.IsChanged && !player.Parties.IsChanged && !player.Lent.IsChanged;
        if (!isCurrent && player.Units.Count > 0) FollowAll(player);
    }

    /// <summary>Gives the members of a party their loadouts, in the order of the places; 0 stands for an empty one.</summary>
    public static void Form(PlayerState player, string type, int number, params IEnumerable<long> members)
    {
        var worn = player.Decks.All.Where(deck => deck.ptype == type).SelectMany(static deck => deck.unit_ow).DistinctBy(static loadout => loadout.unit_iid).ToList();
        var formed = new JSON_PartyOverWrite { ptype = type, party_no = number, unit_ow = [.. members.Select(id => player.Units.Find(id) is { } unit ? Outfit(player, type, unit, worn) : new())] };
        if (player.Decks.Find($"{type}/{number}") is { } before && RecordText.Write(before).AsSpan().SequenceEqual(RecordText.Write(formed))) return;
        player.Decks.Add(formed);
    }

    /// <summary>A copy of the unit's record, dressed for such a party.</summary>
    public static Json_Unit Dressed(PlayerState player, Json_Unit unit, string type) => Dressed(player, unit,
        player.Decks.All.Where(deck => deck.ptype == type).SelectMany(static deck => deck.unit_ow).FirstOrDefault(loadout => loadout.unit_iid == unit.iid));

    /// <summary>A copy of the unit's record in an outfit, if it has one.</summary>
    public static Json_Unit Dressed(PlayerState player, Json_Unit unit, JSON_UnitOverWriteData? loadout)
    {
        var copy = RecordText.Read<Json_Unit>(RecordText.Write(unit));
        if (loadout is null || Array.Find(copy.jobs, job => job.iid == loadout.job_iid) is not { } job) return copy;
        copy.select.job = job.iid;
        job.select ??= new();
        (job.select.abils, job.select.artifacts) = (loadout.abils, loadout.artifacts);
        job.artis = [.. loadout.artifacts.Select(id => player.Artifacts.Find(id)).OfType<Json_Artifact>()];
        copy.runes = [.. loadout.runes.Select(id => player.Runes.Find(id)).OfType<Json_RuneData>()];
        copy.concept_cards = loadout.concept_cards;
        return copy;
    }

    private static void FollowAll(PlayerState player)
    {
        foreach (var type in Contests)
            if (player.Parties.Find(PartyData.GetStringFromPartyType(type)) is { } party) Form(player, party.ptype, 0, party.units.Take(new PartyData(type).MAX_UNIT));
        Form(player, "support0", 0, Supports.UnitOf(player).iid);
        foreach (var (element, place) in player.Lent.Now.Places.Index().Skip(1))
            if (place.iid != 0 || player.Decks.Find($"support{element}/0") is not null) Form(player, $"support{element}", 0, place.iid);
        foreach (var preset in player.Decks.All.Where(static deck => deck.ptype == "gvg").ToList())
            Form(player, preset.ptype, preset.party_no, preset.unit_ow.Select(static loadout => loadout.unit_iid));

        // Who has left a party comes back to it in everyday dress, and the others have again what was taken from them.
        var members = player.Decks.All.SelectMany(static deck => deck.unit_ow.Select(loadout => Mark(deck.ptype, loadout.unit_iid))).ToHashSet();
        if (!player.Tailored.Now.Any(HasLeft)) return;
        player.Tailored.Change().RemoveWhere(HasLeft);
        FollowAll(player);

        bool HasLeft(string mark) => !members.Contains(string.Join('/', mark.Split('/')[..2]));
    }

    private sealed record JobChoice(string? ptype, long iid, long iid_job);
}
