/*
 * Builds the windows about another player: one profile in several modes, the list of the blocked,
 * and the question after a battle. The method of a mode names its Mode and adds its buttons;
 * Profile does the rest, with the facts, the lent units and the heart. Befriending, Parting and
 * Blocking make the buttons that modes share, and close the window once the deed is done. Callers
 * rely on that closing: the inn links "Destroyed" to loading its lists again, and Farewell links
 * it to the end of the battle.
 */
using static Content.Guilds.GuildParts;
using static Content.Kit.RoomParts;
using static VIDA.FlowNode_RequestFriend;
using static VIDA.FriendDetailWindow;
using static VIDA.ParameterTypes;

namespace Content.Friends;

/// <summary>Windows about one other player. They leave by "Closed"; those of chat, guild and blocks show whom "SelectUserID" names.</summary>
internal static class Profiles
{
    // The game itself tells the player of these.
    private static readonly PinRef[] Refusals = [PIN_OUT_OWN_LIST_FULL, PIN_OUT_THEIR_LIST_FULL, PIN_OUT_NO_SUCH_PLAYER, PIN_OUT_ALREADY_FRIEND, PIN_OUT_ALREADY_ASKED];

    /// <summary>
    /// The lambda drops the button that Parting returns: this mode gives it no key of its own.
    /// </summary>
    [Tree("UI/Friends/Friend")]
    public static GameObject Friend() => Profile(Mode.DEFAULT, static (window, buttons) => Parting(window, buttons));

    /// <summary>
    /// A search can also turn up somebody who is a friend already, which is why the button carries
    /// a reason.
    /// </summary>
    [Tree("UI/Friends/Found")]
    public static GameObject Found() => Profile(Mode.SEARCH, static (window, buttons) => Befriending(window, buttons).Key("btn_search_add").WhyNot("You are friends already."));

    /// <summary>
    /// Answers one request, so the output for refusing all is ignored. Either answer closes the
    /// window, and that makes the inn load its lists again.
    /// </summary>
    [Tree("UI/Friends/Asking")]
    public static GameObject Asking() => Profile(Mode.NOTIFICATION, static (window, buttons) =>
    {
        var (refuse, accept) = (window.Node<FlowNode_RejectFriend>().Ignores(FlowNode_RejectFriend.PIN_OUT_ALL_REJECTED), window.Node<FlowNode_ReqApproveFriend>());
        Ui.Button(buttons, "Decline").Size(width: 180).Leads(refuse, FlowNode_RejectFriend.PIN_IN_ONE);
        Onward(buttons, "Accept").Leads(accept);
        refuse.Link(FlowNode_RejectFriend.PIN_OUT_ONE_REJECTED, window.Exit("Closed"));
        accept.Link("Success", window.Exit("Closed"));
    });

    [Tree("UI/Friends/Speaker")]
    public static GameObject Speaker() => Profile(Mode.CHAT, Blocking);

    /// <summary>
    /// Private, since it is opened from the list of the blocked below. The buttons are those of
    /// Speaker; only the mode differs, and with it the marks in the values.
    /// </summary>
    [Tree("UI/Friends/Unheard")]
    private static GameObject Unheard() => Profile(Mode.BLOCK, Blocking);

    /// <summary>
    /// Both buttons are built, though only one can fit a given member; their keys let the window
    /// tell them apart.
    /// </summary>
    [Tree("UI/Friends/Member")]
    public static GameObject Member() => Profile(Mode.GUILD_MEMBER, static (window, buttons) =>
    {
        Parting(window, buttons).Key("btn_guild_friend_remove");
        Befriending(window, buttons).Key("btn_guild_friend_add");
    });

    [Tree("UI/Friends/Blocked")]
    public static GameObject Blocked()
    {
        var window = Dialog<BlackList>("Blocked", "Blocked", WindowSize.Medium);
        var list = Ui.List(window);
        var row = Ui.Item<BlackListItem>(list);
        UnitParts.Face(row, 62);
        row.Name = Ui.Text(row, "", TextLook.Heading).Grow();
        (row.Lv, row.LastLogin) = (Pair(row, "Level"), Pair(row, "Seen", TextLook.Secondary));
        (window.ItemTemplate, window.ItemEmpty) = (row, Empty(list.ViewArea!, "You have blocked nobody.").GameObject);
        // One label has two duties: it says that nobody is blocked, and it is also the label for
        // the message about chat maintenance.
        window.ChatMaintenanceMsg = window.ItemEmpty.Get<Label>();
        var pins = window.Pins();
        var (_, back, next) = Ui.Pager(window, out window.Pager);
        (window.Prev, window.Next) = (back.Leads(pins, "Prev"), next.Leads(pins, "Next"));
        // Load is entered from three sides: at the start, when the window's pins ask for the list,
        // and when a profile closes, since the player may have been unblocked there. Maintenance
        // leads to the same refresh as success, so the window is drawn either way.
        var load = window.AtStart().Link(window.Node<FlowNode_ReqChatBlackList>());
        pins.Link("BlackList Request", load).Link("Success", pins, "Refresh");
        load.Link("Maintenance", pins, "Refresh");
        pins.Link("Detail Request", window.Popup(Unheard), "Create").Link("Destroyed", load);
        return window.GameObject;
    }

