namespace VIDA;

/// <summary>
/// Rows of a grid that are made once they come near the view, for lists that can hold many hundreds. The list is as high from the
/// beginning as all of them together, and those that were jumped over leave their places empty.
/// </summary>
public class RowsInView : Component
{
    private readonly List<GameObject> mPlaces = [];
    private ScrollView mList;
    private Action<int, Transform> mMake = static (_, _) => { };
    private bool[] mMade = [];

    /// <summary>Shows a copy of the template for each item, in place of those that were there.</summary>
    public static void Show<T, TItem>(ScrollView list, T template, IReadOnlyList<TItem> items, Action<T, TItem> fill) where T : Component
    {
        var rows = list.Content!.Get<RowsInView>() ?? list.Content!.GameObject.Add<RowsInView>();
        template.ClearCopies();
        rows.mList = list;
        rows.mMake = (index, place) =>
        {
            var row = template.AddCopy(row =>
            {
                DataSource.Bind(row.GameObject, items[index]);
                fill(row, items[index]);
            }, place);
            var rect = (RectTransform)row.Transform;
            rect.AnchorMin = default;
            rect.AnchorMax = Vector2.One;
            rect.OffsetMin = default;
            rect.OffsetMax = default;
        };
        rows.SetPlaces(items.Count);
    }

    protected override void Update() => MakeNear();

    private void SetPlaces(int count)
    {
        foreach (var place in mPlaces)
        {
            place.SetActive(false); // it is removed only at the end of the frame
            Objects.Destroy(place);
        }
        mPlaces.Clear();
        mMade = new bool[count];
        var grid = this.Get<GridLayout>()!;
        int lines = (count + grid.ConstraintCount - 1) / grid.ConstraintCount;
        (this.Get<LayoutElement>() ?? GameObject.Add<LayoutElement>()).PreferredHeight = lines * (grid.CellSize.Y + grid.Spacing.Y) - grid.Spacing.Y + grid.Padding.Along(1);
        MakeNear();
    }

    /// <summary>What is in view, and a line above and below.</summary>
    private void MakeNear()
    {
        var grid = this.Get<GridLayout>()!;
        float line = grid.CellSize.Y + grid.Spacing.Y, top = mList.Content!.AnchoredPosition.Y;
        float height = Math.Max(mList.ViewArea.OrNull()?.Rect.Height ?? 0, Viewport.Height / 2f); // before its first layout the area has none
        int first = Math.Max((int)(top / line) - 1, 0) * grid.ConstraintCount, end = Math.Min(((int)((top + height) / line) + 2) * grid.ConstraintCount, mMade.Length);
        while (mPlaces.Count < end)
        {
            var place = new GameObject("Place", typeof(RectTransform));
            place.Transform.SetParent(Transform, false);
            mPlaces.Add(place);
        }
        for (int i = first; i < end; i++)
        {
            if (mMade[i]) continue;
            if (RowBudget.IsSpent) return;
            mMade[i] = true;
            mMake(i, mPlaces[i].Transform);
        }
    }
}
