using Content.Home;
using static Content.Summons.Kiln;

namespace Content.Summons;

/// <summary>The fair by the market, with a stall for each of its two games.</summary>
internal static class Fair
{
    public const string Name = "Fair";

    public static Sprite Art(string name) => Ref.To<Sprite>("Fair/" + name);

    /// <summary>The fair's evening behind a screen, with its title and the purse.</summary>
    public static void Dress(Component screen, string title, string back)
    {
        Ui.Image(screen, Art("evening")).Named("Evening").Cover().RaycastTarget = true;
        Shortcuts.Header(screen, title, back);
        Values.Purse(screen);
    }

    /// <summary>A keeper at the left, under a bubble.</summary>
    public static (Image Bubble, Label Words) Keeper(Component screen, string name, string words = "")
    {
        Picture(screen, "shadow", -490, -196, 240, 46);
        Ui.Image(screen, Art(name.ToLowerInvariant())).Named(name).Place(Align.MiddleCenter, -490, -40, 320, 360);
        var bubble = Ui.Panel(screen, Plate.Card, 14, 0).Named("Bubble").Place(Align.MiddleCenter, -480, 200, 310, 112);
        Ui.Text(bubble, name, TextLook.Heading).Color = Skin.Cobalt;
        return (bubble, Ui.Text(bubble, words, align: Align.UpperLeft));
    }

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        root.Get<Canvas>()!.SortingOrder = -1; // windows open over it
        var screen = Sheet("Stalls");
        screen.SetParent(root.Transform, false);
        Dress(screen, "sys.FAIR_TITLE", Rooms.Return);

        var dip = Stall(screen, -290, "tuppence", "FAIR_DIP");
        Ui.Image(dip, Art("barrel")).Place(Align.MiddleCenter, 110, -6, 198, 207);
        var barrel = root.Popup(LuckyDip.Screen);
        root.Event("FAIR_DIP").Link(barrel, "Create");

        var cards = Stall(screen, 290, "riffle", "FAIR_CARDS");
        Ui.Image(cards, Art("card_joker")).Place(Align.MiddleCenter, 150, 10, 120, 163).Transform.LocalRotation = Angles.Euler(0, 0, -14);
        var back = Ui.Image<ImageArray>(cards, Art("card_back")).Place(Align.MiddleCenter, 80, 16, 120, 163);
        (back.Images, back.Transform.LocalRotation) = ([Art("card_back")], Angles.Euler(0, 0, 8));
        cards.GameObject.Add<DrawCardTopMenuIcon>().IconImage = back;
        var table = root.Node<FlowNode_DrawCardStartUpWindow>(static n => n.Modal = true).GoesBy(CardTable.Screen, "Closed");
        root.Event("FAIR_CARDS").Link(table, "Create");

        var stalls = screen.GameObject.Add<FairStalls>();
        (stalls.Dip, stalls.Cards) = (dip.InChildren<VIDA_Button>()!, cards.InChildren<VIDA_Button>()!);
        stalls.TodaysGame = Ui.Waits(stalls.Cards);
        Lights(root, stalls.Pins(), barrel, table);
        return [root];
    }

    // Each game may have changed what can be done now.
    private static void Lights(GameObject root, FlowNode stalls, FlowNode barrel, FlowNode table)
    {
        var (game, tokens) = (root.Node<FlowNode_ReqDrawCard>(), root.Node<FlowNode_ReqBoxStatus>(static n => n.BoxIname = LuckyDip.Name));
        var check = root.Node<FlowNode_CheckPeriodDrawCard>();
        root.Node<FlowNode_Startup>().Link(game).Link(FlowNode_ReqDrawCard.Success, check).Link("True", stalls, FairStalls.PIN_IN_CARDS);
        table.Link("Closed", check).Link("False", tokens);
        barrel.Link("Closed", check);
        game.Link(FlowNode_ReqDrawCard.OutOfPeriod, tokens);
        tokens.Ignores(FlowNode_ReqBoxStatus.NoBox, FlowNode_ReqBoxStatus.OutOfPeriod, FlowNode_ReqBoxStatus.Closed).Link(FlowNode_ReqBoxStatus.Success, stalls, FairStalls.PIN_IN_DIP);
    }

    /// <param name="name">Of its event, and of its texts.</param>
    private static RectTransform Stall(RectTransform screen, float x, string keeper, string name)
    {
        var stall = Group(screen, name, x, -30, 500, 520);
        Picture(stall, "shadow", 0, -100, 460, 60);
        Ui.Image(stall, Art(keeper)).Place(Align.MiddleCenter, -100, 60, 320, 360);
        var sign = Ui.Panel(stall, Plate.Window, 18, 8).Place(Align.LowerCenter, 0, -30, 460, 168);
        Ui.Text(sign, $"sys.{name}_LINE", TextLook.Body, Align.MiddleCenter).Grow(1, 1);
        Ui.Button(sign, "sys." + name, ButtonKind.Cobalt, ButtonSize.Main).Or(ButtonKind.Yolk, ButtonSize.Main).Grow().Click(name);
        return stall;
    }
}
