namespace VIDA;

public partial class EventBoardParam
{
    public bool mShowTimer;
    public int mPriority;
    public string? mTabBanner, mMainBanner, mConditionValue, mPlatform, mUnitImg;
    public EventBoardBannerType mTabBannerType, mMainBannerType;

    public bool ShowTimer => mShowTimer;
    public int Priority => mPriority;
    public string? TabBanner => mTabBanner;
    public string? MainBanner => mMainBanner;
    public EventBoardBannerType TabBannerType => mTabBannerType;
    public EventBoardBannerType MainBannerType => mMainBannerType;
    public string? ConditionValue => mConditionValue;
    public string? UnitId => mUnitImg;

    /// <summary>The server keeps the tab's picture apart from all others, so that a new event needs no new files.</summary>
    public bool HasPictureApart => mTabBannerType == EventBoardBannerType.S3 && mTabBanner?.StartsWith(UlmyS3.UlmyS3ImageLoader.Mark, StringComparison.Ordinal) == true;
    public DateTime EndTime => IsBeginner ? Player.GetBeginnerEndTime() : TimeManager.FromUnixTime(mEndDate);

    public static EventBoardParam From(JSON_EventBoardParam json) => new()
    {
        mID = json.id, mEventType = (EventBoardType)json.event_type, mEventCategoryId = json.event_category_id ?? "",
        mStartDate = json.start_date, mEndDate = json.end_date, mShowTimer = json.display_days == 1, mPriority = json.priority,
        mTabBanner = json.banner1, mMainBanner = json.banner2,
        mTabBannerType = (EventBoardBannerType)json.banner1_type, mMainBannerType = (EventBoardBannerType)json.banner2_type,
        mCondition = (EventBoardConditionType)json.condition, mConditionValue = json.condition_value,
        mPlatform = json.platform, mComebackDay = json.comeback_day, mUnitImg = json.unit_img,
    };
}

public enum EventBoardBannerType
{
    DLC = 0,
    S3 = 1,
}

public class JSON_EventBoardParam
{
    public int id, event_type;
    public string? event_category_id;
    public long start_date, end_date;
    public int priority;
    public string? banner1, banner2;
    public int banner1_type, banner2_type, condition;
    public string? condition_value, platform;
    public int comeback_day, display_days;
    public string? unit_img;
}

public class JSON_EventBoardParamResponse
{
    public JSON_EventBoardParam?[]? event_board;
}

public class EventBoardParamResponse
{
    public List<EventBoardParam> events = [];

    /// <returns>Whether all could be read; otherwise the player keeps the events known before.</returns>
    public bool Deserialize(JSON_EventBoardParamResponse? json)
    {
        if (json?.event_board is not { } sent) return true;
        if (sent.Contains(null)) return false;
        GameManager.Instance.Player.SetEventBoardParam(events = [.. sent.Select(static one => EventBoardParam.From(one!))]);
        return true;
    }
}
