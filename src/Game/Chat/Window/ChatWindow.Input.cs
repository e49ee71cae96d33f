using System.Globalization;

namespace VIDA;

// What the player writes and taps, and the lines about who comes into a room and leaves it.
public partial class ChatWindow
{
    public const int CharacterLimit = 140;
    private const float SPAN_UPDATE_ROOM_MEMBER = 1;

    private string mInputPlaceholderDefaultText_World = "";
    private int mLastChannelID = -1;
    private float elapsed_time_for_photon_room_member;

    public delegate void FinishSendCallback();

    private FlowNode_SendChatMessage? FlowNodeSendChatMessage => this.Get<FlowNode_SendChatMessage>();

    /// <summary>A floor of the crew tower may be called by its number alone, and then its title belongs to it.</summary>
    private static string QuestName => room_info.QuestParam is not { } quest ? ""
        : quest.IsMultiTower && !quest.name.Contains(quest.title, StringComparison.Ordinal) ? $"{quest.title} {quest.name}" : quest.name;

    public void SetMessageDataToFlowNode(string? input_text, bool is_force_send = false, bool is_guild_invite = false, FinishSendCallback? callback = null)
    {
        if (FlowNodeSendChatMessage is not { } node)
        {
            DebugUtility.LogError("CHatWindow -> OnSetSendMessage():FlowNode_SendChatMessage is Null References!");
            return;
        }
        node.ResetParam();
        if (string.IsNullOrEmpty(input_text)) return;
        string text = input_text[..Math.Min(input_text.Length, CharacterLimit)];
        if (mCurrentChatType == eChatType.Guild) node.SetMessageData(text, callback);
        else if (mCurrentChatType == eChatType.Room) node.SetMessageData(GlobalVars.SelectedMultiPlayRoomName, text, callback);
        else if (mCurrentChatType == eChatType.World) node.SetMessageData(GlobalVars.CurrentChatChannel, text, is_guild_invite, callback);
        if (is_force_send) node.ReqestSendMessage();
    }

    public void OnSetSendMessage() => SetMessageDataToFlowNode(InputFieldMessage.OrNull()?.Text);

    public void SetActiveUsefulWindowObject(bool active)
    {
        if (!UsefulRootObject || UsefulRootObject!.Active == active) return;
        UsefulRootObject.SetActive(active);
        ShowNewest(); // the drawer takes its room from the list
    }

    public void LoadTemplateMessage() => this.InChildren<ChatTemplateMessage>(inactive: true)?.LoadTemplateMessage();

    public void ExitRoomSelf()
    {
        if (!room_info.IsActive) return;
        room_info.ExitRoom();
        room_member_manager.Clear();
        if (room_info.QuestParam is not null) LogOf(eChatType.Room).AddMessage(Notice("sys.CHAT_SYSTEM_MESSAGE_LEAVE_ROOM_SELF", QuestName));
        SaveRoomChatLogCache();
    }

    /// <summary>The player wants to join the guild that a row invites to.</summary>
    public void OnGuildEntryRequest(GameObject obj)
    {
        if (Player.IsGuildAssign)
        {
            UIUtility.SystemMessage(LocalizedText.Get("sys.CHAT_HAS_GUILD"), null);
            return;
        }
        if (this.Get<FlowNode_ReqGuildInfo>() is not { } node || DataSource.FindDataOfClass<GuildData>(obj, null) is not { } guild) return;
        node.SetParam(guild.UniqueID);
        IsRequesting = true;
        Fire(PINID_OU_GUILD_INFO);
    }

    private static ChatLogParam Notice(string key, string about) => new()
    {
        id = GenerateSystemMessageId(), messageType = ChatLogParam.eChatMessageType.SYSTEM,
        message = LocalizedText.Get(key, about), posted_at = TimeManager.FromDateTime(TimeManager.ServerTime),
    };

    private void OpenSendEntryRequestConfirmWindow()
    {
        IsRequesting = false;
        if (this.Get<FlowNode_ReqGuildInfo>() is not { } node || this.Get<SerializeValueBehaviour>() is not { } values) return;
        values.list.SetObject(GuildSVB_Key.GUILD, node.GuildData);
        values.list.SetObject(GuildSVB_Key.PLAYER, Player);
        Fire(PINID_OU_GUILD_ENTRY);
    }

    /// <summary>What stands in the field goes before a phrase or stamp that was refused for coming too soon. With nothing there, the enlarged stamp is sent.</summary>
    private void OnSendButton()
    {
        if (InputFieldMessage.OrNull() is { Text.Length: > 0 }) OnSetSendMessage();
        else this.InChildren<ChatStamp>()?.SendChosen();
    }

    private void OnUsefulButton() => SetActiveUsefulWindowObject(UsefulRootObject.OrNull()?.Active == false);

