using Content.Friends;
using Content.Guide;
using Content.Translation;

namespace Content.Home;

/// <summary>What the game obeys, on a page for each part of it.</summary>
internal static class Options
{
    /// <summary>At home, where it also leads to the gallery and the jukebox.</summary>
    [Tree("UI/Options")]
    internal static GameObject Screen()
    {
        var window = Window("Options", close: "OPTIONS_LEAVE");
        window.Greets(Greeting.Options);
        var pages = Ui.Pages(window, "Sound", "Battles", "Company", "The game");
        AddSound(window, pages[0]);
        GuideVoice.CanBeSwitchedOff(window, Ui.Toggle(pages[0], "Pell greets you, and talks when nothing happens"));
        AddBattles(window, pages[1]);
        AddCompany(window, pages[2]);
        // What was changed here is kept, and the server told, before the game begins anew.
        var kept = AddGame(window, pages[3]).Link(window.Node<FlowNode_ReqOption>());
        var told = window.Node<FlowNode_ChangeLanguage>();
        kept.Link(FlowNode_ReqOption.PIN_OUT_DONE, told, FlowNode_ChangeLanguage.PIN_IN_TELL_SERVER);
        kept.Link(FlowNode_ReqOption.PIN_OUT_FAILED, told, FlowNode_ChangeLanguage.PIN_IN_TELL_SERVER);
        var anew = window.Node<FlowNode_LoadScene>(static n => n.SceneType = FlowNode_LoadScene.SceneTypes.BootScene);
        told.Link("Finished", anew);
        told.Link(told.OnBackPinIndex, anew);
        window.UsePushStamina = Ui.Toggle(pages[3], "Tell me in the task bar when the crew is rested");
        Ui.Button(Ui.Line(pages[3]), "Account", ButtonKind.Cobalt, icon: Sign.Unit).Click("OPTIONS_ACCOUNT");
        window.Event("OPTIONS_ACCOUNT").Link(window.Popup(Account.Screen), "Create");
        AddExits(window, pages[3], signedIn: true);

        var save = window.Event("OPTIONS_LEAVE").Link(window.Node<FlowNode_ReqOption>());
        save.Link(FlowNode_ReqOption.PIN_OUT_DONE, window.Exit("Closed"));
        save.Link(FlowNode_ReqOption.PIN_OUT_FAILED, window.Exit("Closed"));
        var footer = Footer(window);
        Door(footer, "Gallery", Sign.Bag, Collection.Room);
        var badge = Ui.New(Door(footer, "Jukebox", Sign.Spark, JukeBox.Room)).Hidden().GameObject;
        var unheard = window.Node<FlowNode_OnEnable>().Link("Enable - Output", window.Node<FlowNode_CheckJukePlayerPrefs>(), FlowNode_CheckJukePlayerPrefs.CHECK);
        var mark = unheard.Link(FlowNode_CheckJukePlayerPrefs.GET_TRUE, window.Node<FlowNode_ToggleGameObject>(n => n.Target = badge), "Enable");
        unheard.Link(FlowNode_CheckJukePlayerPrefs.GET_FALSE, mark, "Disable");
        return window.GameObject;

        static VIDA_Button Door(RowLayout line, string name, Sign sign, string room) =>
            Ui.Button(line, name, ButtonKind.Cobalt, icon: sign).Grow().Click(Rooms.Way(room)).Click("OPTIONS_LEAVE");
    }

    /// <summary>Before anybody has signed in.</summary>
    [Tree("UI/TitleOptions")]
    internal static GameObject AtTitle()
    {
        var window = Window("TitleOptions", exit: "Closed");
        var pages = Ui.Pages(window, "Sound", "The game");
        AddSound(window, pages[0]);
        AddGame(window, pages[1]).Link(window.Node<FlowNode_LoadScene>(static n => n.SceneType = FlowNode_LoadScene.SceneTypes.BootScene));
        AddExits(window, pages[1], signedIn: false);
        Footer(window);
        return window.GameObject;
    }

    private static ConfigWindow Window(string name, string close = "", string exit = "")
    {
        var window = Ui.Dialog<ConfigWindow>(name, WindowSize.Medium);
        Ui.Header(window, "Options", close, exit);
        return window;
    }

    private static void AddSound(ConfigWindow window, ColumnLayout page)
    {
        window.MusicVolume = Volume("Music", "The town’s waltz, the kiln’s hum, and whatever the battle is in the mood for.");
        window.SoundVolume = Volume("Sounds", "Tiles, blows, and the click of every button.");
        window.VoiceVolume = Volume("Voices", "The crew, when they have something to say.");

        Slider Volume(string name, string about)
        {
            var panel = Ui.Panel(page, Plate.Inset, 12, 2).Named(name + "Volume");
            Ui.Text(panel, about, TextLook.Small);
            return Ui.Slider(Line(panel, name).Size(height: 40)).Grow();
        }
    }

    private static void AddBattles(ConfigWindow window, ColumnLayout page)
    {
        window.UseAutoPlay = Ui.Toggle(page, "Let the crew fight by themselves");
        window.SkillScenes = Ui.Toggle(page, "Play skills in full");
        window.CloseUps = Ui.Toggle(page, "Close-ups");
        window.ToggleMultiState = Ui.Toggle(page, "Show the stamps of other players");
        var speed = Ui.Line(page);
        Ui.Text(speed, "Battles begin at the speed").Grow();
        var speeds = window.Node<FlowNode_BattleSpeedEditorOption>(n => n.BattleSpeedPulldown = Ui.LongPulldown(speed, 160, 3));
        window.Node<FlowNode_Startup>().Link(speeds, FlowNode_BattleSpeedEditorOption.INPUT_REFLESH);

        var ways = Ui.Panel(page, Plate.Inset).Named("Dragging");
        Ui.Text(ways, "Dragging over the ground", TextLook.Heading);
        var (line, only) = (Ui.Line(ways), ways.GameObject.Add<ToggleGroup>());
        window.InputMethods = [.. new[] { "Walks the unit", "Moves the view" }.Select(way => Ui.Toggle(Ui.Line(line).Grow(), way))];
        foreach (var way in window.InputMethods) way.Group = only;
    }

