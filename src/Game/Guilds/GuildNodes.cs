/*
 * Ties the guild to its door and to flow graphs: a component that keeps the badges up to date, and
 * nodes that set the badge flag, check for raids or pass a setting to an object. GuildBadge and
 * FlowNode_HomeGuildBadge meet in the player's HomeGuildBadge, which the node writes and IsDue
 * reads. The nodes act on an input pin and then fire an output pin to let the graph go on.
 */
namespace VIDA;

/// <summary>The mark on the guild's door: something waits for the player.</summary>
public class GuildBadge : Component
{
    public GameObject? mBadge, mBadgeLeague;

    /// <summary>
    /// The values last passed on to the parameters. Update compares against them so that UpdateAll
    /// runs on a change and not in every frame.
    /// </summary>
    private (int Rate, bool AtWar) mShown;

    /// <summary>
    /// Two separate cases, since &amp;&amp; binds tighter than ||. IsGuildWaiting counts only with
    /// the guild unlocked; a player in a guild needs just one of the other reasons, of which
    /// applications and HasGuildReward count for leaders alone. PlayerGuild is read only after
    /// IsGuildAssign holds, and must not be null then.
    /// </summary>
    public static bool IsDue(PlayerData player) => player.IsGuildWaiting && player.CheckUnlock(UnlockTargets.Guild) || player.IsGuildAssign && (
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
[Pin(PIN_IN_ON, "バッチON", PinTypes.Input, 1)]
[Pin(PIN_IN_OFF, "バッチOFF", PinTypes.Input, 2)]
[Pin(PIN_OUT_DONE, "設定完了", PinTypes.Output, 102)]
public class FlowNode_HomeGuildBadge : FlowNode
{
    public const int PIN_IN_ON = 1, PIN_IN_OFF = 2, PIN_OUT_DONE = 102;

    public override void OnActivate(int pinID)
    {
        // Another pin leaves the flag as it is, yet the output still fires.
        if (pinID is PIN_IN_ON or PIN_IN_OFF) GameManager.Instance.Player.HomeGuildBadge = pinID == PIN_IN_ON;
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

/// <summary>Tells whether a raid keeps members from being sent away.</summary>
[NodeType("Guild/IsEnableGuildExpulsion", DefaultNodeColor)]
[Pin(PIN_IN_START, "Start", PinTypes.Input, 10)]
[Pin(PIN_OUT_ALLOWED, "ギルド除名可能", PinTypes.Output, 1000)]
[Pin(PIN_OUT_BARRED, "ギルド除名不可", PinTypes.Output, 1001)]
public class FlowNode_IsEnableGuildExpulsion : FlowNode
{
    public const int PIN_IN_START = 10, PIN_OUT_ALLOWED = 1000, PIN_OUT_BARRED = 1001;

    public int beginAddHour, endAddHour;
    public bool IsRaid = true, IsGuildRaid = true;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_START) return;
        var hub = GameManager.Instance;
        // Either kind of raid is enough to bar, and each check can be switched off by its flag.
        // The added hours go to the first check only; the guild raid is asked about without them.
        bool isBarred = IsRaid && hub.MasterParam.GetActiveRaidPeriod(beginAddHour, endAddHour) is not null || IsGuildRaid && hub.GetNowScheduleGuildRaidPeriodParam() is not null;
        ActivateOutputLinks(isBarred ? PIN_OUT_BARRED : PIN_OUT_ALLOWED);
    }
}

[NodeType("Guild/SetCommand", DefaultNodeColor)]
[Pin(PIN_IN_START, "開始", PinTypes.Input, 1)]
[Pin(PIN_OUT_DONE, "完了", PinTypes.Output, 2)]
public class FlowNode_SetGuildCommand : FlowNode
{
    public const int PIN_IN_START = 1, PIN_OUT_DONE = 2;

    public SerializeValueBehaviour? Object;
    public GuildCommand.eCommand Command;

    public override void OnActivate(int pinID)
    {
        // Without an Object nothing is set, but the output fires all the same, so the graph
        // doesn't stop here.
        if (Object) GuildCommand.SetCommand(Object!.GameObject, Command);
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

[NodeType("Guild/SetConfirmType", DefaultNodeColor)]
[Pin(PIN_IN_START, "開始", PinTypes.Input, 1)]
[Pin(PIN_OUT_DONE, "完了", PinTypes.Output, 2)]
public class FlowNode_SetGuildConfirm : FlowNode
{
    public const int PIN_IN_START = 1, PIN_OUT_DONE = 2;

    public SerializeValueBehaviour? Object;
    public GuildConfirm.eConfirmType ConfirmType;

    public override void OnActivate(int pinID)
    {
        // Set before the output fires, so that whatever follows on the pin can already read the
        // type. A missing Object skips only this step.
        if (Object) GuildConfirm.SetConfirmType(Object!.GameObject, ConfirmType);
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}
