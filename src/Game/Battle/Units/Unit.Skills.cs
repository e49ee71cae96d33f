namespace VIDA;

public partial class Unit
{
    private const int WholeMap = 99;

    public List<AbilityData> BattleAbilitys
    {
        get
        {
            if (mBattleAbilitys is null) RefreshBattleAbilitysAndSkills();
            return mBattleAbilitys!;
        }
    }

    public List<SkillData> BattleSkills
    {
        get
        {
            if (mBattleAbilitys is null) RefreshBattleAbilitysAndSkills();
            return mBattleSkills!;
        }
    }

    /// <summary>Gathers what the unit can do, with abilities that were exchanged during the battle.</summary>
    public void RefreshBattleAbilitysAndSkills()
    {
        mBattleAbilitys = [.. mUnitData.BattleAbilitys];
        foreach (var change in mAbilityChangeLists)
        {
            if (change.GetFromAp() is not { } from || change.GetToAp() is not { } to) continue;
            if (mAddedAbilitys.FindLast(a => a.AbilityID == to.iname) is not { } added) continue;
            int index = mBattleAbilitys.FindLastIndex(a => a.AbilityID == from.iname);
            if (index >= 0) mBattleAbilitys[index] = added;
        }
        mBattleSkills = [.. mBattleAbilitys.SelectMany(static a => a.Skills ?? []).Where(static s => s is not null).Distinct()];
    }

    /// <summary>The unit's skill of that id, wherever it comes from.</summary>
    public SkillData? GetSkillData(string? iname)
    {
        if (string.IsNullOrEmpty(iname)) return null;
        if (GetAttackSkill() is { } attack && attack.SkillID == iname) return attack;
        return Named(BattleSkills) ??
            Named(mUnitData.ConceptCards.OfType<ConceptCardData>().SelectMany(card => card.GetEnableCardSkills(mUnitData))) ??
            Named(mUnitData.BattleAbilitys.Concat(mAddedAbilitys).Distinct()
                .Where(a => !BattleAbilitys.Exists(b => b.AbilityID == a.AbilityID)).SelectMany(static a => a.Skills ?? [])) ??
            FindAdditionalSkills(iname) ?? FindRevivalSkills(iname) ?? FindAutoHpJudgeSkills(iname);

        SkillData? Named(IEnumerable<SkillData> skills) => skills.FirstOrDefault(skill => skill is not null && skill.SkillID == iname);
    }

    public AbilityData? GetAbilityData(long iid) => iid < 1 ? null : BattleAbilitys.Find(ability => ability.UniqueID == iid);

    public SkillData? FindAdditionalSkills(string iname) => mAdditionalSkills.Find(skill => skill.SkillID == iname);
    public SkillData? FindRevivalSkills(string iname) => mRevivalAddSkills.Find(skill => skill.SkillID == iname);
    public SkillData? FindAutoHpJudgeSkills(string iname) => mAutoHpJudgeAddSkills.Find(skill => skill.SkillID == iname);
    public bool IsAddedSkill(string iname) => mAddedSkills.Exists(skill => skill.SkillID == iname);

    /// <summary>A skill that an equipped artifact brings to battles.</summary>
    public SkillData? SearchArtifactSkill(string iname)
    {
        if (string.IsNullOrEmpty(iname) || mUnitData.CurrentJob is not { } job) return null;
        var artifacts = (job.ArtifactDatas ?? []).Append(job.GetSelectedSkinData()).OfType<ArtifactData>().ToArray();
        return artifacts.Select(static a => a.BattleEffectSkill).FirstOrDefault(skill => skill?.SkillID == iname) ??
            artifacts.Select(static a => a.PvpBattleEffectSkill).FirstOrDefault(skill => skill?.SkillID == iname);
    }

    public static SkillData? SearchItemSkill(BattleCore? battle, string iname) =>
        string.IsNullOrEmpty(iname) ? null : battle?.mInventory.Select(static item => item?.Skill).FirstOrDefault(skill => skill?.SkillID == iname);

