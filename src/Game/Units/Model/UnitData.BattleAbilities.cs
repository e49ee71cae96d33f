namespace VIDA;

// The abilities and skills that the unit takes into battle, from all that it wears.
public partial class UnitData
{
    private readonly List<AbilityData> mBattleAbilitys = new(MAX_USED_ABILITY);
    private readonly List<SkillData> mBattleSkills = new(MAX_USED_ABILITY);

    public List<AbilityData> BattleAbilitys => mBattleAbilitys;
    public List<SkillData> BattleSkills => mBattleSkills;

    public void UpdateUnitBattleAbilityAll() => UpdateUnitBattleAbilityAll(mJobIndex);

    public void UpdateUnitBattleAbilityAll(int jobIndex)
    {
        foreach (var ability in mBattleAbilitys) ability.ResetDeriveAbility();
        mBattleAbilitys.Clear();
        mBattleSkills.Clear();
        if (GetJobData(jobIndex) is { } job)
        {
            foreach (var iid in job.AbilitySlots)
            {
                if (GetAbilityData(iid) is { } ability && !mBattleAbilitys.Contains(ability))
                    AddAbility(mBattleAbilitys, mBattleSkills, ability);
            }
            AddBattleAbilityArtifacts(mBattleAbilitys, mBattleSkills, jobIndex);
            AddBattleAbilitySkin(mBattleAbilitys, mBattleSkills, jobIndex);
        }
        AddBattleAbilityConceptCard(mBattleAbilitys, mBattleSkills, jobIndex);
        AddBattleAbilityOther(mBattleAbilitys, mBattleSkills);
        AddBattleAbilityTobira(mBattleAbilitys, mBattleSkills, false);
        AddBattleAbilityTruthEquipment(mBattleAbilitys, mBattleSkills, false);
        RefrectionSkillAndAbility(mBattleAbilitys, mBattleSkills, jobIndex);
    }

    /// <summary>Gives a unit that another one turned into the abilities of what it wears, on top of those it has.</summary>
    public void AddUnitBattleAbilityTransform()
    {
        AddBattleAbilityArtifacts(mBattleAbilitys, mBattleSkills, mJobIndex);
        AddBattleAbilitySkin(mBattleAbilitys, mBattleSkills, mJobIndex);
        AddBattleAbilityConceptCard(mBattleAbilitys, mBattleSkills, mJobIndex);
        AddBattleAbilityTobira(mBattleAbilitys, mBattleSkills, true);
        AddBattleAbilityTruthEquipment(mBattleAbilitys, mBattleSkills, false);
        RefrectionSkillAndAbility(mBattleAbilitys, mBattleSkills, mJobIndex);
    }

    public void AddBattleAbilityArtifacts(List<AbilityData> ability_list, List<SkillData> skill_list, int jobIndex)
    {
        if (GetJobData(jobIndex) is not { } job) return;
        for (var slot = 0; slot < job.Artifacts.Length; slot++)
        {
            if (job.Artifacts[slot] == 0 || job.ArtifactDatas[slot] is not { } artifact) continue;
            foreach (var ability in artifact.LearningAbilities ?? [])
            {
                if (ability_list.Contains(ability) || !ability.CheckEnableUseAbility(this, jobIndex)) continue;
                if (!ability.IsPvp || IsVersus) AddAbility(ability_list, skill_list, ability);
            }
            AddInspiration(artifact);
        }

        // An inspiration that brings nothing new stays away.
        void AddInspiration(ArtifactData artifact)
        {
            if (!artifact.IsInspiration() || artifact.GetCurrentInspirationSkillData()?.AbilityData is not { } ability) return;
            if (ability_list.Contains(ability) || !ability.CheckEnableUseAbility(this, jobIndex)) return;
            var count = skill_list.Count;
            AddSkills(skill_list, ability);
            if (skill_list.Count > count) ability_list.Add(ability);
        }
    }

    public void AddBattleAbilitySkin(List<AbilityData> ability_list, List<SkillData> skill_list, int jobIndex)
    {
        if (GetJobData(jobIndex) is not { } job || string.IsNullOrEmpty(job.SelectedSkin)) return;
        foreach (var ability in job.GetSelectedSkinData()?.LearningAbilities ?? [])
        {
            if (ability.CheckEnableUseAbility(this, jobIndex)) AddAbility(ability_list, skill_list, ability);
        }
    }

    public void AddBattleAbilityConceptCard(List<AbilityData> ability_list, List<SkillData> skill_list, int jobIndex)
    {
        if (GetJobData(jobIndex) is not { } job) return;
        foreach (var card in ConceptCards.OfType<ConceptCardData>())
        {
            foreach (var effect in card.GetEnableEquipEffects(this, job))
            {
                if (effect.Ability is not { } ability || ability_list.Exists(a => a.AbilityID == ability.AbilityID)) continue;
                ability_list.Add(ability);
                foreach (var skill in ability.Skills ?? [])
                {
                    if (!skill_list.Exists(s => s.SkillID == skill.SkillID)) skill_list.Add(skill);
                }
            }
        }
    }

    public void AddBattleAbilityOther(List<AbilityData> ability_list, List<SkillData> skill_list)
    {
        foreach (var ability in new[] { mMasterAbility, mCollaboAbility, mMapEffectAbility }.OfType<AbilityData>())
            AddAbility(ability_list, skill_list, ability);
    }

    /// <param name="transform">Leaves out support abilities, which a transformed unit does not take over.</param>
    public void AddBattleAbilityTobira(List<AbilityData> ability_list, List<SkillData> skill_list, bool transform)
    {
        foreach (var ability in mTobiraMasterAbilitys)
        {
            if (ability_list.Contains(ability) || (transform && ability.SlotType == EAbilitySlot.Support)) continue;
            AddAbility(ability_list, skill_list, ability);
        }
    }

    public void AddBattleAbilityTruthEquipment(List<AbilityData> ability_list, List<SkillData>? skill_list, bool transform)
    {
        foreach (var ability in mTruthEquipmentData?.LearnedAbility ?? [])
        {
            if (ability_list.Exists(a => a.AbilityID == ability.AbilityID)) continue;
            ability_list.Add(ability);
            if (skill_list != null) AddSkills(skill_list, ability);
        }
    }

    private static void AddAbility(List<AbilityData> abilities, List<SkillData> skills, AbilityData ability)
    {
        if (!abilities.Contains(ability)) abilities.Add(ability);
        AddSkills(skills, ability);
    }

    private static void AddSkills(List<SkillData> skills, AbilityData ability)
    {
        foreach (var skill in ability.Skills ?? [])
        {
            if (!skills.Contains(skill)) skills.Add(skill);
        }
    }
}
