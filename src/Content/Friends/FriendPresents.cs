using static Content.Kit.RoomParts;
using static VIDA.FlowNode_ReqPresentList;
using static VIDA.FriendPresentWindow;

namespace Content.Friends;

/// <summary>Wishes, presents that have come and presents that go out.</summary>
internal static class FriendPresents
{
    [Tree("UI/Friends/Presents")]
    public static GameObject Screen()
    {
        var top = Ui.MakeRect("FriendPresents").Cover();
        var host = top.Node<FriendPresentWindow>();
        var (wishes, presents, status) = (top.Node<FlowNode_ReqWishList>(), top.Node<FlowNode_ReqPresentList>(), top.Node<FlowNode_ReqPresentStatus>());
        wishes.Ignores(FlowNode_ReqWishList.PIN_OUT_GET_FAILED, FlowNode_ReqWishList.PIN_OUT_SET_FAILED);
        presents.Ignores(PIN_OUT_FETCH_FAILED, PIN_OUT_TAKE_FAILED, PIN_OUT_SEND_FAILED, PIN_OUT_GIVERS_FAILED);
        status.Ignores(FlowNode_ReqPresentStatus.PIN_OUT_FAILED);
        (host.m_RootWindowParam, host.m_WantWindowParam, host.m_GaveWindowParam) = (Root(host, presents), Offers(host), Senders(host));
        top.AtStart().Link(top.Node<FlowNode_FriendList>(), "Request").Link("Success", wishes, "Get")
            .Link(FlowNode_ReqWishList.PIN_OUT_GET_DONE, presents, PIN_IN_FETCH)
            .Link(PIN_OUT_FETCHED, status).Link(FlowNode_ReqPresentStatus.PIN_OUT_FETCHED, host, INPUT_ROOTWINDOW_OPEN);
        host.Link(OUTPUT_ROOTWINDOW_CLOSED, top.Exit("Closed"));

        top.Event("FRIENDPRESENT_WANTLIST_OPEN").Link(host, INPUT_WANTWINDOW_OPEN);
        top.Event("FRIENDPRESENT_WANTLIST_SELECT").Link(wishes, "Set").Link(FlowNode_ReqWishList.PIN_OUT_SET_DONE, host, INPUT_WANTWINDOW_CLOSE);
        wishes.Link(FlowNode_ReqWishList.PIN_OUT_SET_DONE, host, INPUT_ROOTWINDOW_REFRESH_WISHLIST);
        top.Event("FRIENDPRESENT_SENDERS").Link(presents, PIN_IN_FETCH_GIVERS).Link(PIN_OUT_GIVERS_FETCHED, host, INPUT_GAVEWINDOW_OPEN);
        presents.Link(PIN_OUT_TAKEN, top.Popup(Things.Window), "Create");
        presents.Link(PIN_OUT_TAKEN, host, INPUT_ROOTWINDOW_CLEAR_RECEIVELIST);
        var again = top.Node<FlowNode_ReqPresentList>(); // some may have come meanwhile
        again.Ignores(PIN_OUT_FETCH_FAILED, PIN_OUT_TAKEN, PIN_OUT_TAKE_FAILED, PIN_OUT_SENT, PIN_OUT_SEND_FAILED, PIN_OUT_GIVERS_FETCHED, PIN_OUT_GIVERS_FAILED);
        presents.Link(PIN_OUT_TAKEN, again, PIN_IN_FETCH).Link(PIN_OUT_FETCHED, host, INPUT_ROOTWINDOW_REFRESH_RECEIVELIST);
        var friends = top.Node<FlowNode_FriendList>();
        presents.Link(PIN_OUT_SENT, friends, "Request");
        var midnight = top.Hearing(GameManager.NewDay);
        midnight.Link(friends, "Request"); // each can be sent something again
        midnight.Link(host, INPUT_ROOTWINDOW_REFRESH_WISHLIST); // some are met in one month only
        friends.Link("Success", top.Node<FlowNode_ReqPresentStatus>().Ignores(FlowNode_ReqPresentStatus.PIN_OUT_FAILED))
            .Link(FlowNode_ReqPresentStatus.PIN_OUT_FETCHED, host, INPUT_ROOTWINDOW_REFRESH_SENDLIST);
        return top.GameObject;
    }

