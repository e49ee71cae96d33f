/*
 * Checks how a `ScrollView` moves its content by drag, inertia, wheel, scrollbar and direct
 * assignment. The constructor puts content 600 high into a view 200 high and pins it to the upper
 * left, so `AnchoredPosition.Y` runs from 0 at the top to 400 at the bottom.
 */
namespace Engine.Tests.Input;

public class ScrollViewTests : InputTest
{
    private readonly ScrollView view;
    private readonly RectTransform content;

    public ScrollViewTests()
    {
        view = Box(Root, "view", 0, 0, 100, 200).GameObject.Add<ScrollView>();
        content = view.Content = (RectTransform)Box(view, "content", 0, 0, 100, 600).Transform;
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (new(0, 1), new(0, 1), new(0, 1));
        // Set after anchors and pivot, because the same position means another place under other
        // anchors.
        content.AnchoredPosition = default;
        Frame();
    }

    [Theory]
    [InlineData(ScrollMovement.Clamped, 0)]
    [InlineData(ScrollMovement.Elastic, -24.2f)]
    [InlineData(ScrollMovement.Free, -50)]
    public void The_edge_holds_gives_way_or_is_none(ScrollMovement movement, float whilePulled)
    {
        view.Movement = movement;
        view.Inertia = false;
        Press(50, 100);
        Move(50, 80); // beyond the threshold: the drag begins here
        // The pull of 50 counts from 80, where the drag began. At the edge, clamped content does
        // not move, elastic content gives way by about half, and free content follows fully.
        Move(50, 30);
        Assert.Equal(whilePulled, content.AnchoredPosition.Y, 0.1f);
        Release();
        Frame(20);
        Assert.Equal(movement == ScrollMovement.Free ? -50 : 0, content.AnchoredPosition.Y, 0.1f);
    }

    [Fact]
    public void Content_moved_by_others_during_a_drag_stays_under_the_finger()
    {
        view.Movement = ScrollMovement.Free;
        int moves = 0;
        view.Moved.Add(_ =>
        {
            moves++;
            if (content.AnchoredPosition.Y > 100) content.AnchoredPosition -= new Vector2(0, 100); // a looping list
        });
        Press(50, 10);
        // The move to 30 only starts the drag; five moves of 30 follow. The content goes 30, 60,
        // 90, then 120, which the listener turns into 20, and ends at 50.
        for (int y = 30; y <= 180; y += 30) Move(50, y);
        Assert.Equal((50, 5), (content.AnchoredPosition.Y, moves));
        Assert.InRange(view.Velocity.Y, 100, 301); // 30 a frame, and no jump of 100 in it
    }

    [Fact]
    public void Let_go_it_glides_to_a_rest()
    {
        Drag(new(50, 10), new(50, 30), new(50, 60), new(50, 90));
        float released = content.AnchoredPosition.Y;
        Frame();
        // The pointer is up, so any further movement comes from inertia.
        Assert.True(content.AnchoredPosition.Y > released);
        Frame(100);
        Assert.Equal(default, view.Velocity);
    }

    [Fact]
    public void Positions_count_from_the_lower_left()
    {
        Assert.Equal(new(0, 1), view.NormalizedPosition);
        view.VerticalPosition = 0.25f;
        // 1 means the top, so 0.25 gives (1 - 0.25) * 400 = 300.
        Assert.Equal(300, content.AnchoredPosition.Y, 0.01f);
        content.SizeDelta = new(100, 150);
        Assert.Equal(1, view.VerticalPosition);
        Frame(20);
        Assert.Equal(0, content.AnchoredPosition.Y, 0.1f); // short content rests at its pivot's side
    }

    [Fact]
    public void Wheel_and_bar_move_it_and_the_bar_follows()
    {
        var track = Box(Root, "track", 200, 0, 10, 200);
        var bar = track.GameObject.Add<Scrollbar>();
        bar.Direction = Direction.BottomToTop;
        bar.HandleRect = (RectTransform)Box(track, "handle", 0, 0, 10, 0).Transform;
        view.VerticalBar = bar;
        Devices.Position = new(50, 50);
        Devices.Wheel = new(0, -2);
        Frame(20);
        Assert.Equal(120, content.AnchoredPosition.Y, 0.1f);
        // The bar's size is the visible share, 200 / 600. Its value runs upwards, so 120 of 400
        // scrolled gives 1 - 0.3 = 0.7.
        Assert.Equal((1 / 3f, 0.7f), (bar.Size, MathF.Round(bar.Value, 3)));

        // A third of the 200 high track is handle, which at 0.7 spans about 93 to 160. The press
        // at 150 therefore takes the handle itself and pulls it to the lower end.
        Drag(new(205, 150), new(205, -50));
        Assert.Equal((400, 0), (content.AnchoredPosition.Y, bar.Value));

        content.SizeDelta = new(100, 100000);
        Frame(20);
        // In proportion the handle would be 200 / 100000 of the track, or 0.4 high; it must stay
        // at 40.
        Assert.Equal(40, bar.Size * 200, 0.1f); // of a very long list the handle can still be caught
    }
}