    /// <summary>Ends a battle, but first asks about those in it whom the player may want to see again.</summary>
    public static FlowNode_QuestResultFriendRequest Farewell(Component result, FlowNode_EndQuest end)
    {
        // Both outcomes have to reach end, or the battle would not be closed. When nobody can be
        // asked, End follows directly; otherwise it waits until Met is destroyed. The node is
        // returned for the caller to set off.
        var met = result.Node<FlowNode_QuestResultFriendRequest>();
        met.Link(FlowNode_QuestResultFriendRequest.PIN_OUT_CANNNOT_REQUEST, end, "End");
        met.Link(FlowNode_QuestResultFriendRequest.PIN_OUT_CAN_REQUEST, result.Popup(Met), "Create").Link("Destroyed", end, "End");
        return met;
    }

    /// <summary>After a battle: those whom the player fought beside, to befriend or to block.</summary>
    [Tree("UI/Friends/Met")]
    public static GameObject Met()
    {
        var window = Dialog<RectTransform>("Met", "Well fought", WindowSize.Medium);
        var met = window.Node<FlowNode_QuestResultFriendRequest>();
        // Both titles are built and handed over apart, so that the node can show the one that fits
        // the battle.
        met.TitleText_Normal = Ui.Text(window, "Would you like to meet again?", TextLook.Secondary, Align.MiddleCenter).GameObject;
        met.TitleText_RaidRescue = Ui.Text(window, "These came when you called.", TextLook.Secondary, Align.MiddleCenter).GameObject;
        var row = Ui.Row<FriendWindowItem>(Ui.List(window));
        UnitParts.Face(row, 62);
        Ui.Value(row, SUPPORTER_NAME, TextLook.Heading).Grow();
        row.FriendMark = Ui.Icon(row, Sign.Heart).GameObject;
        (row.toggle, row.block) = (Ui.Toggle(row, "Befriend"), Ui.Toggle(row, "Block"));
        met.Template = row.Hidden().GameObject;
        var ask = window.Node<FlowNode_RequestFriend>();
        Onward(Ui.Footer(window), "Done").Leads(ask, PIN_IN_REQUEST_ROWS);
        // Failures and refusals close the window just as success does, because Farewell waits for
        // its destruction to end the battle. An output missing from this list would leave the
        // player in the window after pressing Done.
        ask.Link(["Success", PIN_OUT_NOTHING_ASKED, PIN_OUT_BLOCKED, PIN_OUT_ASKED_AND_BLOCKED, PIN_OUT_FAILED, .. Refusals], window.Exit("Closed"));
        window.AtStart().Link(met, FlowNode_QuestResultFriendRequest.PIN_IN_ALL);
        return window.GameObject;
    }

    /// <summary>
    /// The frame that the modes share. The footer has to exist before addButtons is called, so that
    /// comes last; everything above it is the same in each mode but for the marks in the values and
    /// the way the player is loaded.
    /// </summary>
    private static GameObject Profile(Mode mode, Action<FriendDetailWindow, Component> addButtons)
    {
        var window = Ui.Dialog<FriendDetailWindow>("Profile" + mode, WindowSize.Large);
        var values = window.Values();
        // Tells the window in which mode it stands: each opener that belongs to this mode enters
        // its key as true. For other modes no key is entered.
        foreach (var opener in Openers.Where(opener => opener.Mode == mode)) values.list.AddField(opener.Key, true);
        Ui.Header(window, exit: "Closed").Shows(FRIEND_NAME);
        var top = Ui.Line(window, 20);
        UnitParts.Face(top, 110);
        var facts = Ui.Stack(top, 4);
        Missions.MissionRoom.Title(facts, AwardItem.PlayerType.Friend);
        Pair(facts, "Level").Shows(FRIEND_LEVEL);
        Pair(Ui.Line(facts).Shows(GUILD_OTHER_TOGGLE_ON), "Guild", TextLook.Strong).Shows(GUILD_OTHER_NAME);
        Pair(facts, "Seen", TextLook.Strong).Shows(FRIEND_LASTLOGIN);
        Pair(Ui.Line(facts).Only(Hosting.WithOthers), "Code", TextLook.Strong).Shows(FRIEND_FRIENDCODE);
        var lent = Ui.Panel(window, Plate.Inset, 14, 6);
        Ui.Text(lent, "Lends", TextLook.Secondary);
        // Places needs a SupportSettingRootWindow to fill, so the panel is given one, which here
        // only holds the places. OnlyLooks is set because these are another's units: a press may
        // show them but not change them.
        foreach (var place in Lending.Places(lent.GameObject.Add<SupportSettingRootWindow>().Key("element_window"), 92))
            Ui.Press(place).GameObject.Add<MemberLook>().OnlyLooks = true;

        // Sent when the lent units have arrived and when the heart has changed. It reaches the
        // window through the binding to OnEvent below.
        var redraw = window.Node<FlowNode_EventCall>(static n => n.Key = "REFRESH");
        window.GameObject.Add<EventCall>().Events.Bind(window.OnEvent);
        var units = window.Node<FlowNode_ReqFriendSupport>(n => n.m_SerializeValue = values).Ignores(FlowNode_ReqFriendSupport.OUTPUT_FRIEND_SUPPORT_FAILED);
        // The comparison rests on the order of the values in Mode. Those before BLOCK ask for the
        // lent units at once; from BLOCK on, the player's details are fetched first, and the units
        // only if that succeeds. A new mode falls on one side or the other by its position in the
        // enum.
        if (mode < Mode.BLOCK) window.AtStart().Link(units);
        else window.AtStart().Link(window.Node<FlowNode_ReqChatUserDetail>(n => n.detail = window)).Link("Success", units);
        units.Link(FlowNode_ReqFriendSupport.OUTPUT_FRIEND_SUPPORT_SUCCESS, redraw);

        var favourite = Ui.Line(top).Size(width: 220).Key("btn_favorite").Hidden();
        Heart<FlowNode_Friend_RemoveFavorite>("A favourite", ButtonKind.Cobalt, "btn_favorite_on");
        Heart<FlowNode_Friend_RequestFavorite>("Make favourite", ButtonKind.Plain, "btn_favorite_off");
        Ui.Space(window);
        var buttons = Ui.Footer(window);
        // The footer is entered with the number of the mode as its group, so the values tie these
        // buttons to this mode.
        values.list.list.Add(new SerializeValue("buttons", buttons.GameObject) { group = (int)mode });
        addButtons(window, buttons);
        return window.GameObject;

        // Both hearts stand in one line that starts hidden, and their keys, ending in on and off,
        // tell them apart. Success redraws the window and leaves it open.
        void Heart<T>(string text, ButtonKind kind, string key) where T : FlowNode_Friend_Favorite
        {
            var request = window.Node<T>();
            Ui.Button(favourite, text, kind, icon: Sign.Heart).Grow().Key(key).Leads(request);
            request.Link("Success", redraw);
        }
    }

