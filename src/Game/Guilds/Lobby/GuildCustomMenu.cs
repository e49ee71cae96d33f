using static VIDA.GuildMemberData;

namespace VIDA;

/// <summary>The guild's book: what it is, who is in it, its board, and the pages for those who lead it.</summary>
[Pin(PIN_REFRESH, "表示更新", PinTypes.Input, 1)]
[Pin(PIN_PLAYER, "プレイヤー詳細", PinTypes.Output, 1001)]
[Pin(PIN_APPLICANT, "加入申請詳細", PinTypes.Output, 1010)]
[Pin(PIN_KICK, "メンバーの除名", PinTypes.Output, 1020)]
[Pin(PIN_REJECT_ALL, "加入申請の一括拒否", PinTypes.Output, 1021)]
[Pin(PIN_CHANGE_ROLE, "メンバーの役職変更", PinTypes.Output, 1030)]
[Pin(PIN_WAR_CHOICE, "ポートバトル変更", PinTypes.Output, 1040)]
[Pin(PIN_BOARD_READ, "掲示板確認", PinTypes.Output, 1050)]
public class GuildCustomMenu : GuildScreen<GuildCustomMenu>
{
    public const int PIN_REFRESH = 1, PIN_PLAYER = 1001, PIN_APPLICANT = 1010, PIN_KICK = 1020, PIN_REJECT_ALL = 1021, PIN_CHANGE_ROLE = 1030;
    public const int PIN_WAR_CHOICE = 1040, PIN_BOARD_READ = 1050;

    private static readonly string[] SORT_KEYS = ["sys.FRIEND_SORT_ENTRY_DATE", "sys.FRIEND_SORT_LAST_LOGIN", "sys.FRIEND_SORT_PLAYER_LEVEL"];

    /// <summary>Both in the order of <see cref="eTab"/>.</summary>
    public Toggle[] mTabs = [];
    public GameObject[] mPages = [];

    /// <summary>What only the master and the deputies see.</summary>
    public GameObject[] mTabLockObjects = [];
    public GameObject mMemberTemplate1, mMemberTemplate2, mEntryRequestTemplate, mNoEntryRequestsCaution, mExistInviteBadge, mBoardBadge, mLeaveButtonObj;
    public Pulldown mGuildMemberListSort, mGuildMemberManagementSort;
    public Button mEntryRequestRejectAllButton, mBoardEditButton;
    public Toggle mGvGJoinTab, mGvGCancelTab;
    public Label mBoardText;

    /// <summary>The choice for or against the war stays while one runs or is being prepared.</summary>
    public bool isGvGJoin = true;

    private GuildData mTargetGuild;
    private eRole mCurrentRole;
    private eSortType mSortType;
    private int mApplicants;

    public enum eTab { INFO, MEMBER_LIST, BOARD, EDIT, MEMBER_MANAGEMENT, ENTRY_REQUEST, GVG, MAX }

    public enum eSortType { ENTRY_DATE, LAST_LOGIN, PLAYER_LEVEL, MAX }

