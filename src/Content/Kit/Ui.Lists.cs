using System.Diagnostics.CodeAnalysis;

namespace Content.Kit;

public static partial class Ui
{
    private const float BarWidth = 12;

    /// <summary>How far tags and badges may stand out over the rows of a list.</summary>
    private const int Overhang = 14;

    // Outlines, shadows and badges are not cut.
    private static readonly Padding ListPadding = new(2, 2, Overhang, 12);

    /// <summary>Rows to scroll through; with several columns, cells of one size.</summary>
    public static ScrollView List(EngineObject parent, int columns = 1, Vector2 cell = default, float gap = Gap) =>
        List<ScrollView>(parent, columns, cell, gap);

    /// <summary>The same as one of the game's own kinds of view.</summary>
    public static T List<T>(EngineObject parent, int columns = 1, Vector2 cell = default, float gap = Gap) where T : ScrollView
    {
        var list = View<T>(parent);
        var content = list.Content!;
        content.GameObject.Add<SizeFitter>().Vertical = FitMode.Preferred;
        content.GameObject.Add<ListHeight>();
        if (columns == 1) Column(content, gap, ListPadding);
        else Grid(content, columns, cell, gap);
        return list;
    }

    /// <summary>Things side by side, to scroll through where they need more room.</summary>
    public static ScrollView Strip(EngineObject parent, float gap = Gap)
    {
        var list = View<ScrollView>(parent);
        (list.Horizontal, list.Vertical) = (true, false);
        (list.HorizontalBar, list.VerticalBar) = (list.VerticalBar, null);
        var (content, bar) = (list.Content!, (RectTransform)list.HorizontalBar!.Transform);
        list.ViewArea!.Cover(top: -Overhang);
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (Vector2.Zero, new(0, 1), new(0, 0.5f));
        (content.OffsetMin, content.OffsetMax) = (Vector2.Zero, new(0, -Overhang));
        bar.AnchorMin = Vector2.Zero;
        bar.AnchorMax = new(1, 0);
        bar.OffsetMin = new(4, -BarWidth);
        bar.OffsetMax = new(-4, 0);
        list.HorizontalBar.Direction = Direction.LeftToRight;
        content.GameObject.Add<SizeFitter>().Horizontal = FitMode.Preferred;
        SideBySide(content, gap, new Padding(2, 2, 2, 2), Align.MiddleLeft);
        return list;
    }

    /// <summary>
    /// A list that one of the game's keepers of rows fills; the screen's field says which: <c>Ui.List(w, out w.mContent, new(520, 84))</c>.
    /// A <see cref="Row{T}"/>, <see cref="Item{T}"/> or <see cref="Cell{T}"/> that is made in it becomes the keeper's template.
    /// </summary>
    /// <param name="cell">The size of a row; only pooled rows in one column may leave it open.</param>
    public static ContentScroller List<T>(EngineObject parent, [NotNull] out T? keeper, Vector2 cell = default, int columns = 1, float gap = Gap)
        where T : Component
    {
        bool placesItself = new[] { typeof(ContentController), typeof(VirtualList), typeof(ScrollListController), typeof(VIDA_FixedList) }
            .Any(typeof(T).IsAssignableTo);
        if (placesItself && cell == default) throw new ArgumentException($"A {typeof(T).Name} has to be told the size of its cells.");
        var list = placesItself ? View<ContentScroller>(parent) : List<ContentScroller>(parent, columns, cell, gap);
        var content = list.Content!;
        keeper = content.GameObject.Add<T>();
        if (placesItself) Ground.SetCell(content, cell);
        switch (keeper)
        {
            case ContentController grid:
                (grid.m_Scroller, grid.m_CellSize, grid.m_Spacing) = (list, cell, new(gap));
                (grid.m_Constraint, grid.m_ConstraintCount) = (ContentController.Constraint.FixedColumnCount, columns);
                (grid.m_PaddingLeft, grid.m_PaddingTop) = (ListPadding.Left, ListPadding.Top);
                content.GameObject.Add<ListHeight>();
                break;
            case VirtualList ids:
                (ids.ScrollRect, ids.ItemSize) = (list, cell + new Vector2(gap));
                break;
            case ScrollListController strip:
                strip.Space = 1 + gap / cell.Y;
                strip.m_ItemCnt = (int)(Viewport.Height / cell.Y) + 2;
                break;
            case VIDA_FixedList pages:
                Stretch(content, right: Overhang);
                Grid(content, columns, cell, gap);
                content.Get<GridLayout>()!.Padding = new(2, 7, Overhang, 2); // badges stand out on the right, and nothing of a page is cut below
                (list.Vertical, pages.PageScrollBar, list.VerticalBar) = (false, list.VerticalBar, null);
                (pages.PageScrollBar!.Direction, pages.PageScrollBar.Interactable) = (Direction.TopToBottom, false);
                break;
        }
        return list;
    }

