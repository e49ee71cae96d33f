namespace VIDA;

/// <summary>A strip with the newest line of the guild's log. It unfolds into the whole log, newest first.</summary>
[Pin(PIN_INPUT_RELOAD, "Reload", PinTypes.Input, 2)]
[Pin(PIN_INPUT_WINDOW_OPEN, "Window Open", PinTypes.Input, 11)]
[Pin(PIN_INPUT_WINDOW_CLOSE, "Window Close", PinTypes.Input, 12)]
[Pin(PIN_OUTPUT_REQUEST_NEXT, "Request Next", PinTypes.Output, 101)]
[Pin(PIN_DETAIL, "Detail", PinTypes.Output, 102)]
public class GuildRaidBattleLogWindow : GuildScreen<GuildRaidBattleLogWindow>
{
    public const int PIN_INPUT_RELOAD = 2, PIN_INPUT_WINDOW_OPEN = 11, PIN_INPUT_WINDOW_CLOSE = 12, PIN_OUTPUT_REQUEST_NEXT = 101, PIN_DETAIL = 102;
    public const int LogCountByOneAPI = 20;
    private const float FoldSpeed = 2400;

    public int WindowHeightMin, WindowHeightMax;
    public ScrollView Scroll;
    public GameObject LogTemplate, OpenButton, CloseButton;

    private List<GuildRaidBattleLog> BattleLogList = [];
    private bool IsOpen, IsLoading;

    public int CurrentPage { get; private set; }

    /// <summary>Begins the log again with its newest line.</summary>
    public void SetupBattleLog(JSON_GuildRaidBattleLog? newest)
    {
        (BattleLogList, CurrentPage) = (newest is null ? [] : [GuildRaidBattleLog.From(newest)], 0);
        Activated(PIN_INPUT_RELOAD);
    }

    /// <summary>Adds a page. The first one takes the place of the newest line, which is on it.</summary>
    public void SetupBattleLog(JSON_GuildRaidBattleLog[]? lines) =>
        BattleLogList = [.. CurrentPage++ == 0 ? [] : BattleLogList, .. (lines ?? []).Select(GuildRaidBattleLog.From)];

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_RELOAD)
        {
            IsLoading = false;
        }
        else
        {
            IsOpen = pinID == PIN_INPUT_WINDOW_OPEN;
            Scroll.ToTop();
        }
        OpenButton.SetActive(!IsOpen);
        CloseButton.SetActive(IsOpen);
        LogTemplate.Repeat(IsOpen ? BattleLogList : BattleLogList.Take(1));
    }

    public void OnDetail(GameObject line)
    {
        GuildRaidReportInfo.WantedReportId = BoundAt<GuildRaidBattleLog>(line)!.ReportId;
        if (GuildRaidReportInfo.WantedReportId != 0) Fire(PIN_DETAIL);
    }

    protected override void Update()
    {
        var rect = (RectTransform)Transform;
        float height = Math.Clamp(rect.SizeDelta.Y + (IsOpen ? FoldSpeed : -FoldSpeed) * Clock.Delta, WindowHeightMin, WindowHeightMax);
        if (height != rect.SizeDelta.Y) rect.SizeDelta = rect.SizeDelta with { Y = height };
        if (IsLoading || !IsOpen || BattleLogList.Count < CurrentPage * LogCountByOneAPI || (CurrentPage > 0 && !Scroll.IsNearEnd())) return;
        IsLoading = true;
        Fire(PIN_OUTPUT_REQUEST_NEXT);
    }
}
