/*
 * Builds the barrel screen in its two forms, the fair's and the event's, with its popups and its
 * page of results. The private Screen lays out the parts and hands them to BoxGachaManager, then
 * Graph links the manager's pins to the server requests. A press goes to the manager first, which
 * answers with a pin: dip, ask how many, say why not, or move on to the next barrel. After each
 * request that succeeds the manager refreshes, and the list of contents is fetched anew. Results
 * must be built before Graph, which looks up the result node on the same sheet.
 */
using static Content.Summons.Kiln;
using static VIDA.BoxGachaManager;

namespace Content.Summons;

/// <summary>Tuppence's barrels: what is still in the open one, the buttons to dip into it, and what came out.</summary>
internal static class LuckyDip
{
    /// <summary>Of its barrels.</summary>
    public const string Name = "LUCKY_DIP";

    [Tree("UI/LuckyDip")]
    public static GameObject Screen() => Screen(Name, "sys.FAIR_DIP", "sys.FAIR_DIP_GREETS");

    /// <summary>The barrels of the event whose map is open.</summary>
    [Tree("UI/EventDip")]
    public static GameObject OfEvent() => Screen("", "sys.EVENT_DIP", "sys.EVENT_DIP_GREETS");

    /// <summary>
    /// Shared by both forms. The name goes on to the status request and tells the barrels apart;
    /// the form without one is the event's, which gets its own sheet name and a picture of the
    /// boss.
    /// </summary>
    private static GameObject Screen(string name, string title, string greeting)
    {
        var top = Sheet(name == "" ? "EventDip" : "LuckyDip");
        var box = top.Node<BoxGachaManager>();
        Fair.Dress(top, title, top.Own("DIP_BACK"));
        Fair.Keeper(top, "Tuppence", greeting);
        if (name == "") box.m_TopImage = Ui.Picture(top).Named("Boss").Place(Align.MiddleCenter, -320, 10, 230, 230);
        box.m_Barrel = Ui.Image<ImageArray>(top, Fair.Art("barrel")).Place(Align.MiddleCenter, -320, -140, 176, 184);
        // The order counts: the first picture is the barrel with something in it, the second the
        // empty one.
        box.m_Barrel.Images = [Fair.Art("barrel"), Fair.Art("barrel_empty")];

        var plate = Ui.Panel(top, Plate.Window, 20, 8).Place(Align.UpperRight, -24, -76, 850, 540);
        var head = Ui.Line(plate);
        var contents = top.Node<BoxGachaDrawStatusWindow>(n => n.ListTitle = Ui.Text(head, "", TextLook.Name).Grow());
        Ui.Button(head, "sys.FAIR_DIP_ALL", size: ButtonSize.Small).Raises("DIP_ALL");
        // One button in two hands: the manager and the contents window both hold it, so either may
        // change its state.
        box.m_ResetButton = contents.ResetBtn = Ui.Button(head, "sys.FAIR_DIP_NEXT", ButtonKind.Cobalt, ButtonSize.Small).Raises("DIP_NEXT");
        contents.List = List(plate);

        var ways = Ui.Line(top, 20, Align.MiddleRight).Named("Ways").Place(Align.LowerRight, -24, 26, 900, 84);
        box.m_Cost = Holdings(ways);
        box.m_SingleButton = Dip(ways, ButtonKind.Cobalt, "DIP_ONE");
        box.m_MultiButton = Dip(ways, ButtonKind.Yolk, "DIP_MANY");
        // Results runs before Graph because it is an argument of the call. Graph relies on that,
        // as it takes the BoxGachaResult node from the sheet without a check for null. Made last,
        // the page of results also lies over everything else.
        Graph(top, name, box, contents, Results(top, box));
        return top.GameObject;
    }

