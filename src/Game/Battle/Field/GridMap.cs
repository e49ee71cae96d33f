/*
 * Keeps a grid in one flat array where cell (x, y) lies at x + y * w. Size and array change
 * together in resize, and the rotations call it before they refill the map from the old array.
 */
namespace VIDA;

/// <summary>A value for each cell of a map, row by row.</summary>
public class GridMap<T>
{
    private int _w;
    private int _h;
    private T[] _data = [];

    public GridMap()
    {
    }

    public GridMap(int wSize, int hSize) => resize(wSize, hSize);

    public int w => _w;
    public int h => _h;
    public T[] data => _data;

    /// <summary>
    /// The cast to uint turns a negative coordinate into a huge number, so one comparison rejects
    /// both ends.
    /// </summary>
    public bool isValid(int x, int y) => (uint)x < (uint)_w && (uint)y < (uint)_h;

    /// <summary>The value of a cell that is known to be inside.</summary>
    public T get(int x, int y) => _data[x + y * _w];

    public T get(int x, int y, T defaultValue) => isValid(x, y) ? _data[x + y * _w] : defaultValue;

    public void set(int x, int y, T src) => _data[x + y * _w] = src;

    public void set(int idx, T src)
    {
        if ((uint)idx < (uint)_data.Length) _data[idx] = src;
    }

    /// <summary>Takes another size; all values start anew.</summary>
    public void resize(int cx, int cy) => (_w, _h, _data) = (cx, cy, new T[cx * cy]);

    public void fill(T value) => Array.Fill(_data, value);

    /// <summary>
    /// The array is copied, but elements of a reference type are shared by both maps.
    /// </summary>
    public GridMap<T> clone() => new() { _w = _w, _h = _h, _data = [.. _data] };

    /// <summary>
    /// With an old width of 3, the new cell (0, 0) takes old (2, 0) and the new (0, 2) takes old
    /// (0, 0).
    /// </summary>
    public void RotateRight() => Turn((x, y, oldW, _) => (oldW - 1 - y, x));

    public void RotateLeft() => Turn((x, y, _, oldH) => (y, oldH - 1 - x));

    private void Turn(Func<int, int, int, int, (int X, int Y)> from)
    {
        // Captured first because resize overwrites all three fields.
        var (oldW, oldH, old) = (_w, _h, _data);
        resize(oldH, oldW);
        for (int y = 0; y < _h; y++)
        {
            for (int x = 0; x < _w; x++)
            {
                var source = from(x, y, oldW, oldH);
                set(x, y, old[source.X + source.Y * oldW]);
            }
        }
    }
}
