/*
 * Shows the quest map of the duels and counts down to its end. A refresh by pin shows the map and
 * starts the countdown, and Update repeats the reading at the set interval as long as an end is
 * known. Once the end has passed, the text is hidden and a pin tells the flow.
 */
namespace VIDA;

/// <summary>The map on which duels are fought, and for how long still.</summary>
[Pin(PIN_IN_REFRESH, "マップ更新", PinTypes.Input, 10)]
[Pin(PIN_OUT_OVER, "マップ期間終了", PinTypes.Output, 100)]
public class DuelMapInfo : Screen
{
    public const int PIN_IN_REFRESH = 10, PIN_OUT_OVER = 100;

    public GameObject? GoMapInfoEndAt;
    public Label? TextMapInfoEndAt;
    public float REFRESH_INTERVAL_SEC = 1;

    private bool mIsUpdateMapInfoEndAt;
    private float mRestRefreshInterval;

    /// <summary>False when the map has no known end.</summary>
    public static bool GetMapInfoViewData(out bool is_display, out string text, out bool is_need_refresh)
    {
        // MinValue stands for an unknown end, whether the room or its map is missing.
        var end = DuelTop.Instance?.MapData?.EndAt ?? DateTime.MinValue;
        is_display = end > TimeManager.ServerTime;
        // An end ahead gives display without refresh, one that has passed gives refresh without
        // display, and an unknown one gives neither.
        is_need_refresh = !is_display && end != DateTime.MinValue;
        text = is_display ? ContestParts.TimeLeft("sys.DUEL_MAP_TIMELIMIT_FORMAT_", end - TimeManager.ServerTime) : "";
        return end != DateTime.MinValue;
    }

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_REFRESH || DuelTop.Instance?.MapData is not { } map) return;
        GameObject.Show(GameManager.Instance.FindQuest(map.QuestIname));
        RefreshMapInfoEndAt();
    }

    protected override void Update()
    {
        // The timer runs down only while an end is known, since the right side isn't evaluated
        // otherwise.
        if (mIsUpdateMapInfoEndAt && (mRestRefreshInterval -= Clock.FixedDelta) <= 0) RefreshMapInfoEndAt();
    }

    private void RefreshMapInfoEndAt()
    {
        mIsUpdateMapInfoEndAt = GetMapInfoViewData(out bool shown, out string text, out bool over);
        // Starts a full interval again, also after a refresh by pin.
        mRestRefreshInterval = REFRESH_INTERVAL_SEC;
        GameUtility.SetGameObjectActive(GoMapInfoEndAt, shown);
        GameUtility.SetText(TextMapInfoEndAt, text);
        if (over) Fire(PIN_OUT_OVER);
    }
}
