namespace VIDA;

/// <summary>The marked cells of a map, row by row. Few are marked, and the gaps between them are skipped many cells at a time.</summary>
public struct MarkedCells(GridMap<bool> map)
{
    private int index = -1;

    public readonly (int X, int Y) Current => (index % map.w, index / map.w);

    public readonly MarkedCells GetEnumerator() => this;

    public bool MoveNext()
    {
        int gap = map.data.AsSpan(index + 1).IndexOf(true);
        index += gap + 1;
        return gap >= 0;
    }
}
