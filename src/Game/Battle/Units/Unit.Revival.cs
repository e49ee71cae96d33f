namespace VIDA;

/// <summary>Skills that bring a beaten unit back, and skills that fire when its HP fall to a border.</summary>
public partial class Unit
{
    public bool UpdateRevivalSkills() => AddDerivedSkills(mRevivalAddSkills, static skill => skill.SkillRevival is { } revival ? [revival.SkillId] : []);

    public bool UpdateAutoHpJudgeSkills() =>
        AddDerivedSkills(mAutoHpJudgeAddSkills, static skill => skill.SkillAutoHpJudge?.Skills?.Select(static entry => entry.skill) ?? []);

    public SkillData? GetSkillRevival() =>
        BattleSkills.Find(skill => skill.IsPassiveSkill() && skill.SkillRevival is not null && IsUsedSkillRevival(skill));

    /// <summary>It can still be used.</summary>
    public bool IsUsedSkillRevival(SkillData skill) => RevivalOf(skill) is not { } used || used.cnt < skill.SkillParam.count;

    public static SkillData? GetSkillRevivalExecute(SkillData skill) =>
        skill.SkillRevival?.SkillId is { Length: > 0 } id ? BattleCore.NewSkill(id) : null;

    public void SetSkillRevivalList(SkillData? skill, AttackDetailTypes type)
    {
        if (skill is null) return;
        var used = RevivalOf(skill);
        if (used is null) mSkillRevivalList.Add(used = new UnitRevival { iname = skill.SkillID! });
        used.isadd = false;
        CreateRevivalBuffAttachment(type);
        used.cnt++;
    }

    public void UpdateSkillRevivalCount(SkillData skill, int cnt)
    {
        if (RevivalOf(skill) is { } used) used.cnt += cnt;
    }

    /// <summary>Gives the buffs against what beat the unit.</summary>
    public void CreateRevivalBuffAttachment(AttackDetailTypes type)
    {
        foreach (var used in mSkillRevivalList)
        {
            if (used.isadd) continue;
            if (BattleSkills.Find(skill => skill.SkillID == used.iname) is not { } skill) return;
            SetRevivalBuffAttachment(skill, EffectCheckTimings.Eternal, type);
            used.isadd = true;
        }
    }

    /// <summary>Makes the unit whole again.</summary>
    public void RevivalInit()
    {
        ClearShield();
        CancelProtect(null);
        ClearMhmDamage();
        mAbilityChangeLists.Clear();
        RefreshBattleAbilitysAndSkills();
        SetUnitFlag(EUnitFlag.Entried, true);
        SetUnitFlag(EUnitFlag.TriggeredAutoSkills | EUnitFlag.EntryDead, false);
        mCurrentStatus.param.hp = mMaximumStatus.param.hp;
        mCurrentStatus.param.mp = (short)GetStartGems();
    }

    public List<SkillData> GetSkillAutoHpJudge() => BattleSkills.FindAll(static skill => skill.SkillAutoHpJudge is not null);

    /// <summary>The skill that the unit's HP set off now, or "". Each border counts once a battle.</summary>
    public string GetAutoHpJudgeSkill(SkillData skill)
    {
        if (skill.GetSkillByHp(mCurrentStatus.param.hp, mMaximumStatus.param.hp) is not { Count: > 0 } reached) return "";
        var used = mSkillAutoHpJudgeList.Find(entry => entry.skillId == skill.SkillID);
        if (used is null) mSkillAutoHpJudgeList.Add(used = new UnitAutoHpJudge { skillId = skill.SkillID! });
        string result = "";
        foreach (var entry in reached)
        {
            if (used.usedSkills.Contains(entry.skill)) continue;
            used.usedSkills.Add(entry.skill);
            result = entry.skill;
            if (!skill.SkillAutoHpJudge!.SkillSkip) break;
        }
        return result;
    }

    public void ClearJudgeHpLists() => mJudgeHpLists.Clear();

    public void AddJudgeHpLists(SkillData? skill)
    {
        if (skill is not null) mJudgeHpLists.Add(skill);
    }

    private UnitRevival? RevivalOf(SkillData skill) => mSkillRevivalList.Find(used => used.iname == skill.SkillID);

    private bool AddDerivedSkills(List<SkillData> into, Func<SkillData, IEnumerable<string>> derived)
    {
        if (mUnitData is null) return false;
        int before = into.Count;
        foreach (var skill in mUnitData.BattleSkills.Concat(mAddedSkills).ToArray())
        {
            foreach (string iname in skill is null ? [] : derived(skill))
                if (!into.Exists(other => other.SkillID == iname)) into.Add(DerivedSkill(iname!, skill!));
        }
        return into.Count > before;
    }
}