    private static void AddCompany(ConfigWindow window, ColumnLayout page)
    {
        window.ToggleChatState = Ui.Toggle(page, "Chat with other players").Named("Chat");
        window.AwaitsFriends(page, "Friends elsewhere can’t come here yet.");
        var friends = Ui.Stack(page, 12).Only(Hosting.WithOthers);
        window.MultiInvitationFlag = Ui.Toggle(friends, "Friends may call you to play");
        Ui.Text(friends, "What they read beside your name", TextLook.Secondary);
        window.MultiInvitationComment = Ui.Field(friends, "A few words", 20).Named("Motto");
        var code = Line(friends, "Friend code");
        Ui.Value(code, ParameterTypes.GLOBAL_PLAYER_FRIENDCODE, TextLook.Number).Grow();
        var copy = window.Node<FlowNode_CopyFriendID>();
        Ui.Button(code, "Copy", size: ButtonSize.Small).Leads(copy);
        copy.Link(window.Message("sys.INN_CODE_COPIED"));
        var way = Ui.Line(friends).Only(Hosting.Open);
        Ui.Text(way, "Friends elsewhere need a line to come here.", TextLook.Secondary).Grow();
        window.CopiesLine(way, "Copy the line", ButtonSize.Small);
    }

    /// <returns>What goes on once the player has chosen another language.</returns>
    private static FlowNode_TakeLanguage AddGame(ConfigWindow window, ColumnLayout page)
    {
        var line = Line(page, "Language");
        var choice = line.GameObject.Add<UlmyConfigWindow>();
        var (only, taken) = (line.GameObject.Add<ToggleGroup>(), window.Node<FlowNode_TakeLanguage>());
        taken.Selector = choice;
        choice.languageToggles = [.. TextList.LanguageNames.Select(Choice)];
        window.mDownloadPromt_Toggle = Ui.Toggle(page, "Ask before downloads").Named("Downloads");
        return taken;

        Toggle Choice((string Language, string Name) one)
        {
            var toggle = Ui.TabButton(line, one.Name, only, one.Language == GameUtility.Lang_en).Named(one.Language);
            var picked = window.Node<FlowNode_LangageChangeEvent>(n => (n.target, n.languageSelector, n.buttonLanguage) = (toggle, choice, one.Language));
            var question = window.Node<FlowNode_YesNoDialog>(static n => n.Text = "sys.LANGUAGE_ASK");
            picked.Link("Language Selected", question, "Open");
            question.Link("Yes", taken);
            question.Link("No", picked, "Language Unchanged");
            return toggle;
        }
    }

    private static void AddExits(ConfigWindow window, ColumnLayout page, bool signedIn)
    {
        var buttons = Ui.Line(page);
        string clear = window.GameObject.Name.ToUpperInvariant() + "_CLEAR", quit = window.GameObject.Name.ToUpperInvariant() + "_QUIT";
        Ui.Button(buttons, "Delete downloads", icon: Sign.X).Click(clear);
        var leave = Ui.Button(buttons, "Leave the game", icon: Sign.Back).Click(window.GameObject.Add<ApplicationEventHandler>().OpenQuitWindow);
        var question = window.Node<FlowNode_YesNoDialog>(static n => (n.Title, n.Text, n.yesText, n.noText) = ("Delete downloads", "sys.CLEAR_DOWNLOADS_ASK", "Delete", "Keep"));
        if (signedIn)
        {
            // Neither way closes this window, which else tells the server what was changed here.
            leave.Click(quit);
            window.Event(quit).Link(window.Node<FlowNode_ReqOption>().Ignores(FlowNode_ReqOption.PIN_OUT_DONE, FlowNode_ReqOption.PIN_OUT_FAILED));
            var kept = window.Event(clear).Link(window.Node<FlowNode_ReqOption>());
            kept.Link(FlowNode_ReqOption.PIN_OUT_DONE, question, "Open");
            kept.Link(FlowNode_ReqOption.PIN_OUT_FAILED, question, "Open");
        }
        else
        {
            window.Event(clear).Link(question, "Open");
        }
        question.Link("Yes", window.Node<FlowNode_WaitAssets>()).Link(window.Node<FlowNode_ClearCache>())
            .Link("Finished", window.Node<FlowNode_LoadScene>(static n => n.SceneType = FlowNode_LoadScene.SceneTypes.BootScene));

        Ui.Text(page, "", TextLook.Small).GameObject.Add<ProgramVersion>();

        string tools = window.GameObject.Name.ToUpperInvariant() + "_DEVELOPERS";
        Ui.Button(page, "For developers").Click(tools).GameObject.Add<ForDevelopers>();
        window.Event(tools).Link(window.Popup(Developers.Screen), "Create");
    }

    private static RowLayout Line(EngineObject page, string caption)
    {
        var line = Ui.Line(page, 20).Named(caption);
        Ui.Text(line, caption, TextLook.Heading).Size(width: 140);
        return line;
    }

    private static RowLayout Footer(ConfigWindow window)
    {
        string asking = window.GameObject.Name.ToUpperInvariant() + "_HELP";
        var footer = Ui.Footer(window);
        Ui.Button(footer, "Help", ButtonKind.Cobalt, icon: Sign.Book).Grow().Click(asking);
        window.Event(asking).Link(window.Popup(Help.Screen), "Create");
        return footer;
    }
}
