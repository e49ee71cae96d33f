namespace VIDA;

// A button for each ability that the unit can act with.
public partial class UnitCommands
{
    /// <summary>Name and icon of the button that stands for all abilities without a group.</summary>
    public string OtherSkillName = "", OtherSkillIconName = "";

    // Names of what is tinted on the button of an ability that can't be used now.
    public string AbilityImageBG = "", AbilityImageIcon = "", AbilityName = "";
    public Color AbilityDisableColor = Color.White;

    private readonly List<GameObject> mAbilityButtons = [];

    public List<GameObject> AbilityButtons => mAbilityButtons;

    // While the guide points somewhere, only that may be touched.
    private static bool IsGuided => GameManager.Instance.IsTutorial && UlmyHighlightObject.Instance(false);

    public void SetAbilities(AbilityData[] abilities, Unit unit)
    {
        GameUtility.DestroyGameObjects(mAbilityButtons);
        mAbilityButtons.Clear();
        if (!AbilityButton) return;
        foreach (var ability in abilities)
        {
            if (ability.AbilityType == EAbilityType.Passive) continue;
            var button = Objects.Copy(AbilityButton!, AbilityButton!.Transform.Parent);
            DataSource.Bind(button, ability);
            button.SetActive(true);
            if (!CanUse(unit, ability)) Dim(button);
            SetButtonEvent(button, () => OnSelectAbility(ability));
            mAbilityButtons.Add(button);
        }
        SortButtons();
    }

    public void SortButtons()
    {
        int first = AbilityButton ? AbilityButton!.Transform.SiblingIndex : 0;
        for (int i = 0; i < mAbilityButtons.Count; i++) mAbilityButtons[i].Transform.SiblingIndex = first + 1 + i;
    }

    public void OnSelectAbility(AbilityData ability)
    {
        if (OnCommandSelect is null) return;
        if (IsGuided && GameManager.Instance.GetNextTutorialStep() is { } step)
        {
            if (step == "ShowAbilityCommand" && ability.AbilityID != "AB_SEI_LOWER") return;
            if (step == "ShowMACommand" && ability.AbilityID != "AB_SEI_SHINING_CROSS_TUTORIAL") return;
        }
        OnCommandSelect(CommandTypes.Ability, ability);
    }

    private static bool CanUse(Unit unit, AbilityData ability) =>
        ability.Skills?.Exists(s => !s.IsPassiveSkill() && unit.CheckEnableUseSkill(s) && unit.IsUseSkillCollabo(s, true)) == true;

    // It still answers clicks: the list then tells why.
    private void Dim(GameObject button)
    {
        foreach (string name in new[] { AbilityImageBG, AbilityImageIcon, AbilityName })
        {
            if (string.IsNullOrEmpty(name) || GameUtility.findChildRecursively(button.Transform, name) is not { } part) continue;
            if (part.Get<Graphic>() is { } graphic) graphic.Color = AbilityDisableColor;
        }
    }
}
