/*
 * Draws an arc as a chain of four-cornered pieces, from the smaller angle to the larger. BuildMesh
 * walks in steps and counts in along how much of the picture's width is used; when that is spent,
 * the picture starts again from its left edge. Add puts down the two corners at an angle, and
 * Close joins them to the pair before.
 */
namespace VIDA;

/// <summary>A part of a ring, its picture laid along it.</summary>
public class Donuts : Image
{
    private const float ToRadians = 0.017453292f;

    // Degrees, from the right and against the clock.
    public float MinAngle;
    public float MaxAngle = 90;
    public float RadiusMin = 100;
    public float RadiusMax = 110;

    /// <summary>Degrees from one corner to the next.</summary>
    public float Step = 5;

    /// <summary>How often the picture is repeated.</summary>
    public float Tiling = 1;

    public void SetRange(float angleMin, float angleMax)
    {
        (MinAngle, MaxAngle) = (angleMin, angleMax);
        MarkDirty();
        Rebuild();
    }

    public override bool HitTest(Vector2 pointer) => false;

    public override void BuildMesh(UiMesh mesh)
    {
        // A step of zero would never reach the end, and the loop would not stop.
        if (MathF.Abs(MinAngle - MaxAngle) <= 1 || Step <= float.Epsilon) return;
        var uv = Sprite is { } sprite ? sprite.Uv : default;
        // Without a sprite the width is so large that the picture practically never starts over.
        float width = Sprite?.Rect.Width ?? float.MaxValue;
        float perDegree = Tiling * RadiusMin * ToRadians * 2;
        float angle = Math.Min(MinAngle, MaxAngle), end = Math.Max(MinAngle, MaxAngle), along = 0;
        Add(mesh, angle, uv.XMin, uv, outerFirst: true);
        while (true)
        {
            float next = angle + Step;
            // With the default values a degree takes about 3.49 and a step 17.45, so a picture 100
            // wide is used up at the sixth step.
            along += perDegree * Step;
            bool wraps = along >= width;
            if (wraps)
            {
                // A step that ends just where the picture does would lead nowhere.
                float part = along / width - 1;
                next = part > 0 ? angle + Step * part : next;
                along = 0;
            }
            if (next >= end)
            {
                // Here next may lie past the end, and the negative difference takes the excess
                // back: for an end at 92 and next at 95, three degrees' worth.
                Add(mesh, end, uv.XMin + uv.Width * (along + perDegree * (end - next)) / width, uv, outerFirst: false);
                Close(mesh);
                return;
            }
            float u = wraps ? uv.XMax : uv.XMin + uv.Width * along / width;
            Add(mesh, next, u, uv, outerFirst: false);
            Close(mesh);
            // The same angle is added a second time, because the picture may jump from its right
            // edge to its left here, and one corner can't hold both.
            Add(mesh, next, wraps ? uv.XMin : u, uv, outerFirst: true);
            angle = next;
        }
    }

    private void Add(UiMesh mesh, float degrees, float u, Rect uv, bool outerFirst)
    {
        var (sin, cos) = MathF.SinCos(degrees * ToRadians);
        Color32 color = Color * Tint;
        var outer = new UiVertex(new Vector2(cos, sin) * RadiusMax, color, new(u, uv.YMax));
        var inner = new UiVertex(new Vector2(cos, sin) * RadiusMin, color, new(u, uv.YMin));
        mesh.Add(outerFirst ? outer : inner);
        mesh.Add(outerFirst ? inner : outer);
    }

    // Joins the last four corners.
    private static void Close(UiMesh mesh)
    {
        // Relies on a pair added outer first and then one added inner first, so that the four
        // corners run round the piece without crossing.
        int n = mesh.Count - 2;
        mesh.Triangle(n - 2, n - 1, n);
        mesh.Triangle(n, n + 1, n - 2);
    }
}
