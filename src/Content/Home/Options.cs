using Content.Guide;

namespace Content.Home;

internal static class Options
{
    /// <summary>At home, where it also leads to the gallery and the jukebox.</summary>
    [Tree("UI/Options")]
    internal static GameObject Screen()
    {
        var window = Settings("Options", close: "OPTIONS_LEAVE");
        window.Greets(Greeting.Options);
        var speed = Ui.Line(window.Transform.AllInChildren<Image>().First(static part => part.GameObject.Name == "Battles"));
        Ui.Text(speed, "Battles begin at the speed").Grow();
        var speeds = window.Node<FlowNode_BattleSpeedEditorOption>(n => n.BattleSpeedPulldown = Ui.LongPulldown(speed, 160, 3));
        window.Node<FlowNode_Startup>().Link(1, speeds, FlowNode_BattleSpeedEditorOption.INPUT_REFLESH);
        GuideVoice.CanBeSwitchedOff(window, Ui.Toggle(Ui.Line(window), "Pell talks when nothing happens"));
        var calls = Ui.Line(window);
        window.MultiInvitationFlag = Ui.Toggle(Ui.Line(calls).Grow(), "Friends may call me to play");
        window.MultiInvitationComment = Ui.Field(calls, "What they read beside your name", 20).Named("Motto").Size(width: 300);
        var code = Ui.Line(window);
        Ui.Text(code, "Your friend code", TextLook.Secondary);
        Ui.Value(code, ParameterTypes.GLOBAL_PLAYER_FRIENDCODE, TextLook.Number).Grow();
        var copy = window.Node<FlowNode_CopyFriendID>();
        Ui.Button(code, "Copy", size: ButtonSize.Small).Click(copy.Activate, 0);
        copy.Link(1, window.Message("sys.INN_CODE_COPIED"), 10);
        Ui.Button(code, "Leave the game", size: ButtonSize.Small).Click(window.GameObject.Add<ApplicationEventHandler>().OpenQuitWindow);
        var save = window.Event("OPTIONS_LEAVE").Link(1, window.Node<FlowNode_ReqOption>(), 200);
        save.Link(210, window.Exit("Closed"), 1);
        save.Link(220, window.Exit("Closed"), 1);
        var footer = Footer(window);
        Door(footer, "Gallery", Sign.Bag, Collection.Room);
        var badge = Ui.Badge(Door(footer, "Jukebox", Sign.Spark, JukeBox.Room)).Transform.Parent!.Hidden().GameObject;
        window.Node<FlowNode_Startup>().Link(1, window.Node<FlowNode_CheckJukePlayerPrefs>(), FlowNode_CheckJukePlayerPrefs.CHECK)
            .Link(FlowNode_CheckJukePlayerPrefs.GET_TRUE, window.Node<FlowNode_ToggleGameObject>(n => n.Target = badge), 10);
        return window.GameObject;

        static VIDA_Button Door(RowLayout line, string name, Sign sign, string room) =>
            Ui.Button(line, name, ButtonKind.Cobalt, icon: sign).Grow().Click(Rooms.Way(room)).Click("OPTIONS_LEAVE");
    }

    /// <summary>Before anybody has signed in.</summary>
    [Tree("UI/TitleOptions")]
    internal static GameObject AtTitle()
    {
        var window = Settings("TitleOptions", exit: "Closed");
        Footer(window);
        return window.GameObject;
    }

    private static ConfigWindow Settings(string name, string close = "", string exit = "")
    {
        var window = Ui.Dialog<ConfigWindow>(name, WindowSize.Medium);
        Ui.Header(window, "Options", close, exit);
        window.MusicVolume = Ui.Slider(Line("Music")).Grow();
        window.SoundVolume = Ui.Slider(Line("Sounds")).Grow();
        window.VoiceVolume = Ui.Slider(Line("Voices")).Grow();
        var languages = Line("Language");
        var english = Ui.Text(languages, "English").Named(GameUtility.Lang_en).GameObject.Add<Toggle>(); // the only one, so it looks like nothing to press
        (english.Look, english.IsOn) = (ControlLook.None, true);
        languages.GameObject.Add<UlmyConfigWindow>().languageToggles = [english];
        var others = Ui.Line(window);
        window.ToggleChatState = Ui.Toggle(Ui.Line(others).Grow(), "Chat with other players").Named("Chat");
        window.mDownloadPromt_Toggle = Ui.Toggle(Ui.Line(others).Grow(), "Ask before downloads").Named("Downloads");
        var battles = Ui.Panel(window, Plate.Inset, 16).Named("Battles");
        Ui.Text(battles, "Battles", TextLook.Heading);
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
        string asking = window.GameObject.Name.ToUpperInvariant() + "_HELP";
        var footer = Ui.Footer(window);
        Ui.Button(footer, "Help", ButtonKind.Cobalt, icon: Sign.Book).Grow().Click(asking);
        window.Event(asking).Link(1, window.Opens(Help.Screen), 100);
        return footer;
    }
}
