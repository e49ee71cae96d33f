/*
 * Builds the windows in which the game says or asks something, and the settings by which it finds
 * them. Each method marked Tree makes the object for one path, and Settings points to six of the
 * dialog paths with Ref.To, so path and component type have to agree at both ends. A dialog is put
 * together from top to bottom: header if it has one, words, extras, footer with buttons. Each
 * label and button is handed to the window's component as it is made, and message texts start
 * empty. Words, Yes, No, Caption and Waits hold what the windows share.
 */
namespace Content.Screens;

/// <summary>Windows that tell or ask the player something. The game fills in their texts.</summary>
internal static class Dialogs
{
    /// <summary>
    /// The Tree marks and the dialog references in Settings both start with this, so the two stay
    /// in step when the folder changes. The embedded windows and the hint have paths of their own.
    /// </summary>
    private const string Folder = "UI/Dialogs/";

    /// <summary>What designers set for the whole game.</summary>
    [Data("GameSettings")]
    private static GameSettings Settings() => new()
    {
        Canvas2D = Ref.To<Canvas>("UI/Canvas2D"),
        // What players may write to each other: the Latin letters and signs that the fonts have, as keyboards of all our languages do, but no
        // brackets that texts take for tags.
        ValidInputChars = [.. Enumerable.Range(0x20, 0x5F).Concat(Enumerable.Range(0xA1, 0x5F)).Select(static code => (char)code).Except("<>\u00AD\u00AF"), .. "Œœ’‘‚“”„–—…€"],
        Tutorial_Steps = [.. Guide.Opening.Steps],
        Tutorial_Flags = [.. Enum.GetNames<Guide.Topic>()],
        CharacterQuest_Unlock = Quests.TaleRoom.NewEpisode,
        UnitGet_EffectTemplate = Units.Results.Joined,

        // The sun is in the figures' own colours already.
        Character_DefaultIndirectLitColor = Color.Black,

        Gauge_PlayerHP_Base = new(111, 220, 168),
        Gauge_PlayerHP_Damage = new(255, 131, 109),
        Gauge_PlayerHP_Heal = new(214, 255, 232),
        Gauge_EnemyHP_Base = new(111, 220, 168),
        Gauge_EnemyHP_Damage = new(255, 131, 109),
        Gauge_EnemyHP_Heal = new(214, 255, 232),

        // Words that rise from a hit stand over each other.
        HitPopup_YSpacing = 32,
        HitPopup_PopDeley = 0.12f,
        CriticalHit_FlashStrength = 0.4f, // on bright ground more than that leaves nobody to be seen
        Elements_IconSmall = [.. Skin.Elements],
        UnitIcon_Frames = [.. Enumerable.Range(0, Tables.World.LastRank + 1).Select(static rank => Skin.Piece(rank == Tables.World.LastRank ? "portrait_gold" : rank > Tables.World.LastRank / 2 ? "portrait_silver" : "portrait_line"))],
        Dialog_AbilityDetail = Units.AbilityWindows.Detail,
        Dialog_BuyCoin = Ref.To<GameObject>("UI/Store/Alone"),
        WebHelp_PrefabPath = FlowNode_WebView.TemplatePath,
        WebHelp_URLMode = FlowNode_WebView.URL_Mode.SiteHost,
        HoldMargin = 40,
        HoldCount = [new() { Count = 0, UseSpan = 0.25f }, new() { Count = 4, UseSpan = 0.1f }],
        ItemIcons = new() { NormalFrames = Things.Grounds, KakeraFrames = Things.Grounds, ArtifactKakeraFrames = Things.Grounds, LimitedIcon = Ref.To<GameObject>(Things.LimitedPath) },
        ItemPriceIconFrames = Shops.Stall.Currencies,
        ArtifactIcon_Weapon = Skin.Of(Sign.Sword),
        ArtifactIcon_Armor = Skin.Of(Sign.Shield),
        ArtifactIcon_Misc = Skin.Of(Sign.Crown),
        ArtifactIcon_Frames = Things.Grounds,
        ArtifactIcon_InspSkillFrames = [.. Things.Grounds.Select(static _ => Things.Grounds[^1])],
        ConceptCardIcon_Frames = Things.Grounds,
        ConceptCardIcon_Rarity = Things.Grounds,
        ConceptCard_GetUnit = Cards.CardShows.GetUnitPath,
        Quest = { BattleCamera = Battle.Stages.Camera },
        Dialogs =
        {
            YesDialog = Ref.To<Win_Btn_Decide_Flx>(Folder + "Message"),
            YesDialogWithTitle = Ref.To<Win_Btn_Decide_Title_Flx>(Folder + "TitledMessage"),
            YesNoDialog = Ref.To<Win_Btn_DecideCancel_FL_C>(Folder + "Question"),
            YesNoDialogWithTitle = Ref.To<Win_Btn_YN_Title_Flx>(Folder + "TitledQuestion"),
            YesNoDialogWithCheckBox = Ref.To<Win_Btn_DecideCancel_FL_Check_C>(Folder + "QuestionOnce"),
            SysMsgDialog = Ref.To<Win_SysMessage_Flx>(Folder + "Notice"),
        },
    };

