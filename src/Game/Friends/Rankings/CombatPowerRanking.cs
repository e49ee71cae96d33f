/*
 * Shows guilds ranked by combat power in one tab and the members of the player's guild in another.
 * Init gives the guild id to the request node of the open tab and fires the matching output pin.
 * The answer has to be passed to the Setup method of that tab, which stores it, and Refresh then
 * binds the stored rows to the screen. A change of tab shows the other root at once and runs Init
 * again, so the data is asked for anew. Instance gives access to the screen while it lives.
 */
namespace VIDA;

public class CombatPowerRankingViewGuild : ViewGuildData, IRankingContent, ICombatPowerContent
{
    public int mRank;
    public long mCombatPower;

    public int Rank => mRank;
    public long CombatPower => mCombatPower;

    public bool Deserialize(JSON_CombatPowerRankingViewGuild? json)
    {
        if (json is null)
        {
            DebugUtility.LogError("json == null");
            return false;
        }
        base.Deserialize(json);
        (mRank, mCombatPower) = (json.rank, json.combat_power);
        return true;
    }
}

public class CombatPowerRankingGuildMember : GuildMemberData, IRankingContent, ICombatPowerContent
{
    public int mRank;
    public long mCombatPower;

    public int Rank => mRank;
    public long CombatPower => mCombatPower;

    /// <summary>
    /// The result is that of the base, read after rank and power are set;
    /// SetupGuildMembersRankingData keeps the member only if it is true.
    /// </summary>
    public bool Deserialize(JSON_CombatPowerRankingGuildMember? json)
    {
        if (json is null)
        {
            DebugUtility.LogError("json == null");
            return false;
        }
        (mRank, mCombatPower) = (json.rank, json.combat_power);
        return base.Deserialize(json);
    }
}

/// <summary>The strongest guilds, and the strongest members of the player's own.</summary>
[Pin(PIN_INPUT_INIT, "初期化", PinTypes.Input, 0)]
[Pin(PIN_INPUT_REFRESH, "表示更新", PinTypes.Input, 1)]
[Pin(PIN_OUTPUT_REQUEST_GUILD_RANKING, "ギルドランキングを取得", PinTypes.Output, 0)]
[Pin(PIN_OUTPUT_REQUEST_MEMBER_RANKING, "メンバー別ランキングを取得", PinTypes.Output, 1)]
public class CombatPowerRanking : Screen
{
    public const int PIN_INPUT_INIT = 10, PIN_INPUT_REFRESH = 11, PIN_OUTPUT_REQUEST_GUILD_RANKING = 100, PIN_OUTPUT_REQUEST_MEMBER_RANKING = 101;

    public Toggle? m_AllPortTab, m_PortMembersTab;
    public Button? m_AllPortSelfItem;
    public RankingUIRef m_AllPortObjects = new(), m_PortMembersObjects = new();
    public FlowNode_ReqGuildRanking? m_RequestNodeGuildRanking;
    public FlowNode_ReqGuildRankingMembers? m_RequestNodeGuildRankingMembers;

    /// <summary>Receives the guild that was chosen.</summary>
    public SerializeValueBehaviour? m_SerializeValue;

    private readonly List<CombatPowerRankingViewGuild> m_GuildRankingData = [];
    private readonly List<CombatPowerRankingGuildMember> m_GuildMemberRankingData = [];
    private CombatPowerRankingViewGuild? m_GuildRankingDataSelf;
    private GvGRankingTab m_ActiveTabType;

    public enum GvGRankingTab { AllPort, PortMembers }