    private static FriendPresentRootWindow.SerializeParam Root(FriendPresentWindow host, FlowNode presents)
    {
        var window = Window(host, "PresentsRoot", "Presents", WindowSize.Large, INPUT_ROOTWINDOW_CLOSE);
        window.Values();
        var sides = Ui.Columns(window, 1, 2.2f);
        sides[1].Size(height: 566); // as tall as the window gets, or its tabs would jump away from the mouse
        Ui.Text(sides[0], "What you wish for", TextLook.Heading);
        Ui.Text(sides[0], "Friends send the first wish that can be met.", TextLook.Secondary);
        var wishes = Grid(sides[0], new(280, 112), 1, static cell => Present(cell, "Make a wish"), pressed: true);

        var tabs = Ui.Tabs(sides[1], "For you", "From you");
        tabs[0].Key("tgl_receive").Click("FRIENDPRESENT_TAB_RECEIVE");
        tabs[1].Key("tgl_send").Click("FRIENDPRESENT_TAB_SEND");
        host.Event("FRIENDPRESENT_TAB_RECEIVE").Link(host, INPUT_ROOTWINDOW_TAB_RECEIVE);
        host.Event("FRIENDPRESENT_TAB_SEND").Link(host, INPUT_ROOTWINDOW_TAB_SEND);
        var (receive, send) = (Ui.Stack(sides[1], 8).Grow(1, 1), Ui.Stack(sides[1], 8).Grow(1, 1));
        var received = Grid(receive, new(650, 100), 1, static cell =>
        {
            Present(cell);
            cell.Values().list.AddField("num", Pair(cell, "Sent", TextLook.Name));
            var who = Ui.Button(cell, "From whom?", size: ButtonSize.Small).Click("FRIENDPRESENT_SENDERS");
            who.Get<ButtonEvent>()!.events[0].valueList.AddField("item", cell.GameObject);
        });
        Nothing(host, receive, "PRESENT_RECEIVE", "Nothing has come. Friends can send you something once a day.");
        Onward(Ui.Footer(receive, Align.MiddleRight), "Open all").Key("btn_receive").Leads(presents, PIN_IN_TAKE_ALL);
        var friends = Grid(send, new(650, 100), 1, static cell =>
        {
            InnRoom.Who(cell);
            Present(Ui.Line(cell).Size(width: 270));
        });
        Nothing(host, send, "PRESENT_SEND", "Nobody is waiting for a present today.");
        var footer = Ui.Footer(send, Align.MiddleRight);
        window.Values().list.AddField("status", Ui.Text(footer, "", TextLook.Secondary).Grow());
        Onward(footer, "Send all").Key("btn_send").Leads(presents, PIN_IN_SEND_ALL);
        return new() { window = window.GameObject, tabReceive = receive.GameObject, tabSend = send.GameObject, wantList = wishes, receiveList = received, sendList = friends };
    }

    private static FriendPresentWantWindow.SerializeParam Offers(FriendPresentWindow host)
    {
        var window = Window(host, "Offers", "Wish for", WindowSize.Medium, INPUT_WANTWINDOW_CLOSE).Tall(480);
        return new() { window = window.GameObject, list = Grid(window, new(310, 104), 2, static cell => Present(cell), pressed: true) };
    }

    private static FriendPresentGaveWindow.SerializeParam Senders(FriendPresentWindow host)
    {
        var window = Window(host, "Senders", "With love from", WindowSize.Small, INPUT_GAVEWINDOW_CLOSE);
        return new()
        {
            window = window.GameObject,
            list = Grid(window, new(230, 60), 2, static cell => cell.Values().list.AddField("name", Ui.Text(cell, "", TextLook.Heading, Align.MiddleCenter).Grow())),
        };
    }

    /// <summary>A window that the code of its host opens and closes.</summary>
    public static RectTransform Window(FlowNode host, string name, string title, WindowSize size, int closes)
    {
        var window = Ui.Window(name, size).Plays(Motions.ByFlag("close", opens: false));
        string closing = $"{host.GameObject.Name}_{name}_CLOSE".ToUpperInvariant();
        Ui.Header(window, title, closing);
        host.Event(closing).Link(host, closes);
        window.SetParent(host.Transform, false);
        return window;
    }

    private static GameObject Grid(EngineObject parent, Vector2 size, int columns, Action<ContentNode> fill, bool pressed = false)
    {
        var list = Ui.List<ContentController>(parent, out _, size, columns, 8);
        var cell = Ui.Row<ContentNode>(list);
        fill(cell);
        if (pressed) Ui.Press(cell).Click(cell.OnClick);
        return list.GameObject;
    }

    private static void Nothing(Component host, Component page, string subject, string text)
    {
        var shown = host.Node<FlowNode_ToggleGameObject>(n => n.Target = Empty(page, text).GameObject);
        host.Hearing("EMPTY_" + subject).Link(shown, "Enable");
        host.Hearing("GOT_" + subject).Link(shown, "Disable");
    }

    private static void Present(Component line, string unset = "")
    {
        const float side = 76;
        var icon = line.GameObject.Add<FriendPresentItemIcon>();
        var frame = Ui.Image(line, Things.Grounds[0]).Size(side, side);
        var (item, coin) = (Ui.Picture(frame).Cover(7, 4, 7, 10), Ui.Picture(frame, Ref.To<Texture2D>("ItemIcon/it_gold")).Cover(7, 4, 7, 10));
        (icon.m_FrameObject, icon.m_IconObject, icon.m_CoinIconObject) = (frame.GameObject, item.GameObject, coin.GameObject);
        (icon.m_AmountObject, icon.m_ZenyObject) = (Count(item), Count(coin));
        var words = Ui.Stack(line, 0);
        (icon.m_NameObject, icon.m_SettingTextObject) = (Ui.Text(words, "", TextLook.Heading).GameObject, Ui.Text(words, unset, TextLook.Secondary).GameObject);
        if (unset.Length > 0)
        {
            var free = Ui.Image(icon.m_SettingTextObject.Transform, Things.Grounds[0]).Named("Free").Place(Align.MiddleLeft, -92, 0, side, side); // over the tile
            Ui.Icon(free, Sign.Plus).Place(Align.MiddleCenter, 0, 0, 32, 32).Color = Skin.Slate;
        }
        icon.m_NumValueObject = Pair(words, "You have", TextLook.Strong).GameObject;
        icon.m_NumObject = icon.m_NumValueObject.Transform.Parent!.GameObject;
        icon.m_TimeLimitObject = icon.m_TimeLimitValueObject = Ui.Text(words, "", TextLook.Small).GameObject;

        static GameObject Count(Component picture)
        {
            var strip = Ui.Image(picture, Skin.Piece("portrait_level")).Cover(-7, -4, -7, -10);
            Ground.SetDark(strip, true);
            var count = Ui.Text(strip, "", TextLook.Number, Align.MiddleCenter).Place(Align.LowerCenter, 0, 2, side, 18);
            count.Size = 15;
            return count.GameObject;
        }
    }
}
