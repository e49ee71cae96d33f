namespace VIDA;

/// <summary>What the arena asks for on its first days: the missions of the day alone, with rewards for the day and for all days together.</summary>
public class ArenaChallengeWindow : EventMilestoneWindow
{
    public GameObject? DailyRewardTemplate;
    public Slider? dailySlider;
    public Label? refreshTime, progressInfoText;

    public override void Refresh()
    {
        base.Refresh();
        int goal = Missions(mEventCategory?.OverallRewards).Select(Goal).DefaultIfEmpty().Max();
        GameUtility.SetText(progressText, $"{Math.Min(Collected, goal)}/{goal}");
        GameUtility.SetText(progressInfoText, LocalizedText.Get("sys.PROGRESS_INFO", goal));
        ShowTrack(mEventCategory?.DailyRewards, Today.Count(static trophy => StateOf(trophy).IsEnded), DailyRewardTemplate, dailySlider);
    }

    protected override void EverySecond()
    {
        var now = TimeManager.ServerTime;
        GameUtility.SetText(refreshTime, Written.Left(now.Date.AddDays(1) - now));
        base.EverySecond();
    }

    /// <summary>Only the new day's missions count, so that they take the place of the others.</summary>
    protected override void OnNewDay() => Activated(PIN_INIT);
}
