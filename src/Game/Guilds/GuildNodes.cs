namespace VIDA;

/// <summary>The mark on the guild's door: something waits for the player.</summary>
public class GuildBadge : Component
{
    public GameObject? mBadge, mBadgeLeague;

    private (int Rate, bool AtWar) mShown;

    public static bool IsDue(PlayerData player) => player.IsGuildAssign && (
        player.HomeGuildBadge || player.GuildTrophyData.HasRewards || GuildTrainingWindow.WasNeverOpened ||
        player.PlayerGuild!.IsLeading && (GuildManager.NotifyEntryRequestCount > 0 || player.HasGuildReward));

    protected override void Update()
    {
        var player = GameManager.Instance.Player;
        bool isDue = IsDue(player);
        GameUtility.SetGameObjectActive(mBadge, isDue);
        GameUtility.SetGameObjectActive(mBadgeLeague, isDue);
        if (mShown == (player.GuildLeagueRate, player.IsGuildGvGJoin)) return;
        mShown = (player.GuildLeagueRate, player.IsGuildGvGJoin);
        GameParameter.UpdateAll(GameObject);
    }
}

[NodeType("Guild/HomeBadge", DefaultNodeColor)]
[Pin(1, "バッチON", PinTypes.Input, 1)]
[Pin(2, "バッチOFF", PinTypes.Input, 2)]
[Pin(102, "設定完了", PinTypes.Output, 102)]
public class FlowNode_HomeGuildBadge : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID is 1 or 2) GameManager.Instance.Player.HomeGuildBadge = pinID == 1;
        ActivateOutputLinks(102);
    }
}

/// <summary>Tells whether a raid keeps members from being sent away.</summary>
[NodeType("Guild/IsEnableGuildExpulsion", DefaultNodeColor)]
[Pin(10, "Start", PinTypes.Input, 10)]
[Pin(1000, "ギルド除名可能", PinTypes.Output, 1000)]
[Pin(1001, "ギルド除名不可", PinTypes.Output, 1001)]
public class FlowNode_IsEnableGuildExpulsion : FlowNode
{
    public int beginAddHour, endAddHour;
    public bool IsRaid = true, IsGuildRaid = true;

    public override void OnActivate(int pinID)
    {
        if (pinID != 10) return;
        var hub = GameManager.Instance;
        bool isBarred = IsRaid && hub.MasterParam.GetActiveRaidPeriod(beginAddHour, endAddHour) is not null || IsGuildRaid && hub.GetNowScheduleGuildRaidPeriodParam() is not null;
        ActivateOutputLinks(isBarred ? 1001 : 1000);
    }
}

[NodeType("Guild/SetCommand", DefaultNodeColor)]
[Pin(1, "開始", PinTypes.Input, 1)]
[Pin(2, "完了", PinTypes.Output, 2)]
public class FlowNode_SetGuildCommand : FlowNode
{
    public SerializeValueBehaviour? Object;
    public GuildCommand.eCommand Command;

    public override void OnActivate(int pinID)
    {
        if (Object) GuildCommand.SetCommand(Object!.GameObject, Command);
        ActivateOutputLinks(2);
    }
}

[NodeType("Guild/SetConfirmType", DefaultNodeColor)]
[Pin(1, "開始", PinTypes.Input, 1)]
[Pin(2, "完了", PinTypes.Output, 2)]
public class FlowNode_SetGuildConfirm : FlowNode
{
    public SerializeValueBehaviour? Object;
    public GuildConfirm.eConfirmType ConfirmType;

    public override void OnActivate(int pinID)
    {
        if (Object) GuildConfirm.SetConfirmType(Object!.GameObject, ConfirmType);
        ActivateOutputLinks(2);
    }
}
