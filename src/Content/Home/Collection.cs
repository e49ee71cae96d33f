/*
 * Builds the gallery scene, with three pages of one make over different list windows, and the
 * dialogs for a single thing, for sorting and for filtering. Scene makes the pages, and Shelf
 * fills each with tabs, a grid and a pager and ties them to the pins of its list window. Clicks
 * travel as named events: a button raises a name, and a listener leads it to a pin. The list
 * window itself asks for the sorting and filtering dialogs through output pins, and hears on
 * another pin when they have closed.
 */
using static VIDA.GalleryListWindow;

namespace Content.Home;

/// <summary>The gallery: everything that there is to find, and how much of it the player has had.</summary>
internal static class Collection
{
    /// <summary>
    /// Must be a constant, because the attribute on Scene takes it as an argument.
    /// </summary>
    public const string Room = "Collection";

    /// <summary>Two rows fill a page, which would look empty with smaller things.</summary>
    private const float Side = 132;

    [Scene(Room)]
    private static GameObject Scene()
    {
        var root = Rooms.Root(Room);
        var screen = Ui.Screen("Galleries");
        screen.SetParent(root.Transform, false);
        Shortcuts.Header(screen, "Gallery");
        Review.AddTo(screen);
        var pages = Ui.Pages(Ui.Panel(screen, Plate.Window, 24), "Items", "Artifacts", "Cards");
        // The switch between pages is taken out of its panel and set at the top right of the
        // screen. This happens before Shelf adds tabs of its own, which the search could otherwise
        // meet.
        var kinds = (RectTransform)screen.InChildren<ToggleGroup>(inactive: true)!.Transform;
        kinds.SetParent(screen, false);
        kinds.Place(Align.UpperRight, -24, -16, 520, 44);
        Shelf<GalleryItemListWindow>(pages[0], ("Supplies", EItemTabType.Used), ("Equipment", EItemTabType.Equip), ("Materials", EItemTabType.Material), ("Evolving", EItemTabType.EvolutionMaterial),
            ("Shards", EItemTabType.UnitPiece), ("Artifact pieces", EItemTabType.ArtifactPiece), ("Tickets", EItemTabType.Ticket),
            ("Other", EItemTabType.Other));
        // Only the first page is visible at the start. The others are filled just the same while
        // hidden.
        Shelf<GalleryArtifactListWindow>(pages[1].Hidden(), ("Weapons", GalleryArtifactListWindow.TabType.Arms), ("Armour", GalleryArtifactListWindow.TabType.Armor),
            ("Trinkets", GalleryArtifactListWindow.TabType.Accessory));
        Shelf<GalleryConceptCardListWindow>(pages[2].Hidden(), ("To keep", GalleryConceptCardListWindow.TabType.Equipment),
            ("To learn from", GalleryConceptCardListWindow.TabType.Enhance), ("Of the crew", GalleryConceptCardListWindow.TabType.Others));

        // One listener serves all three shelves, since their items raise the same event.
        root.Event("COLLECTION_DETAIL").Link(root.Popup(Detail), "Create");
        return root;
    }

