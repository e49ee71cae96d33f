/*
 * Gives the rest of the game its missions, event milestones and season pass milestones. Most
 * lookups pass straight to the master data, while season pass milestones are kept here in a list
 * that Deserialize refills. GetEventBoardTrophies does the real work: it turns an event's kind,
 * category and open days into a list of missions.
 */
namespace VIDA;

// Missions by kind, by event and by season.
public partial class GameManager
{
    public readonly List<SeasonPassMilestone> mSeasonPassMilestoneList = [];

    /// <summary>
    /// Empty rather than null, so callers can search it without a check; EventMilestones can be
    /// null.
    /// </summary>
    public TrophyParam[] Trophies => mMasterParam.Trophies ?? [];
    public EventMilestoneParam[]? EventMilestones => mMasterParam.EventMilestones;

    public TrophyObjective[] GetTrophiesOfType(TrophyConditionTypes type) => mMasterParam.GetTrophiesOfType(type);

    public EventMilestoneCategoryParam? GetEventMilestoneCategory(string iname) => mMasterParam.GetEventMilestoneCategory(iname);

    public EventMilestoneParam[]? GetEventMilestonesOfCategory(string event_category_id) => mMasterParam.GetEventMilestonesOfCategory(event_category_id);

    /// <summary>The missions that an event shows by now; null for events that have none.</summary>
    public TrophyParam[]? GetEventBoardTrophies(EventBoardParam board)
    {
        if (board.EventType == EventBoardType.CumGemsSpent) return Array.FindAll(Trophies, trophy => trophy.Category == board.EventCategoryId);
        if (board.EventType is not (EventBoardType.EventMilestones or EventBoardType.ArenaChallenge)) return null;
        // An event of the right kind whose category is unknown gives an empty list, not null.
        if (GetEventMilestoneCategory(board.EventCategoryId) is not { } category) return [];

        bool dayByDay = board.EventType == EventBoardType.ArenaChallenge;
        // Whole days since the start, counted from its time of day and not from midnight: 47 hours
        // after the start this is 1, which matches DayId 1.
        int today = (TimeManager.ServerTime - TimeManager.FromUnixTime(board.StartDate)).Days;
        // ArenaChallenge shows the missions of today only; EventMilestones shows those of each day
        // that the board calls open.
        var days = (GetEventMilestonesOfCategory(category.iname) ?? []).Where(day => dayByDay ? day.DayId == today : board.IsDayOpen(day.DayId));
        // The order here is the order of the result: overall rewards, then daily ones for
        // ArenaChallenge, then the days' missions.
        string[] inames = [.. category.OverallRewards ?? [], .. (dayByDay ? category.DailyRewards : null) ?? [], .. days.SelectMany(static day => day.Trophies ?? [])];
        // Names that the master data doesn't know drop out here.
        return [.. inames.Select(mMasterParam.GetTrophy).OfType<TrophyParam>()];
    }

    public void Deserialize(Json_SeasonPassMilestone[] json)
    {
        // The list is emptied and refilled, not replaced, so whoever holds it sees the new
        // milestones.
        mSeasonPassMilestoneList.Clear();
        foreach (var row in json)
        {
            var milestone = new SeasonPassMilestone();
            milestone.Deserialize(row);
            mSeasonPassMilestoneList.Add(milestone);
        }
        Player.SeasonPassData?.SetMilestoneloaded();
    }

    public SeasonPassMilestone? GetSPMilestone(string? iname) => mSeasonPassMilestoneList.Find(milestone => milestone.iname == iname);

    public void SetSPMilestoneClaimed(string iname)
    {
        // Marks only the copy held here; nothing is sent.
        foreach (var milestone in mSeasonPassMilestoneList.Where(milestone => milestone.iname == iname)) milestone.Claim();
    }

    public void CheckTrophyForAchievement(TrophyParam trophy)
    {
        // The item's own iname serves as the achievement's name, and the match on AWARD is
        // case-sensitive.
        foreach (var item in trophy.Items.Where(static item => item.iname.Contains("AWARD"))) GameCenterManager.SendAchievementProgress(item.iname);
    }
}
