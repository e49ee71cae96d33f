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

        var dip = Stall(screen, -290, "tuppence", "FAIR_DIP", ButtonKind.Cobalt);
        Ui.Image(dip, Art("barrel")).Place(Align.MiddleCenter, 110, -6, 198, 207);
        root.Event("FAIR_DIP").Link(root.Popup(LuckyDip.Screen), "Create");

        var cards = Stall(screen, 290, "riffle", "FAIR_CARDS", ButtonKind.Yolk);
        Ui.Image(cards, Art("card_joker")).Place(Align.MiddleCenter, 150, 10, 120, 163).Transform.LocalRotation = Angles.Euler(0, 0, -14);
        var back = Ui.Image<ImageArray>(cards, Art("card_back")).Place(Align.MiddleCenter, 80, 16, 120, 163);
        (back.Images, back.Transform.LocalRotation) = ([Art("card_back")], Angles.Euler(0, 0, 8));
        cards.GameObject.Add<DrawCardTopMenuIcon>().IconImage = back;
        var table = root.Node<FlowNode_DrawCardStartUpWindow>(static n => n.Modal = true).GoesBy(CardTable.Screen, "Closed");
        root.Event("FAIR_CARDS").Link(table, "Create");
        MarksTodaysGame(root, Ui.Waits(cards.InChildren<VIDA_Button>()!), table);
        return [root];
    }

    private static void MarksTodaysGame(GameObject root, GameObject mark, FlowNode table)
    {
        var (ask, check) = (root.Node<FlowNode_ReqDrawCard>().Ignores(FlowNode_ReqDrawCard.OutOfPeriod), root.Node<FlowNode_CheckPeriodDrawCard>());
        var shown = root.Node<FlowNode_ToggleGameObject>(n => n.Target = mark);
        root.Node<FlowNode_Startup>().Link(ask).Link(FlowNode_ReqDrawCard.Success, check).Link("True", shown, "Enable");
        table.Link("Closed", check).Link("False", shown, "Disable");
    }

    /// <param name="name">Of its event, and of its texts.</param>
    private static RectTransform Stall(RectTransform screen, float x, string keeper, string name, ButtonKind kind)
    {
        var stall = Group(screen, name, x, -30, 500, 520);
        Picture(stall, "shadow", 0, -100, 460, 60);
        Ui.Image(stall, Art(keeper)).Place(Align.MiddleCenter, -100, 60, 320, 360);
        var sign = Ui.Panel(stall, Plate.Window, 18, 8).Place(Align.LowerCenter, 0, -30, 460, 168);
        Ui.Text(sign, $"sys.{name}_LINE", TextLook.Body, Align.MiddleCenter).Grow(1, 1);
        Ui.Button(sign, "sys." + name, kind, ButtonSize.Main).Grow().Click(name);
        return stall;
    }
}
