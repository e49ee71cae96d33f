using Content.Summons;
using Content.Tables;

namespace Content.Shops;

/// <summary>What every shop's screen is made of: the stall, its keeper behind the counter, and a board for the goods.</summary>
internal static class Stall
{
    public static Sprite Piece(string name) => Ref.To<Sprite>("Market/" + name);

    /// <summary>The signs of money, in the order of its kinds.</summary>
    public static List<Sprite> Currencies =>
        [Skin.Of(Emblem.Coin), Skin.Of(Emblem.Gem), Piece("coin_tour"), Piece("coin_arena"), Piece("coin_piece"), Piece("coin_multi")];

    /// <summary>A whole screen with its backdrop, purse and way back: by an event, or else by the exit "Closed".</summary>
    public static RectTransform Screen(string name, string title, string backdrop = "stall", string close = "")
    {
        var screen = Kiln.Sheet(name);
        var place = Ui.Image(screen, Skin.Ink).Named("Backdrop").Cover();
        screen.Node<FlowNode_Startup>().Link(screen.Node<FlowNode_LoadShopBG>(n =>
            (n.Type, n.TypeString, n.Parent) = (FlowNode_LoadShopBG.Sources.DirectResourcePath, backdrop, place.Transform)));
        if (close == "") Ui.Header(screen, title, exit: "Closed");
        else Home.Shortcuts.Header(screen, title, close);
        Values.Purse(screen);
        Speech(screen);
        return screen;
    }

    /// <param name="who">The kind of shop whose keeper it is.</param>
    public static RawImage Keeper(EngineObject on, EShopType who)
    {
        var place = Kiln.Group(on, "Keeper").Place(Align.LowerLeft, -10, 108, 364, 410);
        var picture = Ui.Picture(place, Ref.To<Texture2D>(ShopWindow.ImgPathPrefix + who)).Cover();
        place.Plays(new MotionGraph().State("Show", new MotionClip().Fade(0, 1, 0.25f).Zoom(0.94f, 1, 0.3f)));
        Ui.Image(on, Piece("counter")).Named("Counter").Place(Align.LowerLeft, 0, 0, 400, 250);
        return picture;
    }

    public static Image Board(EngineObject on, string name, bool tabsAbove = true) =>
        Ui.Panel(on, Plate.Card, 16, 8).Named(name).Place(Align.LowerRight, -20, 16, 930, tabsAbove ? 596 : 636);

    /// <summary>Its input 10 has the keeper say a line.</summary>
    public static FlowNode_ShopTelop Says(this EngineObject on, string line) => on.Node<FlowNode_ShopTelop>(n => n.Text = line);

    public static FlowNode_ToggleGameObject Switch(this Component on, Component target) => on.Node<FlowNode_ToggleGameObject>(n => n.Target = target.GameObject);

    /// <summary>A tab whose bright side lies over it and takes the taps while it is the chosen one.</summary>
    public static (VIDA_Button Button, Image Bright) Tab(EngineObject line, string text, ButtonSize size = ButtonSize.Normal)
    {
        bool small = size == ButtonSize.Small;
        var holder = Ui.Make<RectTransform>(line, "Tab").Size(height: small ? 38 : 50).Grow();
        var button = Ui.Button(holder, text, size: size).Cover();
        var bright = Ui.Image(holder, Skin.Piece(small ? "small_cobalt" : "button_cobalt")).Named("Bright").Cover();
        (bright.Kind, bright.RaycastTarget) = (ImageKind.Sliced, true);
        Ground.SetDark(bright, true);
        Ui.Text(bright, text, TextLook.Heading, Align.MiddleCenter).Cover().Size = small ? 18 : 22;
        return (button, bright.Hidden());
    }

    private static void Speech(RectTransform screen)
    {
        var bubble = Ui.Panel(screen, Plate.Card, 16, 0).Named("Speech").Place(Align.UpperLeft, 20, -128, 344, 104).Id("ShopTelop");
        bubble.GameObject.Add<CanvasGroup>();
        var telop = bubble.GameObject.Add<ShopTelop>();
        telop.BodyText = Ui.Text(bubble).Grow(1, 1);
        telop.FadeInSec = 0.15f;
        telop.FadeInInterval = 0.008f;
        telop.WindowClosedState = "close";
        telop.WindowAnimator = bubble.GameObject;
        bubble.Plays(new MotionGraph().State("open", new MotionClip().Fade(0, 1, 0.15f)).State("loop", new MotionClip().Fade(1, 1, 0))
            .State("close", new MotionClip().Fade(1, 0, 0.15f)).Then("open", "loop").Go("close", "close", true, from: "loop").Go("open", "close", false, from: "close"));
    }

    [Tree("ShopBG/stall")]
    private static GameObject Day() => Backdrop("stall");

    [Tree("ShopBG/tent")]
    private static GameObject Night() => Backdrop("tent");

    private static GameObject Backdrop(string name)
    {
        var top = Kiln.Sheet(name);
        Ui.Image(top, Piece(name)).Cover();
        return top.GameObject;
    }

    [Data("LimitedShopBanner/LimitedShopSprites")]
    private static GachaTabSprites LimitedBanners() => Banners("Limited");

    [Data("EventShopBanner/EventShopSprites")]
    private static GachaTabSprites EventBanners() => Banners("Event");

    [Data("BazaarBanner/BazaarSprites")]
    private static GachaTabSprites BazaarBanners() => Banners("Bazaar");

    private static GachaTabSprites Banners(string kind) => new()
    {
        Sprites = [.. Sheet.Read("Shops").Rows.Where(row => row.Find("kind") == kind && row.Find("banner") != null).Select(static row => Piece("banner_" + row["banner"]))],
    };

    [Data("EventShopCmn/eventcoin_small")]
    private static SpriteSheet EventCoins() => new()
    {
        Items = [.. Tables.World.Make().Master.Item.Where(static item => item.type == (int)EItemType.EventCoin)
            .Select(static coin => new SpriteSheet.Item { n = coin.iname, s = Piece(coin.icon.Contains("coin") ? coin.icon : "it_coin_event") })],
    };

    [File("Data/ShopVoiceEvent.txt")]
    private static string Occasions() => "; from, until, line\n2026/12/24 00:00:00\t2027/01/06 23:59:59\tevent_0001\n";
}
