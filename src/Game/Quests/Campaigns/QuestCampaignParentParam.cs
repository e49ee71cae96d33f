/*
 * Holds a period and the ids of the campaigns that run in it; Deserialize fills it, then IsChild
 * and IsAvailablePeriod answer from it.
 */
namespace VIDA;

/// <summary>The time in which some campaigns run.</summary>
public class QuestCampaignParentParam
{
    public string iname;
    public DateTime beginAt = DateTime.MinValue;
    public DateTime endAt = DateTime.MaxValue;
    public string[]? children;

    public bool Deserialize(JSON_QuestCampaignParentParam json)
    {
        (iname, children) = (json.iname, json.children);
        beginAt = MasterDate.Parse(json.begin_at, DateTime.MinValue);
        endAt = MasterDate.Parse(json.end_at, DateTime.MaxValue);
        return true;
    }

    /// <summary>
    /// False for every id while children is null.
    /// </summary>
    public bool IsChild(string childId) => children?.Contains(childId) == true;

    /// <summary>
    /// Both ends count, so the moment endAt itself is still inside.
    /// </summary>
    public bool IsAvailablePeriod(DateTime now) => beginAt <= now && now <= endAt;
}
