/*
 * Pages an array of things through a grid of reused item objects and keeps track of the chosen
 * ones. SetData, Page and SetSelection raise a flag; the next Update or LateUpdate sees it and
 * runs RefreshItems, which counts the cells, makes missing items, brings the page into range,
 * binds its things and redraws the page controls. A press on an item comes in through
 * OnItemSelectInternal, which changes the selection and fires OnSelectionChange. The page count is
 * that of the last refresh, so GotoNextPage does nothing before the first one.
 */
using System.Globalization;

namespace VIDA;

/// <summary>
/// Shows things page by page in as many places as fit, and lets some of them be chosen. Derived screens make the items; they are
/// used again for each page.
/// </summary>
public class VIDA_FixedList : UiBehaviour
{
    private const float Tolerance = 0.001f;

    [NonSerialized] public SelectionChangeEvent OnSelectionChange = static _ => { };
    public Scrollbar? PageScrollBar;
    public Label? PageIndex, PageIndexMax, NumSelection;
    public Button? ForwardButton, BackButton;

    /// <summary>Below 1, choosing one gives up the other.</summary>
    public int MaxSelection = 8;

    /// <summary>Things of the layout that take the first places.</summary>
    public GameObject[] ExtraItems = [];

    protected List<GameObject> mItems = [];
    private readonly List<object> mSelection = new(4);
    private GridLayout? mGrid;
    private object[]? mData;
    private Type? mDataType;
    private int mPage, mMaxPages, mPageSize, mCellCountX, mCellCountY;
    private bool mStarted, mShouldRefresh, mInvokeSelChange, mFocusSelection;

    public delegate void SelectionChangeEvent(VIDA_FixedList list);

    public virtual RectTransform ListParent => (RectTransform)Transform;
    /// <summary>
    /// An override changes the number of pages only; BindData still takes its things from mData.
    /// </summary>
    public virtual int DataCount => mData?.Length ?? 0;
    public object[]? Data => mData;
    public object[] Selection => [.. mSelection];
    public int MaxPage => mMaxPages;
    public bool HasStarted => mStarted;
    public bool IsRefreshing => mShouldRefresh;

    /// <summary>
    /// Measured anew at every read, while mPageSize stays that of the last refresh.
    /// </summary>
    public int CellCount
    {
        get
        {
            CalcCellCounts();
            return mCellCountX * mCellCountY;
        }
    }

    public int Page
    {
        get => mPage;
        // The range is not checked here; RefreshItems brings the page back into it.
        set
        {
            if (mPage == value) return;
            mPage = value;
            Refresh();
        }
    }

    /// <summary>
    /// The array is kept, not copied, and the selection stays as it was.
    /// </summary>
    public virtual void SetData(object[]? data, Type type)
    {
        (mData, mDataType) = (data, type);
        Refresh();
    }

    public void Refresh() => mShouldRefresh = true;
    public void CancelRefresh() => mShouldRefresh = false;

    public virtual void GotoPreviousPage()
    {
        if (mPage > 0) Page--;
    }

    public virtual void GotoNextPage()
    {
        if (mPage < mMaxPages - 1) Page++;
    }

    public void SetPageIndex(int index, bool refresh)
    {
        if (index < 0 || index >= mMaxPages) return;
        mPage = index;
        if (refresh) Refresh();
    }

    public void RegisterNextButtonCallBack(Action callback)
    {
        if (ForwardButton) ForwardButton!.Clicked.Add(callback);
    }

    public void RegisterPrevButtonCallBack(Action callback)
    {
        if (BackButton) BackButton!.Clicked.Add(callback);
    }

    /// <summary>Chooses these; with focus, the page of the first one comes up.</summary>
    public void SetSelection(object?[] objects, bool invoke, bool focus)
    {
        mFocusSelection = focus;
        Refresh();
        mSelection.Clear();
        // Nulls and repeats are dropped, so a, null, a, b becomes a, b. MaxSelection and CanSelect
        // are not asked.
        mSelection.AddRange(objects.OfType<object>().Distinct());
        if (!mStarted)
        {
            // Before Start the event is held back; RefreshItems fires it after binding the items.
            mInvokeSelChange |= invoke;
            return;
        }
        UpdateSelection();
        if (invoke) TriggerSelectionChange();
    }

    public void ClearSelection()
    {
        mSelection.Clear();
        UpdateSelection();
        TriggerSelectionChange();
    }

    public void ClearItems()
    {
        GameUtility.DestroyGameObjects(mItems);
        mItems.Clear();
        mSelection.Clear();
    }

    public virtual void UpdateSelection()
    {
        if (NumSelection) NumSelection!.Text = Digits(mSelection.Count);
    }

    public virtual void TriggerSelectionChange() => OnSelectionChange(this);

    protected override void Start() => mStarted = true;
    protected override void OnRectChanged() => Refresh();
    protected override void Update() => RefreshIfAsked();
    protected override void LateUpdate() => RefreshIfAsked();

    protected virtual GameObject? CreateItem() => null;

    /// <summary>An item was given its thing.</summary>
    protected virtual void OnUpdateItem(GameObject item, int index)
    {
    }

    protected virtual void OnItemSelect(GameObject item)
    {
    }

    protected virtual bool CanSelect(object thing) => true;

