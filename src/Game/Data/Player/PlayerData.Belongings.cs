/*
 * Keeps the player's artifacts, concept cards, materials and runes, together with counts derived
 * from them and the links to the units that wear them. Units name what they wear by unique ID, and
 * the methods here look these numbers up in the lists, or search the units for a number to find an
 * owner. Lists and counts are separate, so a change must go through the methods that update both,
 * or be followed by a recount. Runes are marked dirty when new ones come in, and until they are
 * fetched a mask from the server stands in for the list.
 */
namespace VIDA;

// Artifacts, cards and runes, and the units that wear them.
public partial class PlayerData
{
    private readonly List<ArtifactData> mArtifacts = [];
    /// <summary>
    /// Counts by artifact name and then by rarity. AddArtifact and RemoveArtifact keep it in step
    /// with mArtifacts; a change made directly through the Artifacts list bypasses it.
    /// </summary>
    private readonly Dictionary<string, Dictionary<int, int>> mArtifactsNumByRarity = new();
    private readonly List<ConceptCardData> mConceptCards = [];
    /// <summary>
    /// Counts by card name. It does not follow changes of mConceptCards by itself;
    /// UpdateConceptCardNum has to be called after them.
    /// </summary>
    private readonly Dictionary<string, int> mConceptCardNum = new();
    private readonly List<SkinConceptCardData> mSkinConceptCards = [];
    private readonly List<ConceptCardMaterialData> mConceptCardExpMaterials = [];
    private readonly List<ConceptCardMaterialData> mConceptCardTrustMaterials = [];
    private readonly Dictionary<long, RuneData> mRunes = new();
    private readonly List<RuneEnforceGaugeData> mRuneEnforceGauge = [];
    private short mRuneStorage;
    private short mRuneStorageUsed;
    /// <summary>
    /// A bit mask of places: bit n is set if a spare rune fits place n. It is consulted only while
    /// the rune list is marked dirty.
    /// </summary>
    private int mSpareRunePlaces;

    public List<ArtifactData> Artifacts => mArtifacts;
    public int ArtifactNum => mArtifacts.Count;
    public int ArtifactCap => Fix.ArtifactBoxCap;
    public List<ConceptCardData> ConceptCards => mConceptCards;
    public int ConceptCardNum => mConceptCards.Count;
    public int ConceptCardCap => Fix.CardMax;
    public List<ConceptCardMaterialData> ConceptCardExpMaterials => mConceptCardExpMaterials;
    public List<ConceptCardMaterialData> ConceptCardTrustMaterials => mConceptCardTrustMaterials;
    public List<SkinConceptCardData> SkinConceptCards => mSkinConceptCards;
    public Dictionary<long, RuneData> Runes => mRunes;
    public short CurrentRuneStorageSize => mRuneStorage;
    public short CurrentRuneStorageUsed => mRuneStorageUsed;
    public bool IsRuneStorageFull => mRuneStorageUsed > mRuneStorage;
    public List<RuneEnforceGaugeData> GetRuneEnforceGauge() => mRuneEnforceGauge;

    public short GetRuneStrage() => mRuneStorage;

    public ArtifactData? FindArtifactByUniqueID(long iid) => mArtifacts.Find(artifact => artifact.UniqueID == iid);

    public List<ArtifactData> FindArtifactsByIDs(HashSet<string> ids) => mArtifacts.FindAll(artifact => ids.Contains(artifact.ArtifactParam!.iname));

    public List<ArtifactData> FindArtifactsByArtifactID(string iname) => mArtifacts.FindAll(artifact => artifact.ArtifactParam?.iname == iname);

    /// <summary>What can be spent to raise an inspired skill of this artifact.</summary>
    public List<ArtifactData> GetInspirationSkillLvUpArtifacts(ArtifactData? source, InspirationSkillData skill)
    {
        if (source == null) return [];
        // The artifact cannot be its own material, so its unique ID is ruled out before the skill
        // is compared.
        var materials = mArtifacts.FindAll(artifact => artifact.UniqueID != source.UniqueID &&
            artifact.UsableInspirationSkillLvUp(source.ArtifactParam, skill.AbilityData?.Param));
        return materials.Count > 0 ? source.InspMaterialListSort(skill.InspSkillParam, materials) : [];
    }

    public void AddArtifact(ArtifactData item)
    {
        mArtifacts.Add(item);
        AddArtifaceNumByRarity(item);
    }

    public void RemoveArtifact(ArtifactData item)
    {
        // The count goes down only if the list really held the artifact, so removing it twice does
        // not lower the count twice.
        if (mArtifacts.Remove(item)) RemoveArtifactNumByRarity(item);
    }

