/*
 * Edits the loadouts in Player.PartyOverWriteDatas, found by party type and unit id.
 * CreateTempParty makes a temporary party, CopyTempParty fills it from units, the setters and
 * removers change it, and DestroyTempParty drops it. Setting artifacts, runes or cards also
 * empties the slots of other units that held them, while RemoveTempDoubles works the other way and
 * strips the unit itself. Slots are emptied in place, so the rest never move.
 */
namespace VIDA;

// Changes to loadouts after the server accepted them. An item is in one loadout of a type at most.
public static partial class UnitOverWriteUtility
{
    /// <summary>Adds an empty party that exists only here.</summary>
    public static void CreateTempParty(eOverWritePartyType type, int slot_num)
    {
        var store = Player.PartyOverWriteDatas!;
        // A party that is already there is kept with its contents, whatever slot_num says.
        if (store.ContainsKey(type)) return;
        var party = new PartyOverWrite();
        // party_no stays 0, the number by which CopyTempParty finds the party. Each slot gets a
        // blank loadout, so slot_num decides how many units can be copied in later.
        party.Deserialize(new JSON_PartyOverWrite
        {
            ptype = OverWritePartyType2String(type),
            unit_ow = [.. Enumerable.Range(0, slot_num).Select(_ => new JSON_UnitOverWriteData())],
        });
        store[type] = [party];
    }

    /// <summary>
    /// Removes the type's whole entry, so CreateTempParty can start afresh.
    /// </summary>
    public static void DestroyTempParty(eOverWritePartyType type) => Player.PartyOverWriteDatas!.Remove(type);

    /// <summary>Takes the loadouts of units as they stand.</summary>
    public static void CopyTempParty(eOverWritePartyType type, UnitData?[] units)
    {
        if (PartiesOf(type).Find(party => party.PartyNo == 0)?.Units is not { } loadouts) return;
        // The loadouts set the count, so units must be at least as long, and extra units are
        // ignored: with 3 loadouts and 5 units, the last two are left out.
        for (var i = 0; i < loadouts.Length; i++)
        {
            if (units[i] is not { } unit)
            {
                loadouts[i] = null;
                continue;
            }
            // A slot that an earlier copy set to null needs a new loadout; otherwise the present
            // one is overwritten.
            var loadout = loadouts[i] ??= new UnitOverWriteData();
            loadout.UniqueID = unit.UniqueID;
            loadout.JobUniqueID = unit.CurrentJob?.UniqueID ?? 0;
            loadout.Abilities = [.. unit.CurrentJob?.AbilitySlots ?? []];
            loadout.Artifacts = [.. unit.CurrentJob?.Artifacts ?? []]; // copies, or taking something off here would undress the unit itself
            loadout.ConceptCards = [.. unit.ConceptCards ?? []];
            loadout.Runes = unit.CreateRuneIds();
            loadout.LeaderSkillIsConceptCard = unit.IsEquipConceptLeaderSkill();
            // This object is shared with the unit, which is why EditGvGTempPartyInvalidSkill puts
            // a new one in its place instead of changing it.
            loadout.InvalidSkill = unit.InvalidSkill;
        }
    }

    public static void SetTempJob(eOverWritePartyType type, long unit_iid, long job_iid)
    {
        foreach (var loadout in LoadoutsOf(type, unit_iid)) loadout.JobUniqueID = job_iid;
    }

    public static void SetTempAblity(eOverWritePartyType type, long unit_iid, long[] abilities)
    {
        foreach (var loadout in LoadoutsOf(type, unit_iid)) loadout.Abilities = abilities;
    }

    public static void SetTempLeaderSkill(eOverWritePartyType type, long unit_iid, bool is_concept_card)
    {
        foreach (var loadout in LoadoutsOf(type, unit_iid)) loadout.LeaderSkillIsConceptCard = is_concept_card;
    }

    public static void SetTempArtifact(eOverWritePartyType type, long unit_iid, long[] artifacts)
    {
        foreach (var loadout in LoadoutsOf(type))
        {
            // The unit gets the array itself, and other units lose what is in it. If unit 1 takes
            // 7, 0, then unit 2's 7, 9 becomes 0, 9; the 0 in the list only matches slots that are
            // empty anyway.
            if (loadout.UniqueID == unit_iid) loadout.Artifacts = artifacts;
            else Empty(loadout.Artifacts, artifacts);
        }
    }

