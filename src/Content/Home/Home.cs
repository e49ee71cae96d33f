using Content.Kit;

namespace Content.Home;

/// <summary>The scene that stays while the player goes from room to room, and what one sees of it at home.</summary>
internal static class Home
{
    [Scene("Home")]
    private static GameObject[] Scene()
    {
        var menu = new GameObject("VIDA_MAINMENU");
        var window = menu.Add<HomeWindow>();
        var drops = menu.Add<QuestDropParam>();
        (drops.IsWarningPopupDisable, drops.LOAD_ASYNC_OWN_TIME_LIMIT) = (false, 0.004f);
        var pins = window.Pins();
        menu.Node<FlowNode_Startup>()
            .Link(menu.Node<FlowNode_Notify>(static n => n.NotifyListTemplate = Ref.To<GameObject>(Notices.Path)))
            .Link(menu.Node<FlowNode_NotifyStatus>(), "Enable").Link(pins, "Restore");
        menu.Node<FlowNode_Startup>().Link(menu.Node<FlowNode_Variable>(static n => n.Name = WorldMapStop.Chosen), "Set");
        var fade = menu.Node<FlowNode_FadeColor>(static n => (n.Color, n.Time, n.Tiles) = (Color.Black, 0.24f, true));
        pins.Link("FadeOut Start", fade);
        fade.Link(pins, "FadeOut End");
        Rooms.Connect(window);
        Arrivals.Connect(window);

        var screen = Screen();
        Missions.NextStep.AddTo(window, screen);
        Quests.Repeats.AddTo(screen);
        var talk = Chat.Talk.AtHome(screen);
        News.Banners.AddTo(window, screen);
        Review.AtHome(screen);
        Doors.AddTo(screen, menu); // last, since halls open over all the rest
        News.Appeals.AddTo(screen);
        var toggle = menu.Node<FlowNode_ToggleGameObject>(n => n.Target = screen);
        pins.Link("Home Enter", toggle, "Enable");
        Multiplayer.Invitations.Listen(menu, pins, "Home Popup Completed");
        var news = menu.Node<FlowNode_HomeApi>().Ignores("Failed");
        pins.Link("Home Popup Completed", news);
        Guilds.WarRoom.PaysAtHome(news, window);
        pins.Link("FadeOut Start", toggle, "Disable");
        TakesUpLinks(menu, pins);
        Guide.GuideVoice.PassesTheTime(pins, "Home Popup Completed", "FadeOut Start");
        Guide.Opening.AtHome(pins);
        Guide.Lessons.AtHome(pins, "Home Popup Completed", screen);
        return [menu, screen, talk, Hands.Make(), Content.Screens.Connection.PatientIndicator()];
    }

    /// <summary>Holds what stays away on the player's first day.</summary>
    public static RectTransform Later(GameObject screen, EngineObject on)
    {
        var (place, status) = (Ui.Make<RectTransform>(on, "Later").Cover(), screen.Get<HomeStatus>()!);
        status.Later = [.. status.Later, place.GameObject];
        return place;
    }

    /// <summary>Holds what says that something is new, of which newcomers have more than enough.</summary>
    public static RectTransform NotForNewcomers(GameObject screen, EngineObject on)
    {
        var (place, status) = (Ui.Make<RectTransform>(on, "News").Cover(), screen.Get<HomeStatus>()!);
        status.News = [.. status.News, place.GameObject];
        return place;
    }

    /// <summary>A link that brings a poster's code gives its present; an invitation leads into its room.</summary>
    private static void TakesUpLinks(GameObject menu, FlowNode pins)
    {
        var links = menu.Node<FlowNode_OnUrlSchemeLaunch>();
        pins.Link("Home Popup Completed", links);
        links.Link(FlowNode_OnUrlSchemeLaunch.PIN_CAMPAIGN, menu.Node<FlowNode_ReqQRCodeAccess>(), "CheckQRCodeAccessHome").Link("Success", links);
        Multiplayer.Invitations.FollowsLinks(menu, links, pins);
    }

