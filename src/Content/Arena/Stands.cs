using Content.Home;
using Content.Kit;
using Content.Shops;
using Content.Tool;

namespace Content.Arena;

/// <summary>The parts that arena, duel and tower are built from.</summary>
internal static class Stands
{
    private static readonly Color Sky = Color.FromRgb(0x2A46A4);

    /// <summary>A room with its header and purse.</summary>
    public static T Room<T>(GameObject root, string title) where T : Component
    {
        var screen = Ui.Screen<T>(title);
        screen.Transform.SetParent(root.Transform, false);
        Shortcuts.Header(screen, title);
        Values.Purse(screen);
        return screen;
    }

    /// <summary>A window that closes by itself, whoever has opened it.</summary>
    public static T Window<T>(string name, string title, WindowSize size) where T : Component
    {
        var window = Ui.Window<T>(name, size).Plays(Motions.Dialog());
        Ui.Header(window, title, exit: "Closed");
        return window;
    }

    /// <summary>The same for one that code copies.</summary>
    public static T Sheet<T>(string name, string title) where T : Component
    {
        var window = Ui.Window<T>(name, WindowSize.Medium).Plays(Motions.Dialog());
        Ui.Header(window, title);
        Ui.Button(window.Transform.Find("Frame")!, "", icon: Sign.X).Named("Close").Place(Align.UpperRight, 8, 18, 48, 46).GoesBack()
            .Click(window.GameObject.Add<WindowCloser>().Close);
        return window;
    }

    /// <summary>A coin on the way to a contest, while its pay hasn't been looked at.</summary>
    public static void MarkPay<T>(VIDA_Button door) where T : ContestBadge
    {
        var coin = Ui.Icon(door, Emblem.Coin, 30).Named("Pay").Place(Align.LowerRight, -8, 10, 30, 30).Hidden();
        var pins = door.Node<FlowNode_OnEnable>().Link("Enable - Output", door.GameObject.Add<T>().Pins(), ContestBadge.PIN_IN_CHECKALL);
        pins.Switches(ArenaIcon.PIN_OUT_ARENABADGESHOW, coin, on: true);
        pins.Switches(ArenaIcon.PIN_OUT_ARENABADGEHIDE, coin, on: false);
    }

    public static VIDA_Button Way(Component line, string text, Sign sign, FlowNode to)
    {
        string name = $"{to.GameObject.Name}_{text}".ToUpperInvariant().Replace(' ', '_');
        to.GameObject.Event(name).Link(to, "Create");
        return Ui.Button(line, text, icon: sign).Grow().Click(name);
    }

    public static VIDA_Button Shop(Component line, Component room, EShopType type)
    {
        string name = $"{room.GameObject.Name}_SHOP".ToUpperInvariant();
        room.Event(name).OpensShop("Triggered", type);
        return Ui.Button(line, "Stall", icon: Sign.Shop).Grow().Click(name);
    }

    /// <summary>Input 100 leads home.</summary>
    public static FlowNode Home(this EngineObject on) => on.Raising(Rooms.Return);

    /// <summary>Fetches what a room shows, as far as it isn't here yet.</summary>
    public static FlowNode_DownloadAssets Fetches(this EngineObject on, FlowNode_DownloadAssets.DownloadAssets what) =>
        on.Node<FlowNode_DownloadAssets>(n => (n.Download, n.ProgressBar) = (what, true));

    /// <summary>A blue plate with the map of the bound quest at its right. What is put into it stands at its left.</summary>
    public static Image Scenery(EngineObject parent, float height)
    {
        var scene = Ui.Panel(parent, Plate.Flat, 0).Named("Scenery").Size(height: height);
        scene.Color = Sky;
        Ground.SetDark(scene, true);
        Ui.Picture(scene).Place(Align.MiddleRight, -2, 0, (height - 4) * 800 / 468, height - 4).GameObject.Add<GroundPicture>();
        Ground.SetInner(scene, Ui.Stack(scene, 4).Cover(22, 10, height * 1.5f, 10));
        return scene;
    }

    /// <summary>The map of the bound quest alone.</summary>
    public static Image Map(EngineObject parent, float height)
    {
        var plate = Ui.Panel(parent, Plate.Flat, 0).Named("Map").Size(height * 800 / 468, height);
        plate.Color = Sky;
        Ui.Picture(plate).Cover(2, 2, 2, 2).GameObject.Add<GroundPicture>();
        return plate;
    }

    /// <summary>Harken beside what he has to say, under his name.</summary>
    public static RowLayout Harken(EngineObject parent, float height, string words)
    {
        var talk = Ui.Line(parent, 20);
        Ui.Picture(talk, Ref.To<Texture2D>("UnitImages/harken")).Size(178, 200);
        var bubble = Ui.Bubble(talk).Size(height: height);
        Ui.Text(bubble, "Harken", TextLook.Heading);
        Ui.Text(bubble, words, TextLook.Secondary);
        return talk;
    }

    /// <summary>A unit's face, or an empty place.</summary>
    public static MemberTile Face(EngineObject parent, float side, int place = -1)
    {
        var tile = Ui.Panel(parent, Plate.Inset, 0).Named("Member").Size(side, side).GameObject.Add<MemberTile>();
        (tile.Place, tile.Filled) = (place, UnitParts.Face(tile, side).Cover().GameObject);
        return tile;
    }

