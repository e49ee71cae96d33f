/*
 * Works out from anchors, sizes and layout settings how wide the parts of a window come out, and
 * reports what needs more. Run takes the width of each ContentHeight frame and hands its body to
 * Check, which calls itself for each child with the width that child gets. Least, Share and
 * Columns read what a single part asks for.
 */
namespace Content.Checks;

/// <summary>What has a width of its own has room for it: nothing runs out of its window, and no list cuts its last column.</summary>
internal sealed class PartsFitWindows : IContentCheck
{
    private const float Margin = 24; // signs may lap over the edge of their tile

    public void Run(BakedContent content, Report report)
    {
        foreach (var (file, frame) in content.All<ContentHeight>())
        {
            float width = ((RectTransform)frame.Transform).SizeDelta.X;
            if (frame.Body.OrNull() is not { } body) continue;
            // Adding the two widths suits a body anchored to both sides: a frame of 600 and a body
            // of -40 leave 560.
            Check(file, body, width + body.SizeDelta.X, report);
            foreach (var part in Inside(body).Where(part => part.AnchorMin.X == part.AnchorMax.X && UiLayout.Ignored(part) && part.SizeDelta.X > width))
                report.Error(file, part, $"is {part.SizeDelta.X:0} wide in a window of {width:0}");
        }
    }

    private static void Check(string file, Transform part, float width, Report report)
    {
        if (Columns(part) is { } needed && needed > width + 1) report.Error(file, part, $"has columns {needed:0} wide in all, and {width:0} to show them in");

        RectTransform[] inside = [.. Inside(part)];
        var group = part.Get<LayoutGroup>();
        if (group is not null) width -= group.Padding.Left + group.Padding.Right;
        RectTransform[] laid = group is null ? [] : [.. inside.Where(static one => one.GameObject.Active && !UiLayout.Ignored(one))];
        float fixedWidth = laid.Sum(Least), left = width, shares = laid.Sum(Share);
        if (group is RowLayout row)
        {
            // Three parts of at least 130 with gaps of 20 need 430. In a width of 400 that leaves
            // -30, past the margin of 24, and is reported as 430 in a line of 400.
            left -= fixedWidth + row.Spacing * Math.Max(0, laid.Length - 1);
            if (left < -Margin) report.Error(file, group, $"holds {width - left:0} in a line of {width:0}");
        }
        foreach (var one in inside)
        {
            bool isLaid = laid.Contains(one);
            // A part outside the layout follows its anchors; one in a row gets its least width and
            // its share of what is left; one in another group gets the full width.
            float own = !isLaid ? width * (one.AnchorMax.X - one.AnchorMin.X) + one.SizeDelta.X
                : group is RowLayout ? Least(one) + (shares > 0 ? Math.Max(0, left) * Share(one) / shares : 0)
                : width;
            if (isLaid && group is ColumnLayout && Least(one) > width + Margin) report.Error(file, one, $"is {Least(one):0} wide where there is room for {width:0}");
            if (own > 0) Check(file, one, own, report);
        }
    }

    private static IEnumerable<RectTransform> Inside(Transform part) => Enumerable.Range(0, part.ChildCount).Select(part.Child).OfType<RectTransform>();

    private static float Least(RectTransform part) => Math.Max(0, part.Get<LayoutElement>()?.MinWidth ?? 0);

    private static float Share(RectTransform part) => Math.Max(0, part.Get<LayoutElement>()?.FlexibleWidth ?? 0);

    private static float? Columns(Transform rows)
    {
        // The last column has no gap after it: 3 columns of 100 with gaps of 10 need 320, not 330.
        if (rows.Get<GridLayout>() is { Constraint: GridConstraint.Columns } grid)
            return grid.ConstraintCount * (grid.CellSize.X + grid.Spacing.X) - grid.Spacing.X;
        if (rows.Get<ContentController>() is { m_ConstraintCount: var columns } cells) return columns * (cells.m_CellSize.X + cells.m_Spacing.X) - cells.m_Spacing.X;
        return null;
    }
}
