using Badge = VIDA.GameManager.BadgeTypes;

namespace Content.Home;

/// <summary>The buttons at home that lead to a room, or open a window over the town.</summary>
internal static class Doors
{
    private const float RowWidth = 830, WidestDoor = 124, DoorGap = 14, EdgeStep = 82;

    // Along the bottom, by their place from the left.
    private static readonly Door[] Row =
    [
        new(30, "Summon", Sign.Kiln) { Room = Summon.KilnRoom.Name, Badge = Badge.GoldGacha | Badge.RareGacha },
        new(10, "Units", Sign.Unit) { Room = "UnitList", Badge = Badge.Unit | Badge.UnitUnlock },
    ];

    // Down the right edge, by their place from the top.
    private static readonly Door[] Edge =
    [
        new(10, "Mail", Sign.Mail) { Window = Post.Mailbox.Screen, Badge = Badge.GiftBox },
        new(30, "Gifts", Sign.Gift) { Window = Post.Presents.Month },
        new(40, "Bag", Sign.Bag) { Window = Post.Bag.Screen },
        new(20, "Missions", Sign.Mission) { Room = "Missions", Badge = Badge.DailyMission },
        new(50, "Map", Sign.Flag) { Window = World.Screen },
        new(60, "Options", Sign.Gear) { Window = Options.Screen },
    ];

    public static void AddTo(GameObject canvas)
    {
        float width = Math.Min(WidestDoor, RowWidth / Math.Max(Row.Length, 1) - DoorGap);
        foreach (var (i, door) in Row.OrderBy(static door => door.Place).Index())
        {
            var button = Tile(canvas, door, ButtonKind.Cobalt).Place(Align.LowerLeft, 24 + i * (width + DoorGap), 20, width, 110);
            Ui.Icon(button, door.Sign, 44).Place(Align.UpperCenter, 0, -14, 44, 44);
            Ui.Text(button, door.Name, TextLook.Heading, Align.MiddleCenter).Place(Align.LowerCenter, 0, 16, width, 30);
            Mark(button, door);
        }
        foreach (var (i, door) in Edge.OrderBy(static door => door.Place).Index())
        {
            var button = Tile(canvas, door, ButtonKind.Plain).Place(Align.UpperRight, -26, -84 - i * EdgeStep, 78, 74);
            Ui.Icon(button, door.Sign, 30).Place(Align.UpperCenter, 0, -8, 30, 30);
            Ui.Text(button, door.Name, TextLook.Small, Align.MiddleCenter).Place(Align.LowerCenter, 0, 12, 76, 20).Color = Skin.Ink;
            Mark(button, door);
        }
    }

    private static VIDA_Button Tile(GameObject canvas, Door door, ButtonKind kind)
    {
        string opening = door.Window is null ? Rooms.Way(door.Room) : "HOME_" + door.Name.ToUpperInvariant();
        var button = Ui.Button(canvas, "", kind).Named(door.Name).Click(opening);
        button.Face!.GameObject.Get<RowLayout>()!.Enabled = false;
        if (door.Window is not { } window) return button;
        var node = canvas.Node<FlowNode_GUI>(static n => n.Modal = true);
        // Whatever happened in there may show on the plate, the purse and the badges.
        canvas.Event(opening).Link(1, node, 100).Link(2, canvas.Node<FlowNode_UpdateParameter>(n => n.Target = canvas), 100)
            .Link(1, canvas.Node<FlowNode_UpdateBadge>(static n => n.type = Badge.All), 1);
        if (door.Closing == "") node.SubPins(window, ("Closed", 200)).Link(200, node, 101);
        else canvas.Event(door.Closing).Link(1, node.SubPins(window), 101);
        return button;
    }

    private static void Mark(VIDA_Button button, Door door)
    {
        if (door.Badge != 0)
        {
            var badge = Ui.Badge(button).Transform.Parent!.GameObject;
            badge.Add<CanvasGroup>().Alpha = 0;
            badge.Add<BadgeValidator>().BadgeType = door.Badge;
        }
        if (door.Needs is not { } feature) return;
        var gate = button.GameObject.Add<LevelLock>();
        var padlock = Ui.Icon(button, Sign.Lock, 24).Place(Align.UpperRight, -8, -8, 24, 24).Hidden();
        padlock.Color = Skin.Ink;
        (gate.Condition, gate.ShowLocked) = (feature, padlock.GameObject);
    }

    private sealed record Door(int Place, string Name, Sign Sign)
    {
        /// <summary>The scene behind it, one of <see cref="Rooms"/>.</summary>
        public string Room { get; init; } = "";

        /// <summary>Or the window that it opens. That one closes by its exit "Closed", or by the event <see cref="Closing"/>.</summary>
        public Func<GameObject>? Window { get; init; }

        public string Closing { get; init; } = "";
        public Badge Badge { get; init; }

        /// <summary>It stays locked until the player has this feature.</summary>
        public UnlockTargets? Needs { get; init; }
    }
}
