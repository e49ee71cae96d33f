namespace Content.Kit;

/// <summary>Says how each role looks. Screens name roles and never colours.</summary>
public static class Skin
{
    public static readonly Color Ink = Color.FromRgb(0x1B2350), Ink2 = Color.FromRgb(0x56618C), Cobalt = Color.FromRgb(0x2F56C2);
    public static readonly Color Yolk = Color.FromRgb(0xFFC53D), Slate = Color.FromRgb(0x7A86A6), Copper = Color.FromRgb(0x2A9A74);
    public static readonly Color Iron = Color.FromRgb(0xE2553A), Line = Color.FromRgb(0xB7C5E2), Mist = Color.FromRgb(0xE3EBF8);

    /// <summary>The figures of the first three places.</summary>
    public static readonly Color Medal = Color.FromRgb(0xE09A14);

    /// <summary>Lies between a window and what waits behind it.</summary>
    public static readonly Color Shade = Ink with { A = 0.55f };

    /// <summary>A sign for each element, in the game's order.</summary>
    public static Sprite[] Elements =>
    [
        Of(Emblem.Element_None), Of(Emblem.Element_Fire), Of(Emblem.Element_Water), Of(Emblem.Element_Wind), Of(Emblem.Element_Thunder),
        Of(Emblem.Element_Shine), Of(Emblem.Element_Dark),
    ];

    public static Sprite Piece(string name) => Ref.To<Sprite>("Skin/" + name);
    public static Sprite Of(Plate plate) => Piece(plate.ToString().ToLowerInvariant());
    public static Sprite Of(Emblem emblem) => Piece(emblem.ToString().ToLowerInvariant());
    public static Sprite Of(Sign sign) => Piece("Icons/" + sign.ToString().ToLowerInvariant());

    internal static bool IsDark(Plate plate) => plate is Plate.Dark or Plate.Dark_Light or Plate.Title;

    /// <summary>Whether light letters stand on a button.</summary>
    internal static bool IsDark(ButtonKind kind) => kind is ButtonKind.Cobalt or ButtonKind.Danger or ButtonKind.Good;

    internal static int SoundOf(ButtonKind kind) =>
        (int)(kind is ButtonKind.Yolk or ButtonKind.Good ? SystemSound.ECue.OK : SystemSound.ECue.Tap);

    internal static void Dress(Label label, TextLook look, bool onDark)
    {
        var (font, size, bold) = look switch
        {
            TextLook.Strong => (Fonts.Body, 18, true),
            TextLook.Secondary => (Fonts.Body, 17, false),
            TextLook.Small => (Fonts.Body, 15, false),
            TextLook.Heading => (Fonts.Title, 22, false),
            TextLook.Name => (Fonts.Title, 25, false),
            TextLook.Title => (Fonts.Title, 34, false),
            TextLook.Number => (Fonts.Title, 20, false),
            TextLook.KeyNumber => (Fonts.Title, 50, false),
            _ => (Fonts.Body, 18, false),
        };
        (label.Font, label.Size, label.Bold) = (font, size, bold);
        bool quiet = look is TextLook.Secondary or TextLook.Small;
        label.Color = onDark ? Color.White with { A = quiet ? 0.85f : 1 } : quiet ? Ink2 : Ink;
    }

    /// <summary>Gives a button its tile: the pictures of its states, and how far its face sinks.</summary>
    internal static void Dress(Selectable button, Image image, ButtonKind kind, ButtonSize size)
    {
        (image.Sprite, button.Sprites) = TilesOf(kind, size);
        (image.Kind, button.Look) = (ImageKind.Sliced, ControlLook.Sprite);
        button.Sink = size switch { ButtonSize.Main => 6, ButtonSize.Small => 2, _ => 4 };
        button.FaceOff = IsDark(kind) ? Slate : Color.White with { A = 0.45f };
    }

    internal static (Sprite AtRest, ControlSprites Others) TilesOf(ButtonKind kind, ButtonSize size)
    {
        string shape = size switch { ButtonSize.Main => "main", ButtonSize.Small => "small", _ => "button" };
        string name = $"{shape}_{kind.ToString().ToLowerInvariant()}";
        return (Piece(name), new() { Highlighted = Piece(name + "_hover"), Pressed = Piece(name + "_down"), Disabled = Piece(shape + "_disabled") });
    }
}
