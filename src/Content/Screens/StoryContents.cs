namespace Content.Screens;

/// <summary>The story's table of contents: its chapters in a list, from which the player can go to any of them.</summary>
internal static class StoryContents
{
    [Tree("UI/StoryContents")]
    public static GameObject Window()
    {
        var window = Ui.Dialog<QuestChapterList>("StoryContents", WindowSize.Medium);
        Ui.Header(window, "Contents", exit: "Closed");
        var pins = window.Pins();
        var parts = Parts(window);
        var list = Ui.List(window, gap: 8);
        var row = Ui.Row<ListItemEvents>(list, 84).Named("ChapterLine");
        var words = Ui.Stack(row).Grow();
        Ui.Value(words, ParameterTypes.QUESTLIST_CHAPTERNAME, TextLook.Name);
        Ui.Value(words, ParameterTypes.QUESTLIST_SECTIONEXPR, TextLook.Secondary);
        Ui.Icon(row, Emblem.Star);
        row.GameObject.Add<UlmyChapterItem>().progressText = Ui.Word(row, size: 20);
        Ui.Press(row).Click(row.Select);
        (window.ItemTemplate, window.ItemContainer) = (row.Hidden().GameObject, list.Content!.GameObject);
        (window.Descending, window.RefreshOnStart, window.WorldMapControllerID) = (false, false, Home.World.Map);

        // The sections first: they tell the chapter where the player is, which the list of chapters forgets while it is open.
        window.Node<FlowNode_Startup>().Link(parts, "Refresh").Link("Refreshed", pins, "To the top");
        parts.Link("Selected", pins, "To the top");
        pins.Link("Selected", window.Exit("Chosen"));
        return window.GameObject;
    }

    /// <summary>The sections of this part of the story, each of which has chapters of its own.</summary>
    private static FlowNode_GameObject Parts(QuestChapterList window)
    {
        var line = Ui.Line(window, 10).Named("Sections");
        var sections = line.GameObject.Add<QuestSectionList>();
        var tab = Ui.Button(line, "", ButtonKind.Cobalt, ButtonSize.Small).Named("Section").Size(height: 44);
        var banner = tab.GameObject.Add<UlmyWorldBannerItem>();
        banner.SectionText = tab.InChildren<Label>()!.Shows(ParameterTypes.QUESTLIST_SECTIONNAME);
        banner.ChapterText = Ui.Text(tab, "", TextLook.Small).Hidden();
        tab.Click(tab.GameObject.Add<ListItemEvents>().Select);
        (sections.ItemTemplate, sections.ItemContainer) = (tab.Hidden().GameObject, line.GameObject);
        sections.RefreshOnStart = false; // a look at a section leaves the map below where it is
        return window.Node<FlowNode_GameObject>(n => n.Target = sections);
    }
}
