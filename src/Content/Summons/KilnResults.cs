using static Content.Summons.Kiln;
using static VIDA.GachaResultThumbnailWindow;

namespace Content.Summons;

/// <summary>What a summon brought, side by side, with the ways on below.</summary>
internal static class KilnResults
{
    /// <summary>A global event: the player wants to keep what came. It is for those who don't open the results as a window.</summary>
    public const string Wanted = "KILN_WANTED";

    [Tree("UI/GachaResult")]
    public static GameObject Screen()
    {
        var top = Sheet("GachaResult");
        var window = top.GameObject.Add<GachaResultThumbnailWindow>();
        Ui.Image(top, Piece("wall_warm")).Named("Wall").Cover().RaycastTarget = true;
        var page = Ui.Clear(top, "Tiles");
        window.m_Thumbnail = page.GameObject;
        window.Heading = Ui.Text(page, "", TextLook.Title, Align.MiddleCenter).Place(Align.UpperCenter, 0, -18, 900, 48);
        var list = Ui.List(page, 5, new(222, 252), 6).Cover(22, 30, 22, 134);
        window.View = list.ViewArea!;
        var grid = list.Content!.Get<GridLayout>()!;
        (grid.ChildAlign, grid.Padding) = (Align.MiddleCenter, new(66, 64, 56, 12)); // room for rays
        list.Content!.GameObject.Add<LayoutElement>().MinHeight = 584;
        window.Single = Group(page, "Single", 0, 22, 222, 252);
        window.Single.GameObject.Add<GridLayout>().CellSize = new(222, 252);
        window.Single.LocalScale = new(1.8f, 1.8f, 1);
        window.IconTemplate = Result<GachaResultThumbnailItem>(list, 168, rays: true);
        window.IconTemplate.GameObject.Add<SoundTrigger>();
        window.IconTemplate.Plays(new MotionGraph().State("waiting", new MotionClip().Zoom(0, 0, 0))
            .State("end", new MotionClip().Zoom(0.2f, 1.12f, 0.08f).Call(nameof(SoundTrigger.PlaySE), 0, "SE_1027"))
            .State("settling", new MotionClip().Zoom(1.12f, 1, 0.12f)).Go("end", "cut").Then("end", "settling"));
        window.CautionText = Ui.Text(page, "sys.KILN_SOME_MAILED", TextLook.Secondary, Align.MiddleCenter).Place(Align.LowerCenter, 0, 112, 900, 24).GameObject;
        Friends.Sharing.TellOthers(page, eTwitterMessageId.GachaResult).Place(Align.UpperLeft, 24, -16, 170, 50);
        Buttons(window, Ui.Line(page, 24, Align.MiddleCenter).Named("Ways").Place(Align.LowerCenter, 0, 24, 1200, 84));
        var around = top.GameObject.Add<GachaResultWindow>();
        around.BackButton = window.m_DefaultBtn;
        top.Node<FlowNode_Startup>().Link(around.Pins(), GachaResultWindow.PIN_IN_SETUP);
        var gained = Ui.Clear(page, "Gained").GameObject.Add<UlmyItemObtainedWindow>();
        var pennies = Ui.Tag(gained, Align.UpperRight, -24, -26);
        Ui.Picture(pennies, Ref.To<Texture2D>("ItemIcon/it_coin_kiln")).Size(28, 28);
        (gained.textAmount, gained.textItem) = (Ui.Word(pennies, size: 18), Ui.Word(pennies, size: 14));
        var counted = window.Pins().Link(PIN_OT_ICON_INITALIZED, gained.Pins(), UlmyItemObtainedWindow.PIN_IN_CHECK);
        counted.Switches(UlmyItemObtainedWindow.PIN_OUT_SUCCESS, pennies.Hidden(), on: true);
        counted.Switches(UlmyItemObtainedWindow.PIN_OUT_FAIL, pennies, on: false);
        window.m_UnitDetail = KilnDetails.Unit(top).Hidden().GameObject;
        window.BonusRoot = Ui.Clear(top, "Bonus");
        window.DetailRoot = Ui.Clear(top, "Detail").GameObject;
        Graph(window);
        return top.GameObject;
    }

