namespace VIDA;

/// <summary>
/// Which skills a unit may use when it fights by itself. A skill that is switched off is so in every job; what comes with artifacts and
/// cards is switched by place, job by job. Whatever the player switches is saved at once, so it doesn't matter how the page is left.
/// </summary>
[Pin(INPUT_INITIALIZE, "初期化", PinTypes.Input)]
[Pin(INPUT_GET_REQUEST_CALLBACK, "初期設定情報取得CallBack", PinTypes.Input)]
[Pin(INPUT_SET_REQUEST_CALLBACK, "ON/OFF情報保存CallBack", PinTypes.Input)]
[Pin(OUTPUT_INVALID_SKILL_GET, "REQ_ON/OFF情報取得", PinTypes.Output)]
[Pin(OUTPUT_INVALID_SKILL_SET, "REQ_ON/OFF情報保存", PinTypes.Output)]
public partial class AutoInvalidSkillEditWindow : Screen, IUnitPage
{
    public const int INPUT_INITIALIZE = 1, INPUT_GET_REQUEST_CALLBACK = 2, INPUT_SET_REQUEST_CALLBACK = 10;
    public const int OUTPUT_INVALID_SKILL_GET = 101, OUTPUT_INVALID_SKILL_SET = 102;

    /// <summary>Where the player may choose it: a tab for each kind of battle, in their order.</summary>
    public Toggle[] Kinds = [];

    /// <summary>Shows once the settings are known.</summary>
    public GameObject Settings;

    /// <summary>While it is off, the unit uses whatever it has.</summary>
    public Toggle EnableSwitch;

    /// <summary>Shows where two kinds of battle share what is switched.</summary>
    public GameObject ArenaNote;
    public InvalidSkillContentNode mSkillListTemplete;
    public CanvasGroup mSkillListRoot;

    private UnitData? mGivenUnit;
    private UnitData mSelectUnit;

    // What the player wants, for all kinds of battle.
    private List<InvalidSkill> mEditInvalidSkill = [];

    // How many saves the server hasn't answered yet.
    private int mUnanswered;

    /// <summary>The one in which something was switched last.</summary>
    public static AutoInvalidSkillEditWindow? Instance { get; private set; }

    /// <summary>The kind of battle that is chosen; the next window begins with it.</summary>
    public static EInvalidSkillApplyType SelectApplyType { get; set; }

