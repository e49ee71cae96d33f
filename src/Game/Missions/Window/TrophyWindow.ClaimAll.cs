namespace VIDA;

// Claiming all at once.
public partial class TrophyWindow
{
    /// <summary>Today's, those of all records, the handbook's and the notice board's, whichever page is open.</summary>
    private List<TrophyState> AllOffered
    {
        get
        {
            var tabs = TabsToCollect(); // once: each look goes through all missions
            return
            [
                .. TrophyDailyData, .. Enum.GetValues<TrophyCategorys>().SelectMany(category => GetCollectiveReceiveData(category, tabs)),
                .. ChallengeMission.AllCollectable.Select(ChallengeMission.GetTrophyCounter), .. EventBoard.Due,
            ];
        }
    }

    /// <summary>All missions, and then the treasures, which they may have opened.</summary>
    /// <param name="withStamina">Not when the player has just read that there is no room for it.</param>
    public void GetAllTrophies(bool withStamina = true)
    {
        if (MissionChoice.Select(Collectable(withStamina)))
        {
            ActivateOutputLinks(PIN_ALL_CHECK);
        }
        else if (Hub.Player.IsCanGetRewardTrophyStarMission() && this.Get<FlowNode_OpenReadyTreasures>() is not { Enabled: true })
        {
            // While it is at work, it adds to what a first click has brought.
            MissionChoice.Announce(new RewardData());
            ActivateOutputLinks(PIN_TREASURES);
        }
    }

    private List<TrophyParam> Collectable(bool withStamina) => SetRequestTrophies(AllOffered).FindAll(trophy => withStamina || trophy.Stamina < 1);

    public void GetAllTrophiesGuild() => GetAllTrophies(TrophyGuildDailyData);

    public void GetAllTrophies(List<TrophyState> states)
    {
        if (MissionChoice.Select(SetRequestTrophies(states))) ActivateOutputLinks(PIN_REWARD_CHECK);
    }

    /// <summary>Those of the missions that may go into one request.</summary>
    public List<TrophyParam> SetRequestTrophies(List<TrophyState> states) =>
    [
        .. states.Where(static state => state.IsClaimable).Select(static state => state.Param!)
            .Where(static trophy => !trophy.IsOutdated && !trophy.IsHidden && !trophy.IsVideoAd() && !trophy.ContainsCondition(TrophyConditionTypes.external_link_achieved)),
    ];

    /// <summary>A mission that waits for another is taken along if that one is paid, or taken before it.</summary>
    /// <param name="tabs">Where to look, if it is known already.</param>
    public List<TrophyState> GetCollectiveReceiveData(TrophyCategorys category, Dictionary<TrophyCategorys, List<TrophyCategoryData>>? tabs = null)
    {
        tabs ??= TabsToCollect();
        List<TrophyState> ended = [], selected = [];
        foreach (var state in tabs.GetValueOrDefault(category, []).SelectMany(static group => group.Trophies))
        {
            if (state.IsEnded) ended.Add(state);
            else if (state.IsCompleted && IsCompletedRequiredTrophy(state, ended, selected) && !IsIgnoreCollectiveReceive(state.Param)) selected.Add(state);
        }
        return selected;
    }

    private static Dictionary<TrophyCategorys, List<TrophyCategoryData>> TabsToCollect() =>
        GetTrophyDataWithTabs(GetTempCategoryData(Hub.MasterParam.TrophyCategories ?? [], Hub.Trophies, Hub.Player.TrophyData));

    public static OrderedDictionary<int, TrophyCategoryData> GetTempCategoryData(TrophyCategoryParam[] categories, TrophyParam[] trophies, TrophyBase store) =>
        Group(categories, StatesOf(trophies, store).Where(IsCollectiveReceiveTrophy));

    public static bool IsCompletedRequiredTrophy(TrophyState state, List<TrophyState> ended, List<TrophyState> selected) =>
        Array.TrueForAll(state.Param!.RequiredTrophies, iname => IsContainTrophyIname(iname, ended) || IsContainTrophyIname(iname, selected));

    public static bool IsContainTrophyIname(string iname, List<TrophyState> states) => states.Exists(state => state.iname == iname);

    /// <summary>The player chooses the moment for energy, levels and web pages. A bundle pays its levels one by one.</summary>
    public static bool IsIgnoreCollectiveReceive(TrophyParam? trophy) =>
        trophy is not { Stamina: < 1, Exp: < 1, Category: not BundleLevels } || trophy.IsExternalType();

    public static bool DailyCheck(List<TrophyState> states) => states.Exists(static state => state.IsClaimable && state.Param is { IsOutdated: false } trophy && !trophy.IsVideoAd());

    public static void ReflectDailyCollectiveReceipt(Button? button, List<TrophyState> states) => GameUtility.SetButtonIntaractable(button, DailyCheck(states));

    public static bool IsEnableTrophyCollectiveButton(List<TrophyCategoryData>? groups) =>
        groups?.SelectMany(static group => group.Trophies).Any(static state => state.IsClaimable && !IsIgnoreCollectiveReceive(state.Param)) == true;

    public void ActivateTrophyCollectiveReceiptButton()
    {
        bool any = SetRequestTrophies(AllOffered).Count > 0 || Hub.Player.IsCanGetRewardTrophyStarMission();
        GameUtility.SetButtonIntaractable(BtnDailyCollectiveReceipt, any);
        GameUtility.SetButtonIntaractable(BtnTrophyCollectiveReceipt, any);
    }
}
