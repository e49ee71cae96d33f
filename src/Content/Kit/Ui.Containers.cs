namespace Content.Kit;

public enum WindowSize
{
    Small,
    Medium,
    Large,
}

public static partial class Ui
{
    /// <summary>How wide the content of a window can be.</summary>
    public const float MediumBody = 700, LargeBody = 1040;

    private const int Gap = 12;

    /// <summary>
    /// A framed window over a shade, as tall as what is in it. Components that open and close it get their motion.
    /// </summary>
    public static T Window<T>(string name, WindowSize size = WindowSize.Medium) where T : Component
    {
        var window = Window(name, size);
        var owner = window as T ?? window.GameObject.Add<T>();
        return owner is WindowController or UIWindow ? owner.Plays(Motions.Window(owner), always: true) : owner;
    }

    public static RectTransform Window(string name, WindowSize size = WindowSize.Medium)
    {
        var top = MakeRect(name);
        Stretch(top);
        top.GameObject.Add<CanvasGroup>();
        top.GameObject.Add<SoundTrigger>();
        Image(top, Skin.Shade).Named("Shade").Cover();
        var (frame, body) = Frame(top);
        var (width, height) = size switch { WindowSize.Small => (560, 340), WindowSize.Large => (1100, 640), _ => (760, 602) };
        frame.Place(Align.MiddleCenter, 0, -6, width, height);
        Ground.SetInner(top, body);
        return top;
    }

    /// <summary>A window's frame without the window: as tall as what its body holds.</summary>
    public static (Image Frame, RectTransform Body) Frame(Component top, float gap = Gap)
    {
        var frame = Plated(Make<Image>(top, "Frame"), Plate.Window);
        var body = Make<RectTransform>(frame, "Body").Cover(30, 44, 30, 30);
        Column(body, gap, new Padding());
        frame.GameObject.Add<ContentHeight>().Body = body;
        Ground.SetDark(body, false);
        return (frame, body);
    }

    /// <summary>A window that opens by itself and closes by the flag "close", as messages and questions do.</summary>
    public static T Dialog<T>(string name, WindowSize size = WindowSize.Small) where T : Component
    {
        var dialog = Window<T>(name, size).Plays(Motions.Dialog(), always: true);
        if (dialog is UIDialog) dialog.GameObject.Add<UIWindow>();
        return dialog;
    }

    /// <summary>A screen of its own, on the tiled wall: header above, content in a row below.</summary>
    public static T Screen<T>(string name) where T : Component
    {
        var screen = Screen(name);
        return screen as T ?? screen.GameObject.Add<T>();
    }

    public static RectTransform Screen(string name)
    {
        var top = MakeRect(name);
        Stretch(top);
        top.GameObject.Add<CanvasGroup>();
        Image(top, Skin.Piece("wall")).Named("Wall").Cover().RaycastTarget = true; // or a room behind it hears what is clicked beside the buttons
        var body = Make<RectTransform>(top, "Body").Cover(24, 98, 24, 30);
        SideBySide(body, 24, new Padding(), Align.UpperLeft);
        Ground.SetDark(top, true);
        Ground.SetInner(top, body);
        return top;
    }

