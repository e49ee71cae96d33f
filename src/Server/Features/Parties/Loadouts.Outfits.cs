using Server.Http;
using Server.Players;

namespace Server.Features;

// What a member of such a party wears there, and which parts of it are its own.
internal static partial class Loadouts
{
    private static JSON_UnitOverWriteData Outfit(PlayerState player, string type, Json_Unit unit, List<JSON_UnitOverWriteData> worn)
    {
        var own = worn.Find(loadout => loadout.unit_iid == unit.iid);
        var job = Has(Part.Job) ? Array.Find(unit.jobs, job => job.iid == own!.job_iid) : null;
        var outfit = Everyday(unit, job ?? Array.Find(unit.jobs, job => job.iid == unit.select.job));
        foreach (var other in worn.Where(other => other.unit_iid != unit.iid))
            foreach (var part in Enum.GetValues<Part>().Where(part => IsOwn(player, type, other.unit_iid, part))) TakeOff(outfit, other, part);
        if (job is not null && Has(Part.Abilities)) outfit.abils = own!.abils;
        if (job is not null && Has(Part.Artifacts)) outfit.artifacts = own!.artifacts;
        if (Has(Part.Runes)) outfit.runes = own!.runes;
        if (Has(Part.Cards)) outfit.concept_cards = own!.concept_cards;
        else if (outfit.concept_cards is [{ iid: not 0 } card, ..] && player.Tailored.Now.Contains(Lead(type, unit.iid, card.iid, 1 - card.leaderskill))) card.leaderskill = 1 - card.leaderskill;
        return Copy(outfit, unit.invalid_skills);

        bool Has(Part part) => own is not null && IsOwn(player, type, unit.iid, part);
    }

    /// <summary>Abilities and artifacts are a job's, so it stays with them; another job begins with its everyday ones.</summary>
    private static void MarkOwn(PlayerState player, string type, long unit, Part part)
    {
        var marks = player.Tailored.Change();
        if (marks.Remove(Mark(type, unit))) marks.UnionWith(Enum.GetValues<Part>().Select(own => Mark(type, unit, own)));
        if (part == Part.Job) marks.ExceptWith([Mark(type, unit, Part.Abilities), Mark(type, unit, Part.Artifacts)]);
        if (part is Part.Abilities or Part.Artifacts) marks.Add(Mark(type, unit, Part.Job));
        marks.Add(Mark(type, unit, part));
    }

    // Older games marked the whole outfit.
    private static bool IsOwn(PlayerState player, string type, long unit, Part part) =>
        player.Tailored.Now.Contains(Mark(type, unit)) || player.Tailored.Now.Contains(Mark(type, unit, part));

    private static string Mark(string type, long unit) => $"{type}/{unit}";

    private static string Mark(string type, long unit, Part part) => $"{Mark(type, unit)}/{part}";

    /// <summary>With that card on, which isn't its own there, the member leads so.</summary>
    private static string Lead(string type, long unit, long card, int byCard) => $"{Mark(type, unit)}/{card}/{byCard}";

    private static bool IsLead(string mark, string type, long unit) => mark.Split('/') is [var party, var member, _, _] && Mark(type, unit) == $"{party}/{member}";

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

    /// <summary>Takes off what another wears. Jobs and abilities nobody takes from anybody.</summary>
    private static void TakeOff(JSON_UnitOverWriteData loadout, JSON_UnitOverWriteData other, Part part)
    {
        if (loadout.unit_iid == 0) return;
        if (part == Part.Artifacts) loadout.artifacts = [.. loadout.artifacts.Select(id => other.artifacts.Contains(id) ? 0 : id)];
        if (part == Part.Runes) loadout.runes = [.. loadout.runes.Select(id => other.runes.Contains(id) ? 0 : id)];
        if (part == Part.Cards) loadout.concept_cards = [.. loadout.concept_cards.Select(card => Array.Exists(other.concept_cards, worn => worn.iid == card.iid) ? new() : card)];
    }
}
