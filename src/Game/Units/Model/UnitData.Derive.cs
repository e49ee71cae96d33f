namespace VIDA;

// Skills and abilities that take the place of others.
public partial class UnitData
{
    private Dictionary<string, SkillAbilityDeriveData>? mJobSkillAbilityDeriveData;

    private SkillAbilityDeriveData? CurrentDeriveData => DeriveDataOf(mJobIndex);

    /// <summary>Applies replacements, which single skills bring, and then derivations, which worn artifacts bring.</summary>
    public void RefrectionSkillAndAbility(List<AbilityData> ability_list, List<SkillData> skill_list, int jobIndex = -1)
    {
        foreach (var skill in skill_list)
        {
            if (!string.IsNullOrEmpty(skill.ReplaceSkillId))
            {
                skill.Setup(skill.ReplaceSkillId, skill.Rank, skill.GetRankCap());
                skill.ReplaceSkillId = null;
            }
            if (SearchReplacementSkill(skill.SkillID) is not { Length: > 0 } replacement) continue;
            var before = skill.SkillID;
            skill.Setup(replacement, skill.Rank, skill.GetRankCap());
            skill.ReplaceSkillId = before;
        }
        RefrectionDeriveSkillAndAbility(DeriveDataOf(jobIndex < 0 ? mJobIndex : jobIndex), ability_list, skill_list);
    }

    /// <param name="skill_data">Where to look for skills that replace others; without a list, in the battle skills.</param>
    public string? SearchReplacementSkill(string? skill_id, List<SkillData>? skill_data = null) =>
        Replacement(skill_data ?? mBattleSkills, skill_id, p => p.ReplaceTargetIdLists, p => p.ReplaceChangeIdLists);

    public string? SearchAbilityReplacementSkill(string? ability_id) =>
        Replacement(mBattleSkills, ability_id, p => p.AbilityReplaceTargetIdLists, p => p.AbilityReplaceChangeIdLists);

    /// <summary>Derived entries stand where their bases stood; the bases leave the lists.</summary>
    public static void RefrectionDeriveSkillAndAbility(
        SkillAbilityDeriveData? skillAbilityDeriveData, List<AbilityData>? refAbilitys, List<SkillData>? refSkills)
    {
        if (skillAbilityDeriveData == null || refAbilitys == null || refSkills == null) return;
        var replacedAbilities = new HashSet<AbilityData>();
        var replacedSkills = new HashSet<SkillData>();
        foreach (var param in skillAbilityDeriveData.GetAvailableAbilityDeriveParams())
        {
            var index = refAbilitys.FindIndex(ability => ability.AbilityID == param.BaseAbilityIname);
            if (index < 0) continue;
            var origin = refAbilitys[index];
            var derived = origin.CreateDeriveAbility(param);
            foreach (var skill in origin.Skills ?? []) refSkills.Remove(skill);
            origin.AddDeriveAbility(derived);
            foreach (var skill in derived.Skills ?? [])
            {
                if (!refSkills.Exists(s => s.SkillID == skill.SkillID)) refSkills.Add(skill);
            }
            replacedAbilities.Add(origin);
            refAbilitys.Insert(index, derived);
        }
        foreach (var param in skillAbilityDeriveData.GetAvailableSkillDeriveParams())
        {
            var index = refSkills.FindIndex(skill => skill.SkillID == param.BaseSkillIname);
            if (index < 0) continue;
            var origin = refSkills[index];
            var derived = origin.CreateDeriveSkill(param);
            origin.OwnerAbiliy?.AddDeriveSkill(derived);
            replacedSkills.Add(origin);
            refSkills.Insert(index, derived);
        }
        refAbilitys.RemoveAll(replacedAbilities.Contains);
        refSkills.RemoveAll(replacedSkills.Contains);
    }

    /// <summary>What an ability turns into in the current job.</summary>
    public List<AbilityData> SearchDerivedAbilitys(AbilityData baseAbility)
    {
        if (CurrentDeriveData is not { } data) return [];
        List<AbilityData> derived =
        [
            .. data.GetAvailableAbilityDeriveParams().Where(p => p.BaseAbilityIname == baseAbility.AbilityID)
                .Select(baseAbility.CreateDeriveAbility),
        ];
        var skills = derived.SelectMany(ability => ability.Skills ?? []).DistinctBy(skill => skill.SkillID).ToList();
        foreach (var param in data.GetAvailableSkillDeriveParams())
        {
            if (skills.Find(s => s.SkillID == param.BaseSkillIname) is { } skill) skill.OwnerAbiliy?.AddDeriveSkill(skill.CreateDeriveSkill(param));
        }
        return derived;
    }