    /// <summary>Its host gives it the unit as it stands in a party.</summary>
    public bool IsPopupWindow { get; set; }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case INPUT_INITIALIZE: Initialized(); break;
            case INPUT_GET_REQUEST_CALLBACK: SetInvalidSkillData(); break;
            case INPUT_SET_REQUEST_CALLBACK: mUnanswered--; break;
        }
    }

    public void Refresh(UnitData unit)
    {
        mGivenUnit = unit;
        Initialized();
    }

    public long GetTargetUnitIid() => mSelectUnit.UniqueID;

    /// <summary>What is switched for the chosen kind of battle.</summary>
    public List<InvalidSkill> GetInvalidSkillData() => mEditInvalidSkill.FindAll(static entry => entry.mApplyType == SelectApplyType);

    public bool IsInvalidSkillState(string name) => mEditInvalidSkill.Exists(entry => Matches(entry, name));

    /// <summary>Tells all about a skill, or about what brings it.</summary>
    public void OnClickDetail(InvalidSkillParam param)
    {
        if (param.Skill is { } skill) Tell(skill, param.Rank);
        else if (param.ConceptCard is { } card) CloserLook.AtCard(card);
        else if (param.Artifact is { } artifact) CloserLook.AtArtifact(artifact, this);
        else if (param.ItemType == EInvalidSkillType.OTHER) UIUtility.SystemMessage(LocalizedText.Get("sys.AUTO_INVALID_SKILL_OTHER_ABILITY"), LocalizedText.Get("sys.UE_AUTO_OTHER_ABOUT"), null);
    }

    public void EditInvalidSkill(string name, EInvalidSkillType kind, bool isListed)
    {
        if (IsInvalidSkillState(name) == isListed) return;
        long job = kind == EInvalidSkillType.SETTING ? 0 : mSelectJobData.UniqueID;
        if (isListed) mEditInvalidSkill.Add(new InvalidSkill { mSkilIname = name, mItemType = kind, mJobIid = job, mApplyType = SelectApplyType });
        else mEditInvalidSkill.RemoveAll(entry => Matches(entry, name));
        Save();
    }

    protected override void Awake()
    {
        EnableSwitch.Changed.Add(SetInvalidSkillUseSetting);
        foreach (var (kind, tab) in AbilityTabs.Index())
        {
            tab.Changed.Add(isOn =>
            {
                if (isOn) SetSelectTab((ETabType)kind);
            });
        }
    }

    private void Initialized()
    {
        if (mGivenUnit is null) return;
        Settings.SetActive(GlobalVars.IsInvalidSkillRequested);
        if (GlobalVars.IsInvalidSkillRequested) SetInvalidSkillData();
        else Fire(OUTPUT_INVALID_SKILL_GET);
    }

    private void SetInvalidSkillData()
    {
        if (mGivenUnit is not { } unit) return;
        bool isOther = mSelectUnit?.UniqueID != unit.UniqueID;
        mSelectUnit = IsPopupWindow ? unit : AsItFights(unit);
        // The screen's copy of a unit doesn't hear of what is saved here.
        var keeper = mSelectUnit == unit && !IsPopupWindow ? GameManager.Instance.Player.FindUnitDataByUniqueID(unit.UniqueID) ?? unit : mSelectUnit;
        if (isOther || mUnanswered == 0) mEditInvalidSkill = [.. keeper.InvalidSkill.InvalidSkills];
        foreach (var (kind, tab) in Kinds.Index()) GameUtility.SetToggle(tab, kind == (int)SelectApplyType);
        Settings.SetActive(true);
        ArenaNote.SetActive(SelectApplyType is EInvalidSkillApplyType.DUEL or EInvalidSkillApplyType.DUEL_DEF);
        SetViewInvalidSkillEnable();
        if (mSelectUnit.CurrentJob is { } job) ShowJobs(job);
    }

    private UnitData AsItFights(UnitData unit) => SelectApplyType switch
    {
        EInvalidSkillApplyType.DUEL => PlayerPartyTypes.Arena,
        EInvalidSkillApplyType.DUEL_DEF => PlayerPartyTypes.ArenaDef,
        EInvalidSkillApplyType.GvG => PlayerPartyTypes.GvG,
        _ => PlayerPartyTypes.Normal,
    } is not PlayerPartyTypes.Normal and var party ? GameManager.Instance.Player.FindUnitDataCheckUnitOverWrite(party, unique_id: unit.UniqueID) ?? unit : unit;

    private void SetInvalidSkillUseSetting(bool isOn)
    {
        EditInvalidSkill(InvalidSkillData.SYS_USE_INVALIDSKILL_KEY, EInvalidSkillType.SETTING, isOn);
        SetViewInvalidSkillEnable();
        if (!IsPopupWindow) NotifyList.Push(LocalizedText.Get(isOn ? "sys.INVALID_SKILL_SELECT_ENABLE" : "sys.INVALID_SKILL_SELECT_DISABLE"));
    }

    private void SetViewInvalidSkillEnable()
    {
        bool isOn = IsInvalidSkillState(InvalidSkillData.SYS_USE_INVALIDSKILL_KEY);
        GameUtility.SetToggle(EnableSwitch, isOn);
        (mSkillListRoot.Alpha, mSkillListRoot.Interactable) = (isOn ? 1 : 0.5f, isOn);
    }

    private void Save()
    {
        if (IsPopupWindow && UnitOverWriteUtility.IsTempOverWrite(GlobalVars.OverWritePartyType))
        {
            UnitOverWriteUtility.EditGvGTempPartyInvalidSkill(mSelectUnit.UniqueID, GetInvalidSkillData());
            return;
        }
        Instance = this;
        mUnanswered++;
        Fire(OUTPUT_INVALID_SKILL_SET);
    }

    /// <summary>What a skill does, and in whose place it stands.</summary>
    private void Tell(SkillParam skill, int rank)
    {
        string about = SkillEffects.Of(skill, rank, Math.Max(skill.lvcap, 1)) is var line && line != skill.expr ? $"{skill.expr}\n{line}" : skill.expr;
        if (mSelectUnit.CreateSkillDeriveParam(skill, Array.IndexOf(mSelectUnit.Jobs!, mSelectJobData))?.m_BaseParam is { } before)
            about += "\n" + LocalizedText.Get("sys.UE_SKILL_INSTEAD", before.name);
        UIUtility.SystemMessage(skill.name, about, null);
    }

    private bool Matches(InvalidSkill entry, string name) => entry.mApplyType == SelectApplyType && entry.mSkilIname == name
        && (entry.mItemType is EInvalidSkillType.SKILL or EInvalidSkillType.SETTING || entry.mJobIid == mSelectJobData.UniqueID);
}
