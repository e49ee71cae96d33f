using static VIDA.Showing;

namespace VIDA;

/// <summary>An ability of an artifact, and below it those that have taken its place.</summary>
public class ArtifactDetailAbilityContent : Component
{
    public ArtifactDetailAbilityItem mBaseAbilityItem;

    /// <summary>Holds an item, and the lines that tie it to the ability above.</summary>
    public DeriveListItem mDeriveTemplate;

    private List<DeriveListItem> mAbilityItems = [];

    public bool HasDeriveAbility => mAbilityItems.Count > 0;

    /// <param name="howToLearn">Stands in place of the conditions while the artifact has yet to learn the ability.</param>
    public void Init(ViewAbilityData view_ability_data, string? howToLearn)
    {
        var inUse = view_ability_data.deriveAbilities?.FindAll(static other => other.is_enable);
        mAbilityItems = mDeriveTemplate.Repeat(inUse, static (line, other) => line.InChildren<ArtifactDetailAbilityItem>()!.Setup(other.ability!, is_enable: true));
        mBaseAbilityItem.Setup(view_ability_data.baseAbility!, view_ability_data.isEnableBaseAbility, view_ability_data.isLockedBaseAbility, howToLearn);
        ChangeDisplayBaseAbility(true);
    }

    public void ChangeDisplayBaseAbility(bool is_display)
    {
        Reveal(mBaseAbilityItem, is_display || !HasDeriveAbility);
        DeriveListItem.Join(mAbilityItems, is_display);
    }
}

/// <summary>One ability: what it does, for whom, and whether it is of any use yet.</summary>
public class ArtifactDetailAbilityItem : GrowthRow
{
    /// <summary>The unit or the job that alone can use it.</summary>
    public RawImage mUnitIcon, mJobIcon;
    public Label mConditionsText;
    public GameObject mDisableMask, mLockImage;

    private AbilityParam mAbilityParam;

    public void Setup(AbilityParam ability_param, bool is_enable, bool is_locked = false, string? howToLearn = null)
    {
        var (conditions, unit, job) = (new AbilityConditions(), ability_param.FindConditionUnitParams(MasterNow).LastOrDefault(), ability_param.FindConditionJobParams(MasterNow).LastOrDefault());
        conditions.Setup(mAbilityParam = ability_param, MasterNow);
        Show(ability_param);
        Put(mConditionsText, howToLearn ?? conditions.MakeConditionsText().TrimEnd());
        Reveal(mLockImage, is_locked);
        Reveal(mDisableMask, !is_locked && !is_enable);
        Reveal(mUnitIcon, unit != null);
        Reveal(mJobIcon, job != null);
        if (unit != null) LoadPicture(mUnitIcon, AssetPath.UnitIconSmall(unit, null));
        if (job != null) LoadPicture(mJobIcon, AssetPath.JobIconSmall(job));
    }

    public void OpenAbilityDetail() => Popup.Open<AbilityDetailWindow>(GameSettings.Instance.Dialog_AbilityDetail, this)?.Refresh(mAbilityParam);
}
