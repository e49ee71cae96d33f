/*
 * Builds the inn's scene: a counter with doors to other windows, and a room with three pages, for
 * friends, for requests and for finding somebody. Two nodes are handed around: load asks for the
 * friend list, and loaded, which follows on its success, asks for the followers and then has the
 * window and the lists refreshed. Popups opened from the pages and the counter enter load again
 * once they are destroyed. Scene makes both nodes first and then fills the pages. Rows builds the
 * lists, both for the pages and for the window of namesakes.
 */
using Content.Home;
using Content.Shops;
using static Content.Kit.RoomParts;
using static VIDA.ParameterTypes;

namespace Content.Friends;

/// <summary>The Cracked Jug, where friends meet: who they are, who has asked, and whom one looks for.</summary>
internal static class InnRoom
{
    /// <summary>
    /// A constant, because the attribute on Scene needs its argument at compile time; the root is
    /// made under the same name.
    /// </summary>
    public const string Name = "Inn";

    [Scene(Name)]
    private static GameObject Scene()
    {
        var root = Rooms.Root(Name);
        var inn = Ui.Screen<InnWindow>("Inn");
        inn.Transform.SetParent(root.Transform, false);
        Shortcuts.Header(inn, "The Cracked Jug");
        Kit.Values.Purse(inn);
        var (counter, room) = (Ui.Panel(inn, Plate.Window, 22, 10).Size(width: 330), Ui.Panel(inn, Plate.Window, 24, 10));
        var pages = Ui.Pages(room, "Friends", "Requests", "Find");
        // Ui.Pages takes the names in order, so toggle 1 is Requests. The toggles are gathered
        // while the pages are still empty; a toggle added within a page would be found by the same
        // search.
        inn.NotificationBadge = Ui.Waits(room.AllInChildren<Toggle>()[1]);

        // Whatever happened in a window may have changed both lists.
        var load = inn.Node<FlowNode_FriendList>();
        // Link returns the node it leads to, so loaded is the follower request at the end of this
        // chain. What hangs on its success comes after both answers are in; hung on load, it would
        // run before the followers are known.
        var loaded = inn.AtStart().Link(load, FlowNode_FriendList.PIN_IN_REQUEST_WITH_ASKERS).Link("Success", inn.Node<FlowNode_ReqFriendFollower>());
        loaded.Link("Success", inn.Pins(), "Refresh");
        loaded.Link("Success", inn.Updates(), "Update");
        // Only tabs 0 and 1 ask again when they are chosen, through the events INN_PAGE_0 and
        // INN_PAGE_1. The third page holds no list that could be out of date.
        foreach (var (i, page) in room.AllInChildren<Toggle>()[..2].Index())
            page.Heard(inn, "INN_PAGE_" + i).Link(load, FlowNode_FriendList.PIN_IN_REQUEST_WITH_ASKERS); // others may have asked or answered meanwhile
        FriendsPage(inn, pages[0], room.AllInChildren<Toggle>(), load, loaded);
        RequestsPage(inn, pages[1], load, loaded);
        FindPage(inn, pages[2], load);
        Counter(inn, counter, load);
        inn.Hearing(Rooms.Leaving).Link("Triggered", inn.Speaks(FlowNode_ShopVoice2.EType.sakaba), FlowNode_ShopVoice2.Farewell);
        return root;
    }

    /// <summary>A face, and beside it the name, the level and when the player was last here.</summary>
    public static void Who(Component row)
    {
        // No player is passed in. The parts name parameters such as FRIEND_NAME, so one row can
        // serve as the template for a whole list.
        UnitParts.Face(row, 66);
        var words = Ui.Stack(row, 4);
        var name = Ui.Line(words, 6);
        Ui.Value(name, FRIEND_NAME, TextLook.Heading).Wrap = false;
        Ui.Icon(name, Sign.Heart, 18).Shows(FRIEND_ISFAVORITE).Color = Skin.Iron;
        Missions.MissionRoom.Title(name, AwardItem.PlayerType.Friend);
        var facts = Ui.Line(words, 14);
        Pair(facts, "Level", TextLook.Strong).Shows(FRIEND_LEVEL);
        Pair(facts, "Seen", TextLook.Secondary).Shows(FRIEND_LASTLOGIN);
    }

