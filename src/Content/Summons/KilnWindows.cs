/*
 * Builds the windows that open beside the summon screen, each from a method marked with its Tree
 * path. Where a window has something to load or set up, a FlowNode_Startup begins it on opening
 * and links carry the outcome on to the component that shows it. Chances and SitePage share Page
 * for their text pages, while About and Rules share Paragraphs for their templates. Rules also
 * opens SitePage as a popup.
 */
namespace Content.Summons;

/// <summary>The windows at the side of the kiln: chances, the last summon, options and rules.</summary>
internal static class KilnWindows
{
    /// <summary>
    /// Two things begin on opening, each with its own startup node: the text page at the right gets
    /// its address, and the chances for the list at the left are requested.
    /// </summary>
    [Tree("UI/GachaChances")]
    public static GameObject Chances()
    {
        var window = Ui.Dialog<SharedWebWindow>("GachaChances", WindowSize.Large);
        var title = Ui.Header(window, "sys.TITLE_POPUP_GACHA_DETAIL", exit: "Closed");
        var sides = Ui.Columns(window, 1.9f, 1);
        var pages = window.Node<GachaInfoWindow>(n => n.m_Target = window);
        var tabs = Ui.Tabs(sides[1], "sys.KILN_ABOUT", "sys.KILN_CHANCES", "sys.KILN_FEATURED");
        (pages.DetailTab, pages.RateTab, pages.PickupTab) = (tabs[0], tabs[1], tabs[2]);
        // Tabs and pins are paired by position, so both lists must keep the same order: about,
        // chances, featured. The pin's number also makes each tab's event name distinct.
        foreach (var (tab, pin) in tabs.Zip([GachaInfoWindow.PIN_IN_TAB_WEBVIEW, GachaInfoWindow.PIN_IN_TAB_RATEVIEW, GachaInfoWindow.PIN_IN_TAB_PICKUPVIEW]))
            tab.Heard(window, "GACHAINFO_" + pin).Link(pages, pin);
        window.Node<FlowNode_Startup>().Link(pages, GachaInfoWindow.PIN_IN_SETUP_URL);
        window.Target = Page(Ui.Panel(sides[1], Plate.Inset, 20).Grow(1, 1), title);
        var list = Ui.List<ContentController>(sides[0], out _, new(606, 68), gap: 6);
        // Pattern for one line of the list. The name and the chance are filled in by the keys
        // "name" and "rate", the rest through the face.
        var row = Ui.Row<SerializeValueBehaviour>(list, 68);
        var face = Kiln.Face(row, 52);
        Ui.Text(row, "", TextLook.Heading).Key("name").Wrap = false;
        face.Count = Ui.Text(row, "", TextLook.Secondary).Grow();
        face.Pips = Kiln.Pips(row, 17);
        Ui.Text(row, "", TextLook.Number, Align.MiddleRight).Size(width: 108).Key("rate");

        // The list serves as both the window and the rate list of this node.
        var host = window.Node<FlowNode_GachaRateWindow>(n => n.Window.window = n.Window.rateList = list.GameObject);
        var fetch = window.Node<FlowNode_ReqGachaRate>();
        window.Node<FlowNode_Startup>().Link(fetch).Link(FlowNode_ReqGachaRate.PIN_OT_REQUEST_SUCCESS, host);
        // Without chances there is nothing to show at the left, so a failed request closes the
        // whole window.
        fetch.Link(FlowNode_ReqGachaRate.PIN_OT_REQUEST_FAILED, window.Exit("Closed"));
        return window.GameObject;
    }

    /// <summary>For summons that keep their chances to themselves.</summary>
    [Tree("UI/GachaAbout")]
    public static GameObject About()
    {
        var window = Ui.Dialog<GachaTopPopup>("GachaAbout").Framed(700);
        Paragraphs(window, window, GachaTopPopup.PopupType.DETAIL);
        return window.GameObject;
    }

    /// <summary>How summoning works, with ways to what the site tells of the open tab's summon.</summary>
    [Tree("UI/GachaRules")]
    public static GameObject Rules()
    {
        var window = Ui.Dialog<GachaTopPopup>("GachaRules", WindowSize.Medium);
        Paragraphs(window, window, GachaTopPopup.PopupType.DESCRIPTION);
        var foot = Ui.Footer(window);
        Ui.Text(foot, "sys.KILN_MORE_ABOUT", TextLook.Secondary).Grow();
        // The three buttons only tell the selector which page is wanted. It is set up on opening,
        // and whichever button is pressed, its one way out below opens the site page.
        var choice = window.Node<GachaInfoSelector>();
        Ui.Button(foot, "sys.KILN_ABOUT").Leads(choice, GachaInfoSelector.PIN_IN_SELECT_DETAIL);
        choice.RateButton = Ui.Button(foot, "sys.KILN_CHANCES").Leads(choice, GachaInfoSelector.PIN_IN_SELECT_RATE).GameObject;
        choice.PickupButton = Ui.Button(foot, "sys.KILN_FEATURED").Leads(choice, GachaInfoSelector.PIN_IN_SELECT_PICKUP);
        window.Node<FlowNode_Startup>().Link(choice, GachaInfoSelector.PIN_IN_SETUP_URL);
        choice.Link(window.Popup(SitePage), "Create");
        return window.GameObject;
    }

