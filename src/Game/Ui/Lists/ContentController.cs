namespace VIDA;

/// <summary>
/// A grid of any number of rows that keeps only as many cells as are in sight, and a ring around them. They are made over several frames, and
/// serve the next table, too. Without a template it uses the cells that lie there and only fills them.
/// </summary>
public partial class ContentController : Component
{
    private const float MomentAtRest = 0.1f, Resting = 0.01f, EdgeOfSight = 2.5f;

    public bool m_WidthLoop, m_HeightLoop;
    public ContentScroller? m_Scroller;
    public ContentNode? m_Node;
    public float m_PaddingLeft, m_PaddingRight, m_PaddingTop, m_PaddingBottom;
    public Vector2 m_CellSize, m_Spacing;
    public Constraint m_Constraint;
    public int m_ConstraintCount;

    private readonly Dictionary<ContentGrid, ContentNode> m_NodeUsed = [];
    private readonly Queue<ContentNode> m_NodeEmpty = new();
    private readonly List<ContentGrid> m_Left = [];
    private ContentSource? m_Source;
    private bool m_NodeStatic, m_MoveRefresh;
    private int m_NodeWidthNum = 1, m_NodeHeightNum = 1, m_ViewWidthNum = 1, m_ViewHeightNum = 1, m_SelectNode = -1;
    private float m_MoveRefreshTime;
    private object? m_Work;

    public enum Constraint
    {
        Flexible = 0,
        FixedColumnCount = 1,
        FixedRowCount = 2,
    }

    public ContentScroller? scroller => m_Scroller.OrNull();
    public bool isScrollHorizontal => scroller?.Horizontal == true;
    public bool isScrollVertical => scroller?.Vertical == true;
    public int NodeWidthNum => m_NodeWidthNum;
    public int NodeHeightNum => m_NodeHeightNum;
    public Vector2 anchoredPosition { get => Own.AnchoredPosition; set => Own.AnchoredPosition = value; }

    private RectTransform Own => (RectTransform)Transform;
    private Vector2 PageSize => scroller is { } view ? (view.ViewArea.OrNull() ?? (RectTransform)view.Transform).Rect.Size : Own.Rect.Size;

    public Vector2 GetAnchorePos() => anchoredPosition;
    public ContentSource? GetCurrentSource() => m_Source;
    public void SetSelect(int index) => m_SelectNode = index;
    public int GetSelect() => m_SelectNode;
    public void SetSpacing(Vector2 spacing) => m_Spacing = spacing;
    public Vector2 GetSpacing() => m_Spacing;
    public void SetWork(object? work) => m_Work = work;
    public object? GetWork() => m_Work;

    public virtual void Initialize(ContentSource? source, Vector2 position)
    {
        // A screen that has only just opened has no sizes yet, and the list would make too few nodes.
        UiLayout.UpdateAll();
        InitializeParam();
        anchoredPosition = position;
        if (m_NodeStatic)
        {
            var cells = GetNodeChilds();
            Resize(cells.Count);
            CreateStaticNode(cells);
            return;
        }
        RestNodes();
        if (source is not null) SetCurrentSource(source);
        Resize(0);
        CreateNode();
    }

    public void InitializeParam()
    {
        Own.AnchorMin = Own.AnchorMax = Own.Pivot = Vector2.UnitY;
        var page = PageSize;
        if (this.InParents<ContentHeight>() is { } window) page.Y = Math.Max(page.Y, window.Most); // it grows with its rows
        m_NodeWidthNum = m_Constraint == Constraint.FixedColumnCount ? m_ConstraintCount : Fit(page.X - m_PaddingLeft - m_PaddingRight, 0);
        m_NodeHeightNum = m_Constraint == Constraint.FixedRowCount ? m_ConstraintCount : Fit(page.Y - m_PaddingTop - m_PaddingBottom, 1);

        int Fit(float room, int axis) => (int)MathF.Ceiling((room + m_Spacing[axis]) / (m_Spacing[axis] + m_CellSize[axis]));
    }

    public void SetCurrentSource(ContentSource? source)
    {
        m_Source?.Release();
        m_Source = source;
        source?.Initialize(this);
    }

    /// <summary>Makes room for so many rows; for all of them when it is 0.</summary>
    public void Resize(int count)
    {
        if (count == 0 && m_Source is null) return;
        if (count == 0) count = m_Source!.GetCount();
        (m_ViewWidthNum, m_ViewHeightNum) = m_Constraint switch
        {
            Constraint.FixedRowCount => (Lines(m_ConstraintCount), m_ConstraintCount),
            Constraint.FixedColumnCount => (m_ConstraintCount, Lines(m_ConstraintCount)),
            _ => (Lines(m_NodeHeightNum), m_NodeHeightNum),
        };
        var cells = (m_CellSize + m_Spacing) * new Vector2(m_ViewWidthNum, m_ViewHeightNum);
        Own.SizeDelta = cells + new Vector2(m_PaddingLeft + m_PaddingRight, m_PaddingTop + m_PaddingBottom);

        int Lines(int each) => (count + Math.Max(1, each) - 1) / Math.Max(1, each);
    }

    public void CreateNode()
    {
        if (!m_Node)
        {
            EngineLog.Error("ベースノードが設定されていません > " + GameObject.Name);
            return;
        }
        UpdateNode();
        m_SelectNode = -1;
    }

