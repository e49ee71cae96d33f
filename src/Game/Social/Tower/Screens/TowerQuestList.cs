/*
 * Lists a tower's floors and opens at the current one. Activated fills a row for each floor, then
 * ScrollToCurrentFloor selects the current floor and scrolls to it a frame later. Select serves
 * both this opening and a tap on a row: it sets the chosen quest, moves the cursor and fires pin
 * 100. TowerQuestListItem draws a single row.
 */
using System.Collections;

namespace VIDA;

/// <summary>The floors of the chosen tower, the way they lie. It opens at the one to be fought.</summary>
[Pin(0, "Refresh", PinTypes.Input, 0)]
[Pin(100, "Floor chosen", PinTypes.Output, 100)]
public class TowerQuestList : Screen
{
    public TowerQuestListItem? mListItemTemplate;
    public ScrollView? View;

    private List<TowerQuestListItem> mItems = [];

    public override void Activated(int pinID)
    {
        var hub = GameManager.Instance;
        if (pinID != 0 || hub.TowerResuponse.currentFloor is not { } current) return;
        var floors = hub.FindTowerFloors(current.tower_id);
        // Only a tower marked is_down keeps the order of its floors; the others, and one that is
        // not found, are turned round.
        if (hub.FindTower(current.tower_id) is not { is_down: true }) floors.Reverse();
        mItems = mListItemTemplate.Repeat(floors, (item, floor) =>
        {
            item.UpdateParam(floor);
            item.Get<ListItemEvents>()!.OnSelect = _ => Select(floor);
        });
        // This selects the floor as well, so each refresh fires pin 100 and replaces an earlier
        // choice.
        ScrollToCurrentFloor();
    }

    public void ScrollToCurrentFloor()
    {
        if (GameManager.Instance.TowerResuponse.currentFloor is not { } current) return;
        Select(current);
        // The row is found by comparing floor objects, so the list and currentFloor must share the
        // same instances.
        StartTask(ScrollTo(mItems.FindIndex(item => FloorOf(item) == current), mItems.Count));
    }

    private void Select(TowerFloorParam floor)
    {
        GlobalVars.SelectedQuestID = floor.iname;
        foreach (var item in mItems) item.OnFocus(FloorOf(item) == floor);
        Fire(100);
    }

    private static TowerFloorParam? FloorOf(TowerQuestListItem item) => DataSource.FindDataOfClass<TowerFloorParam>(item.GameObject, null);

    private IEnumerator ScrollTo(int row, int rows)
    {
        yield return null; // the rows have their places by then
        // Position 1 is the top and 0 the bottom: of 5 rows, row 0 gives 1, row 2 gives 0.5 and
        // row 4 gives 0. Max keeps a single row from dividing by zero.
        if (View) View!.NormalizedPosition = new Vector2(0, 1 - row / Math.Max(rows - 1f, 1));
    }
}

public class TowerQuestListItem : Component
{
    public GameObject? mCleared, mLocked, mCurrent, mCursor, Reward;
    public Label? mText, m_FloorText;

    public void UpdateParam(TowerFloorParam floor)
    {
        var hub = GameManager.Instance;
        // Cleared wins over current, so a row shows exactly one of cleared, current and locked.
        bool cleared = floor.GetQuestParam()?.state == QuestStates.Cleared, current = !cleared && floor == hub.TowerResuponse.currentFloor;
        GameUtility.SetGameObjectActive(mCleared, cleared);
        GameUtility.SetGameObjectActive(mCurrent, current);
        GameUtility.SetGameObjectActive(mLocked, !cleared && !current);
        GameUtility.SetText(mText, floor.title);
        m_FloorText.SetNumber(floor.GetFloorNo());
        // Of several gifts only the first is shown.
        Reward.Show(TowerQuestDropItemList.GiftsOf(floor).FirstOrDefault());
    }

    public void OnFocus(bool chosen) => GameUtility.SetGameObjectActive(mCursor, chosen);
}