    public void RemoveArtifactByUniqueID(long iid)
    {
        if (FindArtifactByUniqueID(iid) is { } artifact) RemoveArtifact(artifact);
    }

    public void ResetArtifacts() => ClearArtifacts();

    public void ClearArtifacts()
    {
        mArtifacts.Clear();
        mArtifactsNumByRarity.Clear();
    }

    public void OfflineSellArtifacts(ArtifactData[] artifacts)
    {
        foreach (var artifact in artifacts)
        {
            RemoveArtifact(artifact);
            GainGold(artifact.ArtifactParam!.sell);
        }
    }

    /// <summary>
    /// Counts under the rarity that the artifact has at this moment. If its rarity is to change,
    /// take it out of the counts before and add it again after, or the old rarity keeps one too
    /// many.
    /// </summary>
    public void AddArtifaceNumByRarity(ArtifactData item)
    {
        string iname = item.ArtifactParam!.iname;
        if (!mArtifactsNumByRarity.TryGetValue(iname, out var counts)) mArtifactsNumByRarity[iname] = counts = [];
        counts[item.Rarity] = counts.GetValueOrDefault(item.Rarity) + 1;
    }

    public void RemoveArtifactNumByRarity(ArtifactData item)
    {
        if (!mArtifactsNumByRarity.TryGetValue(item.ArtifactParam!.iname, out var counts)) return;
        int left = counts.GetValueOrDefault(item.Rarity) - 1;
        // Zero entries are removed, so no count goes below 1: 2 becomes 1 and stays, 1 becomes 0
        // and goes, and an unknown rarity gives -1 and leaves no entry.
        if (left > 0) counts[item.Rarity] = left;
        else counts.Remove(item.Rarity);
    }

    /// <summary>
    /// Zero for an empty name, an unknown artifact or a rarity that the player lacks.
    /// </summary>
    public int GetArtifactNumByRarity(string? iname, int rarity) =>
        string.IsNullOrEmpty(iname) ? 0 : mArtifactsNumByRarity.GetValueOrDefault(iname)?.GetValueOrDefault(rarity) ?? 0;

    /// <summary>Who wears the artifact, and in which job. Parties that keep their own equipment can count too.</summary>
    public bool FindOwner(ArtifactData arti, out UnitData? unit, out JobData? job, bool includeOverWrite = false)
    {
        (unit, job) = (null, null);
        if (arti.UniqueID == 0) return false; // the player doesn’t have it, and empty places bear that number
        bool apart = UnitOverWriteUtility.IsNeedOverWrite(GlobalVars.OverWritePartyType);
        // With includeOverWrite the units are searched first and the separate parties only if
        // nobody there wears it. Without it only one place is searched: the party in use if it
        // keeps its own equipment, otherwise the units.
        if (includeOverWrite || !apart)
        {
            // Looks through every job of a unit, not just the current one, so the job returned may
            // be one that the unit is not in now.
            job = (mUnits ?? []).SelectMany(owner => owner.Jobs ?? []).FirstOrDefault(job => job?.Artifacts.Contains(arti.UniqueID) == true);
            unit = job?.Owner;
            if (unit != null || !includeOverWrite) return unit != null;
        }
        unit = includeOverWrite
            ? UnitOverWriteUtility.GetOwner(arti)
            : UnitOverWriteUtility.GetOwner(arti, GlobalVars.OverWritePartyType);
        // An owner found in a separate party is given with its current job, not with a job that
        // was searched for the artifact.
        job = unit?.CurrentJob;
        return unit != null;
    }

    /// <summary>Puts the artifacts that the player owns now into the slots that name them.</summary>
    public void UpdateArtifactOwner()
    {
        var jobs = (mUnits ?? []).SelectMany(unit => unit.Jobs ?? []).OfType<JobData>();
        // The numbers in job.Artifacts are the truth and the objects are filled in from them.
        // Clearing first leaves no old object in a slot whose number is 0, since the loop below
        // skips those.
        foreach (var job in jobs) Array.Clear(job.ArtifactDatas);
        foreach (var unit in mUnits ?? [])
        {
            for (int i = 0; i < (unit.Jobs?.Length ?? 0); i++)
            {
                if (unit.Jobs![i] is not { } job) continue;
                // A number that the player no longer owns puts null into the slot. The last
                // argument is true only for the unit's current job.
                for (int slot = 0; slot < job.Artifacts.Length; slot++)
                    if (job.Artifacts[slot] != 0)
                        unit.SetEquipArtifactData(i, slot, FindArtifactByUniqueID(job.Artifacts[slot]), i == unit.JobIndex);
            }
            // Runs after all jobs of the unit are filled, so that the current job is updated with
            // its new artifacts.
            unit.UpdateArtifact(unit.JobIndex, true, false);
        }
    }

