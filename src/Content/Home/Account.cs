/*
 * Builds the windows in which a player keeps an account, moves it to another machine or asks for
 * help. A method marked Tree makes a window, puts flow nodes on it, links their outputs to inputs
 * and returns the game object; it waits for nothing, since the links carry control later. Screen
 * opens Passcode, Password and Support as popups, and BringCrew is the receiving end on the other
 * machine. Credentials and SocialAccount hold the steps that the giving and receiving sides share,
 * and return their node so that the caller can link the outputs that it answers differently.
 * Hosting decides through Only which parts a player gets.
 */
using Content.Friends;
using Pref = VIDA.FlowNode_SetThirdPartyDataCollectionPref;

namespace Content.Home;

/// <summary>The player's account: the number that support asks for, the ways to another machine, and what is kept and told.</summary>
internal static class Account
{
    [Tree("UI/Account")]
    public static GameObject Screen()
    {
        var window = Ui.Dialog<RectTransform>("Account");
        Ui.Header(window, "Your account", exit: "Closed");
        var who = Ui.Line(window).Only(Hosting.Operated);
        Ui.Text(who, "Your number for support", TextLook.Secondary);
        // The label starts empty and takes its text from the parameter. The same label goes to
        // Copies, so what is copied is what is shown.
        var number = Ui.Text(who, "", TextLook.Number).Named("Number").Grow().Shows(ParameterTypes.GLOBAL_PLAYER_OKYAKUSAMACODE2, 1);
        Copies(window, who, number, "sys.ACCOUNT_NUMBER_COPIED");

        var home = Ui.Panel(window, Plate.Inset, 16).Only(Hosting.AtHome);
        Ui.Text(home, "Take your crew to another computer", TextLook.Heading);
        Ui.Text(home, "sys.ACCOUNT_FOLDER", TextLook.Secondary);
        Folder(window, home);

        var moving = Ui.Panel(window, Plate.Inset, 16).Only(Hosting.WithOthers);
        Ui.Text(moving, "Play on another computer", TextLook.Heading);
        Ui.Text(moving, "sys.ACCOUNT_JOINS_FIRST", TextLook.Secondary).Only(Hosting.Open | Hosting.AtFriends);
        var ways = Ui.Line(moving);
        Door(ways, "With a passcode", ButtonKind.Cobalt, Passcode);
        // This door is passed on because the closing of the password window has to trigger a new
        // question about the address.
        TellsOfAddress(window, moving, Door(ways, "With a password", ButtonKind.Cobalt, Password));
        var social = Ui.Line(moving).Named("Social");
        social.GameObject.Add<SocialOnly>();
        Ui.Text(Ui.Stack(social).Grow(), "sys.SOCIAL_FREE", TextLook.Secondary).Shows(ParameterTypes.GLOBAL_ACCOUNT_LINKED);
        // Link returns the node that it leads to, so a chain reads in the order in which control
        // passes. This output means that no crew stands behind the network account, so here the
        // account is tied to this machine's crew, and the outcome is told from the registering
        // node.
        var ties = SocialAccount(window, social).Link("Register FB To Device", window.Node<FlowNode_RegisterFacebook>());
        ties.Link("Account Bound", window.Node<FlowNode_CheckFBLoginStatus>()).Link(window.Message("sys.SOCIAL_LINKED"));
        ties.Link("Account Not Bound", window.Message("sys.ACCOUNT_FAILED"));

        var counting = Ui.Line(window).Named("Counting");
        Ui.Text(counting, "Others may count what you do").Grow();
        var choice = counting.GameObject.Add<UlmyDataCollectionOption>();
        // One node keeps the choice for both buttons, which differ only in the input they lead to.
        // Each click also calls SetButtons on the option, which knows both buttons.
        var keeper = window.Node<Pref>();
        choice.optInButton = Ui.Button(counting, "Yes", size: ButtonSize.Small).Named("Allow").BrightWhenOff().Leads(keeper, "Opt-In").Click(choice.SetButtons);
        choice.optOutButton = Ui.Button(counting, "No", size: ButtonSize.Small).Named("Forbid").BrightWhenOff().Leads(keeper, "Opt-Out").Click(choice.SetButtons);

        var footer = Ui.Footer(window);
        // The first word is what the button shows, the second the page that PageOf asks for. Each
        // pass makes a web node of its own, because a node holds a single address.
        foreach (var (name, page) in new[] { ("Terms", "terms"), ("What is kept", "privacy-policy") })
            Ui.Button(footer, name, ButtonKind.Cobalt).Grow().Leads(PageOf(window, name, page), "Create");
        // Help is offered under the same condition as the support number at the top of the window.
        Ui.Button(footer, "Ask for help", ButtonKind.Cobalt).Grow().Only(Hosting.Operated).Leads(window.Popup(Support), "Create");
        return window.GameObject;

        // Makes a popup node and a button that sets it off. The node is returned because its later
        // outputs, such as "Destroyed", can be linked only by someone who holds it.
        FlowNode_GUI Door(EngineObject line, string name, ButtonKind kind, Func<GameObject> leadsTo)
        {
            var door = window.Popup(leadsTo);
            Ui.Button(line, name, kind).Grow().Leads(door, "Create");
            return door;
        }
    }

