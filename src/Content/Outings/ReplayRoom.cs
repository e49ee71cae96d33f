using Content.Home;

namespace Content.Outings;

/// <summary>The scenes that the player has seen, to be watched again.</summary>
internal static class ReplayRoom
{
    public const string Name = "Replay";

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        var screen = Outing.Screen(root, "The story so far", Rooms.Return);
        var lists = root.Add<ReplayCategoryList>();
        var left = Ui.Panel(screen, Plate.Window, 24).Size(width: 460);
        lists.Categories = Ui.Tabs(left, "Story", "Events", "Tales", "Films");
        var list = Ui.List(left, gap: 8);
        var section = Ui.Row<ListItemEvents>(list, 52).Named("Section");
        Ui.Text(section, "", TextLook.Name);
        lists.SectionTemplate = Outing.Chooses(section);
        var chapter = Ui.Row<ListItemEvents>(list, 68).Named("Chapter");
        Missions.MissionRoom.Chosen(chapter);
        Ui.Text(chapter, "", TextLook.Heading);
        lists.ChapterTemplate = Outing.Chooses(chapter);
        Outing.Host(left, "orin", "I took notes. Of course I took notes.", 150);

        var right = Ui.Panel(screen, Plate.Window, 24);
        var quest = Ui.Row<ListItemEvents>(Ui.List(right, gap: 8), 110).Named("Quest");
        var card = quest.GameObject.Add<ChapterCard>();
        card.Map = Ui.Picture(quest).Size(150, 88);
        var texts = Ui.Stack(quest, 2).Grow();
        (card.Name, card.About) = (Ui.Text(texts, "", TextLook.Name), Ui.Text(texts, "", TextLook.Secondary));
        lists.QuestTemplate = Outing.Chooses(quest);
        lists.Nothing = Ui.Text(right, "Nothing has happened here yet.", TextLook.Heading, Align.MiddleCenter).Cover().Hidden().GameObject;

        var player = root.Add<SceneReplay>();
        player.Lists = screen.GameObject;
        var play = root.PinsOf(player);
        root.Node<FlowNode_Startup>().Link(1, root.PinsOf(lists), ReplayCategoryList.PIN_ID_INIT).Link(ReplayCategoryList.PIN_ID_CHOSEN, play, SceneReplay.PIN_ID_START)
            .Link(SceneReplay.PIN_ID_OUT_DIALOG_CONTINUE, root.Node<FlowNode_YesNoDialog>(static n => n.Text = "sys.REPLAY_GO_ON"), 10)
            .Link(1, play, SceneReplay.PIN_ID_CONTINUE);
        var count = root.Node<FlowNode_ReqStorySceneCount>().Ignores();
        foreach (int over in (int[])[SceneReplay.PIN_ID_OUT_DIALOG_CONTINUE, SceneReplay.PIN_ID_OUT_END]) play.Link(over, count, 0);
        return [root];
    }
}
