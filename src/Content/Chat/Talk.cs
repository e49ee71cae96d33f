using System.Text.Json;
using Content.Friends;
using Content.Home;
using static VIDA.ChatWindow;

namespace Content.Chat;

/// <summary>Chat: a sheet at the left that opens over whichever room the player is in.</summary>
internal static partial class Talk
{
    /// <summary>The event that opens it, from a button or as a global one.</summary>
    public const string Opening = "CHAT_OPEN";

    private const float Width = 620;
    private const int Order = 40;

    private static readonly string[] Stamps = [.. Enumerable.Range(1, 12).Select(static id => id.ToString())];

    /// <summary>The chat of the scene "Home". Its button, with the last thing that was said, lies on the town's screen.</summary>
    public static GameObject AtHome(GameObject town)
    {
        var chat = Sheet("Talk");
        chat.Doorbell(Opening).Link(chat.Pins(), PINID_IN_CAHTWINDOW_OPEN);
        var button = Ui.Button(town, "", icon: Sign.Chat).Named("Chat").Place(Align.LowerLeft, 24, 294, 64, 56).Click(Opening);
        (chat.OpenCloseButton, chat.UpdateMessageBadge) = (button.GameObject, Ui.Hints(Home.Home.NotForNewcomers(town, button))); // a quiet mark, since others talk all day
        var plate = Ui.Image(Home.Home.Later(town, town), Skin.Piece("dark")).Named("LastSaid").Place(Align.LowerLeft, 96, 301, 300, 44); // the town behind it is busy
        (plate.Kind, plate.RaycastTarget) = (ImageKind.Sliced, false);
        var last = chat.ClosedShowMessageText = Ui.Text(plate, "", TextLook.Strong, Align.MiddleLeft).Cover(14, 2, 12, 4);
        last.Rich = false;
        last.Truncate = true;
        last.Color = Color.White;
        chat.ClosedShowMessage = plate.GameObject;
        return chat.GameObject;
    }

    /// <summary>
    /// The chat of a battle of several players, with a button in that corner, above the one for cheers. Those who only watch have none.
    /// </summary>
    public static void InBattle(FlowNode display, Component corner)
    {
        var chat = Sheet("BattleTalk");
        chat.Transform.SetParent(display.Transform, false);
        chat.Cover().Hidden().Get<Canvas>()!.OverrideSorting = true; // over the commands, too
        var button = Ui.Button(corner, "", icon: Sign.Chat).Named("Talk").Place(Align.MiddleLeft, 20, 66, 56, 56).Click(chat.Own("CHAT_OPEN"));
        Marked(button);
        chat.Event(chat.Own("CHAT_OPEN")).Link(chat.Pins(), PINID_IN_CAHTWINDOW_OPEN);
        display.Switches(FlowNode_BattleUI_MultiPlay.PIN_OUT_AUDIENCE_MODE, button, false);

        // While a match is told to those who watch it, no other request gets through: theirs would wait for its end.
        var watches = display.Node<FlowNode_Startup>().Link(display.Node<FlowNode_MultiPlayVersusType>(), FlowNode_MultiPlayVersusType.CHECK_AUDIENCE);
        watches.Switches("NG", chat, true);
    }

    /// <summary>Lets a button for chat show that others have said something.</summary>
    public static void Marked(Component button, eChatType tab = eChatType.Room)
    {
        var mark = button.GameObject.Add<ChatMark>();
        (mark.Tab, mark.Mark) = (tab, Ui.Waits(button));
    }

    [Data(ChatStamp.CHAT_STAMP_IMAGE_PATH)]
    private static SpriteSheet StampPictures() => new() { Items = [.. Stamps.Select(static name => new SpriteSheet.Item { n = name, s = Ref.To<Sprite>("Stamps/" + name) })] };

    [File(ChatStamp.CHAT_STAMP_MASTER_PATH + ".json")]
    private static string StampList() =>
        JsonSerializer.Serialize(Stamps.Select(static (name, i) => new { pk = i + 1, fields = new { id = i + 1, img_id = name, iname = name, is_private = 0 } }));

