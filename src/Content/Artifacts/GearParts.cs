using static Content.Kit.GrowthParts;

namespace Content.Artifacts;

/// <summary>What the rooms of artifacts and runes share.</summary>
internal static class GearParts
{
    public static RectTransform Room(GameObject root, string title, string wall, string close = Home.Rooms.Return)
    {
        var screen = Ui.Screen(title);
        screen.SetParent(root.Transform, false);
        screen.Find("Wall")!.Get<Image>()!.Sprite = null;
        Ui.Picture(screen.Find("Wall")!, Ref.To<Texture2D>("Forge/" + wall)).Cover();
        Home.Shortcuts.Header(screen, title, close);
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

    public static Label TitleOf(Component window) => window.Transform.Find("Frame")!.Find("Title")!.InChildren<Label>(inactive: true)!;

    /// <summary>Lines of values in a grid.</summary>
    public static StatusList Statuses(EngineObject parent, int columns, float width, float height = 32)
    {
        var list = Grid(parent, columns, new(width, height), 6).GameObject.Add<StatusList>();
        var plate = Ui.Panel(list, Plate.Inset, 0);
        var line = Ui.Line(plate, 6).Cover(12, 0, 12, 0);
        var item = list.ListItem = plate.GameObject.Add<StatusListItem>().Hidden();
        (item.Label, item.Value, item.Bonus) = (Ui.Text(line).Grow(), Ui.Text(line, "", TextLook.Number), Ui.Text(line, "", TextLook.Number).Colored(Skin.Copper));
        list.ShowSign = true;
        return list;
    }

    /// <summary>What a choice would change against what is worn.</summary>
    public static GameObject Difference(EngineObject parent, out StatusList values, int columns, float width, float height = 32)
    {
        var part = Ui.Stack(parent, 4);
        Ui.Text(part, "Compared with now", TextLook.Secondary);
        values = Statuses(part, columns, width, height);
        values.IsChangeTextColor = true;
        values.Nothing = Ui.Text(part, "All values stay as they are.").GameObject;
        return part.GameObject;
    }

    /// <summary>The window of a filter, but for its footer.</summary>
    public static T Filter<T>(out WindowController window) where T : FilterSwitchWindow, new()
    {
        var filter = Popup<T>("Show only", out window, 900);
        var tabs = Ui.Line(window);
        var tab = Ui.TabButton(tabs, "", tabs.GameObject.Add<ToggleGroup>());
        filter.TemplateTab = tab.GameObject.Add<FilterUnitTab>().Hidden();
        (filter.TemplateTab.ToggleTab, filter.TemplateTab.GoFiltered) = (tab, Ui.IsOn(tab));
        filter.SrController = Ui.List(window);
        filter.SrController.Content!.GameObject.Add<CanvasGroup>();
        var panel = Ui.Stack(filter.SrController, 6);
        var category = filter.TemplateCategory = panel.GameObject.Add<FilterUnitCategory>().Hidden();
        category.m_HeaderText = Ui.Text(panel, "", TextLook.Strong);
        category.m_ToggleTemplate = Ui.TabButton(Grid(panel, 5, new(155, 44)), "", null!).Hidden();
        return filter;
    }

    /// <summary>A round place at a corner for the face of a wearer.</summary>
    public static RawImage Wearer(EngineObject on, float side)
    {
        var plate = Ui.Panel(on, Plate.Row, 0).Named("Wearer").Place(Align.UpperRight, side * 0.2f, side * 0.2f, side, side);
        plate.RaycastTarget = false;
        return Ui.Picture(plate).Cover(1, 0, 1, 2);
    }
}
