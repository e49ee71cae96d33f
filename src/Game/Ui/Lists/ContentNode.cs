using System.Globalization;

namespace VIDA;

/// <summary>A cell of a grid; shows one row at a time.</summary>
public class ContentNode : Component
{
    private ContentController? m_ContentController;
    private ContentSource.Param? m_Param;
    private ContentGrid m_Grid;
    private Vector2 m_Pos;
    private int m_Index;
    private bool m_ViewIn;

    public RectTransform rectTransform => (RectTransform)Transform;
    public ContentController? contentController => m_ContentController;
    public int index => m_Index;
    public int gridX => m_Grid.x;
    public int gridY => m_Grid.y;
    public float posX => m_Pos.X;
    public float posY => m_Pos.Y;
    public float sizeX => rectTransform.Rect.Width;
    public float sizeY => rectTransform.Rect.Height;
    public bool IsValid => m_Param?.IsValid() == true;
    public bool IsInvalid => !IsValid;
    public bool IsReMake => m_Param?.IsReMake() != false;
    public bool IsLock => m_Param?.IsLock() != false;
    public bool IsViewIn => m_ViewIn;
    public bool IsViewOut => !m_ViewIn;

    public virtual void Initialize(ContentController? controller)
    {
        m_ContentController = controller;
        rectTransform.AnchorMin = rectTransform.AnchorMax = Vector2.UnitY;
        m_ViewIn = false;
    }

    public virtual void Release() => m_ContentController = null;

    public virtual void Copy(ContentNode source)
    {
        m_ContentController = source.m_ContentController;
        m_Index = source.m_Index;
        m_Param = source.m_Param;
        m_Grid = source.m_Grid;
        m_Pos = source.m_Pos;
    }

    public virtual void Setup(int index, Vector2 position, ContentSource.Param? row)
    {
        (m_Index, m_Param, m_ViewIn) = (index, row, false);
        GameObject.Name = "Node_" + index.ToString(CultureInfo.InvariantCulture);
        m_Pos = position;
        rectTransform.AnchoredPosition = PosToLocalPos(position);
        row?.OnSetup(this);
    }

    public virtual void Setup(int index, int x, int y, ContentSource.Param? row)
    {
        SetGrid(x, y);
        Setup(index, m_ContentController.OrNull()?.GetNodePos(x, y) ?? default, row);
    }

    public virtual void SetParam(ContentSource.Param? row) => m_Param = row;
    public ContentSource.Param? GetParam() => m_Param;
    public T? GetParam<T>() where T : ContentSource.Param => m_Param as T;
    public void SetGrid(int x, int y) => m_Grid = new(x, y);
    public void SetPos(Vector2 position) => m_Pos = position;

    public void UpdateLocalPos(Vector2 position)
    {
        m_Pos = position;
        Transform.LocalPosition = new(position, 0);
    }

    public void UpdateAnchoredPos(Vector2 position) => m_Pos = rectTransform.AnchoredPosition = position;

    /// <summary>Where its pivot lies when its upper left corner is there.</summary>
    public Vector2 PosToLocalPos(Vector2 corner) => corner + PivotFromCorner;
    public Vector2 LocalPosToPos(Vector2 position) => position - PivotFromCorner;

    /// <summary>The middle of the cell.</summary>
    public Vector2 GetPivotAnchoredPosition() => GetPivotAnchoredPosition(rectTransform.AnchoredPosition);
    public Vector2 GetPivotAnchoredPosition(Vector2 position) => position + (new Vector2(0.5f) - rectTransform.Pivot) * rectTransform.Rect.Size;
    public Vector2 GetWorldPos() => (m_ContentController.OrNull()?.anchoredPosition ?? default) + m_Pos;

    public virtual void OnViewIn(Vector2 position)
    {
        m_ViewIn = true;
        m_Param?.OnViewIn(this, position);
    }

    public virtual void OnViewOut(Vector2 position)
    {
        m_ViewIn = false;
        m_Param?.OnViewOut(this, position);
    }

    public virtual void OnSelectOn() => m_Param?.OnSelectOn(this);
    public virtual void OnSelectOff() => m_Param?.OnSelectOff(this);
    public virtual void OnClick() => m_Param?.OnClick(this);

    protected override void Update() => m_Param?.Update();
    protected override void LateUpdate() => m_Param?.LateUpdate();

    protected override void OnEnable()
    {
        if (m_Param is null) return;
        if (!m_Param.IsValid())
        {
            m_Param = null;
            return;
        }
        m_Param.Wakeup();
        m_Param.OnEnable(this);
    }

    protected override void OnDisable()
    {
        if (m_Param is null) return;
        m_Param.OnDisable(this);
        if (!m_Param.IsValid()) m_Param = null;
    }

    private Vector2 PivotFromCorner => new(rectTransform.Pivot.X * sizeX, -(1 - rectTransform.Pivot.Y) * sizeY);
}

/// <summary>The view in which a grid lies.</summary>
public class ContentScroller : VIDA_ScrollRect
{
    public ContentController? mContentController => field = field.OrNull() ?? Content.OrNull()?.Get<ContentController>();
}
