using Tabs = System.Collections.Generic.Dictionary<VIDA.TrophyCategorys, System.Collections.Generic.List<VIDA.TrophyCategoryData>>;

namespace VIDA;

// Which missions are shown, and in which list.
public partial class TrophyWindow
{
    /// <summary>A server on which stores try the game doesn't ask for reviews.</summary>
    public string ReviewServerHost = "";

    public List<TrophyState> TrophyDailyData { get; } = [];
    public List<TrophyState> TrophyEndedData { get; } = [];
    public Tabs TrophyRecordData { get; } = [];
    public List<TrophyState> TrophyGuildDailyData { get; } = [];
    public List<TrophyState> TrophyGuildEndedData { get; } = [];
    public Tabs TrophyGuildRecordData { get; } = [];

    public void DataClear()
    {
        foreach (var list in new[] { TrophyDailyData, TrophyEndedData, TrophyGuildDailyData, TrophyGuildEndedData }) list.Clear();
        TrophyRecordData.Clear();
        TrophyGuildRecordData.Clear();
    }

    public void RefreshTrophyDatas()
    {
        RefreshTrophyDatas(Hub.MasterParam.TrophyCategories, Hub.Trophies, Hub.Player.TrophyData, TrophyDailyData, TrophyEndedData, TrophyRecordData);
        RefreshBadge();
        ActivateTrophyCollectiveReceiptButton();
    }

    public void RefreshGuildTrophyDatas()
    {
        var master = Hub.MasterParam;
        Hub.Player.GuildTrophyData.UpdateTrophyStates(); // today's stand behind what was left of yesterday
        RefreshTrophyDatas(master.GuildTrophyCategory, master.mGuildTrophy, Hub.Player.GuildTrophyData, TrophyGuildDailyData, TrophyGuildEndedData, TrophyGuildRecordData);
        ReflectDailyCollectiveReceipt(GuildDailyCollectiveReceiptBtn, TrophyGuildDailyData);
    }

    public void RefreshTrophyDatas(
        TrophyCategoryParam[]? categories, TrophyParam[]? trophies, TrophyBase? store, List<TrophyState> daily, List<TrophyState> ended, Tabs records)
    {
        if (categories == null || trophies == null || store == null) return;
        var shown = StatesOf(trophies, store).Where(state => !state.Param!.IsHidden && IsDisplayTrophy(state)).ToLookup(static state => state.IsEnded);
        var groups = Group(categories, shown[false]);
        if (store == Hub.Player.TrophyData) LoadBundleMilestones(groups);
        ended.Clear();
        ended.AddRange(shown[true]);
        daily.Clear();
        daily.AddRange(Current(groups).Where(static group => group.Param.IsDaily).SelectMany(static group => group.Trophies).OrderBy(static state => !state.IsCompleted));
        daily.AddRange(ended.Where(static state => state.Param is { IsDaily: true, IsEnded: true }));
        records.Clear();
        foreach (var (tab, list) in GetTrophyDataWithTabs(groups)) records[tab] = list;
    }

    public static bool IsDisplayTrophyCategory(TrophyCategoryParam category) => category.IsAvailablePeriod(TimeManager.ServerTime, true);

    public bool IsDisplayTrophy(TrophyState state) => IsCollectiveReceiveTrophy(state) && state.Param!.CheckRequiredTrophies(true, false) &&
        !(state.iname.StartsWith("REVIEW_", StringComparison.Ordinal) && ReviewServerHost != "" && Network.Host?.Contains(ReviewServerHost) == true);

    /// <summary>Whether a mission is the player's business by now, whatever comes before it.</summary>
    public static bool IsCollectiveReceiveTrophy(TrophyState state)
    {
        if (state.Param is not { DispType: not TrophyDispType.Award, IsChallengeMission: false } trophy) return false;
        if (trophy.IsInvisibleVip() || trophy.IsInvisibleCard() || trophy.IsInvisibleStamina()) return false;
        if (!state.IsCompleted && trophy.IsBeginner && !Hub.Player.IsBeginner()) return false;
        if (!state.IsCompleted && trophy.ContainsCondition(TrophyConditionTypes.overvsrankfloor) &&
            !Hub.ExistsOpenVersusTower(trophy.Objectives[0].sval_base is "" ? null : trophy.Objectives[0].sval_base)) return false;
        return trophy.IsBeginner || trophy.CategoryParam?.IsOpenLinekedQuest(TimeManager.ServerTime, state.IsCompleted) == true;
    }

    public static Tabs GetTrophyDataWithTabs(OrderedDictionary<int, TrophyCategoryData> groups)
    {
        var records = Current(groups).Where(static group => !group.Param.IsDaily).ToList();
        foreach (var group in records) group.Apply();
        return records.GroupBy(static group => group.Param.category).ToDictionary(static tab => tab.Key, static tab => tab.ToList());
    }

    private static IEnumerable<TrophyState> StatesOf(TrophyParam[] trophies, TrophyBase store) =>
        trophies.Where(static trophy => !trophy.is_none_category_hash).Select(trophy => store.GetTrophyCounter(trophy, true));

    private static OrderedDictionary<int, TrophyCategoryData> Group(TrophyCategoryParam[] categories, IEnumerable<TrophyState> states)
    {
        OrderedDictionary<int, TrophyCategoryData> groups = [];
        foreach (var category in categories.Where(IsDisplayTrophyCategory)) groups.TryAdd(category.hash_code, new(category));
        foreach (var state in states.Where(static state => state.Param!.DispType != TrophyDispType.Hide))
            if (groups.TryGetValue(state.Param!.category_hash_code, out var group)) group.AddTrophy(state);
        return groups;
    }

    /// <summary>Of a group whose time is over, only what can still be claimed stays.</summary>
    private static IEnumerable<TrophyCategoryData> Current(OrderedDictionary<int, TrophyCategoryData> groups)
    {
        foreach (var group in groups.Values)
        {
            if (!group.Param.IsAvailablePeriod(TimeManager.ServerTime, false)) group.Trophies.FindAll(static state => !state.IsCompleted).ForEach(group.RemoveTrophy);
            if (group.Trophies.Count > 0) yield return group;
        }
    }
}
