namespace VIDA;

/// <summary>The war as the player sees it. It lives as long as the war's room.</summary>
[Pin(PIN_INIT, "Initialize", PinTypes.Input, 1)]
[Pin(PIN_REFRESH, "Refresh", PinTypes.Input, 2)]
[Pin(PIN_CHAT, "Open Chat", PinTypes.Input, 10)]
[Pin(PIN_SELECTED, "Selected Node", PinTypes.Output, 101)]
[Pin(PIN_RESTORE_BATTLE, "Restore Battle", PinTypes.Output, 102)]
[Pin(PIN_START, "Start Anime", PinTypes.Output, 103)]
[Pin(PIN_OCCUPIED, "Occupied Node", PinTypes.Output, 111)]
[Pin(PIN_RELOAD, "Select Refresh", PinTypes.Output, 112)]
[Pin(PIN_RESULT, "Result", PinTypes.Output, 120)]
[Pin(PIN_HALFTIME, "Battle CoolTime Start", PinTypes.Output, 201)]
[Pin(PIN_HALFTIME_END, "Battle CoolTime End", PinTypes.Output, 202)]
[Pin(PIN_CARDS, "Get ConceptCard", PinTypes.Output, 300)]
public partial class GvGManager : GuildScreen<GvGManager>, IWebHelp
{
    public const int PIN_INIT = 1, PIN_REFRESH = 2, PIN_CHAT = 10, PIN_SELECTED = 101, PIN_RESTORE_BATTLE = 102, PIN_START = 103, PIN_OCCUPIED = 111, PIN_RELOAD = 112, PIN_RESULT = 120, PIN_HALFTIME = 201, PIN_HALFTIME_END = 202, PIN_CARDS = 300;

    /// <summary>Global events: ask the server again; leave for the guild's yard.</summary>
    public const string RELOAD = "RELOAD_GVG", BACK = "BACK_GUILD";

    /// <summary>The own guild's, the wardens', then those of the others in their order.</summary>
    public Color[] GuildColorList = [];
    public GvGMap mGvGMap;

    /// <summary>For each icon of a place the number of guards from which on it has the next one. The last icon stays, however many there are.</summary>
    public int[] PartyCountImageBorder = [];
    public Button mUpdateButton, mFrontButton;

    /// <summary>Places of the own colour and the wardens' in <see cref="GuildColorList"/>.</summary>
    private const int SELF_DEFAULT_COLOR = 0, NPC_DEFAULT_COLOR = 1;

    /// <summary>While the player reads, the map stands still: the answer may be that the war is over. So many seconds lie at most between one result and the next.</summary>
    private const float BetweenWindows = 1;

    private float mCoveredAt;
    private DateTime mCanRefreshTime, mCanAutoRefreshTime = DateTime.MaxValue, mCanDeclareCoolTime;
    private List<int> MatchingOrder = [];
    private List<GvGLeagueViewGuild> OtherGuildList = [];
    private List<GvGUsedUnitData> UsedUnitList = [];
    private string mUsedMessage = "";

    /// <summary>Results that nobody has been shown yet.</summary>
    private bool mHasNews;
    private GvGStatus OldGvGStatusPhase = GvGStatus.Finished;

    public enum GvGStatus { Declaration, OffenseFirstHalf, OffenseCoolTime, OffenseLatterHalf, DeclarationCoolTime, AggregationTime, Finished }

    /// <summary>The looks of a place's window: our own, one that others hold, one that we attack.</summary>
    public enum WindowBGImageIndex { Blue, Purple, Red }

    /// <summary>The group of guilds that the player's is at war with; see <see cref="GuildManager.GvGEntryStatus"/> for what is not one.</summary>
    public static int GvGGroupId { get; set; }

    public GvGPeriodParam? GvGPeriod { get; private set; }
    public List<GvGNodeData> NodeDataList { get; private set; } = [];
    public GvGLeagueViewGuild? MyGuild { get; private set; }
    public int RemainDeclareCount { get; private set; }
    public GvGResultData? ResultDaily { get; private set; }
    public GvGResultData? ResultSeason { get; private set; }
    public GvGLeagueResult? ResultLeague { get; private set; }
    public int SelectNodeId { get; private set; }
    public GvGUsedData GvGUsedList { get; } = new();

    /// <summary>What the last days have brought, once it was fetched.</summary>
    public RewardData? ResultReward { get; set; }

    /// <summary>The guilds' points at half time, while that lasts.</summary>
    public List<GvGHalfTime> HalfTimeList { get; private set; } = [];

    /// <summary>How the guilds of the group stand, the best first.</summary>
    public List<GvGRankingGuildData> GvGRankingViewList { get; private set; } = [];