    /// <summary>Their names are in the texts. The first two are for beginners.</summary>
    [File(ChatUtility.CHAT_CHANNEL_MASTER_PATH + ".json")]
    private static string Channels() => JsonSerializer.Serialize(Enumerable.Range(1, 40).Select(static id => new { pk = id, fields = new { id, category_id = id <= 2 ? 2 : 1, name = "" } }));

    private static ChatWindow Sheet(string name)
    {
        var top = new GameObject(name, typeof(Canvas), typeof(Raycaster));
        top.Get<Canvas>()!.SortingOrder = Order;
        var chat = top.Add<ChatWindow>();
        var root = Ui.Clear(top, "Root");
        var sheet = Ui.Clear(root, "Sheet").Hidden();
        Ui.Image(sheet, Skin.Shade).Named("Shade").Cover();
        Ui.TapArea(sheet).Click(chat.Own("CHAT_CLOSE"));
        var panel = Ui.Panel(sheet, Plate.Window, 22, 8).Place(Align.MiddleLeft, 14, 0, Width, 722);
        panel.RaycastTarget = true;
        chat.RootWindow = root.GameObject;
        Head(chat, panel);
        chat.ScrollView = Ui.List(panel, gap: 8);
        (chat.MessageRoot, chat.MessageTemplate) = (chat.ScrollView.Content!.GameObject, Row(chat).GameObject);
        chat.noMessagesText = Ui.Text(chat.ScrollView.Transform, "Nobody has said anything here.", TextLook.Secondary, Align.MiddleCenter).Cover();
        chat.noMessagesText.Transform.SetParent(chat.ScrollView.Transform, false);
        Foot(chat, panel);
        var shut = Ui.Panel(panel, Plate.Inset, 40).Cover(12, 79, 8, 10); // hides the scroll bar, too
        (chat.MaintenancePanel, chat.MaintenanceMsgText) = (shut.GameObject, Ui.Text(shut, "Chat is being mended.", align: Align.MiddleCenter));
        (chat.MaintenanceText, chat.NoUsedChatText) = (chat.MaintenanceMsgText.GameObject, Ui.Text(shut, "Chat is switched off in the options.", align: Align.MiddleCenter).GameObject);
        Connect(chat, sheet.GameObject);
        return chat;
    }

    private static void Head(ChatWindow chat, Component panel)
    {
        var line = Ui.Line(panel, 8);
        var group = line.GameObject.Add<ToggleGroup>();
        (chat.Tab_World, chat.WordlChatBadge) = Tab("World");
        (chat.Tab_Room, chat.RoomChatBadge) = Tab("Room");
        (chat.Tab_Guild, chat.GuildChatBadge) = Tab("Guild");
        (chat.Tab_Official, chat.OfficialChatBadge) = Tab("Crier");
        var channel = Ui.Button(line, "–", size: ButtonSize.Small).Named("Channel").Size(width: 84);
        chat.ChannelPanel = channel.GameObject;
        Ui.Button(line, "", icon: Sign.X).Named("Close").Click(chat.Own("CHAT_CLOSE")).GoesBack();
        var choice = chat.Above(ChannelChoice);
        channel.Leads(choice, "Create");
        choice.Link("Destroyed", chat.Pins(), PINID_IN_RESET);

        (Toggle, GameObject) Tab(string text)
        {
            var tab = Ui.TabButton(line, text, group, text == "World");
            return (tab, Ui.Waits(tab));
        }
    }