    private static GuildMemberData[] Applicants => GuildManager.Instance?.EntryRequests ?? [];
    private Toggle SelectTab => mTargetGuild.GvGJoinStatus == (int)GuildManager.GvGEntry.JOIN ? mGvGJoinTab : mGvGCancelTab;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_REFRESH) RefreshAll();
    }

    /// <summary>The newest or highest first. Among equals, the master comes first and the deputies next.</summary>
    public static List<GuildMemberData> GetSortedMemberList(GuildMemberData[]? members, eSortType order) =>
    [
        .. new[] { eRole.MASTAER, eRole.SUB_MASTAER, eRole.MEMBER }.SelectMany(role => (members ?? []).Where(member => member.RoleId == role))
            .OrderByDescending(member => order switch
            {
                eSortType.LAST_LOGIN => (member.LastLogin, 0),
                eSortType.PLAYER_LEVEL => (member.Level, member.JoinedAt),
                _ => (member.JoinedAt, 0L),
            }),
    ];

    public void RefreshAll()
    {
        if (mTargetGuild is null || Player.PlayerGuild is not { IsJoined: true } place) return;
        if (place.RoleId != mCurrentRole)
        {
            mCurrentRole = place.RoleId;
            mTabs[(int)eTab.INFO].IsOn = true; // first: a tab that is hidden stays on beside another
            foreach (var guarded in mTabLockObjects) guarded.SetActive(place.IsLeading);
        }
        mApplicants = Applicants.Length;
        DataSource.Bind(GameObject, mTargetGuild);
        mTargetGuild.GuildMaster?.BindTo(GameObject);
        foreach (var (tab, page) in mTabs.Zip(mPages)) page.SetActive(tab.IsOn);
        mLeaveButtonObj.SetActive(!IsOpen(eTab.BOARD));
        mExistInviteBadge.SetActive(Applicants.Length > 0);
        mBoardBadge.SetActive(mTargetGuild.BoardUnread > 0 && !IsOpen(eTab.BOARD));
        if (IsOpen(eTab.MEMBER_LIST)) ShowMembers(mMemberTemplate1, mGuildMemberListSort);
        if (IsOpen(eTab.MEMBER_MANAGEMENT)) ShowMembers(mMemberTemplate2, mGuildMemberManagementSort);
        if (IsOpen(eTab.ENTRY_REQUEST)) ShowApplicants();
        if (IsOpen(eTab.BOARD)) ShowBoard(place);
        if (IsOpen(eTab.GVG)) SelectTab.IsOn = true;
        UpdateWidgets();
    }

    public void OnSortChange(int index)
    {
        if (index is < 0 or >= (int)eSortType.MAX || index == (int)mSortType) return;
        mSortType = (eSortType)index;
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.PREFS_KEY_GUILD_MEMBER_SORT, index, IsSave: true);
        RefreshAll();
    }

    public void OnClickMemberUnitIcon(GameObject pressed) => ShowPlayer(BoundAt<GuildMemberData>(pressed)?.Uid, PIN_PLAYER);

    public void OnClickEntryRequestInfo(GameObject pressed) => HandOn(pressed, PIN_APPLICANT);

    public void OnClickMemberKick(GameObject pressed) => HandOn(pressed, PIN_KICK);

    public void OnClickChangeRole(GameObject pressed) => HandOn(pressed, PIN_CHANGE_ROLE);

    public void OnClickEntryRequestRejectAll()
    {
        if (Applicants.Length > 0) Fire(PIN_REJECT_ALL);
    }

    public void OnClickChangeGvGJoin(Toggle chosen)
    {
        if (!chosen.IsOn || chosen == SelectTab) return;
        if (isGvGJoin && (GvGPeriodParam.GetGvGPeriod() is not null || GvGPeriodParam.IsGvGPrepare()))
        {
            SelectTab.IsOn = true;
            Tell("sys.GVG_JOIN_FAILED_MESSAGE");
            return;
        }
        mTargetGuild.GvGJoinStatus = (int)(chosen == mGvGJoinTab ? GuildManager.GvGEntry.JOIN : GuildManager.GvGEntry.CANCEL);
        Fire(PIN_WAR_CHOICE);
    }

    protected override void Start()
    {
        mTargetGuild = Values.GetObject<GuildData>(GuildSVB_Key.GUILD)!;
        if (PlayerPrefsUtility.GetInt(PlayerPrefsUtility.PREFS_KEY_GUILD_MEMBER_SORT) is >= 0 and < (int)eSortType.MAX and var order) mSortType = (eSortType)order;
        RefreshAll();
        foreach (var (tab, page) in mTabs.Zip(mPages))
        {
            tab.Changed.Add(isOn =>
            {
                if (!isOn) return;
                RefreshAll();
                page.InChildren<ScrollView>()?.ToTop();
            });
        }
        foreach (var choice in (Toggle[])[mGvGJoinTab, mGvGCancelTab]) choice.Changed.Add(_ => OnClickChangeGvGJoin(choice));
    }

    /// <summary>The yard goes on looking for news, and hears who asks to join.</summary>
    protected override void Update()
    {
        if (Applicants.Length == mApplicants) return;
        mApplicants = Applicants.Length;
        mExistInviteBadge.SetActive(mApplicants > 0);
        if (IsOpen(eTab.ENTRY_REQUEST)) ShowApplicants(); // the other pages keep their rows, one of which may just be pressed
    }

    private bool IsOpen(eTab tab) => mTabs[(int)tab].IsOn;

    private void ShowMembers(GameObject template, Pulldown orders)
    {
        if (orders.ItemCount == 0) orders.Offer(SORT_KEYS.Select(static key => LocalizedText.Get(key)), 0);
        (orders.Selection, orders.OnSelectionChangeDelegate) = ((int)mSortType, OnSortChange);
        template.Repeat(GetSortedMemberList(mTargetGuild.Members, mSortType), static (row, member) =>
        {
            member.BindTo(row);
            row.Get<GuildMemberManagementItem>()?.Init(member);
        });
    }

    private void ShowApplicants()
    {
        mNoEntryRequestsCaution.SetActive(Applicants.Length == 0);
        mEntryRequestRejectAllButton.Interactable = Applicants.Length > 0;
        mEntryRequestTemplate.Repeat(Applicants, static (row, applicant) => applicant.BindTo(row));
    }

    private void ShowBoard(PlayerGuildData place)
    {
        mBoardText.Text = GuildCommand.ReplaceNGWord(mTargetGuild.Board);
        mBoardEditButton.GameObject.SetActive(place.IsLeading);
        if (mTargetGuild.BoardUnread > 0) Fire(PIN_BOARD_READ);
    }

    private void HandOn(GameObject pressed, int pin)
    {
        if (BoundAt<GuildMemberData>(pressed) is not { } member) return;
        Values.SetObject(GuildSVB_Key.MEMBER, member);
        Fire(pin);
    }
}

