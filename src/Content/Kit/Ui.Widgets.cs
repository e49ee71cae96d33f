namespace Content.Kit;

public static partial class Ui
{
    private const float ChoiceHeight = 44;

    /// <summary>A caption that opens a few choices below it. Code adds them.</summary>
    public static Pulldown Pulldown(EngineObject parent, float width = 220) => Pulldown<Pulldown>(parent, width);

    public static T Pulldown<T>(EngineObject parent, float width = 220) where T : Pulldown
    {
        var pulldown = Caption<T>(parent, width);
        var menu = Floating(Panel(pulldown, Plate.Card, 8, 2).Named("Menu").Place(Align.UpperLeft, 0, -50, width, 0));
        menu.GameObject.Add<SizeFitter>().Vertical = FitMode.Preferred;
        ClosesBeside(menu, pulldown);
        var item = Choice<PulldownItem>(menu);
        item.Overray = Sliced(Image(item), "row_chosen").Named("Chosen").Cover().Hidden();
        item.Overray.Transform.SiblingIndex = 0;
        (pulldown.PulldownMenu, pulldown.PulldownItemTemplate, pulldown.PulldownText) = ((RectTransform)menu.Transform, item.GameObject, item.Text);
        return pulldown;
    }

    /// <summary>The same for many choices, which scroll.</summary>
    public static ScrollablePulldown LongPulldown(EngineObject parent, float width = 220, int shown = 5)
    {
        var pulldown = Caption<ScrollablePulldown>(parent, width);
        var menu = Floating(Panel(pulldown, Plate.Card, 8).Named("Menu").Place(Align.UpperLeft, 0, -50, width, shown * ChoiceHeight + 16 + ListPadding.Top + ListPadding.Bottom));
        ClosesBeside(menu, pulldown);
        var list = List(menu, gap: 2);
        var item = Choice<ToggledPulldownItem>(list);
        item.imageOn = Icon(item, Sign.Check).Place(Align.MiddleRight, -8, 0, 20, 20).Hidden().GameObject;
        item.LockObject = Icon(item, Sign.Lock).Place(Align.MiddleRight, -8, 0, 20, 20).GameObject;
        Press(item);
        pulldown.BackGround = menu.GameObject;
        pulldown.ScrollRect = list;
        pulldown.ItemHolder = list.Content;
        pulldown.PulldownItemTemplate = item.GameObject;
        return pulldown;
    }

    /// <summary>Picks a number with a slider, and buttons for the fine work.</summary>
    public static SliderCommon NumberSlider(EngineObject parent)
    {
        var line = Line(parent).Named("NumberSlider");
        var picker = line.GameObject.Add<SliderCommon>();
        picker.mSliderObj = Slider(line, whole: true).Grow();
        (picker.mButtonMinus, picker.mTextCurrntValue, picker.mButtonPlus) = Counter(line);
        return picker;
    }

    /// <summary>Picks a number with buttons, which also lead to both ends.</summary>
    public static CountUpDownCommon NumberSteps(EngineObject parent)
    {
        var line = Line(parent, 8).Named("NumberSteps");
        var picker = line.GameObject.Add<CountUpDownCommon>();
        picker.mButtonMinValue = Button(line, "Least", size: ButtonSize.Small);
        (picker.mButtonMinus, picker.TextCurrntValue, picker.mButtonPlus) = Counter(line);
        picker.mButtonMaxValue = Button(line, "Most", size: ButtonSize.Small);
        return picker;
    }

    /// <summary>Diamonds of which code lights so many.</summary>
    public static StarGauge Pips(EngineObject parent, float size = 20)
    {
        var gauge = Line(parent, 0).Named("Pips").GameObject.Add<StarGauge>();
        (gauge.StarTemplate, gauge.SlotTemplate) = (Icon(gauge, Emblem.Pip, size).Hidden().GameObject, Icon(gauge, Emblem.Pip_Empty, size).Hidden().GameObject);
        return gauge;
    }

    /// <summary>One line of text that runs through its frame when it is too long for it.</summary>
    public static Label Marquee(EngineObject parent, string text = "", TextLook look = TextLook.Body)
    {
        var frame = Fill(Make<ClipArea>(parent, "Marquee").Size(height: 32));
        var label = Text(frame, text, look).Place(Align.MiddleLeft, 0, 0, 0, 32);
        label.Wrap = false;
        frame.GameObject.Add<UlmyTextScrollAnim>().ScrollText = label;
        return label;
    }

