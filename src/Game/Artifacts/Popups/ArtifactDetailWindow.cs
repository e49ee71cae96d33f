/*
 * Works out which abilities an artifact brings, what they turn into and whether the unit can use
 * them, and shows them in a popup. Start takes the artifact bound to the window, the one named
 * through SetArtifactParam, or the global selection. RefreshView then fills the labels and repeats
 * one ability block for each view from CreateViewData. The toggle passes its state on to the
 * blocks, and the sets button opens ArtifactSetList for the same artifact.
 */
namespace VIDA;

/// <summary>All abilities of an artifact with what they turn into, who can wear it, and which sets it belongs to.</summary>
public class ArtifactDetailWindow : Popup
{
    public const string PATH = "UI/ArtifactDetail";

    public ArtifactDetailAbilityContent mAbilityContentTemplate;

    /// <summary>What it gives to whoever wears it.</summary>
    public StatusList mStatus;

    /// <summary>Says what the values of play against others are, if there are any.</summary>
    public GameObject mVersusNote;

    /// <summary>What its plain attacks bring along.</summary>
    public Label Blows;

    public GameObject mAbilityEmptyTextObject;
    public Toggle mHideDisplayAbilityToggle;
    public VIDA_Button mSetEffectsButton;

    /// <summary>
    /// Must be set before the window's Start, which clears it even when a bound record wins, so
    /// that the name doesn't reach a later window.
    /// </summary>
    private static ArtifactParam? s_ArtifactParam;

    private List<ArtifactDetailAbilityContent> mAbilityContents = [];
    private ArtifactParam? mCurrentArtifactParam;
    /// <summary>
    /// Null when only the record is known. Abilities then count as usable and not locked, and none
    /// of them is shown as turning into another.
    /// </summary>
    private ArtifactData? mCurrentArtifactData;
    private UnitData? mCurrentUnit;
    private JobData? mCurrentJob;

    /// <summary>Names the artifact for the next window that opens with none bound.</summary>
    public static void SetArtifactParam(ArtifactParam? artifactParam) => s_ArtifactParam = artifactParam;

    /// <param name="unit">With a unit and an artifact of the player's, each ability is checked against the two.</param>
    public static List<ViewAbilityData> CreateViewData(ArtifactParam param, ArtifactData? artifact, UnitData? unit, List<AbilityDeriveParam> derivations)
    {
        // Keyed by the ability's iname, so that the derivations below find the ability they start
        // from.
        var views = new Dictionary<string, ViewAbilityData>();
        // Empty names, repeats and names without a record are left out. An ability is locked only
        // if there is an artifact and it hasn't learnt it.
        foreach (var ability in (param.abil_inames ?? []).Where(static iname => !string.IsNullOrEmpty(iname)).Distinct()
            .Select(static iname => Hub.MasterParam.GetAbilityParam(iname)).OfType<AbilityParam>())
        {
            (views[ability.iname] = new ViewAbilityData()).AddAbility(ability, IsUsable(ability), artifact?.HasLearnt(ability) == false);
        }
        // Has to follow the loop above, since a derivation is skipped unless its base ability
        // already has a view.
        foreach (var derivation in derivations)
        {
            // What isn't learnt yet turns into nothing.
            if (views.GetValueOrDefault(derivation.BaseAbilityIname ?? "") is { isLockedBaseAbility: false } view)
                view.AddAbility(derivation.BaseAbilityIname!, derivation, derivation.DeriveAbilityIname!, IsUsable(derivation.m_DeriveParam));
        }
        // Views with something usable, be it the base ability or one it turns into, come first.
        // The sort is stable, so within each group the order stays as it was.
        return [.. views.Values.OrderByDescending(static view => view.isEnableBaseAbility || view.deriveAbilities?.Exists(static other => other.is_enable) == true)];

        // Without a unit or an artifact there is nothing to check against, so the answer is yes.
        // With both, an ability without a record is not usable.
        bool IsUsable(AbilityParam? ability) => unit is null || artifact is null || ability?.CheckEnableUseAbility(unit, unit.JobIndex) == true;
    }