    /// <summary>Whoever breaks the only machine that knows a crew has lost it, so the window says whether an address leads there too.</summary>
    private static void TellsOfAddress(RectTransform window, Image panel, FlowNode_GUI password)
    {
        // Both lines start hidden, so the window claims nothing about an address before the status
        // is known.
        var (none, known) = (Ui.Text(panel, "sys.ACCOUNT_NO_ADDRESS", TextLook.Secondary).Hidden(), Ui.Text(panel, "sys.ACCOUNT_HAS_ADDRESS", TextLook.Secondary).Hidden());
        var ask = window.Node<FlowNode_ReqDravoAuth>();
        window.AtStart().Link(ask);
        // A pair may have been saved in the password window, so the question is asked again when
        // that window goes, whether or not anything was saved.
        password.Link("Destroyed", ask);
        // Each status sets the lines itself. For example, a first answer of "not synchronized"
        // shows the warning; after a password is saved, the second answer is "synchronized", which
        // hides the warning and shows the other line.
        var status = ask.Link("Success", window.Node<FlowNode_DravoStatus>());
        status.Switches(FlowNode_DravoStatus.PIN_ID_DISABLE, none, false);
        status.Switches(FlowNode_DravoStatus.PIN_ID_NOT_SYNCHRONIZED, none, true);
        status.Switches(FlowNode_DravoStatus.PIN_ID_SYNCHRONIZED, none, false);
        status.Switches(FlowNode_DravoStatus.PIN_ID_SYNCHRONIZED, known, true);
    }

    /// <summary>A page of the game's site.</summary>
    public static FlowNode_WebView PageOf(EngineObject on, string title, string page, bool isVariable = false) =>
        on.Node<FlowNode_WebView>(n => (n.Title, n.URL, n.useVariable, n.URLMode) = (title, page, isVariable, FlowNode_WebView.URL_Mode.SiteHost));

    /// <summary>Before the first sign-in: whether others may count what the player does. The options ask it again.</summary>
    [Tree("UI/Counting")]
    public static GameObject Counting()
    {
        var window = Ui.Dialog<UlmyAFCompliancePopup>("Counting");
        Ui.Header(window, "title.COUNTING");
        (window.m_termsText, window.m_linkColor) = (Ui.Text<Label>(window, "title.COUNTING_ASK"), Skin.Cobalt);
        // The buttons do not close the window themselves. They lead to inputs of the popup
        // component, and its outputs lead to the exits, so the component handles the answer before
        // the window goes.
        var (pins, footer) = (window.Pins(), Ui.Footer(window));
        Ui.Button(footer, "title.COUNTING_NO").Named("CountNothing").GoesBack().Leads(pins, UlmyAFCompliancePopup.PIN_DISAGREE);
        Ui.Button(footer, "title.COUNTING_YES").Named("CountAll").Leads(pins, UlmyAFCompliancePopup.PIN_AGREE);
        // The two answers leave by different exits, so whoever opened the window can tell a
        // refusal from a consent.
        pins.Link(UlmyAFCompliancePopup.PIN_AGREE_FALSE, window.Exit("Closed"));
        pins.Link(UlmyAFCompliancePopup.PIN_AGREE_TRUE, window.Exit("Agreed"));
        pins.Link(UlmyAFCompliancePopup.PIN_TERMS, PageOf(window, "embed.TERMS_TITLE", "terms"), "Create");
        pins.Link(UlmyAFCompliancePopup.PIN_PRIVACY_POLICY, PageOf(window, "embed.PRIVACY_TITLE", "privacy-policy"), "Create");
        return window.GameObject;
    }