    private static GameObject Screen()
    {
        var canvas = new GameObject("Screen", typeof(Canvas), typeof(Raycaster));
        canvas.Get<Canvas>()!.SortingOrder = -1; // windows open over it
        var status = canvas.Add<HomeStatus>();
        Plate(status);
        canvas.Hearing("REFRESH_PLAYER_STATUS").Link(canvas.Updates(), "Update");
        var energy = Values.Purse(canvas.Get<Canvas>()!);
        Clock(status);

        var quest = Ui.Button(canvas, "", ButtonKind.Yolk, ButtonSize.Main).Named("Quest").Place(Align.LowerRight, -26, 20, 428, 142);
        quest.Face!.GameObject.Get<RowLayout>()!.Enabled = false;
        Ui.Icon(quest, Sign.Quest, 84).Place(Align.MiddleLeft, 28, 4, 84, 84).Color = Skin.Ink;
        var word = Ui.Text(quest, "Quest", TextLook.KeyNumber).Place(Align.UpperLeft, 128, -26, 200, 54); // faces look over its end
        word.Fits(word.Size, smallest: 30);
        word.Wrap = false;
        var door = quest.Click(Rooms.Way("QuestList")).GameObject.Add<QuestDoor>();
        door.Goal = Ui.Text(quest, "", TextLook.Body).Place(Align.UpperLeft, 128, -86, 290, 26);
        (door.ToStory, door.ToShards, door.ToEvents) = (Rooms.Way("QuestList"), Rooms.Way(Quests.BookmarkRoom.Name), Rooms.Way(Quests.EventRoom.Name));
        quest.Click(door.Choose);
        Ui.Button(energy, "+", ButtonKind.Yolk, ButtonSize.Small).Named("More").Place(Align.MiddleRight, 16, 1, 32, 32).Click(status.RestoreStamina);
        canvas.SetActive(false);
        return canvas;
    }

    /// <summary>Days begin and end by the server's clock. At home that is the player's own.</summary>
    private static void Clock(Component screen)
    {
        var tag = Ui.Tag(screen, Align.UpperRight, -118, -66).Named("Clock");
        var clock = tag.GameObject.Add<UlmyShowServerTime>();
        Ui.Word(tag, "Server time", 14).Only(Hosting.Operated | Hosting.AtFriends);
        (clock.dateText, clock.timeText) = (Ui.Word(tag, size: 14), Ui.Word(tag, size: 14));
    }

    /// <summary>Who plays: name, level and how far it is to the next.</summary>
    private static void Plate(HomeStatus status)
    {
        var plate = Ui.Panel(status, Kit.Plate.Window, 0).Named("Player").Place(Align.UpperLeft, 24, -18, 340, 96);
        var face = UnitParts.Face(plate, 76).Place(Align.MiddleLeft, 12, 2, 76, 76);
        foreach (var part in new Component[] { face.Level!, face.Element!, face.LvParent!.Transform }) Objects.DestroyNow(part.GameObject);
        (face.Level, face.Element, face.LvParent) = (null, null, null);
        var top = Ui.Line(plate, 6).Place(Align.UpperLeft, 102, -14, 218, 32);
        Ui.Value(top, ParameterTypes.GLOBAL_PLAYER_NAME, TextLook.Name).Wrap = false;
        status.Award = Ui.Text(top, "", TextLook.Small, Align.MiddleRight).Grow();
        var level = Ui.Line(plate, 5).Place(Align.UpperLeft, 102, -50, 218, 26);
        Ui.Word(level, "Lv", TextLook.Number);
        Ui.Value(level, ParameterTypes.GLOBAL_PLAYER_LEVEL, TextLook.Number).Size(width: 30);
        Ui.Gauge(level, GaugeKind.Jewel, 0, thin: true).Grow().Shows(ParameterTypes.GLOBAL_PLAYER_EXP);
        Ui.Press(plate).Click(Company.Opening);
    }
}
