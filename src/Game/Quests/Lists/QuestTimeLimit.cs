namespace VIDA;

/// <summary>Says how long the archive, chapter or quest that is bound stays open.</summary>
public class QuestTimeLimit : Component, IGameParameter
{
    public GameObject? Body;
    public Label? Timer;

    /// <summary>Shows a clock instead of the largest unit.</summary>
    public bool IsTTMMSS;

    [NonSerialized] public Action? mOnTimeLimit;

    private long mEndTime;
    private float mRefreshInterval = 1;
    private TimeSpan mCurrentSpan;

    public static string TextOf(TimeSpan left) =>
        left.TotalDays >= 1 ? LocalizedText.Get("sys.QUEST_TIMELIMIT_D", left.Days)
        : left.TotalHours >= 1 ? LocalizedText.Get("sys.QUEST_TIMELIMIT_H", left.Hours)
        : LocalizedText.Get("sys.QUEST_TIMELIMIT_M", Math.Max(left.Minutes, 0));

    public void UpdateValue()
    {
        var quest = DataSource.FindDataOfClass<QuestParam>(GameObject, null);
        var chapter = quest?.Chapter ?? DataSource.FindDataOfClass<ChapterParam>(GameObject, null);
        mEndTime = DataSource.FindDataOfClass<OpenedQuestArchive>(GameObject, null) is { } archive ? TimeManager.FromDateTime(archive.end_at)
            : chapter?.GetKeyQuestType() switch
            {
                KeyQuestTypes.Count => 0,
                KeyQuestTypes.Timer => chapter.IsKeyUnlock(Network.GetServerTime()) ? chapter.key_end : 0,
                KeyQuestTypes.None => chapter.end,
                _ => quest is { IsTower: true } ? quest.end : 0,
            };
        Refresh();
    }

    protected override void Start() => UpdateValue();

    protected override void Update()
    {
        if ((mRefreshInterval -= Clock.UnscaledDelta) > 0) return;
        mRefreshInterval = 1;
        Refresh();
    }

    private void Refresh()
    {
        GameUtility.SetGameObjectActive(Body, mEndTime > 0);
        if (mEndTime <= 0) return;
        var before = mCurrentSpan;
        var left = mCurrentSpan = TimeSpan.FromSeconds(mEndTime - Network.GetServerTime());
        GameUtility.SetText(Timer, IsTTMMSS
            ? $"{Math.Clamp((int)left.TotalHours, 0, 99):D2}:{Math.Max(left.Minutes, 0):D2}:{Math.Max(left.Seconds, 0):D2}"
            : TextOf(left));
        if (before > TimeSpan.Zero && left <= TimeSpan.Zero) mOnTimeLimit?.Invoke();
    }
}
