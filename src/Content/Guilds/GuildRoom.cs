using Content.Home;
using Content.Shops;
using Content.World;
using static Content.Guilds.GuildParts;
using static Content.Kit.RoomParts;
using static VIDA.ParameterTypes;

namespace Content.Guilds;

/// <summary>The guild's yard. Its members stand about in it; somebody without a guild is met at the gate.</summary>
internal static partial class GuildRoom
{
    public const string Name = "Guild";

    /// <summary>The global event that has the lobby ask the server again.</summary>
    public const string Changed = "GUILD_CHANGED";

    private const float Middle = 10.5f;

    // Where members stand, the best place first, and which way they look.
    private static readonly (float X, float Z, float Turn)[] Places =
        [(10.4f, 1.5f, 180), (11.9f, 2.3f, 205), (8.8f, 2.2f, 150), (11.2f, 4.6f, 185), (13.4f, 1.2f, 215), (7.3f, 1.9f, 140), (9.2f, 4.2f, 165), (12.5f, 4.6f, 195)];

    /// <summary>At home, the marks on the door need to know how far the guild's missions are.</summary>
    public static void LooksIn(HomeWindow home)
    {
        var request = home.Pins().Link("Req GuildTrophy", home.Node<FlowNode_ReqGuildTrophy>(), FlowNode_ReqGuildTrophy.PIN_REQUEST_SPAN);
        request.Link([FlowNode_ReqGuildTrophy.PIN_DONE, FlowNode_ReqGuildTrophy.PIN_CANCEL, FlowNode_ReqGuildTrophy.PIN_NOT_JOINED], home.Pins(), "GuildTrophy");
    }

    public static void DressDoor(VIDA_Button door)
    {
        door.GameObject.Add<GuildBadge>(); // it keeps the league up to date
        var league = Ui.Clear(door, "League").Place(Align.LowerRight, -6, 6, 34, 34).Shows(GVG_LEAGUE_HOMEICONDRAW);
        Ui.Image(league).Cover().Shows(GVG_LEAGUE_HOMEICON);
    }

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        var manager = root.Add<GuildManager>();
        var (world, yard) = Yard();
        var lobby = Ui.Clear(root, "Lobby").GameObject.Add<GuildLobby>();
        var gate = Gate(manager);
        Lobby(lobby, yard);

        var (enter, again) = (manager.Node<FlowNode_ReqGuild>(), manager.Node<FlowNode_ReqGuild>(static n => n.IsUnasked = true));
        manager.AtStart().Link(manager.Node<FlowNode_HomeGuildBadge>(), FlowNode_HomeGuildBadge.PIN_IN_OFF).Link(enter)
            .Link(FlowNode_ReqGuild.PIN_DONE, manager.Pins(), GuildManager.PIN_INIT);
        manager.Hearing(Changed).Link(enter);
        manager.Hearing(GuildManager.HOME).Link(manager.Raising(Rooms.Return));
        manager.Pins().Link(GuildManager.PIN_LOBBY, Switch(gate.GameObject), "Disable").Link(lobby.Pins(), GuildLobby.PIN_INIT);
        // Whoever has just joined can collect what the guild did before.
        manager.Pins().Link(GuildManager.PIN_LOBBY, manager.Node<FlowNode_ReqGuildTrophy>().Ignores("Cancel", FlowNode_ReqGuildTrophy.PIN_NOT_JOINED), FlowNode_ReqGuildTrophy.PIN_REQUEST_SPAN)
            .Link("Success", lobby.Pins(), GuildLobby.PIN_REFRESH);
        manager.Pins().Link(GuildManager.PIN_FOUND_OR_JOIN, lobby.Pins(), GuildLobby.PIN_REFRESH)
            .Link(GuildLobby.PIN_NOT_JOINED, Switch(lobby.mWindow), "Disable").Link(Switch(gate.GameObject), "Enable");
        lobby.Pins().Link(GuildLobby.PIN_AUTO_UPDATE, again).Link(FlowNode_ReqGuild.PIN_DONE, lobby.Pins(), GuildLobby.PIN_REFRESH);
        return [root, world];

