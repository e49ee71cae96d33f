namespace VIDA;

/// <summary>Shows the lands of that part of the story in which the player is.</summary>
public class WorldMapLands : Widget, IGameParameter
{
    /// <summary>Names the part.</summary>
    public Label? Part;

    public void UpdateValue()
    {
        var part = Hub.Player.FindLastStoryQuest()?.Chapter?.sectionParam;
        GameUtility.SetText(Part, part?.name ?? "");
        foreach (var pin in this.AllInChildren<WorldMapPin>(inactive: true)) pin.GameObject.SetActive(Hub.FindArea(pin.ChapterID)?.section == part?.iname);
    }

    protected override void Start() => UpdateValue();
}