    /// <summary>At the title, for whoever has played elsewhere. It leaves by "Moved" once this machine is the other player's.</summary>
    [Tree("UI/BringCrew")]
    public static GameObject BringCrew()
    {
        var window = Ui.Dialog<RectTransform>("BringCrew");
        Ui.Header(window, "title.BRING", exit: "Closed");
        // The passcode and the password both end in this one message, and "Moved" follows only
        // once the player has dismissed it. The social way does not pass here, since SocialAccount
        // tells of its own success and loads another scene.
        var moved = window.Message("title.BRING_DONE");
        moved.Link("Done", window.Exit("Moved"));

        var home = Ui.Stack(window, 12).Only(Hosting.AtHome);
        Ui.Text(home, "title.BRING_FOLDER", TextLook.Secondary);
        Folder(window, home);

        var codes = Ui.Stack(window, 12).Only(Hosting.WithOthers);
        Ui.Text(codes, "title.BRING_SAME_GAME", TextLook.Secondary).Only(Hosting.Open | Hosting.AtFriends);
        Ui.Text(codes, "title.BRING_BY_CODE", TextLook.Secondary);
        var line = Ui.Line(codes);
        // The node below finds this field by its id and not by a reference, so the two strings
        // must stay the same.
        var code = Ui.Field(line, "title.BRING_CODE", 12).Named("Code").Id("BRINGCREW_CODE").Grow();
        var exchange = window.Node<FlowNode_ReqHikkoshi>(static n => n.HikkoshiCodeInputFieldID = "BRINGCREW_CODE");
        Ui.Button(line, "title.BRING_GO", ButtonKind.Yolk).Named("UseCode").Leads(exchange, "Request").Sends(code);
        exchange.Link("Success", moved);

        Ui.Text(codes, "title.BRING_BY_PASSWORD", TextLook.Secondary);
        Ui.Text(codes, "", TextLook.Small).Shows(ParameterTypes.GLOBAL_PLAYER_TITLENAME);
        // The same form as in Password, but its button leads to another input: it adds this
        // machine to a known pair instead of registering a new pair.
        var node = Credentials(window, codes, "title.BRING_GO", FlowNode_VrnChainData.PIN_ADD_USER, moved);
        // An odd address and a missing pair get the same answer. Success and general failure are
        // already linked in Credentials.
        node.Link([FlowNode_VrnChainData.PIN_CHN_EMAIL, FlowNode_VrnChainData.PIN_CHN_MISSING], window.Message("title.BRING_WRONG"));

        var social = Ui.Line(codes).Named("Social");
        social.GameObject.Add<SocialOnly>();
        Ui.Text(social, "title.BRING_BY_NETWORK", TextLook.Secondary).Grow();
        // The output that ties the accounts in Screen brings only a message here, because this
        // window fetches a crew and there was none to fetch.
        SocialAccount(window, social).Link("Register FB To Device", window.Message("title.BRING_NOBODY"));
        return window.GameObject;
    }

    /// <summary>
    /// The giving side of the passcode, whose code is typed into BringCrew on the other machine.
    /// </summary>
    [Tree("UI/Passcode")]
    private static GameObject Passcode()
    {
        var window = Ui.Dialog<RectTransform>("Passcode");
        Ui.Header(window, "With a passcode", exit: "Closed");
        Ui.Text(window, "Start the game on the other computer, choose “Bring my crew” at the title and type this code. It works once.");
        var plate = Ui.Panel(window, Plate.Inset, 16);
        var code = Ui.Text(plate, "…", TextLook.KeyNumber, Align.MiddleCenter).Named("Code");
        var until = Ui.Text(plate, "", TextLook.Secondary, Align.MiddleCenter);
        // The request goes out as soon as the window starts, without a button. The node writes its
        // answer into the two labels; until then the dots stand in place of the code.
        window.AtStart().Link(window.Node<FlowNode_ReqHikkoshiCode>(n => (n.HikkoshiCodeText, n.ExpireTimeText) = (code, until)));
        Copies(window, Ui.Footer(window), code, "sys.ACCOUNT_CODE_COPIED");
        return window.GameObject;
    }

