using static Content.Guilds.GuildParts;
using static Content.Kit.RoomParts;

namespace Content.Chat;

// The rows, the drawer of stamps and phrases, and the windows that open over the sheet.
internal static partial class Talk
{
    private static ChatLogItem Row(ChatWindow chat)
    {
        var stack = Ui.Stack(chat.ScrollView!, 4).Named("Said");
        var row = stack.GameObject.Add<ChatLogItem>();
        var both = Ui.Stack(stack, 0);
        (row.MessageRoot, row.Left, row.Right) = (both.GameObject, Side(row, both, isOwn: false), Side(row, both, isOwn: true));

        var invitation = Ui.Panel(stack, Plate.Row, 12, 4);
        var guild = Ui.Line(invitation, 10);
        Banner(guild, 40);
        Ui.Value(guild, ParameterTypes.GUILD_NAME, TextLook.Heading);
        row.GuildInviteMessage = Ui.Text(invitation);
        row.GuildInviteButton = Ui.Press(invitation).Click(chat.OnGuildEntryRequest, row.GameObject);
        var report = Ui.Panel(stack, Plate.Row, 12).Named("Report");
        (row.GuildRaidPartyParent, row.GuildRaidPartyMessage) = (report.GameObject, Ui.Text(report));
        var look = chat.Node<FlowNode_ReqGuildRaidReportDetail>();
        look.Link("Success", chat.Above(Guilds.RaidRoom.Report), "Create");
        Ui.Press(report).Click(row.OnTapReport).Leads(look);
        row.SystemMessageTextObj = Ui.Text(stack, "", TextLook.Secondary, Align.MiddleCenter);
        row.SystemMessageRootObj = row.SystemMessageTextObj.GameObject;
        var notice = Ui.Panel(stack, Plate.Inset, 14, 4);
        (row.OfficialMessageRootObj, row.OfficialMessageTitleObj, row.OfficialMessageTextObj) = (notice.GameObject, Ui.Text(notice, "", TextLook.Heading), Ui.Text(notice));
        row.OfficialJumpURLObj = Ui.Button<WebHelpButton>(Ui.Line(notice), "Read more", size: ButtonSize.Small);
        return row;
    }

    private static ChatLogItem.Side Side(ChatLogItem row, Component parent, bool isOwn)
    {
        var align = isOwn ? Align.MiddleRight : Align.MiddleLeft;
        var line = Ui.Line(parent, 10, isOwn ? Align.UpperRight : Align.UpperLeft);
        line.Backwards = isOwn;
        var face = Ui.Image(line, Things.Grounds[isOwn ? 2 : 1]).Named(isOwn ? "OwnFace" : "Poster").Size(56, 56);
        var side = new ChatLogItem.Side { Root = line.GameObject, Icon = Ui.Picture(face).Cover(3, 2, 3, 4) };
        Ui.Press(face).Click(row.OnTapIcon);
        var words = Ui.Stack(line, 2).Size(width: 420);
        var about = Ui.Line(words, 8, align);
        (side.NameObj, side.FuIDObj, side.PostAtObj) = (Ui.Text(about, "", TextLook.Strong), Ui.Text(about, "", TextLook.Small), Ui.Text(about, "", TextLook.Small));
        side.MessageBgImage = Ui.Panel(words, isOwn ? Plate.Row_Chosen : Plate.Inset, 12);
        side.MessageTextObj = Ui.Text(side.MessageBgImage);
        side.StampImageObj = Ui.Image(Ui.Line(words, align: align)).Size(110, 110);
        return side;
    }

    private static void StampShelf(ChatWindow chat, Component drawer)
    {
        var line = Ui.Line(drawer, 0, Align.MiddleCenter);
        var shelf = line.GameObject.Add<ChatStamp>();
        shelf.PrevPage = Turner(line, "EarlierStamps", Sign.Back, shelf.OnPrev);
        shelf.mStampObjects = [.. Enumerable.Range(0, ChatStamp.STAMP_VIEW_MAX).Select(i =>
        {
            var slot = Ui.Image(line).Named("Stamp" + (i + 1)).Size(76, 76);
            slot.RaycastTarget = true;
            slot.GameObject.Add<VIDA_Button>().Click(shelf.OnTapStamp, i);
            return slot;
        })];
        shelf.NextPage = Turner(line, "LaterStamps", Sign.Next, shelf.OnNext);
        shelf.Pins().Link("SetStampId", chat.Pins(), ChatWindow.PINID_IN_STAMP);
    }

