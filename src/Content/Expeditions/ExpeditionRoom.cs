using Content.Home;
using Content.Tables;
using static VIDA.AdventureNode<VIDA.ReqAdventure.Response>;

namespace Content.Expeditions;

/// <summary>The map on which parties are sent out.</summary>
internal static partial class ExpeditionRoom
{
    public const string Name = "Expeditions";

    /// <summary>The global event that opens the list of units for a place in a party.</summary>
    public const string ChooseMember = "UNITLIST_ADVENTURE";

    private const string AreaChosen = "EXPEDITION_AREA_CHOSEN";

    // One land of the map for each, so that the first ones aren't all in one corner.
    private static readonly Vector2[] Points = [new(-385, -82), new(-45, 92), new(300, -78), new(500, 98), new(-405, 128), new(28, -112)];

    public static void DressDoor(VIDA_Button door)
    {
        var mark = door.GameObject.Add<AdventureHomeButton>();
        (mark.Button, mark.Badge) = (door.GameObject, Ui.Tag(door, Align.UpperRight, -24, 14, "Nobody is out").GameObject);
    }

    [File(ServerTables.Folder + "Expeditions.json")]
    private static string Lands() => ServerTables.Json("Expeditions");

    [Data(AdventureManager.AreaIcons)]
    private static SpriteSheet Pictures() => new()
    {
        Items = [.. Sheet.Read("Expeditions").Rows.Select(static (row, i) => new SpriteSheet.Item { n = $"{i}", s = Ref.To<Sprite>("MapPictures/Alone/" + row["picture"]) })],
    };

    [Scene(Name)]
    private static GameObject Scene()
    {
        var root = Rooms.Root(Name);
        root.Add<AdventureManager>();
        var top = Ui.Screen<AdventureTop>("Lands");
        top.Transform.SetParent(root.Transform, false);
        Shortcuts.Header(top, "Expeditions");
        Values.Purse(top);
        var panel = Ui.Panel(top, Plate.Window, 20, 8);
        var map = Ui.Image(panel, Color.FromRgb(0x4AA5DA)).Named("Map").Grow(1, 1);
        Ui.Picture(map, Ref.To<Texture2D>("WorldMap/world")).Named("Sea").Cover().RaycastTarget = false;
        top.AdventureAreaPoints = Array.ConvertAll(Points, point => Ui.Make<RectTransform>(map, "Point").Place(Align.MiddleCenter, point.X, point.Y, 10, 10).GameObject);
        (top.BaseAreaIcon, top.IconAnimStartDelay) = (AreaIcon(map), 0.1f);

        var foot = Ui.Line(panel, 10).Size(height: 58);
        (top.NowAdventureTeamCount, top.MaxAdventureTeamCount) = Share(foot, "Parties out");
        Ui.Space(foot);
        (top.NowAdventureEndCount, top.TargetAdventureEndCount) = Share(foot, "Returns until another party");
        top.AdventureEndCountGauge = Ui.Gauge(foot, GaugeKind.Jewel, 0).Size(width: 180);
        Ui.Space(foot);
        Ui.Button(foot, "Book of finds", icon: Sign.Book).Named("Book").Click("EXPEDITION_BOOK");
        Ui.Button(foot, "All parties", ButtonKind.Cobalt, icon: Sign.Party).Named("AllParties").Click("EXPEDITION_ALL");

        var pins = top.Pins();
        var look = top.Node<FlowNode_Startup>().Link(top.Node<FlowNode_ReqAdventure>());
        look.Link(PIN_OUT_SUCCESS, pins, AdventureTop.PIN_INPUT_INIT);
        look.Link(PIN_OUT_OUT_OF_PERIOD, top.Raising(Rooms.Return));
        var (menu, all) = (top.Popup(Menu), top.Popup(Parties, "Yes"));
        top.Hearing(AreaChosen).Link(menu, "Create").Link("Closed", pins, AdventureTop.PIN_INPUT_REFRESH);
        top.Event("EXPEDITION_ALL").Link(all, "Create").Link("Closed", pins, AdventureTop.PIN_INPUT_REFRESH);
        all.Link("Yes", menu, "Create");
        top.Event("EXPEDITION_BOOK").Link(top.Node<FlowNode_ReqAdventureBook>()).Link(PIN_OUT_SUCCESS, top.Popup(Book), "Create");
        return root;
    }

