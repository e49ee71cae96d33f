using Content.Store;
using Content.World;

namespace Content.Summons;

/// <summary>The little kiln, where Dorrit's apprentices fire at prices that never change, and the scene that lists what came of it.</summary>
internal static class PlainKiln
{
    private const string Name = "PlainKiln";
    private const int Columns = 5;

    private static readonly Vector2 Cell = new(150, 160);

    [Tree("UI/LittleKiln")]
    public static GameObject Window()
    {
        var window = Ui.Dialog<RectTransform>("LittleKiln", WindowSize.Medium);
        Ui.Header(window, "sys.KILN_LITTLE", exit: "Closed");
        Ui.Text(window, "sys.KILN_LITTLE_ABOUT", TextLook.Secondary);
        var fire = window.Node<FlowNode_ExecGacha>(static n =>
        {
            n.GachaScene_Normal = Name;
            n.GachaScene_NormalX = Name;
            n.GachaScene_Rare = Name;
            n.GachaScene_RareX = Name;
            n.Offers = ["LITTLE_1", "LITTLE_10", "LITTLE_CREW_1", "LITTLE_CREW_10"];
        });
        var left = window.Node<FlowNode_ReqLittleKiln>(n => n.Offers = fire.Offers).Ignores("Success");
        window.Node<FlowNode_Startup>().Link(left);
        fire.Link(FlowNode_ExecGacha.Success, left);
        Batch("sys.KILN_LITTLE_THINGS", Emblem.Coin, (10, FlowNode_ExecGacha.GACHA_GOLD_COST), (11, FlowNode_ExecGacha.GACHA_GOLD_MANY_COST));
        Batch("sys.KILN_LITTLE_CREW", Emblem.Gem, (20, FlowNode_ExecGacha.GACHA_COIN_COST), (21, FlowNode_ExecGacha.GACHA_COIN_MANY_COST));

        fire.Link(FlowNode_ExecGacha.GoldShort, window.Message("sys.KILN_GOLD_SHORT"));
        fire.Link(FlowNode_ExecGacha.CoinShort, window.GameObject.OffersGems("sys.KILN_GEMS_SHORT"), "Open");
        fire.Link(FlowNode_ExecGacha.UsedUp, window.Message("sys.KILN_LITTLE_GONE")).Link("Done", left);
        fire.Link(FlowNode_ExecGacha.Failure, window.Message("sys.ANSWER_LOST"));
        return window.GameObject;

        void Batch(string about, Emblem money, (int Pin, int Price) one, (int Pin, int Price) ten)
        {
            var line = Ui.Line(Ui.Panel(window, Plate.Inset, 16));
            Ui.Text(line, about, TextLook.Strong).Grow();
            left.Buttons = [.. left.Buttons, Priced("× 1", one), Priced("× 10", ten)];

            VIDA_Button Priced(string count, (int Pin, int Price) offer)
            {
                var button = Ui.Button(line, count, ButtonKind.Cobalt).Or(ButtonKind.Yolk).Named($"Fire{offer.Pin}").Size(width: 190).Leads(fire, offer.Pin).WhyNot("sys.KILN_LITTLE_GONE");
                Ui.Icon(button, money, 26);
                Ui.Text<CurrencyBitmapText>(button, $"{offer.Price}", TextLook.Heading);
                return button;
            }
        }
    }

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = new GameObject(Name, typeof(Canvas), typeof(CanvasStack), typeof(Raycaster), typeof(VIDA_CanvasScaler));
        var scene = root.Add<GachaScene>();
        var plate = Ui.Image(root, Kiln.Piece("wall_warm")).Cover();
        plate.RaycastTarget = true;
        var (frame, window) = Ui.Frame(plate, 16);
        frame.Place(Align.MiddleCenter, 0, 0, 900, 560);
        Ui.Text(window, "sys.KILN_PLAIN", TextLook.Name, Align.MiddleCenter);
        var sides = Ui.Line(window, 20).Grow(1, 1);
        scene.Result3D = Ui.Preview(sides).Size(380, 380).Hidden(); // for one alone
        foreach (float x in (float[])[-0.66f, 0.66f]) Stone(scene.Result3D, x);
        var list = Ui.List(sides, Columns, Cell).Grow(1, 1);
        (scene.GridLayout, scene.MaxGridColumnCount) = (list.Content!.Get<GridLayout>(), Columns);
        scene.GridLayout!.ChildAlign = Align.UpperCenter;
        var entry = Ui.Make<RectTransform>(list, "Drop").Size(Cell.X, Cell.Y);
        Things.Gift(entry, 100).Place(Align.UpperCenter, 0, 0, 100, 100);
        Ui.Value(entry, ParameterTypes.GACHA_DROPNAME, TextLook.Strong, Align.UpperCenter).Place(Align.LowerCenter, 0, 0, Cell.X, 52);
        scene.Result2D = entry.GameObject;

        // It can be left once all pictures are there.
        var leave = Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Named("LeaveKiln").Size(width: 220).GoesBack();
        var pins = scene.Pins();
        leave.Leads(pins, GachaScene.Leave);
        pins.Switches(GachaScene.Shown, leave.Hidden(), on: true);
        return [root];
    }

    /// <summary>A tile from the same firing hangs in the air beside whoever came out of it, with its glaze to the viewer.</summary>
    private static void Stone(PreviewStage stage, float x)
    {
        const float side = 0.34f;
        var stone = new GameObject("Stone");
        stone.Add<GachaStone>().TargetCamera = stage.Camera;
        stone.Transform.SetParent(stage.Floor!.Transform, false);
        stone.Transform.LocalPosition = new(x, 1.1f, 0.5f);
        var tile = Grounds.Ground("tile_painted").Transform;
        tile.SetParent(stone.Transform, false);
        (tile.LocalPosition, tile.LocalRotation, tile.LocalScale) = (new(-side / 2, side / 2, 0), Angles.Euler(90, 0, 0), new(side, side * 0.4f, side));
    }

    [File("LocalMaps/drop/Gacha_gold.txt")]
    private static string ForGold() => "IT_BREAD\n40\nIT_WHETSTONE\n30\nIT_POLISH\n20\nIT_SOUP\n10";

    [File("LocalMaps/drop/Gacha_kakin.txt")]
    private static string ForGems() => "UN_V2_HARKEN\n30\nUN_V2_WICK\n30\nUN_V2_INGRIT\n30\nUN_V2_SUZU\n10";
}