    /// <summary>
    /// Settings gives the same path for its Canvas2D and asks for a Canvas there, so the sheet has
    /// to carry one.
    /// </summary>
    [Tree("UI/Canvas2D")]
    private static GameObject Sheet() => Ui.Sheet("Canvas2D");

    [Tree(Folder + "Message")]
    private static GameObject Message()
    {
        var window = Ui.Dialog<Win_Btn_Decide_Flx>("Message");
        window.Text_Message = Words(window);
        // With a single button, Yes has to take over going back, which No does in the windows that
        // have two.
        window.Btn_Decide = Yes(Ui.Footer(window)).GoesBack();
        return window.GameObject;
    }

    [Tree(Folder + "TitledMessage")]
    private static GameObject TitledMessage()
    {
        var window = Ui.Dialog<Win_Btn_Decide_Title_Flx>("TitledMessage");
        // The word Title only holds the place. The label is handed over so that it can be given
        // another text.
        window.Text_Title = Ui.Header(window, "Title");
        window.Text_Message = Words(window);
        window.Btn_Decide = Yes(Ui.Footer(window)).GoesBack();
        return window.GameObject;
    }

    /// <summary>
    /// The plain form of the shared builder: nothing extra below the words, and the component type
    /// that Settings expects for YesNoDialog.
    /// </summary>
    [Tree(Folder + "Question")]
    private static GameObject Question() => Question<Win_Btn_DecideCancel_FL_C>("Question").GameObject;

    /// <param name="name">The window's name.</param>
    /// <param name="more">Puts what else is to be shown below the words.</param>
    public static T Question<T>(string name, Action<T>? more = null) where T : Win_Btn_DecideCancel_FL_C
    {
        // T decides which component the window gets. Only members of the base type are filled in
        // here, so whatever T adds has to be set by the caller through more or on the returned
        // window.
        var window = Ui.Dialog<T>(name);
        window.Text_Message = Words(window);
        // Runs between words and footer, because parts stand in the order in which they are made.
        // When more is null, the footer follows the words at once.
        more?.Invoke(window);
        // A tuple's right side is worked out from left to right, so Cancel is made before OK and
        // comes first in the footer. The captions need a second statement, since they are looked
        // up in the buttons that the first one has stored.
        var footer = Ui.Footer(window);
        (window.Btn_Cancel, window.Btn_Decide) = (No(footer).Waits(), Yes(footer).Waits());
        (window.Txt_No, window.Txt_Yes) = (Caption(window.Btn_Cancel), Caption(window.Btn_Decide));
        // The component goes back, not its object, so that a caller can still reach the members of
        // T.
        return window;
    }