    public static void SetTempRune(eOverWritePartyType type, long unit_iid, BindRuneData?[]? runes)
    {
        if (runes == null) return;
        // An empty rune slot becomes 0, so that the ids keep their slots.
        long[] ids = [.. runes.Select(rune => rune?.iid ?? 0)];
        foreach (var loadout in LoadoutsOf(type))
        {
            if (loadout.UniqueID == unit_iid) loadout.Runes = ids;
            else Empty(loadout.Runes, ids);
        }
    }

    /// <summary>With another main card, the leader skill is the unit's own again.</summary>
    public static void SetTempConceptCard(eOverWritePartyType type, long unit_iid, long[]? card_iids)
    {
        // Null means no change, whereas an empty array takes the unit's cards off.
        if (card_iids == null) return;
        ConceptCardData?[] cards = [.. card_iids.Select(iid => iid == 0 ? null : Player.FindConceptCardByUniqueID(iid))];
        foreach (var loadout in LoadoutsOf(type))
        {
            if (loadout.UniqueID != unit_iid)
            {
                Empty(loadout.ConceptCards, card_iids);
                continue;
            }
            // Must come before the new cards are stored, as it compares the old first slot with
            // the new one. Going from 5, 8 to 5, 9 keeps the leader skill setting; going to 8, 5
            // resets it.
            if (cards.Length > 0 && loadout.ConceptCards is { Length: > 0 } held && held[0]?.UniqueID != cards[0]?.UniqueID)
                SetTempLeaderSkill(type, unit_iid, false);
            loadout.ConceptCards = cards;
        }
    }

    public static void RemoveTempArtifact(eOverWritePartyType type, long unit_iid, long artifact_iid)
    {
        foreach (var loadout in LoadoutsOf(type, unit_iid)) Empty(loadout.Artifacts, artifact_iid);
    }

    public static void RemoveTempConceptCard(eOverWritePartyType type, long unit_iid, long card_iid)
    {
        foreach (var loadout in LoadoutsOf(type, unit_iid)) Empty(loadout.ConceptCards, card_iid);
    }

    public static void RemoveTempRune(eOverWritePartyType type, long unit_iid, long rune_iid)
    {
        foreach (var loadout in LoadoutsOf(type, unit_iid)) Empty(loadout.Runes, rune_iid);
    }

    /// <summary>Takes off a unit what others wear in the same kind of party. Says whether there were artifacts, cards or runes among it.</summary>
    public static (bool Artifacts, bool Cards, bool Runes) RemoveTempDoubles(eOverWritePartyType type, long unit_iid)
    {
        // Made a list because Doubles searches it again for each id.
        var others = LoadoutsOf(type).Where(other => other.UniqueID != unit_iid).ToList();
        // Only the unit's first loadout is compared and stripped; without one, all three answers
        // are false.
        if (LoadoutsOf(type, unit_iid).FirstOrDefault() is not { } own) return default;
        // Own 4, 0, 6 against another's 6, 0 finds just 6, since Holds turns 0 down, and the slots
        // end as 4, 0, 0. The doubles are gathered before anything is emptied and also decide the
        // answer.
        long[] artifacts = Doubles(own.Artifacts, static other => other.Artifacts), runes = Doubles(own.Runes, static other => other.Runes);
        long[] cards = Doubles(IdsOf(own), IdsOf);
        Empty(own.Artifacts, artifacts);
        Empty(own.ConceptCards, cards);
        Empty(own.Runes, runes);
        return (artifacts.Length > 0, cards.Length > 0, runes.Length > 0);

        long[] Doubles(long[]? ids, Func<UnitOverWriteData, long[]?> wornBy) => [.. (ids ?? []).Where(id => others.Exists(other => Holds(wornBy(other), id)))];

        static long[] IdsOf(UnitOverWriteData loadout) => [.. (loadout.ConceptCards ?? []).Select(static card => card?.UniqueID ?? 0)];
    }

    private static IEnumerable<UnitOverWriteData> LoadoutsOf(eOverWritePartyType type, long unit_iid) =>
        LoadoutsOf(type).Where(loadout => loadout.UniqueID == unit_iid);

    private static void Empty(long[]? slots, params long[] ids)
    {
        // With null slots the comparison is false, so the loop doesn't run and callers needn't
        // check.
        for (var i = 0; i < slots?.Length; i++)
        {
            if (ids.Contains(slots[i])) slots[i] = 0;
        }
    }

    private static void Empty(ConceptCardData?[]? slots, params long[] ids)
    {
        for (var i = 0; i < slots?.Length; i++)
        {
            // Cards without an id of their own are passed over, so a 0 among the ids removes
            // nothing.
            if (slots[i] is { UniqueID: not 0 } card && ids.Contains(card.UniqueID)) slots[i] = null;
        }
    }
}