    protected virtual void RefreshItems()
    {
        CalcCellCounts();
        mPageSize = mCellCountX * mCellCountY;
        // This loop only adds, up to a full page, and later pages reuse the items; CreateItem must
        // therefore give a new object each time.
        while (mItems.Count < mPageSize)
        {
            if (CreateItem() is not { } item)
            {
                DebugUtility.LogError("CreateItem returned NULL");
                return;
            }
            item.Transform.SetParent(ListParent, keepWorld: false);
            mItems.Add(item);
            if (item.Get<ListItemEvents>() is { } events) events.OnSelect = OnItemSelectInternal;
        }
        if (mItems.Count == 0) return;
        if (mPageSize > 0)
        {
            // Rounded up: 17 things and 1 extra item at 8 a page give 25 / 8 = 3 pages. With
            // nothing to show it is 7 / 8 = 0 pages, and the outer Max then keeps the page at 0
            // instead of -1.
            mMaxPages = (DataCount + ExtraItems.Length + mPageSize - 1) / mPageSize;
            mPage = Math.Max(0, Math.Min(mPage, mMaxPages - 1));
        }
        if (mFocusSelection && mSelection.Count > 0 && mData is not null)
        {
            int place = Array.IndexOf(mData, mSelection[0]) + ExtraItems.Length;
            if (place >= 0) SetPageIndex(place / mPageSize, refresh: false);
        }
        mFocusSelection = false;
        BindData();
        for (int i = 0; i < ExtraItems.Length; i++)
            GameUtility.SetGameObjectActive(ExtraItems[i], i / mPageSize == mPage);
        UpdateSelection();
        UpdatePage();
        if (!mInvokeSelChange) return;
        mInvokeSelChange = false;
        TriggerSelectionChange();
    }

    protected virtual void BindData()
    {
        for (int i = 0; i < mItems.Count; i++)
        {
            // Extra items push the data back: with 8 a page and 1 extra, page 0 starts at -1,
            // which leaves that item hidden, and page 1 starts at 7.
            int index = i + mPageSize * mPage - ExtraItems.Length;
            bool filled = mData is not null && index >= 0 && index < mData.Length;
            if (filled)
            {
                DataSource.Bind(mItems[i], mDataType!, mData![index]);
                OnUpdateItem(mItems[i], index);
            }
            mItems[i].SetActive(filled);
            if (filled) GameParameter.UpdateAll(mItems[i]);
        }
    }

    protected virtual void UpdatePage()
    {
        if (PageScrollBar)
        {
            PageScrollBar!.GameObject.SetActive(mMaxPages > 1);
            // With 3 pages the size is a third and page 1 stands at 0.5; a single page would make
            // the value divide by zero.
            PageScrollBar.Size = mMaxPages > 1 ? 1f / mMaxPages : 1;
            PageScrollBar.Value = mMaxPages > 1 ? mPage / (mMaxPages - 1f) : 0;
        }
        if (PageIndex) PageIndex!.Text = Digits(Math.Min(mPage + 1, mMaxPages));
        if (PageIndexMax) PageIndexMax!.Text = Digits(mMaxPages);
        if (ForwardButton) ForwardButton!.Interactable = mPage < mMaxPages - 1;
        if (BackButton) BackButton!.Interactable = mPage > 0;
    }

    private static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);

    private void RefreshIfAsked()
    {
        if (!mShouldRefresh) return;
        // Lowered first, so that a Refresh asked for during RefreshItems is kept and served at the
        // next check.
        mShouldRefresh = false;
        RefreshItems();
    }

    private void OnItemSelectInternal(GameObject item)
    {
        // While a refresh is pending the item may still hold a thing of the old page, so the press
        // is dropped.
        if (mShouldRefresh) return;
        OnItemSelect(item);
        if (mDataType is null || DataSource.FindDataOfClass(item, mDataType, null) is not { } chosen || !CanSelect(chosen)) return;
        // From 1 upwards a press toggles: a chosen thing is removed, another is added while there
        // is room. At the limit the selection stays as it is, and the event fires all the same.
        if (MaxSelection < 1)
        {
            mSelection.Clear();
            mSelection.Add(chosen);
        }
        else if (!mSelection.Remove(chosen) && mSelection.Count < MaxSelection)
        {
            mSelection.Add(chosen);
        }
        UpdateSelection();
        TriggerSelectionChange();
    }

    private void CalcCellCounts()
    {
        (mCellCountX, mCellCountY) = (0, 0);
        // Without a grid both counts stay 0, so RefreshItems makes no items.
        if ((mGrid = mGrid.OrNull() ?? ListParent.Get<GridLayout>()) is not { } grid) return;
        var (size, padding) = (ListParent.Rect.Size, grid.Padding);
        mCellCountX = Fit(size.X - padding.Left - padding.Right, grid.Spacing.X, grid.CellSize.X);
        mCellCountY = Fit(size.Y - padding.Top - padding.Bottom, grid.Spacing.Y, grid.CellSize.Y);

        // A row of n cells needs n cells and n - 1 gaps, so one gap is added before dividing: room
        // 320, gap 10, cell 100 give 330 / 110 = 3. The tolerance keeps a rounding error from
        // costing a cell, and at least one is counted.
        static int Fit(float room, float gap, float cell) => Math.Max(1, (int)MathF.Floor((room + gap + Tolerance) / (gap + cell)));
    }
}
