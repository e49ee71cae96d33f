namespace Content.Kit;

public static partial class Ui
{
    /// <summary>Nothing to press is smaller, unless it has words on it.</summary>
    private const int SmallestTarget = 42;

    /// <summary>A tile to press. <see cref="Suffixes.Click{T}(T, string)"/> says what happens then.</summary>
    /// <param name="others">Signs that code may show in place of the icon, which is an <see cref="ImageArray"/> then.</param>
    public static VIDA_Button Button(
        EngineObject parent, string text, ButtonKind kind = ButtonKind.Plain, ButtonSize size = ButtonSize.Normal, Sign? icon = null, Sign[]? others = null) =>
        Button<VIDA_Button>(parent, text, kind, size, icon, others);

    public static T Button<T>(
        EngineObject parent, string text, ButtonKind kind = ButtonKind.Plain, ButtonSize size = ButtonSize.Normal, Sign? icon = null, Sign[]? others = null)
        where T : Selectable
    {
        var image = Make<Image>(parent, "Button");
        var button = image.GameObject.Add<T>();
        Skin.Dress(button, image, kind, size);
        if (button is VIDA_Button sounding) sounding.ClickSound = Skin.SoundOf(kind);
        Ground.SetDark(image, Skin.IsDark(kind));
        var (height, letters, padding) = size switch
        {
            ButtonSize.Main => (74, 30, 28),
            ButtonSize.Small => (34, 18, 10),
            _ => (52, 22, 20),
        };
        bool signOnly = text.Length == 0 && icon is not null;
        if (signOnly) height = Math.Max(height, SmallestTarget);
        var face = Make<RectTransform>(button, "Face");
        var around = SideBySide(button, 0, new Padding());
        around.ExpandWidth = around.ExpandHeight = true; // the tile is as wide as its text wants
        SideBySide(face, 10, new Padding(signOnly ? 0 : padding, 0), Align.MiddleCenter);
        if (icon is { } sign)
        {
            var picture = others is { Length: > 0 } ? Icon<ImageArray>(face, sign, letters) : Icon(face, sign, letters);
            if (picture is ImageArray choice) choice.Images = [.. others!.Prepend(sign).Select(Skin.Of)];
            if (!Skin.IsDark(kind)) picture.Color = signOnly ? Skin.Cobalt : Skin.Ink;
        }
        if (!signOnly)
        {
            var label = Text(face, text, TextLook.Heading, Align.MiddleCenter);
            (label.Size, label.Wrap) = (letters, false);
            if (image.Transform.Parent!.Get<RowLayout>() is { } row) label.Row = row.Transform;
            if (icon == Sign.Next) label.Transform.SiblingIndex = 0; // it points onwards
        }
        button.Face = face;
        Ground.SetInner(button, face);
        var element = image.GameObject.Add<LayoutElement>();
        element.PreferredHeight = element.MinHeight = height;
        element.FlexibleWidth = element.FlexibleHeight = 0;
        element.MinWidth = signOnly ? height : size == ButtonSize.Small ? 80 : 130;
        return button;
    }

    /// <summary>One of several that exclude each other: a quiet plate, and a blue one with the same text while it is on. Yellow is the next step's alone.</summary>
    public static Toggle TabButton(EngineObject parent, string text, ToggleGroup group, bool isOn = false)
    {
        bool dark = Ground.IsDark((Component)Ground.InnerOf(parent));
        var plate = Plated(Make<Image>(parent, "Tab"), dark ? Plate.Dark_Light : Plate.Inset).Size(height: 44).Grow();
        var toggle = plate.GameObject.Add<VIDA_ToggleButtonObject>();
        toggle.ClickSound = (int)SystemSound.ECue.Select;
        var caption = Text(toggle, text, TextLook.Heading, Align.MiddleCenter).Named("off").Cover();
        caption.Color = dark ? Color.White : Skin.Ink2;
        var bright = Sliced(Image(toggle), "button_cobalt").Named("on").Cover();
        Ground.SetDark(bright, true);
        caption.Row = Text(bright, text, TextLook.Heading, Align.MiddleCenter).Cover().Row = plate.Transform.Parent;
        (toggle.Group, toggle.Mark, toggle.IsOn) = (group, bright, isOn);
        return toggle;
    }

