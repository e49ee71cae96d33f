namespace Content.Kit;

/// <summary>Shows the vocabulary's parts by themselves.</summary>
internal static partial class Gallery
{
    [Tree("Gallery/Kit")]
    private static GameObject Kit()
    {
        var screen = Ui.Screen("Kit");
        Ui.Header(screen, "Kit");
        var columns = Ui.Columns(screen, 1.2f, 1);
        Buttons(columns[0]);
        Plates(columns[0]);
        Gauges(columns[0]);
        Telling(columns[0]);
        var card = Ui.Panel(columns[1]);
        Ui.Text(card, "Signs", TextLook.Heading);
        var signs = Enum.GetValues<Sign>();
        for (int i = 0; i < signs.Length; i += 10)
        {
            var line = Ui.Line(card, 22);
            foreach (var sign in signs.Skip(i).Take(10)) Ui.Icon(line, sign, 30);
        }
        var emblems = Ui.Line(card, 10);
        foreach (var emblem in Enum.GetValues<Emblem>()) Ui.Icon(emblems, emblem, 28);
        Controls(columns[1]);
        return screen.GameObject;
    }

    /// <summary>The parts that show the game's own values.</summary>
    [Tree("Gallery/Values")]
    private static GameObject GameValues()
    {
        var window = Ui.Window("Values", WindowSize.Large);
        Ui.Header(window, "Values");
        var columns = Ui.Columns(window, 1, 1);
        Ui.Preview(Ui.Panel(columns[0], Plate.Inset).Grow(1, 1)).UnitID = "UN_V2_RENN";
        Ui.Value(columns[1], ParameterTypes.GLOBAL_PLAYER_NAME, TextLook.Title);
        Ui.Value(columns[1], ParameterTypes.GLOBAL_PLAYER_GOLD, TextLook.Number);
        return window.GameObject;
    }

    private static void Buttons(EngineObject parent)
    {
        var kinds = Ui.Line(parent, 14);
        foreach (var kind in Enum.GetValues<ButtonKind>()) Ui.Button(kinds, kind.ToString(), kind).Size(width: 124);
        var sizes = Ui.Line(parent, 14);
        Ui.Button(sizes, "Set out", ButtonKind.Yolk, ButtonSize.Main, Sign.Next);
        Ui.Button(sizes, "Off", ButtonKind.Yolk).Interactable = false;
        Ui.Button(sizes, "Off", ButtonKind.Cobalt).Interactable = false;
        Ui.Button(sizes, "Small", size: ButtonSize.Small);
        Ui.Badge(Ui.Button(sizes, "", icon: Sign.Mail), "3");
        Ui.Tabs(parent, "Normal", "Elite", "Extra");
    }

    private static void Plates(EngineObject parent)
    {
        foreach (var plates in new[] { new[] { Plate.Card, Plate.Row, Plate.Title }, [Plate.Inset, Plate.Row_Chosen, Plate.Dark] })
        {
            var line = Ui.Line(parent, 18);
            foreach (var plate in plates)
                Ui.Text(Ui.Panel(line, plate).Size(height: 56), plate.ToString().Replace('_', ' '), align: Align.MiddleCenter);
        }
    }

    private static void Gauges(EngineObject parent)
    {
        var thick = Ui.Line(parent, 14);
        Ui.Gauge(thick, GaugeKind.Health, 0.8f).Grow();
        Ui.Gauge(thick, GaugeKind.Half, 0.42f).Grow();
        Ui.Gauge(thick, GaugeKind.Low, 0.2f).Grow();
        var thin = Ui.Line(parent, 14);
        Ui.Gauge(thin, GaugeKind.Jewel, 0.6f, 5, thin: true).Grow();
        Ui.Gauge(thin, GaugeKind.Experience, 0.55f, 5, thin: true).Grow();
    }

    private static void Controls(EngineObject parent)
    {
        var card = Ui.Panel(parent);
        Ui.Toggle(card, "Skip the long walk", true);
        Ui.Slider(card).Value = 0.4f;
        var line = Ui.Line(card);
        Ui.Field(line, "Your name", 12).Grow();
        Ui.Counter(line);
    }
}
