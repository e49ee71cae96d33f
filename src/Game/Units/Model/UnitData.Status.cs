namespace VIDA;

// The status that everything about the unit adds up to.
public partial class UnitData
{
    // Only one status is computed at a time, so all units share these.
    [field: ThreadStatic] private static BaseStatus UnitScaleStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus WorkScaleStatus => field ??= new();

    internal int mElement;
    private EElement mSupportElement;
    private List<AdventureDataBase>? mAdvDataBaseList;

    public EElement Element => (EElement)mElement;
    public EElement SupportElement => mSupportElement;
    public bool IsThrow => mUnitParam is { IsThrow: true };
    public bool IsKnockBack => mUnitParam is { IsKnockBack: true };
    public bool IsChanging => mUnitParam is { IsChanging: true };
    public RoleTypes RoleType => CurrentJob?.RoleType ?? mUnitParam.no_job_status?.role ?? RoleTypes.None;

    /// <summary>Expeditions whose buffs count for this unit; without a list, those of the player.</summary>
    public List<AdventureDataBase>? AdvDataBaseList
    {
        get => mAdvDataBaseList;
        set => mAdvDataBaseList = value;
    }

    public int GetMoveCount() => mStatus.param.mov;

    public int GetMoveHeight() => mStatus.param.jmp;

    public int GetCombination() => mAwakeLv + 7;

    public int GetCombinationRange() => mAwakeLv switch
    {
        <= 10 => 1,
        <= 20 => 2,
        _ => 3,
    };

    public void CalcStatus()
    {
        mLv = CalcLevel();
        CalcStatus(mLv, mJobIndex, mStatus);
    }

    /// <summary>What a change would add to the unit's values, tried on a copy.</summary>
    private BaseStatus Try(Action<UnitData> change)
    {
        var copy = new UnitData();
        copy.Setup(this);
        var before = new BaseStatus(copy.Status);
        change(copy);
        copy.Status.Sub(before);
        return copy.Status;
    }

    /// <summary>
    /// Computes the status at a level in a job. Flat values of all sources are summed first; their percentages are collected on
    /// the way and applied once, at the end. Only the rates of the job itself come early, on the values of the level.
    /// </summary>
    /// <param name="disableJobMasterJobNo">A job whose mastery does not count.</param>
    public void CalcStatus(int lv, int jobNo, BaseStatus status, int disableJobMasterJobNo = -1)
    {
        UnitScaleStatus.Clear();
        WorkScaleStatus.Clear();
        UnitParam.CalcUnitLevelStatus(mUnitParam, lv, status);

        BaseStatus basis;
        if (GetJobData(jobNo) is { } job)
        {
            status.param.mov += (short)job.Param.mov;
            status.param.jmp += (short)job.Param.jmp;
            if ((GetUnitJobOverwriteParam(job.JobID)?.mStatus ?? job.GetJobRankStatus()) is { } rates) status.AddRate(rates);
            basis = new BaseStatus(status);
            AddJob(job, status);
        }
        else
        {
            status.param.mov += mUnitParam.no_job_status?.mov ?? (byte)0;
            status.param.jmp += mUnitParam.no_job_status?.jmp ?? (byte)0;
            basis = new BaseStatus(status);
        }

        AddRunes(status);
        foreach (var skill in TobiraUtility.GetParameterBuffSkills(mTobiraData)) AddPassive(skill, status);
        mTruthEquipmentData?.AddBaseStatus(status, UnitScaleStatus);
        AddJobMasters(status, disableJobMasterJobNo);
        UnitParam.CalcUnitElementStatus(Element, status);
        foreach (var skill in mBattleSkills) AddPassive(skill, status);
        AddStrongest(AdventureManager.CreateAdvApplyBuffList(mAdvDataBaseList), basis, status);
        AddStrongest(BondData.GetUnitEnableBuffEffectParams(BondUnitIname, mBondDataList), basis, status);

        status.AddRate(UnitScaleStatus);
        status.param.ApplyMinVal();
    }

    private string BondUnitIname => string.IsNullOrEmpty(mBondFromUnitIname) ? mUnitParam.iname : mBondFromUnitIname;

    /// <summary>Some skills of equipment count only against other players.</summary>
    private static bool IsVersus =>
        GlobalVars.IsPVPScreen || GameManager.Instance.IsMultiVersus || GameManager.Instance.IsRankMatch;

