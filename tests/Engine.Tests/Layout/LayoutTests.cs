/*
 * Checks the row, column and grid layouts, the size fitter and the moments at which a layout is
 * computed again. Tests build trees of rectangles with `Box`, change something, run a frame and
 * read the result through `Places`, which measures children from the parent's lower left corner.
 * Layout normally happens during the frame; `UiLayout.RebuildNow` does it at once.
 */
namespace Engine.Tests.Layout;

public class LayoutTests : EngineTest
{
    private readonly RectTransform root;

    public LayoutTests() => root = Box("root", 0, 0);

    [Theory]
    // A flexible child takes what is left; fixed ones keep what they ask for.
    [InlineData(300, false, "0+50 60+180 250+50")]
    // Too narrow: all shrink from what they like towards their least.
    [InlineData(100, false, "0+30 40+20 70+30")]
    // Everybody shares the rest.
    [InlineData(300, true, "0+100 110+80 200+100")]
    public void A_row_shares_its_width(float width, bool expand, string expected)
    {
        root.SizeDelta = new(width, 40);
        var row = root.GameObject.Add<RowLayout>();
        (row.Spacing, row.ExpandWidth) = (10, expand);
        // Each entry holds least, preferred and flexible width, where -1 claims no share. At 300,
        // the two gaps and 130 of preferred widths leave 150: the flexible child takes it all (30
        // + 150 = 180), or with `ExpandWidth` each gets 50. At 100, the gaps leave 80, exactly the
        // sum of the least widths.
        foreach (var (min, preferred, flexible) in new[] { (30f, 50f, -1f), (20, 30, expand ? -1 : 1), (30, 50, -1) })
        {
            var element = Box("child", 0, 0, root).GameObject.Add<LayoutElement>();
            (element.MinWidth, element.PreferredWidth, element.FlexibleWidth) = (min, preferred, flexible);
        }
        Frame();
        Assert.Equal(expected, string.Join(' ', Places(root).Select(r => $"{r.X:0}+{r.Width:0}")));
    }

    [Fact]
    public void A_column_grows_with_its_content_and_moves_what_stands_below_it()
    {
        root.SizeDelta = new(200, 500);
        var page = root.GameObject.Add<ColumnLayout>();
        var list = Box("list", 0, 0, root);
        list.GameObject.Add<ColumnLayout>().Padding = new Padding(0, 0, 5, 5);
        var below = Box("below", 0, 0, root);
        below.GameObject.Add<LayoutElement>().PreferredHeight = 20;
        Row();
        Frame();
        // One row of 40 and a vertical padding of 10 make the list 50 high, and `below` starts
        // right under it.
        Assert.Equal((50, 40), (list.Rect.Height, -Top(below) - 10));

        Row();
        // The inactive row must add nothing: two active rows and the padding give 90.
        Row().SetActive(false);
        Frame();
        Assert.Equal((90, 80), (list.Rect.Height, -Top(below) - 10));
        page.ChildAlign = Align.LowerLeft;
        Frame();
        // Aligned to the bottom, `below` has its lower edge at 0 and its upper edge at 20, which
        // is 480 under the top of the page.
        Assert.Equal(-480, Top(below));

        GameObject Row()
        {
            var row = Box("row", 0, 0, list);
            row.GameObject.Add<LayoutElement>().MinHeight = 40;
            return row.GameObject;
        }

        // `Places` gives the lower edge counted from below. Taking off the page height of 500 and
        // adding the child's own height turns it into the upper edge counted from the top, so
        // lower children give more negative numbers.
        float Top(RectTransform r) => Places(root).ElementAt(r.SiblingIndex).Y - 500 + r.Rect.Height;
    }

