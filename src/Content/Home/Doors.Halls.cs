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
    /// <summary>A global event: the player is in a room that no hall leads to, and goes home from there.</summary>
    public const string BesideHalls = "HOME_BESIDE_HALLS";

    private const int ManyDoors = 8;
    private static readonly Vector2 HallTile = new(340, 92);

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
        int columns = doors.Length > ManyDoors ? 3 : 2, over = doors.Length % columns;
        doors = [.. doors.OrderBy(static door => door.Place)];
        Door[][] rows = [.. doors.Take(over).Chunk(columns), .. doors.Skip(over).Chunk(columns)]; // where they don't come out even, the first are wide
        float whole = columns * (HallTile.X + gap) - gap;
        var entrance = DoorOf(hall);
        string closing = entrance.Opening + "_CLOSE";
        var window = Ui.Window(entrance.Name + "Hall").Plays(Motions.Dialog())
            .Framed(whole + 2 * side).Tall(rows.Length * (HallTile.Y + gap) - gap + top + side + 6);
        Ui.Header(window, entrance.Name, close: closing);
        Ui.TapArea(window.Find("Shade")!).Click(closing);
        var shown = canvas.Node<FlowNode_ToggleGameObject>(n => n.Target = window.GameObject);
        canvas.Doorbell(entrance.Opening).Link(shown, "Enable");
        canvas.Event(closing).Link(shown, "Disable");
        foreach (var (row, inRow) in rows.Index())
            foreach (var (column, door) in inRow.Index())
            {
                float width = (whole + gap) / inRow.Length - gap;
                var button = Tile(canvas, window.Find("Frame")!, door, ButtonKind.Cobalt)
                    .Place(Align.UpperLeft, side + column * (width + gap), -top - row * (HallTile.Y + gap), width, HallTile.Y);
                var ground = Ui.Image(button, Skin.Piece($"portrait_{1 + (row * columns + column) % 5}")).Place(Align.MiddleLeft, 12, 3, DoorPicture, DoorPicture);
                Ui.Picture(ground, Ref.To<Texture2D>(door.Picture)).Cover(6, 6, 6, 6);
                Ui.Image(ground, Skin.Piece("portrait_line")).Cover();
                var words = Ui.Stack(button, 0).Cover(DoorPicture + 22, 4, 10, 10);
                Ui.Text(words, door.Name, TextLook.Name).Wrap = false;
                Ui.Text(words, door.About, TextLook.Small).Color = Color.White;
                Mark(button, door);
                if (door.Room != "") canvas.Event(door.Opening).Link(shown, "Disable"); // a window opens over the hall, and leads back to it
            }
        window.Hidden().SetParent(canvas.Transform, keepWorld: false);

        // Who comes back from a battle into one of its rooms finds the hall open behind it, as when he went in. A mission leads there past it.
        menu.Hearing(BesideHalls).Link(menu.Node<FlowNode_ToggleGameObject>(n => n.Target = window.GameObject), "Disable");
        var start = menu.Node<FlowNode_Startup>();
        foreach (var point in doors.SelectMany(static door => Rooms.ReturnsTo([door.Room, .. door.Beyond])))
        {
            start.Link(menu.Node<FlowNode_RestoreMenuVariable>(n => n.RestorePoint = point), FlowNode_RestoreMenuVariable.PIN_ID_COMPARE)
                .Link(FlowNode_RestoreMenuVariable.PIN_ID_EQUAL, menu.Node<FlowNode_ToggleGameObject>(n => n.Target = window.GameObject), "Enable");
        }
    }
}