    public void CreateStaticNode(List<ContentNode> nodes)
    {
        DestroyNode();
        for (int i = 0; i < nodes.Count; i++)
        {
            var at = new ContentGrid(i % m_ViewWidthNum, i / m_ViewWidthNum);
            int row = GetParamIndex(at.x, at.y);
            nodes[i].Initialize(this);
            nodes[i].Setup(row, at.x, at.y, GetParam(row));
            m_NodeUsed[at] = nodes[i];
        }
        UpdateNode();
        m_SelectNode = -1;
    }

    public void DestroyNode()
    {
        foreach (var node in m_NodeEmpty) Remove(node);
        m_NodeEmpty.Clear();
        foreach (var node in m_NodeUsed.Values)
        {
            if (m_NodeStatic) node.Release();
            else Remove(node);
        }
        m_NodeUsed.Clear();

        static void Remove(ContentNode node)
        {
            node.Release();
            Objects.Destroy(node.GameObject);
        }
    }

    /// <summary>Gives the cells in sight their rows, and tells each where it is.</summary>
    public void UpdateNode()
    {
        if (m_NodeStatic)
        {
            if (GetNodeChilds() is var cells && cells.Count != m_NodeUsed.Count)
            {
                Resize(cells.Count);
                CreateStaticNode(cells);
                return;
            }
        }
        else
        {
            FillCells();
        }
        if (scroller is not { } scrolling) return;
        var view = scrolling.ViewArea.OrNull() ?? (RectTransform)scrolling.Transform;
        var sight = view.Rect;
        foreach (var node in m_NodeUsed.Values)
        {
            var rect = node.rectTransform;
            var local = view.ToLocal(rect.Position);
            var center = new Vector2(local.X, local.Y) + (new Vector2(0.5f) - rect.Pivot) * rect.Rect.Size;
            var half = rect.Rect.Size / 2 - new Vector2(EdgeOfSight);
            if (new Rect(center - half, half * 2).Overlaps(sight)) node.OnViewIn(center);
            else node.OnViewOut(center);
            if (node.index == m_SelectNode) node.OnSelectOn();
            else node.OnSelectOff();
        }
    }

    public void ForceUpdate()
    {
        UpdateNode();
        if (scroller is { } view) view.NormalizedPosition = Vector2.Clamp(view.NormalizedPosition, Vector2.Zero, Vector2.One);
    }

    public virtual void Release()
    {
        m_Source?.Release();
        m_Source = null;
        DestroyNode();
    }

    protected override void Awake()
    {
        m_Scroller = m_Scroller.OrNull() ?? this.InParents<ContentScroller>(inactive: true);
        m_NodeStatic = !m_Node;
        if (m_NodeStatic) Initialize(null, Vector2.Zero);
        else m_Node!.GameObject.SetActive(false);
    }

    protected override void Update()
    {
        UpdateNode();
        m_Source?.Update();
    }

    protected override void LateUpdate()
    {
        if (!m_WidthLoop && !m_HeightLoop) return;
        if (DeviceInput.AnyHeld || DeviceInput.Touches.Count > 0)
        {
            (m_MoveRefresh, m_MoveRefreshTime) = (false, 0);
            return;
        }
        if (m_MoveRefresh || scroller is not { } view || view.Velocity.Length() >= Resting) return;
        m_MoveRefreshTime += Clock.Delta;
        if (m_MoveRefreshTime <= MomentAtRest) return;
        m_MoveRefresh = true;
        MoveRefresh();
        view.Stop();
    }

    private void FillCells()
    {
        var first = GetGrid();
        foreach (var (at, node) in m_NodeUsed)
        {
            bool near = at.x >= first.x - 1 && at.x <= first.x + m_NodeWidthNum && at.y >= first.y - 1 && at.y <= first.y + m_NodeHeightNum;
            if (near && node.IsValid && !node.IsReMake) continue;
            Rest(node);
            m_Left.Add(at);
        }
        foreach (var at in m_Left) m_NodeUsed.Remove(at);
        m_Left.Clear();
        int aside = isScrollHorizontal ? 1 : 0, above = isScrollVertical ? 1 : 0;
        for (int y = first.y - above; y < first.y + m_NodeHeightNum + above; y++)
            for (int x = first.x - aside; x < first.x + m_NodeWidthNum + aside; x++) FillCell(new(x, y));
    }

    private void FillCell(ContentGrid at)
    {
        bool inTable = (m_WidthLoop || (at.x >= 0 && at.x < m_ViewWidthNum)) && (m_HeightLoop || (at.y >= 0 && at.y < m_ViewHeightNum));
        if (!inTable || m_NodeUsed.ContainsKey(at)) return;
        int index = GetParamIndex(at.x, at.y);
        if (GetParam(index) is not { } row) return;
        if ((GetNodeEmpty() ?? MakeNode()) is not { } node) return;
        node.Setup(index, at.x, at.y, row);
        node.GameObject.SetActive(true);
        m_NodeUsed[at] = node;
    }

    /// <returns>None when this frame has no more time for it.</returns>
    private ContentNode? MakeNode()
    {
        if (RowBudget.IsSpent || (m_Source is { } source ? source.Instantiate(m_Node!) : Objects.Copy(m_Node!)) is not { } node) return null;
        node.Initialize(this);
        node.Transform.SetParent(Transform, keepWorld: false);
        node.GameObject.SetActive(false);
        return node;
    }

    private void RestNodes()
    {
        foreach (var node in m_NodeUsed.Values) Rest(node);
        m_NodeUsed.Clear();
    }

    private void Rest(ContentNode node)
    {
        node.OnSelectOff();
        node.GameObject.SetActive(false);
        m_NodeEmpty.Enqueue(node);
    }
}
