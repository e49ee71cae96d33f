namespace VIDA;

/// <summary>An ability that somebody owns, at its rank and with the skills learned so far.</summary>
public partial class AbilityData
{
    /// <summary>The id of the ability that a unit makes from the map effect of its job.</summary>
    public const long UNIQUE_ID_MAP_EFFECT = -1;

    private UnitData? mOwner;
    private long mUniqueID;
    private AbilityParam? mAbilityParam;
    private int mExp;
    private int mRank = 1;
    private int mRankCap = 1;
    private List<SkillData>? mSkills;
    private ConceptCardEffectDecreaseInfo? m_ConceptCardEffectDecreaseInfo;

    /// <summary>Belongs to no group of a job: abilities of masters, maps, artifacts, cards and the like.</summary>
    public bool IsNoneCategory { get; set; }

    public bool IsHideList { get; set; }

    /// <summary>Made for play against others.</summary>
    public bool IsPvp { get; set; }

    public UnitData? Owner => mOwner;
    public long UniqueID => mUniqueID;
    public AbilityParam? Param => mAbilityParam;
    public string? AbilityID => mAbilityParam?.iname;
    public string? AbilityName => mAbilityParam?.name;
    public int Rank => mRank;
    public int Exp => mExp;
    public EAbilityType AbilityType => mAbilityParam?.type ?? 0;
    public EAbilitySlot SlotType => mAbilityParam?.slot ?? 0;
    public LearningSkill[]? LearningSkills => mAbilityParam?.skills;
    public bool IsCreatedByConceptCard => m_ConceptCardEffectDecreaseInfo != null;

    /// <summary>The skills that count: derived skills stand in the place of those that they derive from.</summary>
    public List<SkillData>? Skills => MakeDerivedSkillList(mSkills, m_DeriveSkills);

    /// <param name="rank_cap">0: the cap of the master record.</param>
    public void Setup(
        UnitData? owner,
        long iid,
        string? iname,
        int exp,
        int rank_cap = 0,
        ConceptCardEffectDecreaseInfo? decreaseInfo = null,
        bool is_pvp = false)
    {
        if (string.IsNullOrEmpty(iname))
        {
            Reset();
            return;
        }
        mOwner = owner;
        mAbilityParam = MasterParam.Current?.GetAbilityParam(iname);
        m_ConceptCardEffectDecreaseInfo = decreaseInfo;
        mUniqueID = iid;
        mExp = exp;
        if (mAbilityParam != null) mRankCap = rank_cap > 0 ? rank_cap : mAbilityParam.lvcap;
        mRank = CalcRank();
        mSkills = null;
        IsPvp = is_pvp;
        if (mAbilityParam?.skills == null) return;
        mSkills = new List<SkillData>(mAbilityParam.skills.Length);
        UpdateLearningsSkill(true);
        mAbilityParam.is_pvp = is_pvp;
    }

    public void Reset()
    {
        mUniqueID = 0;
        mAbilityParam = null;
        mExp = 0;
        mRank = 1;
        mSkills = null;
    }

    public bool IsValid() => mAbilityParam != null;

    public int CalcRank() => Math.Min(mExp + 1, GetRankMaxCap());

    public int GetRankMaxCap() => Math.Max(mRankCap, 1);

    /// <summary>An ability cannot outgrow the level of its unit.</summary>
    public int GetRankCap() => mOwner == null ? mRankCap : Math.Min(mRankCap, mOwner.Lv);

    public int GetNextGold() => mRank < GetRankMaxCap() ? MasterParam.Current?.GetAbilityNextGold(mRank) ?? 0 : 0;

    public void GainExp(int exp)
    {
        var cap = GetRankCap();
        if (cap < mRank) return;
        var old = mRank;
        mExp += exp;
        mRank = Math.Min(CalcRank(), cap);
        mExp = Math.Max(mRank - 1, 0);
        if (mRank == old) return;
        foreach (var skill in mSkills ?? []) skill.Setup(skill.SkillID, mRank, GetRankMaxCap());
        mOwner?.UpdateAbilityRankUp();
    }

    public bool CheckEnableUseAbility(UnitData self, int job_index) =>
        mAbilityParam?.CheckEnableUseAbility(self, job_index) == true;

    /// <summary>The skills that come with exactly this rank.</summary>
    public List<string>? GetLearningSkillList(int rank) => LearningSkills == null
        ? null
        : [.. LearningSkills.Where(s => !string.IsNullOrEmpty(s.iname) && s.locklv == rank).Select(s => s.iname)];

    /// <summary>The skills up to this rank that the ability does not have yet in any form.</summary>
    public List<string>? GetLearningSkillList2(int rank)
    {
        if (LearningSkills == null) return null;
        var learned = (Skills ?? []).Select(s =>
            s.IsDerivedSkill ? s.m_BaseSkillIname : string.IsNullOrEmpty(s.ReplaceSkillId) ? s.SkillID : s.ReplaceSkillId).ToHashSet();
        return
        [
            .. LearningSkills.Where(s => !string.IsNullOrEmpty(s.iname) && s.locklv <= rank && !learned.Contains(s.iname))
                .Select(s => s.iname),
        ];
    }

    public SkillData? FindSkillDataInSkills(string iname) => Skills?.Find(s => s != null && s.IsValid() && s.SkillID == iname);

    /// <summary>Shows several abilities as one.</summary>
    public static MixedAbilityData ToMix(IEnumerable<AbilityData> abilitys, string name, string iconName) => new()
    {
        mAbilityParam = new AbilityParam
        {
            name = name, icon = iconName, type = EAbilityType.Active, slot = EAbilitySlot.Action, skills = [new LearningSkill()],
        },
        mSkills = [.. abilitys.SelectMany(a => a.Skills ?? [])],
    };

    public override string ToString() =>
        $"[AbilityData: UniqueID={UniqueID}, Param={Param}, AbilityID={AbilityID}, AbilityName={AbilityName}, Rank={Rank}, " +
        $"Exp={Exp}, AbilityType={AbilityType}, SlotType={SlotType}, LearningSkills={LearningSkills}, Skills={Skills}]";
}
