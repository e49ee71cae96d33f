/*
 * Lays copies of a cell side by side, with some pages repeated before and behind, so that the row
 * can jump a whole round unseen. Initialize must come first: it makes the dots and cells and
 * measures them. From then on LateUpdate either carries on a PageMove begun by a button or
 * ChangeCenterPage, or pulls the nearest page to the middle unless a drag is on. SetCurrentPage
 * then takes over the page that was reached.
 */
namespace VIDA;

/// <summary>Pages side by side that never end: one stands in the middle, dots tell which, and buttons lead to the next.</summary>
public class ScrollItemCentering : VIDA_ScrollRect
{
    private const float MoveSeconds = 0.4f, PullPerFrame = 0.1f;

    public ContentNode? BaseNode;
    public GameObject? PageIconParent, BasePageIcon;
    public GridLayout? NodeLayoutGroup;
    public int StartCount;

    private readonly List<Toggle> mDotList = [];
    private ContentSource? mContentSource;
    private List<Action> mPageActionList = [];
    private int mMaxListCount, mCurrentPage, CellMarginLeftNum = 1, CellMarginRightNum = 2;
    private float mCellWidth, centering_offset;
    private bool mDragging;
    private PageMove? mMove;

    public void Initialize(ContentSource source, List<Action> pageActions)
    {
        SetCurrentSource(source);
        (mMaxListCount, mCurrentPage) = (source.GetCount(), StartCount);
        if (!PageIconParent || !BasePageIcon) return;
        mDotList.Clear();
        for (int i = 0; i < mMaxListCount; i++)
        {
            var dot = Objects.Copy(BasePageIcon!, PageIconParent!.Transform);
            dot.SetActive(true);
            if (dot.Get<Toggle>() is { } toggle) mDotList.Add(toggle);
        }
        BasePageIcon!.SetActive(false);
        if (!Content || !BaseNode || !NodeLayoutGroup) return;
        // Until this is above 0, LateUpdate does not centre and OnValueChanged does nothing.
        mCellWidth = NodeLayoutGroup!.CellSize.X + NodeLayoutGroup.Spacing.X;
        BaseNode!.GameObject.SetActive(false);
        if (mCellWidth <= 0) return;
        CreateCells();
        // What is left on each side of the middle cell. A view of 1000 and a cell width of 600
        // leave 200, which gives margins 0 and 1 and an offset of 600 - 200 = 400.
        float side = ((ViewArea.OrNull() ?? (RectTransform)Transform).Rect.Width - mCellWidth) / 2;
        CellMarginLeftNum = (int)(side / mCellWidth);
        CellMarginRightNum = CellMarginLeftNum + 1;
        centering_offset = mCellWidth - side % mCellWidth;
        mPageActionList = pageActions;
        // getPageOffset needs the offset from above and counts the cells, so they have to exist by
        // now.
        PutAt(getPageOffset(mCurrentPage));
        ChangeDot(-1);
    }

    public void SetCurrentSource(ContentSource? source)
    {
        // The former source is released before the new one is initialized; null just lets go of
        // it.
        mContentSource?.Release();
        mContentSource = source;
        source?.Initialize(null);
    }

    public bool ChangeCenterPage(int page)
    {
        // Refused during a move, so a caller has to look at the result. Unlike the buttons, this
        // runs no page action.
        if (page == mCurrentPage || mMove is not null) return false;
        Begin(page, null);
        ChangeDot(page);
        return true;
    }

    public void OnLeftButtonClick() => Turn(mCurrentPage <= 0 ? mMaxListCount - 1 : mCurrentPage - 1);
    public void OnRightButtonClick() => Turn(mCurrentPage >= mMaxListCount - 1 ? 0 : mCurrentPage + 1);

    public void SetCurrentPage(int page, Action? action)
    {
        if (page == mCurrentPage) return;
        // The action runs while mCurrentPage still holds the page that is being left.
        action?.Invoke();
        mCurrentPage = page;
        ChangeDot(page);
    }

    public void ChangeDot(int page)
    {
        if (page < 0) page = mCurrentPage;
        for (int i = 0; i < mDotList.Count; i++) mDotList[i].IsOn = i == page;
    }

    /// <summary>The page that a place before, among or behind the pages shows.</summary>
    public int GetListCount(int count) => mMaxListCount > 0 ? (count % mMaxListCount + mMaxListCount) % mMaxListCount : 0;

    public ContentSource.Param? GetParam(int index) => mContentSource?.GetParam(index);
    /// <summary>
    /// Fast at first, then slower: half the time covers 0.875 of the way.
    /// </summary>
    public static float decelerate(float value) => 1 - MathF.Pow(1 - value, 3);
    public float getPageOffset(int page) => centering_offset + (page < Content!.ChildCount ? mCellWidth * page : 0);

