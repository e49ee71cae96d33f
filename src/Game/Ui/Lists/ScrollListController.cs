/*
 * Keeps a fixed number of item copies and passes them from one end of the line to the other as the
 * content moves. Start makes the copies and lets each ScrollListSetUp on the object fill them;
 * Update then compares the position with the last turn and reports every item that changes ends
 * through OnItemUpdate. m_ItemList and m_ItemPos run in the same order, from the first item to the
 * last. m_PrevPosition and m_CurrentItemID belong together: each turn changes both by one step.
 */
namespace VIDA;

/// <summary>Implemented beside a <see cref="ScrollListController"/>: fills its items.</summary>
public interface ScrollListSetUp
{
    void OnSetUpItems();
    /// <summary>
    /// The index is the item's place in the line at the time of filling; later turns are reported
    /// through OnItemUpdate instead.
    /// </summary>
    void OnUpdateItems(int index, GameObject item);
}

/// <summary>
/// A line of items that seems endless: what leaves at one end comes back at the other, and whoever fills the items is told which one it
/// now stands for.
/// </summary>
public class ScrollListController : Component
{
    public RectTransform? m_ItemBase;
    public int m_ItemCnt = 8;
    public BoundEvent<int, GameObject> OnItemUpdate = new();
    public BoundEvent<bool> OnAfterStartup = new();
    [NonSerialized] public Action<List<RectTransform>>? OnUpdateItemEvent;
    public Direction m_Direction;
    public Mode m_ScrollMode;

    /// <summary>From one item to the next, in items.</summary>
    public float Space = 1.2f;

    private readonly List<RectTransform> m_ItemList = [];
    private readonly List<Vector2> m_ItemPos = [];
    /// <summary>
    /// A negative m_ItemScale means that the template has not been measured yet. The size is read
    /// once and then kept.
    /// </summary>
    private float m_PrevPosition, m_ItemScale = -1;
    private int m_CurrentItemID;

    public enum Direction
    {
        Vertical = 0,
        Horizontal = 1,
    }

    public enum Mode
    {
        Normal = 0,
        Reverse = 1,
    }

    public float ItemScale
    {
        get
        {
            if (m_ItemScale < 0 && m_ItemBase) m_ItemScale = m_ItemBase!.SizeDelta[Axis];
            return m_ItemScale;
        }
    }

    /// <summary>
    /// In a vertical list in Normal mode this falls below 0 as the content moves up, which is the
    /// direction that leads to later items.
    /// </summary>
    public float AnchoredPosition => m_Direction == Direction.Horizontal ? Own.AnchoredPosition.X : ScrollDir * Own.AnchoredPosition.Y;
    public int ScrollDir => m_ScrollMode == Mode.Reverse ? 1 : -1;
    public List<RectTransform> ItemList => m_ItemList;
    public List<Vector2> ItemPosList => m_ItemPos;
    public RectTransform GetRectTransForm => Own;

    private int Axis => m_Direction == Direction.Horizontal ? 0 : 1;
    private float Step => ItemScale * Space;
    private RectTransform Own => (RectTransform)Transform;

    /// <summary>Lays the items out anew from the beginning.</summary>
    public void UpdateList()
    {
        TakeView();
        for (int i = 0; i < m_ItemList.Count; i++)
        {
            m_ItemList[i].SetParent(Transform, keepWorld: false);
            m_ItemList[i].AnchoredPosition = Along(-ItemScale / 2 - Step * i);
            m_ItemList[i].GameObject.SetActive(true);
        }
        SetUp();
        (m_PrevPosition, m_CurrentItemID) = (0, 0);
        Own.AnchoredPosition = Own.AnchoredPosition with { Y = 0 };
    }

    /// <summary>Fills the items anew where they are.</summary>
    public void Refresh()
    {
        foreach (var filler in this.GetAll<ScrollListSetUp>())
        {
            for (int i = 0; i < m_ItemList.Count; i++)
            {
                m_ItemPos[i] = m_ItemList[i].AnchoredPosition = PlaceOf(i);
                filler.OnUpdateItems(i, m_ItemList[i].GameObject);
            }
        }
        (m_PrevPosition, m_CurrentItemID) = (0, 0);
    }

