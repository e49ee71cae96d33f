using System.Globalization;

namespace VIDA;

public class ChatChannelParam
{
    public int id;

    /// <summary>How much is going on in it.</summary>
    public int fever_level;
    public int category_id;
    public string? name;
}

public class JSON_ChatChannel
{
    public ChatChannelParam[]? channels;
}

public class JSON_ChatChannelAutoAssign
{
    public int channel;
    public int channel_one_page_num;
    public int max_channel_size;
}

public class ChatChannel
{
    public ChatChannelParam[] channels = [];

    /// <summary>Names and kinds are the client's own.</summary>
    public void Deserialize(JSON_ChatChannel? json)
    {
        channels = json?.channels ?? channels;
        var known = GameManager.Instance.GetChatChannelMaster();
        foreach (var channel in channels)
            if (known.ElementAtOrDefault(channel.id - 1) is { } about) (channel.category_id, channel.name) = (about.category_id, about.name);
    }
}

[NodeType("System/ReqChat/ReqChatChannelList")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_IN_REQUEST_PAGE, "Request(SelectPageIndex)", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
public class FlowNode_ReqChanelList : RequestNode<JSON_ChatChannel>
{
    public const int PIN_IN_REQUEST = 0, PIN_IN_REQUEST_PAGE = 1, PIN_OUT_SUCCESS = 10;

    public const string PageVariable = "SelectChannelPage";

    public int ChannelLimit = 20;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_REQUEST) FlowNode_Variable.Set(PageVariable, (Math.Max(GlobalVars.CurrentChatChannel - 1, 0) / ChannelLimit).ToString(CultureInfo.InvariantCulture));
        Send(Ask, PIN_OUT_SUCCESS);
    }

    protected override WebAPI Ask()
    {
        int page = int.Parse(FlowNode_Variable.Get(PageVariable)!, CultureInfo.InvariantCulture);
        return new ReqChatChannelList(Hub.GetChatChannelMaster().Skip(page * ChannelLimit).Take(ChannelLimit).Select(static channel => channel.id), ResponseCallback);
    }

    protected override void Take(JSON_ChatChannel body) => this.Get<ChatChannelWindow>()?.Channel.Deserialize(body);
}

[NodeType("System/ReqChat/ReqChatAutoAssign")]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public class FlowNode_ReqChatAutoAssign : RequestNode<JSON_ChatChannelAutoAssign>
{
    protected override WebAPI Ask() => new ReqChatChannelAutoAssign(ResponseCallback);

    protected override void Take(JSON_ChatChannelAutoAssign body)
    {
        GlobalVars.CurrentChatChannel.Set(body.channel);
        (GlobalVars.ChatChannelViewNum, GlobalVars.ChatChannelMax) = (body.channel_one_page_num, body.max_channel_size);
    }
}

[NodeType("System/ReqChat/ReqChatChannelMaster")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output)]
public class FlowNode_ReqChatChannelMaster : RequestNode<JSON_ChatChannelMaster>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_FAILED = 2;

    protected override WebAPI Ask() => new ReqChatChannelMaster(ResponseCallback);

    protected override void Take(JSON_ChatChannelMaster body)
    {
        if (!Hub.Deserialize(GameUtility.Config_Language!, body)) Outcome = PIN_OUT_FAILED;
    }

    protected override void OnEmpty() => Leave(PIN_OUT_FAILED)();

    protected override Action On(Network.EErrCode code) => Leave(PIN_OUT_FAILED);
}

/// <summary>The channels of the world's chat, a page at a time in two panels.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input)]
[Pin(PIN_OUT_REQUEST, "Request", PinTypes.Output)]
[Pin(PIN_OUT_REQUEST_PAGE, "Request(PageIndex)", PinTypes.Output)]
[Pin(PIN_OUT_CLOSE, "Close", PinTypes.Output)]
public class ChatChannelWindow : Screen
{
    public const int PIN_IN_REFRESH = 0, PIN_OUT_REQUEST = 1, PIN_OUT_REQUEST_PAGE = 2, PIN_OUT_CLOSE = 99;
    private const int ONE_VIEW = 20;