    /// <summary>The same with the whole figure, its name and its job.</summary>
    public static MemberTile Figure(EngineObject parent, float width, int place = -1)
    {
        var tile = Ui.Panel(parent, Plate.Inset, 0).Named("Member").Size(width, width * 1.15f + 74).GameObject.Add<MemberTile>();
        var body = Ui.Clear(tile, "Filled");
        var unit = body.GameObject.Add<UnitIcon>();
        (tile.Place, tile.Filled, unit.IsLarge) = (place, body.GameObject, true);
        unit.Tint = Ui.Panel(body, Plate.Row, 0).Cover(0, 0, 0, 66);
        unit.Icon = Ui.Picture(unit.Tint).Place(Align.LowerCenter, 0, 4, width * 1.05f, width * 1.05f * 720 / 640);
        unit.Element = UnitParts.Element(body, 32);
        unit.Name = Ui.Text(body, "", TextLook.Heading, Align.MiddleCenter).Place(Align.LowerCenter, 0, 34, width, 28);
        unit.Level = Ui.Text(body, "", TextLook.Secondary, Align.MiddleCenter).Place(Align.LowerCenter, 0, 10, width, 22);
        return tile;
    }

    /// <summary>The day's battles as swords that go out one by one.</summary>
    public static GameObject Marks(EngineObject parent, int most)
    {
        var marks = Ui.Make<RectTransform>(parent, "Marks").Size(most * 32, 30);
        marks.GameObject.Add<CanvasGroup>();
        for (int i = 0; i < most; i++)
        {
            Ui.Icon(marks, Emblem.Pip_Empty, 30).Place(Align.MiddleLeft, i * 32, 0, 30, 30);
            Ui.Icon(marks, Emblem.Pip, 30).Named($"bp{i + 1}").Place(Align.MiddleLeft, i * 32, 0, 30, 30);
        }
        return marks.GameObject;
    }

    /// <summary>A caption at the left and a number at the right.</summary>
    public static Label Fact(EngineObject parent, string caption, TextLook look = TextLook.Number)
    {
        var line = Ui.Line(parent);
        Ui.Text(line, caption, TextLook.Secondary).Grow();
        return Ui.Word(line, "", look);
    }

    /// <summary>The same for a number that runs up.</summary>
    public static DamageCounter Counter(EngineObject parent, string caption, TextLook look = TextLook.KeyNumber) =>
        Counting(Fact(parent, caption, look));

    public static DamageCounter Counting(Label value)
    {
        var counter = value.GameObject.Add<DamageCounter>();
        counter.Text = value;
        return counter;
    }

    public static Label Power(EngineObject parent)
    {
        var line = Ui.Line(parent, 6);
        Ui.Icon(line, Sign.Sword, 20);
        return Ui.Word(line, "", TextLook.Number);
    }

    /// <summary>What lies over the field after a battle: a large word at the left, and a plate at the right for the rest.</summary>
    /// <param name="isBoss">A boss that isn't won against still stands, and has been struck.</param>
    /// <param name="least">How tall the plate is from the start, or it would grow while it is read.</param>
    public static (T Screen, RectTransform Panel, GameObject Won, GameObject Lost) Result<T>(string name, string title, bool isBoss = false, float least = 170) where T : Component
    {
        var (top, panel, _) = Quests.Result.Stage(name, title, 590);
        panel.Parent!.Get<ContentHeight>()!.Least = least;
        var (won, lost) = (Quests.Result.Word(top, "victory"), Quests.Result.Word(top, isBoss ? "struck" : "defeat"));
        if (isBoss) lost.Place(Align.UpperLeft, 48, -14, 640, 200); // a longer word
        return (top.GameObject.Add<T>(), panel, won.GameObject, lost.GameObject);
    }

    /// <summary>The button that ends the battle's scene.</summary>
    public static VIDA_Button Leave(Component result, string text)
    {
        string leave = result.GameObject.Name.ToUpperInvariant() + "_LEAVE";
        result.Event(leave).Link(result.Node<FlowNode_EndQuest>(), "End");
        return WayOut(result, text).Click(leave);
    }

    /// <summary>The same for a result that has more to do on the way out.</summary>
    public static VIDA_Button WayOut(Component result, string text) =>
        Ui.Button(result, text, ButtonKind.Yolk, ButtonSize.Main).Named("Leave").Place(Align.LowerRight, -24, 22, 340, 76).GoesBack();

    /// <summary>Input 0 goes into the battle, after which home leads to that point.</summary>
    public static FlowNode_StartQuest Start(this EngineObject on, RestorePoints back) =>
        on.Node<FlowNode_StartQuest>(n => (n.ReplaceScene, n.SetRestorePoint, n.RestorePoint) = (true, true, back)).Ignores(Unheard.OfStart);

    /// <summary>Input 100 opens a party's screen; output 2 follows when it has closed.</summary>
    public static FlowNode_PartyWindow Forms(this EngineObject on, Func<GameObject> screen, PartyWindow2.EditPartyTypes type)
    {
        var party = on.PartyWindow(type).SubPins(screen, "GO", "BACK");
        party.Link("GO", party, "Destroy");
        return party.Link("BACK", party, "Destroy");
    }
}
