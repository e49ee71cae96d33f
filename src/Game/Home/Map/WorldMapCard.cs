namespace VIDA;

/// <summary>Tells of the chosen chapter while its land is seen from near.</summary>
public class WorldMapCard : Widget
{
    protected override void OnEnable()
    {
        if (Hub.FindArea(GlobalVars.SelectedChapter) is not { } chapter) return;
        DataSource.Bind(GameObject, chapter);
        GameParameter.UpdateAll(GameObject);
    }
}