    /// <summary>
    /// Built like Question, but it can't use that method, which fills Btn_Cancel and Btn_Decide,
    /// while this component calls its buttons Btn_No and Btn_Yes and has a title too.
    /// </summary>
    [Tree(Folder + "TitledQuestion")]
    private static GameObject TitledQuestion()
    {
        var window = Ui.Dialog<Win_Btn_YN_Title_Flx>("TitledQuestion");
        window.Text_Title = Ui.Header(window, "Title");
        window.Text_Message = Words(window);
        var footer = Ui.Footer(window);
        (window.Btn_No, window.Btn_Yes) = (No(footer).Waits(), Yes(footer).Waits());
        (window.Txt_No, window.Txt_Yes) = (Caption(window.Btn_No), Caption(window.Btn_Yes));
        return window.GameObject;
    }

    [Tree(Folder + "QuestionOnce")]
    private static GameObject QuestionOnce()
    {
        var window = Ui.Dialog<Win_Btn_DecideCancel_FL_Check_C>("QuestionOnce");
        window.Text_Message = Words(window);
        // Made after the words and before the footer, so the tick box stands between the two. In
        // contrast to Question, the buttons below don't go through Waits and their captions aren't
        // handed over.
        window.Toggle = Ui.Toggle(window, "sys.DONT_ASK_AGAIN");
        var footer = Ui.Footer(window);
        (window.Btn_Cancel, window.Btn_Decide) = (No(footer), Yes(footer));
        return window.GameObject;
    }

    /// <summary>A line across the screen that needs no answer.</summary>
    [Tree(Folder + "Notice")]
    private static GameObject Notice()
    {
        // No Ui.Dialog here, as there is no footer to answer with: a bare rectangle is stretched
        // out and gets its window components by hand.
        var top = Ui.MakeRect("Notice");
        Ui.Stretch(top);
        var notice = top.GameObject.Add<Win_SysMessage_Flx>();
        top.GameObject.Add<UIWindow>();
        notice.Plays(Motions.Dialog("Band"), always: true);
        // The shade covers all of top and is made before the band, so that the band lies over it.
        notice.Bg = Ui.Image(top, Skin.Shade).Named("Shade").Cover();
        // The band is 900 by 96 whatever it says, so a text has to fit into that.
        var band = Ui.Panel(top, Plate.Dark, 20).Named("Band").Place(Align.MiddleCenter, 0, 0, 900, 96);
        notice.Text_Message = Ui.Text(band, "", TextLook.Heading, Align.MiddleCenter).Grow(1, 1);
        return top.GameObject;
    }

    /// <summary>
    /// PrefabPath belongs to the component, so this path is written down in one place and doesn't
    /// depend on Folder.
    /// </summary>
    [Tree(EmbedSystemMessage.PrefabPath)]
    private static GameObject EmbeddedMessage()
    {
        var window = Ui.Dialog<EmbedSystemMessage>("EmbedSystemMessage").OverAll();
        var closer = window.GameObject.Add<WindowCloser>();
        window.Message = Words(window);
        // The click calls the closer on the window's own object directly, so closing needs neither
        // an event name nor a flow node.
        window.ButtonOk = Yes(Ui.Footer(window)).GoesBack().Click(closer.Close);
        return window.GameObject;
    }

    [Tree(EmbedWindowYesNo.PrefabPath)]
    private static GameObject EmbeddedQuestion()
    {
        var window = Ui.Dialog<EmbedWindowYesNo>("EmbedWindowYesNo").OverAll();
        var closer = window.GameObject.Add<WindowCloser>();
        window.Message = Words(window);
        var footer = Ui.Footer(window);
        // Both buttons close the window. Going back is part of No already, so only the click is
        // added, and OK is left without it.
        window.ButtonCancel = No(footer).Click(closer.Close);
        window.ButtonOk = Yes(footer).Click(closer.Close);
        return window.GameObject;
    }

