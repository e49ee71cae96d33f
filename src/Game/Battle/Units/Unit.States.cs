namespace VIDA;

public partial class Unit
{
    /// <summary>Nothing left of what it had; a unit without HP of its own never dies.</summary>
    public bool IsDead => mCurrentStatus.param.hp == 0 && mMaximumStatus.param.hp > 0;
    public bool IsNPC => mSettingNPC is not null;
    public bool IsGimmick => mUnitData?.UnitParam is { } param && param.type != EUnitType.Unit;
    public bool IsBreakObj => mUnitData?.UnitParam is { type: EUnitType.BreakObj };

    /// <summary>A boss whose HP need more than 32 bits.</summary>
    public bool IsUseBossLongHP => mIsRaidBoss && mBossLongBaseMaxHP != 0;

    /// <summary>A condition keeps the unit from being healed, or it is a boss whom many fight for days.</summary>
    public bool IsBeyondHealing => IsUnitCondition(EUnitCondition.DisableHeal) || IsUseBossLongHP;

    /// <summary>Nothing keeps the player from giving it commands.</summary>
    public bool IsEnableControlCondition => CheckExistMap() && !IsUnitFlag(EUnitFlag.ForceAuto) &&
        !IsUnitCondition(Driven);

    public bool IsControl => IsEnableControlCondition &&
        (GameManager.Instance is { IsMultiVersus: true } or { AudienceMode: true } || mSide == EUnitSide.Player && IsPartyMember);

    public bool IsJump => mCastSkill is { CastType: ECastTypes.Jump };

    public bool IsDying() => Percent(mMaximumStatus.param.hp, FixParam.HpDyingRate) >= mCurrentStatus.param.hp;

    public bool IsJudgeHP(SkillData? skill) => skill is not null && skill.IsJudgeHp(this);

    internal EUnitCondition Conditions => mCurrentCondition;

    public bool IsUnitCondition(EUnitCondition conditions) => (mCurrentCondition & conditions) != 0;

    public bool IsFirstReactionEnableAttackCondition() => !IsUnitCondition(EUnitCondition.Freeze);

    public int GetBaseAvoidRate() => mUnitData.CurrentJob is not { } job
        ? 0
        : mUnitData.GetUnitJobOverwriteParam(job.JobID)?.mAvoid ?? job.GetJobRankAvoidRate();

    /// <summary>The gems it starts a battle with.</summary>
    public int GetStartGems()
    {
        int rate = mUnitData.CurrentJob is { } job
            ? mUnitData.GetUnitJobOverwriteParam(job.JobID)?.mInimp ?? job.GetJobRankInitJewelRate()
            : mUnitData.UnitParam?.no_job_status?.inimp ?? 0;
        short gems = (short)((rate + 100) * mMaximumStatus.param.mp / 100);
        return Math.Max(gems + mCurrentStatus.param.imp, 0);
    }

    public int GetGoodSleepHpHealValue() => IsBeyondHealing
        ? 0
        : Math.Max(Percent(mMaximumStatus.param.hp, FixParam.GoodSleepHpHealRate), 1);

    public int GetGoodSleepMpHealValue() => Math.Max(FixParam.GoodSleepMpHealRate * mMaximumStatus.param.mp / 100, 1);

    public string[] Tags => mTags ??= [.. (mUnitData.UnitParam?.tags ?? []).Concat(mUnitData.CurrentJob?.Param?.tags ?? []).Distinct()];

    public string[] GetTags() => Tags;

    public AIParam? AI => mAI.FirstOrDefault();

    public UnitForcedTargeting? FtgtFromActive => mFtgtFromList.Count > 0 ? mFtgtFromList[0] : null;

    /// <summary>The unit that it is forced to attack.</summary>
    public Unit? FtgtFromActiveUnit => FtgtFromActive?.mUnit;

    public bool IsFindRevivalList => mSkillRevivalList.Count > 0;
    public bool IsFindAutoHpJudgeList => mSkillAutoHpJudgeList.Count > 0;
    public bool IsFindSkillManipulateList => mSkillManipulateList.Count > 0;
    public bool IsFindSkillManipulateBreakList => mSkillManipulatePierceSaveList.Count > 0;

    public eMapBreakClashType BreakObjClashType => (eMapBreakClashType)(mBreakObj?.clash_type ?? 0);
    public eMapBreakAIType BreakObjAIType => (eMapBreakAIType)(mBreakObj?.ai_type ?? 0);
    public eMapBreakSideType BreakObjSideType => (eMapBreakSideType)(mBreakObj?.side_type ?? 0);
    public eMapBreakRayType BreakObjRayType => (eMapBreakRayType)(mBreakObj?.ray_type ?? 0);
    public bool IsBreakDispUI => mBreakObj is { is_ui: not 0 };

    /// <summary>How broken it looks at so many HP: 0 is whole.</summary>
    public int GetMapBreakNowStage(int hp) => mBreakObj?.rest_hps is { } rests ? Array.FindLastIndex(rests, rest => rest >= hp) + 1 : 0;

    public int CalcTowerDamege() => mTowerStartHP - (IsUnitFlag(EUnitFlag.UnitChanged) ? mUnitChangedHp : mCurrentStatus.param.hp);

    /// <summary>Damage wakes its AI, or that of units that it calls.</summary>
    public bool CheckDamageActionStart() => IsUnitFlag(EUnitFlag.DamagedActionStart) || mNotifyUniqueNames is { Count: > 0 };

    public bool IsContainsJudgeHpLists(SkillData? skill) => skill is not null && mJudgeHpLists.Contains(skill);
    public bool RemoveJudgeHpLists(SkillData? skill) => skill is not null && mJudgeHpLists.Remove(skill);

    private static FixParam FixParam => GameManager.Instance.MasterParam.FixParam;
}
