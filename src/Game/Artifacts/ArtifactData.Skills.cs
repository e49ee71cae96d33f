/*
 * Derives skills and abilities from level and rarity, and sums up the bonuses they give.
 * UpdateEquipEffect picks one skill of each kind by rarity, and UpdateLearningAbilities adds the
 * abilities whose conditions are met. Both must run after mLv or mRarity changes, or the sums work
 * with outdated skills. AddUp does the summing for normal play or for play against others, with a
 * filter from its caller that decides which abilities count.
 */
namespace VIDA;

// The skills and abilities that follow from level and rarity.
public partial class ArtifactData
{
    public void UpdateEquipEffect()
    {
        if (mArtifactParam == null) return;
        // This is the level cap of the highest rarity, not of the present one, so the cap given to
        // Setup stays the same as the rarity rises.
        var cap = Master.GetRarityParam(mArtifactParam.raremax)?.ArtifactLvCap ?? 1;
        Update(ref mEquipSkill, mArtifactParam.equip_effects);
        Update(ref mPvpSkill, mArtifactParam.pvp_equip_effects);
        Update(ref mBattleEffectSkill, mArtifactParam.attack_effects);
        Update(ref mPvpBattleEffectSkill, mArtifactParam.pvp_attack_effects);

        // A rarity without an entry keeps the skill of the one before.
        void Update(ref SkillData? skill, string[]? effects)
        {
            // The cast turns a negative rarity into a huge number, so one comparison covers both
            // ends of the array.
            if (effects == null || (uint)mRarity >= (uint)effects.Length) skill = null;
            else if (!string.IsNullOrEmpty(effects[mRarity])) (skill ??= new SkillData()).Setup(effects[mRarity], mLv, cap);
        }
    }

    /// <param name="bRarityUp">Also refreshes what was learned before.</param>
    public void UpdateLearningAbilities(bool bRarityUp = false)
    {
        if (mArtifactParam?.abil_inames is not { } inames) return;
        mLearningAbilities ??= new List<AbilityData>(inames.Length);
        for (var i = 0; i < inames.Length; i++)
        {
            // Index i must mean the same ability in all the abil_ lists, which ReadAbilities
            // ensures. Level and rarity must both be reached.
            if (mLv < mArtifactParam.abil_levels![i] || mRarity < mArtifactParam.abil_rareties![i]) continue;
            if (Master.GetAbilityParam(inames[i]) is not { } param) continue;
            var ability = mLearningAbilities.Find(a => a.Param == param);
            // Setup takes the rarity but not the level, so a mere level-up can leave known
            // abilities alone.
            if (ability != null && !bRarityUp) continue;
            if (ability == null) mLearningAbilities.Add(ability = new AbilityData());
            ability.Setup(null, 0, param.iname, mRarity, is_pvp: mArtifactParam.abil_is_pvp![i]);
            ability.IsNoneCategory = true;
            ability.IsHideList = mArtifactParam.abil_shows![i] == 0;
        }
    }

    public bool HasLearnt(AbilityParam param) => mLearningAbilities?.Exists(ability => ability.Param == param) == true;

    /// <summary>
    /// The result is null when nothing has been learned, but an empty list when the unit can use
    /// none of what was.
    /// </summary>
    public List<AbilityData>? GetEnableAbitilies(UnitData unit, int job_index) =>
        mLearningAbilities is { Count: > 0 } ? mLearningAbilities.FindAll(ability => ability.CheckEnableUseAbility(unit, job_index)) : null;

    public List<SkillData>? GetAllLearningSkills(UnitData unit, int job_index) => GetEnableAbitilies(unit, job_index)?
        .SelectMany(ability => (ability.Skills ?? []).Concat(ability.DerivedAbility?.Skills ?? [])).ToList();

    /// <summary>What the artifact gives outside battle: either always or, besides that, against other players.</summary>
    /// <param name="include_all">Also counts abilities that the user may not use.</param>
    public void GetHomePassiveBuffStatus(
        BaseStatus fixed_status,
        BaseStatus scale_status,
        UnitData? user = null,
        int job_index = 0,
        bool include_all = false,
        bool is_pvp = false) =>
        AddUp(fixed_status, scale_status, is_pvp, ability => user == null || include_all || ability.CheckEnableUseAbility(user, job_index));

    /// <summary>The same for one unit; without one, only what everybody gets.</summary>
    public void GetBuffsFor(UnitData? user, int job, BaseStatus add, BaseStatus scale, bool versus) =>
        AddUp(add, scale, versus, ability => user == null ? ability.Param?.IsForEverybody == true : ability.CheckEnableUseAbility(user, job));

    /// <summary>
    /// This holds only the share for play against others, not the normal one. For a total, call
    /// both methods with separate status objects and add them, because each call clears what it is
    /// given.
    /// </summary>
    public void GetPvpPassiveBuffStatus(
        BaseStatus fixed_status, BaseStatus scale_status, UnitData? user = null, int job_index = 0, bool include_all = false) =>
        GetHomePassiveBuffStatus(fixed_status, scale_status, user, job_index, include_all, true);

    private void AddUp(BaseStatus fixed_status, BaseStatus scale_status, bool versus, Func<AbilityData, bool> counts)
    {
        fixed_status.Clear();
        scale_status.Clear();
        Add(versus ? mPvpSkill : mEquipSkill);
        foreach (var ability in (mLearningAbilities ?? []).Where(ability => ability.IsPvp == versus && counts(ability)))
            foreach (var skill in ability.Skills ?? []) Add(skill);

        void Add(SkillData? skill)
        {
            // Scale values are collected here for one skill at a time and then added to the total.
            // The clearing keeps the previous skill from being counted again, so a caller's
            // scale_status must not be this same object.
            WorkScaleStatus.Clear();
            SkillData.GetHomePassiveBuffStatus(skill, EElement.None, fixed_status, WorkScaleStatus);
            scale_status.Add(WorkScaleStatus);
        }
    }
}