    public override void OnBeginDrag(PointerInfo p)
    {
        mDragging = true;
        base.OnBeginDrag(p);
    }

    public override void OnEndDrag(PointerInfo p)
    {
        mDragging = false;
        base.OnEndDrag(p);
    }

    protected override void Start()
    {
        base.Start();
        // Inertia would work against the pull in Center.
        Inertia = false;
        Movement = ScrollMovement.Free;
        Horizontal = true;
        Vertical = false;
        Moved.Add(OnValueChanged);
    }

    protected override void LateUpdate()
    {
        if (mMove is { } move)
        {
            // The place is set before the time is added, so a move begins exactly at From and its
            // last frame stands exactly at To.
            PutAt(float.Lerp(move.From, move.To, decelerate(Math.Min(1, move.Time / MoveSeconds))));
            if (move.Time >= MoveSeconds)
            {
                mMove = null;
                SetCurrentPage(move.Page, null);
            }
            move.Time += Clock.Delta;
        }
        else if (!mDragging && mCellWidth > 0 && Content)
        {
            Center();
        }
        base.LateUpdate();
    }

    private void CreateCells()
    {
        // With 3 pages, StartCount 0 and margins 1 and 2, the cells show pages 2, 0, 1, 2, 0, 1.
        for (int i = 0; i < CellMarginLeftNum; i++) Make(i, GetListCount(StartCount - CellMarginLeftNum + i));
        for (int i = 0; i < mMaxListCount + CellMarginRightNum; i++) Make(CellMarginLeftNum + i, GetListCount(StartCount + i));

        void Make(int display, int page)
        {
            var cell = Objects.Copy(BaseNode!, Content);
            cell.GameObject.SetActive(true);
            cell.Setup(display, new Vector2(mCellWidth * display, 0), GetParam(page));
        }
    }

    private void Center()
    {
        float at = centering_offset, now = -Content!.AnchoredPosition.X;
        for (int i = CellMarginLeftNum; i < Math.Min(Content.ChildCount, mMaxListCount + CellMarginRightNum); i++, at += mCellWidth)
        {
            // Looks for the first page whose half-way line to the next is not yet passed. With
            // offset 400 and width 600, 750 is past 700, so the page at 1000 is taken and the
            // content moves a tenth of the way, to 775.
            if (at + mCellWidth / 2 <= now) continue;
            PutAt(float.Lerp(now, at, PullPerFrame));
            int page = GetListCount(i - CellMarginLeftNum);
            // This comes again each frame, but the action runs only when the page changes.
            if (page != mCurrentPage && page < mPageActionList.Count) SetCurrentPage(page, mPageActionList[page]);
            return;
        }
    }

    private void OnValueChanged(Vector2 position)
    {
        if (!Content || mCellWidth <= 0) return;
        // The length after which the pages repeat. A content 3600 wide in a view of 1000 with
        // offset 400 gives 1800, three pages of 600; 2250 is then put back to 450, which looks the
        // same.
        float round = Content!.Rect.Width - (ViewArea.OrNull() ?? (RectTransform)Transform).Rect.Width - 2 * centering_offset;
        float x = Content.AnchoredPosition.X;
        if (round + centering_offset < -x) PutAt(round > 0 ? -x % round : 0);
        else if (x > 0) PutAt(round > 0 ? round - x % round : 0);
    }

    private void Turn(int page)
    {
        // Clicks during a move are dropped. Without pages the left button asks for -1, which is
        // dropped too.
        if (mMove is not null || page < 0 || mCurrentPage < 0) return;
        Begin(page, mPageActionList.ElementAtOrDefault(page));
    }

    private void Begin(int page, Action? action)
    {
        action?.Invoke();
        ChangeDot(page);
        // The way round leads over the copies that stand behind the last page.
        bool back = page - mCurrentPage >= mMaxListCount - 1, on = mCurrentPage - page >= mMaxListCount - 1;
        // With 3 pages, going from 2 to 0 runs on to place 3, a copy of page 0, and going from 0
        // to 2 starts at that copy and runs back to place 2.
        mMove = new PageMove(getPageOffset(back ? mMaxListCount : mCurrentPage), getPageOffset(on ? mMaxListCount : page), page);
    }

    private void PutAt(float offset) => Content!.AnchoredPosition = new(-offset, 0);

    private sealed class PageMove(float from, float to, int page)
    {
        public float From => from;
        public float To => to;
        public int Page => page;
        public float Time { get; set; }
    }
}
