using static VIDA.JukeBoxWindow;

namespace Content.Home;

/// <summary>The room in which the player listens to the game's music, with Harken to ring it in.</summary>
internal static class JukeBox
{
    public const string Room = "JukeBox";

    [Scene(Room)]
    private static GameObject Scene()
    {
        var root = Rooms.Root(Room, ownMusic: true);
        var screen = Ui.Screen("Music");
        screen.SetParent(root.Transform, false);
        Shortcuts.Header(screen, "Jukebox");
        var box = root.Add<JukeBoxWindow>();
        (box.Window, box.IsUnlockCondDisp) = (Ground.InnerOf(screen).GameObject, true);
        Lists(box, Ui.Panel(screen, Plate.Window, 24).Size(width: 700));
        Playing(box, Ui.Panel(screen, Plate.Window, 24));

        var pins = box.Pins();
        root.Node<FlowNode_Startup>().Link(root.Node<FlowNode_ReqJukeBox>()).Link("Success", pins, PIN_IN_INITIALIZE);
        root.Event("JUKEBOX_ALL").Link(pins, PIN_IN_TO_MUSIC_LIST);
        root.Event("JUKEBOX_MINE").Link(pins, PIN_IN_TO_PLAY_LIST);
        root.Event("JUKEBOX_ADD").Link(root.Node<FlowNode_ReqJukeBoxMylistAdd>()).Link("Success", pins, PIN_IN_PLAY_LIST_ADD);
        root.Event("JUKEBOX_REMOVE").Link(root.Node<FlowNode_ReqJukeBoxMylistDel>()).Link("Success", pins, PIN_IN_PLAY_LIST_DEL);
        return root;
    }

    private static void Lists(JukeBoxWindow box, Image panel)
    {
        var tabs = Ui.Tabs(panel, "All music", "Your list");
        tabs[0].Click("JUKEBOX_ALL");
        tabs[1].Click("JUKEBOX_MINE");
        var body = Ui.Stack(panel).Grow(1, 1);

        var all = Ui.Stack(body, 8).Named("All").Cover();
        box.GoMusicListTop = all.GameObject;
        box.SICSection = Ui.Carousel<JukeBoxItemSectionNode>(all, new(172, 84), out var section);
        section.GoActive = Chosen(section);
        var words = Ui.Line(section, align: Align.MiddleCenter).Cover();
        section.ImageArraySection = Ui.Image<ImageArray>(words).Size(36, 36);
        (section.ImageArraySection.Images, section.ImageArraySection.Color) = ([Skin.Of(Sign.Home), Skin.Of(Sign.Steps), Skin.Of(Sign.Sword)], Skin.Cobalt);
        Ui.Value(words, ParameterTypes.JUKEBOX_SECTION, TextLook.Name);
        section.NewBadge = Ui.New(section, -4, -2).GameObject; // the carousel cuts off what stands over its pages
        Ui.Press(section).Click(section.OnClick);
        Piece(Ui.List(all, out box.CcMusic, new(646, 66), gap: 8));

        var mine = Ui.Stack(body).Named("Mine").Cover();
        box.GoPlayListTop = mine.GameObject;
        Piece(Ui.List(mine, out box.CcPlayList, new(646, 66), gap: 8));
        box.EmptyPlayListText = Ui.Text(mine, "Nothing yet. Play a piece and add it: this list plays through by itself.", TextLook.Secondary, Align.MiddleCenter)
            .Cover().GameObject;
    }

    private static void Piece(ScrollView list)
    {
        var row = Ui.Row<JukeBoxItemNode>(list, 66);
        row.GoActive = Chosen(row);
        row.TextMusic = Ui.Text(row, "", TextLook.Heading).Grow();
        row.Mylist = Ui.Icon(row, Sign.Heart).GameObject;
        row.GoLocked = Ui.Icon(row, Sign.Lock).GameObject;
        row.NewBadge = Ui.New(row).GameObject;
        Ui.Press(row).Click(row.OnClick);
    }

    private static GameObject Chosen(Component plate)
    {
        var glow = Ui.Image(plate, Skin.Of(Plate.Row_Chosen)).Named("Chosen").Cover();
        glow.Kind = ImageKind.Sliced;
        return glow.GameObject;
    }

    private static void Playing(JukeBoxWindow box, Image panel)
    {
        var stage = Ui.Panel(panel, Plate.Inset, 0).Grow(1, 1);
        Units.UnitScreen.Floor(stage, -108, 0.7f);
        Ui.Preview(stage).Cover(0, -28, 0, 28).UnitID = "UN_V2_HARKEN";
        var about = Ui.Stack(panel).Size(height: 160);
        box.PlayingBase = Ui.Text(about, "Choose a piece. Harken will ring it in.", TextLook.Secondary, Align.MiddleCenter).Cover().GameObject;
        var info = Ui.Stack(about, 8).Named("Playing").Cover();
        box.PlayingInfo = info.GameObject;
        Ui.Value(info, ParameterTypes.JUKEBOX_TITLE, TextLook.Title);
        Ui.Value(info, ParameterTypes.JUKEBOX_SITUATION, TextLook.Secondary);
        box.GoPlayListAdd = Ui.Button(info, "Add to my list", ButtonKind.Yolk, icon: Sign.Heart).Grow().Click("JUKEBOX_ADD").GameObject;
        box.GoPlayListDel = Ui.Button(info, "Take off my list").Grow().Click("JUKEBOX_REMOVE").GameObject;
        var volume = Ui.Line(panel, 20).Size(height: 40);
        Ui.Text(volume, "Volume", TextLook.Heading);
        box.BGMVolume = Ui.Slider(volume).Grow();
    }
}
