namespace VIDA;

/// <summary>A skill that a unit may use by itself or not, or all that comes with one of its cards or artifacts.</summary>
public class InvalidSkillParam : ContentSource.Param
{
    public required AutoInvalidSkillEditWindow Editor;

    /// <summary>The unit hasn't learned it yet.</summary>
    public bool IsLocked;
    public EInvalidSkillType ItemType;

    /// <summary>By which the choice is kept: the skill's own name, or that of a place.</summary>
    public required string SkillIname;
    public SkillParam? Skill;

    /// <summary>How far the unit has come with the skill.</summary>
    public int Rank = 1;
    public JobParam? Job;
    public ConceptCardData? ConceptCard;
    public ArtifactData? Artifact;

    private InvalidSkillContentNode? mNode;

    public override void OnEnable(ContentNode node)
    {
        base.OnEnable(node);
        mNode = node as InvalidSkillContentNode;
        Refresh();
    }

    public override void OnDisable(ContentNode node)
    {
        mNode = null;
        base.OnDisable(node);
    }

    public void Refresh()
    {
        if (Skill is not null) mNode.OrNull()?.Setup(this);
        else mNode.OrNull()?.SetupMasterAbility(this);
    }
}

/// <summary>The row of an <see cref="InvalidSkillParam"/>: where it comes from, whether it may be used, and a button that tells more.</summary>
public class InvalidSkillContentNode : ContentNode
{
    public GrowthRow Row;
    public Toggle mSkillOnToggle;
    public VIDA_Button mDetailBtn;

    /// <summary>Covers what can't be chosen yet.</summary>
    public GameObject mMask, mLockIcon;

    private InvalidSkillParam? mInvalidSkillParam;

    /// <summary>A skill of a job.</summary>
    public void Setup(InvalidSkillParam param)
    {
        Row.Show(param.Skill!, param.Rank);
        SetActiveIcon(param.Job is { } job ? AssetPath.JobIconSmall(job) : null);
        SetToggleBtn(param);
    }

    /// <summary>All that a card, an artifact or anything else brings.</summary>
    public void SetupMasterAbility(InvalidSkillParam param)
    {
        string? worn = param.ConceptCard?.Param.name ?? param.Artifact?.ArtifactParam?.name;
        Row.Show(null, LocalizedText.Get("sys.AUTO_INVALID_SKILL_" + param.SkillIname), worn);
        SetActiveIcon(param.ConceptCard is { } card ? AssetPath.ConceptCardIcon(card.Param) : param.Artifact?.ArtifactParam is { } artifact ? AssetPath.ArtifactIcon(artifact) : null);
        Row.Detail!.GameObject.SetActive(worn is not null);
        mDetailBtn.GameObject.SetActive(worn is not null || param.ItemType == EInvalidSkillType.OTHER);
        SetToggleBtn(param);
    }

    protected override void Awake()
    {
        mSkillOnToggle.Changed.Add(isOn => OnSelectSkillBtn(isInvalidSkill: !isOn));
        Popup.Bind(mDetailBtn, SkillDetailOpen);
    }

    private void SkillDetailOpen() => mInvalidSkillParam?.Editor.OnClickDetail(mInvalidSkillParam);

    private void OnSelectSkillBtn(bool isInvalidSkill)
    {
        if (mInvalidSkillParam is { IsLocked: false } shown) shown.Editor.EditInvalidSkill(shown.SkillIname, shown.ItemType, isInvalidSkill);
    }

    private void SetActiveIcon(string? path)
    {
        Row.Icon!.Texture = path is null ? null : AssetManager.Load<Texture2D>(path);
        Row.Icon.Enabled = Row.Icon.Texture;
        Row.Icon.GameObject.SetActive(Row.Icon.Enabled); // without a picture the words move up
    }

    private void SetToggleBtn(InvalidSkillParam param)
    {
        mInvalidSkillParam = param;
        mSkillOnToggle.GameObject.Name = "Use " + Row.Title!.Text;
        mSkillOnToggle.Interactable = !param.IsLocked;
        GameUtility.SetToggle(mSkillOnToggle, !param.IsLocked && !param.Editor.IsInvalidSkillState(param.SkillIname));
        mMask.SetActive(param.IsLocked);
        mLockIcon.SetActive(param.IsLocked);
    }
}