    private void AddJob(JobData job, BaseStatus status)
    {
        if (job.GetJobTransfarStatus(Element) is { } passed) status.Add(passed);
        foreach (var equip in job.Equips.Where(equip => equip.IsValid() && equip.IsEquiped())) AddPassive(equip.Skill, status);

        var versus = IsVersus;
        var artifacts = new StrongestOfGroup(Element);
        for (var slot = 0; slot < job.Artifacts.Length; slot++)
        {
            if (job.Artifacts[slot] == 0 || job.ArtifactDatas[slot] is not { } artifact) continue;
            artifacts.Add(artifact.EquipSkill);
            if (versus) artifacts.Add(artifact.PvpSkill);
        }
        artifacts.AddTo(status);

        if (!string.IsNullOrEmpty(job.SelectedSkin) && job.GetSelectedSkinData() is { } skin)
        {
            AddPassive(skin.EquipSkill, status);
            if (versus) AddPassive(skin.PvpSkill, status);
        }

        var cards = new StrongestOfGroup(Element);
        foreach (var card in ConceptCards.OfType<ConceptCardData>())
        {
            foreach (var effect in card.GetEnableEquipEffects(this, job)) cards.Add(effect.EquipSkill, calcDecreaseEffect: true);
        }
        cards.AddTo(status);

        WorkScaleStatus.Clear();
        job.AddJobBaseStatus(this, status, WorkScaleStatus);
        UnitScaleStatus.Add(WorkScaleStatus);
    }

    private void AddRunes(BaseStatus status)
    {
        foreach (var rune in mEquipRunes.OfType<RuneData>().Where(rune => rune.UniqueID != 0))
        {
            WorkScaleStatus.Clear();
            rune.AddRuneBaseStatus(Element, status, WorkScaleStatus);
            UnitScaleStatus.Add(WorkScaleStatus);
        }
        foreach (var effect in RuneUtility.GetEnableRuneSetEffects(mEquipRunes) ?? [])
        {
            WorkScaleStatus.Clear();
            effect.AddRuneSetEffectBaseStatus(Element, status, WorkScaleStatus, false);
            UnitScaleStatus.Add(WorkScaleStatus);
        }
    }

    private void AddJobMasters(BaseStatus status, int without)
    {
        for (var i = 0; i < JobCount; i++)
        {
            if (i != without) AddPassive(mJobs![i]?.JobMaster, status);
        }
    }

    private void AddPassive(SkillData? skill, BaseStatus status)
    {
        if (skill == null) return;
        WorkScaleStatus.Clear();
        SkillData.GetHomePassiveBuffStatus(skill, Element, status, WorkScaleStatus);
        UnitScaleStatus.Add(WorkScaleStatus);
    }

    /// <summary>Buffs of which only the strongest of each kind counts.</summary>
    private void AddStrongest(List<BuffEffectParam>? buffs, BaseStatus basis, BaseStatus status)
    {
        if (buffs is { Count: > 0 }) BuffEffectParam.CalcExpensiveBuff(buffs, Element, basis, status, UnitScaleStatus);
    }

    /// <summary>
    /// Collects skills that compete: of each value only the highest bonus and the lowest malus count, while percentages add up.
    /// </summary>
    private sealed class StrongestOfGroup(EElement element)
    {
        private readonly BaseStatus bonus = new();
        private readonly BaseStatus malus = new();
        private readonly BaseStatus memberBonus = new();
        private readonly BaseStatus memberMalus = new();

        public void Add(SkillData? skill, bool calcDecreaseEffect = false)
        {
            if (skill == null) return;
            memberBonus.Clear();
            memberMalus.Clear();
            WorkScaleStatus.Clear();

            // Values that are better when lower stand on the other side.
            SkillData.GetHomePassiveBuffStatus(
                skill, element, memberBonus, memberMalus, memberMalus, memberBonus, WorkScaleStatus, calcDecreaseEffect);
            bonus.ReplaceHighest(memberBonus);
            malus.ReplaceLowest(memberMalus);
            UnitScaleStatus.Add(WorkScaleStatus);
        }

        public void AddTo(BaseStatus status)
        {
            status.Add(bonus);
            status.Add(malus);
        }
    }
}