    [Theory]
    [InlineData(GridConstraint.Free, 0, "0,0 60,0 0,60 60,60 0,120")]
    [InlineData(GridConstraint.Columns, 3, "0,0 60,0 120,0 0,60 60,60")]
    [InlineData(GridConstraint.Rows, 1, "0,0 60,0 120,0 180,0 240,0")]
    public void A_grid_breaks_its_rows(GridConstraint constraint, int count, string expected)
    {
        root.SizeDelta = new(110, 300); // two cells and the gap between them fit exactly
        var grid = root.GameObject.Add<GridLayout>();
        (grid.CellSize, grid.Spacing, grid.Constraint, grid.ConstraintCount) = (new(50), new(10), constraint, count);
        // Five cells fill unequal rows in the first two cases. A fixed count wins over the width:
        // three columns, or a single row, run past the 110 available.
        for (int i = 0; i < 5; i++) Box("cell", 0, 0, root);
        Frame();
        // Turns the upper edge into a distance from the top, so the first row reads as 0.
        Assert.Equal(expected, string.Join(' ', Places(root).Select(r => $"{r.X:0},{300 - r.YMax:0}")));
    }

    [Theory]
    [InlineData(230, 70)]
    [InlineData(110, 50)] // never narrower than the cells were made for
    public void Columns_share_the_width(float width, float cell)
    {
        root.SizeDelta = new(width, 300);
        var grid = root.GameObject.Add<GridLayout>();
        (grid.CellSize, grid.Spacing) = (new(50), new(10));
        (grid.Constraint, grid.ConstraintCount, grid.Stretched) = (GridConstraint.Columns, 3, true);
        for (int i = 0; i < 4; i++) Box("cell", 0, 0, root);
        Frame();
        // Three columns share the width less two gaps: (230 - 20) / 3 = 70. For 110 that would be
        // 30, so the cells keep their 50 and overflow. The fourth cell opens the second row at 0.
        Assert.Equal([0, cell + 10, 2 * (cell + 10), 0], Places(root).Select(static r => r.X));
        Assert.All(Places(root), r => Assert.Equal(cell, r.Width));
    }

    [Fact]
    public void A_fitted_size_follows_the_content_at_once_when_asked()
    {
        var row = root.GameObject.Add<RowLayout>();
        row.Padding = new Padding(10);
        root.GameObject.Add<SizeFitter>().Horizontal = FitMode.Preferred;
        var element = Box("child", 0, 0, root).GameObject.Add<LayoutElement>();
        element.PreferredWidth = 70;
        // No frame has run yet, so the width of 90 (70 and a padding of 10 on either side) comes
        // from this call alone.
        UiLayout.RebuildNow(root);
        Assert.Equal(90, root.Rect.Width);

        // The child no longer counts, which leaves only the padding of 20 after the next frame.
        element.IgnoreLayout = true;
        Frame();
        Assert.Equal(20, root.Rect.Width);
    }

    [Fact]
    public void Whatever_changes_below_is_laid_out_again_and_nothing_else()
    {
        root.SizeDelta = new(100, 500);
        root.GameObject.Add<ColumnLayout>();
        var texts = new Label[2];
        // The loop variable is a reference into the array, so assigning `text` fills `texts`.
        foreach (ref var text in texts.AsSpan())
        {
            var row = Box("row", 0, 0, root);
            row.GameObject.Add<ColumnLayout>();
            text = Box("text", 0, 0, row).GameObject.Add<Label>();
            (text.Size, text.Text) = (20, "a");
        }
        var picture = Box("picture", 0, 0, root).GameObject.Add<Image>();
        picture.GameObject.Add<LayoutElement>().MinHeight = 40;
        Frame();
        string before = Heights();

        texts[1].Text = "a text of three lines"; // ten letters fit a line
        Frame();
        Assert.NotEqual(before, Heights());
        // The 21 letters need 210, so at a width of 300 the text returns to one line and the
        // heights match the first ones. A change from above must reach the label two levels down.
        root.SizeDelta = new(300, 500); // it fits one line again
        Frame();
        Assert.Equal(before, Heights());

        picture.GameObject.SetActive(false);
        // The text leaves its row and becomes a direct child of the root. Its former row collapses
        // to 0, and the text itself comes last with 24.
        texts[0].Transform.SetParent(root, false);
        Frame();
        Assert.Equal("0 24 24", Heights());

        // The filter runs on the full list from `Places`, because its index must match the child
        // index; inactive children are listed there too.
        string Heights() => string.Join(' ', Places(root).Where((_, i) => root.Child(i).GameObject.Active).Select(r => $"{r.Height:0}"));
    }