    public ChatChannelPanel? PanelTemplate1, PanelTemplate2;
    public Label? ChatChannelBtn;
    public Button? ChannelPageItem;

    private readonly List<Button> mPages = [];

    public ChatChannel Channel { get; } = new();

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_REFRESH) return;
        FlowNode_Variable.Set(FlowNode_ReqChanelList.PageVariable, "");
        var channels = Channel.channels;
        if (channels is [var first, ..]) ChatChannelBtn.OrNull()?.Text = LocalizedText.Get("sys.TEXT_CHAT_CHANNEL_TEMP", first.id, channels[^1].id);
        PanelTemplate1.OrNull()?.Refresh([.. channels.Take(ONE_VIEW / 2)]);
        PanelTemplate2.OrNull()?.Refresh([.. channels.Skip(ONE_VIEW / 2)]);
        if (mPages.Count == 0 && ChannelPageItem.OrNull() is { } template) MakePages(template);
        int open = (Math.Max(channels.FirstOrDefault()?.id ?? 1, 1) - 1) / ONE_VIEW;
        foreach (var (i, page) in mPages.Index()) page.Interactable = i != open;
    }

    private void MakePages(Button template)
    {
        foreach (var (i, page) in GameManager.Instance.GetChatChannelMaster().Chunk(ONE_VIEW).Index())
        {
            var button = Objects.Copy(template, template.Transform.Parent);
            button.GameObject.SetActive(true);
            button.InChildren<Label>()!.Text = LocalizedText.Get("sys.CHAT_CHANNEL", LocalizedText.Get("sys.TEXT_CHAT_CHANNEL_TEMP", page[0].id, page[^1].id));
            button.Clicked.Add(() => OnSelectPage(i));
            mPages.Add(button);
        }
    }

    public void OnSelectPage(int index)
    {
        FlowNode_Variable.Set(FlowNode_ReqChanelList.PageVariable, index.ToString(CultureInfo.InvariantCulture));
        Fire(PIN_OUT_REQUEST_PAGE);
    }

    protected override void Awake()
    {
        foreach (var part in new Component?[] { PanelTemplate1, PanelTemplate2, ChannelPageItem }) GameUtility.SetGameObjectActive(part, false);
    }

    protected override void Start() => Fire(PIN_OUT_REQUEST);
}

[Pin(0, "Channel Select", PinTypes.Output)]
public class ChatChannelPanel : Screen
{
    public ChatChannelItem[] items = [];
    public Label? Title;

    public void Refresh(ChatChannelParam[] channels)
    {
        GameObject.SetActive(channels.Length > 0);
        if (channels is [var first, ..]) Title.OrNull()?.Text = LocalizedText.Get("sys.TEXT_SELECT_CHANNEL", first.id, channels[^1].id);
        foreach (var (i, item) in items.Index()) item.Refresh(channels.ElementAtOrDefault(i));
    }

    public void OnChannelChange(GameObject pressed)
    {
        GlobalVars.CurrentChatChannel.Set(pressed.Get<ChatChannelItem>()!.ChannelID);
        Fire(0);
    }
}

public class ChatChannelItem : Component
{
    private const int ForBeginners = 2;

    public GameObject? Begginer, Current;
    public Label? ChannelName;
    public ImageArray? Fever;

    public int ChannelID { get; private set; }

    public void Refresh(ChatChannelParam? channel)
    {
        GameObject.SetActive(channel is not null);
        if (channel is null) return;
        ChannelID = channel.id;
        GameUtility.SetGameObjectActive(Begginer, channel.category_id == ForBeginners);
        GameUtility.SetGameObjectActive(Current, channel.id == GlobalVars.CurrentChatChannel);
        ChannelName.OrNull()?.Text = string.IsNullOrEmpty(channel.name) ? LocalizedText.Get("sys.CHAT_CHANNEL", channel.id) : channel.name;
        Fever.OrNull()?.ImageIndex = channel.fever_level switch { > 14 => 2, > 9 => 1, _ => 0 };
    }
}
