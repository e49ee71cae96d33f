namespace VIDA;

/// <summary>Tells whether an area follows that of the player.</summary>
[NodeType("Raid/CheckNextArea")]
[Pin(1, "Check", PinTypes.Input, 1)]
[Pin(HAS_NEXT, "Has Next Area", PinTypes.Output, 101)]
[Pin(IS_LAST, "Last Area", PinTypes.Output, 102)]
[Pin(ERROR, "Error", PinTypes.Output, 900)]
public class Flownode_RaidCheckNextArea : FlowNode
{
    public const int HAS_NEXT = 101, IS_LAST = 102, ERROR = 900;

    public override void OnActivate(int pinID)
    {
        var master = GameManager.Instance.MasterParam;
        ActivateOutputLinks(RaidManager.Instance is not { } raid || master.GetRaidArea(raid.CurrentRaidAreaId) is not { } area ? ERROR
            : area.Order < master.GetRaidAreaCount(raid.RaidPeriodId) ? HAS_NEXT : IS_LAST);
    }
}

/// <summary>Tells whether the calls for help have to be fetched, or those at hand will do.</summary>
[NodeType("Raid/CheckRescueWaitSeconds")]
[Pin(1, "Check", PinTypes.Input, 1)]
[Pin(CAN_RELOAD, "CanReload", PinTypes.Output, 101)]
[Pin(USE_CACHE, "UseCache", PinTypes.Output, 102)]
public class Flownode_RaidCheckRescueWaitSeconds : FlowNode
{
    public const int CAN_RELOAD = 101, USE_CACHE = 102;

    public override void OnActivate(int pinID) => ActivateOutputLinks(RaidManager.Instance is { KnowsRescueList: true, RescueListIsRefreshable: false } ? USE_CACHE : CAN_RELOAD);
}

/// <summary>A call to friends needs friends.</summary>
[NodeType("Raid/FriendCheck")]
[Pin(0, "check", PinTypes.Input, 0)]
[Pin(OK, "Friend OK", PinTypes.Output, 10)]
[Pin(TOO_FEW, "Friend ERROR", PinTypes.Output, 11)]
public class FlowNode_RaidFriendRescueCheck : FlowNode
{
    public const int OK = 10, TOO_FEW = 11;

    /// <summary>The fewest that will do.</summary>
    public int m_friendNum = 1;

    public override void OnActivate(int pinID) =>
        ActivateOutputLinks(RaidManager.Instance is { RescueReqOptionFriend: true } && GameManager.Instance.Player.FriendNum < m_friendNum ? TOO_FEW : OK);
}

/// <summary>Says which of those whom one could call the player doesn't have.</summary>
[NodeType("Raid/RaidRescueToggleSet")]
[Pin(0, "input", PinTypes.Input, 0)]
[Pin(NO_GUILD, "Not Join Guild", PinTypes.Output, 10)]
[Pin(NO_FRIENDS, "Friend Empty", PinTypes.Output, 11)]
public class FlowNode_RaidRescueToggleSet : FlowNode
{
    public const int NO_GUILD = 10, NO_FRIENDS = 11;

    public override void OnActivate(int pinID)
    {
        if (!GameManager.Instance.Player.IsGuildAssign) ActivateOutputLinks(NO_GUILD);
        if (GameManager.Instance.Player.FriendNum == 0) ActivateOutputLinks(NO_FRIENDS);
    }
}
