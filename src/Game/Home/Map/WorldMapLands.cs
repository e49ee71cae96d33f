namespace VIDA;

/// <summary>Shows the lands of that part of the story in which the player is.</summary>
public class WorldMapLands : Widget, IGameParameter
{
    /// <summary>Names the part.</summary>
    public Label? Part;

    /// <summary>Shown while the story goes on in another part.</summary>
    public GameObject? Elsewhere;

    public void UpdateValue()
    {
        var part = Hub.Player.FindLastStoryQuest()?.Chapter?.sectionParam;
        GameUtility.SetText(Part, part?.name ?? "");
        GameUtility.SetGameObjectActive(Elsewhere, FlowNode_SelectLatestChapter.FindLatestQuest()?.Chapter?.sectionParam is { } next && next != part);
        foreach (var pin in this.AllInChildren<WorldMapPin>(inactive: true)) pin.GameObject.SetActive(Hub.FindArea(pin.ChapterID)?.section == part?.iname);
    }

    protected override void Start() => UpdateValue();
}