    /// <summary>
    /// Fills the counter. The way to let friends in is kept to Hosting.Alone and the panel with the
    /// player's own code to Hosting.WithOthers, since a code is of use only where others can come.
    /// </summary>
    private static void Counter(InnWindow inn, Component counter, FlowNode load)
    {
        var keeper = Ui.Image(Ui.Line(counter, align: Align.MiddleCenter), Skin.Piece("portrait_3")).Named("Keeper").Size(150, 150);
        Ui.Picture(keeper, Ref.To<Texture2D>("PortraitsM/colm")).Cover(8, 8, 8, 8);
        Ui.Image(keeper, Skin.Piece("portrait_line")).Cover();
        Ui.Text(counter, "Come in, come in. Mind the step; it moves.", TextLook.Secondary, Align.MiddleCenter);
        inn.LetsFriendsIn(Ui.Line(counter).Only(Hosting.Alone)).Grow();
        var code = Ui.Line(Ui.Panel(counter, Plate.Inset, 10).Only(Hosting.WithOthers), 8);
        Pair(Ui.Stack(code), "Your code").Shows(GLOBAL_PLAYER_FRIENDCODE);
        var copy = inn.Node<FlowNode_CopyFriendID>();
        Ui.Button(code, "Copy", size: ButtonSize.Small).Leads(copy);
        copy.Link(inn.Message("sys.INN_CODE_COPIED"));
        Ui.Space(counter);
        // This button is needed again, so it is kept: the window holds its object, and the badge
        // sits on it.
        var presents = Door("Presents", Sign.Gift, FriendPresents.Screen);
        inn.FriendPresentButton = presents.GameObject;
        presents.GameObject.Add<FriendPresentBadge>().BadgeObject = Ui.Waits(presents);
        Door("Units you lend", Sign.Party, Lending.Screen);
        Door("Most borrowed", Sign.Crown, Lending.Ranking);
        Door("Blocked", Sign.Lock, Profiles.Blocked);
        Ui.Button(counter, "Missions", ButtonKind.Cobalt, icon: Sign.Mission).Grow().Leads(Missions.Ways.ToRecords(inn, TrophyCategorys.Multi), "Record");

        // Makes a popup and the button that creates it. Once the popup is destroyed the lists load
        // again, since the player may have befriended, left or blocked somebody in it. The text
        // doubles as the button's name, so two doors should not share one.
        VIDA_Button Door(string text, Sign sign, Func<GameObject> screen)
        {
            var window = inn.Popup(screen);
            window.Link("Destroyed", load, FlowNode_FriendList.PIN_IN_REQUEST_WITH_ASKERS);
            return Ui.Button(counter, text, ButtonKind.Cobalt, icon: sign).Named(text).Grow().Leads(window, "Create");
        }
    }

    /// <summary>Of whom the player may choose one, in two columns.</summary>
    /// <param name="chosen">Opens what shows them.</param>
    private static FriendList Rows(Component page, FriendStates type, FlowNode_GUI chosen)
    {
        // The cells are 418 wide and 92 high, and the row below is made 92 high to fit; change
        // both together.
        var view = Ui.List(page, 2, new(418, 92), 10);
        var list = view.Content!.GameObject.Add<FriendList>();
        var row = Ui.Item<ListItemEvents>(view, 92);
        Who(row);
        // Only those who have asked carry the tag; choosing such a row opens the window in which
        // they are answered.
        if (type == FriendStates.Follwer) Ui.Tag(row, Align.LowerRight, -12, 14, "Answer", TagLook.Yolk);
        (list.FriendType, list.ItemTemplate) = (type, row.GameObject);
        // The node sits on the list and not on the window, because the lists of friends and of
        // requests share one window but open different profiles.
        list.Node<FlowNode_OnFriendSelect>().Link(chosen, "Create");
        return list;
    }

    /// <summary>Those whom a name fits.</summary>
    [Tree("UI/Friends/Namesakes")]
    private static GameObject Namesakes()
    {
        // A RectTransform is enough, as the window has no logic of its own. It uses Rows and not
        // People because it takes no part in loading again; choosing a name opens the profile from
        // here.
        var window = Dialog<RectTransform>("Namesakes", "Whom do you mean?", WindowSize.Large);
        Rows(window, FriendStates.None, window.Popup(Profiles.Found));
        return window.GameObject;
    }

    /// <summary>
    /// A list that keeps up with changes: the rows, a text for when there are none, and two links
    /// into the shared cycle. Closing a profile enters load, and the success of loaded refreshes
    /// this list. ItemEmpty is set by the time this returns, so the caller may build on it.
    /// </summary>
    private static FriendList People(InnWindow inn, Component page, FriendStates type, string nobody, Func<GameObject> profile, FlowNode load, FlowNode loaded)
    {
        var chosen = inn.Popup(profile);
        var list = Rows(page, type, chosen);
        list.ItemEmpty = Empty(page, nobody).GameObject;
        chosen.Link("Destroyed", load, FlowNode_FriendList.PIN_IN_REQUEST_WITH_ASKERS);
        loaded.Link("Success", inn.Node<FlowNode_GameObject>(n => n.Target = list), "Refresh");
        return list;
    }

    private static void FriendsPage(InnWindow inn, Component page, Toggle[] tabs, FlowNode load, FlowNode loaded)
    {
        var top = Ui.Line(page);
        Pair(top, "Friends").Shows(PLAYER_FRIENDNUM).OutOf().Shows(PLAYER_FRIENDMAX);
        Ui.Space(top);
        // Has to come before ToRequests and ToFind are made, since Leads builds inside
        // friends.ItemEmpty, which People sets.
        var friends = People(inn, page, FriendStates.Friend, "Nobody yet.", Profiles.Friend, load, loaded);
        friends.SortPulldown = Ui.Pulldown(top, 240);
        inn.ToRequests = Leads("Somebody is waiting for your answer.", tabs[1], "To the requests");
        inn.ToFind = Leads("Your first friends bring gems by post.", tabs[2], "Find somebody");

        // Both ways are put at the same spot below the centre, so they would cover each other if
        // shown together; the window holds each by itself. The button does not open a page
        // directly but switches on the toggle of its tab.
        GameObject Leads(string why, Toggle tab, string where)
        {
            var way = Ui.Stack(friends.ItemEmpty!, 14).Place(Align.MiddleCenter, 0, -70, 420, 90);
            Ui.Text(way, why, TextLook.Strong, Align.MiddleCenter);
            Ui.Button(Ui.Line(way, align: Align.MiddleCenter), where, ButtonKind.Yolk).Size(width: 240).Leads(inn.Node<FlowNode_ToggleChange>(n => n.Target = tab), "enable");
            return way.GameObject;
        }
    }