    /// <summary>Gives the unit an ability during the battle.</summary>
    public bool CreateAddedAbilityAndSkills(AbilityParam? ap, int experience = 0, bool is_none_category = false)
    {
        if (ap is null || mUnitData.BattleAbilitys.Concat(mAddedAbilitys).Any(ability => ability.Param == ap)) return false;
        var fresh = new AbilityData();
        fresh.Setup(mUnitData, GetFreeAbilityIID(), ap.iname, Math.Max(experience, 0));
        mAddedAbilitys.Add(fresh);
        List<SkillData> known = [.. mUnitData.BattleSkills, .. mAddedSkills];
        fresh.UpdateLearningsSkill(true, known);
        fresh.IsNoneCategory = is_none_category;
        mUnitData.RefrectionSkillAndAbility([], [.. fresh.Skills ?? []]);
        fresh.ReplaceSkills(known); // a skill that the unit has already stays one object with one count of uses
        var added = (fresh.Skills ?? []).FindAll(skill => !mAddedSkills.Contains(skill));
        mAddedSkills.AddRange(added);
        if (added.Count > 0)
        {
            UpdateAdditionalSkills();
            UpdateRevivalSkills();
            UpdateAutoHpJudgeSkills();
        }
        AddSkillUseCount(fresh);
        return true;
    }

    /// <summary>Whether a skill can be used now: condition, gems, HP, uses.</summary>
    public bool CheckEnableUseSkill(SkillData? skill, bool bCheckCondOnly = false)
    {
        if (skill is null) return false;
        bool able = skill.SkillType switch
        {
            ESkillType.Attack => IsEnableAttackCondition(bCheckCondOnly),
            ESkillType.Skill => IsEnableSkillCondition(bCheckCondOnly),
            ESkillType.Item => IsEnableItemCondition(bCheckCondOnly),
            ESkillType.Additional => false,
            _ => true,
        };
        if (!able || Gems < GetSkillUsedCost(skill)) return false;
        if (skill.HpCostRate == 100 && skill.GetHpCost(this) >= mCurrentStatus.param.hp) return false;
        if (CheckEnableSkillUseCount(skill) && GetSkillUseCount(skill) == 0) return false;
        if (skill.IsDamagedSkill() ? IsUnitCondition(EUnitCondition.DisableAttack)
            : skill.IsSupportedSkill() && IsUnitCondition(EUnitCondition.DisableSupport) || GetRageTarget() is not null)
            return false;
        if (skill.Condition == ESkillCondition.JudgeHP && !skill.IsJudgeHp(this)) return false;
        if (skill.Condition == ESkillCondition.Dying && !IsDying()) return false;
        if (skill.IsSetBreakObjSkill() && BattleCore.Current is { } battle && !battle.IsAllowBreakObjEntryMax()) return false;
        if (IsUnitFlag(EUnitFlag.IsDynamicTransform) && mDtuParam is not null && !mDtuParam.IsUseSkill(mUnitData, skill)) return false;
        return !(skill.IsProtectSkill() && mProtects.Count > 0);
    }

    /// <summary>The gems that a skill costs this unit.</summary>
    [Fractions]
    public int GetSkillUsedCost(SkillData skill)
    {
        int cost = skill.Cost;
        if (skill.EffectType == SkillEffectTypes.GemsGift || skill.IsNormalAttack() || skill.IsItem() || skill.SkillParam.IsNoUsedJewelBuff())
            return cost;
        double changed = Math.Max(cost + mCurrentStatus.bonus[BattleBonus.UsedJewel], 0);
        return (int)Math.Floor(Math.Max(changed + changed * mCurrentStatus.bonus[BattleBonus.UsedJewelRate] * 0.01, 0));
    }