    /// <summary>A line of tabs; the first is on.</summary>
    public static Toggle[] Tabs(EngineObject parent, params string[] texts)
    {
        var line = Line(parent).Named("Tabs");
        var group = line.GameObject.Add<ToggleGroup>();
        return [.. texts.Select((text, i) => TabButton(line, text, group, i == 0))];
    }

    /// <summary>Tabs in several lines, which share a width.</summary>
    public static Toggle[] Tabs(EngineObject parent, int columns, float width, params string[] texts)
    {
        const float gap = 8;
        var grid = Make<RectTransform>(parent, "Tabs").Grow().GameObject.Add<GridLayout>();
        grid.Constraint = GridConstraint.Columns;
        grid.ConstraintCount = columns;
        grid.CellSize = new((width + gap) / columns - gap, 46);
        grid.Spacing = new(gap);
        var group = grid.GameObject.Add<ToggleGroup>();
        return [.. texts.Select((text, i) => TabButton(grid, text, group, i == 0))];
    }

    /// <summary>A line whose tabs code makes, by their keys. Each raises the event when it is clicked.</summary>
    public static TabMaker Tabs(EngineObject parent, string click, params (string Key, string Text)[] tabs)
    {
        var line = Line(parent).Named("Tabs");
        var maker = line.GameObject.Add<TabMaker>();
        maker.m_Elements = [.. tabs.Select(static (tab, i) => new TabMaker.Element { key = tab.Key, text = tab.Text, value = i })];
        (maker.m_SpriteOff, maker.m_SpriteOn) = (Skin.Of(Plate.Inset), Skin.Of(Plate.Row_Chosen));

        var tab = Image(line, Color.Clear).Named("Tab").Size(height: 44).Grow();
        var values = maker.m_TabNode = tab.GameObject.Add<SerializeValueBehaviour>();
        Ground.SetDark(tab, false);
        Sliced(Image(tab), "inset").Named("off").Cover().Key("off");
        var toggle = tab.GameObject.Add<VIDA_ToggleButtonObject>();
        (toggle.Look, toggle.Group, toggle.ClickSound) = (ControlLook.None, line.GameObject.Add<ToggleGroup>(), (int)SystemSound.ECue.Select);
        toggle.Mark = Sliced(Image(tab), "row_chosen").Named("on").Cover().Key("on");
        var face = Line(tab, 6, Align.MiddleCenter).Cover();
        Image(face).Named("icon").Size(24, 24).Key("icon");
        Text(face, "", TextLook.Heading).Named("text").Key("text").Wrap = false;
        if (click != "") toggle.Click(click);
        values.Hidden();
        return maker;
    }

    /// <summary>A box to tick, with a text beside it.</summary>
    public static VIDA_ToggleButtonObject Toggle(EngineObject parent, string text, bool isOn = false)
    {
        var line = Line(parent).Named("Toggle");
        var box = Plated(Make<Image>(line, "Box"), Plate.Row).Size(36, 36);
        var toggle = box.GameObject.Add<VIDA_ToggleButtonObject>();
        toggle.ClickSound = (int)SystemSound.ECue.Select;
        var tick = Icon(box, Sign.Check, 24).Place(Align.MiddleCenter, 0, 0, 24, 24);
        (toggle.Mark, toggle.IsOn) = (tick, isOn);
        Text(line, text).Grow().GameObject.Add<Caption>().Of = toggle;
        return toggle;
    }

