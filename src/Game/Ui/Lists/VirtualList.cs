/*
 * Scrolls through many numbers with a few reused places. AddItem and ClearItems change only the
 * numbers; Refresh then sizes the list's own rect to the full length in RecalcBounds and fills the
 * places in Rebuild. Rebuild runs again on scrolling and when the rect changes, finds the first
 * line in sight and asks the owner for bodies through OnGetItemObject. Without a scroll view, or
 * with one too narrow for a single cell, both steps do nothing.
 */
using System.Globalization;

namespace VIDA;

/// <summary>
/// A long list of numbers of which only those in sight have a place. What a number looks like, the owner says, who also keeps what is
/// shown there. Sideways it fills columns, downwards rows.
/// </summary>
public class VirtualList : UiBehaviour
{
    public ScrollView? ScrollRect;
    public Vector2 ItemSize = new(100);

    /// <summary>Gives the body for a number; told the number and the body that its place had before.</summary>
    [NonSerialized] public GetItemObjectEvent? OnGetItemObject;
    [NonSerialized] public ListEvent? OnPostListUpdate;

    private readonly List<int> mItems = [];
    private readonly List<ItemContainer> mItemObjects = [];
    private bool mBoundsChanging, mDestroyed, mInitialized;
    private float mLastScrollPosition;
    private int mNumVisibleItems;

    public delegate RectTransform? GetItemObjectEvent(int id, int old, RectTransform? current);
    public delegate void ListEvent();

    public int NumItems => mItems.Count;
    public int NumVisibleItems => mNumVisibleItems;
    public bool IsHorizontal => ScrollRect!.Horizontal;
    public bool IsDiscarding => mDestroyed;
    public float HorizontalNormalizedPosition => Math.Clamp(ScrollRect.OrNull()?.HorizontalPosition ?? 0, 0, 1);

    private RectTransform Own => (RectTransform)Transform;
    private Vector2 View => ((RectTransform)ScrollRect!.Transform).Rect.Size;

    /// <summary>
    /// Negative numbers are refused because -1 stands for a place without a body.
    /// </summary>
    public void AddItem(int id)
    {
        if (id >= 0 && !mItems.Contains(id)) mItems.Add(id);
    }

    public void ClearItems() => mItems.Clear();

    public void Refresh(bool resetScrollPos)
    {
        RecalcBounds();
        // Comes after RecalcBounds, since the position is a share of the new length; 1 is the top,
        // 0 the left edge.
        if (resetScrollPos && ScrollRect) ScrollRect!.NormalizedPosition = IsHorizontal ? Vector2.Zero : Vector2.UnitY;
        Rebuild();
    }

    public RectTransform? FindItem(int id) => FindItemContainer(id)?.Body;
    /// <summary>
    /// A place that fell beyond the data keeps its number and body, only hidden, so it can still be
    /// found here.
    /// </summary>
    public ItemContainer? FindItemContainer(int id) => mItemObjects.Find(one => one.ItemID == id);

    /// <summary>Lets the owner draw what is shown anew.</summary>
    public void ForceUpdateItems()
    {
        if (OnGetItemObject is not { } ask) return;
        // The same number given twice tells the owner to redraw in place; the body it returns is
        // not used.
        foreach (var one in mItemObjects)
            if (one.ItemID >= 0) ask(one.ItemID, one.ItemID, one.Body);
    }

    /// <summary>Takes back the bodies that something else had borrowed.</summary>
    public void ReparentItems()
    {
        foreach (var one in mItemObjects)
            if (one.Body && one.Body!.Parent != one.RectTr) one.Body.SetParent(one.RectTr, keepWorld: false);
    }

    public void RecalcBounds()
    {
        int pitch = CalcPitch();
        if (mDestroyed || pitch < 1) return;
        // Rounded up: 10 numbers in lines of 3 give 12 / 3 = 4 lines.
        int lines = (pitch + mItems.Count - 1) / pitch;
        // Keeps the size set below from leading back here through OnRectChanged.
        mBoundsChanging = true;
        Own.Pivot = Own.AnchorMin = Own.AnchorMax = Vector2.UnitY;
        Own.SizeDelta = IsHorizontal ? new(ItemSize.X * lines, View.Y) : new(View.X, ItemSize.Y * lines);
        mBoundsChanging = false;
    }

