/*
 * Fires its Triggered pin, then decides whether to ask the analytics manager for a placement named
 * after the milestone. Shown and Dismissed follow later, if a reporter runs the callbacks.
 */
namespace VIDA;

/// <summary>Tells those who count and advertise that the player has come to a certain place, once in a session.</summary>
[NodeType("Analytics/MilestoneTrigger", DefaultNodeColor)]
[Pin(10, "Input", PinTypes.Input, 10)]
[Pin(1, "Triggered", PinTypes.Output, 1), Pin(2, "Shown", PinTypes.Output, 2), Pin(3, "Dismissed", PinTypes.Output, 3)]
public class FlowNode_MilestoneTrigger : FlowNode
{
    /// <summary>
    /// Holds the session in which each milestone last asked. It is static, so nodes in different
    /// scenes share the limit.
    /// </summary>
    private static readonly Dictionary<MilestoneType, string> _milestoneAndNetworkIDDict = [];

    public MilestoneType Milestone;

    /// <summary>It asks each time.</summary>
    public bool Forced;

    public enum MilestoneType
    {
        homescreen = 0,
        title = 1,
        freegemsofferwall = 2,
    }

    public override void OnActivate(int pinID)
    {
        // Comes before the checks, so the graph goes on even when no placement is asked for.
        OnPlacementTriggered();
        string session = Network.SessionID;
        // The offerwall depends only on whether there is one to show; other milestones stop when
        // this session is already noted, unless Forced.
        if (Milestone == MilestoneType.freegemsofferwall ? !AnalyticsManager.HasOfferwallToShow()
            : !Forced && _milestoneAndNetworkIDDict.GetValueOrDefault(Milestone) == session) return;
        if (!Forced && Milestone != MilestoneType.freegemsofferwall) _milestoneAndNetworkIDDict[Milestone] = session;
        AnalyticsManager.AttemptToShowPlacement($"{Milestone}", session, OnPlacementShown, OnPlacementDismissed);
    }

    private void OnPlacementTriggered() => Tell("Triggered", 1);

    private void OnPlacementShown() => Tell("Shown", 2);

    private void OnPlacementDismissed() => Tell("Dismissed", 3);

    private void Tell(string what, int pin)
    {
        DebugUtility.LogWarning($"[Analytics][Flownode_Milestone] Placement {what}: {Milestone}");
        ActivateOutputLinks(pin);
    }
}
