namespace VIDA;

/// <summary>The season's milestones that are still to be done or claimed.</summary>
[Pin(PIN_REFRESH, "Refresh", PinTypes.Input, 0)]
[Pin(PIN_REWARD_CHECK, "Check Reward", PinTypes.Output, 100)]
[Pin(PIN_SHOW_IAP_BOARD, "Show IAP Board", PinTypes.Output, 6000)]
public partial class SeasonPassMilestoneList : MissionPlateList
{
    public const int PIN_REFRESH = 0, PIN_REWARD_CHECK = 100, PIN_SHOW_IAP_BOARD = 6000;

    private static GameManager Hub => GameManager.Instance;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_REFRESH) Refresh();
    }

    public void ActivateOutputLinks(int pinID) => FlowNode_GameObject.ActivateOutputLinks(this, pinID);

    public override void Refresh()
    {
        if (!mStarted) return;
        Hub.Player.TrophyData.DailyAllCompleteCheck();
        BeginAnew();
        foreach (var milestone in Hub.mSeasonPassMilestoneList.Where(static milestone => !milestone.IsClaimed && !milestone.IsLocked()))
        {
            if ((milestone.IsComplete ? Item_Completed : Item_Normal).OrNull() is not { } template) continue;
            var plate = AddPlate(template, milestone.ToTrophyParam(), new RewardData(milestone), milestone.IsComplete ? "sys.TROPHY_BTN_CLEAR" : null);
            if (!milestone.IsPremium || Hub.Player.SeasonPassData is { IsVIP: true }) continue;
            plate.OnSelect = plate.OnOpenDetail = ShowSPIAPBoard;
            if (Hub.Player.SeasonPassData is not { IsPassInReach: true }) Dull(plate);
        }
        GameUtility.SetGameObjectActive(EmptyText, IsEmpty);
    }

    public override void RefreshLight()
    {
        if (HasRecords) Refresh();
        else base.RefreshLight();
    }

    public override void OnItemSelect(GameObject plate)
    {
        if (DataSource.FindDataOfClass<TrophyParam>(plate, null) is not { } trophy) return;
        if (Hub.GetSPMilestone(trophy.iname) is not { IsComplete: true } milestone)
        {
            new MissionShortcuts(this, MissionShortcuts.Manner.SeasonPass).Follow(trophy);
            return;
        }
        GlobalVars.SelectedMilestone.Set(milestone.iname);
        GlobalVars.SelectedTrophy.Set(trophy.iname);
        MissionChoice.Announce(new RewardData(milestone));
        ActivateOutputLinks(PIN_REWARD_CHECK);
    }

    public override void OnItemDetail(GameObject plate)
    {
        if (DataSource.FindDataOfClass<TrophyParam>(plate, null) is not { } trophy || AssetManager.Load<GameObject>("UI/SeasonPassMilestoneDetail") is not { } template) return;
        var window = Objects.Copy(template);
        DataSource.Bind(window, trophy);
        DataSource.Bind(window, DataSource.FindDataOfClass<RewardData>(plate, null));
        window.SetActive(true);
    }

    /// <summary>It looks like one that isn't done: nobody is led to a pass that wouldn't pay.</summary>
    private void Dull(ListItemEvents plate)
    {
        plate.Get<Image>()?.Sprite = Item_Normal.OrNull()?.Get<Image>()?.Sprite;
        foreach (var button in plate.AllInChildren<OtherLook>()) button.Wear(true);
    }

    public void ShowSPIAPBoard(GameObject plate) => ActivateOutputLinks(PIN_SHOW_IAP_BOARD);
}