    /// <summary>For the back key. Answers whether there was anything to close.</summary>
    private bool CloseUsefulWindow()
    {
        if (UsefulRootObject.OrNull() is not { Active: true }) return false;
        SetActiveUsefulWindowObject(false);
        return true;
    }

    private void OnTapUnitIcon(ChatLogParam line)
    {
        if (string.IsNullOrEmpty(line.uid)) return;
        FlowNode_Variable.Set("SelectUserID", line.uid);
        FlowNode_Variable.Set("IsBlackList", "0");
        Fire(PINID_OU_TAP_ICON);
    }

    private void CheckChannelUpdate()
    {
        if (mLastChannelID != -1 && mLastChannelID != GlobalVars.CurrentChatChannel) OnSetSendMessage();
        mLastChannelID = GlobalVars.CurrentChatChannel;
    }

    private void UpdateChannelPanel() =>
        ChannelPanel.OrNull()?.InChildren<Label>(inactive: true)?.Text = LocalizedText.Get("sys.CHAT_CHANNEL", GlobalVars.CurrentChatChannel.Get());

    private void SetSendStamp()
    {
        if (FlowNodeSendChatMessage is not { } node) return;
        int stamp = int.Parse(FlowNode_Variable.Get("SELECT_STAMP_ID")!, CultureInfo.InvariantCulture);
        if (mCurrentChatType == eChatType.Guild) node.SetStampData(stamp, null);
        else if (mCurrentChatType == eChatType.Room) node.SetStampData(GlobalVars.SelectedMultiPlayRoomName, stamp, null);
        else if (mCurrentChatType == eChatType.World) node.SetStampData(GlobalVars.CurrentChatChannel, stamp, null);
        Fire(PINID_OU_STAMP);
    }

    private void RefreshCaution()
    {
        if (FlowNode_Variable.Get(FlowNode_SendChatMessage.CautionVariable) is { Length: > 0 } caution)
        {
            Caution.OrNull()?.Text = caution;
            CautionAnimator.OrNull()?.SetTrigger("onShowCaution");
        }
        else CautionAnimator.OrNull()?.ResetTrigger("onShowCaution");
    }

    /// <summary>Where nothing can be written, the field says why.</summary>
    private void UpdateInputPlaceholderText()
    {
        string? hindrance = mCurrentChatType switch
        {
            eChatType.Room when !room_info.IsActive => LocalizedText.Get("sys.CHAT_DISABLE_INPUT_FIELD_ROOM"),
            eChatType.Guild when !Player.IsGuildAssign => LocalizedText.Get("sys.CHAT_DISABLE_INPUT_FIELD_GUILD"),
            eChatType.Official => LocalizedText.Get("sys.CHAT_DISABLE_INPUT_FIELD_OFFICIAL"),
            _ => null,
        };
        InputPlaceholderText.OrNull()?.Text = hindrance ?? mInputPlaceholderDefaultText_World;
        UpdateSendMessageButtonInteractable(hindrance is null);
    }

    private void UpdateSendMessageButtonInteractable(bool interactable)
    {
        InputFieldMessage.OrNull()?.Interactable = interactable;
        SendMessageButton.OrNull()?.Interactable = interactable;
        UsefulButton.OrNull()?.Interactable = interactable;
    }

    private void CheckRoomMember()
    {
        var members = room_member_manager;
        if (!room_info.IsActive)
        {
            members.Clear();
            return;
        }
        if ((elapsed_time_for_photon_room_member -= Clock.Delta) > 0) return;
        elapsed_time_for_photon_room_member = SPAN_UPDATE_ROOM_MEMBER;
        if (PhotonManager.IsInRoom) members.Refresh(PhotonManager.Instance.GetCurrentRoomPlayerList());
        if (members.EntryMembers.Count + members.LeaveMembers.Count == 0) return;

        // Whoever comes in is not told of those who were there already.
        LogOf(eChatType.Room).AddMessage(members.EntryMembers.Exists(IsSelf) ? [Notice(PhotonManager.Instance.IsHost() ? "sys.CHAT_ROOM_OPENED" : "sys.CHAT_SYSTEM_MESSAGE_ENTRY_ROOM_SELF", QuestName)] :
        [
            .. members.EntryMembers.Select(static member => Notice("sys.CHAT_SYSTEM_MESSAGE_ENTRY_ROOM_OTHER", member.Name)),
            .. members.LeaveMembers.Select(static member => IsSelf(member)
                ? Notice("sys.CHAT_SYSTEM_MESSAGE_LEAVE_ROOM_SELF", QuestName)
                : Notice("sys.CHAT_SYSTEM_MESSAGE_LEAVE_ROOM_OTHER", member.Name)),
        ]);
        Redraw(false);
        members.EntryMembers.Clear();
        members.LeaveMembers.Clear();
    }

    internal static bool IsSelf(ChatUtility.RoomMember member) => member.UID == GameManager.Instance.DeviceId || member.UID == Player.FUID;
}