    public List<SkillData> SearchDerivedSkills(SkillData baseSkill) =>
    [
        .. (CurrentDeriveData?.GetAvailableSkillDeriveParams() ?? []).Where(p => p.BaseSkillIname == baseSkill.SkillID)
            .DistinctBy(p => p.DeriveSkillIname).Select(baseSkill.CreateDeriveSkill),
    ];

    /// <summary>What would derive if another artifact were worn.</summary>
    public SkillAbilityDeriveData? GetSkillAbilityDeriveData(JobData? target_job, ArtifactTypes replace_target_slot, ArtifactParam? new_artifact)
    {
        var job = target_job ?? CurrentJob;
        var replaced = JobData.GetArtifactSlotIndex(replace_target_slot);
        var worn = Enumerable.Range(0, JobData.ARTIFACT_SLOT_TYPES.Length)
            .Select(slot => slot == replaced && new_artifact != null ? new_artifact : GetEquipArtifactParam(slot, job));
        return Master.CreateSkillAbilityDeriveDataWithArtifacts([.. worn.OfType<ArtifactParam>().Select(artifact => artifact.iname)]);
    }

    /// <summary>A skill of the unit, also by the name that it had before another one took its place.</summary>
    public SkillData? GetSkillData(string iname)
    {
        var replacement = SearchReplacementSkill(iname);
        return PresentJobs.SelectMany(job => job.LearnAbilitys).Where(ability => ability.IsValid())
                .SelectMany(ability => ability.Skills ?? [])
                .FirstOrDefault(s => s.IsValid() && (s.SkillID == iname || s.SkillID == replacement || s.m_BaseSkillIname == iname))
            ?? mMasterAbility?.Skills?.Find(s => s.SkillID == iname)
            ?? mMasterAbility?.DerivedAbility?.FindSkillDataInSkills(iname)
            ?? mCollaboAbility?.FindSkillDataInSkills(iname)
            ?? mMapEffectAbility?.FindSkillDataInSkills(iname)
            ?? mTobiraMasterAbilitys.SelectMany(ability => ability.Skills ?? []).FirstOrDefault(s => s.SkillID == iname)
            ?? (mTruthEquipmentData?.LearnedAbility ?? []).SelectMany(ability => ability.Skills ?? []).FirstOrDefault(s => s.SkillID == iname);
    }

    public SkillData? GetSkillData(string iname, int jobIndex) => GetSkillData(iname);

    public int GetSkillUsedCost(SkillData skill) => GetSkillUsedCost(skill.SkillParam);

    /// <summary>The jewels that a skill costs this unit.</summary>
    public int GetSkillUsedCost(SkillParam skill)
    {
        double cost = skill.cost;
        if (skill.effect_type != SkillEffectTypes.GemsGift && skill.type is not (ESkillType.Attack or ESkillType.Item)
            && !skill.IsNoUsedJewelBuff())
        {
            cost = Math.Max(cost + mStatus[BattleBonus.UsedJewel], 0);
            cost = Math.Max(cost + cost * mStatus[BattleBonus.UsedJewelRate] / 100.0, 0);
        }
        return (int)cost;
    }

    private SkillAbilityDeriveData? DeriveDataOf(int jobIndex) => DeriveDataOf(GetJobData(jobIndex)?.JobID);

    private SkillAbilityDeriveData? DeriveDataOf(string? jobId) =>
        jobId == null ? null : mJobSkillAbilityDeriveData?.GetValueOrDefault(jobId);

    private static string? Replacement(
        List<SkillData> skills, string? id, Func<SkillParam, List<string>?> targetsOf, Func<SkillParam, List<string>?> changesOf)
    {
        foreach (var skill in skills)
        {
            if (skill.SkillParam is not { effect_type: SkillEffectTypes.EffReplace } param) continue;
            if (targetsOf(param) is not { } targets || changesOf(param) is not { } changes) continue;
            var index = targets.FindIndex(target => target == id);
            if (index >= 0 && index < changes.Count) return changes[index];
        }
        return null;
    }
}