    private static void Buttons(GachaResultThumbnailWindow window, RowLayout line)
    {
        window.m_BonusBtn = Ui.Button(line, "sys.KILN_PRESENT", ButtonKind.Cobalt, icon: Sign.Gift).Size(height: 68).Click("GACHARESULT_BONUS");
        window.m_DefaultBtn = Captioned(Ui.Button(line, "").Named("Done").Size(220, 68).GoesBack().Or(ButtonKind.Yolk), "text");
        window.m_RedrawBtn = Captioned(Ui.Button(line, "", size: ButtonSize.Main).Named("Redraw").Or(ButtonKind.Yolk, ButtonSize.Main).Click("GACHARESULT_AGAIN"), "txt_count").WhyNot("You can’t draw again any more.");
        window.RedrawPays = Ui.Grows(window.m_RedrawBtn);
        var more = window.m_OnemoreBtn = Captioned(Ui.Button(line, "", ButtonKind.Cobalt, ButtonSize.Main).Named("OneMore").Or(ButtonKind.Plain, ButtonSize.Main).Click("GACHARESULT_AGAIN"), "text").WhyNot("You have no more of these tickets.");
        var wait = Ui.Tag(more.Transform, Align.UpperCenter, 0, 24).Over(more);
        window.FreeAgainIn = wait.GameObject;
        Ui.Word(wait, "Free in");
        Ui.Word(wait).Shows(ParameterTypes.GACHA_GOLD_TIMER);

        var cost = more.GameObject.Add<GachaCostObject>();
        var coins = Ui.Line(more, 6);
        Ui.Image<ImageArray>(coins).Size(30, 30).Images = [Skin.Of(Emblem.Coin), Skin.Of(Emblem.Gem)];
        Ui.Text(coins, "", TextLook.Heading).Named("Text_value");
        Ui.Text(coins, "sys.KILN_FREE", TextLook.Heading).Named("num_free");
        var tickets = Ui.Line(more, 6);
        Ui.Icon(tickets, ParameterTypes.ITEM_ICON, 38);
        Ui.Value(tickets, ParameterTypes.ITEM_AMOUNT, TextLook.Heading);
        Ui.Text(tickets, "sys.KILN_LEFT");
        var items = Ui.Line(more, 6);
        Ui.Icon(items, ParameterTypes.ITEM_ICON, 38);
        cost.RootObject = more.GameObject;
        cost.DefaultObject = coins.GameObject;
        cost.DefaultBGObject = coins.GameObject;
        cost.TicketObject = tickets.GameObject;
        (cost.CostItemObject, cost.CostItemNum) = (items.GameObject, Ui.Text(items, "", TextLook.Heading));

        static VIDA_Button Captioned(VIDA_Button button, string key)
        {
            button.GameObject.Add<SerializeValueBehaviour>();
            button.InChildren<Label>()!.Key(key);
            return button;
        }
    }