    protected override void Start()
    {
        (mCurrentArtifactData, mCurrentUnit, mCurrentJob) = (Bound<ArtifactData>(), Bound<UnitData>(), Bound<JobData>());
        (mCurrentArtifactParam, s_ArtifactParam) = (Bound<ArtifactParam>() ?? s_ArtifactParam ?? mCurrentArtifactData?.ArtifactParam, null);
        // The last resort. It also replaces the bound unit and job, so that all of them come from
        // the same selection.
        if (mCurrentArtifactParam is null) TakeGlobalSelection();
        if (mCurrentArtifactParam is not { } param) return;
        // Bound before the view is filled, so that UpdateAll at the end finds the data on this
        // object.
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
        // Without a piece of the player's, a preview made from the record supplies the values and
        // the learnt abilities.
        var artifact = mCurrentArtifactData ?? ArtifactData.Preview(param);
        // IndexOf gives -1 if there is no unit or its jobs lack this one; Max turns that into 0,
        // the first job.
        mStatus.SetValues(artifact, mCurrentUnit, Math.Max(Array.IndexOf(mCurrentUnit?.Jobs ?? [], mCurrentJob), 0));
        Blows.Text = artifact.BattleEffectSkill?.SkillParam is { } blows ? LocalizedText.Get("sys.ARTI_BLOWS", SkillEffects.Of(blows)) : "";
        Blows.GameObject.SetActive(Blows.Text != "");
        mVersusNote.SetActive(artifact.PvpSkill != null || artifact.LearningAbilities?.Exists(static ability => ability.IsPvp) == true);
        // Derivations are looked up only for a piece of the player's together with a unit;
        // otherwise the list is empty.
        var derived = mCurrentArtifactData is null ? null : mCurrentUnit?.GetSkillAbilityDeriveData(mCurrentJob, Bound<ArtifactTypes>(), param);
        var views = CreateViewData(param, mCurrentArtifactData, mCurrentUnit, derived?.GetAvailableAbilityDeriveParams() ?? []);
        mAbilityEmptyTextObject.SetActive(views.Count == 0);
        mAbilityContents = mAbilityContentTemplate.Repeat(views, (content, view) =>
            content.Init(view, artifact.HasLearnt(view.baseAbility!) ? null : param.HowToLearn(view.baseAbility!)));
        // If no block has a derived ability, the base abilities show whatever the toggle says, so
        // its parent object is hidden.
        mHideDisplayAbilityToggle.Transform.Parent!.GameObject.SetActive(mAbilityContents.Exists(static content => content.HasDeriveAbility));
        // Added once, because RefreshView runs only from Start. Another run would add the handler
        // a second time.
        mHideDisplayAbilityToggle.Changed.Add(ChangeDisplayBaseAbility);
        // Uses the same iname as the list behind the button, which is thus not offered when there
        // is no set to show.
        mSetEffectsButton.Interactable = Hub.MasterParam.ExistSkillAbilityDeriveDataWithArtifact(param.iname);
        Bind(mSetEffectsButton, () => Open<ArtifactSetList>(ArtifactSetList.PATH, this)?.Show(param));
    }

    private void ChangeDisplayBaseAbility(bool is_display) => mAbilityContents.ForEach(content => content.ChangeDisplayBaseAbility(is_display));
}

/// <summary>The sets that an artifact belongs to, and what each turns into what.</summary>
public class ArtifactSetList : Popup
{
    public const string PATH = "UI/ArtifactSetList";

    public SkillAbilityDeriveListItem m_SetListItemTemplate;

    public void Show(ArtifactParam param) =>
        m_SetListItemTemplate.Repeat(Hub.MasterParam.FindAllSkillAbilityDeriveDataWithArtifact(param.iname), static (row, set) => row.Setup(set));
}
