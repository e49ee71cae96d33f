namespace VIDA;

/// <summary>Lays the floors of the common tower on a strip, a plate for each, with the top above.</summary>
public class ScrollClamped_MultiTower : Component
{
    public MultiTowerFloorInfo? Template;
    public TowerScrollListController? Strip;
    public MultiTowerInfo? TowerInfo;

    private List<MultiTowerFloorParam> mFloors = [];
    private List<MultiTowerFloorInfo> mPlates = [];

    /// <param name="first">The floor at which the strip stands.</param>
    /// <param name="reach">The highest floor that everybody in the room may enter.</param>
    public void OnSetUpItems(int first, int reach, bool isInRoom)
    {
        mFloors = GameManager.Instance.GetMTAllFloorParam(GlobalVars.SelectedMultiTowerID);
        mFloors.Reverse();
        mPlates = Template.Repeat(mFloors, (plate, floor) =>
        {
            plate.Refresh(floor, reach, isInRoom);
            plate.Get<ListItemEvents>()!.OnSelect = _ => TowerInfo!.OnTapFloor(floor.floor);
        });
        Strip!.UpdateList(mFloors.Count, RowOf(first));
    }

    public void ScrollToFloor(int floor) => Strip!.SetScrollTo(RowOf(floor));

    public void OnFocus(int floor)
    {
        foreach (var (plate, shown) in mPlates.Zip(mFloors)) plate.OnFocus(shown.floor == floor);
    }

    protected override void Start()
    {
        Strip!.OnScrollBegin = TowerInfo!.OnScrollStart;
        Strip.OnListItemFocus = row =>
        {
            if (row < mFloors.Count) TowerInfo.Setup(mFloors[row].floor);
        };
    }

    private int RowOf(int floor) => mFloors.FindIndex(one => one.floor == floor);
}
