using Content.Units;
using static Content.Units.GrowthParts;

namespace Content.Gear;

/// <summary>What the rooms of artifacts and runes share.</summary>
internal static class GearParts
{
    public static RectTransform Room(GameObject root, string title, string wall, string close = Home.Rooms.Return)
    {
        var screen = Ui.Screen(title);
        screen.SetParent(root.Transform, false);
        screen.Find("Wall")!.Get<Image>()!.Sprite = null;
        Ui.Picture(screen.Find("Wall")!, Ref.To<Texture2D>("Forge/" + wall)).Cover();
        Ui.Header(screen, title, close);
        Values.Purse(screen);
        screen.Find("Body")!.Get<RowLayout>()!.Spacing = 16;
        return screen;
    }

    /// <summary>Whoever keeps the room, with a word for the player.</summary>
    public static RectTransform Keeper(EngineObject area, string picture, string name, string words)
    {
        var keeper = Ui.Clear(area, "Keeper");
        Ui.Picture(keeper, Ref.To<Texture2D>("Forge/" + picture)).Place(Align.UpperCenter, 0, 0, 444, 500);
        var bubble = Ui.Panel(keeper, Plate.Card, 18, 2).Place(Align.LowerCenter, 0, 4, 470, 112);
        Ui.Text(bubble, name, TextLook.Heading).Colored(Skin.Cobalt);
        Ui.Text(bubble, words);
        return keeper;
    }

    /// <summary>Has a button lead to an input of a node. The event is named after the button, so it must be the only one of its name on the screen.</summary>
    public static T Leads<T>(this T button, FlowNode to, int pin) where T : Selectable
    {
        var top = to.Transform;
        while (top.Parent is { } above) top = above;
        string name = $"{top.GameObject.Name}_{button.GameObject.Name}".ToUpperInvariant().Replace(' ', '_');
        to.Event(name).Link(1, to, pin);
        return button.Click(name);
    }

    /// <summary>A window inside a screen. Input 10 of the node shows it, 11 puts it away.</summary>
    public static (RectTransform Window, FlowNode Shown) Overlay(Component screen, string title, float width, float height)
    {
        var window = Ui.Window(title).Framed(width, height);
        window.SetParent(screen.Transform, false);
        var shown = screen.Node<FlowNode_ToggleGameObject>(n => n.Target = window.GameObject);
        Ui.Header(window, title);
        Ui.Button(window.Find("Frame")!, "", icon: Sign.X).Named("Close " + title).GoesBack().Place(Align.UpperRight, 8, 18, 48, 46).Leads(shown, 11);
        return (window.Hidden(), shown);
    }

    public static Label TitleOf(Component window) => window.Transform.Find("Frame")!.Find("Title")!.InChildren<Label>(inactive: true)!;

    /// <summary>Lines of values in a grid.</summary>
    public static StatusList Statuses(EngineObject parent, int columns, float width)
    {
        var list = Grid(parent, columns, new(width, 32), 5).GameObject.Add<StatusList>();
        var plate = Ui.Panel(list, Plate.Inset, 0);
        var line = Ui.Line(plate, 8).Cover(12, 0, 12, 0);
        var item = list.ListItem = plate.GameObject.Add<StatusListItem>().Hidden();
        (item.Label, item.Value, item.Bonus) = (Ui.Text(line).Grow(), Ui.Text(line, "", TextLook.Number), Ui.Text(line, "", TextLook.Number).Colored(Skin.Copper));
        list.ShowSign = true;
        return list;
    }

    /// <summary>The window of a filter, but for its footer.</summary>
    public static T Filter<T>(out WindowController window, float height) where T : FilterSwitchWindow, new()
    {
        var filter = Popup<T>("Show only", out window, 900, height);
        var tabs = Ui.Line(window);
        var tab = Ui.TabButton(tabs, "", tabs.GameObject.Add<ToggleGroup>());
        filter.TemplateTab = tab.GameObject.Add<FilterTab>().Hidden();
        (filter.TemplateTab.ToggleTab, filter.TemplateTab.GoFiltered) = (tab, Badge(tab, 4));
        filter.SrController = Ui.List(window);
        filter.SrController.Content!.GameObject.Add<CanvasGroup>();
        var panel = Ui.Stack(filter.SrController, 6);
        var category = filter.TemplateCategory = panel.GameObject.Add<FilterUnitCategory>().Hidden();
        category.m_HeaderText = Ui.Text(panel, "", TextLook.Strong);
        category.m_ToggleTemplate = Ui.TabButton(Grid(panel, 5, new(155, 44)), "", null!).Hidden();
        return filter;
    }

    /// <summary>A button that shows the order of a list, and the menu behind it.</summary>
    public static SortMenuButton Sorter(Component screen, EngineObject line, string id, Component list, (string Method, string Caption)[] orders,
        params (string Key, string Caption)[] filters)
    {
        var (window, shown) = Overlay(screen, filters.Length == 0 ? "Sort by" : "Sort and show", 700, filters.Length == 0 ? 400 : 420);
        var menu = new GameObject(id).Add<SortMenu>();
        menu.Transform.SetParent(screen.Transform, false);
        var keys = Grid(window, 3, new(206, 46));
        var group = keys.GameObject.Add<ToggleGroup>();
        menu.Items = [.. orders.Select((order, i) => Item(order, Ui.TabButton(keys, order.Caption, group, i == 0)))];
        var directions = Ui.Tabs(window, "Highest first", "Lowest first");
        (menu.Descending, menu.Ascending) = (directions[0], directions[1]);
        if (filters.Length > 0) Ui.Text(window, "Show only", TextLook.Strong);
        var kinds = Ui.Line(window);
        menu.Filters = [.. filters.Select(filter => Item(filter, Ui.TabButton(kinds, filter.Caption, null!)))];
        Ui.Space(window);
        Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 240).Click(menu.Accept);

        var button = Ui.Button<SortMenuButton>(line, "Sort", icon: Sign.Swap).Named("Sort");
        (button.Menu, button.CreateMenuInstance, button.MenuID, button.Target) = (menu, false, id, list.GameObject);
        button.Caption = button.InChildren<Label>();
        menu.Pins().Link(SortMenu.PIN_OUT_OPEN, shown, 10);
        button.Pins().Link(SortMenuButton.PIN_OUT_CLOSED, shown, 11);
        return button;

        static SortMenu.SortMenuItem Item((string Method, string Caption) what, Toggle toggle) => new() { Method = what.Method, Caption = what.Caption, Toggle = toggle };
    }

    /// <summary>A round place at a corner for the face of a wearer.</summary>
    public static RawImage Wearer(EngineObject on, float side)
    {
        var plate = Ui.Panel(on, Plate.Row, 0).Named("Wearer").Place(Align.UpperRight, side * 0.2f, side * 0.2f, side, side);
        plate.RaycastTarget = false;
        return Ui.Picture(plate).Cover(1, 0, 1, 2);
    }

    public static GameObject Tag(EngineObject on, string text, Align where, float y, float width, Plate plate = Plate.Title)
    {
        var tag = Ui.Panel(on, plate, 0).Named(text).Place(where, 0, y, width, 22);
        tag.RaycastTarget = false;
        Ui.Text(tag, text, TextLook.Small, Align.MiddleCenter).Cover();
        return tag.Hidden().GameObject;
    }
}
