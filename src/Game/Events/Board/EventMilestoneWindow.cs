namespace VIDA;

/// <summary>Missions that open day by day, and rewards for how many of them are collected.</summary>
[Pin(PIN_CLOSE_BOARD, "Close Board", PinTypes.Input, 2)]
public class EventMilestoneWindow : EventMissionWindow
{
    public const int PIN_CLOSE_BOARD = 9999;

    public GameObject? MilestoneButtonNormal, MilestoneButtonCompleted, MilestoneButtonClaimed, DayButtonNormal, OverallRewardTemplate;
    public GameObject? DetailWindow;
    public Slider? progSlider;
    public Label? progressText;

    protected EventMilestoneCategoryParam? mEventCategory;
    protected EventMilestoneParam[] mEventMilestones = [];
    protected int mCurrentDayIndex;

    private float mNextLook;
    private int mDaysOpen;

    /// <summary>The missions of all days whose rewards were taken.</summary>
    protected int Collected => mEventMilestones.Sum(static day => Missions(day.Trophies).Count(static trophy => StateOf(trophy).IsEnded));

    protected IEnumerable<TrophyParam> Today => Missions(Array.Find(mEventMilestones, day => day.DayId == mCurrentDayIndex)?.Trophies);

    public override void Activated(int pinID)
    {
        if (pinID == PIN_CLOSE_BOARD) CloseBoard();
        else base.Activated(pinID);
    }

    public void OnDaySelect(EventMilestoneParam day)
    {
        mCurrentDayIndex = day.DayId;
        Refresh();
    }

    public override void Refresh()
    {
        var board = GlobalVars.SelectedEventBoardParam!;
        DayButtonNormal.Choices(mEventMilestones.Length > 1 ? mEventMilestones : [], OnDaySelect);
        foreach (var (button, day) in DayButtonNormal.Copies().Select(static row => row.Get<EventMilestoneDayButton>()!).Zip(mEventMilestones))
        {
            button.SetButtonInfo(day.DayId, board.IsDayOpen(day.DayId));
            GameUtility.SetGameObjectActive(button.Chosen, day.DayId == mCurrentDayIndex);
            GameUtility.SetGameObjectActive(button.Badge, day.DayId != mCurrentDayIndex && board.IsDayOpen(day.DayId) && IsDue(day));
        }

        foreach (var template in (GameObject?[])[MilestoneButtonClaimed, MilestoneButtonCompleted, MilestoneButtonNormal]) template.ClearCopies();
        foreach (var state in Today.Select(StateOf).OrderBy(static state => state.IsEnded ? 2 : state.IsCompleted ? 0 : 1))
        {
            var template = state.IsEnded ? MilestoneButtonClaimed : state.IsCompleted ? MilestoneButtonCompleted : MilestoneButtonNormal;
            if (!template) continue;
            var row = template!.AddChoice(state.Param!, _ => HandleTrophyParam(state.Param));
            row.Get<EventMilestoneListItem>()!.SetEventMilestone(state.Param!);
            row.Get<ListItemEvents>()!.OnOpenDetail = _ => TrophyList.LookCloser(state.Param!, DetailWindow);
        }
        RefreshOverallRewards();
    }

    protected override void Initialize()
    {
        if (GlobalVars.SelectedEventBoardParam is not { } board) return;
        mEventCategory = Hub.GetEventMilestoneCategory(board.EventCategoryId);
        mEventMilestones = Hub.GetEventMilestonesOfCategory(board.EventCategoryId) ?? [];
        mDaysOpen = CountOpenDays();
        mCurrentDayIndex = mEventMilestones.LastOrDefault(day => board.IsDayOpen(day.DayId))?.DayId ?? 0;
    }

    protected override void Update()
    {
        if ((mNextLook -= Clock.UnscaledDelta) > 0) return;
        mNextLook = 1;
        EverySecond();
    }

    protected virtual void EverySecond()
    {
        if (CountOpenDays() is var open && open == mDaysOpen) return;
        mDaysOpen = open;
        OnNewDay();
    }

    /// <summary>The next day's missions have opened while the player was reading.</summary>
    protected virtual void OnNewDay() => Refresh();

    private int CountOpenDays() => GlobalVars.SelectedEventBoardParam is { } board ? mEventMilestones.Count(day => board.IsDayOpen(day.DayId)) : 0;

    private static bool IsDue(EventMilestoneParam day) => Missions(day.Trophies).Any(static trophy => StateOf(trophy).IsClaimable);

    private void RefreshOverallRewards()
    {
        int collected = Collected;
        GameUtility.SetText(progressText, collected);
        ShowTrack(mEventCategory?.OverallRewards, collected, OverallRewardTemplate, progSlider);
    }

    /// <summary>Rewards for how many missions were collected, with a gauge that runs from one to the next.</summary>
    protected void ShowTrack(string[]? inames, int collected, GameObject? template, Slider? gauge)
    {
        TrophyParam[] rewards = [.. Missions(inames).OrderBy(Goal)];
        foreach (var reward in rewards) Hub.Player.TrophyData.SetTrophyCounter(reward.Objectives[0], collected);
        ShowSteps(template, rewards);
        if (gauge) gauge!.Value = rewards.Length == 0 ? 1 : StepsAt(collected, rewards) / rewards.Length;
    }
}

/// <summary>A mission of the chosen day, with what it pays.</summary>
public class EventMilestoneListItem : Component
{
    public void SetEventMilestone(TrophyParam trophy)
    {
        DataSource.Bind(GameObject, new RewardData(trophy));
        GameParameter.UpdateAll(GameObject);
    }
}

/// <summary>A reward on the way of an event, with the count that earns it.</summary>
public class EventMilestoneOverallButton : Component
{
    public GameObject? ClaimFrame, GetStamp;
    public Label? Goal;

    public bool Claimable { get; private set; }

    public void SetOverallButton(TrophyParam trophy, TrophyState state)
    {
        DataSource.Bind(GameObject, new RewardData(trophy));
        GameUtility.SetText(Goal, trophy.Objectives[0].RequiredCount);
        GameUtility.SetGameObjectActive(ClaimFrame, Claimable = state.IsClaimable);
        GameUtility.SetGameObjectActive(GetStamp, state.IsEnded);
        GameParameter.UpdateAll(GameObject);
    }
}

public class EventMilestoneDayButton : Component
{
    public Button? button;
    public Label? dayText;
    public GameObject? lockIcon, Chosen, Badge;

    public void SetButtonInfo(int day, bool open)
    {
        if (button) button!.Interactable = open;
        GameUtility.SetGameObjectActive(lockIcon, !open);
        GameUtility.SetText(dayText, $"{LocalizedText.Get("sys.DAY")} {day + 1}");
    }
}