    public void ClearItem()
    {
        GameUtility.DestroyGameObjects(m_ItemList);
        m_ItemList.Clear();
    }

    /// <summary>One step towards a place; true once it is there.</summary>
    public bool MovePos(float goal, float move)
    {
        float at = Own.AnchoredPosition.Y, next = at < goal ? at + move : at - move;
        // Only passing the goal counts as arrival. From 0 to 10 in steps of 5, the second call
        // lands on 10 but returns false, and the third returns true.
        bool there = at < goal ? next > goal : next < goal;
        Own.AnchoredPosition = Own.AnchoredPosition with { Y = there ? goal : next };
        return there;
    }

    protected override void Start()
    {
        // Hides the template before it is copied; each copy is switched on once it has its place.
        TakeView();
        for (int i = 0; m_ItemBase && i < m_ItemCnt; i++)
        {
            var item = Objects.Copy(m_ItemBase!);
            item.SetParent(Transform, keepWorld: false);
            item.AnchoredPosition = PlaceOf(i);
            m_ItemList.Add(item);
            m_ItemPos.Add(item.AnchoredPosition);
            item.GameObject.SetActive(true);
        }
        SetUp();
        OnAfterStartup.Invoke(true);
    }

    protected override void Update()
    {
        // With a step of 0 the loops below could run without end, as m_PrevPosition would no
        // longer change.
        if (m_ItemList.Count == 0 || ItemScale <= 0) return;
        float position = AnchoredPosition;
        // With size 100 and Space 1.2 a step is 120, so the first item goes to the end once the
        // position is below -170. Of 8 items it then stands for index 8. A loop, since one frame
        // may cover several steps.
        while (position - m_PrevPosition < -(Step + ItemScale / 2))
        {
            m_PrevPosition -= Step;
            Turn(0, m_ItemList.Count - 1, 1, m_CurrentItemID + m_ItemCnt);
            m_CurrentItemID++;
        }
        // The limits of the two loops are one step apart, so an item just turned does not turn
        // back at once. At position 0 the last item already comes to the front with index -1, so
        // listeners must expect negative indexes.
        while (position - m_PrevPosition > -ItemScale / 2)
        {
            m_PrevPosition += Step;
            m_CurrentItemID--;
            Turn(m_ItemList.Count - 1, 0, -1, m_CurrentItemID);
        }
        OnUpdateItemEvent?.Invoke(m_ItemList);
    }

    private void Turn(int from, int to, int way, int index)
    {
        // The end item's place is read before the lists change. The moved item goes one step
        // beyond it: behind the last for way 1, ahead of the first for -1.
        var (item, last) = (m_ItemList[from], m_ItemPos[to]);
        m_ItemList.RemoveAt(from);
        m_ItemList.Insert(to, item);
        item.AnchoredPosition = last + Along(Step * ScrollDir * way);
        m_ItemPos.RemoveAt(from);
        m_ItemPos.Insert(to, item.AnchoredPosition);
        OnItemUpdate.Invoke(index, item.GameObject);
    }

    private Vector2 PlaceOf(int index) => Along((Step * index + ItemScale / 2) * ScrollDir);

    private Vector2 Along(float position) => Axis == 0 ? new(position, 0) : new(0, position);

    private void TakeView()
    {
        // A scroll view further up has to move this very object, because Update reads the scroll
        // position from it.
        if (this.InParents<ScrollView>() is { } view) view.Content = Own;
        GameUtility.SetGameObjectActive(m_ItemBase, false);
    }

    private void SetUp()
    {
        foreach (var filler in this.GetAll<ScrollListSetUp>())
        {
            // Each filler gets its set-up call before the first item it has to fill.
            filler.OnSetUpItems();
            for (int i = 0; i < m_ItemList.Count; i++) filler.OnUpdateItems(i, m_ItemList[i].GameObject);
        }
    }
}
