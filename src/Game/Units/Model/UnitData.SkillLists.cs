namespace VIDA;

// All skills that a job could bring, whatever stands in its slots, and the skills that others lead to.
public partial class UnitData
{
    /// <summary>Everything that the job has learned and the unit wears, before replacements and derivations.</summary>
    public bool CreateInitialSkillList(int jobIndex, ref List<AbilityData>? ability_list, ref List<SkillData>? skill_list)
    {
        if (ability_list == null || skill_list == null) return false;
        ability_list.Clear();
        skill_list.Clear();
        if (GetJobData(jobIndex) is { } job)
        {
            foreach (var learned in job.LearnAbilitys)
            {
                var ability = new AbilityData();
                ability.Setup(this, mUniqueID, learned.AbilityID, learned.Rank - 1);
                if (ability_list.Exists(held => held.AbilityID == ability.AbilityID)) continue;
                ability_list.Add(ability);
                AddNewSkills(skill_list, ability);
            }
            AddBattleAbilityArtifacts(ability_list, skill_list, jobIndex);
            AddBattleAbilitySkin(ability_list, skill_list, jobIndex);
        }
        AddBattleAbilityConceptCard(ability_list, skill_list, jobIndex);
        AddBattleAbilityOther(ability_list, skill_list);
        AddBattleAbilityTobira(ability_list, skill_list, false);
        AddBattleAbilityTruthEquipment(ability_list, skill_list, false);
        return true;
    }

    /// <summary>Puts the job's own action ability into its slot.</summary>
    public void SetCurrentBaseAbility()
    {
        if (CurrentJob is not { } job) return;
        var own = job.LearnAbilitys.Find(ability => ability.Param is { slot: EAbilitySlot.Action, is_fixed: false });
        if (own != null && GetAbilityData(job.AbilitySlots[1])?.Param != own.Param) SetEquipAbility(1, own.UniqueID);
    }

    /// <summary>Keeps of support and reaction abilities only those in the slots, besides those of weapons and visions.</summary>
    public void SetSlotSupportReactionAbility(ref List<AbilityData>? ability_list, ref List<SkillData>? skill_list)
    {
        if (ability_list == null || CurrentJob is not { } job) return;
        ability_list.RemoveAll(ability => ability.SlotType is EAbilitySlot.Support or EAbilitySlot.Reaction
            && ability.Param?.type_detail is not (EAbilityTypeDetail.WeaponAbility or EAbilityTypeDetail.VisionAbility));
        foreach (var ability in job.AbilitySlots.Skip(2).Select(GetAbilityData).OfType<AbilityData>())
        {
            ability_list.Add(ability);
            if (skill_list != null) AddNewSkills(skill_list, ability);
        }
    }

    public bool IsExistBattleSkills(SkillParam? skill_param) =>
        skill_param != null && mBattleSkills.Exists(skill => skill.SkillParam == skill_param);

    /// <summary>Adds the skills that a skill leads to by changing an ability or the unit itself, and those that they lead to.</summary>
    public bool CreateDynamicSkillParam(
        UnitData? unit, List<SkillData>? initial_skills, List<SkillDeriveParam>? derives, SkillParam? org_skill, ref List<SkillParam>? result)
    {
        if (unit == null || initial_skills == null || org_skill == null || result == null || MasterParam.Current is not { } master) return false;
        var count = result.Count;
        if (!string.IsNullOrEmpty(org_skill.AcToAbilId)
            && unit.mLearnAbilitys.Find(ability => ability.AbilityID == org_skill.AcFromAbilId) is { } changed)
        {
            foreach (var learning in master.GetAbilityParam(org_skill.AcToAbilId)?.skills ?? [])
            {
                if (changed.Rank >= learning.locklv)
                    AddDynamicSkillParam(unit, initial_skills, derives, master.FindSkillParam(learning.iname), ref result);
            }
        }
        if (!string.IsNullOrEmpty(org_skill.DynamicTransformUnitId)
            && master.GetDynamicTransformUnitParam(org_skill.DynamicTransformUnitId) is { } transform
            && transform.TrUnitId != unit.UnitParam?.iname)
        {
            foreach (var skill in SkillsAfterTransform(unit, transform))
                AddDynamicSkillParam(unit, initial_skills, derives, skill.SkillParam, ref result);
        }
        return result!.Count != count;
    }

    /// <summary>Adds a skill and what it leads to. Whatever replaces it or derives from it takes its place.</summary>
    public bool AddDynamicSkillParam(
        UnitData? unit, List<SkillData>? initial_skills, List<SkillDeriveParam>? derives, SkillParam? skill, ref List<SkillParam>? result)
    {
        if (unit == null || initial_skills == null || skill == null || result == null || MasterParam.Current is not { } master) return false;
        if (skill.timing != ESkillTiming.Used || skill.IsNoDispInvalid() || result.Contains(skill)) return false;
        result.Add(skill);

        List<SkillParam> successors =
            [.. (derives ?? []).Where(derive => derive.BaseSkillIname == skill.iname).Select(derive => derive.m_DeriveParam).OfType<SkillParam>()];
        if (unit.SearchReplacementSkill(skill.iname, initial_skills) is { Length: > 0 } replacement
            && master.FindSkillParam(replacement) is { } next)
            successors.Insert(0, next);
        foreach (var successor in successors)
        {
            if (successor.timing != ESkillTiming.Used || result.Contains(successor)) continue;
            result.Add(successor);
            CreateDynamicSkillParam(unit, initial_skills, derives, successor, ref result);
            result!.Remove(skill);
        }
        CreateDynamicSkillParam(unit, initial_skills, derives, skill, ref result);
        return true;
    }

    /// <summary>Units that others turned into go on with the settings of those.</summary>
    public void CopyDtuInvalidSkillDatas(InvalidSkillData? invalid_skill) => mInvalidSkill = invalid_skill ?? mInvalidSkill;

    /// <summary>The derivation that a skill of the unit comes from in one of its jobs.</summary>
    public SkillDeriveParam? CreateSkillDeriveParam(SkillParam skill_param, int jobIndex)
    {
        var copy = new UnitData();
        copy.Setup(this);
        copy.SetJobIndex(jobIndex);
        return copy.mBattleSkills.Find(skill => skill.SkillID == skill_param.iname)?.DeriveParam;
    }

    /// <summary>What the unit can do of its own once it has turned into another one.</summary>
    private static IEnumerable<SkillData> SkillsAfterTransform(UnitData unit, DynamicTransformUnitParam transform)
    {
        Unit origin = new(), form = new();
        origin.Setup(unit, new UnitSetting());
        form.SetupDynamicTransform(origin, transform);
        return form.BattleSkills.Where(skill => transform.IsUseSkill_InvaludSkill(unit, skill));
    }

    private static void AddNewSkills(List<SkillData> skills, AbilityData ability)
    {
        foreach (var skill in ability.Skills ?? [])
        {
            if (!skills.Exists(held => held.SkillID == skill.SkillID)) skills.Add(skill);
        }
    }
}
