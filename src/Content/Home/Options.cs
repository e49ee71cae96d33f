namespace Content.Home;

internal static class Options
{
    /// <summary>At home, where it also leads to the help.</summary>
    [Tree("UI/Options")]
    internal static GameObject Screen()
    {
        var window = Settings("Options");
        var code = Ui.Line(window);
        Ui.Text(code, "Your friend code", TextLook.Secondary).Grow();
        Ui.Value(code, ParameterTypes.GLOBAL_PLAYER_FRIENDCODE, TextLook.Number, Align.MiddleRight).Grow();
        var footer = Footer(window);
        var leaving = window.GameObject.Add<ApplicationEventHandler>();
        Ui.Button(footer, "Leave the game").Click(leaving.OpenQuitWindow);
        return window.GameObject;
    }

    /// <summary>Before anybody has signed in.</summary>
    [Tree("UI/TitleOptions")]
    internal static GameObject AtTitle()
    {
        var window = Settings("TitleOptions");
        Footer(window);
        return window.GameObject;
    }

    private static ConfigWindow Settings(string name)
    {
        var window = Ui.Dialog<ConfigWindow>(name, WindowSize.Medium);
        Ui.Header(window, "Options", exit: "Closed");
        window.MusicVolume = Ui.Slider(Line("Music")).Grow();
        window.SoundVolume = Ui.Slider(Line("Sounds")).Grow();
        window.VoiceVolume = Ui.Slider(Line("Voices")).Grow();
        var languages = Line("Language");
        var english = Ui.TabButton(languages, "English", languages.GameObject.Add<ToggleGroup>(), true).Named(GameUtility.Lang_en).Size(width: 170);
        languages.GameObject.Add<UlmyConfigWindow>().languageToggles = [english];
        var battles = Ui.Panel(window, Plate.Inset, 16).Named("Battles");
        Ui.Text(battles, "Battles", TextLook.Heading);
        window.UseBattleSpeed = Ui.Toggle(battles, "Fight at double speed");
        window.UseAutoPlay = Ui.Toggle(battles, "Let the crew fight by themselves");
        return window;

        RowLayout Line(string caption)
        {
            var line = Ui.Line(window, 20).Named(caption);
            Ui.Text(line, caption, TextLook.Heading).Size(width: 110);
            return line;
        }
    }

    private static RowLayout Footer(ConfigWindow window)
    {
        Ui.Space(window);
        var footer = Ui.Footer(window);
        footer.Spacing = 12;
        Leads(footer, "Help", Sign.Book, Help.Screen);
        return footer;
    }

    /// <summary>A button that opens a further window over this one.</summary>
    private static void Leads(RowLayout footer, string name, Sign sign, Func<GameObject> screen)
    {
        string opening = "OPTIONS_" + name.ToUpperInvariant();
        Ui.Button(footer, name, ButtonKind.Cobalt, icon: sign).Click(opening);
        var node = footer.Node<FlowNode_GUI>(static n => n.Modal = true).SubPins(screen, ("Closed", 200));
        footer.Event(opening).Link(1, node, 100).Link(200, node, 101);
    }
}
