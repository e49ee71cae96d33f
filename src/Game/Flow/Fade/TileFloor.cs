namespace VIDA;

/// <summary>
/// Covers the whole screen: with one colour, or with tiles that are laid one diagonal after the other. How far they are is the
/// alpha of the colour, as in any fade.
/// </summary>
public sealed class TileFloor : RawImage
{
    private const int Columns = 8, Rows = 5, Diagonals = Columns + Rows - 1;

    /// <summary>How much of the whole time one tile takes.</summary>
    private const float Share = 0.35f;

    /// <summary>How much of a tile's side its cut corners take.</summary>
    private const float Cut = 0.29f;

    private static readonly Color Joint = Color.FromRgb(0x141A3D), Diamond = Color.FromRgb(0x2B3A7E);
    private static readonly Color[] Glazes = [Color.FromRgb(0x1B2350), Color.FromRgb(0x202A5E)];

    private bool tiled, leaving;

    public bool Tiled
    {
        get => tiled;
        set
        {
            if (tiled == value) return;
            tiled = value;
            MarkDirty();
        }
    }

    /// <summary>Tiles go in the order in which they came.</summary>
    public bool Leaving { set => leaving = value; }

    /// <summary>While rooms change, nobody taps what lies hidden below: the new room would not hear it yet.</summary>
    public override bool HitTest(Vector2 pointer) => HomeWindow.Current is { IsSceneChanging: true };

    public override void BuildMesh(UiMesh mesh)
    {
        if (!tiled)
        {
            base.BuildMesh(mesh);
            return;
        }
        var floor = ((RectTransform)Transform).Rect;
        float progress = Color.A, width = floor.Width / Columns, height = floor.Height / Rows;
        if (progress >= 1) mesh.Quad(floor, default, Joint);
        for (int row = 0; row <= Rows; row++)
        {
            for (int column = 0; column <= Columns; column++)
            {
                float size = Size(row + column, progress);
                if (size <= 0) continue;
                var corner = new Vector2(floor.XMin + column * width, floor.YMax - row * height);
                if (row < Rows && column < Columns)
                {
                    var middle = corner + new Vector2(width, -height) / 2;
                    Octagon(mesh, middle, new Vector2(width, height) / 2 * size, Joint);
                    Octagon(mesh, middle, new Vector2(width / 2 - 2, height / 2 - 2) * size, Glazes[(row + column) % 2]);
                }
                Lozenge(mesh, corner, Cut * Math.Min(width, height) * size, Diamond);
            }
        }
    }

    private float Size(int diagonal, float progress)
    {
        float start = Math.Min(diagonal, Diagonals - 1) / (float)(Diagonals - 1) * (1 - Share);
        if (leaving) start = 1 - Share - start;
        float t = Math.Clamp((progress - start) / Share, 0, 1);
        return t * (2 - t);
    }

    private static void Octagon(UiMesh mesh, Vector2 middle, Vector2 half, Color color)
    {
        float cut = Cut * 2 * Math.Min(half.X, half.Y);
        Fan(mesh, middle, color,
            new(half.X - cut, half.Y), new(half.X, half.Y - cut), new(half.X, cut - half.Y), new(half.X - cut, -half.Y),
            new(cut - half.X, -half.Y), new(-half.X, cut - half.Y), new(-half.X, half.Y - cut), new(cut - half.X, half.Y));
    }

    private static void Lozenge(UiMesh mesh, Vector2 middle, float half, Color color) =>
        Fan(mesh, middle, color, new(0, half), new(half, 0), new(0, -half), new(-half, 0));

    private static void Fan(UiMesh mesh, Vector2 middle, Color color, params ReadOnlySpan<Vector2> corners)
    {
        int first = mesh.Count;
        foreach (var corner in corners) mesh.Add(middle + corner, color);
        for (int i = 2; i < corners.Length; i++) mesh.Triangle(first, first + i - 1, first + i);
    }
}