    private static void PhraseShelf(ChatWindow chat, Component drawer)
    {
        var line = Ui.Line(drawer, 6);
        var shelf = line.GameObject.Add<ChatTemplateMessage>();
        shelf.chat_window = chat;
        Turner(line, "EarlierPhrases", Sign.Back, shelf.PageBack);
        shelf.template_message_buttons = [.. Enumerable.Range(0, 2).Select(i => Ui.Button(line, "…", size: ButtonSize.Small).Grow().Click(shelf.OnTapTemplateMessage, i))];
        Turner(line, "LaterPhrases", Sign.Next, shelf.PageNext);
        Ui.Button(line, "Edit", size: ButtonSize.Small).Leads(chat.Above(PhraseEditor), "Create");
    }

    private static VIDA_Button Turner(Component line, string name, Sign sign, Action turn) => Ui.Button(line, "", size: ButtonSize.Small, icon: sign).Named(name).Click(turn);

    [Tree("UI/Chat/Phrases")]
    private static GameObject PhraseEditor()
    {
        var window = Dialog<ChatEditTemplateMessage>("Phrases", "Your phrases", WindowSize.Medium);
        RowLayout[] lines = [.. Enumerable.Range(0, 6).Select(_ => Ui.Line(window))];
        window.input_fields = [.. lines.Select(static (line, i) => Ui.Field<InputFieldCensorship>(line, limit: 24).Named("Phrase" + (i + 1)).Grow())];
        window.submit_buttons = [.. lines.Select((line, i) => Ui.Button(line, "Save", size: ButtonSize.Small).Click(window.OnClickSubmitButton, i))];
        window.AtStart().Link(window.Pins(), ChatEditTemplateMessage.PIN_IN_INIT)
            .Link(ChatEditTemplateMessage.PIN_OUT_BAD_WORD, window.Message("sys.CHAT_PHRASE_REFUSED"));
        window.Pins().Link(ChatEditTemplateMessage.PIN_OUT_CHANGED, window.Message("sys.CHAT_PHRASE_KEPT"));
        return window.GameObject;
    }

    [Tree("UI/Chat/Channels")]
    public static GameObject ChannelChoice()
    {
        var window = Dialog<ChatChannelWindow>("Channels", "Channels", WindowSize.Medium);
        var sides = Ui.Columns(window, 1, 1);
        (window.PanelTemplate1, window.PanelTemplate2) = (Half(sides[0]), Half(sides[1]));
        window.ChannelPageItem = Ui.Button(Ui.Line(window, 8, Align.MiddleCenter).Named("Pages"), "…", size: ButtonSize.Small).Size(width: 150).BrightWhenOff().Hidden();
        var (pins, load) = (window.Pins(), window.Node<FlowNode_ReqChanelList>());
        var names = window.Node<FlowNode_ReqChatChannelMaster>();
        pins.Link("Request", names).Link("Success", load, "Request").Link("Success", pins, "Refresh");
        names.Link("Failed", load, "Request");
        pins.Link("Request(PageIndex)", load, "Request(SelectPageIndex)");
        return window.GameObject;

        ChatChannelPanel Half(Component column)
        {
            var panel = Ui.Stack(column, 4).GameObject.Add<ChatChannelPanel>();
            panel.Title = Ui.Text(panel, "", TextLook.Secondary);
            panel.items = [.. Enumerable.Range(0, 10).Select(_ =>
            {
                var row = Ui.Row<ChatChannelItem>(panel, 46);
                row.ChannelName = Ui.Text(row, "", TextLook.Strong).Grow();
                (row.Begginer, row.Current) = (Ui.Text(row, "For newcomers", TextLook.Small).GameObject, Ui.Icon(row, Sign.Check, 20).GameObject);
                row.Fever = Ui.Image<ImageArray>(row).Size(20, 20);
                row.Fever.Images = [Skin.Of(Emblem.Pip_Empty), Skin.Of(Emblem.Pip), Skin.Of(Emblem.Element_Fire)];
                Ui.Press(row).Click(panel.OnChannelChange, row.GameObject);
                return row;
            })];
            panel.Pins().Link("Channel Select", window.Exit("Closed"));
            return panel;
        }
    }
}
