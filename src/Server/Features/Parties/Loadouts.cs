using Server.Calls;
using Server.Http;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>
/// What units wear in those parties that have outfits of their own: the arena's, the guild war's, and each place of lent units. Until the player
/// dresses a member for such a party, it wears there what it wears everywhere, but for what the others took of it.
/// </summary>
internal static class Loadouts
{
    private static readonly PlayerPartyTypes[] Contests = [PlayerPartyTypes.Arena, PlayerPartyTypes.ArenaDef];

    [Answers("party_decks")]
    public static object List(Call call) => new ReqOverWriteParty.Response { party_decks = [.. call.Player.Decks.All] };

    [Answers("unit/job/set_deck")]
    public static object ChangeJob(Call call)
    {
        var wish = call.Read<JobChoice>();
        Change(call, wish.ptype, wish.iid, EErrCode.NoUnitSetJob, loadout =>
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
        Change(call, call.Text("ptype"), unit.iid, EErrCode.NoJobSetAbility, loadout =>
        {
            Call.Check(loadout.job_iid == job.iid, EErrCode.NoJobSetAbility);
            loadout.abils = Units.AbilityChoiceOf(call, unit, job, loadout.abils);
        });
        return new ReqJobAbility_OverWrite.Response { player = call.Player.Data.Now };
    }

    /// <summary>Dresses a member for one kind of party. Its outfit there is its own from then on, and what it takes is missing from the others'.</summary>
    public static void Change(Call call, string? type, long unit, EErrCode absent, Action<JSON_UnitOverWriteData> dress)
    {
        var player = call.Player;
        var decks = player.Decks.All.Where(deck => deck.ptype == type).ToList();
        var (own, others) = (decks.SelectMany(static deck => deck.unit_ow).Where(loadout => loadout.unit_iid == unit).ToList(),
            decks.SelectMany(static deck => deck.unit_ow).Where(loadout => loadout.unit_iid != unit).ToList());
        Call.Check(unit != 0 && own.Count > 0, absent);
        own.ForEach(dress);
        others.ForEach(other => Part(other, own[0]));
        decks.ForEach(deck => player.Decks.Add(deck));
        player.Tailored.Change().Add(Mark(type!, unit));
        FollowAll(player);
    }

    /// <summary>Chooses whether a member leads such a party with its card. All else that it wears there goes on as it was, like everywhere or its own.</summary>
    public static void ChooseLead(Call call, string? type, long unit, Action<JSON_ConceptCard[]?> choose)
    {
        var player = call.Player;
        if (player.Tailored.Now.Contains(Mark(type!, unit)))
        {
            Change(call, type, unit, EErrCode.IllegalParam, loadout => choose(loadout.concept_cards));
            return;
        }
        var worn = Call.Need(player.Decks.All.Where(deck => deck.ptype == type).SelectMany(static deck => deck.unit_ow).FirstOrDefault(loadout => unit != 0 && loadout.unit_iid == unit), EErrCode.IllegalParam);
        var cards = Copy(worn, null).concept_cards;
        choose(cards);
        var marks = player.Tailored.Change();
        marks.RemoveWhere(mark => mark.StartsWith(Mark(type!, unit) + "/", StringComparison.Ordinal));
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
        bool isCurrent = player.Decks.Count > 0 && !player.Units.IsChanged && !player.Parties.IsChanged && !player.Lent.IsChanged;
        if (!isCurrent && player.Units.Count > 0) FollowAll(player);
    }

    /// <summary>Gives the members of a party their loadouts, in the order of the places; 0 stands for an empty one.</summary>
    public static void Form(PlayerState player, string type, int number, params IEnumerable<long> members)
    {
        var tailored = player.Decks.All.Where(deck => deck.ptype == type).SelectMany(static deck => deck.unit_ow)
            .Where(loadout => player.Tailored.Now.Contains(Mark(type, loadout.unit_iid))).DistinctBy(static loadout => loadout.unit_iid).ToList();
        var formed = new JSON_PartyOverWrite { ptype = type, party_no = number, unit_ow = [.. members.Select(Of)] };
        if (player.Decks.Find($"{type}/{number}") is { } before && RecordText.Write(before).AsSpan().SequenceEqual(RecordText.Write(formed))) return;
        player.Decks.Add(formed);

        JSON_UnitOverWriteData Of(long id)
        {
            if (player.Units.Find(id) is not { } unit) return new();
            if (tailored.Find(loadout => loadout.unit_iid == id) is { } own && Array.Exists(unit.jobs, job => job.iid == own.job_iid))
                return Copy(own, unit.invalid_skills);
            var worn = Everyday(unit, Array.Find(unit.jobs, job => job.iid == unit.select.job));
            foreach (var other in tailored.Where(other => other.unit_iid != id)) Part(worn, other);
            if (worn.concept_cards is [{ iid: not 0 } card, ..] && player.Tailored.Now.Contains(Lead(type, id, card.iid, 1 - card.leaderskill))) card.leaderskill = 1 - card.leaderskill;
            return worn;
        }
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

        // Who has left a party comes back to it in everyday dress.
        var members = player.Decks.All.SelectMany(static deck => deck.unit_ow.Select(loadout => Mark(deck.ptype, loadout.unit_iid))).ToHashSet();
        if (player.Tailored.Now.Any(HasLeft)) player.Tailored.Change().RemoveWhere(HasLeft);

        bool HasLeft(string mark) => !members.Contains(string.Join('/', mark.Split('/')[..2]));
    }

    private static string Mark(string type, long unit) => $"{type}/{unit}";

    /// <summary>Beside the marks of the dressed: with that card on, the member leads so.</summary>
    private static string Lead(string type, long unit, long card, int byCard) => $"{type}/{unit}/{card}/{byCard}";

    private static JSON_UnitOverWriteData Everyday(Json_Unit unit, Json_Job? job) => Copy(
        new()
        {
            unit_iid = unit.iid,
            job_iid = job?.iid ?? 0,
            abils = job?.select?.abils ?? [],
            artifacts = job?.select?.artifacts ?? new long[JobData.ARTIFACT_SLOT_TYPES.Length],
            concept_cards = unit.concept_cards ?? [.. Enumerable.Range(0, UnitData.ConceptCardSlots).Select(static _ => new JSON_ConceptCard())],
            runes = [.. Enumerable.Range(1, RuneSlotIndex.MaxCount).Select(slot => unit.runes?.FirstOrDefault(rune => rune.slot == slot)?.iid ?? 0)],
        }, unit.invalid_skills);

    // Skills that are left out are chosen by kind of battle, not by party.
    private static JSON_UnitOverWriteData Copy(JSON_UnitOverWriteData loadout, Json_InvalidSkillApplyType[]? leftOut)
    {
        var copy = RecordText.Read<JSON_UnitOverWriteData>(RecordText.Write(loadout));
        copy.invalid_skills = leftOut!;
        return copy;
    }

    /// <summary>Takes off what another wears.</summary>
    private static void Part(JSON_UnitOverWriteData loadout, JSON_UnitOverWriteData other)
    {
        if (loadout.unit_iid == 0) return;
        loadout.artifacts = [.. loadout.artifacts.Select(id => other.artifacts.Contains(id) ? 0 : id)];
        loadout.runes = [.. loadout.runes.Select(id => other.runes.Contains(id) ? 0 : id)];
        loadout.concept_cards = [.. loadout.concept_cards.Select(card => Array.Exists(other.concept_cards, worn => worn.iid == card.iid) ? new() : card)];
    }

    private sealed record JobChoice(string? ptype, long iid, long iid_job);
}
