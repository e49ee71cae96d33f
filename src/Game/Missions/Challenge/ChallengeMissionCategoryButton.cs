namespace VIDA;

/// <summary>The tab of one category, with the time that is left of it.</summary>
public class ChallengeMissionCategoryButton : Component
{
    public SwitchingBadge? mSwitchingBadge;
    public Button? Button;
    public Image? Badge, SelectionFrame;
    public GameObject? TimerBase;
    public Label? Timer, Name;
    public GameObject? ObjComplete;

    private float mRefreshInterval = 1;
    private ChallengeCategoryParam? mCategoryParam;

    private bool HasEnd => mCategoryParam?.end_at.DateTimes < DateTime.MaxValue;

    public void SetChallengeCategory(ChallengeCategoryParam category)
    {
        mCategoryParam = category;
        GameUtility.SetText(Name, LocalizedText.Get("sys.CHALLENGES_" + category.iname));
        Refresh();
    }

    public void Refresh()
    {
        GameUtility.SetGameObjectActive(TimerBase, HasEnd);
        RefreshTimer();
        bool completed = IsCompleted();
        GameUtility.SetGameObjectActive(ObjComplete, completed);
        if (mSwitchingBadge.OrNull() is not { } turns) return;
        turns.Clear();
        turns.AddBadgeObject(HasEnd, TimerBase);
        turns.AddBadgeObject(completed, ObjComplete);
    }

    public void RefreshTimer()
    {
        if (!HasEnd) return;
        GameUtility.SetText(Timer, QuestTimeLimit.TextOf(mCategoryParam!.end_at.DateTimes - TimeManager.ServerTime));
    }

    public bool IsCompleted() => mCategoryParam != null && ChallengeMission.GetRootTropies(mCategoryParam.iname).All(static root => root.IsChallengeMissionCompleted());

    protected override void Update()
    {
        if ((mRefreshInterval -= Clock.UnscaledDelta) > 0) return;
        mRefreshInterval = 1;
        RefreshTimer();
    }
}