    private static void Graph(GachaResultThumbnailWindow window)
    {
        var pins = window.Pins();
        window.Entry("Quickly").Link(window.Node<FlowNode_GachaSimpleAnimFlag>(n => n.m_Window = window), FlowNode_GachaSimpleAnimFlag.PIN_IN_SET_SIMPLE_ANIM_ON);
        pins.Link(PIN_OT_ICON_INITALIZED, pins, PIN_IN_START_BONUS)
            .Link(PIN_OT_FINISHED_BONUS, window.Node<FlowNode_Delay>(static n => n.Timer = 0.5f), "Start") // whoever clicks through the show mustn't pay for another one
            .Link("Finished", pins, PIN_IN_BTN_INTERACTABLE_TRUE);
        pins.Link(PIN_OT_SHOW_AUTODISASSEMBLY, window.Popup(TakenApart), "Create").Link("Closed", pins, PIN_IN_BTN_INTERACTABLE_TRUE);
        window.Event("GACHARESULT_BONUS").Link(pins, PIN_IN_CLICK_BONUS);
        window.Event("GACHABONUS_SKIP").Link(pins, PIN_IN_BONUS_ANIM_SKIP);
        window.Event("GACHARESULT_AGAIN").Link(window.Exit("Again"));
        pins.Link([OUT_BACK_TOP, PIN_OT_CLOSE_REDRAW], pins, PIN_IN_EXTRA_POPUPCONFIRM);
        window.Local(GachaResultWindow.ClosedEvent).Link(pins, IN_BACK_TOP).Link(OUT_BACK_TOP, window.Exit("Closed"));
        pins.Link(PIN_OT_CONFIRM_REDRAW, window.Node<FlowNode_AskToKeep>(static n => n.Text = "sys.KILN_KEEP_ASK"), "Open").Link("Yes", window.Exit("Keep"));
        window.Exit("Keep").Link(window.Raising(Wanted));
        window.Entry("Kept").Link(pins, PIN_IN_CLOSE_REDRAW).Link(PIN_OT_CLOSE_REDRAW, window.Exit("Left"));
        pins.Link(PIN_OT_CLOSE_REDRAW_DISASSEMBLY, window.Popup(TakenApart), "Create").Link("Closed", window.Exit("Left"));

        window.Event(GachaResultConceptCardDetail.UnitEvent).Link(pins, PIN_IN_CLICK_CARDUNIT_ICON);
        window.Event(GachaResultThumbnailItem.ClickEvent).Link(pins, PIN_IN_CLICK_ICON);
        window.Event(KilnDetails.BackEvent).Link(pins, IN_BACKTO_UNITDETAIL).Link(PIN_OT_GACHA_CONFIRM, window.Exit("Keep"));
        foreach (var (pin, panel) in new (int, Func<GameObject>)[]
        {
            (OUT_ITEM_DETAIL, KilnDetails.Item), (OUT_RUNE_DETAIL, KilnDetails.Item), (OUT_ARTIFACT_DETAIL, KilnDetails.Artifact), (OUT_CONCEPTCARD_DETAIL, KilnDetails.Card),
        })
        {
            var node = window.Node<FlowNode_GUI>(n => n.Parent = window.DetailRoot!.Transform).GoesBy(panel, "Closed");
            pins.Link(pin, node, "Create");
        }
    }

    [Tree("UI/GachaBonusWindow")]
    private static GameObject Bonus()
    {
        var window = Ui.Dialog<SerializeValueBehaviour>("GachaBonusWindow", WindowSize.Medium);
        Ui.Header(window, "sys.KILN_PRESENT");
        var list = Ui.List(window, 4, new(150, 186), 6);
        list.Content!.Get<GridLayout>()!.ChildAlign = Align.UpperCenter;
        Result<GachaResultBonusIconNode>(list, 112, rays: false).Key("icon").Plays(new MotionGraph()
            .State("waiting", new MotionClip().Zoom(0, 0, 0)).State("shown", new MotionClip().Zoom(0.3f, 1, 0.2f, Ease.Pop)).Go("shown", "on"));
        Ui.Text(window, "sys.KILN_PRESENT_ONE", align: Align.MiddleCenter).Key("single_msg");
        Ui.Text(window, "sys.KILN_PRESENT_MANY", align: Align.MiddleCenter).Key("multi_msg");
        var footer = Ui.Footer(window);
        Ui.Button(footer, "sys.KILN_SKIP").Click("GACHABONUS_SKIP").Key("list_anim_skip_button").Hidden();
        Ui.Button(footer, "sys.KILN_THANKS", ButtonKind.Yolk).Size(width: 220).GoesBack().Click(window.GameObject.Add<WindowCloser>().Close);
        return window.GameObject;
    }

    [Tree("UI/GachaTakenApart")]
    private static GameObject TakenApart()
    {
        var window = Ui.Dialog<GachaDisassemblyWindow>("GachaTakenApart");
        Ui.Header(window, "sys.KILN_TAKEN_APART");
        Ui.Text(window, "sys.KILN_TAKEN_APART_FOR", align: Align.MiddleCenter);
        var line = Ui.Line(window, 24, Align.MiddleCenter).Grow(1, 1);
        window.CoinText = Things.Sum(line, Ref.To<Texture2D>("ItemIcon/it_coin_card"));
        window.ZennyText = Things.Sum(line, Ref.To<Texture2D>("ItemIcon/it_gold"));
        Ui.Button(Ui.Footer(window), "sys.KILN_THANKS", ButtonKind.Yolk).Size(width: 220).GoesBack().Click("GACHATAKENAPART_DONE");
        window.Event("GACHATAKENAPART_DONE").Link(window.Exit("Closed"));
        window.Node<FlowNode_Startup>().Link(window.Pins(), GachaDisassemblyWindow.PIN_IN_SETUP);
        return window.GameObject;
    }
}
