namespace VIDA;

/// <summary>The cells of a map as a graph, built once, on which walked paths are searched.</summary>
public sealed class BattleMapRoot
{
    /// <summary>Added to a step that climbs too high, and to one out of a cell that can't be walked: a path is found anyway.</summary>
    private const int TooHigh = 10000, NotWalkable = 20000;

    private int m_Width;
    private int m_Height;
    private Element[] m_Elements = [];
    private int m_TotalCost;
    private Element? m_Start;
    private Element? m_End;
    private readonly List<Element> m_CalcStack = [];

    public void Initialize(int gridWidth, int gridHeight, Grid[,] gridMap)
    {
        (m_Width, m_Height) = (gridWidth, gridHeight);
        m_Elements = new Element[gridWidth * gridHeight];
        for (int i = 0; i < m_Elements.Length; i++) m_Elements[i] = new Element(gridMap[i % gridWidth, i / gridWidth]);
        foreach (var element in m_Elements)
        {
            int x = element.grid.x, y = element.grid.y;
            Element?[] neighbours = [At(x - 1, y), At(x + 1, y), At(x, y - 1), At(x, y + 1)];
            element.link = Array.ConvertAll([.. neighbours.OfType<Element>()], next => new Link(element, next));
        }
    }

    public void Release()
    {
        m_Elements = [];
        m_Start = m_End = null;
        m_CalcStack.Clear();
    }

    public bool CalcRoot(Unit? unit, int startX, int startY, int endX, int endY, int moveHeight, GridMap<int> walkableField)
    {
        if (m_Elements.Length == 0 || startX == endX && startY == endY) return false;
        Prepare(unit, moveHeight, walkableField);
        m_Start = At(startX, startY);
        m_End = At(endX, endY);
        if (m_Start is null || m_End is null) return false;
        m_Start.cost = 0;
        m_CalcStack.Add(m_Start);
        while (m_CalcStack.Count > 0)
        {
            var element = m_CalcStack[0];
            m_CalcStack.RemoveAt(0);
            if (element == m_End) m_TotalCost = element.cost;
            else if (element.cost < m_TotalCost) Relax(element);
        }
        return m_TotalCost < int.MaxValue;
    }

    /// <summary>The path that the last search found.</summary>
    public Grid[]? GetRoot()
    {
        if (m_Start is null || m_End is null) return null;
        var path = new List<Grid>();
        for (var element = m_End; element is not null; element = element.root) path.Add(element.grid);
        if (path.Count <= 1) return null;
        path.Reverse();
        return path[0] == m_Start.grid ? [.. path] : null;
    }

    private Element? At(int x, int y) => (uint)x < (uint)m_Width && (uint)y < (uint)m_Height ? m_Elements[y * m_Width + x] : null;

    private void Prepare(Unit? unit, int moveHeight, GridMap<int> walkable)
    {
        m_TotalCost = int.MaxValue;
        m_CalcStack.Clear();
        foreach (var element in m_Elements)
        {
            element.root = null;
            element.cost = int.MaxValue;
            bool open = walkable.get(element.grid.x, element.grid.y, -1) >= 0;
            for (int i = 0; i < element.link.Length; i++)
            {
                ref var link = ref element.link[i];
                bool passes = unit is not null && link.is_disable_stopped && unit.MovType != 0 && (link.enter >> (int)unit.MovType & 1) != 0;
                link.calc_cost = passes ? 1 : link.cost;
                if (link.height > moveHeight) link.calc_cost += TooHigh;
                else if (!open) link.calc_cost += NotWalkable;
            }
        }
    }

    private void Relax(Element element)
    {
        foreach (var link in element.link)
        {
            int cost = link.calc_cost + element.cost;
            if (cost >= link.element.cost) continue;
            link.element.root = element;
            link.element.cost = cost;
            m_CalcStack.Remove(link.element);
            m_CalcStack.Add(link.element);
        }
    }

    private sealed class Element(Grid grid)
    {
        public readonly Grid grid = grid;
        public Link[] link = [];
        public int cost;
        public Element? root;

        public override string ToString() => $"pos[{grid.x:D2},{grid.y:D2}] cost[{cost}] links[{link.Length}] root[{root?.grid.x:D2},{root?.grid.y:D2}]";
    }

    private struct Link(Element from, Element to)
    {
        public readonly Element element = to;
        public readonly int cost = to.grid.cost;
        public readonly bool is_disable_stopped = to.grid.IsDisableStopped;
        public readonly int enter = to.grid.enter;
        public readonly int height = to.grid.height - from.grid.height;
        public int calc_cost;

        public readonly override string ToString() =>
            $"pos[{element.grid.x:D2},{element.grid.y:D2}] cost[{cost}] height[{height}] total[{calc_cost}]";
    }
}
