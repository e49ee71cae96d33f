namespace VIDA;

/// <summary>What a unit found behind a door that is now wide open.</summary>
public class UnitTobiraLearnAbilityPopup : GrowthShow
{
    public Label TitleText;
    public GrowthRow BonusTemplate;

    public void Setup(string title, IEnumerable<(string Title, string About)> bonuses)
    {
        TitleText.Text = title;
        BonusTemplate.Repeat(bonuses, static (row, bonus) => row.Show(null, bonus.Title, bonus.About));
    }
}