    [Fact]
    public void A_copied_tree_is_laid_out_when_it_wakes()
    {
        root.GameObject.SetActive(false);
        root.GameObject.Add<Image>(); // wakes before the layout beside it
        root.GameObject.Add<RowLayout>().ChildAlign = Align.UpperLeft;
        Box("child", 0, 0, root).GameObject.Add<Image>().GameObject.Add<LayoutElement>().MinWidth = 30;
        var copy = Objects.Copy(root);
        // The objects were inactive while they were copied, so the copy has to ask for its layout
        // on waking, although nothing about it changes afterwards.
        copy.GameObject.SetActive(true);
        Frame();
        Assert.Equal(30, ((RectTransform)copy.Child(0)).Rect.Width);
    }

    [Fact]
    public void A_layout_that_never_rests_ends_with_the_frame()
    {
        root.GameObject.Add<RowLayout>();
        var restless = Box("restless", 10, 10, root).GameObject.Add<Restless>();
        Frame();
        // At least two calls show that a change made during layout is taken up again; the upper
        // limit shows that the repetition stops within the frame.
        Assert.InRange(restless.Calls, 2, 20);
    }

    [Fact]
    public void A_list_that_fills_while_its_window_gets_another_size_is_laid_out()
    {
        root.SizeDelta = new(200, 500);
        root.GameObject.Add<ColumnLayout>();
        var head = Box("head", 0, 0, root).GameObject.Add<LayoutElement>();
        head.PreferredHeight = 20;
        var view = Box("view", 0, 0, root);
        view.GameObject.Add<LayoutElement>().FlexibleHeight = 1;
        var content = Box("content", 0, 0, view);
        content.GameObject.Add<ColumnLayout>();
        content.GameObject.Add<SizeFitter>().Vertical = FitMode.Preferred;
        Frame();

        // A taller head resizes the view in the same frame in which the content gets its rows.
        // Both reasons for a new layout must be served: three rows of 40 make 120.
        head.PreferredHeight = 60;
        for (int i = 0; i < 3; i++) Box("row", 0, 0, content).GameObject.Add<LayoutElement>().MinHeight = 40;
        Frame();
        Assert.Equal(120, content.Rect.Height);
    }

    private static RectTransform Box(string name, float width, float height, Transform? parent = null)
    {
        // The type is passed to the constructor so that the object's transform is a
        // `RectTransform` and the cast holds.
        var rect = (RectTransform)new GameObject(name, typeof(RectTransform)).Transform;
        rect.SetParent(parent, false);
        rect.SizeDelta = new(width, height);
        return rect;
    }

    /// <summary>Where the children are, seen from the lower left corner.</summary>
    private static IEnumerable<Rect> Places(RectTransform parent)
    {
        for (int i = 0; i < parent.ChildCount; i++)
        {
            var rect = (RectTransform)parent.Child(i);
            // A rectangle's `Min` is relative to its own pivot. For example, a child 20 wide with
            // a centred pivot at local 0, in a parent 100 wide with a centred pivot, starts at -10
            // + 0 + 50 = 40.
            var corner = rect.Rect.Min + new System.Numerics.Vector2(rect.LocalPosition.X, rect.LocalPosition.Y) - parent.Rect.Min;
            yield return new Rect(corner, rect.Rect.Size);
        }
    }

    /// <summary>Wants another size each time it is placed.</summary>
    private sealed class Restless : LayoutElement
    {
        public int Calls;

        /// <summary>
        /// Gives 11, then 12 and so on. The value differs from the last one each time, so each
        /// placement asks for another.
        /// </summary>
        protected internal override void OnRectChanged() => PreferredWidth = 10 + ++Calls;
    }
}
