namespace VIDA;

/// <summary>One other player, with the buttons that fit the place from which the window was opened.</summary>
public class FriendDetailWindow : Component
{
    /// <summary>The flags in the list of values that choose a mode; the first that is set wins.</summary>
    public static readonly (string Key, Mode Mode)[] Openers =
        [("notification", Mode.NOTIFICATION), ("search", Mode.SEARCH), ("block", Mode.BLOCK), ("chat", Mode.CHAT), ("guild_member", Mode.GUILD_MEMBER)];

    public string ToolTipTemplatePath = "";

    private SerializeValueList m_ValueList = new();
    private Mode m_Mode = Mode.DEFAULT;
    private FriendData? m_FriendData;
    private ChatPlayerData? m_ChatPlayerData;
    private SupportSettingRootWindow? m_ElementWindow;
    private GameObject? m_ToolTip;

    /// <summary>Each number is also that of the group of objects that shows in the mode.</summary>
    public enum Mode
    {
        NONE = 0,
        DEFAULT = 1,
        NOTIFICATION = 2,
        SEARCH = 3,
        BLOCK = 4,
        CHAT = 5,
        GUILD_MEMBER = 6,
    }

    private bool ShowsProfile => m_Mode is Mode.BLOCK or Mode.CHAT or Mode.GUILD_MEMBER;

    public void OnEvent(string? key, string value)
    {
        switch (key)
        {
            case "START": Setup(EventCall.currentValue as SerializeValueList); break;
            case "OPEN" or "REFRESH": Refresh(); break;
            case "SELECT" or "HOLD": OnEvent_ToolTip(); break;
        }
    }

    public void OnEvent_Open() => Refresh();

    public void Setup(SerializeValueList? values)
    {
        m_ValueList = values ?? new();
        for (var mode = Mode.DEFAULT; mode <= Mode.GUILD_MEMBER; mode++) m_ValueList.SetActive((int)mode, false);
        m_Mode = Openers.Where(opener => m_ValueList.GetBool(opener.Key)).Select(static opener => opener.Mode).FirstOrDefault(Mode.DEFAULT);
        if (ShowsProfile) GlobalVars.SelectedFriend = null;
        m_ValueList.SetField("mode", m_Mode.ToString());
        m_ElementWindow = m_ValueList.GetComponent<SupportSettingRootWindow>("element_window");
        Bind();
    }

    /// <summary>Whoever is shown becomes the one that requests act on.</summary>
    public void Bind()
    {
        var shown = m_Mode == Mode.SEARCH ? GlobalVars.FoundFriend : GlobalVars.SelectedFriend ?? (ShowsProfile ? m_ChatPlayerData?.ToFriendData() : null);
        if (shown is not null) SetFriendData(shown);
        if (m_FriendData is not { } friend) return;
        m_ValueList.SetField("fuid", friend.FUID);
        (GlobalVars.SelectedFriend, GlobalVars.SelectedFriendID) = (friend, friend.FUID);
        DataSource.Bind(GameObject, friend);
        DataSource.Bind(GameObject, friend.Unit);
    }

    public void SetFriendData(FriendData friend)
    {
        m_FriendData = friend;
        var guild = friend.ViewGuild ?? m_ValueList.GetObject<ViewGuildData>("view_guild");
        m_ValueList.SetField("guild_id", guild?.id ?? 0);
        DataSource.Bind(GameObject, guild);
    }

    public void SetChatPlayerData(ChatPlayerData profile)
    {
        m_ChatPlayerData = profile;
        m_ValueList.SetField("fuid", profile.fuid);
    }

    public void Refresh()
    {
        m_ElementWindow.OrNull()?.SetSupportUnitData(m_ValueList.GetObject<UnitData?[]>("data_units"));
        Bind();
        m_ValueList.SetActive((int)m_Mode, true);
        bool isSelf = m_ChatPlayerData?.fuid == GameManager.Instance.Player.FUID, isFriend = !isSelf && m_ChatPlayerData?.IsFriend == true;
        if (m_Mode is Mode.BLOCK or Mode.CHAT)
        {
            m_ValueList.SetActive((int)Mode.BLOCK, true);
            m_ValueList.SetActive("btn_block", !isSelf);
            m_ValueList.SetActive("btn_block_friend", !isSelf);
            Either("btn_block_on", "btn_block_off", m_Mode == Mode.CHAT);
            if (m_ChatPlayerData is not null) Either("btn_block_friend_remove", "btn_block_friend_add", isFriend);
        }
        else if (m_Mode == Mode.GUILD_MEMBER && m_ChatPlayerData is not null)
        {
            m_ValueList.SetActive("btn_guild_friend_add", !isSelf && !isFriend);
            m_ValueList.SetActive("btn_guild_friend_remove", isFriend);
        }
        m_ValueList.SetInteractable("btn_search_add", !GameManager.Instance.Player.Friends.Exists(one => one.FUID == m_FriendData?.FUID));
        bool isFavorite = m_FriendData?.IsFavorite == true;
        m_ValueList.SetInteractable("btn_block_friend_remove", !isFavorite);
        m_ValueList.SetInteractable("btn_guild_friend_remove", !isFavorite);
        m_ValueList.SetActive("btn_favorite", m_Mode == Mode.DEFAULT || ShowsProfile && isFriend);
        Either("btn_favorite_on", "btn_favorite_off", isFavorite);
        GameParameter.UpdateAll(GameObject);
    }

    /// <summary>A closer look at the unit whose button was pressed. Nothing in it can be changed.</summary>
    public void OnEvent_ToolTip()
    {
        if (m_ToolTip || ToolTipTemplatePath == "") return;
        if ((FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetDataSource<UnitData>("_self") is not { } unit) return;
        m_ToolTip = Objects.Copy(AssetManager.Load<GameObject>(ToolTipTemplatePath)!);
        DataSource.Bind(m_ToolTip, unit);
        GameParameter.UpdateAll(m_ToolTip);
    }

    // A window that carries its own list of values needs nobody to start it.
    protected override void OnEnable()
    {
        if (this.Get<SerializeValueBehaviour>() is { } own) Setup(own.list);
    }

    private void Either(string one, string other, bool first)
    {
        m_ValueList.SetActive(one, first);
        m_ValueList.SetActive(other, !first);
    }
}
