namespace Content.Home;

/// <summary>A menu beside the way back of each room, so that nobody has to walk through the town to get to the next one.</summary>
internal static class Shortcuts
{
    private const string Open = "Open shortcuts";
    private const float Left = 92, Width = 424, Height = 268, Gap = 10;

    /// <summary>A room's title, the way back and the menu. Its mark is a quiet one: something waits somewhere on most days, and it is lit in every room.</summary>
    /// <param name="isRoom">A screen that lies deeper has no menu. Unless told, it is known by its own way back.</param>
    public static Label Header(Component screen, string title, string back = Rooms.Return, bool? isRoom = null)
    {
        var label = Ui.Header(screen, title, back);
        if (!(isRoom ?? back == Rooms.Return)) return label;
        var place = Ui.Make<RectTransform>(screen, "Shortcuts");
        place.SetParent(screen.Transform, false);
        AddTo(place.Place(Align.UpperLeft, Left, -14, 58, 46));
        return label.Place(Align.UpperLeft, Left + 80, -14, 640, 46);
    }

    /// <summary>The menu alone, for a screen that is a room only at times. The title moves up when it is hidden.</summary>
    public static RectTransform BeforeTitle(Component screen)
    {
        var place = Ui.Make<RectTransform>(screen, "Shortcuts").Size(54, 46).BesideTitle(screen);
        place.SiblingIndex = 0;
        AddTo(Ui.Make<RectTransform>(place, "Place").Place(Align.UpperLeft, -10, 0, 58, 46)); // where all rooms have it, with the title behind it
        return place;
    }

    /// <summary>What opens the menu of a room.</summary>
    public static Selectable Opener(Component screen) => screen.AllInChildren<Selectable>(inactive: true).First(static button => button.GameObject.Name == Open);

    private static void AddTo(RectTransform place)
    {
        var menu = Ui.Make<ShortcutMenu>(place, "Menu").Place(Align.UpperLeft, 0, 0, Width, Height + 52);
        menu.IsInput = false;
        var open = Ui.Button(menu, "", icon: Sign.Menu).Named(Open).Place(Align.UpperLeft, 0, 0, 58, 46);

        var layer = Ui.Floating(Ui.Make<RectTransform>(menu, "Opened").Cover()).Hidden();
        Ui.TapArea(layer).Named("Beside").Place(Align.MiddleCenter, 0, 0, 4000, 4000); // whatever lies there isn't meant
        var close = Ui.Button(layer, "", icon: Sign.X).Named("Close shortcuts").Place(Align.UpperLeft, 0, 0, 58, 46).GoesBack();
        var plate = Ui.Panel(layer, Plate.Window, 0).Named("Ways").Place(Align.UpperLeft, 0, -52, Width, Height);

        var pins = menu.Pins();
        open.Leads(pins, "InputON");
        close.Leads(pins, "InputOFF");
        pins.Link("Close", pins, "InputOFF");
        pins.Switches("InputON_Output", layer, true);
        pins.Switches("InputOFF_Output", layer, false);

        Way(0, "Quest", Sign.Quest, "QuestList");
        menu.Badge_Unit = Ui.Grows(Way(1, "Units", Sign.Unit, "UnitList"));
        Doors.Tells(Way(2, "Summon", Sign.Kiln, Summons.KilnRoom.Name), [Waiting.Summons]);
        Ui.LevelLock(Way(3, "Shop", Sign.Shop, Shops.MarketRoom.Name), UnlockTargets.Shop);
        menu.Badge_DailyMission = Ui.Waits(Way(4, "Missions", Sign.Mission, Missions.MissionRoom.Name));
        var mail = menu.Popup(Mail.Mailbox.Screen);
        menu.Badge_Gift = Ui.Waits(Entry(5, "Letterbox", Sign.Mail).Leads(mail, "Create"));
        // What came with it may belong on the room's shelves.
        mail.Link("Destroyed", Rooms.OpensAnew(menu), "True");
        (menu.Badge_MenuOpen, menu.Badge_MenuClose) = (Ui.Hints(open), Ui.Hints(close));

        VIDA_Button Way(int place, string name, Sign sign, string scene) =>
            Entry(place, name, sign).Leads(menu.Raising(Rooms.Way(scene)));

        VIDA_Button Entry(int place, string name, Sign sign)
        {
            const float width = (Width - 40 - 2 * Gap) / 3, height = (Height - 40 - Gap) / 2;
            var button = Ui.Button(plate, "", ButtonKind.Cobalt).Named("To " + name).Place(Align.UpperLeft, 20 + place % 3 * (width + Gap), -18 - place / 3 * (height + Gap), width, height);
            button.Face!.GameObject.Get<RowLayout>()!.Enabled = false;
            Ui.Icon(button, sign, 44).Place(Align.UpperCenter, 0, -12, 44, 44);
            Ui.Text(button, name, TextLook.Heading, Align.MiddleCenter).Place(Align.LowerCenter, 0, 14, width, 30).Wrap = false;
            return button.Leads(pins, "InputOFF");
        }
    }
}