    public ConceptCardData? FindConceptCardByUniqueID(long iid) => mConceptCards.Find(card => card.UniqueID == iid);

    public void RemoveConceptCardData(long[] iids)
    {
        mConceptCards.RemoveAll(card => iids.Contains(card.UniqueID));
        // The card must leave the units as well as the list, or they would go on wearing one that
        // is gone. The recount follows once the list is final.
        foreach (long iid in iids) PutCard(iid, null);
        UpdateConceptCardNum();
    }

    public void UpdateConceptCardNum() => UpdateConceptCardNum([.. mConceptCards.Select(card => card.Param.iname)]);

    public void UpdateConceptCardNum(string[] inames)
    {
        // Names that are not given fall back to 0, since the old counts are thrown away. For "a",
        // "b", "a" the result is 2 for a and 1 for b.
        mConceptCardNum.Clear();
        foreach (string iname in inames) mConceptCardNum[iname] = mConceptCardNum.GetValueOrDefault(iname) + 1;
    }

    public int GetConceptCardNum(string iname) => mConceptCardNum.GetValueOrDefault(iname);

    /// <summary>
    /// Sets a single count without touching the list; the next UpdateConceptCardNum replaces it.
    /// </summary>
    public void SetConceptCardNum(string iname, int value) => mConceptCardNum[iname] = value;

    public int GetConceptCardMaterialNum(string iname) => FindMaterial(iname)?.Num ?? 0;

    /// <summary>
    /// Gives -1 if the player has none of this material, where the amount above gives 0.
    /// </summary>
    public long GetConceptCardMaterialUniqueID(string iname) => FindMaterial(iname)?.UniqueID ?? -1;

    /// <summary>
    /// Counts the kinds of material held, not their amounts: one entry with Num 50 counts as 1.
    /// </summary>
    public int GetEnhanceConceptCardMaterial() => mConceptCardExpMaterials.Count + mConceptCardTrustMaterials.Count;

    public bool IsHaveConceptCardExpMaterial() => mConceptCardExpMaterials.Exists(material => material.Num > 0);

    public bool IsHaveConceptCardTrustMaterial() => mConceptCardTrustMaterials.Exists(material => material.Num > 0);

    /// <summary>What is left of the materials after some were spent.</summary>
    public void OverWriteConceptCardMaterials(JSON_ConceptCardMaterial[] materials)
    {
        foreach (var json in materials)
        {
            if (FindMaterial(json.iname) is not { } material) continue;
            // The server sends the amount that is left, not the difference: of 10 with 3 spent it
            // sends 7. Materials that the player doesn't hold are skipped above and not added.
            material.Num = json.num;
            // A used-up material leaves its list, so that the number of entries stays right.
            if (json.num == 0) MaterialsOf(material.Param?.type)?.Remove(material);
        }
    }

    /// <summary>
    /// Only units named in the answer are handled, and their cards are read from the player's own
    /// unit data, so that data must be updated first. Null counts as no units.
    /// </summary>
    public void UpdateConceptCardEquipedSlots(Json_Unit[]? units)
    {
        foreach (var json in units ?? [])
            if (json is { iid: not 0 } && FindUnitDataByUniqueID(json.iid) is { } unit) TellCardsTheirSlot(unit);
    }

    public void UpdateConceptCardEquipedSlotsAllUnit()
    {
        foreach (var unit in mUnits ?? []) TellCardsTheirSlot(unit);
    }

    /// <summary>
    /// Compares with the number in GlobalVars, not with the list. With a cap of 100 and 98 held, 2
    /// more fit and 3 do not.
    /// </summary>
    public bool CheckConceptCardCapacity(int addValue) => Fix.CardMax >= addValue + GlobalVars.ConceptCardNum;

    public void OnDirtyConceptCardData()
    {
        // Skin cards are marked along with the cards, so both are stale after a change.
        GlobalVars.IsDirtyConceptCardData.Set(true);
        GlobalVars.IsDirtySkinConceptCardData.Set(true);
    }

    public void OnDirtyRuneData() => GlobalVars.IsDirtyRuneData.Set(true);

    /// <summary>Runes came in: they are fetched anew, and the player has so many now.</summary>
    public void NoteRunes(int stored)
    {
        // From here on SpareRunePlaces answers with the server's mask, because mRunes does not
        // have the new runes yet.
        OnDirtyRuneData();
        SetRuneStorageUsedNum(stored);
    }

