/*
 * Keeps the bodies of list items attached only while their places overlap the window of the scroll
 * view. AddItem hands a body to the pool; LateUpdate then reckons the window and the places in
 * coordinates that begin at the list's lower left corner, and attaches or detaches the bodies of
 * active items. Start has to find the scroll view first, since LateUpdate does nothing without it.
 */
namespace VIDA;

/// <summary>
/// A list whose items keep a light frame in place, while their bodies, with all that costs much to draw, hang there only as long as
/// they are in sight.
/// </summary>
public class VIDA_ListBase : Component
{
    protected RectTransform? mItemBodyPool;
    private readonly List<ListItemEvents> mItems = new(32);
    private ScrollView? mScrollRect;
    private RectTransform? mTransform;
    private RectTransform? mScrollRectTransform;

    public bool IsEmpty => mItems.Count == 0;
    public ListItemEvents[] Items => [.. mItems];

    protected virtual ScrollView? GetScrollRect() => this.InParents<ScrollView>();

    protected virtual RectTransform? GetRectTransform() => Transform as RectTransform;

    /// <summary>Its body waits aside until the end of the frame shows whether it is in sight.</summary>
    public void AddItem(ListItemEvents item)
    {
        mItems.Add(item);
        InitPool();
        item.DetachBody(mItemBodyPool!);
    }

    public void ClearItems()
    {
        DropBodies();
        GameUtility.DestroyGameObjects(mItems);
        mItems.Clear();
    }

    protected void InitPool()
    {
        // A pool set by a derived class is kept. AddItem calls this too, as it can run before
        // Start.
        if (!mItemBodyPool) mItemBodyPool = UIUtility.Pool;
    }

    protected override void Start()
    {
        (mScrollRect, mTransform) = (GetScrollRect(), GetRectTransform());
        mScrollRectTransform = mScrollRect.OrNull()?.Transform as RectTransform;
        InitPool();
    }

    protected override void OnDestroy() => DropBodies();

    protected override void LateUpdate()
    {
        if (!mScrollRect || mTransform.OrNull() is not { } list || mScrollRectTransform.OrNull() is not { } view) return;
        var size = view.Rect.Size;
        var own = list.Rect;
        var pivot = list.AnchorMin + (list.AnchorMax - list.AnchorMin) * Vector2.Clamp(list.Pivot, Vector2.Zero, Vector2.One);
        // The list's lower left corner as seen from the view's, negated. With a view 300 high, a
        // list 1000 high, anchors and pivot at the top and a scroll of 200, 300 + 200 - 1000 =
        // -500, so the window spans 500 to 800.
        var window = new Rect(-(size * pivot + list.AnchoredPosition + own.Min), size);
        for (int i = mItems.Count - 1; i >= 0; i--)
        {
            var item = mItems[i];
            if (!item || !item.GameObject.ActiveInHierarchy || item.GetRectTransform() is not { } place) continue;
            if (PlaceOf(item, place, own.Height, i).Overlaps(window)) item.AttachBody();
            else item.DetachBody(mItemBodyPool!);
        }
    }

    private static Rect PlaceOf(ListItemEvents item, RectTransform place, float listHeight, int index)
    {
        var rect = place.Rect;
        var corner = rect.Min + place.AnchoredPosition - item.DisplayRectMergin + new Vector2(0, listHeight);
        if (item.ParentScale.Y >= 1) return new Rect(corner, rect.Size);
        // In a squeezed list an item moves up by the height lost by those before it: height 100,
        // scale 0.5 and index 3 give 150.
        corner.Y += rect.Height * (1 - item.ParentScale.Y) * index;
        return new Rect(corner, rect.Size with { Y = rect.Height * item.ParentScale.Y });
    }

    private void DropBodies()
    {
        foreach (var item in mItems)
        {
            if (!item || !item.Body) continue;
            // A body in the pool does not hang under its item, so destroying the item alone would
            // leave it behind.
            Objects.Destroy(item.Body!.GameObject);
            item.Body = null;
        }
    }
}
