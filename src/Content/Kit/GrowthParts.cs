namespace Content.Kit;

/// <summary>Pieces of the screens on which something grows, or is chosen and spent.</summary>
internal static class GrowthParts
{
    /// <summary>A window that code opens. Its content goes into <paramref name="body"/>.</summary>
    public static T Popup<T>(string title, out WindowController body, float width = 700, bool closable = true) where T : Popup, new()
    {
        var popup = Ui.Sheet(typeof(T).Name).Add<T>();
        popup.Window = body = Ui.Window<WindowController>("Window");
        body.StartOpened = true;
        body.Transform.SetParent(popup.Transform, false);
        var frame = (RectTransform)body.Transform.Find("Frame")!;
        frame.SizeDelta = frame.SizeDelta with { X = width };
        Ui.Header(body, title);
        if (!closable) return popup;
        var close = Ui.Button(frame, "", icon: Sign.X).Named("Close").GoesBack().Place(Align.UpperRight, 8, 18, 48, 46);
        close.ClickSound = (int)SystemSound.ECue.Cancel;
        popup.CloseButtons = [close];
        return popup;
    }

    /// <summary>Ends a window that only tells something.</summary>
    public static GameObject Understood(Popup popup)
    {
        popup.CloseButtons = [Ui.Button(Ui.Footer(popup.Window, popup is GrowthShow ? Align.MiddleLeft : Align.MiddleCenter), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 220).GoesBack()];
        return popup.GameObject;
    }

    /// <summary>Has such a window begin with its input 1 once it is there.</summary>
    public static FlowNode_GameObject Begins(this Popup window)
    {
        var pins = window.Pins();
        window.Node<FlowNode_Startup>().Link(pins, 1);
        return pins;
    }

    public static void Raises(this FlowNode from, PinRef output, string globalEvent) => from.Link(output, from.Raising(globalEvent));

    public static GridLayout Grid(EngineObject parent, int columns, Vector2 cell, float gap = 8)
    {
        var grid = Ui.Make<RectTransform>(parent, "Grid").Grow().GameObject.Add<GridLayout>();
        grid.Constraint = GridConstraint.Columns;
        grid.ConstraintCount = columns;
        grid.CellSize = cell;
        (grid.Spacing, grid.Stretched) = (new(gap), cell.X > cell.Y); // lines fill their page; tiles hold a picture
        return grid;
    }

    public static Image Heart(EngineObject parent, float size) => Ui.Icon(parent, Sign.Heart, size).Colored(Skin.Iron);

    public static T Colored<T>(this T graphic, Color color) where T : Graphic
    {
        graphic.Color = color;
        return graphic;
    }

    /// <summary>An item's picture on the ground of its rarity.</summary>
    public static ImageArray ItemPicture(GrowthRow of, EngineObject parent, float side)
    {
        var ground = of.Ground = Ui.Image<ImageArray>(parent, Things.Grounds[0]).Named("Tile").Size(side, side);
        ground.Images = [.. Things.Grounds];
        of.Icon = Ui.Picture(ground).Cover(side * 0.1f, side * 0.08f, side * 0.1f, side * 0.12f);
        Ui.Image(ground, Skin.Piece("portrait_line")).Cover();
        return ground;
    }

    /// <summary>A row with a picture, two lines of words and an amount.</summary>
    /// <param name="picture">Its side, or 0 for none.</param>
    public static GrowthRow Row(EngineObject list, float height = 76, float picture = 54, bool isItem = false, bool pressed = false) =>
        Row<GrowthRow>(list, height, picture, isItem, pressed);

    public static T Row<T>(EngineObject list, float height = 76, float picture = 54, bool isItem = false, bool pressed = false) where T : GrowthRow, new()
    {
        var row = Ui.Row<T>(list, height);
        row.Get<RowLayout>()!.Spacing = 10;
        (row.EnoughColor, row.ShortColor) = (Skin.Ink, Skin.Iron);
        if (isItem) ItemPicture(row, row, picture);
        else if (picture > 0) row.Icon = Ui.Picture(row).Size(picture, picture);
        var words = Ui.Stack(row, 0).Share();
        row.Title = Ui.Text(words, "", height < 70 ? TextLook.Strong : TextLook.Heading);
        row.Detail = Ui.Text(words, "", TextLook.Small);
        row.Amount = Ui.Text(row, "", TextLook.Number, Align.MiddleRight);
        (row.Title.Wrap, row.Amount.Wrap) = (false, false);
        if (pressed) row.Button = Ui.Press(row);
        return row;
    }

    /// <summary>The bright plate that lies behind a row's content while the row is chosen.</summary>
    public static GameObject Chosen(GrowthRow row)
    {
        var plate = Ui.Panel(row, Plate.Row_Chosen, 0).Cover();
        plate.Transform.SiblingIndex = 0;
        return plate.GameObject;
    }

    /// <summary>An item with a word below it.</summary>
    public static GrowthRow Tile(EngineObject parent, float side, float width)
    {
        var area = Ui.Image(parent, Color.Clear).Named("Item").Size(width, side + 26);
        var tile = area.GameObject.Add<GrowthRow>();
        ItemPicture(tile, area, side).Place(Align.UpperCenter, 0, 0, side, side);
        tile.Amount = Ui.Text(area, "", TextLook.Strong, Align.MiddleCenter).Place(Align.LowerCenter, 0, 0, width, 24);
        tile.Button = Ui.Press(area);
        return tile;
    }

    /// <summary>A line about a value; its third text is what the value becomes.</summary>
    public static StatusListItem StatusLine(EngineObject parent, Plate on = Plate.Inset)
    {
        var plate = Ui.Panel(parent, on, 0).Size(height: 38);
        var line = Ui.Line(plate).Cover(14, 0, 14, 0);
        var item = plate.GameObject.Add<StatusListItem>().Hidden();
        (item.Label, item.Value) = (Ui.Text(line).Grow(), Ui.Text(line, "", TextLook.Number));
        item.Bonus = Ui.Text(line, "", TextLook.Number, Align.MiddleRight).Size(width: 84).Colored(Skin.Copper);
        Ui.Icon(item.Bonus, Sign.Next, 16).Place(Align.MiddleLeft, 0, 0, 16, 16).Colored(Skin.Copper);
        return item;
    }

    /// <summary>A sum of gold.</summary>
    public static Label Price(EngineObject line, float size = 28)
    {
        Ui.Icon(line, Emblem.Coin, size);
        return Ui.Text(line, "0", TextLook.Number);
    }

    public static CountSlider Count(EngineObject line, float width)
    {
        var parts = Ui.Line(line, 8).Size(width: width);
        var count = parts.GameObject.Add<CountSlider>();
        count.Slider = Ui.Slider(parts, whole: true).Grow();
        (count.MinusBtn, count.Number, count.PlusBtn) = Ui.Counter(parts, "0");
        return count;
    }

    /// <summary>A row in which the player chooses how many of an item to spend.</summary>
    public static UnitLevelUpListItem Choice(EngineObject list, float sliderWidth, bool ticked, bool pressed = false)
    {
        var row = Row(list, 76, 54, isItem: true, pressed);
        var choice = row.GameObject.Add<UnitLevelUpListItem>().Hidden();
        (choice.Item, choice.Count) = (row, Count(row, ticked ? sliderWidth - 14 : sliderWidth));
        if (!ticked) return choice;
        choice.CheckUseMax = Ui.Toggle(row, "sys.GROWTH_ALL");
        choice.CheckUseMax.Transform.Parent!.Size(width: 92);
        return choice;
    }
}