    /// <summary>
    /// The tabs come as plain Enum because each list window has its own tab type; the number is
    /// taken from them only when it is stored.
    /// </summary>
    private static void Shelf<T>(ColumnLayout page, params (string Text, Enum Tab)[] tabs) where T : GalleryListWindow
    {
        var shelf = page.GameObject.Add<T>();
        var pins = shelf.Pins();
        string change = Hear("TAB", TAB_CHANGE);
        // Toggles and tabs are matched by position. All toggles of a page raise one event and
        // differ by the number under "tabtype", which goes into the last event of the list, the
        // one that Click has just added.
        foreach (var (toggle, tab) in Ui.Tabs(page, [.. tabs.Select(static tab => tab.Text)]).Zip(tabs))
            toggle.Click(change).Get<ButtonEvent>()!.events[^1].valueList.AddField("tabtype", Convert.ToInt32(tab.Tab, null));

        var grid = shelf.ItemGrid = Ui.Make<GridLayout>(page, "Grid").Place(Align.UpperCenter, 0, -64, 1230, 440);
        (grid.CellSize, grid.Spacing) = (new(144, 196), new(11, 16));
        var (cell, name) = Things.Named(grid);
        name.Place(Align.LowerCenter, 0, 0, 144, 56).Size = 18;
        // Gives presses something to hit between face and name. It is added only where the cell
        // has no image yet.
        if (!cell.Get<Image>()) cell.GameObject.Add<Image>().Color = Color.Clear;
        var item = shelf.ItemTemplate = Face(cell, Side);
        var veil = Ui.Panel(item.Ground!, Plate.Dark, 0).Named("Unknown").Cover(3, 3, 3, 3);
        Ui.Text(veil, "?", TextLook.Title, Align.MiddleCenter).Cover();
        (item.Name, item.UnknownImage, item.Button) = (name, veil.GameObject, Ui.Press(cell).Click("COLLECTION_DETAIL"));

        (shelf.FilteredOut, shelf.NothingFound) = (Empty("The filter lets nothing through here."), Empty("sys.BAG_EMPTY"));

        Ui.Space(page);
        var foot = Ui.Line(page);
        shelf.SortButtonTitle = Ui.Button(foot, "Rarity", icon: Sign.Swap).Named("Sort").Size(width: 170).Click(Hear("SORT", REQ_SORT_SETTING)).InChildren<Label>();
        var filter = Ui.Button(foot, "Filter", icon: Sign.Eye).Click(Hear("FILTER", REQ_FILTER_SETTING));
        shelf.FilterButton = Ui.Image<ImageArray>(filter).Place(Align.UpperRight, 8, 8, 22, 22);
        shelf.FilterButtonNotAllImage = Skin.Of(Emblem.Pip);
        Ui.Space(foot);
        var (_, back, next) = Ui.Pager(foot, out shelf.CurrentPage, out shelf.TotalPage);
        (shelf.PrevButton, shelf.NextButton) = (back.Click(Hear("PREVIOUS", PREV_PAGE)), next.Click(Hear("NEXT", NEXT_PAGE)));
        // A press on the sort button reaches REQ_SORT_SETTING, the list window answers with
        // OUTPUT_SORT_SETTING, the dialog opens, and its closing comes back as
        // UPDATED_SORT_SETTING. Filtering takes the same round.
        Asks(OUTPUT_SORT_SETTING, Sorting, UPDATED_SORT_SETTING);
        Asks(OUTPUT_FILTER_SETTING, Filtering, UPDATED_FILTER_SETTING);

        // Takes the same place and size as the grid, so the words stand where the things would be.
        GameObject Empty(string why) => Ui.Text(page, why, TextLook.Secondary, Align.MiddleCenter).Place(Align.UpperCenter, 0, -64, 1230, 440).Hidden().GameObject;

        // Makes the listener as well as the name, so it is called once for each purpose; the tabs
        // share one result for that reason. A page named "Items" with "SORT" gives
        // COLLECTION_ITEMS_SORT, which keeps the shelves apart.
        string Hear(string what, int pin)
        {
            string heard = $"COLLECTION_{page.GameObject.Name.ToUpperInvariant()}_{what}";
            page.Event(heard).Link(pins, pin);
            return heard;
        }

        void Asks(int question, Func<GameObject> dialog, int answer)
        {
            pins.Opens(question, dialog).Link("Closed", pins, answer);
        }
    }

    /// <summary>
    /// The margins are shares of the side, so one drawing serves both the shelf at 132 and the
    /// detail at 168. The frame is added last and so lies over the icon. The caller sets the name.
    /// </summary>
    private static GalleryItem Face(Component on, float side)
    {
        var item = on.GameObject.Add<GalleryItem>();
        item.Ground = Ui.Image<ImageArray>(on).Size(side, side);
        item.Ground.Images = [.. Things.Grounds];
        item.Icon = Ui.Picture(item.Ground).Cover(side * 0.1f, side * 0.08f, side * 0.1f, side * 0.12f);
        Ui.Image(item.Ground, Skin.Piece("portrait_line")).Cover();
        return item;
    }