    private static void Foot(ChatWindow chat, Component panel)
    {
        var drawer = Ui.Panel(panel, Plate.Inset, 10, 6).Hidden();
        chat.UsefulRootObject = drawer.GameObject;
        StampShelf(chat, drawer);
        PhraseShelf(chat, drawer);
        chat.Caution = Ui.Text(panel, "", TextLook.Small).Place(Align.LowerLeft, 96, 6, 420, 18);
        chat.Caution.Color = Skin.Iron;
        chat.Caution.GameObject.Add<CanvasGroup>().Alpha = 0;
        chat.CautionAnimator = chat.Caution.Plays(new MotionGraph().State("rest").State("shown", new MotionClip().Fade(1, 1, 3).Fade(1, 0, 0.5f, begin: 3)).Go("shown", "onShowCaution")).Get<Animator>();
        var line = Ui.Line(panel, 8);
        chat.UsefulButton = Ui.Button(line, "", icon: Sign.Heart).Named("Stamps");
        var message = Ui.Field<InputFieldCensorship>(line, "Say something", CharacterLimit).Named("Message").Grow();
        (chat.InputFieldMessage, chat.InputPlaceholderText) = (message, message.Placeholder as Label);
        chat.SendMessageButton = message.Sender = Ui.Button(line, "Send", ButtonKind.Yolk).Click(chat.Own("CHAT_SEND"));
    }

    private static void Connect(ChatWindow chat, GameObject sheet)
    {
        var (pins, shown) = (chat.Pins(), chat.Node<FlowNode_ToggleGameObject>(n => n.Target = sheet));
        chat.AtStart().Link(pins, PINID_IN_CHAT_ENTER);
        chat.AtStart().Link(chat.Node<FlowNode_ReqChatAutoAssign>());
        chat.Hearing(Opening).Link(pins, PINID_IN_CAHTWINDOW_OPEN);
        chat.Event(chat.Own("CHAT_CLOSE")).Link(pins, PINID_IN_CAHTWINDOW_CLOSE);
        pins.Link(PINID_OU_OPEN, shown, "Enable");
        pins.Link(PINID_OU_OPEN, pins, PINID_IN_OPENED);
        pins.Link(PINID_OU_CLOSE, shown, "Disable");
        pins.Link(PINID_OU_CLOSE, pins, PINID_IN_CLOSED);
        Poll<FlowNode_ReqChatMessageWorld>(PINID_OU_REQUEST_WORLD);
        Poll<FlowNode_ReqChatMessageRoom>(PINID_OU_REQUEST_ROOM);
        Poll<FlowNode_ReqChatMessageGuild>(PINID_OU_REQUEST_GUILD);

        var send = chat.Event(chat.Own("CHAT_SEND")).Link(chat.Node<FlowNode_SendChatMessage>().Ignores("Failure"), FlowNode_SendChatMessage.PIN_IN_SEND_TEXT);
        pins.Link(PINID_OU_STAMP, send, FlowNode_SendChatMessage.PIN_IN_SEND_STAMP).Link("Success", pins, PINID_IN_SENT);
        send.Link("Interval", pins, PINID_IN_CAUTION);
        pins.Link(PINID_OU_TAP_ICON, chat.Above(Profiles.Speaker), "Create").Link("Destroyed", pins, PINID_IN_RESET);

        chat.Values();
        pins.Link(PINID_OU_GUILD_INFO, chat.Node<FlowNode_ReqGuildInfo>()).Link(FlowNode_ReqGuildInfo.PIN_DONE, pins, PINID_IN_GUILD_CONFIRM);
        pins.Link(PINID_OU_GUILD_ENTRY, pins, PINID_IN_CAHTWINDOW_CLOSE);
        pins.Link(PINID_OU_GUILD_ENTRY, Guilds.GuildRoom.Confirming(chat, GuildConfirm.eConfirmType.ENTRY_REQUEST, out _));

        void Poll<T>(int asks) where T : FlowNode_ReqChatMessage
        {
            var request = pins.Link(asks, chat.Node<T>());
            request.Link("Success", pins, PINID_IN_UPDATED);
            request.Link("ChatFailure", pins, PINID_IN_FAILED);
        }
    }

    /// <summary>A window over the sheet. Messages have no priority either, so they lie over it in their turn.</summary>
    private static FlowNode_GUI Above(this Component chat, Func<GameObject> template)
    {
        var node = chat.Popup(template);
        (node.SystemModal, node.Priority) = (true, -1);
        return node;
    }
}