    /// <summary>
    /// The header is made without a text because Page hands its label to the web view as the place
    /// for the title.
    /// </summary>
    [Tree("UI/GachaPage")]
    public static GameObject SitePage()
    {
        var window = Ui.Dialog<SharedWebWindow>("GachaPage");
        var title = Ui.Header(window, exit: "Closed");
        window.Caution = Ui.Text(window, "sys.WEB_PAGE_FAILED", TextLook.Secondary, Align.MiddleCenter).GameObject;
        window.Target = Page(Ui.Stack(window).Grow(1, 1), title);
        return window.GameObject;
    }

    [Tree("UI/GachaHistory")]
    public static GameObject History()
    {
        var window = Ui.Dialog<GachaHistoryWindow>("GachaHistory", WindowSize.Medium);
        Ui.Header(window, "sys.KILN_HISTORY_TITLE", exit: "Closed");
        var list = Ui.List(window);
        window.Cauntion = Ui.Text(list, "sys.KILN_NO_HISTORY", TextLook.Heading, Align.MiddleCenter).Size(height: 380).GameObject;
        // Pattern for one summon of the past: a grid of its drops, five to a row, with a line of
        // text below. It is hidden once complete, for the window to copy.
        var plate = Ui.Panel(list, Plate.Inset, 12, 4);
        var row = plate.GameObject.Add<GachaHistoryItem>();
        var grid = Ui.Make<GridLayout>(plate, "Drops").Grow();
        grid.Constraint = GridConstraint.Columns;
        grid.ConstraintCount = 5;
        grid.CellSize = new(130, 176);
        grid.ChildAlign = Align.UpperCenter;
        var cell = Ui.Make<RectTransform>(grid, "Drop");
        Kiln.Card(cell, 106);
        // All four kinds of drop use the same hidden cell, so a change to the card shows in each
        // of them.
        row.UnitIconObj = row.ItemIconObj = row.ArtifactIconObj = row.ConceptCardIconObj = cell.Hidden().GameObject;
        (row.ListParent, row.TitleText) = (grid.Transform, Ui.Text(plate, "", TextLook.Secondary, Align.MiddleCenter).GameObject);
        window.NodeTemplate = plate.Hidden().GameObject;
        // The window is set up only after the request has succeeded, so its setup can count on the
        // history being there.
        window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_ReqGachaHistory>()).Link("Success", window.Pins(), GachaHistoryWindow.PIN_IN_SETUP);
        return window.GameObject;
    }

    [Tree("UI/GachaOptions")]
    public static GameObject Options()
    {
        var window = Ui.Dialog<GachaOption>("GachaOptions");
        // The header gets the same event as the OK button, so leaving by either one saves the
        // options first.
        Ui.Header(window, "sys.KILN_OPTIONS", "GACHAOPTIONS_DONE");
        window.SkipToggle = Ui.Toggle(window, "sys.KILN_OPTION_SKIP");
        var cards = Ui.Panel(window, Plate.Inset);
        Ui.Text(cards, "sys.KILN_OPTION_CARDS", TextLook.Strong);
        window.AutoDisassemblyRare2Toggle = Ui.Toggle(cards, "sys.KILN_OPTION_TWO");
        window.AutoDisassemblyRare3Toggle = Ui.Toggle(cards, "sys.KILN_OPTION_THREE");
        Ui.Space(window);
        Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 220).Click("GACHAOPTIONS_DONE");
        window.Node<FlowNode_Startup>().Link(window.Pins(), GachaOption.PIN_INPUT);
        var save = window.Node<FlowNode_ReqGachaOptionSet>(n => n.GachaOptionWindow = window).Ignores(FlowNode_ReqGachaOptionSet.PIN_OUT_OUT_OF_PERIOD);
        // The exit hangs on the success of the save, not on the press itself.
        window.Event("GACHAOPTIONS_DONE").Link(save).Link(FlowNode_ReqGachaOptionSet.PIN_OUT_SUCCESS, window.Exit("Closed"));
        return window.GameObject;
    }

    /// <summary>
    /// Adds a web view to the parent and gives it two labels to write to: the caller's title, which
    /// is the window's own header, and a text in a list that says it is loading until then.
    /// </summary>
    private static WebView Page(Component parent, Label title)
    {
        var page = parent.GameObject.Add<WebView>();
        (page.Text_Title, page.Text_Page) = (title, Ui.Text(Ui.List(parent), "sys.WEB_PAGE_LOADING", align: Align.UpperLeft));
        return page;
    }

    /// <summary>
    /// Gives the popup its patterns, one for a paragraph and one for a picture, both inside the
    /// page that it fills. The type decides which text the popup shows: DETAIL for About,
    /// DESCRIPTION for Rules.
    /// </summary>
    private static void Paragraphs(GachaTopPopup popup, EngineObject parent, GachaTopPopup.PopupType type)
    {
        // The label's parent is taken, so that the popup's title is the whole heading and not just
        // its words.
        popup.Title = Ui.Header(popup, exit: "Closed").Transform.Parent!.GameObject;
        var page = Ui.Stack(parent, 12).Named("Page");
        var paragraph = Ui.Stack(page).Named("Paragraph");
        Ui.Text(paragraph, "", align: Align.UpperLeft);
        // The pattern is this line and not the image in it, so that each picture stays centred at
        // whatever size it gets.
        var picture = Ui.Line(page, 0, Align.MiddleCenter).Named("Picture");
        Ui.Picture(picture).Named("Image").Size(0, 0); // until it has come
        popup.Contents = page.GameObject;
        popup.TextTemplate = paragraph.GameObject;
        popup.ImageTemplate = picture.GameObject;
        popup.FixedType = type;
    }
}
