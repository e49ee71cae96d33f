namespace VIDA;

/// <summary>The guild's home. It asks for news by itself, and says where the player may go from here.</summary>
[Pin(PIN_INIT, "初期化", PinTypes.Input, 1)]
[Pin(PIN_REFRESH, "表示更新", PinTypes.Input, 2)]
[Pin(PIN_BUILD, "ギルド施設強化を開く", PinTypes.Input, 3)]
[Pin(PIN_ASK_WAR, "GVG参加可能か？", PinTypes.Input, 4)]
[Pin(PIN_AUTO_ON, "自動更新ON？", PinTypes.Input, 10)]
[Pin(PIN_AUTO_OFF, "自動更新OFF？", PinTypes.Input, 11)]
[Pin(PIN_READY, "初期化完了", PinTypes.Output, 100)]
[Pin(PIN_TRAINING, "ポート鍛錬場開く", PinTypes.Output, 101)]
[Pin(PIN_MASTER, "ギルマスです", PinTypes.Output, 110)]
[Pin(PIN_SUB_MASTER, "サブマスです", PinTypes.Output, 120)]
[Pin(PIN_MEMBER, "メンバーです", PinTypes.Output, 130)]
[Pin(PIN_MAY_BUILD, "ギルド施設強化を開く", PinTypes.Output, 140)]
[Pin(PIN_MAY_NOT_BUILD, "ギルド施設強化の権限がない", PinTypes.Output, 141)]
[Pin(PIN_NOT_JOINED, "ギルドに加入していない", PinTypes.Output, 150)]
[Pin(PIN_RAID, "ギルドレイド開始", PinTypes.Output, 200)]
[Pin(PIN_WAR, "GVG参加", PinTypes.Output, 300)]
[Pin(PIN_NO_WAR, "GVG不参加", PinTypes.Output, 301)]
[Pin(PIN_AUTO_UPDATE, "自動更新", PinTypes.Output, 330)]
public class GuildLobby : GuildScreen<GuildLobby>
{
    public const int PIN_INIT = 1, PIN_REFRESH = 2, PIN_BUILD = 3, PIN_ASK_WAR = 4, PIN_AUTO_ON = 10, PIN_AUTO_OFF = 11;
    public const int PIN_READY = 100, PIN_TRAINING = 101, PIN_MASTER = 110, PIN_SUB_MASTER = 120, PIN_MEMBER = 130, PIN_MAY_BUILD = 140, PIN_MAY_NOT_BUILD = 141;
    public const int PIN_NOT_JOINED = 150, PIN_RAID = 200, PIN_WAR = 300, PIN_NO_WAR = 301, PIN_AUTO_UPDATE = 330;

    public GameObject mWindow, mGuildInfo, mGuildInfoBadge, mGuildTrainingBadge;
    public GameObject mGuildRaidOpen, mGuildRaidClose, mGvGOpen, mGvGClose;

    /// <summary>The raid's door while its season has ended, and only results can be seen there.</summary>
    public GameObject mGuildRaidOver;
    public GuildYard mYard;

    /// <summary>Seconds between two looks at the server.</summary>
    public int UpdateTime = 20;