    /// <summary>A ring that fills clockwise from the top.</summary>
    public static Donuts Ring(EngineObject parent, float share, float size = 64)
    {
        var track = Band(parent, Skin.Line, 1).Size(size, size);
        return Band(track, Skin.Copper, share).Cover();

        Donuts Band(EngineObject on, Color color, float part)
        {
            var band = Image<Donuts>(on).Named("Ring");
            band.RadiusMin = size * 0.34f;
            band.RadiusMax = size / 2;
            band.MinAngle = 90 - 360 * part;
            band.MaxAngle = 90;
            band.Color = color;
            return band;
        }
    }

    /// <summary>Things that follow each other like words, and break into lines.</summary>
    public static FlexibleLayoutGroup Flow(EngineObject parent, float line, float gap = 8)
    {
        var flow = Fill(Make<FlexibleLayoutGroup>(parent, "Flow"));
        (flow.m_Spacing, flow.m_LineSpace) = (new(gap), line);
        return flow;
    }

    /// <summary>Things on a circle round the middle of a square.</summary>
    public static CircularLayoutGroup Circle(EngineObject parent, float radius, float degrees = 360)
    {
        var circle = Make<CircularLayoutGroup>(parent, "Circle").Size(2 * radius + 32, 2 * radius + 32);
        (circle.Radius, circle.AngleMax) = (radius, degrees);
        return circle;
    }

    /// <summary>A place for one thing, with a sign on it while it is empty. What is put into it shows while it is filled.</summary>
    /// <param name="height">As much as its width, unless it is given.</param>
    public static GenericSlot Slot(EngineObject parent, float width = 72, float? height = null, Plate plate = Plate.Inset, Sign? empty = Sign.Plus)
    {
        var ground = Plated(Make<Image>(parent, "Slot"), plate).Size(width, height ?? width);
        var slot = ground.GameObject.Add<GenericSlot>();
        slot.MainGraphic = ground;
        float side = Math.Min(width, height ?? width);
        if (empty is { } sign)
        {
            float size = Math.Min(44, side * 0.42f);
            While(GenericSlotFlags.VisibleFlags.Empty, Icon(slot, sign).Named("Empty").Place(Align.MiddleCenter, 0, 0, size, size)).Color = Skin.Line;
        }
        var filled = While(GenericSlotFlags.VisibleFlags.NonEmpty, Clear(slot, "Filled").Hidden());
        if (side < 120) While(GenericSlotFlags.VisibleFlags.Locked, Icon(slot, Sign.Lock).Place(Align.LowerRight, -6, 6, 22, 22).Hidden()).Color = Skin.Slate;
        else Icon(While(GenericSlotFlags.VisibleFlags.Locked, Plated(Make<Image>(slot, "Locked"), Plate.Dark_Light).Cover(6, 6, 6, 10).Hidden()), Sign.Lock).Place(Align.MiddleCenter, 0, 0, 34, 34);
        Ground.SetInner(slot, filled);
        return slot;
    }

    /// <summary>Shows a part of a slot only in some states.</summary>
    private static T While<T>(GenericSlotFlags.VisibleFlags state, T part) where T : Component
    {
        part.GameObject.Add<GenericSlotFlags>().Flags = state;
        return part;
    }

    /// <summary>Tabs, and below them a page for each, of which the chosen one shows.</summary>
    public static ColumnLayout[] Pages(EngineObject parent, params string[] names)
    {
        var tabs = Tabs(parent, names);
        var pages = Make<TabGroup>(parent, "Pages").Grow(1, 1);
        pages.Tabs = tabs;
        return [.. names.Select(name => Column(Clear(pages, name), Gap, new Padding()))];
    }

    /// <summary>The template of a short note, which stands above what was tapped until the next tap.</summary>
    public static Tooltip Tooltip(EngineObject on)
    {
        var tooltip = Clear(on, "Tooltip").Hidden().GameObject.Add<Tooltip>();
        tooltip.GameObject.Add<Canvas>().SortingOrder = 800;
        var plate = Panel(tooltip, Plate.Title, 12).Place(Align.LowerCenter, 0, 0, 240, 48);
        (tooltip.Body, tooltip.CloseOnPress, tooltip.DestroyDelay) = ((RectTransform)plate.Transform, true, 0);
        tooltip.TooltipText = Text(plate, "", TextLook.Strong, Align.MiddleCenter);
        return tooltip;
    }

