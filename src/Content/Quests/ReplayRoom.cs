using Content.Home;

namespace Content.Quests;

/// <summary>The scenes that the player has seen, to be watched again.</summary>
internal static class ReplayRoom
{
    public const string Name = "Replay";
    private const int OverStage = 15000;

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        var screen = Outing.Screen(root, "The story so far", Rooms.Return);
        var lists = root.Add<ReplayCategoryList>();
        var (chapters, quests) = (lists.Chapters, lists.Quests) = (root.Add<ReplayQuestChapterList>(), root.Add<ReplayQuestList>());
        var left = Ui.Panel(screen, Plate.Window, 24).Size(width: 460);
        lists.Categories = Ui.Tabs(left, "Story", "Events", "Tales", "Films");
        var list = Ui.List(left, gap: 8);
        var section = Ui.Row<ListItemEvents>(list, 52).Named("Section");
        Ui.Text(section, "", TextLook.Name);
        chapters.SectionTemplate = Outing.Chooses(section);
        var chapter = Ui.Row<ListItemEvents>(list, 68).Named("Chapter");
        Missions.MissionRoom.Chosen(chapter);
        Ui.Text(chapter, "", TextLook.Heading).Grow();
        Outing.Timer(chapter, chapter);
        chapters.ItemTemplate = Outing.Chooses(chapter);
        Outing.Host(left, "orin", "I took notes. Of course I took notes.", 150);

        var right = Ui.Panel(screen, Plate.Window, 24);
        quests.ItemTemplate = Outing.Chooses(Tile(right));
        quests.Nothing = Ui.Text(right, "Nothing has happened here yet.", TextLook.Heading, Align.MiddleCenter).Cover().Hidden().GameObject;

        var player = root.Add<SceneReplay>();
        player.Lists = screen.GameObject;
        var play = root.PinsOf(player);
        root.Node<FlowNode_Startup>().Link(root.PinsOf(lists), ReplayCategoryList.PIN_ID_INIT)
            .Link(ReplayCategoryList.PIN_ID_CHOSEN, root.Node<FlowNode_StartReplay>(n => n.Scene = player));
        var count = root.Node<FlowNode_ReqStorySceneCount>();
        var next = play.Opens(SceneReplay.PIN_ID_OUT_DIALOG_CONTINUE, Next, "Agreed").Link("Agreed", root.Node<FlowNode_StartReplayNext>());
        next.Link(FlowNode_StartReplayNext.PIN_OUT_OK, play, SceneReplay.PIN_ID_CONTINUE);
        next.Link(FlowNode_StartReplayNext.PIN_OUT_CANCEL, count);
        play.Link([SceneReplay.PIN_ID_OUT_DIALOG_CONTINUE, SceneReplay.PIN_ID_OUT_END], count);
        Skip(root, play);
        return [root];
    }

    /// <summary>What can be watched, as pictures that fill the page while there are one or two.</summary>
    private static ChapterCard Tile(Component page)
    {
        var list = Ui.List(page, 2, new(340, 264));
        var grid = list.Content!.GameObject.Add<RoomyGrid>();
        (grid.Few, grid.FewCell) = (2, new(340, 470));
        var card = Ui.Cell<ChapterCard>(list).Named("Quest");
        var scene = Ui.Image(card, Color.Clear).Named("Scene").Grow(1, 1);
        scene.GameObject.Add<ClipArea>();
        card.Map = Ui.Picture(scene).Place(Align.MiddleCenter, 0, 0, 290, 170);
        scene.GameObject.Add<GrowingScene>().Picture = (RectTransform)card.Map.Transform;
        var texts = Ui.Stack(card, 0);
        texts.Padding = new Padding(10, 10, 0, 6);
        (card.Name, card.About) = (Ui.Text(texts, "", TextLook.Name), Ui.Text(texts, "", TextLook.Secondary));
        return card;
    }

    private static void Card(Component row)
    {
        var card = row.GameObject.Add<ChapterCard>();
        card.Map = Ui.Picture(row).Size(242, 142);
        var texts = Ui.Stack(row, 2).Grow();
        (card.Name, card.About) = (Ui.Text(texts, "", TextLook.Name), Ui.Text(texts, "", TextLook.Secondary));
    }

    [Tree("UI/ScenarioReplayNext")]
    private static GameObject Next()
    {
        var window = Ui.Dialog<ScenarioReplayNextWindow>("ReplayNext", WindowSize.Medium);
        Ui.Header(window, "Go on with the next part?", exit: "Closed");
        Card(Ui.Line(window, 16));
        var footer = Ui.Footer(window);
        Ui.Button(footer, "Done").Size(width: 200).Click("REPLAYNEXT_CLOSED");
        Ui.Button(footer, "Go on", ButtonKind.Yolk).Size(width: 220).Agrees(window);
        return window.GameObject;
    }

    // Lies over the stage, whose canvas takes all other taps.
    private static void Skip(GameObject root, FlowNode play)
    {
        var over = Ui.Make<RectTransform>(root, "SkipCanvas").Cover();
        var canvas = over.GameObject.Add<Canvas>();
        over.GameObject.Add<Raycaster>();
        (canvas.OverrideSorting, canvas.SortingOrder) = (true, OverStage);
        var button = Ui.Button(over, "scene.SKIP", icon: Sign.Speed).Named("SkipStory").Place(Align.UpperRight, -24, -18, 172, 52).Click("REPLAY_SKIP").GoesBack();
        root.Event("REPLAY_SKIP").Link(play, SceneReplay.PIN_ID_SKIP);
        On(SceneReplay.CREATE_SKIP_CANVAS, over, show: true).Link(play, SceneReplay.PIN_ID_SKIP_CANVAS_CREATED);
        On(SceneReplay.DESTROY_SKIP_CANVAS, over, show: false);
        On(SceneReplay.ENABLE_SKIP_BUTTON, button, show: true);
        On(SceneReplay.DISABLE_SKIP_BUTTON, button, show: false);
        over.Hidden();

        FlowNode On(string happened, Component part, bool show) => root.Local(happened).Switches("Triggered", part, show);
    }
}