    private DateTime UpdateDateTime = DateTime.MaxValue;
    private bool IsAutoUpdateDisable;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INIT: Welcome(); break;
            case PIN_REFRESH: Refresh(); break;
            case PIN_BUILD: OpenGuildFacilityEnhanceUI(); break;
            case PIN_ASK_WAR: AskForWar(); break;
            case PIN_AUTO_ON or PIN_AUTO_OFF: IsAutoUpdateDisable = pinID == PIN_AUTO_OFF; break;
        }
    }

    public void Init()
    {
        mWindow.SetActive(true);
        UpdateDateTime = TimeManager.ServerTime.AddSeconds(UpdateTime);
        Refresh();
    }

    public void Refresh()
    {
        if (Player is not { Guild: { } guild, PlayerGuild: { IsJoined: true } place })
        {
            StopAutoUpdate();
            mYard.Show([]);
            Fire(PIN_NOT_JOINED);
            return;
        }
        if (GuildManager.Instance is not { } manager) return;
        mGuildInfoBadge.SetActive(manager.EntryRequests.Length > 0 || guild.BoardUnread > 0);
        mGuildTrainingBadge.SetActive(GuildTrainingWindow.WasNeverOpened || manager.IsTrainingStatus);
        Values.SetObject(GuildSVB_Key.GUILD, guild);
        DataSource.Bind(GameObject, guild);
        var raid = manager.AppearsGuildRaidPeriodId > 0 ? Hub.GetActiveGuildRaidRewardPeriod() : null;
        mGuildRaidOpen.SetActive(raid is not null && Hub.IsGuildRaidBattleSchedule(raid.Id));
        mGuildRaidOver.SetActive(raid is not null && !mGuildRaidOpen.Active);
        mGuildRaidClose.SetActive(raid is null);
        mGvGOpen.SetActive(GvGPeriodParam.GetGvGExitPeriod() is not null);
        mGvGClose.SetActive(!mGvGOpen.Active);
        guild.GuildMaster?.BindTo(mGuildInfo);
        mYard.Show(guild.Members ?? []);
        UpdateWidgets();
        Fire(place.IsGuildMaster ? PIN_MASTER : place.IsSubGuildMaster ? PIN_SUB_MASTER : PIN_MEMBER);
    }

    public void ForceAutoUpdate() => UpdateDateTime = DateTime.MinValue;

    public void StopAutoUpdate() => UpdateDateTime = DateTime.MaxValue;

    /// <summary>A newcomer has to wait a while before giving, unless the guild is their own.</summary>
    public void OpenGuildFacilityEnhanceUI()
    {
        bool may = Player.Guild!.CreatedUid == Player.FUID || Network.GetServerTime() >= Player.PlayerGuild!.JoinedAt + Rules.GuildInvestCoolTime;
        if (!may) UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.GUILD_TEXT_CANT_INVEST_FACILITY"), null);
        Fire(may ? PIN_MAY_BUILD : PIN_MAY_NOT_BUILD);
    }

    public void OnGuildRaid()
    {
        if (Player.CheckUnlock(UnlockTargets.GuildRaid)) Fire(PIN_RAID);
        else LevelLock.ShowLockMessage(Player.Lv, Player.VipRank, UnlockTargets.GuildRaid);
    }

    protected override void Update()
    {
        if (IsAutoUpdateDisable || UpdateDateTime >= TimeManager.ServerTime) return;
        UpdateDateTime = TimeManager.ServerTime.AddSeconds(UpdateTime);
        Fire(PIN_AUTO_UPDATE);
    }

    private void Welcome()
    {
        Init();
        Fire(PIN_READY);
        if (GuildManager.Instance is { IsMasterChange: true }) UIUtility.SystemMessage(LocalizedText.Get("sys.GUILD_MASTER_CHANGE", Rules.GuildMasterChgDay), null);
        if (!GlobalVars.IsGoToGuildTraining) return;
        GlobalVars.IsGoToGuildTraining.Set(false);
        Fire(PIN_TRAINING);
    }

    private void AskForWar()
    {
        string? obstacle =
            Player.Guild!.GvGJoinStatus != (int)GuildManager.GvGEntry.JOIN ? "sys.GUILD_GVG_NONPARTICIPATION" :
            GvGPeriodParam.IsGvGPrepare() ? "sys.GUILD_GVG_PREPARE" :
            GuildManager.EntryStatus switch
            {
                GuildManager.GvGEntryStatus.NOT_MATCHING => "sys.GUILD_TEXT_ERROR_GVG_NOT_JOIN",
                GuildManager.GvGEntryStatus.MATCHINGPROCESS => "sys.GUILD_TEXT_ERROR_GVG_NOW_MATCHING",
                GuildManager.GvGEntryStatus.RESTTIME => "sys.GUILD_TEXT_ERROR_GVG_RESTDAY",
                _ => null,
            };
        if (obstacle is null) Fire(PIN_WAR);
        else Tell(obstacle, () => Fire(PIN_NO_WAR));
    }
}
