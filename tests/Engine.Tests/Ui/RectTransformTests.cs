/*
 * Checks how anchors, pivots and offsets turn into rectangles and positions. The results are read
 * straight after each setter without a frame between, so they must be up to date when the setter
 * returns. Child makes the rectangle under test, and Listener records the widths it is told of.
 */
namespace Engine.Tests.Ui;

public class RectTransformTests : UiTest
{
    private sealed class Listener : UiBehaviour
    {
        [NonSerialized] public readonly List<float> Widths = [];

        protected internal override void OnRectChanged() => Widths.Add(((RectTransform)Transform).Rect.Width);
    }

    private static RectTransform Child(Component parent, Vector2 from, Vector2 to)
    {
        var rect = new GameObject("child").Add<RectTransform>();
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (from, to, new(-20, 10));
        rect.SetParent(parent.Transform, false);
        return rect;
    }

    [Fact]
    public void Stretched_rectangles_follow_inside_the_setter()
    {
        var parent = (RectTransform)Box(Screen(), "parent", 0, 0, 200, 100).Transform;
        var child = Child(parent, new(0, 0.5f), new(1, 0.5f));
        var heard = child.GameObject.Add<Listener>();
        // 200 - 20 = 180 wide and 0 + 10 high, measured from the pivot in the middle.
        Assert.Equal(new Rect(-90, -5, 180, 10), child.Rect);
        Assert.Equal(new Vector3(100, 50, 0), child.Position);

        parent.SizeDelta = new(300, 100);
        Assert.Equal([280f], heard.Widths);
        Assert.Equal(new Vector3(150, 50, 0), child.Position);

        // Size and anchored position stay, but the pivot now refers to the left end of the
        // anchors, so the child moves from 10..290 to 0..280.
        child.Pivot = new(0, 0.5f);
        Assert.Equal(new Vector2(-20, 10), child.SizeDelta);
        Assert.Equal(new Vector3(0, 50, 0), child.Position);
    }

    [Fact]
    public void A_new_parent_keeps_the_anchored_place_or_the_place_in_the_world()
    {
        var screen = Screen();
        var small = Box(screen, "small", 100, 100, 100, 100);
        var large = Box(screen, "large", 300, 300, 400, 400);
        var child = Child(small, new(1, 1), new(1, 1));
        (child.SizeDelta, child.AnchoredPosition) = (new(10), new(-5, -5));
        child.SetParent(large.Transform, false);
        Assert.Equal(new Vector2(-5, -5), child.AnchoredPosition);
        // The corner of "large" is at 700, less 5. Back in "small" with the place kept, 695 - 200
        // = 495.
        Assert.Equal(new Vector3(695, 695, 0), child.Position);
        child.SetParent(small.Transform, true);
        Assert.Equal(new Vector3(695, 695, 0), child.Position);
        Assert.Equal(new Vector2(495, 495), child.AnchoredPosition);
    }

    [Fact]
    public void Offsets_and_insets_place_the_edges()
    {
        var parent = Box(Screen(), "parent", 0, 0, 200, 100);
        var child = Child(parent, Vector2.Zero, Vector2.One);
        (child.OffsetMin, child.OffsetMax) = (new(10, 20), new(-30, -40));
        // 200 - 10 - 30 = 160 and 100 - 20 - 40 = 40.
        Assert.Equal(new Vector2(160, 40), child.Rect.Size);
        Assert.Equal(new Rect(10, 20, 160, 40), RectTransform.BoundsIn(parent.Transform, child));
        // An inset fixes one axis and replaces its stretching: the left edge is at 200 - 5 - 50 =
        // 145, and the next call puts the lower edge at 100 - 5 - 50 = 45.
        child.SetInset(Edge.Right, 5, 50);
        child.SetInset(Edge.Top, 5, 50);
        Assert.Equal(new Rect(145, 45, 50, 50), RectTransform.BoundsIn(parent.Transform, child));
    }
}
