/*
 * Compares a stored server date with the last one or with values set on the node. Update has to
 * run first, because the compare pins read the stored date and don't fetch the time themselves.
 * That date is static, so an Update or Reset in one graph changes what nodes in all others see.
 */
namespace VIDA;

/// <summary>Keeps one date for all graphs: tells whether the server's day or hour went on since, and compares it.</summary>
[NodeType("Time/Date", DefaultNodeColor)]
[Pin(PIN_IN_RESET, "Reset", PinTypes.Input, 99)]
[Pin(PIN_IN_UPDATE, "Update", PinTypes.Input, 100)]
[Pin(PIN_IN_COMPARE_DATE, "CompareDate", PinTypes.Input, 101)]
[Pin(PIN_IN_COMPARE_HOUR, "CompareHour", PinTypes.Input, 102)]
[Pin(PIN_IN_COMPARE_MONTH, "CompareMonth", PinTypes.Input, 103)]
[Pin(PIN_IN_COMPARE_DAY, "CompareDay", PinTypes.Input, 104)]
[Pin(PIN_IN_COMPARE_YEAR, "CompareYear", PinTypes.Input, 105)]
[Pin(PIN_OUT_UPDATED, "Updated", PinTypes.Output, 500)]
[Pin(PIN_OUT_HOUR_CHANGED, "時刻が変わった(日は変わらず)", PinTypes.Output, 501)]
[Pin(PIN_OUT_DAY_CHANGED, "日が変わった", PinTypes.Output, 502)]
[Pin(PIN_OUT_SAME_HOUR, "日も時刻も変わらず", PinTypes.Output, 503)]
[Pin(PIN_OUT_EQUAL, "== CompareValue", PinTypes.Output, 1000)]
[Pin(PIN_OUT_UNEQUAL, "!= CompareValue", PinTypes.Output, 1001)]
[Pin(PIN_OUT_LESS, "< CompareValue", PinTypes.Output, 1002)]
[Pin(PIN_OUT_AT_MOST, "<= CompareValue", PinTypes.Output, 1003)]
[Pin(PIN_OUT_MORE, "> CompareValue", PinTypes.Output, 1004)]
[Pin(PIN_OUT_AT_LEAST, ">= CompareValue", PinTypes.Output, 1005)]
public class FlowNode_Date : FlowNode
{
    public const int PIN_IN_RESET = 99, PIN_IN_UPDATE = 100, PIN_IN_COMPARE_DATE = 101, PIN_IN_COMPARE_HOUR = 102, PIN_IN_COMPARE_MONTH = 103;
    public const int PIN_IN_COMPARE_DAY = 104, PIN_IN_COMPARE_YEAR = 105;
    public const int PIN_OUT_UPDATED = 500, PIN_OUT_HOUR_CHANGED = 501, PIN_OUT_DAY_CHANGED = 502, PIN_OUT_SAME_HOUR = 503, PIN_OUT_EQUAL = 1000;
    public const int PIN_OUT_UNEQUAL = 1001, PIN_OUT_LESS = 1002, PIN_OUT_AT_MOST = 1003, PIN_OUT_MORE = 1004, PIN_OUT_AT_LEAST = 1005;

    /// <summary>
    /// The epoch stands for "not updated yet"; a comparison made then works on the first of January
    /// 1970.
    /// </summary>
    private static DateTime sDate = TimeManager.UNIX_EPOCH;

    /// <summary>Below 1 the year of the kept date counts.</summary>
    public int CompareYear;
    public int CompareMonth = 10;
    public int CompareDay = 16;
    public int CompareHour;

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_RESET:
                sDate = TimeManager.UNIX_EPOCH;
                ActivateOutputLinks(PIN_OUT_UPDATED);
                break;
            case PIN_IN_UPDATE:
                var old = sDate;
                sDate = TimeManager.ServerTime;
                // The whole date is compared before the hour: 23:50 to 00:10 counts as a new day
                // only, 10:59 to 11:01 as a new hour. The first Update after a reset reports a new
                // day, as the epoch lies far back.
                ActivateOutputLinks(old.Date != sDate.Date ? PIN_OUT_DAY_CHANGED : old.Hour != sDate.Hour ? PIN_OUT_HOUR_CHANGED : PIN_OUT_SAME_HOUR);
                // Fires after the specific pin, so what hangs on that one is started first.
                ActivateOutputLinks(PIN_OUT_UPDATED);
                break;
            // Month and day must exist in the year used, or the DateTime constructor throws;
            // February 29 with CompareYear 0 works only while the kept year is a leap year.
            case PIN_IN_COMPARE_DATE: Tell(sDate.CompareTo(new DateTime(CompareYear < 1 ? sDate.Year : CompareYear, CompareMonth, CompareDay))); break;
            case PIN_IN_COMPARE_HOUR: Tell(sDate.Hour.CompareTo(CompareHour)); break;
            case PIN_IN_COMPARE_MONTH: Tell(sDate.Month.CompareTo(CompareMonth)); break;
            case PIN_IN_COMPARE_DAY: Tell(sDate.Day.CompareTo(CompareDay)); break;
            // CompareYear is taken as it stands here, without the fallback to the kept year.
            case PIN_IN_COMPARE_YEAR: Tell(sDate.Year.CompareTo(CompareYear)); break;
        }
    }

    protected override void Awake()
    {
        base.Awake();
        // Any node of this kind that wakes resets the date for all of them.
        sDate = TimeManager.UNIX_EPOCH;
    }

    /// <summary>
    /// Fires three pins for each comparison: a smaller value gives !=, &lt; and &lt;=, an equal one
    /// ==, &lt;= and &gt;=, a larger one !=, &gt; and &gt;=.
    /// </summary>
    private void Tell(int order)
    {
        ActivateOutputLinks(order == 0 ? PIN_OUT_EQUAL : PIN_OUT_UNEQUAL);
        if (order < 0) ActivateOutputLinks(PIN_OUT_LESS);
        ActivateOutputLinks(order <= 0 ? PIN_OUT_AT_MOST : PIN_OUT_MORE);
        if (order >= 0) ActivateOutputLinks(PIN_OUT_AT_LEAST);
    }
}