    private static AdventureAreaIcon AreaIcon(EngineObject map)
    {
        var icon = Ui.Make<AdventureAreaIcon>(map, "Area").Place(Align.MiddleCenter, 0, 0, 250, 176).Hidden();
        var body = Ui.Image(icon, Color.Clear).Named("Land").Cover();
        body.GameObject.Add<CanvasGroup>();
        icon.IconAnim = body.Plays(Appearing).Get<Animator>();
        icon.IconImage = Ui.Image(body).Place(Align.UpperCenter, 0, 4, 240, 140);
        var plate = Ui.Line(Ui.Panel(body, Plate.Dark, 6).Place(Align.LowerCenter, 0, 0, 268, 40), 6, Align.MiddleCenter).Grow(1, 1);
        icon.AreaName = Ui.Text(plate, "", TextLook.Strong);
        icon.LevelText = Level(plate);
        icon.GameObject.Add<AdventureCompleteBadge>().BadgeOfComlete = Ui.Icon(plate, Emblem.Star, 24).GameObject;
        var clock = Ui.Panel(body, Plate.Dark, 4).Place(Align.UpperRight, 20, -14, 130, 36);
        (icon.RemainTimeObj, icon.RemainTime) = (clock.GameObject, Ui.Text(clock, "", TextLook.Strong, Align.MiddleCenter).Grow(1, 1));
        icon.AdventureNowObj = Mark(body, "On the road", Plate.Dark).GameObject;
        icon.AdventureEndObj = Mark(body, "They are back!", Plate.Row_Chosen).GameObject;
        icon.DisableButtonObj = Mark(body, "No party free", Plate.Dark).GameObject;
        icon.CampaignObj = Mark(body, "Special terms", Plate.Row_Chosen).Place(Align.UpperLeft, -20, -52, 150, 36).GameObject;
        icon.IconButton = Ui.Press(body).Click(icon.Activated, AdventureAreaIcon.PIN_INPUT_SELECT_AREA);
        icon.Pins().Link(AdventureAreaIcon.PIN_OUTPUT_SELECT_AREA, icon.Raising(AreaChosen));
        return icon;
    }

    private static MotionGraph Appearing => new MotionGraph().State("in", new MotionClip().Fade(0, 1, 0.2f).Zoom(0.8f, 1, 0.2f));

    private static Image Mark(EngineObject on, string text, Plate plate)
    {
        var mark = Ui.Panel(on, plate, 0).Named("Mark").Place(Align.UpperLeft, -20, -14, 150, 36);
        Ui.Text(mark, text, TextLook.Small, Align.MiddleCenter).Cover();
        return mark.Hidden();
    }

    private static Label Level(EngineObject line)
    {
        Ui.Word(line, "Lv", TextLook.Secondary);
        return Ui.Text(line, "1", TextLook.Strong);
    }

    private static (Label Now, Label Most) Share(EngineObject line, string what)
    {
        Ui.Text(line, what, TextLook.Secondary);
        var now = Ui.Text(line, "0", TextLook.Number);
        Ui.Text(line, "/", TextLook.Secondary);
        return (now, Ui.Text(line, "0", TextLook.Number));
    }

    /// <summary>The player has sent, called back or welcomed a party on another device: the window closes, and the map shows the areas anew.</summary>
    private static FlowNode LookingAgain(Component on)
    {
        var look = on.Node<FlowNode_ReqAdventure>();
        look.Link([PIN_OUT_SUCCESS, PIN_OUT_OUT_OF_PERIOD], on.Exit("Closed"));
        return look;
    }

    /// <summary>Saves the party and sends it. The pin given is told when that is over, unless another device was quicker: then the window closes.</summary>
    private static FlowNode Sending(Component on, FlowNode then, PinRef pin)
    {
        var (save, send, again) = (on.Node<FlowNode_ReqAdventureParty>(), on.Node<FlowNode_ReqAdventureReq>(), LookingAgain(on));
        save.Link(PIN_OUT_SUCCESS, send);
        save.Link(PIN_OUT_SALLY_OF_UNIT, on.Message("errorcode.33001_MESSAGE")).Link("Done", again);
        save.Link(save.OnBackPinIndex, again);
        send.Link([PIN_OUT_SUCCESS, PIN_OUT_OUT_OF_PERIOD, PIN_OUT_SALLY_NOT_COND], then, pin);
        send.Link([PIN_OUT_SALLY_OF_UNIT, PIN_OUT_ADVENTURE_USE, send.OnBackPinIndex], again);
        var farewell = Notice(on, FlowNode_AdventureCommonWindow.eAdventureWindowType.ADVENTURE_START);
        send.Link(PIN_OUT_SUCCESS, on.Node<FlowNode_Delay>(static n => n.Timer = 0.5f), "Start").Link("Finished", farewell, "Create"); // the player sees them go
        farewell.Link("Created", on.Node<FlowNode_Delay>(static n => n.Timer = 2), "Start").Link("Finished", farewell, "Destroy"); // it needs no answer
        return save;
    }

    private static void OffersFood(Component screen, int whenShort, int refresh)
    {
        var food = screen.Pins().Link(whenShort, screen.Node<FlowNode_HealApWindow>(static n => n.Modal = true).SubPins(Food.Screen), "Adventure");
        food.Link("HealCoin", screen.Node<FlowNode_BuyStamina>(static n => n.Confirm = n.ShowResult = true).Ignores(Unheard.OfStamina)).Link("Success", screen.Pins(), refresh);
        food.Link("Destroyed", screen.Pins(), refresh);
        screen.Hearing("REFRESH_COIN_STATUS").Link(screen.Pins(), refresh); // the food is put away before the gems are paid
    }
}