    /// <summary>
    /// Popup with the contents of all barrels, a tab for each. The hidden tab button is the
    /// pattern, and its toggle group lets only one tab be on at a time.
    /// </summary>
    [Tree("UI/LuckyDipBarrels")]
    private static GameObject Barrels()
    {
        var window = Ui.Dialog<SerializeValueBehaviour>("LuckyDipBarrels", WindowSize.Medium);
        Ui.Header(window, "sys.FAIR_DIP_ALL", exit: "Closed");
        var tabs = Ui.Line(window, 6);
        var host = window.Node<BoxGachaLineupWindow>(n => n.TemplateTabToggle = Ui.TabButton(tabs, "", tabs.GameObject.Add<ToggleGroup>()).Hidden());
        host.List = List(window);
        var fetch = Refusals(window.Node<FlowNode_ReqBoxLineup>(n => n.Window = host));
        window.Node<FlowNode_Startup>().Link(fetch).Link("Success", host);
        return window.GameObject;
    }

    /// <summary>
    /// Popup that asks how many dips to make. It has two ways out: "Closed" for cancel and
    /// "Decided" for go. Graph listens only for "Decided", so a cancel sends no request.
    /// </summary>
    [Tree("UI/LuckyDipCount")]
    private static GameObject Count()
    {
        var window = Ui.Dialog<GachaCostSelector>("LuckyDipCount", WindowSize.Medium);
        window.TitleText = Ui.Header(window);
        var stock = Ui.Line(Ui.Panel(window, Plate.Inset, 10));
        window.CostInfoObj = Things.Item(stock, 72).GameObject;
        window.ConfirmText = Ui.Text(stock, "", TextLook.Heading).Grow();
        (window.CostIndexText, window.ConsumeNumText) = (Ui.Text(stock, "", TextLook.Secondary), Ui.Text(stock, "", TextLook.Name).Size(width: 60));
        var line = Ui.Line(window, 10, Align.MiddleCenter);
        // The row is laid out in the order in which its parts are made: −10, the counter with
        // minus, number and plus, +10, and the most. Keep these statements in that order.
        window.SubExButton = Step(Ui.Button(line, "−10", size: ButtonSize.Small), GachaCostSelector.PIN_IN_CLICK_SUB_EX);
        (var minus, window.SelectValueText, var plus) = Ui.Counter(line);
        (window.SubButton, window.AddButton) = (Step(minus, GachaCostSelector.PIN_IN_CLICK_SUB), Step(plus, GachaCostSelector.PIN_IN_CLICK_ADD));
        window.AddExButton = Step(Ui.Button(line, "+10", size: ButtonSize.Small), GachaCostSelector.PIN_IN_CLICK_ADD_EX);
        window.MaxButton = Step(Ui.Button(line, "sys.KILN_MOST", size: ButtonSize.Small), GachaCostSelector.PIN_IN_CLICK_MAX);
        // Whole steps from 1, so that the slider can't choose zero dips.
        window.CostSelectSlider = Ui.Slider(window, 1, SELECT_MAX, whole: true).Grow();
        window.CautionText = Ui.Text(window, "", TextLook.Secondary, Align.MiddleCenter).Grow(1, 1);
        var footer = Ui.Footer(window);
        Ui.Button(footer, "sys.CMD_CANCEL").Grow().GoesBack().Click("DIPCOUNT_NO");
        Ui.Button(footer, "sys.FAIR_DIP_GO", ButtonKind.Yolk).Grow().Click("DIPCOUNT_YES");
        window.Event("DIPCOUNT_NO").Link(window.Exit("Closed"));
        window.Event("DIPCOUNT_YES").Link(window.Exit("Decided"));
        return window.GameObject;

        // Sends the press to the selector under the given pin and returns the button, so that it
        // can be made, wired and stored in one expression.
        VIDA_Button Step(VIDA_Button button, int pin) => button.Click(window.Activated, pin);
    }

