using System.Globalization;

namespace VIDA;

// Which cell lies where, and which row it shows.
public partial class ContentController
{
    private Vector2 Pitch => m_CellSize + m_Spacing;

    public string GetNodeKey(int x, int y) => string.Create(CultureInfo.InvariantCulture, $"{x}:{y}");
    public ContentNode? GetNodeUsed(int x, int y) => m_NodeUsed.GetValueOrDefault(new ContentGrid(x, y));
    public ContentNode? GetNodeEmpty() => m_NodeEmpty.TryDequeue(out var node) ? node : null;
    public int GetNodeCount() => m_NodeEmpty.Count + m_NodeUsed.Count;
    public List<ContentNode> GetNodeAll() => [.. m_NodeEmpty, .. m_NodeUsed.Values];

    /// <summary>The cells that lie here, for a grid without a template.</summary>
    public List<ContentNode> GetNodeChilds()
    {
        List<ContentNode> nodes = [];
        for (int i = 0; i < Transform.ChildCount; i++)
            if (Transform.Child(i) is { GameObject.Active: true } child && child.Get<ContentNode>() is { } node) nodes.Add(node);
        return nodes;
    }

    public ContentSource.Param? GetParam(int index) => m_Source?.GetParam(index);
    public ContentSource.Param? GetParam(int x, int y) => GetParam(GetParamIndex(x, y));

    public int GetParamIndex(int x, int y)
    {
        var at = GetNormalizeGrid(x, y);
        return m_Constraint == Constraint.FixedRowCount ? at.y + at.x * m_ViewHeightNum : at.x + m_ViewWidthNum * at.y;
    }

    /// <summary>The cell of the table that this one repeats.</summary>
    public ContentGrid GetNormalizeGrid(int x, int y)
    {
        return new(Fold(x, m_ViewWidthNum), Fold(y, m_ViewHeightNum));

        static int Fold(int value, int count) => count > 0 ? (value % count + count) % count : 0;
    }

    /// <summary>The first cell in sight.</summary>
    public ContentGrid GetGrid() => GetGrid(anchoredPosition);

    public ContentGrid GetGrid(Vector2 position)
    {
        var cell = new ContentGrid(-(position.X + m_PaddingLeft - m_Spacing.X) / Pitch.X, (position.Y - (m_PaddingTop - m_Spacing.Y)) / Pitch.Y);
        return new(m_WidthLoop ? cell.x : Math.Max(0, cell.x), m_HeightLoop ? cell.y : Math.Max(0, cell.y));
    }

    /// <summary>The cell of a row.</summary>
    public ContentGrid GetGrid(int index)
    {
        int each = Math.Max(1, m_Constraint == Constraint.FixedRowCount ? m_ViewHeightNum : m_ViewWidthNum);
        return m_Constraint == Constraint.FixedRowCount ? new(index / each, index % each) : new(index % each, index / each);
    }

    public Vector2 GetNodePos(int x, int y) => new(m_PaddingLeft + Pitch.X * x, -(m_PaddingTop + Pitch.Y * y));

    /// <summary>Where the content has to lie for a cell to be the first in sight.</summary>
    public Vector2 GetAnchorePosFromGrid(int x, int y) => new(
        x >= 0 && isScrollHorizontal ? -m_PaddingLeft - Pitch.X * x : 0, y >= 0 && isScrollVertical ? m_PaddingTop + Pitch.Y * y : 0);

    public Vector2 GetLastPageAnchorePos()
    {
        var over = Vector2.Max(Own.Rect.Size - PageSize, Vector2.Zero);
        return new(-over.X, over.Y);
    }

    /// <summary>Goes back to the last page if the list has been scrolled further than it now reaches.</summary>
    public void KeepInTable()
    {
        var last = GetLastPageAnchorePos();
        anchoredPosition = new(Math.Max(anchoredPosition.X, last.X), Math.Min(anchoredPosition.Y, last.Y));
        UpdateNode();
    }

    public ContentGrid GetLastPageGrid()
    {
        var at = GetLastPageAnchorePos();
        return new(-(at.X + m_CellSize.X * (at.X < 0 ? -0.5f : 0.5f)) / Pitch.X, (at.Y + m_CellSize.Y * (at.Y < 0 ? -0.5f : 0.5f)) / Pitch.Y);
    }

    /// <summary>Brings a table that repeats back to its beginning, which looks the same.</summary>
    public bool MoveRefresh()
    {
        var (at, page, size) = (anchoredPosition, PageSize, Own.Rect.Size);
        if (m_WidthLoop) at.X = Back(at.X, page.X, size.X, size.X - m_PaddingLeft - m_PaddingRight);
        if (m_HeightLoop) at.Y = Back(at.Y, page.Y, size.Y, size.Y - m_PaddingTop - m_PaddingBottom);
        if (at == anchoredPosition) return false;
        anchoredPosition = at;
        UpdateNode();
        return true;

        static float Back(float position, float page, float size, float period)
        {
            if (period <= 0) return position;
            if (position > page) return position - MathF.Ceiling(position / period) * period;
            return position < -size ? position + MathF.Ceiling((-period - position) / period) * period : position;
        }
    }
}