    /// <summary>Its buttons are made when it is shown.</summary>
    [Tree(EmbedSystemMessageEx.PrefabPath)]
    private static GameObject EmbeddedChoice()
    {
        var window = Ui.Dialog<EmbedSystemMessageEx>("EmbedSystemMessageEx").OverAll();
        window.Message = Words(window);
        var footer = Ui.Footer(window);
        // The footer is handed over as the place for the buttons, with two in it as patterns: a
        // Yolk one for the choices and one of the default kind for cancelling.
        window.ButtonBase = footer.GameObject;
        window.ButtonTemplate = Ui.Button(footer, "Yes", ButtonKind.Yolk).Grow().GameObject;
        window.CancelButtonTemplate = Ui.Button(footer, "No").Grow().GameObject;
        // The component and the local event below share this name: when the event comes, the
        // linked node destroys the window's object. It has to be set before Local reads it back.
        window.CloseEventName = "CLOSE_MESSAGE";
        var remove = window.Node<FlowNode_DestroyObject>(n => n.Target = window.GameObject);
        window.Local(window.CloseEventName).Link(remove);
        return window.GameObject;
    }

    /// <summary>A hint that points at nothing and is gone again.</summary>
    [Tree("UI/TutNav")]
    private static GameObject Hint()
    {
        var top = Ui.MakeRect("Hint");
        top.SizeDelta = new(460, 108);
        top.GameObject.Add<CanvasGroup>();
        // HideTrigger must be the word that takes the graph below to its hidden state. That fade
        // lasts 0.2 seconds and DestroyDelay is 0.3, so a tenth of a second is left over before
        // the hint is destroyed.
        var hint = top.GameObject.Add<NavigationWindow>();
        (hint.HideTrigger, hint.DestroyDelay, hint.Margin) = ("hide", 0.3f, new(28));
        var plate = Ui.Panel(top, Plate.Title, 18).Named("Plate").Cover();
        hint.Text = Ui.Text(plate, "", TextLook.Strong, Align.MiddleCenter).Grow(1, 1);
        // The graph has a way to hidden and none back to shown, so a hint serves once.
        return hint.Plays(new MotionGraph()
            .State("shown", new MotionClip().Fade(0, 1, 0.2f)).State("hidden", new MotionClip().Fade(1, 0, 0.2f)).Go("hidden", "hide")).GameObject;
    }

    // Between two gaps, so that the window is as tall as what it says.
    private static Label Words(Component window)
    {
        Ui.Space(window).Size(height: 8);
        var words = Ui.Text(window, "", align: Align.MiddleCenter).Grow();
        Ui.Space(window).Size(height: 8);
        // The caller has to store the label in its component, or nobody can write the message into
        // it.
        return words;
    }

    // They keep these names whatever a question has them say.
    private static VIDA_Button Yes(Component footer) => Ui.Button(footer, "sys.CMD_OK", ButtonKind.Yolk).Named("OK").Grow().Or(ButtonKind.Plain);

    /// <summary>
    /// Going back belongs to this button, so in a window with both buttons it stands for Cancel and
    /// not for OK.
    /// </summary>
    private static VIDA_Button No(Component footer) => Ui.Button(footer, "sys.CMD_CANCEL").Named("Cancel").Grow().GoesBack().Or(ButtonKind.Yolk);

    /// <summary>
    /// The ! relies on a label among the button's children; without one, the window would be given
    /// null.
    /// </summary>
    private static Label Caption(Button button) => button.InChildren<Label>()!;

    /// <summary>The button takes no answer while a screen is at work.</summary>
    private static VIDA_Button Waits(this VIDA_Button button)
    {
        // The same button is returned, so that the call can end a chain begun by Yes or No.
        button.CSMask = CriticalSections.Default;
        return button;
    }
}