    /// <summary>
    /// The list of prizes, used both for the open barrel and for the popup of all barrels. It makes
    /// a single hidden row as the pattern, whose parts are filled in by key, so a key renamed here
    /// is no longer found.
    /// </summary>
    private static BoxGachaLineupListWindow List(EngineObject parent)
    {
        var list = Ui.List(parent, gap: 6);
        var prizes = list.GameObject.Add<BoxGachaLineupListWindow>();
        var row = prizes.RowTemplate = Ui.Row<SerializeValueBehaviour>(list, 66).Hidden();
        // Both headings lie over each other in this one box, so a row has room for just one of
        // them. The box keeps its width of 130 either way, and the faces stay in line below each
        // other.
        var group = Ui.Make<RectTransform>(row, "Group").Size(130, 48);
        Heading("pickup", "sys.FAIR_DIP_TOP", "remain_all_feature");
        Heading("item_top", "sys.FAIR_DIP_REST", "remain_all_normal");
        var face = Face(row, 50);
        (face.Name = Ui.Text(row, "", TextLook.Heading)).Wrap = false;
        (face.Count = Ui.Text(row, "", TextLook.Secondary).Grow()).Wrap = false;
        Ui.Icon(row, Emblem.Star).Key("feature_badge");
        Ui.Word(Ui.Tag(row).Key("gone"), "sys.FAIR_DIP_GONE");
        Ui.Text(row, "", TextLook.Number, Align.MiddleRight).Size(width: 80).Key("remain");
        return prizes;

        void Heading(string key, string text, string sum)
        {
            var words = Ui.Stack(group, 0).Cover().Key(key);
            words.ChildAlign = Align.MiddleLeft;
            Ui.Text(words, text, TextLook.Strong).Key(text).Color = Skin.Cobalt;
            Ui.Text(words, "", TextLook.Small).Key(sum);
        }
    }

    /// <summary>
    /// Tag that tells what the player has to pay with. It holds an icon for each kind of cost,
    /// item, coin and gold, beside a single amount, so only the icon that fits should be on. The
    /// screen and the page of results each get their own.
    /// </summary>
    private static GameObject Holdings(RowLayout line)
    {
        var tag = Ui.Tag(line).Size(height: 48);
        tag.GameObject.Add<SerializeValueBehaviour>();
        Ui.Word(tag, "sys.KILN_YOU_HAVE", 18);
        Ui.Icon(tag, ParameterTypes.ITEM_ICON, 36).Key("cost_item_obj");
        Ui.Icon(tag, Emblem.Gem, 32).Key("cost_coin_obj");
        Ui.Icon(tag, Emblem.Coin, 32).Key("cost_gold_obj");
        Ui.Word(tag, size: 22).Key("amount");
        return tag.GameObject;
    }

    /// <summary>
    /// The name is made the sheet's own before it is raised. Graph and Results listen through Own
    /// with the same name, so both ends have to use it or the press is not heard.
    /// </summary>
    private static VIDA_Button Raises(this VIDA_Button button, string name) => button.Click(button.Own(name));

    /// <summary>
    /// Makes the buttons for one dip, for many and for again. The click name is also the object's
    /// name. The "1" is only a start; count and cost are filled in by key.
    /// </summary>
    private static VIDA_Button Dip(RowLayout line, ButtonKind kind, string click)
    {
        var button = Ui.Button(line, "sys.FAIR_DIP_TIMES", kind, ButtonSize.Main).Named(click).Size(width: 290).Raises(click).WhyNot("sys.FAIR_DIP_EMPTY");
        button.GameObject.Add<SerializeValueBehaviour>();
        button.Face!.GameObject.Get<RowLayout>()!.Spacing = 2;
        Ui.Text(button, "1", TextLook.Name).Key("count");
        Ui.Make<RectTransform>(button, "Gap").Size(14, 1);
        Ui.Icon(button, ParameterTypes.ITEM_ICON, 36);
        Ui.Text(button, "", TextLook.Heading).Key("cost");
        return button;
    }