    public static CombatPowerRanking? Instance { get; private set; }

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_INIT) Init();
        if (pinID == PIN_INPUT_REFRESH) Refresh();
    }

    /// <summary>Asks for what the open tab shows.</summary>
    public void Init()
    {
        // A player without a guild asks with 0; the request is made all the same.
        long guild = Hub.Player.Guild?.UniqueID ?? 0;
        if (m_ActiveTabType == GvGRankingTab.AllPort) m_RequestNodeGuildRanking.OrNull()?.SetRequestParam(guild);
        else m_RequestNodeGuildRankingMembers.OrNull()?.SetRequestParam(guild);
        // Fired after the parameter is set, since the pin is what calls for the request.
        Fire(m_ActiveTabType == GvGRankingTab.AllPort ? PIN_OUTPUT_REQUEST_GUILD_RANKING : PIN_OUTPUT_REQUEST_MEMBER_RANKING);
    }

    public void SetupGuildRankingData(ReqGuildRanking.Response? answer)
    {
        // Without a list, or with the own entry missing or its id 0, nothing is taken over and the
        // earlier ranking stays whole.
        if (answer is not { ranking: { } rows, self_rank: { id: not 0 } own }) return;
        m_GuildRankingDataSelf = Read(own);
        m_GuildRankingData.Clear();
        // Null rows and rows with id 0 are dropped here, so Read meets only real ones and need not
        // look at the result of Deserialize.
        m_GuildRankingData.AddRange(rows.Where(static row => row is { id: not 0 }).Select(Read));

        static CombatPowerRankingViewGuild Read(JSON_CombatPowerRankingViewGuild row)
        {
            var guild = new CombatPowerRankingViewGuild();
            guild.Deserialize(row);
            return guild;
        }
    }

    public void SetupGuildMembersRankingData(ReqGuildRankingMembers.Response? answer)
    {
        if (answer?.ranking is not { } rows) return;
        // Reached only with a list in hand: a missing one keeps the old members, while an empty
        // one clears them.
        m_GuildMemberRankingData.Clear();
        foreach (var row in rows.OfType<JSON_CombatPowerRankingGuildMember>())
        {
            var member = new CombatPowerRankingGuildMember();
            if (member.Deserialize(row)) m_GuildMemberRankingData.Add(member);
        }
    }

    public void Refresh()
    {
        // Draws the open tab alone; the other keeps its stored rows until it is open and Refresh
        // runs again.
        if (m_ActiveTabType == GvGRankingTab.PortMembers)
        {
            m_PortMembersObjects.Template.Repeat(m_GuildMemberRankingData, static (row, member) => member.BindTo(row));
        }
        else
        {
            // Bound as ViewGuildData and not as the ranking type, because OnGuildListItemClick
            // looks the row up under that type.
            m_AllPortObjects.Template.Repeat(m_GuildRankingData, static (row, guild) => DataSource.Bind<ViewGuildData>(row, guild));
            GameUtility.SetGameObjectActive(m_AllPortSelfItem, m_GuildRankingDataSelf is not null);
            if (m_AllPortSelfItem) DataSource.Bind<ViewGuildData?>(m_AllPortSelfItem!.GameObject, m_GuildRankingDataSelf);
        }
        // Comes last, because the display parts read the data bound above.
        GameParameter.UpdateAll(GameObject);
    }

    public void OnSelectTab(GvGRankingTab tab)
    {
        // Choosing the open tab again would only repeat its request, so it stops here.
        if (tab == m_ActiveTabType) return;
        ShowTab(tab);
        Init();
    }

    /// <summary>Leaves the guild of a row for the window that tells more of it.</summary>
    public void OnGuildListItemClick(GameObject row)
    {
        // A row with no guild bound leaves the earlier guild_id in place.
        if (DataSource.FindDataOfClass<ViewGuildData>(row, null) is { } guild) m_SerializeValue.OrNull()?.list.SetField("guild_id", guild.id);
    }

    protected override void Awake() => Instance = this;

    protected override void Start()
    {
        Follow(m_AllPortTab, GvGRankingTab.AllPort);
        Follow(m_PortMembersTab, GvGRankingTab.PortMembers);
        // Sets visibility only, AllPort unless a tab was chosen before. The first request waits
        // for the init pin or a change of tab.
        ShowTab(m_ActiveTabType);

        void Follow(Toggle? toggle, GvGRankingTab tab) => toggle.OrNull()?.Changed.Add(on =>
        {
            // Changing tabs can report one toggle going off and another going on; only the second
            // may act, or the tab just left would be selected again.
            if (on) OnSelectTab(tab);
        });
    }

    protected override void OnDestroy()
    {
        // If another screen has put itself into Instance in its Awake, its entry must survive the
        // end of this one.
        if (Instance == this) Instance = null;
    }

    private void ShowTab(GvGRankingTab tab)
    {
        m_ActiveTabType = tab;
        // The row of the player's own guild belongs to the guild tab and stays hidden until its
        // data has come; Refresh shows it after that.
        GameUtility.SetGameObjectActive(m_AllPortSelfItem, tab == GvGRankingTab.AllPort && m_GuildRankingDataSelf is not null);
        GameUtility.SetGameObjectActive(m_AllPortObjects.m_RankingRoot, tab == GvGRankingTab.AllPort);
        GameUtility.SetGameObjectActive(m_PortMembersObjects.m_RankingRoot, tab == GvGRankingTab.PortMembers);
    }

    /// <summary>What belongs to one tab.</summary>
    [Serializable]
    public class RankingUIRef
    {
        public GameObject? m_RankingRoot, Template;
    }
}