    /// <summary>The server tells at home for which places a rune lies in the box, since that is fetched only by those who open it.</summary>
    public void NoteSpareRunes(int places)
    {
        if (places == mSpareRunePlaces) return; // the town has just counted with them
        // Stored before the badges are requested, so that they are worked out with the new mask.
        mSpareRunePlaces = places;
        Hub.RequestUpdateBadges(GameManager.BadgeTypes.Unit);
    }

    /// <summary>Whether a rune lies in the box for one of the unit's empty places.</summary>
    public bool HasRuneFor(UnitData unit)
    {
        // One bit for each empty place: if places 0 and 2 are empty, the mask is 1 + 4 = 5. It has
        // a bit in common with the mask of spare runes exactly if one of them fits.
        int empty = Enumerable.Range(0, RuneSlotIndex.MaxCount).Where(place => unit.EquipRune(place) is null).Sum(static place => 1 << place);
        // The spare runes come last because finding them can mean walking through all units and
        // runes; a full, rented or locked unit is settled before that.
        return empty != 0 && !unit.IsRental && CheckUnlock(UnlockTargets.Rune) && (empty & SpareRunePlaces()) != 0;
    }

    private int SpareRunePlaces()
    {
        if (GlobalVars.IsDirtyRuneData) return mSpareRunePlaces;
        var worn = (mUnits ?? []).SelectMany(static unit => unit.EquipRunes).OfType<RuneData>().Select(static rune => rune.UniqueID).ToHashSet();
        // Joined by "or", as several spare runes may fit one place: slots 2, 2 and 3 give 4 | 4 |
        // 8 = 12, where a sum would give 16.
        return mRunes.Values.Where(rune => !worn.Contains(rune.UniqueID)).Aggregate(0, static (places, rune) => places | 1 << rune.Slot);
    }

    public RuneData? FindRuneByUniqueID(long iid) => mRunes.GetValueOrDefault(iid);

    public bool FindRuneOwner(RuneData? rune, out UnitData? unit)
    {
        // Compared by unique ID, so a unit that holds another object for the same rune is found
        // too. A null rune has no owner.
        unit = rune == null ? null : mUnits?.Find(owner => owner.EquipRunes.Any(worn => worn?.UniqueID == rune.UniqueID));
        return unit != null;
    }

    /// <summary>False if one of them wasn't there; the others go all the same.</summary>
    public bool RemoveRunes(long[] iids)
    {
        bool all = true;
        // "&=" still calls Remove after a miss, which "&&" would not. For 1, 2, 3 with 2 missing,
        // 1 and 3 are removed and the result is false.
        foreach (long iid in iids) all &= mRunes.Remove(iid);
        return all;
    }

    public void SetRuneStorageNum(int value) => SetStorage(ref mRuneStorage, value, "mRuneStorage の value のサイズがオーバーフローするよ");

    public void SetRuneStorageUsedNum(int value) => SetStorage(ref mRuneStorageUsed, value, "mRuneNum value のサイズがオーバーフローするよ");

    private static void SetStorage(ref short field, int value, string complaint)
    {
        // A value that is too large leaves the field as it was, because the cast would wrap
        // around: 40000 would become -25536.
        if (value < short.MaxValue) field = (short)value;
        else DebugUtility.LogError(complaint);
    }

    /// <summary>
    /// Other card types have no list here; callers take null as nothing held.
    /// </summary>
    private List<ConceptCardMaterialData>? MaterialsOf(eCardType? type) => type switch
    {
        eCardType.Enhance_exp => mConceptCardExpMaterials,
        eCardType.Enhance_trust => mConceptCardTrustMaterials,
        _ => null,
    };

    /// <summary>
    /// The master data tells the type, and only the list of that type is searched. An unknown name
    /// gives null.
    /// </summary>
    private ConceptCardMaterialData? FindMaterial(string iname) =>
        MaterialsOf(Master.GetConceptCardParam(iname)?.type)?.Find(material => material.IName == iname);

    /// <summary>Every unit that wears the card of this number gets this one, or none.</summary>
    private void PutCard(long iid, ConceptCardData? card)
    {
        // Slot 0 is a valid place, and a negative index means that the unit does not wear the
        // card.
        foreach (var unit in mUnits ?? [])
            if (unit.FindIndexOfConceptCard(iid) is >= 0 and var slot) unit.SetConceptCardByIndex(slot, card);
    }

    private void TellCardsTheirSlot(UnitData unit)
    {
        // The slot is told to the card in the player's list, found by unique ID, and not to the
        // unit's own reference. Empty slots and cards that the list lacks are passed over.
        for (int i = 0; i < unit.ConceptCards.Length; i++)
            if (unit.ConceptCards[i] is { UniqueID: not 0 } worn) FindConceptCardByUniqueID(worn.UniqueID)?.SetSlotIndex(i);
    }
}
