namespace VIDA;

/// <summary>An event on the event board.</summary>
public partial class EventBoardParam
{
    public int mID;
    public EventBoardType mEventType;

    /// <summary>What the event is about; what kind of name this is depends on its type.</summary>
    public string mEventCategoryId;
    public long mStartDate;
    public long mEndDate;
    public EventBoardConditionType mCondition;
    public int mComebackDay;

    public int ID => mID;
    public EventBoardType EventType => mEventType;
    public string EventCategoryId => mEventCategoryId;
    public long StartDate => mStartDate;
    public long EndDate => mEndDate;
    public EventBoardConditionType ConditionType => mCondition;
    public int ComebackDay => mComebackDay;
    public bool IsBeginner => mCondition == EventBoardConditionType.Beginner;
    public bool IsComeback => mCondition == EventBoardConditionType.Comeback;

    private static PlayerData Player => GameManager.Instance.Player;

    /// <summary>An event for beginners lasts as long as the player is one, if he began after it did.</summary>
    public bool IsAvailablePeriod(DateTime now)
    {
        var start = TimeManager.FromUnixTime(mStartDate);
        if (IsBeginner && start > Player.GetNewGameTime()) return false;
        return start <= now && now <= (IsBeginner ? Player.GetBeginnerEndTime() : TimeManager.FromUnixTime(mEndDate));
    }

    /// <param name="dayId">Counts from 0.</param>
    public bool IsDayOpen(int dayId) => IsComeback ? dayId < mComebackDay : TimeManager.ServerTime >= GetUnlockTime(dayId);

    public DateTime GetUnlockTime(int dayId) => IsComeback
        ? TimeManager.ServerTime.AddDays(dayId + 1 - mComebackDay)
        : (IsBeginner ? Player.GetNewGameTime() : TimeManager.FromUnixTime(mStartDate)).AddDays(dayId);
}

public enum EventBoardType
{
    None = 0,
    EventMilestones = 1,
    GemPurchase = 2,
    BundlePurchase = 3,
    LevelUpBundle = 4,
    LoginCollection = 5,
    CumGemsPurchased = 6,
    CumGemsSpent = 7,
    FirstPurchase = 8,
    EventQuest = 9,
    PvpQuest = 10,
    ArenaChallenge = 11,
    BuyUseBonus = 12,
    LoginBonus28 = 13,
}

public enum EventBoardConditionType
{
    None = 0,
    Beginner = 1,
    Comeback = 2,
}
