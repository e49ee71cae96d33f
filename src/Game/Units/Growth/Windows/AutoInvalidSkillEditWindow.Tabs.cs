namespace VIDA;

// Which skills are listed: those of one job, and of these the ones that come from one place.
public partial class AutoInvalidSkillEditWindow
{
    /// <summary>In the order of <see cref="ETabType"/>. Those of abilities are named after what the job calls them.</summary>
    public Toggle[] AbilityTabs = [];

    /// <summary>A job of the unit, where its host doesn't show them.</summary>
    public GrowthRow? mTabLeftTemplete;
    public ScrollView mContentController;
    public GameObject NoSkills;

    private JobData mSelectJobData;
    private ETabType mSelectTab = ETabType.UNIQUE_ABILITY;
    private UnitData.InvalidSkillList mSkillList;

    // The unit, the kind of battle and the job that it has there. Once they change, that job is looked at.
    private (long Unit, EInvalidSkillApplyType Kind, long Job) mShown;

    /// <param name="current">The unit's job, which is looked at first.</param>
    private void ShowJobs(JobData current)
    {
        mSkillList = mSelectUnit.CreateInvalidSkillList();
        var shown = (mSelectUnit.UniqueID, SelectApplyType, current.UniqueID);
        SetSelectJobTabList(mShown == shown ? Array.Find(mSelectUnit.Jobs!, job => job.UniqueID == mSelectJobData.UniqueID) ?? current : current);
        mShown = shown;
    }

    private void SetSelectTab(ETabType tab)
    {
        if (mSelectTab == tab) return;
        mSelectTab = tab;
        if (mSelectUnit != null) ShowSkills();
    }

    private void SetSelectJobTabList(JobData job)
    {
        mSelectJobData = job;
        CreateJobTabList();
        NameTab(ETabType.BASIC_ABILITY, "sys.UE_AUTO_SHARED");
        NameTab(ETabType.UNIQUE_ABILITY, "sys.UE_AUTO_OWN");
        ETabType[] filled = [.. Enum.GetValues<ETabType>().Where(HasSkills)];
        if (filled.Length > 0 && !filled.Contains(mSelectTab)) mSelectTab = filled[0];
        foreach (var (kind, tab) in AbilityTabs.Index())
        {
            tab.GameObject.SetActive(filled.Contains((ETabType)kind));
            GameUtility.SetToggle(tab, kind == (int)mSelectTab);
        }
        NoSkills.SetActive(filled.Length == 0);
        ShowSkills();
    }

    private bool HasSkills(ETabType tab) => mSelectJobData.IsActivated && (tab == ETabType.MASTER_ABILITY || SkillsOf(tab).Any());

    /// <summary>Those that the unit could use as it is now.</summary>
    private IEnumerable<UnitData.InvalidSkillList.Data.SkillSet> SkillsOf(ETabType tab)
    {
        var job = mSkillList.SkillSet[Array.IndexOf(mSelectUnit.Jobs!, mSelectJobData)];
        var skills = tab switch { ETabType.BASIC_ABILITY => job.BaseSkillList, ETabType.UNIQUE_ABILITY => job.FixSkillList, _ => job.OtherSkillList };
        return skills.Where(static set => !set.IsLock && set.SkillParam.timing == ESkillTiming.Used);
    }

    private void NameTab(ETabType tab, string otherwise)
    {
        bool isOwn = tab == ETabType.UNIQUE_ABILITY;
        var ability = mSelectJobData.LearnAbilitys.LastOrDefault(ability => ability is { AbilityType: EAbilityType.Active, Param: { } param } && mSelectJobData.IsOwnAbility(param) == isOwn);
        foreach (var label in AbilityTabs[(int)tab].AllInChildren<Label>(inactive: true)) label.Text = ability?.AbilityName ?? LocalizedText.Get(otherwise);
    }

    /// <summary>Those that the unit has still to learn can't be chosen.</summary>
    private void CreateJobTabList()
    {
        if (mTabLeftTemplete.OrNull() is not { } template) return;
        var jobs = mSelectUnit.Jobs!.Where((job, i) => job.IsActivated || i < mSelectUnit.NumJobsAvailable);
        template.Repeat(jobs, (tab, job) =>
        {
            tab.Show(job.Param, !job.IsActivated ? LocalizedText.Get("sys.UE_JOB_OPEN") : job == mSelectUnit.CurrentJob ? LocalizedText.Get("sys.UE_AUTO_JOB") : "");
            tab.Mark!.SetActive(job == mSelectJobData);
            tab.Button!.Interactable = job.IsActivated;
            tab.OnClick(() => SetSelectJobTabList(job));
        });
    }

    private void ShowSkills()
    {
        mSkillListTemplete.ClearCopies();
        mContentController.ToTop();
        if (!mSelectJobData.IsActivated) return;
        if (mSelectTab == ETabType.MASTER_ABILITY) SetViewMasterAbilities();
        else SetViewSkills();
    }

    private void SetViewSkills()
    {
        foreach (var set in SkillsOf(mSelectTab))
            Add(new() { Editor = this, ItemType = EInvalidSkillType.SKILL, SkillIname = set.SkillParam.iname, Skill = set.SkillParam, Rank = set.Rank, Job = mSelectJobData.Param });
    }

    /// <summary>What comes with the things that the unit wears is switched by their places, whether or not anything is there now.</summary>
    private void SetViewMasterAbilities()
    {
        for (int slot = 0; slot < UnitData.ConceptCardSlots; slot++)
        {
            Add(new()
            {
                Editor = this, ItemType = EInvalidSkillType.CONCEPT_CARD, SkillIname = (EMasterAbilityType.MAIN_CONCEPTCARD_ABILITY + slot).ToString(),
                ConceptCard = mSelectUnit.GetConceptCardByIndex(slot), IsLocked = !mSelectUnit.IsUnlockConceptCardSlot(slot),
            });
        }
        var artifacts = mSelectJobData.GetSortArifactData();
        for (int slot = 0; slot < JobData.ARTIFACT_SLOT_TYPES.Length; slot++)
        {
            Add(new()
            {
                Editor = this, ItemType = EInvalidSkillType.ARTIFACT, SkillIname = (EMasterAbilityType.ARTIFACT1_ABILITY + slot).ToString(),
                Artifact = artifacts.ElementAtOrDefault(slot), IsLocked = ArtifactSlots.IsLockedArtifactSlot(slot, mSelectJobData, mSelectUnit),
            });
        }
        Add(new() { Editor = this, ItemType = EInvalidSkillType.OTHER, SkillIname = nameof(EMasterAbilityType.OTHER_ABILITY) });
    }

    private void Add(InvalidSkillParam param) => mSkillListTemplete.AddCopy(row => row.SetParam(param));

    /// <summary>Where a skill comes from: an ability that the job shares, its own one, what the unit wears, or anything else.</summary>
    public enum ETabType
    {
        BASIC_ABILITY = 0,
        UNIQUE_ABILITY = 1,
        MASTER_ABILITY = 2,
        OTHER_ABILITY = 3,
    }
}