    /// <summary>The title on the upper edge of a window, with a button that closes it; or a screen's, with the way back.</summary>
    /// <param name="close">The event that the button raises, for graphs elsewhere.</param>
    /// <param name="exit">Or the exit by which it leaves this template, such as "Closed".</param>
    public static Label Header(Component of, string title = "", string close = "", string exit = "")
    {
        var top = of.Transform;
        if (exit.Length > 0)
        {
            close = $"{top.GameObject.Name.ToUpperInvariant()}_{exit.ToUpperInvariant()}";
            top.Event(close).Link(top.Exit(exit));
        }
        if (top.Find("Frame") is not { } frame)
        {
            var back = Button(top, "", ButtonKind.Plain, icon: Sign.Back).Named("Back").GoesBack();
            back.Transform.SetParent(top, false);
            back.Place(Align.UpperLeft, 24, -14, 58, 46).ClickSound = (int)SystemSound.ECue.Cancel;
            if (close.Length > 0) back.Click(close);
            var name = Text(top, title, TextLook.Title).Named("Title");
            name.Transform.SetParent(top, false);
            return name.Place(Align.UpperLeft, 102, -14, 700, 46);
        }
        var plate = Plated(Make<Image>(frame, "Title"), Plate.Title);
        plate.Place(Align.UpperCenter, 0, 20, Math.Min(420, ((RectTransform)frame).SizeDelta.X - 180), 50);
        if (close.Length > 0)
        {
            var x = Button(frame, "", ButtonKind.Plain, icon: Sign.X).Named("Close").Click(close).GoesBack();
            x.Place(Align.UpperRight, 8, 18, 48, 46).ClickSound = (int)SystemSound.ECue.Cancel;
        }
        var label = Text(plate, title, TextLook.Name, Align.MiddleCenter);
        plate.GameObject.Add<TitlePlate>().Title = label;
        return label.Cover(16, 0, 16, 2);
    }

    /// <summary>A plate with a column of content.</summary>
    public static Image Panel(EngineObject parent, Plate plate = Plate.Card, int padding = 16, float gap = Gap)
    {
        var panel = Plated(Make<Image>(parent, "Panel"), plate);
        Column(panel, gap, new Padding(padding));
        return panel.Transform.Parent?.GameObject.Get<RowLayout>() is null ? panel.Grow() : panel.Share();
    }

    /// <summary>A plate for what somebody says who stands to its left.</summary>
    public static Image Bubble(EngineObject parent)
    {
        var bubble = Panel(parent, Plate.Card, 18, 2).Named("Bubble");
        bubble.Sprite = Skin.Piece("bubble");
        Image(bubble, Skin.Piece("bubble_tail")).Named("Tail").Place(Align.LowerLeft, -21, 22, 24, 24);
        return bubble;
    }

    /// <summary>One of the crew with a word to say, for a page that holds little else.</summary>
    public static RowLayout Speaker(EngineObject parent, string who, string words)
    {
        var talk = Line(parent, 20);
        Picture(talk, Ref.To<Texture2D>("UnitImages/" + who)).Size(142, 160);
        Text(Bubble(talk).Size(height: 100), words).Grow(1, 1);
        return talk;
    }

    /// <summary>Things side by side, in the middle of their line.</summary>
    public static RowLayout Line(EngineObject parent, float gap = Gap, Align align = Align.MiddleLeft)
    {
        var line = Fill(Make<RectTransform>(parent, "Line"));
        line.GameObject.Get<LayoutElement>()?.FlexibleHeight = 0; // only what it holds is tall
        return SideBySide(line, gap, new Padding(), align);
    }

    /// <summary>Columns that share the width.</summary>
    public static ColumnLayout[] Columns(EngineObject parent, params float[] shares)
    {
        var line = Line(parent, 24, Align.UpperLeft).Grow(1, 1);
        return [.. shares.Select(share => Column(Make<RectTransform>(line, "Column").Share(share), Gap, new Padding()))];
    }

    /// <summary>The last line of a window, for its buttons.</summary>
    public static RowLayout Footer(EngineObject of, Align align = Align.MiddleCenter)
    {
        var footer = Line(of, 24, align).Named("Footer");
        footer.Padding = new Padding(0, 0, 6, 8);
        return footer;
    }

    /// <summary>Lies over the whole of its parent and shows nothing itself, so that what is in it can come and go together.</summary>
    public static RectTransform Clear(EngineObject parent, string name) => Make<RectTransform>(parent, name).Cover();

    /// <summary>Room that pushes its neighbours apart.</summary>
    public static RectTransform Space(EngineObject parent) => Make<RectTransform>(parent, "Space").Grow(1, 1);

    private static Image Plated(Image image, Plate plate)
    {
        if (plate == Plate.None)
        {
            image.Enabled = false;
            return image;
        }
        (image.Sprite, image.Kind) = (Skin.Of(plate), ImageKind.Sliced);
        Ground.SetDark(image, Skin.IsDark(plate));
        if (plate == Plate.Title) Ground.SetVivid(image);
        return image;
    }
}