    public void Rebuild()
    {
        int pitch = CalcPitch();
        if (mDestroyed || pitch < 1) return;
        int axis = IsHorizontal ? 0 : 1;
        float room = View[axis], length = Own.Rect.Size[axis], cell = ItemSize[axis];
        // One line more than fits, as a scrolled view can cut a line at both ends: room 450, cell
        // 100 and pitch 3 give (5 + 1) * 3 = 18 places.
        ReserveItems(pitch * ((int)MathF.Ceiling(room / cell) + 1));
        // An empty list has length 0; OnPostListUpdate is not called then.
        if (length <= 0)
        {
            DisableAllItems();
            return;
        }
        float position = IsHorizontal ? HorizontalNormalizedPosition : ScrollRect!.VerticalPosition;
        // Length 1000, room 300 and a vertical position of 0.75 give 700 * 0.25 = 175, so with
        // cells of 100 the first line is 1. A list shorter than the view passes nothing.
        float passed = Math.Max(0, length - room) * (IsHorizontal ? position : 1 - position);
        int first = (int)MathF.Floor(passed / cell);
        // Bodies that are handed from place to place then move with the scroll.
        bool forwards = IsHorizontal ? mLastScrollPosition <= position : mLastScrollPosition >= position;
        mLastScrollPosition = position;
        // Towards the end, place 0 is filled first and can take over the body of a later place
        // before that one is filled anew; towards the start it goes the other way round.
        for (int i = 0; i < mItemObjects.Count; i++) Place(forwards ? i : mItemObjects.Count - 1 - i);
        OnPostListUpdate?.Invoke();

        void Place(int index)
        {
            var one = mItemObjects[index];
            var (line, slot) = (index / pitch + first, index % pitch);
            var (column, row) = IsHorizontal ? (line, slot) : (slot, line);
            int data = line * pitch + slot;
            // A vertical position beyond 1 makes the first line negative, hence the lower check.
            bool shown = data >= 0 && data < mItems.Count;
            if (shown) FillContainer(one, mItems[data]);
            one.SetBodyActive(shown);
            var (size, pivot) = (one.RectTr.Rect.Size, one.RectTr.Pivot);
            one.RectTr.AnchoredPosition = new(ItemSize.X * column + size.X * pivot.X, -ItemSize.Y * row - size.Y * pivot.Y);
        }
    }

    protected override void Start()
    {
        Own.Pivot = Own.AnchorMin = Own.AnchorMax = Vector2.UnitY;
        if (ScrollRect.OrNull() is not { } view) return;
        if (view.Horizontal && view.Vertical) view.Vertical = false;
        view.Moved.Add(_ =>
        {
            if (mInitialized) Rebuild();
        });
        mInitialized = true;
        RecalcBounds();
        Rebuild();
    }

    protected override void OnRectChanged()
    {
        if (mBoundsChanging || !mInitialized) return;
        RecalcBounds();
        Rebuild();
    }

    protected override void OnDestroy()
    {
        // The bodies belong to the owner, who may still need them.
        foreach (var one in mItemObjects)
        {
            if (one && one.Body && one.Body!.Parent == one.RectTr) one.Body.SetParent(null);
            one.Body = null;
        }
        mDestroyed = true;
    }

    private int CalcPitch() => ScrollRect.OrNull() is null ? 0 : (int)(IsHorizontal ? View.Y / ItemSize.Y : View.X / ItemSize.X);

    private void DisableAllItems() => mItemObjects.ForEach(static one => one.SetBodyActive(false));

    private void ReserveItems(int count)
    {
        // Counts places, filled or not. Surplus places are kept when the view shrinks.
        mNumVisibleItems = count;
        while (mItemObjects.Count < count)
        {
            var o = new GameObject(mItemObjects.Count.ToString(CultureInfo.InvariantCulture), typeof(RectTransform), typeof(ItemContainer));
            var one = o.Get<ItemContainer>()!;
            one.RectTr.AnchorMin = one.RectTr.AnchorMax = Vector2.UnitY;
            one.RectTr.SizeDelta = ItemSize;
            o.Transform.SetParent(Transform, keepWorld: false);
            mItemObjects.Add(one);
        }
    }

    private void FillContainer(ItemContainer one, int id)
    {
        // The old number is passed as -1 while the place has no body. If the owner gives none, the
        // place keeps what it had.
        if (OnGetItemObject?.Invoke(id, one.Body ? one.ItemID : -1, one.Body) is not { } body) return;
        // The old body is let go only if it still hangs here, as it may already have been handed
        // to another place.
        if (one.Body && one.Body != body && one.Body!.Parent == one.RectTr) one.Body.SetParent(null);
        (one.Body, one.ItemID) = (body, id);
        if (body.Parent != one.RectTr) body.SetParent(one.RectTr, keepWorld: false);
        body.AnchoredPosition = Vector2.Zero;
    }
}

/// <summary>A place of a <see cref="VirtualList"/>.</summary>
public class ItemContainer : Component
{
    [NonSerialized] public int ItemID = -1;
    [NonSerialized] public RectTransform? Body;

    public RectTransform RectTr => (RectTransform)Transform;

    public void SetBodyActive(bool active) => GameUtility.SetGameObjectActive(Body, active);
}