    [Tree("UI/Collection/Detail")]
    private static GameObject Detail()
    {
        var window = Ui.Dialog<GalleryItemDetailWindow>("CollectionDetail");
        // The header's empty title becomes the name of the item shown.
        var title = Ui.Header(window, "", exit: "Closed");
        var line = Ui.Line(window, 24).Grow(1, 1);
        var item = Face(line, 168);
        (item.Name, item.About) = (title, Ui.Text(line).Grow());
        return window.GameObject;
    }

    [Tree("UI/Collection/Sort")]
    private static GameObject Sorting()
    {
        var window = Ui.Dialog<GallerySortWindow>("CollectionSort");
        Ui.Header(window, "Sort", exit: "Closed");
        Ui.Space(window);
        (window.RarityButton, window.NameButton) = Pair("COLLECTIONSORT_KIND", GallerySortWindow.SORT_TYPE_CHANGE, "By rarity", "By name");
        (window.AscButton, window.DescButton) = Pair("COLLECTIONSORT_ORDER", GallerySortWindow.SORT_ORDER_CHANGE, "Rising", "Falling");
        Done(window, Ui.Footer(window), GallerySortWindow.SAVE_SETTING, GallerySortWindow.OUTPUT_CLOSE);
        return window.GameObject;

        (Toggle, Toggle) Pair(string click, int pin, params string[] texts)
        {
            var pair = Ui.Tabs(window, texts);
            // Both toggles of a pair raise the same event, so each carries itself along under
            // "toggle" to show which was pressed.
            foreach (var toggle in pair) toggle.Click(click).Get<ButtonEvent>()!.events[^1].valueList.AddField("toggle", toggle);
            window.Event(click).Link(window.Pins(), pin);
            Ui.Space(window);
            return (pair[0], pair[1]);
        }
    }

    [Tree("UI/Collection/Filter")]
    private static GameObject Filtering()
    {
        var window = Ui.Dialog<GalleryFilterWindow>("CollectionFilter");
        Ui.Header(window, "Show only", exit: "Closed");
        var columns = Ui.Columns(window, 1, 1);
        // The toggles lie in the list by rarity from 0 to 4, while names and stars count from 1.
        // Dividing by 3 puts 0, 1 and 2 in the first column and 3 and 4 in the second.
        window.mToggles = [.. Enumerable.Range(0, 5).Select(rarity =>
        {
            var toggle = Ui.Toggle(columns[rarity / 3], "").Named($"Rarity {rarity + 1}");
            Parts.Rarity(toggle.Transform.Parent!, rarity + 1, size: 24).Transform.SiblingIndex = 1;
            return toggle;
        })];
        var footer = Ui.Footer(window);
        Ui.Button(footer, "All").Leads(window.Pins(), GalleryFilterWindow.ENABLE_ALL_TOGGLE);
        Ui.Button(footer, "Clear").Leads(window.Pins(), GalleryFilterWindow.DISABLE_ALL_TOGGLE);
        Done(window, footer, GalleryFilterWindow.SAVE_SETTING, GalleryFilterWindow.OUTPUT_CLOSE);
        return window.GameObject;
    }

    /// <summary>
    /// Saves first and closes after: the click leads to the save pin, and only the window's "saved"
    /// output leads to the exit. The event takes its name from the window, so a window named
    /// "CollectionSort" raises COLLECTIONSORT_DONE.
    /// </summary>
    private static void Done(Component window, RowLayout footer, int save, int saved)
    {
        string click = window.GameObject.Name.ToUpperInvariant() + "_DONE";
        Ui.Button(footer, "Done", ButtonKind.Yolk).Size(width: 200).Click(click);
        window.Event(click).Link(window.Pins(), save).Link(saved, window.Exit("Closed"));
    }
}
