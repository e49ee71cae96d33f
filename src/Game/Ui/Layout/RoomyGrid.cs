namespace VIDA;

/// <summary>A grid on which few things stand larger, so that its board isn't half empty.</summary>
public class RoomyGrid : Component
{
    /// <summary>How many still count as few, and how they stand then. Without a number of columns, each has one.</summary>
    public int Few, FewColumns;
    public Vector2 FewCell;
    public float Zoom = 1;

    private (int Columns, Vector2 Cell)? usual;
    private (int Things, bool AreFew) fitted;

    public void Fit()
    {
        if (this.Get<GridLayout>() is not { } grid) return;
        fitted = Things();
        usual ??= (grid.ConstraintCount, grid.CellSize);
        (grid.ConstraintCount, grid.CellSize) = fitted.AreFew ? (FewColumns > 0 ? FewColumns : Math.Max(fitted.Things, 1), FewCell) : usual.Value;
        grid.Stretched = !fitted.AreFew || Zoom == 1; // what is enlarged has less width of its own
        Transform.LocalScale = new(fitted.AreFew ? Zoom : 1);
    }

    protected override void Update()
    {
        if (Things() != fitted) Fit();
    }

    private (int, bool) Things()
    {
        int things = 0;
        for (int i = 0; i < Transform.ChildCount; i++)
            if (Transform.Child(i).GameObject.Active) things++;
        return (things, things <= Few && Transform.Parent is RectTransform view && view.Rect.Height >= FewCell.Y * Zoom);
    }
}

/// <summary>A place in which a picture grows with it, and other parts half as much.</summary>
public class GrowingScene : UiBehaviour
{
    public RectTransform Picture;
    public RectTransform[] Parts = [];

    protected override void Start() => Fit();
    protected override void OnRectChanged() => Fit();

    private void Fit()
    {
        var (room, size) = (((RectTransform)Transform).Rect.Size, Picture.Rect.Size);
        if (size.X <= 0 || size.Y <= 0) return;
        float scale = Math.Max(Math.Max(room.X / size.X, room.Y / size.Y), 1);
        Picture.LocalScale = new(scale);
        foreach (var part in Parts) part.LocalScale = new((1 + scale) / 2);
    }
}
