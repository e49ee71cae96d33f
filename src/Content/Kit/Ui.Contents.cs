using System.Text.RegularExpressions;

namespace Content.Kit;

public static partial class Ui
{
    /// <summary>A text. One that is a key ("sys.CMD_OK") shows the words behind it.</summary>
    public static Label Text(EngineObject parent, string text = "", TextLook look = TextLook.Body, Align align = Align.MiddleLeft) =>
        IsKey(text) ? Text<LText>(parent, text, look, align) : Text<Label>(parent, text, look, align);

    /// <summary>The same as one of the game's own kinds of text.</summary>
    public static T Text<T>(EngineObject parent, string text = "", TextLook look = TextLook.Body, Align align = Align.MiddleLeft)
        where T : Label
    {
        var label = Make<T>(parent, "Text");
        Skin.Dress(label, look, Ground.IsDark(label));
        (label.Text, label.Align, label.RaycastTarget) = (text, align, label is LinkLabel);
        return Fill(label);
    }

    /// <summary>
    /// Names differ, and other languages are longer: a text gets smaller before it touches an edge or its neighbour. One that may end
    /// early (<see cref="Label.Truncate"/>) does so only where it can be pressed.
    /// </summary>
    internal static void LetShrink(Label label)
    {
        const int smallest = 12, edge = 6;
        if (label.BestFit || label.Size <= smallest || label.Get<SizeFitter>() is not null || label.InParents<InputField>(inactive: true) is not null) return;
        bool hasPlace = label.Get<LayoutElement>() is { IgnoreLayout: true };
        if (hasPlace ? !IsWide((RectTransform)label.Transform) : label.Truncate && label.InParents<Selectable>(inactive: true) is null) return;
        (label.MinSize, label.Shrinks, label.Margin) = (Math.Max(smallest, label.Size * 7 / 10), true, hasPlace ? edge : 0);

        // What runs through its frame has a place without any width.
        static bool IsWide(RectTransform place) => place.AnchorMin.X != place.AnchorMax.X || place.SizeDelta.X > 0;
    }

    /// <summary>A text that shows a value of the game, such as the name of the item that its row is bound to.</summary>
    public static Label Value(
        EngineObject parent, ParameterTypes value, TextLook look = TextLook.Body, Align align = Align.MiddleLeft, int index = 0) =>
        Text(parent, "", look, align).Named("Value").Shows(value, index);

    /// <summary>A picture that shows a value of the game, such as an item's icon.</summary>
    public static RawImage Icon(EngineObject parent, ParameterTypes value, float size = 62, int index = 0) =>
        Picture(parent).Named("Icon").Size(size, size).Shows(value, index);

    public static Image Icon(EngineObject parent, Sign sign, float size = 24) => Icon<Image>(parent, sign, size);

    public static T Icon<T>(EngineObject parent, Sign sign, float size = 24) where T : Image
    {
        var icon = Image<T>(parent, Skin.Of(sign)).Size(size, size);
        icon.Color = Ground.IsDark(icon) ? Color.White : Skin.Cobalt;
        return icon.Named("Icon");
    }

    public static Image Icon(EngineObject parent, Emblem emblem, float size = 28) =>
        Image(parent, Skin.Of(emblem)).Size(size, size).Named("Icon");

    /// <summary>A picture of a file, or one that code will choose.</summary>
    public static Image Image(EngineObject parent, Sprite? sprite = null) => Image<Image>(parent, sprite);

    public static T Image<T>(EngineObject parent, Sprite? sprite = null) where T : Image
    {
        var image = Make<T>(parent, "Image");
        (image.Sprite, image.RaycastTarget) = (sprite, false);
        return image;
    }

    /// <summary>A plain coloured rectangle, which takes touches so that they don't pass.</summary>
    public static Image Image(EngineObject parent, Color color)
    {
        var image = Make<Image>(parent, "Image");
        image.Color = color;
        return image;
    }

    /// <summary>A texture as it is, such as a drawn scene.</summary>
    public static RawImage Picture(EngineObject parent, Texture? texture = null)
    {
        var picture = Make<RawImage>(parent, "Picture");
        (picture.Texture, picture.RaycastTarget) = (texture, false);
        return picture;
    }

    /// <summary>A bar that fills; the slider's value moves it.</summary>
    public static Slider Gauge(EngineObject parent, GaugeKind kind = GaugeKind.Health, float value = 1, int parts = 10, bool thin = false)
    {
        var (track, area) = Track(parent, parts, thin);
        var glaze = Image(area, Skin.Piece("gauge_" + kind.ToString().ToLowerInvariant())).Named("Fill");
        Stretch((RectTransform)glaze.Transform);
        var slider = track.GameObject.Add<Slider>();
        (slider.Look, slider.Interactable) = (ControlLook.None, false);
        slider.FillRect = (RectTransform)glaze.Transform;
        slider.Value = value;
        return Fill(slider);
    }

    /// <summary>A bar of health that also shows, in further colours, what would be lost or gained.</summary>
    /// <param name="most">Shows how much of the maximum is left.</param>
    public static GradientGauge HealthGauge(EngineObject parent, out GradientGauge most, int parts = 10, bool thin = false)
    {
        var (_, area) = Track(parent, parts, thin);
        Image(area, Skin.Ink).Cover().RaycastTarget = false;
        most = Image<GradientGauge>(area, Skin.Piece("gauge_plain")).Named("Most").Cover();
        most.Color = Color.FromRgb(0x4A5688);
        return Image<GradientGauge>(area, Skin.Piece("gauge_plain")).Named("Fill").Cover();
    }

