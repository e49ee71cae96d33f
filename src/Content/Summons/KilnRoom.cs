using Content.Guide;
using Content.Home;

namespace Content.Summons;

/// <summary>The kiln room at night: the summons as tabs at the left, whom they feature beside the kiln, and the buttons below.</summary>
internal static partial class KilnRoom
{
    public const string Name = "Summon";

    private const float TabWidth = 298, TabHeight = 108;
    private const float TagDrop = -14; // on the lower edge of a tab, between its words and the face

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name, ownMusic: true);
        root.Greets(Greeting.Kiln);
        root.Get<Canvas>()!.SortingOrder = -1; // windows open over it
        root.Add<GachaManager>();
        Halves(Ui.Clear(root, "Room"));
        var screen = Kiln.Sheet("Kiln");
        screen.SetParent(root.Transform, false);
        var window = screen.GameObject.Add<GachaWindow>();
        (window.RootObject, window.IsUseBGTables) = (screen, false);
        window.BGRoot = Ui.Clear(screen, "Backgrounds").Click("KILN_ROOM");
        (window.BG02, window.BG01) = (Halves(Ui.Clear(window.BGRoot, "Second")), Halves(Ui.Clear(window.BGRoot, "First")));
        Offers(window);
        Tickets(window);
        Tabs(window);
        Header(window);
        Graph(root, window.Hidden());
        return [root];
    }

    /// <summary>The room with nobody but her who keeps it, for a player who has never been there.</summary>
    public static void Keeper(EngineObject canvas, string words)
    {
        Halves(Ui.Clear(canvas, "Room"));
        ((RectTransform)Dorrit(Ui.Clear(canvas, "Stage"), words).Transform.Parent!).SizeDelta = new(310, 130);
    }

    private static GachaWindow.BackGround Halves(RectTransform layer)
    {
        return new() { RootCanvasGroup = layer.GameObject.Add<CanvasGroup>(), BackGroundLeft = Half("l", Align.MiddleLeft), BackGroundRight = Half("r", Align.MiddleRight) };

        RawImage Half(string side, Align align)
        {
            var half = Ui.Picture(layer, Ref.To<Texture2D>("GachaImages/night_0_" + side)).Place(align, 0, 0, 668, 750);
            half.RaycastTarget = true;
            return half;
        }
    }

    private static void Header(GachaWindow window)
    {
        Shortcuts.Header(window, "sys.KILN_TITLE");
        Ui.Text(window, "sys.KILN_MOTTO", TextLook.Secondary).BesideTitle(window);
        Values.Purse(window);
        var line = Ui.Line(window, 10, Align.MiddleRight).Named("Tools").Place(Align.UpperRight, -24, -70, 940, 36);
        var pennies = Ui.Tag(line).Size(height: 34);
        Ui.Picture(pennies, Ref.To<Texture2D>("ItemIcon/it_coin_kiln")).Size(28, 28);
        var counter = line.GameObject.Add<UlmySummonCoin>();
        (counter.eventCoinList, counter.Body) = ([GachaWindow.SummonCoinItem], pennies.GameObject);
        (counter.Count, counter.Text) = (Ui.Word(pennies, size: 18), Ui.Word(pennies, size: 14));
        counter.ToSummon = Ui.Press(pennies);
        Ui.Button(line, "sys.KILN_LITTLE", size: ButtonSize.Small).Click(GachaWindow.LittleKiln);
        Ui.Button(line, "sys.KILN_HISTORY", size: ButtonSize.Small).Click("KILN_HISTORY");
        Ui.Button(line, "sys.KILN_OPTIONS", size: ButtonSize.Small).Click("KILN_OPTIONS");
        window.DescriptionButton = Ui.Button(line, "sys.KILN_RULES", size: ButtonSize.Small);
    }

    private static void Tabs(GachaWindow window)
    {
        var list = Ui.List(window, gap: 8).Named("Tabs").Place(Align.UpperLeft, 22, -84, TabWidth + 30, 612);
        window.RareTab = Tab(list, "coin", GameManager.BadgeTypes.RareGacha).Named("Rare");
        window.TicketTab = Tab(list, "ticket").Named("Tickets");
        window.NormalTab = Tab(list, "gold", GameManager.BadgeTypes.GoldGacha).Named("Normal");
        var poster = window.TicketTab.Get<GachaPoster>()!;
        poster.Name!.Text = "Tickets";
        poster.Message!.Text = "Already warm";
        poster.Name = null;
        poster.Message = null;

        var special = window.TabTemplate = Tab(list, "rose");
        var timer = special.GameObject.Add<GachaTabListItem>();
        var tag = Ui.Tag(special, Align.LowerLeft, 110, TagDrop);
        (timer.Timer, timer.Value) = (tag.GameObject, Ui.Word(tag, size: 15));
    }

    private static VIDA_Button Tab(ScrollView list, string picture, GameManager.BadgeTypes free = 0)
    {
        var banner = Ui.Image(list, Kiln.Piece("tab_" + picture)).Size(TabWidth, TabHeight);
        Ground.SetDark(banner, true);
        var poster = banner.GameObject.Add<GachaPoster>();
        poster.Name = Ui.Text(banner, "", TextLook.Heading).Place(Align.UpperLeft, 20, -16, 180, 32);
        poster.Message = Ui.Text(banner, "", TextLook.Secondary, Align.UpperLeft).Place(Align.UpperLeft, 20, -50, 140, 44);
        Ui.Image(banner, Kiln.Piece("tab_cursor")).Named("cursor").Cover();
        if (free != 0)
        {
            var tag = Ui.Tag(banner, Align.LowerLeft, 110, TagDrop, look: TagLook.Danger);
            Ui.Word(tag, "sys.KILN_FREE");
            tag.GameObject.Add<CanvasGroup>().Alpha = 0;
            tag.GameObject.Add<BadgeValidator>().BadgeType = free;
            banner.GameObject.Add<GachaButtonSort>().BadgeType = free;
        }
        else
        {
            poster.Free = Ui.Tag(banner, Align.LowerLeft, 110, TagDrop, "sys.KILN_FREE", TagLook.Danger).GameObject;
        }
        var button = Ui.Press(banner);
        button.Look = ControlLook.Tint;
        return button;
    }

    /// <summary>Beside the kiln stand the featured, and Dorrit where there is room for her.</summary>
    private static GachaPoster Stage(GachaWindow window, RectTransform panel)
    {
        var poster = panel.GameObject.Add<GachaPoster>();
        poster.Featured = [Featured(panel, -130), Featured(panel, 490)];
        window.Advice = Dorrit(panel, window.Greeting = "sys.KILN_DORRIT_GREETS");
        var bubble = window.Bubble = (RectTransform)window.Advice.Transform.Parent!;
        poster.Keeper = window.Keeper = bubble.Parent!.GameObject;
        bubble.SetParent(panel, false);
        (window.BubbleBeside, window.BubbleBetween) = (490, 180);
        bubble.Place(Align.MiddleCenter, window.BubbleBeside, 180, 280, 100);
        window.ToAdvised = Ui.Button(bubble, "sys.KILN_SHOW_ME", size: ButtonSize.Small).Named("ToAdvised").Place(Align.LowerRight, -12, -24, 110, 34);

        var rare = Kiln.Group(panel, "Everyday", -130, -20, 440, 440);
        window.UnitInfoPanel = rare.GameObject;
        window.PickupPreviewParentID = "GACHAUNITPREVIEW";
        Kiln.Picture(rare, "shadow", 0, -168, 230, 46);
        Ui.Preview(rare, window.PickupPreviewParentID, window.PickUpPreviewBaseID).Place(Align.LowerCenter, 0, -2, 420, 420);
        Ui.Picture(rare).Id(window.BGUnitImageID).Place(Align.MiddleCenter, 305, -117, 92, 92).Color = Color.FromRgb(0xFFE2A8) with { A = 0.85f }; // the face in the glaze
        var plate = NamePlate(rare);
        var tile = plate.GameObject.Add<UnitIcon>();
        tile.Name = Ui.Text(plate, "", TextLook.Name, Align.MiddleCenter);
        var job = Ui.Line(plate, 6, Align.MiddleCenter);
        (window.SelectJobIcon, tile.Job) = (Ui.Icon(job, ParameterTypes.UNIT_JOB_JOBICON, 22).GameObject, Ui.Text(job, "", TextLook.Secondary));
        (tile.Rarity, tile.Element) = (Kiln.Pips(plate, 18), UnitParts.Element(plate, 38));
        var puff = Kiln.Picture(rare, "glow", 0, 0, 520, 520);
        var flash = new MotionClip().Fade(0, 1, 0.3f, Ease.InOut).Fade(1, 0, 0.5f, Ease.InOut, begin: 0.4f);
        window.ChangeUnitEffectObj = puff.Plays(new MotionGraph().State("off", new MotionClip().Fade(0, 0, 0)).State("flash", flash)
            .Go("off", "onResetTrigger").Go("flash", "onChangeUnitF").Go("flash", "onChangeJobF")).GameObject;
        (window.ChangeUnitWaitEffectTime, window.ChangeJobWaitEffectTime, window.mWaitSecondsChangeUnitJob) = (0.3f, 0.3f, 3);
        return poster;
    }

    private static GameObject Featured(RectTransform panel, float x)
    {
        var place = Kiln.Group(panel, "Featured", x, -20, 440, 440);
        var view = place.GameObject.Add<GachaDropView>();
        Kiln.Picture(place, "shadow", 0, -168, 230, 46);
        (view.IsLarge, view.Picture) = (true, Ui.Picture(place).Place(Align.LowerCenter, 0, 36, 320, 320));
        var plate = NamePlate(place);
        view.Name = Ui.Text(plate, "", TextLook.Name, Align.MiddleCenter);
        (view.Pips, view.Element) = (Kiln.Pips(plate, 18), UnitParts.Element(plate, 38));
        return place.GameObject;
    }

    private static Image NamePlate(RectTransform place)
    {
        var plate = Ui.Panel(place, Plate.Card, 10, 0).Named("Plate").Place(Align.LowerCenter, 0, 380, 236, 0);
        plate.GameObject.Add<SizeFitter>().Vertical = FitMode.Preferred;
        return plate;
    }

    /// <returns>Her words.</returns>
    private static Label Dorrit(RectTransform panel, string words)
    {
        var place = Kiln.Group(panel, "Dorrit", 490, -20, 440, 440);
        Kiln.Picture(place, "shadow", 0, -168, 230, 46);
        Ui.Image(place, Kiln.Piece("dorrit")).Place(Align.LowerCenter, 0, 36, 284, 320);
        var bubble = Ui.Panel(place, Plate.Card, 14, 0).Place(Align.LowerCenter, 0, 370, 280, 100);
        Ui.Text(bubble, "Dorrit", TextLook.Heading).Color = Skin.Cobalt;
        return Ui.Text(bubble, words);
    }

    private static void Tickets(GachaWindow window)
    {
        var panel = Ui.Clear(window, "TicketPanel");
        window.TicketPanel = panel.GameObject;
        Dorrit(panel, "sys.KILN_DORRIT_TICKETS");
        var rows = Ui.Stack(panel, 10).Named("Rows").Place(Align.LowerRight, -24, 160, 950, 266);
        rows.ChildAlign = Align.LowerLeft;
        window.TicketListRoot = rows.GameObject;
        var none = Ui.Panel(rows, Plate.Dark, 24).Size(height: 110);
        Ui.Text(none, "sys.KILN_NO_TICKETS", TextLook.Heading, Align.MiddleCenter).Grow(1, 1);
        window.TicketNotListView = none.GameObject;

        var row = Ui.Row<GachaTicketListItem>(rows, 116);
        Things.Item(row);
        var words = Ui.Stack(row);
        Ui.Value(words, ParameterTypes.ITEM_NAME, TextLook.Name);
        Ui.Value(words, ParameterTypes.ITEM_DESC, TextLook.Secondary);
        row.DetailBtn = Ui.Button(row, "sys.KILN_CHANCES").Click(ChancesEvent);
        row.ExecBtn = Ui.Button(row, "sys.KILN_TITLE", ButtonKind.Yolk, ButtonSize.Main).Named("UseTickets").Size(width: 250);
        window.TicketButtonTemplate = row.GameObject;

        var others = Ui.Line(panel, 14).Named("WithoutTickets").Place(Align.LowerRight, -24, 22, 950, 124);
        Element(others, GachaTypes.Rare, "sys.KILN_FOR_GEMS", Emblem.Gem);
        Element(others, GachaTypes.Normal, "sys.KILN_FOR_GOLD", Emblem.Coin);
    }

    /// <summary>The summons of another tab, for whoever has run out of tickets.</summary>
    private static void Element(RowLayout line, GachaTypes type, string title, Emblem money)
    {
        var plate = Ui.Panel(line, Plate.Dark, 14, 6).Grow();
        Ui.Text(plate, title, TextLook.Heading).Wrap = false; // a long one gets smaller without pushing the buttons down
        var buttons = Ui.Line(plate, 10);
        var element = plate.GameObject.Add<GachaElement>();
        (element.GachaType, element.GachaButtonParent) = (type, buttons.GameObject);
        element.BtnFreeGacha = Ui.Button(buttons, "sys.KILN_FREE", ButtonKind.Good).Grow();
        (element.BtnSingularGacha, element.BtnMultipleGacha) = (Priced(), Priced());
        (element.FreeGacha, element.SingularGacha, element.MultipleGacha) =
            (element.BtnFreeGacha.GameObject, element.BtnSingularGacha.GameObject, element.BtnMultipleGacha.GameObject);

        VIDA_Button Priced()
        {
            var button = Ui.Button(buttons, "×", ButtonKind.Cobalt).Grow();
            button.Face!.GameObject.Get<RowLayout>()!.Spacing = 3;
            Ui.Text(button, "1", TextLook.Heading).Shows(ParameterTypes.GACHA_NUM);
            Ui.Make<RectTransform>(button, "Gap").Size(6, 1);
            Ui.Icon(button, money, 26);
            Ui.Text(button, "0", TextLook.Heading).Shows(ParameterTypes.GACHA_COST);
            return button;
        }
    }
}
