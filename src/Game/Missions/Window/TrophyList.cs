using System.Globalization;

namespace VIDA;

/// <summary>One list of the screen of missions. A tap claims a mission that is reached, and leads the way to any other.</summary>
public class TrophyList : MissionPlateList
{
    public const int CREATE_CHILD_COUNT = 20, CREATE_ENDED_PLATE_COUNT = 50;

    public ListItemEvents? Item_Video;
    public GameObject? DetailWindow;

    protected virtual List<TrophyState>? TrophyDailyData => Trophy_Window?.TrophyDailyData;
    protected virtual List<TrophyState>? TrophyEndedData => Trophy_Window?.TrophyEndedData;
    protected virtual int WindowRefresh => TrophyWindow.PIN_REFRESH;
    protected MissionShortcuts Shortcuts => new(Trophy_Window!, MissionShortcuts.Manner.MissionList);

    private static PlayerData Player => GameManager.Instance.Player;

    public override void Refresh()
    {
        if (!mStarted || TrophyType == TrophyTypes.Normal) return;
        BeginAnew(keepsPlace: TrophyType == TrophyTypes.Daily);
        if (TrophyType == TrophyTypes.All) RefreshTrophySimple(TrophyEndedData, CREATE_ENDED_PLATE_COUNT, newestFirst: true);
        else RefreshTrophySimple(TrophyDailyData, int.MaxValue, dailyCheck: true);
    }

    public void CreateTrophies(List<TrophyState> states)
    {
        BeginAnew();
        GameUtility.SetGameObjectActive(EmptyText, false);
        AddPlates(states, CREATE_CHILD_COUNT);
    }

    public override void OnItemSelect(GameObject plate) => HandleTrophyParam(DataSource.FindDataOfClass<TrophyParam>(plate, null));

    public override void OnItemDetail(GameObject plate)
    {
        if (DataSource.FindDataOfClass<TrophyParam>(plate, null) is { } trophy) LookCloser(trophy, DetailWindow);
    }

    /// <summary>Tells all about a mission in a copy of that window.</summary>
    internal static void LookCloser(TrophyParam trophy, GameObject? template)
    {
        if (!template) return;
        var window = Objects.Copy(template!);
        DataSource.Bind(window, trophy);
        DataSource.Bind(window, new RewardData(trophy));
        window.SetActive(true);
    }

    public void HandleTrophyParam(TrophyParam? trophy)
    {
        if (trophy == null) return;
        if (trophy is BundleLevelParam level && trophy.Objectives[0].ival <= Player.CalcLevel()) ClaimBundleMilestone(level);
        else if (Player.TrophyData.GetTrophyCounter(trophy, true).IsClaimable) GotoReward(trophy);
        else SelectGotoShortCut(trophy);
    }

    protected void GotoReward(TrophyParam trophy)
    {
        if (MissionChoice.Select(trophy)) Trophy_Window!.ActivateOutputLinks(TrophyWindow.PIN_REWARD_CHECK);
        else Trophy_Window!.Activated(WindowRefresh); // which has gathered the mission before its time was over
    }

    protected virtual void SelectGotoShortCut(TrophyParam? trophy)
    {
        if (trophy == null)
        {
            DebugUtility.LogWarning("SelectGotoShortCut:param null");
            return;
        }
        if (TrophyType == TrophyTypes.Daily) mLeftAt = ScrollTransRect.AnchoredPosition.Y;
        else if (TrophyType == TrophyTypes.Normal) Trophy_Window?.InChildren<TrophyTabList>()?.KeepPlace();
        Shortcuts.Follow(trophy);
    }

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(DetailWindow, false);
        base.Start();
    }

    private void RefreshTrophySimple(List<TrophyState>? states, int limit, bool newestFirst = false, bool dailyCheck = false)
    {
        if (states is not { Count: > 0 })
        {
            if (states == null || states != Trophy_Window?.TrophyEndedData) return;
            foreach (var node in this.AllInParents<FlowNode_LocalEvent>().Where(static node => node.EventName == "NO_MISSIONS")) node.Activate(-1);
            return;
        }
        if (dailyCheck) Player.TrophyData.DailyAllCompleteCheck();
        AddPlates(newestFirst ? states.OrderByDescending(static state => state.RewardedAt) : states, limit);
    }

    private void AddPlates(IEnumerable<TrophyState> states, int limit)
    {
        foreach (var state in states)
            if (MakeTrophyPlate(state) != null && --limit == 0) return;
    }

    private ListItemEvents? MakeTrophyPlate(TrophyState state)
    {
        var trophy = state.Param!;
        bool follows = Item_FollowTwitter && (trophy.ContainsCondition(TrophyConditionTypes.followtwitter) || trophy.ContainsCondition(TrophyConditionTypes.followfb));
        var (template, caption) =
            state.IsEnded ? (Item_Ended, null) :
            follows ? (Item_FollowTwitter, "sys.TROPHY_BTN_FOLLOWTWITTER") :
            trophy.IsVideoAd() ? (Item_Video, "sys.TROPHY_BTN_GO") :
            state.IsCompleted ? (Item_Completed, IsOfYesterday(state) ? "sys.TROPHY_BTN_CLEAR_TODAY" : "sys.TROPHY_BTN_CLEAR") : (Item_Normal, (string?)null);
        return template ? AddPlate(template!, trophy, new RewardData(trophy), caption) : null;
    }

    /// <summary>Its reward waits until midnight.</summary>
    private static bool IsOfYesterday(TrophyState state) => state.Param!.IsDaily && state.StartYMD < TimeManager.ServerTime.ToYMD();

    /// <summary>What a bought bundle pays at a level is claimed from the bundle, by that level.</summary>
    private void ClaimBundleMilestone(BundleLevelParam trophy)
    {
        DebugUtility.Log($"Claiming Trophy [{trophy.iname}]");
        GlobalVars.SelectedProductID = trophy.Bundle;
        GlobalVars.SelectedTrophy.Set(trophy.Objectives[0].ival.ToString(CultureInfo.InvariantCulture));
        GlobalVars.LastReward.Set(new RewardData(trophy));
        Trophy_Window!.ActivateOutputLinks(TrophyWindow.PIN_BUNDLE_UPDATE);
    }
}