    public GvGNodeData SelectedNode => NodeDataList.First(node => node.NodeId == SelectNodeId);
    public GvGStatus GvGStatusPhase => GvGPeriod.PhaseAt(TimeManager.ServerTime).Phase;
    public GvGRuleParam? CurrentRule => GvGPeriod?.RuleAt(TimeManager.ServerTime) is { } name ? Hub.mGvGRuleParam?.Find(rule => rule.Iname == name) : null;
    public int CurrentRuleUnitCount => CurrentRule is not { } rule ? 0 : IsGvGOffenceBetween ? rule.UnitCount : rule.DefUnitCount;
    public int UsedUnitTodayCount => UsedUnitList.Count(static unit => unit.usedDay == TimeManager.ServerTime.Date);
    public bool CanDeclareCoolTime => TimeManager.ServerTime <= mCanDeclareCoolTime;
    public TimeSpan DeclareCoolTime => mCanDeclareCoolTime - TimeManager.ServerTime;

    /// <summary>The attacks of the day have begun. At half time they rest.</summary>
    private bool IsGvGOffenceBetween => GvGStatusPhase is GvGStatus.OffenseFirstHalf or GvGStatus.OffenseCoolTime or GvGStatus.OffenseLatterHalf;

    /// <summary>The player speaks for the guild.</summary>
    private static bool IsPrivilege => Player.PlayerGuild is { IsLeading: true };
    private bool CanAutoRefresh => TimeManager.ServerTime >= mCanAutoRefreshTime;
    private GvGNodeData? Front => NodeDataList.Find(static node => node.State == GvGNodeState.DeclareSelf);

    /// <summary>The key of the text that says why a unit can't be sent out, or null.</summary>
    public static string? Refusal(UnitData unit) => Instance is not { } war || war.GoesOnAsItIs ? null
        : war.FindUsedUnit(unit.UniqueID) is not null ? "sys.GVG_USEDUNIT_MESSAGE"
        : war.CurrentRule?.IsEnableUnit(unit) == false ? "sys.PARTYEDITOR_UNIT" : null;

    public GvGUsedUnitData? FindUsedUnit(long uniqueId) => UsedUnitList.Find(used => used.uiid == uniqueId);

    public bool CanDeclareNode(GvGNodeData node) => IsPrivilege && node.CanDeclare && GvGStatusPhase == GvGStatus.Declaration && RemainDeclareCount > 0
        && GvGDay.IsInReach(node.NodeParam.Rank, node.NodeParam.AdjacentNode, [.. NodeDataList.Where(static other => other.IsOwn).Select(static own => own.NodeId)]);

    public bool CanAttackNode(GvGNodeData node) => node is { State: GvGNodeState.DeclareSelf, IsAttackWait: false } && GvGStatusPhase.IsOffence();

    public GvGLeagueViewGuild? FindViewGuild(int id) => MyGuild?.id == id ? MyGuild : OtherGuildList.Find(guild => guild.id == id);

    public Color ColorOf(int guild) => GuildColorList[Math.Min(GetMatchingOrderIndex(guild), GuildColorList.Length - 1)];

    /// <summary>The place of a guild's colour.</summary>
    private int GetMatchingOrderIndex(int guild) => guild == MyGuild?.id ? SELF_DEFAULT_COLOR : guild == 0 ? NPC_DEFAULT_COLOR : NPC_DEFAULT_COLOR + 1 + MatchingOrder.IndexOf(guild);

    public static WindowBGImageIndex GetNodeImageIndex(GvGNodeData node) =>
        node.IsOwn ? WindowBGImageIndex.Blue : node.State == GvGNodeState.DeclareSelf ? WindowBGImageIndex.Red : WindowBGImageIndex.Purple;

    public int GetDefensePartyIconIndex(GvGNodeData node) => PartyCountImageBorder.SkipLast(1).Count(border => node.DefensePartyNum >= border);

    public override void Activated(int pinID)
    {
        if (pinID == PIN_CHAT)
        {
            OpenChat();
            return;
        }
        mGvGMap.Refresh();
        mFrontButton.Interactable = Front is not null && GvGStatusPhase.IsOffence();
        UpdateWidgets();
        bool isFromBattle = pinID == PIN_INIT && HomeWindow.GetRestorePoint() == RestorePoints.GVG;
        if (isFromBattle) HomeWindow.SetRestorePoint(RestorePoints.Home);
        if (mHasNews)
        {
            mHasNews = false;
            Fire(PIN_RESULT); // and that day's attack is over anyway
        }
        else if (isFromBattle) Resume();
        else if (pinID == PIN_INIT) Fire(PIN_START);
        if (pinID == PIN_INIT && (Player.ConceptCards.Count == 0 || Player.Runes.Count == 0)) Fire(PIN_CARDS); // what is in use elsewhere is told by name
    }

    public bool GetHelpURL(out string url, out string title)
    {
        (url, title) = (GvGPeriod?.URL ?? "", GvGPeriod?.URL_TITLE ?? "");
        return url.Length > 0;
    }

    public void Select(int id)
    {
        SelectNodeId = id;
        GlobalVars.SelectedQuestID = SelectedNode.NodeParam.QuestId;
    }

    public void OpenNodeInfo(int id)
    {
        Select(id);
        Fire(PIN_SELECTED);
    }

    public void OpenFront() => OpenNodeInfo(Front!.NodeId);

