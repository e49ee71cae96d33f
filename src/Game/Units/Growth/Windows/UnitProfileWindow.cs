namespace VIDA;

/// <summary>Who a unit is, apart from its values.</summary>
public class UnitProfileWindow : Component, IUnitPage
{
    /// <summary>Each is made with the end of its key, which follows the unit's name in the table "unit". One without a text is left alone.</summary>
    public Label[] ProfileTexts = [];
    public Label Birth, Illustrator;
    public GrowthRow LeaderSkill;

    /// <summary>For a unit whose main card has a leader's skill, too.</summary>
    public VIDA_Button SwitchLeaderSkillButton;
    public UnitStatusDetailWindow Details;

    private string[]? m_ProfileTextKeys;

    public void Refresh(UnitData unit)
    {
        RefreshProfileText(unit);
        RefreshIllustratorName(unit);
        Birth.Text = LocalizedText.Get("sys.UE_BORN", UnitParam.GetBirthplaceName(unit.UnitParam.birthID));
        LeaderSkill.GameObject.SetActive(unit.CurrentLeaderSkill != null);
        if (unit.CurrentLeaderSkill is { } lead) LeaderSkill.Show(lead.SkillParam);
        SwitchLeaderSkillButton.Interactable = unit.MainConceptCard?.LeaderSkillIsAvailable() == true;
        Details.RefreshStatus(unit);
    }

    private void RefreshProfileText(UnitData unit)
    {
        m_ProfileTextKeys ??= Array.ConvertAll(ProfileTexts, static label => label.Text);
        foreach (var (label, key) in ProfileTexts.Zip(m_ProfileTextKeys).Where(static text => text.Second != "")) label.Text = LocalizedText.Get($"unit.{unit.UnitID}_{key.TrimStart('_')}");
    }

    /// <summary>Clothes may come with a picture by somebody else.</summary>
    private void RefreshIllustratorName(UnitData unit) =>
        Illustrator.Text = unit.GetSelectedSkin()?.Illustrator is { Length: > 0 } name ? name : LocalizedText.Get($"unit.{unit.UnitID}_ILLUST");
}
