/*
 * Keeps the inspiration skills of an artifact and works out what its materials would add to them.
 * The whole set is read along with the artifact's record, and single skills are later merged in or
 * removed by UniqueID. Until either has happened the list is null, which the lookups answer with
 * null.
 */
namespace VIDA;

// Extra abilities that a fully grown artifact can carry.
public partial class ArtifactData
{
    private int mInspirationSkillSlotNum;
    private List<InspirationSkillData>? mInspirationSkillList;

    public int InspirationSkillSlotNum => mInspirationSkillSlotNum;
    public List<InspirationSkillData>? InspirationSkillList => mInspirationSkillList;

    /// <summary>
    /// Rarity counts from 0, so at least 4 is needed, together with the level cap of the present
    /// rarity. A rise to a rarity with a higher cap therefore ends this state until the level
    /// catches up.
    /// </summary>
    public bool IsInspiration() =>
        !string.IsNullOrEmpty(mArtifactParam?.insp_skill) && mRarity > 3 && mRarityParam != null && mLv >= mRarityParam.ArtifactLvCap;

    public void DeserializeInspSkill(Json_InspirationSkill json)
    {
        var skill = new InspirationSkillData();
        if (!skill.Deserialize(json)) return;
        mInspirationSkillList ??= [];
        // A known id is replaced at its old position, so an updated skill is not listed twice. A
        // record that can't be read has already returned and changes nothing.
        var index = mInspirationSkillList.FindIndex(s => s.UniqueID == skill.UniqueID);
        if (index < 0) mInspirationSkillList.Add(skill);
        else mInspirationSkillList[index] = skill;
    }

    public void RemoveInspSkill(long iid)
    {
        if (mInspirationSkillList?.Find(s => s.UniqueID == iid) is { } skill) mInspirationSkillList.Remove(skill);
    }

    /// <summary>Whether something with this origin can raise one of the inspiration skills.</summary>
    public bool UsableInspirationSkillLvUp(ArtifactParam? artifact, AbilityParam? ability) => IsInspiration()
        && (mInspirationSkillList?.Exists(s => s.AbilityData?.Param == ability) == true
            || (artifact != null && artifact == mArtifactParam && artifact.insp_lv_bonus > 0));

    public InspirationSkillData? GetCurrentInspirationSkillData() => mInspirationSkillList?.Find(s => s.IsSet);

    public InspirationSkillData? GetInspirationSkillDataBySlot(int slot) => mInspirationSkillList?.Find(s => s.Slot == slot);

    /// <summary>-1 when all are open.</summary>
    public int GetNextOpenInspSlot() =>
        mInspirationSkillSlotNum + 1 > Master.GetInspSkillMaxOpenCount() ? -1 : mInspirationSkillSlotNum + 1;

    /// <summary>The levels that an artifact gives as material.</summary>
    public int GetInspLvUpCount(InspSkillParam baseSkill, ArtifactData material) =>
        (material.mArtifactParam?.iname == mArtifactParam?.iname ? material.mArtifactParam?.insp_lv_bonus ?? 0 : 0)
        + (material.mInspirationSkillList ?? []).Where(s => s.InspSkillParam.SkillID == baseSkill.SkillID).Sum(s => s.Lv);

    /// <summary>
    /// A copy of this artifact with a bonus of 2 that carries the base skill at level 3 adds 5. A
    /// different artifact without that skill adds 0.
    /// </summary>
    public int GetTotalInspLvUpCount(InspSkillParam baseSkill, List<ArtifactData> materials) =>
        materials.Sum(material => GetInspLvUpCount(baseSkill, material));

    /// <summary>The weakest materials first; copies of the artifact itself come last.</summary>
    public List<ArtifactData> InspMaterialListSort(InspSkillParam? baseSkill, List<ArtifactData> materials) => baseSkill == null
        ? [.. materials]
        : [.. materials.OrderBy(m => m.mArtifactParam?.iname == mArtifactParam?.iname).ThenBy(m => GetInspLvUpCount(baseSkill, m))];

    private void ReadInspirations(Json_Artifact json)
    {
        mInspirationSkillSlotNum = json.inspiration_skill_slots;
        // A new list drops skills that the record no longer has, and leaves a list handed out
        // earlier as it was.
        mInspirationSkillList = [];
        foreach (var source in json.inspiration_skills ?? [])
        {
            var skill = new InspirationSkillData();
            if (skill.Deserialize(source)) mInspirationSkillList.Add(skill);
        }
    }
}
