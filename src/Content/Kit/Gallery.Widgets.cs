namespace Content.Kit;

// The widgets that code drives, each at work.
internal static partial class Gallery
{
    [Tree("Gallery")]
    private static GameObject Widgets()
    {
        var window = Ui.Window<WidgetSamples>("Widgets", WindowSize.Large);
        Ui.Header(window, "Widgets");
        var pages = Ui.Pages(window, "Lists", "Wheels", "Choices", "Texts", "Shapes");
        Lists(window, Ui.Columns(pages[0], 1, 1, 1, 1));
        Wheels(window, pages[1]);
        Choices(window, Ui.Columns(pages[2], 1, 1));
        Texts(Ui.Columns(pages[3], 1, 1));
        Shapes(window, Ui.Columns(pages[4], 1, 1, 1));
        return window.GameObject;
    }

    private static void Lists(WidgetSamples samples, ColumnLayout[] columns)
    {
        var cell = Ui.Cell<ContentNode>(Ui.List(Captioned(columns[0], "A grid of 1,000"), out samples.Grid, new(72, 72), 3, 6));
        Numbered(cell);
        Ui.Press(cell).Click(cell.OnClick);
        samples.VirtualRow = Numbered(Ui.Row<Image>(Ui.List(Captioned(columns[1], "Lent rows"), out samples.Virtual, new(226, 52), gap: 6)));
        Numbered(Ui.Row<Image>(Ui.List(Captioned(columns[2], "Rows that go round"), out samples.Strip, new(226, 52), gap: 6)));
        var paged = Ui.List(Captioned(columns[3], "Pages"), out PagedSamples? pages, new(108, 72), 2, 6);
        pages.Template = Numbered(Ui.Cell<Image>(paged));
        Ui.Pager(columns[3], pages);
    }

    private static void Wheels(WidgetSamples samples, ColumnLayout page)
    {
        samples.Carousel = Ui.Carousel(Captioned(page, "Pages that come round, and rest in the middle"), new(420, 110), out ContentNode sheet);
        Numbered(sheet);

        var view = Ui.Image(Captioned(page, "The town’s wheel"), Color.Clear).Named("Wheel").Size(height: 220).Grow();
        view.GameObject.Add<ClipArea>();
        var fit = view.GameObject.Add<ScrollAutoFit>();
        fit.UseAutoFit = true;
        fit.HorizontalMode = true;
        fit.Horizontal = true;
        fit.Vertical = false;
        fit.Movement = ScrollMovement.Free;
        var content = fit.Content = Ui.Make<RectTransform>(view, "Content").Place(Align.MiddleLeft, 0, 0, 0, 220);
        var strip = content.GameObject.Add<ScrollListController>();
        strip.m_Direction = ScrollListController.Direction.Horizontal;
        strip.m_ScrollMode = ScrollListController.Mode.Reverse;
        strip.Space = 1;
        strip.m_ItemCnt = 7;
        var wheel = content.GameObject.Add<ScrollClamped_TownMenu>();
        (wheel.Max, wheel.ViewObj, wheel.AutoFit) = (7, (RectTransform)view.Transform, fit);
        var item = Ui.Image<ImageArray>(content).Place(Align.MiddleLeft, 0, 0, 170, 170);
        (item.Images, item.RaycastTarget) = (Skin.Elements, true);
        strip.m_ItemBase = (RectTransform)item.Transform;
        strip.m_ItemBase.Pivot = new(0.5f);
    }

    private static void Choices(WidgetSamples samples, ColumnLayout[] columns)
    {
        var line = Ui.Line(Captioned(columns[0], "Pull-downs"));
        (samples.Pulldown, samples.LongPulldown) = (Ui.Pulldown(line).Named("Few"), Ui.LongPulldown(line).Named("Many"));
        samples.Pickers = [Ui.NumberSlider(Captioned(columns[0], "Numbers")), Ui.NumberSteps(columns[0])];
        samples.Tabs = Ui.Tabs(Captioned(columns[0], "Tabs that code makes"), "", ("a", "Front"), ("b", "Middle"), ("c", "Rear"));
        Ui.Toggle(Captioned(columns[0], "A tick"), "Skip the long walk", true);

        var slots = Ui.Line(Captioned(columns[1], "Slots: filled, empty, locked"));
        samples.Slots = [Ui.Slot(slots), Ui.Slot(slots), Ui.Slot(slots)];
        UnitParts.Face(samples.Slots[0], 72).Cover();
        foreach (var slot in samples.Slots) slot.Pressed();
        samples.Tooltip = Ui.Tooltip(samples);
        var held = Ui.Button<ButtonLongPress>(Ui.Line(Captioned(columns[1], "A button that repeats, and a note")), "Hold to count");
        samples.Count = Ui.Text(held.Transform.Parent!, "0", TextLook.Name).Size(width: 60);
        held.onLongPress.Bind(samples.CountUp);
        Ui.Button(held.Transform.Parent!, "Note").Click(samples.ShowNote);
        Ui.Stick(Captioned(columns[1], "Press below for a stick"));
    }