    /// <summary>The season that runs, or the next one.</summary>
    public void SetupPeriod() => GvGPeriod = GvGPeriodParam.GetGvGNearPeriod();

    // What an answer doesn't speak of stays as it was.
    public void SetupMyGuild(JSON_GvGLeagueViewGuild? guild)
    {
        if (guild is null) return;
        MyGuild = GvGLeagueViewGuild.From(guild);
        if (MyGuild.league is { } league) Player.GuildLeagueRate = league.Rate;
    }

    public void SetupOtherGuildList(JSON_GvGLeagueViewGuild[]? guilds)
    {
        if (guilds is not null) OtherGuildList = [.. guilds.Select(GvGLeagueViewGuild.From)];
    }

    /// <summary>The own guild has a colour of its own.</summary>
    public void SetupMatchingOrder(int[]? guilds)
    {
        if (guilds is { Length: > 0 }) MatchingOrder = [.. guilds.Where(id => id != MyGuild?.id)];
    }

    public void SetupResultDaily(JSON_GvGResult? result) => mHasNews |= (ResultDaily = GvGResultData.From(result)) is not null;

    public void SetupResultSeason(JSON_GvGResult? result) => mHasNews |= (ResultSeason = GvGResultData.From(result)) is not null;

    public void SetupLeagueResult(JSON_GvGLeagueResult? result) => mHasNews |= (ResultLeague = GvGLeagueResult.Of(result)) is not null;

    /// <summary>Places that aren't spoken of stay as they were.</summary>
    public void SetupNodeDataList(JSON_GvGNodeData[]? nodes) =>
        NodeDataList = [.. (nodes ?? []).Select(GvGNodeData.From).OfType<GvGNodeData>().Concat(NodeDataList).DistinctBy(static node => node.NodeId).OrderBy(static node => node.NodeId)];

    public void SetupRefreshWait(int seconds) => mCanRefreshTime = TimeManager.ServerTime.AddSeconds(seconds);

    /// <summary>Besides the server's wait, the end of the phase brings the next look.</summary>
    public void SetupAutoRefreshWait(int seconds)
    {
        var now = TimeManager.ServerTime;
        var phaseEnd = GvGPeriod.PhaseAt(now).Until;
        var (wait, next) = (now.AddSeconds(seconds), (phaseEnd > mCanRefreshTime ? phaseEnd : mCanRefreshTime).AddSeconds(1));
        mCanAutoRefreshTime = wait < next ? wait : next;
    }

    public void SetupDeclareCoolTime(int left, long notBefore) => (RemainDeclareCount, mCanDeclareCoolTime) = (left, TimeManager.FromUnixTime(notBefore));

    public void SetupUsedUnitList(JSON_GvGUsedUnitData[]? used)
    {
        if (used is not null) UsedUnitList = [.. used.Select(GvGUsedUnitData.From)];
    }

    public void SetupUsedItems(int[]? artifacts, int[]? cards, int[]? runes) => GvGUsedList.Deserialize(artifacts, cards, runes);

    public void SetRankingData(JSON_GvGRankingData[]? ranking) => GvGRankingViewList = [.. (ranking ?? []).Select(GvGRankingGuildData.From)];

    public void SetupHalfTime(JSON_GvGHalfTime[]? points)
    {
        if (points is { Length: > 0 }) HalfTimeList = [.. points.Select(GvGHalfTime.From)];
    }

    public void CreateUsedMessage(JSON_GvGUsedItems[]? used) => mUsedMessage = GvGUsedData.CreateUsedItemsStr(used);

    /// <summary>The question that the last choice of a party has raised. It is asked once.</summary>
    public string TakeUsedMessage()
    {
        string message = mUsedMessage;
        mUsedMessage = "";
        return message;
    }

    protected override void Update()
    {
        NotePhase();
        mUpdateButton.Interactable = TimeManager.ServerTime > mCanRefreshTime;
        if (CanvasStack.TopShown is not null) mCoveredAt = Clock.UnscaledNow;
        if (!CanAutoRefresh || Network.IsConnecting || Clock.UnscaledNow - mCoveredAt < BetweenWindows) return;
        mCanAutoRefreshTime = DateTime.MaxValue;
        Fire(PIN_RELOAD);
    }

    private void NotePhase()
    {
        if (GvGPeriod is null || GvGStatusPhase is var phase && phase == OldGvGStatusPhase) return;
        (OldGvGStatusPhase, HalfTimeList) = (phase, []);
        Fire(phase == GvGStatus.OffenseCoolTime ? PIN_HALFTIME : PIN_HALFTIME_END);
    }

    private static void OpenChat()
    {
        ChatWindow.Current?.ChangeChatTypeTab(ChatWindow.eChatType.Guild);
        ChatWindow.Current?.Open();
    }

    private void Resume()
    {
        Select(GlobalVars.GvGNodeId);
        if (CanAttackNode(SelectedNode)) Fire(GlobalVars.ResultGvGCapture ? PIN_OCCUPIED : PIN_RESTORE_BATTLE);
    }
}
