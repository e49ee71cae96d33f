/*
 * Lets flow graphs steer the counting of missions. One node restores the saved report and lifts
 * the report lock after the sign-in, one counts the review missions, and one recounts progress
 * unless it is switched off. They hand the work to GameManager and the player's data and fire
 * their output right after the call.
 */
namespace VIDA;

/// <summary>After the sign-in: brings back what the server may have missed, then lets the regular reports begin.</summary>
[Pin(PIN_IN_LOAD, "LoadTrophyProgress", PinTypes.Input, 1)]
[Pin(PIN_IN_UNLOCK, "UpdateByGameManager", PinTypes.Input, 2)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 0)]
public class FlowNode_SavedTrophyProgress : FlowNode
{
    public const int PIN_IN_LOAD = 1, PIN_IN_UNLOCK = 2, PIN_OUT_SUCCESS = 0;

    public override void OnActivate(int pinID)
    {
        // Loading has to come before unlocking. While the lock holds, UpdateTrophy sends nothing;
        // a report sent earlier could write over the saved copy before it was read.
        if (pinID == PIN_IN_LOAD) GameManager.Instance.LoadUpdateTrophyList();
        if (pinID == PIN_IN_UNLOCK) GameManager.Instance.update_trophy_lock.LockClear();
        ActivateOutputLinks(PIN_OUT_SUCCESS);
    }
}

/// <summary>Opens the page for reviews and counts that as having written one.</summary>
[Pin(0, "RequestReviewURL", PinTypes.Input, 0)]
[Pin(100, "output", PinTypes.Output, 100)]
public class FlowNode_TrophyCounter : FlowNode
{
    public string ReviewURL_Android = "";
    public string ReviewURL_iOS = "";
    public string ReviewURL_Generic = "";
    public string ReviewURL_Twitter = "";
    public string ReviewURL_Amazon = "";

    public override void OnActivate(int pinID)
    {
        DebugUtility.Log("<color=yellow> asking for review </color>");
        if (pinID != 0) return;
        MissionLinks.Open(ReviewURL_Android);
        var hub = GameManager.Instance;
        // Reverse reads the whole sequence before the first objective is counted, and the last one
        // comes first.
        foreach (var objective in hub.GetTrophiesOfType(TrophyConditionTypes.review).Reverse()) hub.Player.TrophyData.AddTrophyCounter(objective, 1);
        ActivateOutputLinks(100);
    }
}

/// <summary>Counts anew the missions that depend on how things stand.</summary>
[NodeType("Trophy/TrophyUpdateProgress", DefaultNodeColor)]
[Pin(INPUT_PIN, "Input", PinTypes.Input, 0)]
[Pin(ENABLED_PIN, "Enabled", PinTypes.Input, 10)]
[Pin(DISABLE_PIN, "Disable", PinTypes.Input, 11)]
[Pin(OUTPUT_PIN, "Output", PinTypes.Output, 1)]
public class FlowNode_TrophyUpdateProgress : FlowNode
{
    public const int INPUT_PIN = 0, OUTPUT_PIN = 1, ENABLED_PIN = 10, DISABLE_PIN = 11;

    /// <summary>
    /// Each node has its own switch, on at the start.
    /// </summary>
    private bool m_IsEnable = true;

    public override void OnActivate(int pinID)
    {
        // These two pins flip the switch and fire no output. The input pin fires it even when
        // switched off, so the flow goes on without the recount.
        if (pinID is ENABLED_PIN or DISABLE_PIN) m_IsEnable = pinID == ENABLED_PIN;
        if (pinID != INPUT_PIN) return;
        if (m_IsEnable) GameManager.Instance.Player.TrophyUpdateProgress();
        ActivateOutputLinks(OUTPUT_PIN);
    }
}