    /// <summary>Pages side by side that never end, with a dot for each.</summary>
    public static ScrollItemCentering Carousel<T>(EngineObject parent, Vector2 page, out T template) where T : ContentNode
    {
        var carousel = Fill(Image(parent, Color.Clear).Named("Carousel").Size(height: page.Y + 24)).GameObject.Add<ScrollItemCentering>();
        carousel.ViewArea = (RectTransform)Make<ClipArea>(carousel, "View").Cover(52, 0, 52, 24).Transform; // the arrows stand beside it
        var content = carousel.Content = Make<RectTransform>(carousel.ViewArea, "Content").Place(Align.UpperLeft, 0, 0, 0, page.Y);
        var grid = carousel.NodeLayoutGroup = content.GameObject.Add<GridLayout>();
        grid.Constraint = GridConstraint.Rows;
        grid.ConstraintCount = 1;
        grid.CellSize = page;
        grid.Spacing = new(Gap, 0);
        grid.Padding = new Padding(Gap / 2, Gap / 2, 0, 0); // a page rests in the middle together with its gap
        content.GameObject.Add<SizeFitter>().Horizontal = FitMode.Preferred;

        var dots = Line(carousel, 6, Align.MiddleCenter).Named("Dots").Place(Align.LowerCenter, 0, 0, 200, 18);
        (carousel.PageIconParent, carousel.BasePageIcon) = (dots.GameObject, PageDot(dots).GameObject);
        carousel.BaseNode = template = Panel(carousel.ViewArea, Plate.Row).Named("Page").Hidden().GameObject.Add<T>();
        float middle = 12; // of the pages, above the dots
        Button(carousel, "", icon: Sign.Back).Named("PreviousPage").Click(carousel.OnLeftButtonClick).Place(Align.MiddleLeft, 0, middle, 44, 44);
        Button(carousel, "", icon: Sign.Next).Named("NextPage").Click(carousel.OnRightButtonClick).Place(Align.MiddleRight, 0, middle, 44, 44);
        return carousel;
    }

    /// <summary>Stands for one of several pages, and is full while that one is open.</summary>
    public static Toggle PageDot(EngineObject dots)
    {
        var dot = Icon(dots, Emblem.Pip_Empty, 16).GameObject.Add<Toggle>();
        (dot.Look, dot.Interactable, dot.Mark) = (ControlLook.None, false, Icon(dot, Emblem.Pip).Cover());
        return dot;
    }

    /// <summary>An area in which a stick appears wherever the player presses.</summary>
    public static Quest_MoveUnit Stick(EngineObject parent)
    {
        var area = Plated(Make<Image>(parent, "Stick"), Plate.Inset).Grow(1, 1);
        var stick = area.GameObject.Add<Quest_MoveUnit>();
        var rim = Sliced(Image(area), "dark_light").Named("Rim").Place(Align.MiddleCenter, 0, 0, 110, 110);
        var knob = Sliced(Image(rim), "small_yolk").Named("Knob").Place(Align.MiddleCenter, 0, 0, 44, 44);
        stick.VirtualStick = stick.VirtualStickBG = (RectTransform)rim.Transform;
        (stick.TouchArea, stick.VirtualStickFG) = ((RectTransform)area.Transform, (RectTransform)knob.Transform);
        return stick;
    }

    private static T Caption<T>(EngineObject parent, float width) where T : PulldownControl
    {
        var caption = Plated(Make<Image>(parent, "Pulldown"), Plate.Row).Size(width, 46).GameObject.Add<T>();
        caption.Look = ControlLook.None;
        caption.SelectionText = Text(caption, "", TextLook.Strong).Cover(14, 0, 40, 0);
        Icon(caption, Sign.Down).Place(Align.MiddleRight, -12, 0, 20, 20);
        return caption;
    }

    // A tap beside the choices means only that, and nothing that lies there.
    private static void ClosesBeside(Component menu, PulldownControl pulldown) =>
        TapArea(menu).Named("Beside").Place(Align.MiddleCenter, 0, 0, 4000, 4000).Click(pulldown.ClosePulldown, true);

    private static T Choice<T>(EngineObject menu) where T : PulldownItem
    {
        var item = Fill(Image(menu, Color.Clear).Named("Choice").Size(height: ChoiceHeight - 2)).GameObject.Add<T>();
        item.Text = Text(item, "", TextLook.Strong).Cover(10, 0, 30, 0);
        return item;
    }

    /// <summary>Lets a menu lie over whatever comes after it on the screen.</summary>
    internal static T Floating<T>(T menu) where T : Component
    {
        var canvas = menu.GameObject.Add<Canvas>();
        (canvas.OverrideSorting, canvas.SortingOrder) = (true, 700);
        menu.GameObject.Add<Raycaster>();
        return menu;
    }
}