    /// <summary>
    /// Registers an address and a password for this crew, with the form from Credentials.
    /// </summary>
    [Tree("UI/Password")]
    public static GameObject Password()
    {
        var window = Ui.Dialog<RectTransform>("Password");
        Ui.Header(window, "With a password", exit: "Closed");
        Ui.Text(window, "Whoever knows this address and this password can play your crew on any computer. A new pair replaces the old one.");
        // Made before the form, because Credentials needs the node that follows success. The
        // window closes only when this message has been dismissed.
        var kept = window.Message("sys.ACCOUNT_PASSWORD_KEPT");
        kept.Link("Done", window.Exit("Closed"));
        var node = Credentials(window, window, "Save", FlowNode_VrnChainData.PIN_REGISTER, kept);
        // These three outputs concern registering alone, so they are linked here and not in
        // Credentials. None of them leads to an exit, so the player can correct the fields and
        // send again.
        node.Link(FlowNode_VrnChainData.PIN_REG_EMAIL, window.Message("sys.ACCOUNT_ODD_ADDRESS"));
        node.Link(FlowNode_VrnChainData.PIN_REG_PASSWORD, window.Message("sys.ACCOUNT_SHORT_PASSWORD"));
        node.Link(FlowNode_VrnChainData.PIN_REG_DUPLICATE, window.Message("sys.ACCOUNT_TAKEN_ADDRESS"));
        return window.GameObject;
    }

    /// <summary>
    /// The letter has two ways out: "Send" goes through the node made here, while "Write a mail" is
    /// left to the ContactBtn on its button.
    /// </summary>
    [Tree("UI/Support")]
    private static GameObject Support()
    {
        var window = Ui.Dialog<UlmyContactWindow>("Support", WindowSize.Medium);
        Ui.Header(window, "Ask for help", exit: "Closed");
        var about = Ui.Line(window);
        Ui.Text(about, "What is it about?", TextLook.Strong).Grow();
        // The window component and the letter share this pulldown: the one holds it as its
        // dropdown, the other reads the chosen subject from it.
        var subject = window.issueDropdown = Ui.Pulldown(about, 380).Named("Subject");
        var message = Ui.Field(window, "What happened, and what did you do just before?", 600, multiLine: true).Named("Message");
        var address = Ui.Field(window, "Where can we answer you?", 100).Named("Address");
        var facts = Ui.Panel(window, Plate.Inset, 12, 4);
        Ui.Text(facts, "We also get to know:", TextLook.Small);
        (window.playerNameText, window.deviceModelText, window.clientVerText) = (Fact(), Fact(), Fact());
        // The node gets the labels and not their words, since nothing has been typed yet when the
        // window is built.
        var letter = window.Node<FlowNode_SendSupportEmail>(n => (n.messageSubject, n.messageBody, n.email) = (subject.SelectionText!, message.Label!, address.Label!)).Ignores("Failure");
        letter.Link("Success", window.Message("contact.CONTACT_SENT")).Link("Done", window.Exit("Closed"));
        var footer = Ui.Footer(window);
        window.Mail = Ui.Button(footer, "Write a mail").GameObject.Add<ContactBtn>();
        RoomParts.Onward(footer, "Send").Leads(letter);
        return window.GameObject;

        // Makes one empty line for each call. The tuple above is evaluated from left to right, so
        // name, device and version appear in that order.
        Label Fact() => Ui.Text(facts, "", TextLook.Small);
    }

    /// <summary>The button that signs in to a social network, and takes over the crew behind that account if it is another one. Output 14 follows if there is none.</summary>
    private static FlowNode_LoginMethod SocialAccount(RectTransform window, RowLayout line)
    {
        // The node also serves guests and another sign-in, which this button never starts, so
        // those outputs are named as ignored and stay without links.
        var way = window.Node<FlowNode_LoginMethod>().Ignores("Guest Login Success", "Guest Login Failed",
            "Apple Sign In Success", "Apple Sign In Failed", "Apple Sign In Incompatible", "Register With Apple",
            "Apple Already Linked", "Linked with other Apple", "Apple No Account");
        var known = window.Node<FlowNode_CheckFacebookID>();
        Ui.Button(line, "sys.SOCIAL_GO", ButtonKind.Cobalt).Named("Network").Leads(known);
        known.Link("Success", way, "FB Login");
        known.Link("No Device ID", way, "FB Login"); // it says the same
        // These outputs end in a message and change nothing more. Number 14 is left out because
        // the two callers answer it differently and link it themselves.
        foreach (var (pin, text) in new[] { (13, "sys.SOCIAL_NOBODY"), (15, "sys.ACCOUNT_FAILED"), (16, "sys.SOCIAL_OWN"), (17, "sys.SOCIAL_OTHER"), (18, "sys.SOCIAL_LEFT") })
            way.Link(pin, window.Message(text));
        // Signing in does not yet replace anything. Only "Yes" leads on to the migration, and
        // "Stay" has no link, so the crew on this machine remains.
        var question = way.Link("FB Login Success", window.Node<FlowNode_YesNoDialog>(static n => (n.Text, n.richTag, n.yesText, n.noText) = ("<fb_load>", true, "Bring them", "Stay")), "Open");
        var takes = question.Link("Yes", window.Node<FlowNode_MigrateAccount>());
        takes.Link("Failure", window.Message("sys.ACCOUNT_FAILED"));
        // After the message the boot scene is loaded instead of returning to the window, so the
        // game starts over with the crew that was taken in.
        takes.Link("Success", window.Message("title.BRING_DONE")).Link("Done", window.Node<FlowNode_LoadScene>(static n => n.SceneType = FlowNode_LoadScene.SceneTypes.BootScene));
        return way;
    }

