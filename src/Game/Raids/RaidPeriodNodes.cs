/*
 * Two nodes that let a flow graph branch on the raid calendar without a request.
 * FlowNode_RaidPeriod asks the master data for a running season, and FlowNode_RaidPeriodTime asks
 * for the schedule's state at this time. Both answer at once on one output pin and keep nothing
 * between calls.
 */
using static VIDA.RaidManager.RaidScheduleType;

namespace VIDA;

/// <summary>Tells whether a season of the hunt is on.</summary>
[NodeType("Raid/RaidPeriod")]
[Pin(INPUT_START, "Start", PinTypes.Input, 10)]
[Pin(OUTPUT_RAIDOPEN, "RAID開催中", PinTypes.Output, 1000)]
[Pin(OUTPUT_RAIDCLOSE, "RAID期間外", PinTypes.Output, 1001)]
public class FlowNode_RaidPeriod : FlowNode
{
    public const int INPUT_START = 10, OUTPUT_RAIDOPEN = 1000, OUTPUT_RAIDCLOSE = 1001;

    /// <summary>Hours by which each season begins and ends later for this question.</summary>
    public int beginAddHour, endAddHour;

    /// <summary>
    /// No season found means closed. With both hours at 0, their default, the season's own times
    /// count.
    /// </summary>
    public override void OnActivate(int pinID)
    {
        if (pinID == INPUT_START) ActivateOutputLinks(GameManager.Instance.MasterParam.GetActiveRaidPeriod(beginAddHour, endAddHour) is null ? OUTPUT_RAIDCLOSE : OUTPUT_RAIDOPEN);
    }
}

/// <summary>Tells whether its bosses are up just now.</summary>
[NodeType("Raid/RaidPeriodTime")]
[Pin(INPUT_START, "Start", PinTypes.Input, 10)]
[Pin(OUTPUT_RAIDTIMEOPEN, "RAID指定なしで開催中", PinTypes.Output, 1000)]
[Pin(OUTPUT_RAIDTIMECLOSE, "RAID期間終了", PinTypes.Output, 1001)]
[Pin(OUTPUT_RAIDTIMEOPENSCHEDULE, "RAIDスケジュール指定で開催中", PinTypes.Output, 1002)]
[Pin(OUTPUT_RAIDTIMECLOSESCHEDULE, "RAIDスケジュール指定で停止中", PinTypes.Output, 1003)]
public class FlowNode_RaidPeriodTime : FlowNode
{
    public const int INPUT_START = 10, OUTPUT_RAIDTIMEOPEN = 1000, OUTPUT_RAIDTIMECLOSE = 1001, OUTPUT_RAIDTIMEOPENSCHEDULE = 1002, OUTPUT_RAIDTIMECLOSESCHEDULE = 1003;

    public override void OnActivate(int pinID)
    {
        // Open means running without daily slots, while the two Schedule states tell whether a
        // slot is on or off. Whatever else the status may be counts as the season being over, so a
        // new status ends there until it gets a case.
        if (pinID == INPUT_START) ActivateOutputLinks(GameManager.Instance.MasterParam.GetRaidScheduleStatus() switch
        {
            Open => OUTPUT_RAIDTIMEOPEN,
            OpenSchedule => OUTPUT_RAIDTIMEOPENSCHEDULE,
            CloseSchedule => OUTPUT_RAIDTIMECLOSESCHEDULE,
            _ => OUTPUT_RAIDTIMECLOSE,
        });
    }
}
