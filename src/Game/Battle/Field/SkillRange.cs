namespace VIDA;

/// <summary>Marked cells of a map, a row in each word.</summary>
public struct SkillRange
{
    private const int WidestRow = 32;

    private readonly int w;
    private readonly int h;
    private readonly int[] bit;
    private int count;

    public SkillRange(int _w, int _h)
    {
        if (_w > WidestRow)
        {
            DebugUtility.LogError("横32以上は未対応");
            _w = WidestRow;
        }
        (w, h, bit) = (_w, _h, new int[_h]);
    }

    public void Clear()
    {
        Array.Clear(bit);
        count = 0;
    }

    public void Set(int x, int y)
    {
        if (!IsInside(x, y) || (bit[y] >> x & 1) != 0) return;
        bit[y] |= 1 << x;
        count++;
    }

    public readonly bool Get(int x, int y) => IsInside(x, y) && (bit[y] >> x & 1) != 0;

    public readonly int Count() => count;

    private readonly bool IsInside(int x, int y)
    {
        if ((uint)x < (uint)w && (uint)y < (uint)h) return true;
        DebugUtility.LogError($"failed range over > x={x}, y={y}");
        return false;
    }
}
