/*
 * Holds one table row behind read-only properties, except for iname.
 * GameManager.GetEventBoardTrophies picks days by DayId and gathers their Trophies.
 */
namespace VIDA;

/// <summary>One day of an event with its missions.</summary>
public partial class EventMilestoneParam
{
    public string iname;
    private string mEventCategoryId;
    private int mDayId;
    private int mPoints;
    private string[] mTrophies;

    public string EventCategoryId => mEventCategoryId;
    public int DayId => mDayId; // counts from 0
    public int Points => mPoints;
    public string[] Trophies => mTrophies;

    public bool Deserialize(JSON_EventMilestoneParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        mEventCategoryId = json.event_category_id;
        mDayId = json.day_id;
        mPoints = json.point;
        // Can be null if the row lists none; GetEventBoardTrophies reads that as empty.
        mTrophies = json.trophy_id;
        return true;
    }
}
