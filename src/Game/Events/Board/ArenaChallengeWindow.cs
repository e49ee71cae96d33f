namespace VIDA;

/// <summary>What the arena asks for on its first days: the missions of the day alone, with rewards for the day and for all days together.</summary>
public class ArenaChallengeWindow : EventMilestoneWindow
{
    public GameObject? DailyRewardTemplate;
    public Slider? dailySlider;
    public Label? refreshTime, progressInfoText;

    private float mNextUpdate;
    private int mShownDay;

    public override void Refresh()
    {
        base.Refresh();
        int goal = Missions(mEventCategory?.OverallRewards).Select(Goal).DefaultIfEmpty().Max();
        GameUtility.SetText(progressText, $"{Math.Min(Collected, goal)}/{goal}");
        GameUtility.SetText(progressInfoText, LocalizedText.Get("sys.PROGRESS_INFO", goal));
        ShowTrack(mEventCategory?.DailyRewards, Today.Count(static trophy => StateOf(trophy).IsEnded), DailyRewardTemplate, dailySlider);
    }

    protected override void Initialize()
    {
        base.Initialize();
        if (GlobalVars.SelectedEventBoardParam is { } board) mCurrentDayIndex = mShownDay = mEventMilestones.LastOrDefault(day => board.IsDayOpen(day.DayId))?.DayId ?? 0;
    }

    /// <summary>At midnight the next day's missions come by themselves.</summary>
    protected override void Update()
    {
        if ((mNextUpdate -= Clock.UnscaledDelta) > 0) return;
        mNextUpdate = 1;
        var now = TimeManager.ServerTime;
        GameUtility.SetText(refreshTime, Written.Left(now.Date.AddDays(1) - now));
        if (GlobalVars.SelectedEventBoardParam is { } board && Array.Exists(mEventMilestones, day => day.DayId == mShownDay + 1) && board.IsDayOpen(mShownDay + 1)) Activated(PIN_INIT);
    }
}