    /// <summary>The buttons and numbers that turn the pages of a list. One page needs none.</summary>
    public static RowLayout Pager(EngineObject parent, VIDA_FixedList pages)
    {
        var (line, back, next) = Pager(parent, out pages.PageIndex, out pages.PageIndexMax);
        pages.BackButton = back.Click(pages.GotoPreviousPage);
        pages.ForwardButton = next.Click(pages.GotoNextPage);
        return line;
    }

    /// <summary>The same for a screen that turns its pages itself.</summary>
    public static (RowLayout Line, VIDA_Button Back, VIDA_Button Next) Pager(EngineObject parent, out Label? page, out Label? last)
    {
        var (line, back, next) = Pager(parent, out page);
        Text(line, "/", TextLook.Secondary);
        last = Text(line, "1", TextLook.Number);
        next.Transform.SiblingIndex = line.Transform.ChildCount - 1;
        line.Get<PagerLine>()!.Last = last;
        return (line, back, next);
    }

    /// <summary>The same with one text for the page and how many there are.</summary>
    public static (RowLayout Line, VIDA_Button Back, VIDA_Button Next) Pager(EngineObject parent, out Label? page)
    {
        var line = Line(parent, align: Align.MiddleCenter).Named("Pager");
        var back = Button(line, "", icon: Sign.Back).Named("Previous");
        page = Text(line, "1", TextLook.Number);
        line.GameObject.Add<CanvasGroup>();
        line.GameObject.Add<PagerLine>().Last = page;
        return (line, back, Button(line, "", icon: Sign.Next).Named("Next"));
    }

    /// <summary>A button that shows the order of a list, and the menu behind it.</summary>
    public static SortMenuButton SortMenu(Component screen, EngineObject line, string id, Component list, (string Method, string Caption)[] orders,
        params (string Key, string Caption)[] filters)
    {
        var (window, shown) = Overlay(screen, filters.Length == 0 ? "Sort by" : "Sort and show", WindowSize.Medium);
        var menu = new GameObject(id).Add<VIDA.SortMenu>();
        menu.Transform.SetParent(screen.Transform, false);
        menu.Items = [.. orders.Zip(Tabs(window, 3, MediumBody, [.. orders.Select(static order => order.Caption)]), Item)];
        var directions = Tabs(window, "Highest first", "Lowest first");
        (menu.Descending, menu.Ascending) = (directions[0], directions[1]);
        if (filters.Length > 0) Text(window, "Show only", TextLook.Strong);
        foreach (var kinds in filters.Chunk(6))
        {
            var row = Line(window);
            menu.Filters = [.. menu.Filters, .. kinds.Select(filter => Item(filter, TabButton(row, filter.Caption, null!)))];
        }
        Space(window);
        Button(Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 240).Click(menu.Accept);

        var button = Button<SortMenuButton>(line, "Sort", icon: Sign.Swap).Named("Sort");
        button.Menu = menu;
        button.CreateMenuInstance = false;
        button.MenuID = id;
        button.Target = list.GameObject;
        button.Caption = button.InChildren<Label>();
        if (filters.Length > 0)
        {
            button.GameObject.Add<SortFilterMode>().FilterOn = IsOn(button);
            menu.GameObject.Add<FilterDispatcher>().Targets = [list.GameObject, button.GameObject];
            button.Target = menu.GameObject;
        }
        menu.Pins().Link(VIDA.SortMenu.PIN_OUT_OPEN, shown, "Enable");
        button.Pins().Link(SortMenuButton.PIN_OUT_CLOSED, shown, "Disable");
        return button;

        static VIDA.SortMenu.SortMenuItem Item((string Method, string Caption) what, Toggle toggle) => new() { Method = what.Method, Caption = what.Caption, Toggle = toggle };
    }

    /// <summary>A window inside a screen. Input 10 of the node shows it, 11 puts it away.</summary>
    public static (RectTransform Window, FlowNode Shown) Overlay(Component screen, string title, WindowSize size)
    {
        var window = Window(title, size);
        window.SetParent(screen.Transform, false);
        var shown = screen.Node<FlowNode_ToggleGameObject>(n => n.Target = window.GameObject);
        Header(window, title);
        var top = screen.Transform;
        while (top.Parent is { } above) top = above;
        string closing = $"{top.GameObject.Name}_CLOSE_{title}".ToUpperInvariant().Replace(' ', '_');
        screen.Event(closing).Link(shown, "Disable");
        Button(window.Find("Frame")!, "", icon: Sign.X).Named("Close " + title).GoesBack().Place(Align.UpperRight, 8, 18, 48, 46).Click(closing);
        return (window.Hidden(), shown);
    }

