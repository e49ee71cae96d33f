/*
 * Counts up to an interval and then fires the output pin, provided the player is where a notice
 * can show. OnActivate starts, stops or resets the count, and Update adds each frame's time while
 * m_Monitor is set. An interval that runs out at a bad moment isn't lost: the count stays above
 * the limit, so the output fires in the first frame in which MayTell holds.
 */
namespace VIDA;

/// <summary>Says from time to time that it is a good moment to look for invitations: in the town or in a battle, where notices can show.</summary>
[NodeType("System/Notify/Invitation")]
[Pin(INPUT_NOTIFYMONITOR_START, "通知監視開始", PinTypes.Input), Pin(INPUT_NOTIFYMONITOR_STOP, "通知監視停止", PinTypes.Input)]
[Pin(INPUT_NOTIFYMONITOR_RESET, "通知監視リセット", PinTypes.Input), Pin(OUTPUT_NOTIFY_GO, "通知チェック", PinTypes.Output)]
public class FlowNode_NotifyInvitation : FlowNodePersistent
{
    public const int INPUT_NOTIFYMONITOR_START = 100, INPUT_NOTIFYMONITOR_STOP = 110, INPUT_NOTIFYMONITOR_RESET = 120, OUTPUT_NOTIFY_GO = 191;

    private const float Shortest = 10;

    /// <summary>In seconds.</summary>
    public float m_Interval = Shortest;

    private bool m_Monitor;
    private float m_Time;

    /// <summary>
    /// A battle scene without a Battle passes, while a Battle whose quest ID is null or empty holds
    /// notices back.
    /// </summary>
    private static bool MayTell => (HomeWindow.Current.OrNull() is not null || SceneBattle.Instance.OrNull() is not null) &&
        HomeWindow.Current.OrNull()?.mDesirdSceneSet != true && SceneBattle.Instance.OrNull()?.Battle is not { QuestID: null or "" };

    public override void OnActivate(int pinID)
    {
        if (pinID == INPUT_NOTIFYMONITOR_RESET) m_Time = 0;
        if (pinID is not (INPUT_NOTIFYMONITOR_START or INPUT_NOTIFYMONITOR_STOP)) return;
        Enabled = m_Monitor = pinID == INPUT_NOTIFYMONITOR_START;
        // Starting with a full count makes the first check due at the next Update rather than a
        // whole interval later, if m_Interval is at least 10.
        m_Time = m_Monitor ? m_Interval : 0;
        if (m_Monitor) MultiInvitationBadge.isValid = false;
    }

    protected override void Update()
    {
        if (!NotifyList.hasInstance || !m_Monitor) return;
        m_Interval = Math.Max(m_Interval, Shortest);
        m_Time += Clock.Delta;
        if (m_Time <= m_Interval || !MayTell) return;
        m_Time = 0;
        ActivateOutputLinks(OUTPUT_NOTIFY_GO);
    }
}
