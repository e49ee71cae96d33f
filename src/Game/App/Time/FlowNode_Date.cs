namespace VIDA;

/// <summary>Keeps one date for all graphs: tells whether the server's day or hour went on since, and compares it.</summary>
[NodeType("Time/Date", DefaultNodeColor)]
[Pin(99, "Reset", PinTypes.Input, 99)]
[Pin(100, "Update", PinTypes.Input, 100)]
[Pin(101, "CompareDate", PinTypes.Input, 101)]
[Pin(102, "CompareHour", PinTypes.Input, 102)]
[Pin(103, "CompareMonth", PinTypes.Input, 103)]
[Pin(104, "CompareDay", PinTypes.Input, 104)]
[Pin(105, "CompareYear", PinTypes.Input, 105)]
[Pin(500, "Updated", PinTypes.Output, 500)]
[Pin(501, "時刻が変わった(日は変わらず)", PinTypes.Output, 501)]
[Pin(502, "日が変わった", PinTypes.Output, 502)]
[Pin(503, "日も時刻も変わらず", PinTypes.Output, 503)]
[Pin(1000, "== CompareValue", PinTypes.Output, 1000)]
[Pin(1001, "!= CompareValue", PinTypes.Output, 1001)]
[Pin(1002, "< CompareValue", PinTypes.Output, 1002)]
[Pin(1003, "<= CompareValue", PinTypes.Output, 1003)]
[Pin(1004, "> CompareValue", PinTypes.Output, 1004)]
[Pin(1005, ">= CompareValue", PinTypes.Output, 1005)]
public class FlowNode_Date : FlowNode
{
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
            case 99:
                sDate = TimeManager.UNIX_EPOCH;
                ActivateOutputLinks(500);
                break;
            case 100:
                var old = sDate;
                sDate = TimeManager.ServerTime;
                ActivateOutputLinks(old.Date != sDate.Date ? 502 : old.Hour != sDate.Hour ? 501 : 503);
                ActivateOutputLinks(500);
                break;
            case 101: Tell(sDate.CompareTo(new DateTime(CompareYear < 1 ? sDate.Year : CompareYear, CompareMonth, CompareDay))); break;
            case 102: Tell(sDate.Hour.CompareTo(CompareHour)); break;
            case 103: Tell(sDate.Month.CompareTo(CompareMonth)); break;
            case 104: Tell(sDate.Day.CompareTo(CompareDay)); break;
            case 105: Tell(sDate.Year.CompareTo(CompareYear)); break;
        }
    }

    protected override void Awake()
    {
        base.Awake();
        sDate = TimeManager.UNIX_EPOCH;
    }

    private void Tell(int order)
    {
        ActivateOutputLinks(order == 0 ? 1000 : 1001);
        if (order < 0) ActivateOutputLinks(1002);
        ActivateOutputLinks(order <= 0 ? 1003 : 1004);
        if (order >= 0) ActivateOutputLinks(1005);
    }
}
