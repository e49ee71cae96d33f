namespace VIDA;

// The abilities that the unit has learned, and those placed in the slots of its jobs.
public partial class UnitData
{
    private readonly List<AbilityData> mLearnAbilitys = [];
    private AbilityData? mMasterAbility;
    private AbilityData? mCollaboAbility;
    private AbilityData? mMapEffectAbility;
    internal SkillData? mLeaderSkill;

    /// <summary>Those of the current job, then those that belong to the unit itself.</summary>
    public List<AbilityData> LearnAbilitys => mLearnAbilitys;

    public AbilityData? MasterAbility => mMasterAbility;
    public AbilityData? CollaboAbility => mCollaboAbility;
    public AbilityData? MapEffectAbility => mMapEffectAbility;
    public SkillData? LeaderSkill => mLeaderSkill;
    public SkillData? CurrentLeaderSkill => IsEquipConceptLeaderSkill() ? MainConceptCard!.LeaderSkill : mLeaderSkill;
    public long[]? CurrentAbilitySlots => CurrentJob?.AbilitySlots;

    public string? GetLeaderSkillIname(int rarity) => mUnitParam.leader_skills.ElementAtOrDefault(rarity);

    public AbilityData? GetAbilityData(long iid)
    {
        if (iid < 1) return null;
        return PresentJobs.SelectMany(job => job.LearnAbilitys).Where(ability => ability.IsValid())
            .Concat(OwnAbilities)
            .FirstOrDefault(ability => ability.UniqueID == iid);
    }

    public void UpdateUnitLearnAbilityAll() => UpdateUnitLearnAbilityAll(mJobIndex);

    public void UpdateUnitLearnAbilityAll(int jobIndex)
    {
        mLearnAbilitys.Clear();
        mLearnAbilitys.AddRange(LearnedIn(jobIndex));
    }

    public List<AbilityData> CreateLearnAbilitys() => CreateLearnAbilitys(mJobIndex);

    public List<AbilityData> CreateLearnAbilitys(int jobIndex) => [.. LearnedIn(jobIndex).Distinct()];

    /// <summary>Every ability that the unit has learned in any job.</summary>
    /// <param name="enableDerive">Puts derived abilities in the place of those they derive from.</param>
    /// <param name="truth_ignore_overwrite">Also lists what the truth equipment taught first and replaced later.</param>
    public List<AbilityData> GetAllLearnedAbilities(bool enableDerive = false, bool truth_ignore_overwrite = false)
    {
        var activated = PresentJobs.Where(job => job.IsActivated);
        List<AbilityData> abilities =
            [.. activated.SelectMany(job => job.LearnAbilitys).Where(ability => ability.IsValid()).Concat(OwnAbilities).Distinct()];
        if (truth_ignore_overwrite && mTruthEquipmentData != null && mUnitParam.TruthEquipmentParam is { } truth)
            abilities.AddRange(truth.GetLearnedAbility(mTruthEquipmentData.Lv, true));
        else
            AddBattleAbilityTruthEquipment(abilities, null, false);

        if (enableDerive && CurrentDeriveData is { } derive)
            RefrectionDeriveSkillAndAbility(derive, abilities, [.. abilities.SelectMany(ability => ability.Skills ?? []).Distinct()]);
        return abilities;
    }

    public AbilityData?[] CreateEquipAbilitys() => CreateEquipAbilitys(mJobIndex);

    /// <summary>One entry for each slot.</summary>
    public AbilityData?[] CreateEquipAbilitys(int jobIndex)
    {
        var abilities = new AbilityData?[MAX_EQUIP_ABILITY];
        if (GetJobData(jobIndex) is not { } job) return abilities;
        for (var i = 0; i < Math.Min(abilities.Length, job.AbilitySlots.Length); i++) abilities[i] = GetAbilityData(job.AbilitySlots[i]);
        return abilities;
    }

    public List<SkillData> CreateEquipSkills() => CreateEquipSkills(mJobIndex);

    public List<SkillData> CreateEquipSkills(int jobIndex) =>
        [.. CreateEquipAbilitys(jobIndex).SelectMany(ability => ability?.Skills ?? []).Distinct()];

    public void SetEquipAbility(int slot, long iid) => SetEquipAbility(mJobIndex, slot, iid);

    public void SetEquipAbility(int jobIndex, int slot, long iid)
    {
        GetJobData(jobIndex)?.SetAbilitySlot(slot, GetAbilityData(iid));
        UpdateUnitBattleAbilityAll(jobIndex);
        CalcStatus();
    }

    public void UpdateAbilityRankUp() => Refresh();

    public void UpdateConceptCardChanged() => Refresh();

    public void UpdateRuneChanged() => Refresh();

    /// <summary>The job whose abilities bring the skill.</summary>
    public JobData? FindJobDataBySkillData(SkillParam? param)
    {
        if (param == null || mJobs == null) return null;
        if (mBattleAbilitys.FindLast(ability => ability.Skills?.Exists(skill => skill.SkillID == param.iname) == true) is { } found)
        {
            var teacher = PresentJobs.FirstOrDefault(job => job.Param.fixed_ability == found.AbilityID
                || Enumerable.Range(0, JobParam.MAX_JOB_RANK).Any(rank => job.GetLearningAbilitys(rank)?.Contains(found.AbilityID) == true));
            if (teacher != null) return teacher;
        }
        if (string.IsNullOrEmpty(param.job) || !(Teaches(mMasterAbility) || Teaches(mMapEffectAbility))) return null;
        return PresentJobs.FirstOrDefault(job => job.JobID == param.job);

        bool Teaches(AbilityData? ability) => ability?.LearningSkills?.Any(skill => skill.iname == param.iname) == true;
    }

    /// <summary>Abilities that the unit has in every job.</summary>
    private IEnumerable<AbilityData> OwnAbilities =>
        new[] { mMasterAbility, mMapEffectAbility }.Concat(mTobiraMasterAbilitys).OfType<AbilityData>();

    private IEnumerable<AbilityData> LearnedIn(int jobIndex) => (GetJobData(jobIndex)?.LearnAbilitys ?? []).Concat(OwnAbilities);

    private void Refresh()
    {
        UpdateUnitLearnAbilityAll();
        UpdateUnitBattleAbilityAll();
        CalcStatus();
    }
}
