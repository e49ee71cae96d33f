namespace VIDA;

/// <summary>All abilities of an artifact with what they turn into, who can wear it, and which sets it belongs to.</summary>
public class ArtifactDetailWindow : Popup
{
    public const string PATH = "UI/ArtifactDetail";

    /// <summary>The mark of a row shows while the ability is not learnt, or of no use to the unit.</summary>
    public GrowthRow mAbilityContentTemplate, mDeriveTemplate;

    /// <summary>What it gives to whoever wears it.</summary>
    public StatusList mStatus;

    public GameObject mAbilityEmptyTextObject;
    public Toggle mHideDisplayAbilityToggle;
    public VIDA_Button mSetEffectsButton;

    private static ArtifactParam? s_ArtifactParam;

    private readonly List<GrowthRow> mReplaced = [];
    private ArtifactParam? mCurrentArtifactParam;
    private ArtifactData? mCurrentArtifactData;
    private UnitData? mCurrentUnit;
    private JobData? mCurrentJob;

    /// <summary>Names the artifact for the next window that opens with none bound.</summary>
    public static void SetArtifactParam(ArtifactParam? artifactParam) => s_ArtifactParam = artifactParam;

    /// <param name="unit">With a unit and an artifact of the player's, each ability is checked against the two.</param>
    public static List<ViewAbilityData> CreateViewData(ArtifactParam param, ArtifactData? artifact, UnitData? unit, List<AbilityDeriveParam> derivations)
    {
        var views = new Dictionary<string, ViewAbilityData>();
        foreach (var ability in (param.abil_inames ?? []).Where(static iname => !string.IsNullOrEmpty(iname)).Distinct()
            .Select(static iname => Hub.MasterParam.GetAbilityParam(iname)).OfType<AbilityParam>())
        {
            bool isLocked = artifact?.LearningAbilities?.Exists(learnt => learnt.Param == ability) == false;
            (views[ability.iname] = new ViewAbilityData()).AddAbility(ability, IsUsable(ability), isLocked);
        }
        foreach (var derivation in derivations)
        {
            views.GetValueOrDefault(derivation.BaseAbilityIname ?? "")?
                .AddAbility(derivation.BaseAbilityIname!, derivation, derivation.DeriveAbilityIname!, IsUsable(derivation.m_DeriveParam));
        }
        return [.. views.Values.OrderByDescending(static view => view.isEnableBaseAbility || view.deriveAbilities?.Exists(static other => other.is_enable) == true)];

        bool IsUsable(AbilityParam? ability) => unit is null || artifact is null || ability?.CheckEnableUseAbility(unit, unit.JobIndex) == true;
    }

    protected override void Start()
    {
        (mCurrentArtifactData, mCurrentUnit, mCurrentJob) = (Bound<ArtifactData>(), Bound<UnitData>(), Bound<JobData>());
        (mCurrentArtifactParam, s_ArtifactParam) = (Bound<ArtifactParam>() ?? s_ArtifactParam ?? mCurrentArtifactData?.ArtifactParam, null);
        if (mCurrentArtifactParam is null) TakeGlobalSelection();
        if (mCurrentArtifactParam is not { } param) return;
        DataSource.Bind(GameObject, param);
        DataSource.Bind(GameObject, mCurrentArtifactData);
        RefreshView(param);
        GameParameter.UpdateAll(GameObject);
    }

    private T? Bound<T>() => DataSource.FindDataOfClass<T>(GameObject, default);

    private void TakeGlobalSelection()
    {
        mCurrentArtifactData = Player.FindArtifactByUniqueID(GlobalVars.SelectedArtifactUniqueID);
        mCurrentArtifactParam = mCurrentArtifactData?.ArtifactParam;
        mCurrentUnit = Player.FindUnitDataByUniqueID(GlobalVars.SelectedUnitUniqueID);
        mCurrentJob = mCurrentUnit?.GetJobData(GlobalVars.SelectedUnitJobIndex);
    }

    private void RefreshView(ArtifactParam param)
    {
        BaseStatus add = new(), scale = new();
        if (mCurrentArtifactData is { } own) own.GetHomePassiveBuffStatus(add, scale, include_all: true);
        else param.GetHomePassiveBuffStatus(add, scale);
        mStatus.SetValues(add, scale);

        var derived = mCurrentArtifactData is null ? null : mCurrentUnit?.GetSkillAbilityDeriveData(mCurrentJob, Bound<ArtifactTypes>(), param);
        var views = CreateViewData(param, mCurrentArtifactData, mCurrentUnit, derived?.GetAvailableAbilityDeriveParams() ?? []);
        mAbilityEmptyTextObject.SetActive(views.Count == 0);
        foreach (var view in views)
        {
            var row = AddRow(mAbilityContentTemplate, view.baseAbility!, view.isEnableBaseAbility && !view.isLockedBaseAbility);
            if (view.isLockedBaseAbility) GameUtility.SetText(row.Amount, param.HowToLearn(view.baseAbility!));
            var inUse = view.deriveAbilities?.FindAll(static other => other.is_enable) ?? [];
            if (inUse.Count > 0) mReplaced.Add(row);
            foreach (var other in inUse) AddRow(mDeriveTemplate, other.ability!, isInUse: true);
        }
        mHideDisplayAbilityToggle.Transform.Parent!.GameObject.SetActive(mReplaced.Count > 0);
        mHideDisplayAbilityToggle.Changed.Add(isOn => mReplaced.ForEach(row => row.GameObject.SetActive(isOn)));
        mSetEffectsButton.Interactable = Hub.MasterParam.ExistSkillAbilityDeriveDataWithArtifact(param.iname);
        Bind(mSetEffectsButton, () => Open<ArtifactSetList>(ArtifactSetList.PATH, this)?.Show(param));
    }

    private GrowthRow AddRow(GrowthRow template, AbilityParam ability, bool isInUse) => template.AddCopy(row =>
    {
        var conditions = new AbilityConditions();
        conditions.Setup(ability, Hub.MasterParam);
        row.Show(AssetPath.AbilityIcon(ability), ability.name, ability.expr, conditions.MakeConditionsText().TrimEnd());
        row.Mark!.SetActive(!isInUse);
        row.OnClick(() => Open<AbilityDetailWindow>(GameSettings.Instance.Dialog_AbilityDetail, this)?.Refresh(ability));
    });
}

/// <summary>The sets that an artifact belongs to, and what each turns into what.</summary>
public class ArtifactSetList : Popup
{
    public const string PATH = "UI/ArtifactSetList";

    public SkillAbilityDeriveListItem m_SetListItemTemplate;

    public void Show(ArtifactParam param) =>
        m_SetListItemTemplate.Repeat(Hub.MasterParam.FindAllSkillAbilityDeriveDataWithArtifact(param.iname), static (row, set) => row.Setup(set));
}
