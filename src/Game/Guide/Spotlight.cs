namespace VIDA;

/// <summary>Darkens its rectangle, but for holes in the form of what they light.</summary>
public sealed class Spotlight : Graphic
{
    /// <summary>How much of what a plate draws outside its rectangle is clay.</summary>
    private const float clay = 0.6f;

    private Vector2[][] holes = [];

    /// <param name="outlines">Round convex shapes, in the space of this rectangle.</param>
    public void Light(params Vector2[][] outlines)
    {
        if (outlines.Length == holes.Length && outlines.Zip(holes).All(static pair => pair.First.AsSpan().SequenceEqual(pair.Second))) return;
        holes = outlines;
        MarkDirty();
    }

    /// <summary>Round all of these together, with corners cut as those of the first one's plate.</summary>
    public Vector2[] Around(params RectTransform[] parts)
    {
        var corners = new Vector3[4 * parts.Length];
        for (int i = 0; i < parts.Length; i++) parts[i].WorldCorners(corners.AsSpan(4 * i, 4));
        Vector2[] seen = [.. corners.Select(Local)];
        var (min, max, cut) = (seen.Aggregate(Vector2.Min), seen.Aggregate(Vector2.Max), Vector2.Zero);
        if (parts[0].GameObject.InChildren<Image>()?.Sprite is { Border.IsEmpty: false } plate)
        {
            // Its clay lies outside the rectangle, and beyond it a shadow, which stays dark. The border holds a little more than the corner.
            var scale = Vector2.Abs(seen[2] - seen[0]) / parts[0].Rect.Size * 100 / plate.PixelsPerUnit;
            min -= new Vector2(plate.Outside.Left, plate.Outside.Bottom) * clay * scale;
            max += new Vector2(plate.Outside.Right, plate.Outside.Top) * clay * scale;
            cut = Vector2.Min(plate.Border.Left * 0.75f * scale, (max - min) / 2);
        }
        return
        [
            new(min.X + cut.X, min.Y), new(max.X - cut.X, min.Y), new(max.X, min.Y + cut.Y), new(max.X, max.Y - cut.Y),
            new(max.X - cut.X, max.Y), new(min.X + cut.X, max.Y), new(min.X, max.Y - cut.Y), new(min.X, min.Y + cut.Y),
        ];
    }

    /// <summary>A point of the world, or of the screen, in the space of this rectangle.</summary>
    public Vector2 Local(Vector3 point) => Transform.ToLocal(point).AsVector2();

    // Between the heights of any two corners, all sides are straight: each such band is filled from hole to hole.
    public override void BuildMesh(UiMesh mesh)
    {
        var all = ((RectTransform)Transform).Rect;
        float[] heights =
        [
            .. holes.SelectMany(static hole => hole).Select(static corner => corner.Y).Where(y => y > all.YMin && y < all.YMax)
                .Append(all.YMin).Append(all.YMax).Distinct().Order(),
        ];
        for (int i = 1; i < heights.Length; i++)
        {
            var (low, high) = (heights[i - 1], heights[i]);
            var from = new Vector2(all.XMin); // at the lower and the upper edge of the band
            foreach (var hole in holes.Where(hole => hole.Min(static c => c.Y) <= low && hole.Max(static c => c.Y) >= high).OrderBy(static hole => hole.Min(static c => c.X)))
            {
                var (below, above) = (Across(hole, low), Across(hole, high));
                Fill(new(below.X, above.X));
                from = Vector2.Max(from, new(below.Y, above.Y));
            }
            Fill(new(all.XMax));

            void Fill(Vector2 to)
            {
                to = Vector2.Clamp(to, from, Vector2.Max(from, new(all.XMax)));
                int first = mesh.Count;
                Color32 colour = Color * Tint;
                mesh.Add(new(from.Y, high), colour);
                mesh.Add(new(to.Y, high), colour);
                mesh.Add(new(to.X, low), colour);
                mesh.Add(new(from.X, low), colour);
                mesh.Triangle(first, first + 1, first + 2);
                mesh.Triangle(first + 2, first + 3, first);
            }
        }
    }

    /// <summary>Where a shape begins and ends at a height that it reaches.</summary>
    private static Vector2 Across(Vector2[] hole, float height)
    {
        var (left, right) = (float.MaxValue, float.MinValue);
        for (int i = 0; i < hole.Length; i++)
        {
            var (a, b) = (hole[i], hole[(i + 1) % hole.Length]);
            if (height < Math.Min(a.Y, b.Y) || height > Math.Max(a.Y, b.Y)) continue;
            float x = a.Y == b.Y ? b.X : float.Lerp(a.X, b.X, (height - a.Y) / (b.Y - a.Y)); // of a level side, the next one gives the other end
            (left, right) = (Math.Min(left, x), Math.Max(right, x));
        }
        return new(left, right);
    }
}
