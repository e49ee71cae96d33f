/*
 * Decides whether a skill is on the player's list of exclusions for a kind of battle.
 * IsInvalidSkill turns the skill into a name through CheckMasterAbilityType and looks for that
 * name among the entries that Of picks for the quest type. The name is the skill's ID or, if it
 * comes from a card or weapon, the name of an EMasterAbilityType member.
 */
namespace VIDA;

/// <summary>Which skills the machine must leave alone.</summary>
public partial class InvalidSkillData
{
    /// <summary>
    /// The place in this array is the place of the weapon in the sorted list. The texts are the
    /// enum's member names, so after renaming a member, entries with the old name would no longer
    /// match.
    /// </summary>
    private static readonly string[] ArtifactAbilities =
        [nameof(EMasterAbilityType.ARTIFACT1_ABILITY), nameof(EMasterAbilityType.ARTIFACT2_ABILITY), nameof(EMasterAbilityType.ARTIFACT3_ABILITY)];

    /// <summary>
    /// Arena battles take entries of both duel types, while each quest type not named here falls
    /// back to COMMON.
    /// </summary>
    public static EInvalidSkillApplyType[] GetInvalidSkillApplyType(QuestTypes quest_type) => quest_type switch
    {
        QuestTypes.Arena => [EInvalidSkillApplyType.DUEL, EInvalidSkillApplyType.DUEL_DEF],
        QuestTypes.GvG => [EInvalidSkillApplyType.GvG],
        _ => [EInvalidSkillApplyType.COMMON],
    };

    /// <summary>Whether the player wants the exclusions to count in such battles.</summary>
    public bool IsEnableInvalidSkillSetting(QuestTypes quest_type) => Of(quest_type).Any(static skill =>
        skill.mSkilIname == SYS_USE_INVALIDSKILL_KEY && skill.mItemType == EInvalidSkillType.SETTING);

    public bool IsInvalidSkill(Unit? unit, SkillData? skill, long job_iid, QuestTypes quest_type)
    {
        if (unit is null || skill is null || InvalidSkillsIsNullOrEmpty) return false;
        string name = CheckMasterAbilityType(unit, skill);
        // An entry of type SKILL counts in every job, while the others count only in the job they
        // were made for: a card excluded for job 7 is still used in job 8.
        return Of(quest_type).Any(entry => entry.mSkilIname == name && (entry.mItemType == EInvalidSkillType.SKILL || entry.mJobIid == job_iid));
    }

    /// <summary>The name by which the player's choice knows a skill: its own, or that of the card or weapon it comes from.</summary>
    public static string CheckMasterAbilityType(Unit unit, SkillData? skill)
    {
        if (skill?.SkillID is not { } id) return "";
        // The skill goes by its own ID if the unit has no current job, if its ability is not of
        // the "none" category, or if it was added to the unit. Only the rest are traced to a card
        // or weapon.
        if (unit.UnitData is not { CurrentJob: { } job } data || skill.OwnerAbiliy is not { IsNoneCategory: true } || unit.IsAddedSkill(id)) return id;
        foreach (var card in data.ConceptCards)
        {
            // An empty slot or a card without effects makes the left side null, which is not true,
            // so the loop goes on. The first card with an active ability that holds the skill
            // decides the name.
            if (card?.GetEnableEquipEffects(data, job).Exists(effect => effect.Ability is { AbilityType: EAbilityType.Active } ability && Has(ability)) != true) continue;
            return card.IsEquipedMainSlot ? nameof(EMasterAbilityType.MAIN_CONCEPTCARD_ABILITY) : nameof(EMasterAbilityType.SUB_CONCEPTCARD_ABILITY);
        }
        var artifacts = UnitData.GetSortedArtifactDatas(job.ArtifactDatas);
        // The smaller length bounds the loop, so neither a short list of weapons nor one longer
        // than the three names runs past an end.
        for (int i = 0; i < Math.Min(artifacts.Length, ArtifactAbilities.Length); i++)
        {
            if (artifacts[i] is not { } artifact) continue;
            // A weapon can bring a skill in two ways, by inspiration or by learning. Learnt ones
            // count only with the timing Used.
            if (artifact.InspirationSkillList?.Exists(inspired => inspired.IsIncludeSkill(skill)) == true ||
                artifact.GetAllLearningSkills(data, data.JobIndex)?.Exists(learnt => learnt.SkillID == id && learnt.Timing == ESkillTiming.Used) == true)
                return ArtifactAbilities[i];
        }
        // Neither card nor weapon has the skill, so all such skills share this one name and are
        // excluded together.
        return nameof(EMasterAbilityType.OTHER_ABILITY);

        bool Has(AbilityData ability) => ability.Skills?.Exists(other => other.SkillID == skill.SkillID) == true;
    }

    /// <summary>
    /// The types are worked out once, before the filter runs over the entries.
    /// </summary>
    private IEnumerable<InvalidSkill> Of(QuestTypes quest_type)
    {
        var types = GetInvalidSkillApplyType(quest_type);
        return mInvalidSkills.Where(skill => types.Contains(skill.mApplyType));
    }
}