    /// <summary>Fields for address and password, and the button that sends them. Nothing else can be pressed until the answer is there.</summary>
    private static FlowNode_VrnChainData Credentials(RectTransform window, Component parent, string button, int way, FlowNode done)
    {
        var (address, password) = (Ui.Field(parent, "sys.ACCOUNT_ADDRESS", 100).Named("Address"), Ui.Field(parent, "sys.ACCOUNT_PASSWORD", 100).Named("Password"));
        (address.ContentType, password.ContentType) = (FieldContent.Email, FieldContent.Password);
        // The labels are handed over while still empty, and the node reads them when it is set
        // off. The caller's "way" names the input, and so decides whether the pair is registered
        // or used.
        var node = window.Node<FlowNode_VrnChainData>(n => (n.okyakusama_code_txt, n.pass_txt) = (address.Label, password.Label));
        var send = Ui.Button(Ui.Footer(parent), button, ButtonKind.Yolk).Named("Send").Size(width: 220).Leads(node, way).WhyNot("sys.ACCOUNT_INCOMPLETE");
        // The field exists before its button does, so the tie between them can only be made here.
        password.Sender = send;
        var complete = send.GameObject.Add<CharacterLimitButton>();
        complete.target_button = send;
        // Only lengths count here: "a@b" has three characters and fits 3 to 100, while an empty
        // password falls short of 1. What else may be wrong with the pair comes back as an output
        // of the node.
        complete.target_list = [new() { input = address, min_length = 3, max_length = 100 }, new() { input = password, min_length = 1, max_length = 100 }];
        // It belongs to the window and not to the parent, because in BringCrew the parent is only
        // one stack and the rest would stay open to presses.
        var waiting = Ui.Panel(window, Plate.Dark).Named("Waiting").Cover(-30, -44, -30, -30).Hidden(); // over the frame, too
        Ui.Text(waiting, "sys.ACCOUNT_WAIT", TextLook.Name, Align.MiddleCenter).Cover().Color = Color.White;
        node.Switches(FlowNode_VrnChainData.PIN_REQUESTED, waiting, true);
        // Any output numbered below PIN_REQUESTED counts as an answer and lifts the cover;
        // PIN_REQUESTED itself is left out, as it lays the cover down. A new answer numbered above
        // it would leave the window covered.
        foreach (var pin in node.Pins.Where(static pin => pin is { PinType: PinTypes.Output, PinID: < FlowNode_VrnChainData.PIN_REQUESTED }))
            node.Switches(pin.PinID, waiting, false);
        node.Link(FlowNode_VrnChainData.PIN_SUCCESS, done);
        node.Link(FlowNode_VrnChainData.PIN_FAILED, window.Message("sys.ACCOUNT_FAILED"));
        return node;
    }

    /// <summary>Where the crew lies on this machine, and where it belongs on another one.</summary>
    private static void Folder(Component window, Component parent)
    {
        var line = Ui.Line(parent);
        var folder = Ui.Text(line, "", TextLook.Strong).Named("Folder").Grow();
        // Nothing in this method writes the path; the label is left to the component on its own
        // object.
        folder.GameObject.Add<SaveFolder>();
        Copies(window, line, folder, "sys.ACCOUNT_FOLDER_COPIED");
    }

    /// <summary>
    /// Each call makes its own node, as a node has one target. It holds the label itself, so the
    /// text may still be empty when the button is made.
    /// </summary>
    private static void Copies(Component window, EngineObject line, Label text, string told)
    {
        var copy = window.Node<FlowNode_CopyClipBoard>(n => n.Target = text);
        copy.Link(FlowNode_CopyClipBoard.PIN_OUT_COPIED, window.Message(told));
        // The size depends on the name of the line: in a footer, as in Passcode, the button
        // matches its neighbours, and elsewhere it is small. A footer under another name would get
        // the small one.
        Ui.Button(line, "Copy", size: line is RowLayout { GameObject.Name: "Footer" } ? ButtonSize.Normal : ButtonSize.Small).Leads(copy);
    }
}
