namespace VIDA;

/// <summary>
/// A strip of job icons side by side. Few of them stop at both ends; more go round without an end: what leaves on one side comes back
/// on the other as the next job.
/// </summary>
public class JobIconScrollListController : Component
{
    private const float ITEM_DISTANCE = 10;

    // From the sides of the strip, by how many of the jobs stand alone.
    private const float SINGLE_ICON_ZERO_MERGIN = 20, SINGLE_ICON_ONE_MERGIN = 22, SINGLE_ICON_TWO_MERGIN = 45, SINGLE_ICON_THREE_MERGIN = 80;

    public RectTransform mTemplateItem, mViewPort;
    public int m_ItemCnt = 8;
    public Mode m_ScrollMode;

    /// <summary>An icon has come to the other end, and has to show the job set of this number.</summary>
    public BoundEvent<int, GameObject> OnItemUpdate = new();

    /// <summary>Each frame, for whoever places the icons.</summary>
    public BoundEvent<List<ItemData>> OnUpdateItemEvent = new();

    /// <summary>The strip has been pushed against its end.</summary>
    public BoundEvent<GameObject> OnItemPositionAreaOver = new();

    private readonly List<ItemData> mItems = [];
    private float mPreAnchoredPositionX;

    // How far the icons reach, seen from the first one's edge.
    private float mViewArea;

    public enum Mode
    {
        Normal = 0,

        /// <summary>Without an end.</summary>
        Reverse = 1,
    }

    public List<ItemData> Items => mItems;
    public bool IsInitialized { get; private set; }
    public RectTransform GetRectTransForm => (RectTransform)Transform;
    public float AnchoredPosition => GetRectTransForm.AnchoredPosition.X;

    public void CreateInstance()
    {
        mTemplateItem.GameObject.SetActive(false);
        for (int i = 0; i < m_ItemCnt; i++)
        {
            var item = Objects.Copy(mTemplateItem, Transform);
            item.GameObject.SetActive(true);
            mItems.Add(new ItemData(item));
        }
        foreach (var filler in this.GetAll<ScrollListSetUp>())
        {
            filler.OnSetUpItems();
            for (int i = 0; i < mItems.Count; i++) filler.OnUpdateItems(i, mItems[i].gameObject);
        }
    }

    /// <summary>Lays the icons out anew from the beginning, as wide as they have become.</summary>
    public void Repotision()
    {
        GetRectTransForm.AnchoredPosition = default;
        mPreAnchoredPositionX = mViewArea = 0;
        foreach (var item in mItems)
        {
            float half = item.job_icon.HalfWidth, gap = item == mItems[0] ? 0 : ITEM_DISTANCE;
            item.rectTransform.AnchoredPosition = item.position = new(mViewArea + gap + half, 0);
            mViewArea = item.position.X + half;
        }
        int singles = mItems.Where(static item => item.gameObject.Active).DistinctBy(static item => item.job_icon.BaseJobIconButton.GameObject.Name)
            .Count(static item => item.job_icon.IsSingleIcon);
        float margin = singles switch { 0 => SINGLE_ICON_ZERO_MERGIN, 1 => SINGLE_ICON_ONE_MERGIN, 2 => SINGLE_ICON_TWO_MERGIN, _ => SINGLE_ICON_THREE_MERGIN };
        (mViewPort.OffsetMin, mViewPort.OffsetMax) = (new(margin, 0), new(-margin, 0));
        IsInitialized = true;
    }

    public void Step()
    {
        if (!IsInitialized) return;
        if (AnchoredPosition != mPreAnchoredPositionX)
        {
            bool isMovingRight = AnchoredPosition > mPreAnchoredPositionX;
            if (m_ScrollMode == Mode.Reverse) UpdateItemsPositionReverse(isMovingRight);
            else UpdateItemsPositionNormal(isMovingRight);
            mPreAnchoredPositionX = AnchoredPosition;
        }
        OnUpdateItemEvent.Invoke(mItems);
    }

    protected override void Update() => Step();

    private void UpdateItemsPositionNormal(bool isMovingRight)
    {
        var shown = mItems.FindAll(static item => item.gameObject.Active);
        if (shown.Count == 0) return;
        var end = isMovingRight ? shown[^1] : shown[0];
        float middle = AnchoredPosition + end.rectTransform.LocalPosition.X, half = end.job_icon.Width * end.rectTransform.LocalScale.X / 2;
        float over = isMovingRight ? Math.Max(middle + half - mViewPort.Rect.Width, 0) : Math.Min(middle - half, 0);
        if (over == 0) return;
        GetRectTransForm.AnchoredPosition -= new Vector2(over, 0);
        OnItemPositionAreaOver.Invoke(end.gameObject);
    }

    private void UpdateItemsPositionReverse(bool isMovingRight)
    {
        if (isMovingRight)
            while (CheckRightAreaOut(mItems[^1])) Turn(mItems.Count - 1, 0, -1);
        else
            while (CheckLeftAreaOut(mItems[0])) Turn(0, mItems.Count - 1, 1);
    }

    private bool CheckRightAreaOut(ItemData item) => RightEdge(item) > mViewArea;

    private bool CheckLeftAreaOut(ItemData item) => RightEdge(item) < 0;

    private float RightEdge(ItemData item) => AnchoredPosition + item.position.X + item.job_icon.HalfWidth;

    private void Turn(int from, int to, int way)
    {
        var (item, neighbour) = (mItems[from], mItems[to]);
        OnItemUpdate.Invoke(int.Parse(neighbour.gameObject.Name) + way, item.gameObject);
        item.position.X = neighbour.position.X + way * (neighbour.job_icon.HalfWidth + ITEM_DISTANCE + item.job_icon.HalfWidth);
        mItems.RemoveAt(from);
        mItems.Insert(to, item);
    }

    public class ItemData(RectTransform item)
    {
        public readonly GameObject gameObject = item.GameObject;
        public readonly RectTransform rectTransform = item;
        public readonly UnitInventoryJobIcon job_icon = item.Get<UnitInventoryJobIcon>()!;

        /// <summary>Its place in the strip, from which it may be drawn towards the middle.</summary>
        public Vector2 position = item.AnchoredPosition;
    }
}
