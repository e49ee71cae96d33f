namespace Content.Kit;

/// <summary>Two screens that show how the vocabulary is meant: a window with a list, and a picker with a grid.</summary>
internal static class Pilots
{
    [Tree("Gallery/Window")]
    private static GameObject Stamina()
    {
        var window = Ui.Window("Stamina").Plays(Motions.Dialog());
        Ui.Header(window, "Restore stamina");
        var state = Ui.Line(window);
        Ui.Icon(state, Emblem.Cup, 40);
        Ui.Text(state, "84", TextLook.Name);
        Ui.Text(state, "/ 120", TextLook.Secondary);
        Ui.Space(state);
        Ui.Gauge(state, GaugeKind.Jewel, 0.7f).Size(width: 330);
        Ui.Text(state, "2:41", TextLook.Number);

        var list = Ui.List(window);
        Drink(5, "Pot of mountain tea", "Stamina +60", "×1", Plate.Row_Chosen);
        Drink(3, "Cup of brick tea", "Stamina +30", "×4");
        Drink(2, "Thermos from Bramm", "Stamina +10. Mostly soup.", "×31");
        Drink(6, "Fresh pot", "Fills it to the brim", "×2");
        Drink(1, "Somebody’s tea", "Still warm", "×1");

        var footer = Ui.Footer(window);
        Ui.Button(footer, "Cancel").Size(210, 64);
        Ui.Space(footer);
        Ui.Button(footer, "Use 1", ButtonKind.Yolk, ButtonSize.Main).Size(284, 70);
        return window.GameObject;

        void Drink(int rarity, string name, string effect, string amount, Plate plate = Plate.Row)
        {
            var row = Ui.Row<Image>(list);
            row.Sprite = Skin.Of(plate);
            Parts.ItemTile(row, Emblem.Cup, rarity);
            var texts = Ui.Stack(row);
            Ui.Text(texts, name, TextLook.Heading);
            Ui.Text(texts, effect, TextLook.Secondary);
            if (plate == Plate.Row) Ui.Text(row, amount, TextLook.Number);
            else Ui.Counter(row);
        }
    }

    [Tree("Gallery/Picker")]
    private static GameObject Picker()
    {
        var screen = Ui.Screen("Picker");
        Ui.Header(screen, "Crew");
        var left = Ui.Panel(screen).Share(2);
        Ui.Tabs(left, "All", "Front", "Rear");
        var grid = Ui.List(left, 6, new(108, 146));
        string[] names =
        [
            "Renn", "Orin", "Elspeth", "Suzu", "Harken", "Bramm", "Linya",
            "Pell", "Zahri", "Colm", "Wick", "Umbrey", "Fenwick", "Sabet",
        ];
        for (int i = 0; i < names.Length; i++)
            Parts.UnitIcon(grid, names[i], $"Lv {10 + i * 3}", 1 + i % 6, Emblem.Element_Fire + i % 6, i % 6 + 1, names[i].ToLowerInvariant());

        var right = Ui.Panel(screen);
        Ui.Text(right, "Renn", TextLook.Title);
        Ui.Text(right, "Asks “How hard can it be?” and then finds out.", TextLook.Secondary);
        Ui.Gauge(right, GaugeKind.Health, 0.8f);
        (Sign, string, string)[] values = [(Sign.Sword, "Attack", "1,284"), (Sign.Shield, "Defence", "630"), (Sign.Boot, "Move", "4")];
        foreach (var (sign, name, value) in values)
        {
            var line = Ui.Line(Ui.Panel(right, Plate.Inset, 10));
            Ui.Icon(line, sign);
            Ui.Text(line, name).Grow();
            Ui.Text(line, value, TextLook.Number);
        }
        Ui.Space(right);
        Ui.Button(right, "Take along", ButtonKind.Yolk, ButtonSize.Main, Sign.Next).Grow();
        return screen.GameObject;
    }
}