    /// <summary>A row of a list, with things side by side.</summary>
    public static T Row<T>(EngineObject list, float height = 84) where T : Component
    {
        var row = Plated(Make<Image>(list, "Row"), Plate.Row).Size(height: height).Grow();
        SideBySide(row, 16, new Padding(12, 16, 8, 10));
        return Kept<T>(row);
    }

    /// <summary>A row that tells its list when it is clicked, through the <see cref="ListItemEvents"/> on it.</summary>
    public static T Item<T>(EngineObject list, float height = 84) where T : Component
    {
        var row = Row<T>(list, height);
        var events = row.Get<ListItemEvents>() ?? row.GameObject.Add<ListItemEvents>();
        Lit(row.GameObject.Add<VIDA_Button>()).Click(events.Select);
        return row;
    }

    /// <summary>A cell of a grid, with things above each other.</summary>
    public static T Cell<T>(EngineObject list, Plate plate = Plate.Card) where T : Component
    {
        var cell = Plated(Make<Image>(list, "Cell"), plate);
        Column(cell, 4, new Padding(8), Align.MiddleCenter);
        return Kept<T>(cell);
    }

    /// <summary>Lines of text above each other, inside a row.</summary>
    public static ColumnLayout Stack(EngineObject parent, float gap = 2)
    {
        var stack = Make<RectTransform>(parent, "Stack").Grow();
        return Column(stack, gap, new Padding(), Align.MiddleLeft);
    }

    private static T View<T>(EngineObject parent) where T : ScrollView
    {
        var back = Image(parent, Color.Clear).Named("List").Grow(1, 1); // drags between the rows move the list too
        var list = back.GameObject.Add<T>();
        back.GameObject.Add<ScrollRectSound>();
        (list.Horizontal, list.Vertical) = (false, true);
        var view = Make<RectTransform>(list, "View").Cover(right: -Overhang);
        view.GameObject.Add<ClipArea>();
        var content = Make<RectTransform>(view, "Content");
        content.AnchorMin = new(0, 1);
        content.AnchorMax = Vector2.One;
        content.Pivot = new(0, 1);
        content.SizeDelta = new(-Overhang, 0);
        (list.ViewArea, list.Content) = (view, content);
        list.VerticalBar = Bar(list);
        list.VerticalBar.Transform.SiblingIndex = 0; // signs on the rows stand out over it
        Ground.SetInner(list, content);
        return list;
    }

    private static void Grid(RectTransform content, int columns, Vector2 cell, float gap)
    {
        var grid = content.GameObject.Add<GridLayout>();
        (grid.Constraint, grid.ConstraintCount, grid.CellSize) = (GridConstraint.Columns, columns, cell);
        (grid.Spacing, grid.Padding, grid.Stretched) = (new(gap), ListPadding, cell.X != cell.Y); // a square holds a picture
    }

    /// <summary>Gives a row its component and, where a keeper places the rows, its size and its place as the template.</summary>
    private static T Kept<T>(Image plate) where T : Component
    {
        var row = plate as T ?? plate.GameObject.Add<T>();
        var (rect, content) = ((RectTransform)plate.Transform, plate.Transform.Parent!);
        if (Ground.CellOf(content) is not { } cell) return row;
        rect.SizeDelta = cell;
        if (content.Get<ContentController>() is { } grid) grid.m_Node = grid.m_Node.OrNull() ?? row.Get<ContentNode>() ?? row.GameObject.Add<ContentNode>();
        if (content.Get<ScrollListController>() is { } strip)
        {
            rect.AnchorMin = rect.AnchorMax = new(0.5f, 1);
            strip.m_ItemBase = strip.m_ItemBase.OrNull() ?? rect;
        }
        return row.Hidden();
    }

    private static Scrollbar Bar(ScrollView list)
    {
        var track = Sliced(Make<Image>(list, "Bar"), "bar").Cover(0, 4, 0, 12);
        var rect = (RectTransform)track.Transform;
        (rect.AnchorMin, rect.OffsetMin, rect.OffsetMax) = (new(1, 0), new(2, 12), new(2 + BarWidth, -4)); // in the margin beside the list
        bool dark = Ground.IsDark(list);
        track.Color = dark ? Skin.Ink with { A = 0.5f } : Skin.Mist;
        var bar = track.GameObject.Add<Scrollbar>();
        var handle = Sliced(Image(bar), "bar").Named("Handle");
        handle.Color = dark ? Skin.Line : Skin.Cobalt with { A = 0.5f };
        Stretch((RectTransform)handle.Transform);
        (bar.Look, bar.Direction, bar.HandleRect) = (ControlLook.None, Direction.BottomToTop, (RectTransform)handle.Transform);
        return bar;
    }
}
