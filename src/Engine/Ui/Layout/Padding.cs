namespace Engine;

/// <summary>Free room inside the edges of a rectangle.</summary>
[Serializable]
public sealed class Padding
{
    public int Left, Right, Top, Bottom;

    public Padding()
    {
    }

    public Padding(int all) : this(all, all)
    {
    }

    public Padding(int across, int upright)
    {
        Left = across;
        Right = across;
        Top = upright;
        Bottom = upright;
    }

    public Padding(int left, int right, int top, int bottom)
    {
        Left = left;
        Right = right;
        Top = top;
        Bottom = bottom;
    }

    public int Horizontal => Left + Right;
    public int Vertical => Top + Bottom;

    /// <summary>Both sides along an axis: 0 across, 1 upright.</summary>
    public int Along(int axis) => axis == 0 ? Horizontal : Vertical;

    /// <summary>The left or the upper side.</summary>
    public int Before(int axis) => axis == 0 ? Left : Top;
}
