namespace VIDA;

public partial class Unit
{
    private const int MAX_AI = 2;

    /// <summary>The next serial number. It runs on over all battles of a thread.</summary>
    [ThreadStatic] private static int UNIT_INDEX;

    /// <summary>Makes a combatant from its record and its place on the map; an enemy's record is built from the place itself.</summary>
    public bool Setup(UnitData? unitdata, UnitSetting? setting, DropItem? dropitem = null, DropItem? stealitem = null)
    {
        if (setting is null) return false;
        if (setting is NPCSetting npc)
        {
            if (!SetupNPC(npc, dropitem, stealitem)) return false;
        }
        else
        {
            if (unitdata?.UnitParam is null) return false;
            mUnitData = unitdata;
            if (CurrentQuest is { IsGvG: true }) SetupGvGBuffStatus(GvGWinNum((EUnitSide)setting.side));
            mSearched = mUnitData.UnitParam.search;
        }
        SetupCommon(setting);
        return true;
    }

    /// <summary>Makes a unit that stands nowhere, to read its values.</summary>
    public bool SetupDummy(EUnitSide side, string iname, int lv, int rare, int awake, string job_iname, int job_rank)
    {
        var data = new UnitData();
        int exp = GameManager.Instance.MasterParam.GetUnitLevelExp(lv);
        if (!data.Setup(iname, exp, rare, awake, job_iname, job_rank, EElement.None, 0)) return false;
        mUnitData = data;
        mSide = side;
        mUnitName = data.UnitParam.name;
        data.Status.CopyTo(mMaximumStatus);
        data.Status.CopyTo(mCurrentStatus);
        mMaximumStatusHp = mMaximumStatus.param.hp;
        SetUnitFlag(EUnitFlag.Entried, false);
        SetUnitFlag(EUnitFlag.Entried, CheckEnableEntry());
        SetupStatus();
        FinishSetup();
        return true;
    }

    /// <summary>Whether it may come onto the map now.</summary>
    public bool CheckEnableEntry()
    {
        if (IsUnitFlag(EUnitFlag.OtherTeam) || IsDead) return false;
        if (EntryUnit && !IsUnitFlag(EUnitFlag.Reinforcement) && IsSub) return true;
        if (IsSub || IsEntry) return false;
        if (EntryUnit) return true;
        if (mEntryTriggers is null) return mWaitEntryClock == 0;
        return mEntryTriggerAndCheck ? mEntryTriggers.TrueForAll(static t => t.on) : mEntryTriggers.Exists(static t => t.on);
    }

    /// <summary>Builds the follow-up skills that its skills bring; tells whether one is new.</summary>
    public bool UpdateAdditionalSkills()
    {
        if (mUnitData is null) return false;
        bool added = false;
        foreach (var skill in mUnitData.BattleSkills.Concat(mAddedSkills).ToArray())
        {
            if (skill?.SkillAdditional is not { } additional || FindAdditionalSkills(additional.SkillId) is not null) continue;
            mAdditionalSkills.Add(DerivedSkill(additional.SkillId, skill));
            added = true;
        }
        return added;
    }

    public void CreateRevivalSkills()
    {
        mRevivalAddSkills.Clear();
        UpdateRevivalSkills();
    }

    public void CreateAutoHpJudgeSkills()
    {
        mAutoHpJudgeAddSkills.Clear();
        UpdateAutoHpJudgeSkills();
    }

    /// <summary>A skill that comes with another one, at its rank.</summary>
    private static SkillData DerivedSkill(string iname, SkillData from)
    {
        var skill = new SkillData();
        skill.Setup(iname, from.Rank, from.GetRankCap());
        return skill;
    }

    private void SetupCommon(UnitSetting setting)
    {
        var param = mUnitData.UnitParam;
        (mUnitName, mUniqueName, mParentUniqueName) = (param?.name, setting.uniqname, setting.parent);
        SetupStatus();
        mSide = IsGimmick ? EUnitSide.Neutral : (EUnitSide)setting.side;
        SetupAI(setting.ai);
        if (setting.trigger is not null)
        {
            mEventTrigger = new EventTrigger();
            mEventTrigger.Setup(setting.trigger);
        }
        if (setting.entries is { Count: > 0 }) (mEntryTriggers, mEntryTriggerAndCheck) = ([.. setting.entries], setting.entries_and != 0);
        (mGridPosition, mGridPositionInit, Direction) = (setting.pos, setting.pos, (EUnitDirection)setting.dir);
        (mWaitEntryClock, mMoveWaitTurn) = (setting.waitEntryClock, setting.waitMoveTurn);
        SetStartCharge(setting.startCtCalc, setting.startCtVal);
        if (setting.DisableFirceVoice) SetUnitFlag(EUnitFlag.DisableFirstVoice, true);
        FinishSetup(() => SetUnitFlag(EUnitFlag.Entried, CheckEnableEntry()));
    }

    /// <summary>Gives a head start: a fixed charge, or percents of a full one. 0 leaves the charge alone.</summary>
    public void SetStartCharge(eMapUnitCtCalcType calc, int value)
    {
        if (value != 0)
        {
            if (calc == eMapUnitCtCalcType.FIXED) mChargeTime = value;
            else if (calc == eMapUnitCtCalcType.SCALE) mChargeTime = ChargeTimeMax * value / 100;
        }
        mChargeTime = Math.Max(mChargeTime, 0);
    }

    private void FinishSetup(Action? enter = null)
    {
        mUnitIndex = UNIT_INDEX++;
        enter?.Invoke();
        mAdditionalSkills.Clear();
        UpdateAdditionalSkills();
        CreateRevivalSkills();
        CreateAutoHpJudgeSkills();
        mInitialized = true;
    }

    private void SetupAI(string? name)
    {
        if (string.IsNullOrEmpty(name))
        {
            name = IsGimmick ? null : UnitParam.AI_TYPE_DEFAULT;
            if (mUnitData.CurrentJob?.Param?.ai is { Length: > 0 } ofJob) name = ofJob;
        }
        if (string.IsNullOrEmpty(name)) return;
        if (GameManager.Instance.MasterParam.GetAIParam(name) is { } ai) mAI.Add(ai);
        else DebugUtility.LogError($"ai {name} not found"); // it fights on without
    }

    private static QuestParam? CurrentQuest => BattleCore.Current?.Quest;
}