    private static void RequestsPage(InnWindow inn, Component page, FlowNode load, FlowNode loaded)
    {
        People(inn, page, FriendStates.Follwer, "Nobody is waiting for an answer.", Profiles.Asking, load, loaded);
        // Only the input for all is used here, so the output for a single refusal has nothing to
        // lead to. Profiles.Asking does the reverse.
        var refuse = inn.Node<FlowNode_RejectFriend>().Ignores(FlowNode_RejectFriend.PIN_OUT_ONE_REJECTED);
        inn.DeclineAll = Ui.Button(Ui.Footer(page, Align.MiddleRight), "Decline all").Leads(refuse, FlowNode_RejectFriend.PIN_IN_ALL).WhyNot("Nobody is waiting for an answer.");
        // No popup closes here that would load the lists again, so the refusal does it itself.
        refuse.Link(FlowNode_RejectFriend.PIN_OUT_ALL_REJECTED, load, FlowNode_FriendList.PIN_IN_REQUEST_WITH_ASKERS);
    }

    private static void FindPage(InnWindow inn, Component page, FlowNode load)
    {
        Ui.Space(page);
        Ui.Text(page, "Whom are you looking for?", TextLook.Name, Align.MiddleCenter);
        Ui.Text(page, "Type a friend’s code, or the first three letters of a name.", TextLook.Secondary, Align.MiddleCenter).Only(Hosting.WithOthers);
        Ui.Text(page, "Type the first three letters of a neighbour’s name.", TextLook.Secondary, Align.MiddleCenter).Only(Hosting.Alone);
        // One node serves both buttons and reads the one field; the pin that a button enters,
        // ByCode or ByName, decides what kind of search it is.
        var find = inn.Node<FlowNode_FindFriend>();
        var sought = Ui.Field(Ui.Line(page, align: Align.MiddleCenter), "…", 14).Named("Sought").Size(width: 420);
        find.InputFieldFriendID = sought;
        var buttons = Ui.Footer(page);
        Ui.Button(buttons, "By code").Only(Hosting.WithOthers).Size(width: 200).Leads(find, FlowNode_FindFriend.ByCode).Sends(sought);
        Onward(buttons, "By name").Leads(find, FlowNode_FindFriend.ByName).Sends(sought);
        var names = Ui.Line(page, 12, Align.MiddleCenter);
        Ui.Text(names, "You know no names yet? Choose somebody here:", TextLook.Secondary).Wrap = false;
        // From the ranking one can open a player's profile and befriend or block them there, hence
        // the load afterwards.
        var known = inn.Popup(Lending.Ranking);
        known.Link("Destroyed", load, FlowNode_FriendList.PIN_IN_REQUEST_WITH_ASKERS);
        Ui.Button(names, "Most borrowed", size: ButtonSize.Small, icon: Sign.Crown).Named("MeetOthers").Leads(known, "Create");
        Ui.Space(page);
        var first = Ui.Line(page, 8, Align.MiddleCenter);
        Ui.Icon(first, Emblem.Gem, 28);
        Ui.Text(first, "Your first friends bring gems by post.", TextLook.Secondary).Wrap = false;
        Ui.Value(first, FIRST_FRIEND_COUNT, TextLook.Number).OutOf().Shows(FIRST_FRIEND_MAX);
        var invite = inn.Node<FlowNode_InviteFriend>();
        invite.Link(inn.Message("sys.INVITATION_COPIED"));
        Ui.Button(Ui.Line(page, align: Align.MiddleCenter).Only(Hosting.Operated), "Invite somebody", size: ButtonSize.Small, icon: Sign.Link).Leads(invite, "Whatsapp");
        Ui.Space(page);
        // A search ends in one of three ways, and FlowNode_FoundFriends parts the first two. One
        // hit opens the profile at once; several, say four, open Namesakes, which leads on to the
        // same profile; none brings only a message.
        var found = find.Link(FlowNode_FindFriend.Found, inn.Node<FlowNode_FoundFriends>());
        found.Opens("One", Profiles.Found).Link("Destroyed", load, FlowNode_FriendList.PIN_IN_REQUEST_WITH_ASKERS);
        found.Opens("Several", Namesakes).Link("Destroyed", load, FlowNode_FriendList.PIN_IN_REQUEST_WITH_ASKERS);
        find.Link(FlowNode_FindFriend.NotFound, inn.Message("sys.INN_NOT_FOUND"));
    }
}
