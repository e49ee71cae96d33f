/*
 * Branches graphs by comparing server time with times written as text. Each node has
 * NodeTimes.Read turn its texts into Unix seconds and compares them with NodeTimes.Now, which is
 * in the same unit. If a text can't be read, an error is logged and no output fires, so the graph
 * stops there.
 */
using System.Globalization;

namespace VIDA;

/// <summary>Reads the times that designers write into graphs: wall-clock times where the server stands.</summary>
internal static class NodeTimes
{
    /// <summary>
    /// ServerTime shifts into the game's zone and FromDateTime shifts back, so this is plain Unix
    /// time again.
    /// </summary>
    public static long Now => TimeManager.FromDateTime(TimeManager.ServerTime);

    public static bool Read(string text, string name, out long time, CultureInfo? culture = null)
    {
        // TryParse fills a missing date with the device's current day, so a text that holds only a
        // time needs the day put before it.
        bool valid = DateTime.TryParse(text, culture ?? GameUtility.dateTimeCultureSetting, out var found);
        // The zero only fills the out parameter; callers have to go by the returned bool.
        time = valid ? TimeManager.FromDateTime(found) : 0;
        if (!valid) DebugUtility.LogError(name + " is parse failed.");
        return valid;
    }
}

[NodeType("Time/SwitchServerTime", DefaultNodeColor)]
[Pin(PIN_INPUT, "Input", PinTypes.Input, 0)]
[Pin(PIN_BEFORE, "Before", PinTypes.Output, 10)]
[Pin(PIN_AFTER, "After", PinTypes.Output, 11)]
public class FlowNode_SwitchServerTime : FlowNode
{
    public const int PIN_INPUT = 0;
    public const int PIN_BEFORE = 10;
    public const int PIN_AFTER = 11;

    public string m_Time = "2018/01/01 15:00:00";

    /// <summary>Whether it asks how the server's time lies to the one here, or the other way round.</summary>
    public bool switchTimeIsCondition;

    public override string[] GetInfoLines() => [m_Time];

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_INPUT || !NodeTimes.Read(m_Time, nameof(m_Time), out long time)) return;
        long now = NodeTimes.Now;
        // With 15:00 written and 14:00 on the server, the unswitched test leaves by After, since
        // 15:00 isn't before 14:00; the switched one leaves by Before. Equal times give After
        // either way.
        ActivateOutputLinks((switchTimeIsCondition ? now < time : time < now) ? PIN_BEFORE : PIN_AFTER);
    }
}

[NodeType("Time/IsAfterServerTime", DefaultNodeColor)]
[Pin(PIN_INPUT, "Input", PinTypes.Input, 0)]
[Pin(PIN_TRUE, "true", PinTypes.Output, 10)]
[Pin(PIN_FALSE, "false", PinTypes.Output, 11)]
[Pin(PIN_CLOSED, "app closed", PinTypes.Output, 12)]
public class FlowNode_IsAfterServerTime : FlowNode
{
    public const int PIN_INPUT = 0;
    public const int PIN_TRUE = 10;
    public const int PIN_FALSE = 11;
    public const int PIN_CLOSED = 12;

    public string mStartTime = "2018/01/01 15:00:00";
    public string appClosedTime = "2023/06/01 00:00:00";

    public override string[] GetInfoLines() => [mStartTime];

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_INPUT) return;
        if (!NodeTimes.Read(mStartTime, nameof(mStartTime), out long start) || !NodeTimes.Read(appClosedTime, nameof(mStartTime), out long closed)) return;
        // Closing is tested first and wins over the start. It goes by the device's clock, while
        // the start goes by the server's; the start second itself already counts as true.
        ActivateOutputLinks(TimeManager.Now() >= closed ? PIN_CLOSED : NodeTimes.Now < start ? PIN_FALSE : PIN_TRUE);
    }
}

/// <summary>Whether it is between two times of the day; the end may lie after midnight.</summary>
[NodeType("Time/IsDuringHourTime", DefaultNodeColor)]
[Pin(PIN_INPUT, "Input", PinTypes.Input, 0)]
[Pin(PIN_TRUE, "true", PinTypes.Output, 10)]
[Pin(PIN_FALSE, "false", PinTypes.Output, 11)]
public class FlowNode_IsDuringHourTime : FlowNode
{
    public const int PIN_INPUT = 0;
    public const int PIN_TRUE = 10;
    public const int PIN_FALSE = 11;

    public string mStartTime = "15:00:00";
    public string mEndTime = "15:00:00";

    public override string[] GetInfoLines() => [$"{mStartTime} - {mEndTime}"];

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_INPUT) return;
        // Ties both times to the server's day, which may differ from the device's.
        string day = TimeManager.ServerTime.ToString("yyyy/MM/dd ", CultureInfo.InvariantCulture);
        var culture = CultureInfo.CurrentCulture;
        if (!NodeTimes.Read(day + mStartTime, nameof(mStartTime), out long start, culture) ||
            !NodeTimes.Read(day + mEndTime, nameof(mEndTime), out long end, culture)) return;
        long now = NodeTimes.Now;
        // An end before the start means a span over midnight. For 22:00 to 02:00, 23:00 passes by
        // the start and 01:00 by the end, while 12:00 passes by neither. Both limits belong to the
        // span, so equal times match for just that second.
        bool during = end >= start ? start <= now && now <= end : now <= end || start <= now;
        ActivateOutputLinks(during ? PIN_TRUE : PIN_FALSE);
    }
}

[NodeType("Time/IsDuringPeriodServerTime", DefaultNodeColor)]
[Pin(PIN_INPUT, "Input", PinTypes.Input, 0)]
[Pin(PIN_TRUE, "true", PinTypes.Output, 10)]
[Pin(PIN_FALSE, "false", PinTypes.Output, 11)]
public class FlowNode_IsDuringPeriodServerTime : FlowNode
{
    public const int PIN_INPUT = 0;
    public const int PIN_TRUE = 10;
    public const int PIN_FALSE = 11;

    public string mStartTime = "2018/01/01 15:00:00";
    public string mEndTime = "2018/01/02 15:00:00";

    public override string[] GetInfoLines() => [mStartTime, " - " + mEndTime];

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_INPUT || !NodeTimes.Read(mStartTime, nameof(mStartTime), out long start) || !NodeTimes.Read(mEndTime, nameof(mEndTime), out long end)) return;
        long now = NodeTimes.Now;
        // Both limits count as inside. Unlike the daily span, an end before the start never gives
        // true.
        ActivateOutputLinks(now < start || end < now ? PIN_FALSE : PIN_TRUE);
    }
}
