namespace VIDA;

/// <summary>A pull-down whose choices stand ready and are only filled in.</summary>
public class FixedScrollablePulldown : ScrollablePulldownBase
{
    public void ResetAllItems()
    {
        foreach (var item in Items)
        {
            GameUtility.RemoveComponent<Button>(item.GameObject);
            item.GameObject.SetActive(false);
        }
        ResetAllStatus();
    }

    /// <summary>Fills in one choice. Its value is the place that choosing it selects.</summary>
    public PulldownItem? SetItem(string label, int index, int value)
    {
        if (GetItemAt(index) is not { } item) return null;
        if (item.Text) item.Text!.Text = label;
        item.Value = value;
        item.GameObject.RequireComponent<Button>().AddClickListener(_ =>
        {
            Selection = value;
            ClosePulldown(se: false);
            TriggerItemChange();
        });
        item.Transform.SetParent(ItemHolder, keepWorld: false);
        item.GameObject.SetActive(true);
        return item;
    }
}
