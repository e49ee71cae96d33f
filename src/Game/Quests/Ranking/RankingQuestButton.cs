namespace VIDA;

/// <summary>On a quest that is ranked: how long it still is, and the way to its ranking.</summary>
[Pin(0, "Set ranking quest", PinTypes.Input, 0)]
[Pin(100, "Success", PinTypes.Output, 100)]
public class RankingQuestButton : Screen
{
    private const int PERIOD_STATE_ICON_INDEX_OPEN = 0, PERIOD_STATE_ICON_INDEX_VISIBLE = 2;

    /// <summary>For a ranking that counts, one that waits, and one that can only be looked at.</summary>
    public ImageArray? m_PeriodStateIcon;
    public Label? m_Time;

    private int mMinute;

    public override void Activated(int pinID)
    {
        if (pinID != 0 || Bound is not { } ranked) return;
        GlobalVars.SelectedQuestID = ranked.iname;
        GlobalVars.SelectedRankingQuestParam = ranked;
        Fire(100);
    }

    public void UpdateValue()
    {
        var now = TimeManager.ServerTime;
        mMinute = now.Minute;
        var schedule = Bound?.scheduleParam;
        bool isOpen = schedule?.IsAvailablePeriod(now) == true;
        GameObject.SetActive(isOpen || schedule?.IsAvailableVisiblePeriod(now) == true);
        GameUtility.SetGameObjectActive(m_Time, isOpen);
        if (m_PeriodStateIcon) m_PeriodStateIcon!.ImageIndex = isOpen ? PERIOD_STATE_ICON_INDEX_OPEN : PERIOD_STATE_ICON_INDEX_VISIBLE;
        if (!isOpen) return;
        var left = schedule!.endAt - now;
        GameUtility.SetText(m_Time, left.TotalDays >= 1 ? LocalizedText.Get("sys.RANKING_QUEST_QUEST_BANNER_DAY", left.Days)
            : left.TotalHours >= 1 ? LocalizedText.Get("sys.RANKING_QUEST_QUEST_BANNER_HOUR", left.Hours)
            : LocalizedText.Get("sys.RANKING_QUEST_QUEST_BANNER_MINUTE", Math.Max(left.Minutes, 0)));
    }

    protected override void Start() => UpdateValue();

    protected override void Update()
    {
        if (TimeManager.ServerTime.Minute != mMinute) UpdateValue();
    }

    /// <summary>With another month comes another ranking, also to a row that has stood there since the last one.</summary>
    private RankingQuestParam? Bound => GameManager.Instance.FindAvailableRankingQuest(DataSource.FindDataOfClass<RankingQuestParam>(GameObject, null)?.iname);
}