    private static RectTransform Results(RectTransform top, BoxGachaManager box)
    {
        var page = Ui.Clear(top, "Results");
        // Takes the taps, so that nothing behind the page can be pressed, and gives the hold and
        // let-go events below a surface to land on.
        Ui.Image(page, Piece("wall_warm")).Named("Wall").Cover().RaycastTarget = true;
        Ui.Text(page, "sys.FAIR_DIP_RESULT", TextLook.Title, Align.MiddleCenter).Place(Align.UpperCenter, 0, -18, 900, 48);
        var list = Ui.List(page, 5, new(222, 252), 6).Cover(86, 74, 62, 134);
        list.Content!.Get<GridLayout>()!.ChildAlign = Align.MiddleCenter;
        // Two rows of cells need 2 × 252 + 6 = 510, so with up to ten prizes the content keeps its
        // 540 and the grid stands in the middle. More rows make it grow.
        list.Content!.GameObject.Add<LayoutElement>().MinHeight = 540;
        var cell = Ui.Make<RectTransform>(list, "Prize");
        Rays(Group(cell, "Top", 0, 20), 0, 0, 340);
        Card(cell, 168);
        cell.GameObject.Add<SoundTrigger>();
        // The parameters and the states cross over: "default" leads to normal_end and "pickup" to
        // pickup_end, the slower openings with sound, while the states "normal" and "pickup" are
        // reached by "skip" and "skip_pickup", which open in 0.1 seconds without a sound. Each
        // cell starts at size 0.
        cell.Plays(new MotionGraph().State("waiting", new MotionClip().Zoom(0, 0, 0))
            .State("normal_end", Opening(false, 0.2f).Call(nameof(SoundTrigger.PlaySE), 0, "SE_1027")).Go("normal_end", "default")
            .State("pickup_end", Opening(true, 0.35f).Call(nameof(SoundTrigger.PlaySE), 0, "SE_1031")).Go("pickup_end", "pickup")
            .State("normal", Opening(false, 0.1f)).Go("normal", "skip").State("pickup", Opening(true, 0.1f)).Go("pickup", "skip_pickup"));

        var ways = Ui.Line(page, 24, Align.MiddleCenter).Named("Ways").Place(Align.LowerCenter, 0, 24, 1200, 84);
        box.m_CostResult = Holdings(ways);
        Ui.Button(ways, "sys.KILN_THANKS").Size(220, 68).Raises("DIP_DONE").GoesBack();
        box.m_ResultButton = Dip(ways, ButtonKind.Yolk, "DIP_AGAIN");
        var skip = Ui.Button(page, "sys.KILN_SKIP", icon: Sign.Speed).Place(Align.UpperRight, -24, -18, 172, 48).Raises("DIP_SKIP").GoesBack();
        var result = top.Node<BoxGachaResult>(n => (n.DropList, n.DropIconNodeTemplate, n.AllSkipButton) = (list, cell.GameObject.Add<BoxGachaDropIconNode>().Hidden(), skip.GameObject));
        (result.m_StartInterval, result.m_IconOpenInterval, result.m_EndInterval) = (0.15f, 0.12f, 0.15f);
        // The buttons are off from the moment the prizes are prepared until the last one is open,
        // so no new dip can start in the middle. The disabling is linked ahead of the opening.
        var waysOn = top.Node<FlowNode_ToggleGameObject>(n => n.Target = ways.GameObject);
        result.Link(BoxGachaResult.Prepared, waysOn, "Disable");
        result.Link(BoxGachaResult.Prepared, result, BoxGachaResult.InOpen).Link(BoxGachaResult.Opened, waysOn, "Enable");
        top.Event(top.Own("DIP_SKIP")).Link(result, BoxGachaResult.InSkip);
        // Holding a finger on the page speeds the opening up, and letting go slows it again.
        page.Click(top.Own("DIP_HOLD"), UiEventKind.PointerDown).Click(top.Own("DIP_LET_GO"), UiEventKind.PointerUp);
        top.Event(top.Own("DIP_HOLD")).Link(result, BoxGachaResult.InFaster);
        top.Event(top.Own("DIP_LET_GO")).Link(result, BoxGachaResult.InSlower);
        return page.Hidden();

        // Only the better prizes show the rays in "Top"; the others turn them off, since the
        // pattern has them.
        static MotionClip Opening(bool rays, float seconds) => new MotionClip().Show(rays, "Top").Zoom(0.2f, 1, seconds, Ease.Pop);
    }