    private static void Texts(ColumnLayout[] columns)
    {
        Ui.Text(Captioned(columns[0], "By its key"), "title.MOTTO");
        Ui.Text<CurrencyBitmapText>(Captioned(columns[0], "In groups of three"), "1284500", TextLook.Name);
        Ui.Marquee(Captioned(columns[0], "Too long for its line"),
            "Long ago the Setters put the world together tile by tile above a white nothing, and went home one tile short.");
        var broken = Ui.Text(Captioned(columns[0], "Broken at a sign"), "Aldina---Belgard---Dormhain");
        broken.GameObject.Add<TextAutoLineFeed>();

        var field = Ui.Field<InputFieldCensorship>(Captioned(columns[1], "Only the letters that names may have"), "Your name", 12);
        var limit = Ui.Text(columns[1], "", TextLook.Secondary).GameObject.Add<CharLimitFormat>();
        (limit.input_field, limit.display_brackets) = (field, true);
        var flow = Ui.Flow(Captioned(columns[1], "Like words in a line"), 36).Size(height: 130);
        foreach (string job in new[] { "Setter", "Gatewarden", "Kitelancer", "Hewer", "Longeye", "Lamplighter", "Glazier" })
        {
            var chip = Ui.Panel(flow, Plate.Inset, 6).Size(40 + 10 * job.Length, 36);
            ((RectTransform)chip.Transform).SizeDelta = new(40 + 10 * job.Length, 36);
            Ui.Text(chip, job, align: Align.MiddleCenter);
        }
    }

    private static void Shapes(WidgetSamples samples, ColumnLayout[] columns)
    {
        Ui.Ring(Captioned(columns[0], "A ring"), 0.7f, 96);
        samples.Health = Ui.HealthGauge(Captioned(columns[0], "HP, and what would be lost"), out _);
        samples.Health.Transform.Parent!.Parent!.Grow();
        samples.Runner = Ui.Gauge(Captioned(columns[0], "A gauge that runs"), GaugeKind.Experience, 0).GameObject.Add<SliderAnimator>();
        samples.Pips = Ui.Pips(Captioned(columns[0], "Diamonds"), 28);

        var shaded = Ui.Image<GradientImage>(Captioned(columns[1], "A colour in each corner")).Size(200, 80);
        shaded.TopLeft = Skin.Yolk;
        shaded.TopRight = Skin.Iron;
        shaded.BottomLeft = Skin.Copper;
        shaded.BottomRight = Skin.Cobalt;
        Ui.Image<PolyImage>(Captioned(columns[1], "Free corners")).Size(200, 80).Quads =
            [new() { v0 = Vector2.Zero, v1 = new(0.2f, 1), v2 = Vector2.One, v3 = new(0.8f, 0), c0 = Skin.Cobalt, c1 = Skin.Cobalt, c2 = Skin.Line, c3 = Skin.Line }];
        var signs = Ui.Line(Captioned(columns[1], "A pulse, its echo, a badge"));
        var pulse = Ui.Icon(signs, Sign.Heart, 44).GameObject.Add<ColorAnimation>();
        pulse.Graphic = pulse.Get<Image>();
        pulse.ColorStart = Skin.Iron;
        pulse.ColorEnd = Skin.Yolk;
        pulse.AnimationType = ColorAnimation.AnimationTypes.PingPong;
        var echo = Ui.Icon(signs, Sign.Star, 44).GameObject.Add<SyncColor>();
        echo.Source = pulse.Graphic;
        Ui.Badge(Ui.Button(signs, "", icon: Sign.Mail), "3");

        var circle = Ui.Circle(Captioned(columns[2], "On a circle"), 80, 300);
        foreach (var element in Enum.GetValues<Emblem>().Where(static emblem => emblem >= Emblem.Element_Fire))
            ((RectTransform)Ui.Icon(circle, element, 40).Transform).SizeDelta = new(40);
    }

    private static ColumnLayout Captioned(ColumnLayout column, string caption)
    {
        Ui.Text(column, caption, TextLook.Secondary);
        return column;
    }

    private static GameObject Numbered(Component row)
    {
        var number = Ui.Text(row, "", TextLook.Number, Align.MiddleCenter).Grow(1, 1);
        number.GameObject.Add<PrimitiveParameter>().TargetText = number;
        return row.GameObject;
    }
}