    public static Slider Slider(EngineObject parent, float min = 0, float max = 1, bool whole = false)
    {
        var range = Plated(Make<Image>(parent, "Slider"), Plate.Inset).Size(height: 22);
        range.Color = Skin.Line; // it would vanish on a plate of its own kind
        var slider = range.GameObject.Add<Slider>();
        range.GameObject.Add<SliderSound>();
        var glaze = Image(Make<RectTransform>(range, "Filled").Cover(6, 6, 6, 6), Skin.Piece("gauge_experience")).Named("Fill").Cover();
        slider.FillRect = (RectTransform)glaze.Transform;
        var area = Make<RectTransform>(range, "Area").Cover(16, 0, 16, 0);
        var handle = Sliced(Image(area), "small_yolk").Named("Handle");
        var place = (RectTransform)handle.Transform;
        (place.AnchorMin, place.AnchorMax, place.SizeDelta) = (new(0, 0.5f), new(0, 0.5f), new(32, 32));
        (slider.Look, slider.HandleRect) = (ControlLook.None, place);
        (slider.Min, slider.Max, slider.WholeSteps) = (min, max, whole);
        return Fill(slider);
    }

    /// <summary>A number with a button on each side.</summary>
    public static (VIDA_Button Minus, Label Number, VIDA_Button Plus) Counter(EngineObject parent, string number = "1")
    {
        var line = Line(parent, 4).Named("Counter").Size(width: 132);
        var minus = Small("–");
        var label = Text(line, number, TextLook.Heading, Align.MiddleCenter).Grow();
        return (minus, label, Small("+"));

        VIDA_Button Small(string sign)
        {
            var button = Button(line, sign, size: ButtonSize.Small).Size(42, 40);
            button.Face!.GameObject.Get<RowLayout>()!.Padding = new Padding();
            button.InChildren<Label>()!.Size = 26;
            return button;
        }
    }

    /// <summary>A place to type in.</summary>
    public static VIDA_InputField Field(EngineObject parent, string hint = "", int limit = 0, bool multiLine = false) =>
        Field<VIDA_InputField>(parent, hint, limit, multiLine);

    public static T Field<T>(EngineObject parent, string hint = "", int limit = 0, bool multiLine = false) where T : InputField
    {
        var plate = Plated(Make<Image>(parent, "Field"), Plate.Inset).Size(height: multiLine ? 120 : 46);
        var field = plate.GameObject.Add<T>();
        var align = multiLine ? Align.UpperLeft : Align.MiddleLeft;
        (field.Look, field.CharacterLimit, field.MultiLine) = (ControlLook.None, limit, multiLine);
        field.Placeholder = Text(field, hint, TextLook.Secondary, align).Named("Hint").Cover(14, 6, 14, 6);
        field.Label = Text(field, "", TextLook.Body, align).Cover(14, 6, 14, 6);
        field.Label.Wrap = multiLine;
        return Fill(field);
    }

    /// <summary>Takes taps over the whole of its parent and shows nothing.</summary>
    public static VIDA_Button TapArea(EngineObject parent)
    {
        var area = Image(parent, Color.Clear).Named("TapArea").Cover();
        var button = area.GameObject.Add<VIDA_Button>();
        button.Look = ControlLook.None;
        return button;
    }

    /// <summary>Has a plate answer to the mouse with all that lies on it.</summary>
    private static VIDA_Button Lit(VIDA_Button button)
    {
        const float onLight = 0.1f, onDark = 0.9f; // a plate shines in its own colour
        (button.Look, button.Sink, button.Glow) = (ControlLook.Light, 2, Ground.IsDark(button) && !Ground.IsVivid(button) ? onDark : onLight);
        button.ClickSound = (int)SystemSound.ECue.Select;
        return button;
    }

    /// <summary>Makes a plate one thing to press, with all that lies on it by now.</summary>
    public static VIDA_Button Press(Component plate)
    {
        foreach (var graphic in plate.GameObject.AllInChildren<Graphic>(inactive: true)) graphic.RaycastTarget = graphic.GameObject == plate.GameObject;
        return Lit(plate.GameObject.Add<VIDA_Button>());
    }
}