    /// <summary>
    /// Only success leads on: a message, and when that is done the window closes. After a refusal
    /// the profile stays open. The button is returned so that each caller can give it the key of
    /// its own mode.
    /// </summary>
    private static VIDA_Button Befriending(Component window, Component buttons)
    {
        var ask = window.Node<FlowNode_RequestFriend>().Ignores([.. Refusals, PIN_OUT_NOTHING_ASKED, PIN_OUT_BLOCKED, PIN_OUT_ASKED_AND_BLOCKED, PIN_OUT_FAILED]);
        ask.Link("Success", window.Message("sys.INN_ASKED")).Link("Done", window.Exit("Closed"));
        return Onward(buttons, "Add friend").Leads(ask, "Request");
    }

    /// <summary>
    /// Only Yes leads on, and the window closes only once the friend has been removed. No is linked
    /// to nothing, so the profile stays as it was.
    /// </summary>
    private static VIDA_Button Parting(Component window, Component buttons)
    {
        var question = window.Question("sys.INN_PART");
        question.Link("Yes", window.Node<FlowNode_RemoveFriend>()).Link(FlowNode_RemoveFriend.PIN_OUT_REMOVED, window.Exit("Closed"));
        return Ui.Button(buttons, "Remove friend").Size(width: 180).Leads(question, "Open").WhyNot("Favourites stay. Take the heart back first.");
    }

    /// <summary>
    /// Blocking and friendship have a line each, with a key, so that either can be shown or hidden
    /// as a whole. Blocking asks first, while unblocking is done at once; both close the window on
    /// success.
    /// </summary>
    private static void Blocking(Component window, Component buttons)
    {
        var (block, friend) = (Ui.Line(buttons).Key("btn_block"), Ui.Line(buttons).Key("btn_block_friend"));
        var (question, free) = (window.Question("sys.INN_BLOCK"), window.Node<FlowNode_ReqRemoveChatBlackList>());
        question.Link("Yes", window.Node<FlowNode_ReqAddChatBlackList>().Ignores("CanNotAddBlackList")).Link("Success", window.Exit("Closed"));
        free.Link("Success", window.Exit("Closed"));
        Ui.Button(block, "Block", ButtonKind.Danger).Size(width: 180).Key("btn_block_on").Leads(question, "Open");
        Ui.Button(block, "Unblock").Size(width: 180).Key("btn_block_off").Leads(free);
        Ui.Button(block, "Report").Only(Hosting.Operated).Leads(window.Popup(Contact.Report), "Create");
        Parting(window, friend).Key("btn_block_friend_remove");
        Befriending(window, friend).Key("btn_block_friend_add");
    }

    /// <summary>Input 10 asks; output 1 follows a yes.</summary>
    private static FlowNode_YesNoDialog Question(this Component on, string text) => on.Node<FlowNode_YesNoDialog>(n => (n.Text, n.systemModal, n.systemModalPriority) = (text, true, 1));
}
