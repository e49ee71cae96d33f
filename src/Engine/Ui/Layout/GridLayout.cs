namespace Engine;

public enum GridConstraint
{
    /// <summary>As many columns as fit.</summary>
    Free = 0,
    Columns = 1,
    Rows = 2,
}

/// <summary>Sets children in rows of equal cells.</summary>
public class GridLayout : LayoutGroup
{
    [Stored] private Vector2 cellSize = new(100), spacing;
    [Stored] private GridConstraint constraint;
    [Stored] private int constraintCount = 2;
    [Stored] private bool fillColumns, stretched;

    public Vector2 CellSize
    {
        get => cellSize;
        set => Set(ref cellSize, value);
    }

    public Vector2 Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    public GridConstraint Constraint
    {
        get => constraint;
        set => Set(ref constraint, value);
    }

    public int ConstraintCount
    {
        get => constraintCount;
        set => Set(ref constraintCount, Math.Max(1, value));
    }

    /// <summary>Fills column by column instead of row by row.</summary>
    public bool FillColumns
    {
        get => fillColumns;
        set => Set(ref fillColumns, value);
    }

    /// <summary>Lets a fixed number of columns share the width that their cells leave free.</summary>
    public bool Stretched
    {
        get => stretched;
        set => Set(ref stretched, value);
    }

    public override void MeasureX()
    {
        base.MeasureX();
        int least = constraint switch
        {
            GridConstraint.Columns => constraintCount,
            GridConstraint.Rows => Lines(constraintCount),
            _ => 1,
        };
        int wished = constraint == GridConstraint.Free ? (int)MathF.Ceiling(MathF.Sqrt(Children.Count)) : least;
        Report(0, Length(0, least), Length(0, wished), 0);
    }

    public override void MeasureY()
    {
        int rows = constraint switch
        {
            GridConstraint.Columns => Lines(constraintCount),
            GridConstraint.Rows => constraintCount,
            _ => Lines(Fitting(0)),
        };
        Report(1, Length(1, rows), Length(1, rows), 0);
    }

    // Both axes need both counts, so everything is placed once the height is final.
    public override void PlaceX()
    {
        foreach (var child in Children) Place(child, 0, 0, CellWidth);
    }

    public override void PlaceY()
    {
        int across = constraint switch
        {
            GridConstraint.Columns => constraintCount,
            GridConstraint.Rows => Lines(constraintCount),
            _ => fillColumns ? Lines(Fitting(1)) : Fitting(0),
        };
        int down = constraint == GridConstraint.Rows ? constraintCount : fillColumns ? Fitting(1) : Lines(across);
        int line = fillColumns ? down : across, used = Math.Min(line, Children.Count), lines = Lines(line);
        float width = CellWidth;
        var start = new Vector2(
            StartOffset(0, Length(0, fillColumns ? lines : used, width)), StartOffset(1, Length(1, fillColumns ? used : lines)));
        for (int i = 0; i < Children.Count; i++)
        {
            int column = fillColumns ? i / line : i % line, row = fillColumns ? i % line : i / line;
            Place(Children[i], 0, start.X + (width + spacing.X) * column, width);
            Place(Children[i], 1, start.Y + (cellSize.Y + spacing.Y) * row, cellSize.Y);
        }
    }

    private float CellWidth => stretched && constraint == GridConstraint.Columns
        ? Math.Max(cellSize.X, (Rectangle.Rect.Width - Padding.Along(0) + spacing.X) / constraintCount - spacing.X) : cellSize.X;

    private int Lines(int perLine) => Children.Count == 0 ? 0 : (Children.Count + perLine - 1) / perLine;

    private float Length(int axis, int cells) => Length(axis, cells, cellSize[axis]);

    private float Length(int axis, int cells, float size) => Math.Max(0, cells * (size + spacing[axis]) - spacing[axis]);

    private int Fitting(int axis)
    {
        float pitch = cellSize[axis] + spacing[axis];
        float room = Rectangle.Rect.Size[axis] - Padding.Along(axis);
        return pitch <= 0 ? int.MaxValue / 2 : Math.Max(1, (int)((room + spacing[axis] + 0.001f) / pitch));
    }
}