    private static void Graph(RectTransform top, string name, BoxGachaManager box, BoxGachaDrawStatusWindow contents, RectTransform page)
    {
        // The four requests of the screen. Only the dip and the change of barrel have refusals of
        // their own, named here in the order of their pins.
        var status = Refusals(top.Node<FlowNode_ReqBoxStatus>(n => n.BoxIname = name));
        var left = Refusals(top.Node<FlowNode_ReqBoxDrawStatus>(n => n.Window = contents));
        var draw = Refusals(top.Node<FlowNode_ReqBoxExec>(), "sys.FAIR_DIP_SHORT", "sys.FAIR_DIP_EMPTY");
        var next = Refusals(top.Node<FlowNode_ReqBoxReset>(), "sys.FAIR_DIP_NOT_YET");
        top.Node<FlowNode_Startup>().Link(status);
        // Three ways to change the state, one answer: on success the manager refreshes. The
        // success pin of FlowNode_ReqBoxExec is used for all three types, so they have to share
        // its number.
        foreach (var change in (FlowNode[])[status, draw, next]) change.Link(FlowNode_ReqBoxExec.Success, box, InRefresh);
        // Once refreshed, the manager is asked for the contents, and its answer on the pin one
        // higher starts the request that fills the list.
        box.Link(Refreshed, box, InContents).Link(InContents + 1, left).Link("Success", contents);

        (string Event, int Pin)[] choices = [("DIP_ONE", InSingle), ("DIP_MANY", InMulti), ("DIP_AGAIN", InAgain), ("DIP_ALL", InLineup), ("DIP_NEXT", InReset)];
        foreach (var (choice, pin) in choices) top.Event(top.Own(choice)).Link(box, pin);
        box.Link(OutSingle, draw, FlowNode_ReqBoxExec.InSingle);
        // Many dips go by way of the popup, and the request is sent only when it ends with
        // "Decided".
        var count = box.Link(OutMulti, top.Popup(Count, "Decided"), "Create");
        count.Link("Decided", draw, FlowNode_ReqBoxExec.InMulti);
        box.Link(CostShort, top.Message("sys.FAIR_DIP_SHORT"));
        box.Link(Empty, top.Message("sys.FAIR_DIP_EMPTY"));
        box.Link(InLineup + 1, top.Popup(Barrels), "Create");
        // An empty barrel is changed at once. If something is left in it the player is asked
        // first, and only a yes goes on.
        box.Link(ResetEmpty, next);
        box.Link(ResetEarly, top.Node<FlowNode_YesNoDialog>(static n => n.Text = "sys.FAIR_DIP_LEAVE_REST"), "Open").Link("Yes", next);

        var shown = top.Node<FlowNode_ToggleGameObject>(n => n.Target = page.GameObject);
        // The page is turned on ahead of preparing the prizes, because animators don't run on
        // inactive objects.
        draw.Link(FlowNode_ReqBoxExec.Success, shown, "Enable");
        draw.Link(FlowNode_ReqBoxExec.Success, top.Get<BoxGachaResult>()!, BoxGachaResult.InPrepare);
        top.Event(top.Own("DIP_DONE")).Link(shown, "Disable");
        top.Event(top.Own("DIP_BACK")).Link(top.Exit("Closed"));
    }

    /// <param name="own">What to say to the refusals that only this request has. All others mean that the stall is shut.</param>
    private static T Refusals<T>(T request, params string[] own) where T : FlowNode
    {
        // One message node, shared by each pin that means the stall is shut.
        var shut = request.Message("sys.FAIR_SHUT");
        // Messages are matched to pins by position, counted from FirstRefusal: shut, the request's
        // own, then shut twice. For the dip that gives shut at 0, short at 1, empty at 2 and shut
        // at 3 and 4; with none of its own a request covers 0 to 2. The order of the arguments
        // must therefore follow the pin numbers.
        foreach (var (i, told) in ((FlowNode[])[shut, .. own.Select(request.Message), shut, shut]).Index()) request.Link(FlowNode_ReqBoxExec.FirstRefusal + i, told);
        return request;
    }
}