    /// <summary>The partner next to a cell with whom a joint skill can be used.</summary>
    public Unit? GetUnitUseCollaboSkill(SkillData skill, int ux, int uy)
    {
        if (CollaboSkillParam.GetPartnerIname(UnitParam.iname, skill.SkillID) is not { Length: > 0 } partner) return null;
        if (BattleCore.Current is not { CurrentMap: { } map } battle || map[ux, uy] is not { } centre) return null;
        for (int cy = uy - 1; cy <= uy + 1; cy++)
        {
            for (int cx = ux - 1; cx <= ux + 1; cx++)
            {
                if (cx == ux && cy == uy || map[cx, cy] is not { } cell) continue;
                if (battle.FindUnitAtGrid(cell) is not { } unit || unit.mSide != mSide || unit.UnitParam.iname != partner) continue;
                if (unit.GetSkillForUseCount(skill.SkillID!, 0) is null) continue;
                if (Math.Abs(centre.height - cell.height) <= skill.SkillParam.CollaboHeight) return unit;
            }
        }
        return null;
    }

    public Unit? GetUnitUseCollaboSkill(SkillData skill, bool is_use_tuc = false)
    {
        // The menu asks for the place where the unit is seen while the player tries out a move.
        var seen = is_use_tuc && !IsUnitFlag(EUnitFlag.Moved) ? BattleCore.Current?.Audience.SeenAt?.Invoke(this) : null;
        return GetUnitUseCollaboSkill(skill, seen?.x ?? x, seen?.y ?? y);
    }

    public bool IsUseSkillCollabo(SkillData skill, bool is_use_tuc = false) =>
        !skill.IsCollabo || GetUnitUseCollaboSkill(skill, is_use_tuc) is { } partner && partner.Gems >= partner.GetSkillUsedCost(skill);

    public int GetAttackRangeMin() => GetAttackRangeMin(GetAttackSkill());
    public int GetAttackRangeMax() => GetAttackRangeMax(GetAttackSkill());
    public int GetAttackScope() => GetAttackScope(GetAttackSkill());
    public int GetAttackHeight() => GetAttackHeight(GetAttackSkill());

    public int GetAttackRangeMin(SkillData? skill) =>
        skill is null || skill.SkillParam.select_range == ESelectType.All ? 0 : mUnitData.GetAttackRangeMin(skill);

    public int GetAttackRangeMax(SkillData? skill)
    {
        if (skill is null) return 0;
        if (skill.SkillParam.select_range == ESelectType.All) return WholeMap;
        return Math.Max(mUnitData.GetAttackRangeMax(skill) + Changed(skill, BattleBonus.EffectRange), 0);
    }

    public int GetAttackScope(SkillData? skill) =>
        skill is null ? 0 : Math.Max(mUnitData.GetAttackScope(skill) + Changed(skill, BattleBonus.EffectScope), 0);

    public int GetAttackHeight(SkillData? skill, bool is_range = false) =>
        skill is null ? 0 : Math.Max(mUnitData.GetAttackHeight(skill, is_range) + Changed(skill, BattleBonus.EffectHeight), 1);

    public int GetCombinationRange() => mUnitData.GetCombinationRange() + mCurrentStatus.bonus[BattleBonus.CombinationRange];

    /// <summary>Whether automatic play may use a skill; the player can forbid it.</summary>
    public bool IsCanUseAutoSkill(SkillData? skill, QuestTypes questType)
    {
        if (skill is null || mUnitData is null) return false;
        return mUnitData.InvalidSkill is not { } invalid || mUnitData.CurrentJob is not { } job ||
            !invalid.IsInvalidSkill(this, skill, job.UniqueID, questType);
    }

    public bool IsEnableInvalidSkillSetting(QuestTypes questType) => mUnitData?.InvalidSkill?.IsEnableInvalidSkillSetting(questType) == true;

    private int Changed(SkillData skill, BattleBonus bonus) => skill.IsEnableChangeRange() ? mCurrentStatus.bonus[bonus] : 0;
}
