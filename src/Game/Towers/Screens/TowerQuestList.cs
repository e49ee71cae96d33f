namespace VIDA;

/// <summary>The floors of the chosen tower, the way they lie. It opens at the one to be fought.</summary>
[Pin(0, "Refresh", PinTypes.Input, 0)]
[Pin(100, "Floor chosen", PinTypes.Output, 100)]
public class TowerQuestList : Screen
{
    public TowerQuestListItem? mListItemTemplate;
    public TowerScrollListController? mScrollListController;

    private List<TowerFloorParam> mFloorParams = [];
    private List<TowerQuestListItem> mItems = [];

    private static TowerFloorParam? Current => Hub.TowerResuponse.GetCurrentFloor();

    public override void Activated(int pinID)
    {
        if (pinID != 0 || Current is not { } current || Hub.FindTower(current.tower_id) is not { } tower) return;
        mFloorParams = Hub.FindTowerFloors(current.tower_id);
        if (!tower.is_down) mFloorParams.Reverse();
        mItems = mListItemTemplate.Repeat(mFloorParams, (item, floor) =>
        {
            item.UpdateParam(floor, tower);
            item.Get<ListItemEvents>()!.OnSelect = _ =>
            {
                Select(floor);
                mScrollListController!.SetScrollTo(mFloorParams.IndexOf(floor));
            };
        });
        Select(current);
        mScrollListController!.UpdateList(mItems.Count, mFloorParams.IndexOf(current));
    }

    public void ScrollToCurrentFloor()
    {
        if (Current is { } current) mScrollListController!.SetScrollTo(mFloorParams.IndexOf(current));
    }

    protected override void Start() => mScrollListController!.OnListItemFocus = row =>
    {
        if (row < mFloorParams.Count) Select(mFloorParams[row]);
    };

    private void Select(TowerFloorParam floor)
    {
        GlobalVars.SelectedQuestID = floor.iname;
        foreach (var (item, listed) in mItems.Zip(mFloorParams)) item.OnFocus(listed == floor);
        Fire(100);
    }
}

public class TowerQuestListItem : Component
{
    public GameObject? mCleared, mLocked, mCurrent, mCursor, Reward;
    public Label? mText, m_FloorText;

    public void UpdateParam(TowerFloorParam floor, TowerParam tower)
    {
        var hub = GameManager.Instance;
        bool cleared = floor.GetQuestParam()?.state == QuestStates.Cleared, current = !cleared && floor == hub.TowerResuponse.currentFloor;
        TowerScrollListController.Dress(this, cleared || current ? tower.floor_bg_open : tower.floor_bg_close);
        GameUtility.SetGameObjectActive(mCleared, cleared);
        GameUtility.SetGameObjectActive(mCurrent, current);
        GameUtility.SetGameObjectActive(mLocked, !cleared && !current);
        GameUtility.SetText(mText, floor.title);
        GameUtility.SetText(m_FloorText, floor.GetFloorNo());
        Reward.Show(TowerQuestDropItemList.RewardsOf(floor).FirstOrDefault());
    }

    public void OnFocus(bool chosen) => GameUtility.SetGameObjectActive(mCursor, chosen);
}