    /// <summary>A red number or sign on a corner: something waits there to be taken, answered or read. Nothing else is red.</summary>
    public static Label Badge(EngineObject on, string text = "!")
    {
        var plate = Sliced(Image(on).Named("Badge"), "badge");
        plate.Place(Align.UpperRight, 9, 9, 26, 26);
        Ground.SetDark(plate, true);
        var label = Text(plate, text, TextLook.Number, Align.MiddleCenter);
        label.Size = 16;
        return label.Cover();
    }

    /// <summary>The same for code that knows when something waits, hidden until then.</summary>
    public static GameObject Waits(EngineObject on) => Badge(on).Transform.Parent!.Hidden().GameObject;

    /// <summary>The same on a tab, while that is closed: once it is open, the player sees what waits.</summary>
    public static GameObject Waits(Toggle tab) => Waits(WhileClosed(tab));

    /// <summary>A place on the tab for a sign that shows only while the tab is closed.</summary>
    public static EngineObject WhileClosed(Toggle tab)
    {
        var closed = Make<RectTransform>(tab, "Closed").Cover();
        (((VIDA_ToggleButtonObject)tab).m_EnableIfOFF, closed.GameObject.Active) = (closed.GameObject, !tab.IsOn);
        return closed;
    }

    /// <summary>The same while a value of the game says so.</summary>
    public static void Waits(EngineObject on, ParameterTypes when) => Badge(on).Transform.Parent!.Shows(when);

    /// <summary>A present in place of the number, where the thing lies behind the next door.</summary>
    public static GameObject WaitsInside(EngineObject on)
    {
        var plate = Image(on, Skin.Piece("badge")).Named("Badge").Place(Align.UpperRight, 7, 7, 24, 24).Hidden();
        Icon(plate, Sign.Gift, 14).Place(Align.MiddleCenter, 0, 0, 14, 14).Color = Color.White;
        return plate.GameObject;
    }

    /// <summary>A small blue dot: there is something new to see, which can be left alone. Hidden until code shows it.</summary>
    public static GameObject Hints(EngineObject on)
    {
        var dot = Image(on, Skin.Piece("pip_empty")).Named("Hint").Place(Align.UpperRight, 5, 5, 20, 20).Hidden();
        (dot.Color, dot.RaycastTarget) = (Color.FromRgb(0x5C96FF), false);
        return dot.GameObject;
    }

    /// <summary>Says that something can grow, whenever the player likes.</summary>
    public static GameObject Grows(EngineObject on, Sign how = Sign.Up) => Tag(on, Align.UpperRight, 10, 14, look: TagLook.Good, sign: how).Hidden().GameObject;

    /// <summary>Says that the player has it for the first time, or hasn't looked at it yet.</summary>
    public static RowLayout New(EngineObject on, float x = 8, float y = 10) => Tag(on, Align.UpperRight, x, y, "sys.KILN_NEW", TagLook.Yolk);

    /// <summary>Says that a filter is on.</summary>
    public static GameObject IsOn(Button on) => Tag(on, Align.UpperRight, 6, 25, look: TagLook.Yolk, sign: Sign.Check).Hidden().GameObject;

    /// <summary>The same for a tab of filters. It stays within, since a window's title or cross may be close above.</summary>
    public static GameObject IsOn(Toggle tab) => Tag(tab, Align.MiddleRight, -8, 0, look: TagLook.Yolk, sign: Sign.Check).Hidden().GameObject;

    /// <summary>What a filter has left of a list, once that is less than all.</summary>
    /// <param name="empty">What the list says when nothing is there.</param>
    public static FilterNote Filtered(EngineObject parent, Label empty)
    {
        var left = Text(parent, look: TextLook.Secondary).Hidden();
        left.Wrap = false;
        var note = left.GameObject.Add<FilterNote>();
        (note.Empty, note.Nothing, note.FilteredOut) = (empty, empty.Text, "The filter lets nothing through here.");
        return note;
    }

    // The frame lies above what fills the area, and hides its square ends.
    private static (Image Track, RectTransform Area) Track(EngineObject parent, int parts, bool thin)
    {
        int height = thin ? 14 : 22;
        var track = Sliced(Make<Image>(parent, "Gauge"), $"track_{height}").Size(height: height);
        track.RaycastTarget = false;
        var area = Make<RectTransform>(track, "Area").Cover(3, 3, 3, 3);
        var marks = Make<TickMarks>(track, "Marks").Cover(3, 3, 3, 3);
        (marks.Parts, marks.Color, marks.RaycastTarget) = (parts, Skin.Ink with { A = 0.32f }, false);
        Sliced(Image(track).Named("Frame"), $"gauge_{height}").Cover();
        return (track, area);
    }

    private static T Sliced<T>(T image, string piece) where T : Image
    {
        (image.Sprite, image.Kind) = (Skin.Piece(piece), ImageKind.Sliced);
        return image;
    }

    private static bool IsKey(string text) => KeyForm().IsMatch(text);

    [GeneratedRegex(@"^[A-Za-z]\w*\.[A-Z0-9_]+$")]
    private static partial Regex KeyForm();
}