        FlowNode_ToggleGameObject Switch(GameObject target) => manager.Node<FlowNode_ToggleGameObject>(n => n.Target = target);
    }

    /// <summary>A screen without its wall, so that the yard shows.</summary>
    private static RectTransform Outdoors(Component parent, string name, string title)
    {
        var screen = Ui.Screen(name);
        screen.SetParent(parent.Transform, false);
        Objects.DestroyNow(screen.Find("Wall")!.GameObject);
        Shortcuts.Header(screen, title).BeforeSky();
        Kit.Values.Purse(screen);
        return screen.Hidden();
    }

    private static (GameObject World, GuildYard Yard) Yard()
    {
        var world = new GameObject("Yard", typeof(SceneRoot));
        Rooms.GoesOnLeaving(world);
        var yard = world.Add<GuildYard>();
        var eye = yard.Camera = new GameObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        eye.FieldOfView = 34;
        eye.Near = 0.5f;
        eye.Far = 60;
        eye.Background = Color.FromRgb(0xA8D4F5);
        (eye.Transform.Position, eye.Transform.Rotation) = (new(Middle, 3.9f, -6.3f), Angles.Euler(20, 0, 0));
        Skies.Behind(eye, "day");
        yard.Places = [.. Places.Select(static place => new GameObject("Place").At(place.X, 0, place.Z, place.Turn).Transform)];
        foreach (var part in yard.Places.Append(eye.Transform).Append(Grounds.Ground("guild_yard").Transform)) part.SetParent(world.Transform, keepWorld: false);
        return (world, yard);
    }

    private static void Lobby(GuildLobby lobby, GuildYard yard)
    {
        var (screen, pins) = (Outdoors(lobby, "Inside", ""), lobby.Pins());
        (lobby.mWindow, lobby.mYard) = (screen.GameObject, yard);
        var tag = Ui.Panel(Ui.Clear(screen, "Names").Cover(-24, -98, -24, -30), Plate.Dark, 0).Named("Tag").Place(Align.LowerCenter, 0, 0, 118, 26);
        var words = Ui.Line(tag, 4, Align.MiddleCenter).Cover();
        Role(words, 15);
        Ui.Value(words, GUILD_MEMBER_NAME, TextLook.Small).Wrap = false;
        yard.TagTemplate = tag.Hidden().GameObject;
        Plaque(lobby, screen);
        Talk(screen);

        var doors = Ui.Line(screen, 7).Named("Doors").Place(Align.LowerLeft, 0, -10, 860, 104);
        var book = Window(Menu, "Left");
        book.Link("Left", lobby.Raising(Changed));
        lobby.mGuildInfoBadge = Ui.Waits(Door("Book", Sign.Party).Leads(book, "Create"));
        Ui.Waits(Door("Call in", Sign.Check).Leads(CallingIn(lobby)), GUILD_BADGE_ATTEND);
        Door("Build", Sign.Anvil).Leads(pins, GuildLobby.PIN_BUILD);
        pins.Link(GuildLobby.PIN_MAY_BUILD, Window(Buildings), "Create");
        Door("Stalls", Sign.Shop).Click("GUILD_STALLS");
        Shops.Shops.OpensShop(lobby.Event("GUILD_STALLS"), "Triggered", EShopType.Port).Link("Destroyed", lobby.Updates(), "Update");
        var training = Window(Training);
        pins.Link(GuildLobby.PIN_TRAINING, training, "Create");
        lobby.mGuildTrainingBadge = Ui.Waits(Door("Training", Sign.Steps).Leads(training, "Create"));
        var fetch = lobby.Node<FlowNode_ReqGuildTrophy>().Ignores("Cancel", FlowNode_ReqGuildTrophy.PIN_NOT_JOINED);
        fetch.Link("Success", Window(MissionList), "Create");
        Ui.Waits(Door("Missions", Sign.Mission).Leads(fetch, "Request"), GUILD_BADGE_TROPHY_REWARD);
        Door("Strength", Sign.Crown).Leads(Window(Friends.Rankings.Strongest), "Create");
        Ui.Waits(Door("Thanks", Sign.Gift).Leads(Thanking(lobby)).Shows(GUILD_ROLE_MANAGER_ACTIVE), GUILD_BADGE_ROLE_BONUS);

        pins.Link(GuildLobby.PIN_RAID, lobby.Raising(Rooms.Way(RaidRoom.Name)));
        pins.Link(GuildLobby.PIN_WAR, lobby.Raising(Rooms.Way(WarRoom.Name)));
        var contests = Ui.Line(screen, 12, Align.MiddleRight).Named("Contests").Place(Align.LowerRight, 0, -10, 420, 104);
        (lobby.mGuildRaidOpen, lobby.mGuildRaidClose) = Contest("Raid", Sign.Burst, ButtonKind.Yolk, button => button.Click(lobby.OnGuildRaid));
        lobby.mGuildRaidOver = Tile(contests, "Raid", Sign.Burst, ButtonKind.Plain, 180).Click(lobby.OnGuildRaid).Hidden().GameObject;
        (lobby.mGvGOpen, lobby.mGvGClose) = Contest("War", Sign.Flag, ButtonKind.Cobalt, button => Ui.Waits(button.Leads(pins, GuildLobby.PIN_ASK_WAR), GVG_HASREWARD));

        // Whatever happened in a window may show in the yard.
        FlowNode_GUIEx Window(Func<GameObject> template, params string[] exits)
        {
            var node = lobby.PopupWithValues(template, exits);
            node.Link("Closed", pins, GuildLobby.PIN_REFRESH);
            return node;
        }

        VIDA_Button Door(string name, Sign sign) => Tile(doors, name, sign, ButtonKind.Cobalt, 106);

        (GameObject Open, GameObject Closed) Contest(string name, Sign sign, ButtonKind kind, Action<VIDA_Button> lead)
        {
            var (open, closed) = (Tile(contests, name, sign, kind, 180), Tile(contests, name + ": resting", sign, ButtonKind.Plain, 180));
            lead(open);
            closed.Interactable = false;
            return (open.Hidden().GameObject, closed.GameObject);
        }
    }

    /// <summary>What was said last. A touch opens all of the guild's talk.</summary>
    private static void Talk(Component screen)
    {
        var card = Ui.Panel(screen, Plate.Card, 14, 4).Named("Talk").Place(Align.UpperRight, 0, 0, 300, 216);
        var talk = card.GameObject.Add<GuildActivity>();
        Ui.Press(card).Leads(talk.Pins(), GuildActivity.PIN_INPUT_OPEN);
        talk.REFRESH_TIMEING = 15;
        var head = Ui.Line(card, 8);
        Ui.Icon(head, Sign.Chat, 22).Color = Skin.Cobalt;
        Ui.Text(head, "Talk", TextLook.Heading);
        talk.mMaintenancePanel = Ui.Text(card, "Nobody can talk at the moment.", TextLook.Secondary).Hidden().GameObject;
        talk.mScrollRect = Ui.List(card, gap: 6);
        talk.mScrollRect.Get<Image>()!.RaycastTarget = false; // a touch is for the whole card
        talk.mLogTemplate = Said(talk.mScrollRect);
        talk.Pins().Opens(GuildActivity.PIN_OUTPUT_SPEAKER, Friends.Profiles.Speaker);
    }

    private static ChatLogItem Said(EngineObject list)
    {
        var row = Ui.Stack(list, 0).GameObject.Add<ChatLogItem>();
        var side = Ui.Line(row, 8, Align.UpperLeft);
        var face = Ui.Image(side, Things.Grounds[1]).Named("Poster").Size(38, 38);
        var words = new ChatLogItem.Side { Root = side.GameObject, Icon = Ui.Picture(face).Cover(2, 2, 2, 3) };
        Ui.Press(face).Click(row.OnTapIcon);
        var lines = Ui.Stack(side, 0).Size(width: 214);
        (words.NameObj = Ui.Text(lines, "", TextLook.Strong)).Wrap = false;
        (words.MessageBgImage = Ui.Panel(lines, Plate.None, 0, 0)).RaycastTarget = false;
        (words.MessageTextObj, words.StampImageObj) = (Ui.Text(words.MessageBgImage, "", TextLook.Small), Ui.Image(lines).Size(36, 36));
        row.GuildRaidPartyMessage = Ui.Text(lines, "", TextLook.Small);
        row.MessageRoot = side.GameObject;
        row.Left = words;
        row.Right = words;
        row.GuildRaidPartyParent = row.GuildRaidPartyMessage.GameObject;
        row.SystemMessageTextObj = Ui.Text(row, "", TextLook.Secondary);
        row.SystemMessageRootObj = row.SystemMessageTextObj.GameObject;
        return row.Hidden();
    }

    private static VIDA_Button Tile(Component line, string name, Sign sign, ButtonKind kind, float width)
    {
        var button = Ui.Button(line, "", kind).Named(name).Size(width, 100);
        button.Face!.GameObject.Get<RowLayout>()!.Enabled = false;
        Ui.Icon(button, sign, 40).Place(Align.UpperCenter, 0, -12, 40, 40).Color = kind == ButtonKind.Cobalt ? Color.White : Skin.Ink;
        Ui.Text(button, name, TextLook.Heading, Align.MiddleCenter).Place(Align.LowerCenter, 0, 14, width, 30);
        return button;
    }

    /// <summary>The guild's name over the yard, and under it what the master has written on the board.</summary>
    private static void Plaque(GuildLobby lobby, Component screen)
    {
        var plate = Ui.Panel(screen, Plate.Window, 0).Named("Plaque").Place(Align.UpperLeft, 144, 86, 380, 100);
        var line = Ui.Line(plate).Cover(16, 4, 16, 10);
        Banner(line, 72);
        var words = Ui.Stack(line, 0);
        Ui.Value(words, GUILD_NAME, TextLook.Name).Wrap = false;
        var facts = Ui.Line(words, 16);
        Pair(facts, "Level").Shows(GUILD_LEVEL);
        Pair(facts, "Members").Shows(GUILD_MEMBER_COUNT).OutOf().Shows(GUILD_MEMBER_COUNTMAX);

        var note = Ui.Panel(screen, Plate.Card, 14, 4).Named("Note").Place(Align.UpperLeft, 0, -34, 270, 150);
        var writer = Ui.Line(note, 8);
        UnitParts.Face(writer, 44);
        Ui.Value(writer, GUILD_MEMBER_NAME, TextLook.Heading).Color = Skin.Cobalt;
        Ui.Value(note, GUILD_BOARD, TextLook.Secondary, Align.UpperLeft).Size(height: 68).Truncate = true;
        lobby.mGuildInfo = writer.GameObject;
    }
}