/// <summary>A member's row with the buttons that the player's role allows.</summary>
public class GuildMemberManagementItem : Component
{
    public Button mKickButton, mChangeRoleButton;

    public void Init(GuildMemberData member)
    {
        var role = member.IsSelf ? eRole.NONE : GameManager.Instance.Player.PlayerGuild?.RoleId;
        mKickButton.GameObject.SetActive(role == eRole.MASTAER || role == eRole.SUB_MASTAER && member.RoleId == eRole.MEMBER);
        mChangeRoleButton.GameObject.SetActive(role == eRole.MASTAER);
    }
}

/// <summary>Shows any guild: one that it is handed, or one of which it only gets the id.</summary>
[Pin(PIN_REFRESH, "表示更新", PinTypes.Input, 10)]
[Pin(PIN_FETCH, "ギルド情報取得リクエスト", PinTypes.Output, 1010)]
public class GuildDetailWindow : GuildScreen
{
    public const int PIN_REFRESH = 10, PIN_FETCH = 1010;

    public GameObject mMemberTemplate;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_REFRESH) Show(this.Get<FlowNode_ReqGuildInfo>()?.GuildData);
    }

    protected override void Start()
    {
        if (Values.GetObject<GuildData>(GuildSVB_Key.GUILD) is { } guild)
        {
            Show(guild);
        }
        else if (Values.GetInt(GuildSVB_Key.GUILD_ID) is >= 1 and var id && this.Get<FlowNode_ReqGuildInfo>() is { } request)
        {
            request.SetParam(id);
            Fire(PIN_FETCH);
        }
    }

    private void Show(GuildData? guild)
    {
        DataSource.Bind(GameObject, guild);
        mMemberTemplate.Repeat(guild?.Members, static (row, member) => member.BindTo(row));
        UpdateWidgets();
    }
}
