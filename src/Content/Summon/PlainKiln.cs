namespace Content.Summon;

/// <summary>Where a summon without a show lists what came.</summary>
internal static class PlainKiln
{
    private const int Columns = 5;

    private static readonly Vector2 Cell = new(150, 160);

    [Scene("PlainKiln")]
    private static GameObject[] Scene()
    {
        var root = new GameObject("PlainKiln", typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler));
        var scene = root.Add<GachaScene>();
        var plate = Ui.Image(root, Skin.Ink).Cover();
        plate.RaycastTarget = true;
        var window = Ui.Panel(plate, Plate.Window, 24, 16).Place(Align.MiddleCenter, 0, 0, 900, 560);
        Ui.Text(window, "sys.KILN_PLAIN", TextLook.Name, Align.MiddleCenter);
        var list = Ui.List(window, Columns, Cell).Grow(1, 1);
        (scene.GridLayout, scene.MaxGridColumnCount) = (list.Content!.Get<GridLayout>(), Columns);
        scene.GridLayout!.ChildAlign = Align.UpperCenter;
        var entry = Ui.Make<RectTransform>(list, "Drop").Size(Cell.X, Cell.Y);
        Ui.Icon(entry, ParameterTypes.ITEM_ICON, 100).Place(Align.UpperCenter, 0, 0, 100, 100);
        Ui.Icon(entry, ParameterTypes.UNIT_ICON, 100).Place(Align.UpperCenter, 0, 0, 100, 100);
        Ui.Value(entry, ParameterTypes.GACHA_DROPNAME, TextLook.Strong, Align.UpperCenter).Place(Align.LowerCenter, 0, 0, Cell.X, 52);
        scene.Result2D = entry.GameObject;

        // It can be left once all pictures are there.
        var leave = Ui.Button(window, "sys.CMD_OK", ButtonKind.Yolk).Named("LeaveKiln").GoesBack();
        var pins = scene.Pins();
        leave.Leads(pins, GachaScene.Leave);
        pins.Switches(GachaScene.Shown, leave.Hidden(), on: true);
        return [root];
    }

    [File("LocalMaps/drop/Gacha_gold.txt")]
    private static string ForGold() => "IT_BREAD\n40\nIT_WHETSTONE\n30\nIT_POLISH\n20\nIT_SOUP\n10";

    [File("LocalMaps/drop/Gacha_kakin.txt")]
    private static string ForGems() => "UN_V2_HARKEN\n30\nUN_V2_WICK\n30\nUN_V2_INGRIT\n30\nUN_V2_SUZU\n10";
}
