namespace Content.Home;

/// <summary>Doors that belong together share one button at home, which opens a window with all of them.</summary>
internal enum Hall
{
    Workshop,
    Market,
    Ventures,
    Contests,
    Company,
}

internal static partial class Doors
{
    private const int MostColumns = 3;
    private static readonly Vector2 HallTile = new(340, 112);

    /// <summary>The buttons of the halls that have any door.</summary>
    private static IEnumerable<Door> HallDoors => Row.Where(static door => door.Hall is not null).GroupBy(static door => door.Hall!.Value)
        .Select(static hall => Joined(DoorOf(hall.Key), hall));

    private static Door Joined(Door hall, IEnumerable<Door> doors) => hall with { Waits = [.. hall.Waits, .. doors.SelectMany(static door => door.Waits)] };

    private static Door DoorOf(Hall hall) => hall switch
    {
        Hall.Workshop => new(20, "Workshop", Sign.Anvil),
        Hall.Market => new(40, "Market", Sign.Shop),
        Hall.Ventures => new(50, "Ventures", Sign.Tower),
        Hall.Contests => new(60, "Contests", Sign.Sword) { Waits = [Waiting.Pay], Dress = Multiplayer.Invitations.MarkDoor }, // the doors within have a coin
        _ => new(70, "Company", Sign.Guild),
    };

    private static void AddHall(GameObject canvas, GameObject menu, Hall hall, Door[] doors)
    {
        const float gap = 18, side = 34, top = 52;
        int columns = doors.Length == 4 ? 2 : Math.Min(doors.Length, MostColumns), rows = (doors.Length + columns - 1) / columns;
        var entrance = DoorOf(hall);
        string closing = entrance.Opening + "_CLOSE";
        var window = Ui.Window(entrance.Name + "Hall").Plays(Motions.Dialog())
            .Framed(Math.Max(520, columns * (HallTile.X + gap) - gap + 2 * side)).Tall(rows * (HallTile.Y + gap) - gap + top + side + 6);
        Ui.Header(window, entrance.Name, close: closing);
        Ui.TapArea(window.Find("Shade")!).Click(closing);
        var shown = canvas.Node<FlowNode_ToggleGameObject>(n => n.Target = window.GameObject);
        canvas.Doorbell(entrance.Opening).Link(shown, "Enable");
        canvas.Event(closing).Link(shown, "Disable");
        foreach (var (i, door) in doors.OrderBy(static door => door.Place).Index())
        {
            float x = (i % columns - (columns - 1) / 2f) * (HallTile.X + gap), y = -top - i / columns * (HallTile.Y + gap);
            var button = Tile(canvas, window.Find("Frame")!, door, ButtonKind.Cobalt).Place(Align.UpperCenter, x, y, HallTile.X, HallTile.Y);
            var ground = Ui.Image(button, Skin.Piece($"portrait_{1 + i % 5}")).Place(Align.MiddleLeft, 12, 3, 84, 84);
            Ui.Picture(ground, Ref.To<Texture2D>(door.Picture)).Cover(6, 6, 6, 6);
            Ui.Image(ground, Skin.Piece("portrait_line")).Cover();
            Ui.Text(button, door.Name, TextLook.Name).Place(Align.UpperLeft, 102, -12, 230, 32).Wrap = false;
            Ui.Text(button, door.About, TextLook.Small, Align.UpperLeft).Place(Align.UpperLeft, 102, -46, 228, 50).Color = Color.White;
            Mark(button, door);
            if (door.Room != "") canvas.Event(door.Opening).Link(shown, "Disable"); // a window opens over the hall, and leads back to it
        }
        window.Hidden().SetParent(canvas.Transform, keepWorld: false);

        // Who comes back from a battle into one of its rooms finds the hall open behind it, as when he went in.
        var start = menu.Node<FlowNode_Startup>();
        foreach (var point in doors.SelectMany(static door => Rooms.ReturnsTo([door.Room, .. door.Beyond])))
        {
            start.Link(menu.Node<FlowNode_RestoreMenuVariable>(n => n.RestorePoint = point), FlowNode_RestoreMenuVariable.PIN_ID_COMPARE)
                .Link(FlowNode_RestoreMenuVariable.PIN_ID_EQUAL, menu.Node<FlowNode_ToggleGameObject>(n => n.Target = window.GameObject), "Enable");
        }
    }
}
