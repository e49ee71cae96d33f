namespace Content.Kit;

public static partial class Ui
{
    private const float BarWidth = 12;

    /// <summary>Rows to scroll through; with several columns, cells of one size.</summary>
    public static ScrollView List(EngineObject parent, int columns = 1, Vector2 cell = default, float gap = Gap)
    {
        var back = Image(parent, Color.Clear).Named("List").Grow(1, 1); // drags between the rows move the list too
        var list = back.GameObject.Add<ScrollView>();
        (list.Horizontal, list.Vertical) = (false, true);
        var view = Make<RectTransform>(list, "View").Cover(right: BarWidth + 12);
        view.GameObject.Add<ClipArea>();
        var content = Make<RectTransform>(view, "Content");
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (new(0, 1), Vector2.One, new(0, 1));
        content.GameObject.Add<SizeFitter>().Vertical = FitMode.Preferred;
        var padding = new Padding(2, 2, 8, 12); // outlines, shadows and badges are not cut
        if (columns == 1)
        {
            Column(content, gap, padding);
        }
        else
        {
            var grid = content.GameObject.Add<GridLayout>();
            (grid.Constraint, grid.ConstraintCount, grid.CellSize) = (GridConstraint.Columns, columns, cell);
            (grid.Spacing, grid.Padding) = (new(gap), padding);
        }
        (list.ViewArea, list.Content) = (view, content);
        list.VerticalBar = Bar(list);
        Ground.SetInner(list, content);
        return list;
    }

    /// <summary>A row of a list, with things side by side.</summary>
    public static T Row<T>(EngineObject list, float height = 84) where T : Component
    {
        var row = Plated(Make<Image>(list, "Row"), Plate.Row).Size(height: height).Grow();
        SideBySide(row, 16, new Padding(12, 16, 8, 10));
        return row as T ?? row.GameObject.Add<T>();
    }

    /// <summary>Lines of text above each other, inside a row.</summary>
    public static ColumnLayout Stack(EngineObject parent, float gap = 2)
    {
        var stack = Make<RectTransform>(parent, "Stack").Grow();
        return Column(stack, gap, new Padding(), Align.MiddleLeft);
    }

    private static Scrollbar Bar(ScrollView list)
    {
        var track = Sliced(Make<Image>(list, "Bar"), "bar").Cover(0, 4, 0, 12);
        var rect = (RectTransform)track.Transform;
        (rect.AnchorMin, rect.OffsetMin) = (new(1, 0), new(-BarWidth, 12));
        track.Color = Skin.Mist;
        var bar = track.GameObject.Add<Scrollbar>();
        var handle = Sliced(Image(bar), "bar").Named("Handle");
        handle.Color = Skin.Cobalt with { A = 0.5f };
        Stretch((RectTransform)handle.Transform);
        (bar.Look, bar.Direction, bar.HandleRect) = (ControlLook.None, Direction.BottomToTop, (RectTransform)handle.Transform);
        return bar;
    }
}
