using VIDA.Tests.Battle.Figures;

namespace VIDA.Tests.Battle.Orders;

/// <summary>How sticks and drags become cells and candidates.</summary>
public class SteeringTests : FigureTest
{
    private readonly GridMap<int> access = new(4, 4);

    private static Vector2 Middle(int x, int y) => new(x + 0.5f, y + 0.5f);

    [Fact]
    public void A_wall_is_passed_along_its_side()
    {
        access.set(2, 1, -1);
        var steering = new StickSteering(Figure(), access, Middle(1, 1));

        steering.Push(new(1, 0.1f), Middle(1, 1));

        Assert.False(steering.Arrive(Middle(2, 1)));
        Assert.True(steering.Arrive(Middle(2, 2)));
        Assert.Equal((2, 2), (steering.DestX, steering.DestY));
    }

    [Fact]
    public void Nobody_slips_between_two_walls_that_touch()
    {
        access.set(2, 1, -1);
        access.set(1, 2, -1);
        var steering = new StickSteering(Figure(), access, Middle(1, 1));

        steering.Push(new(1, 1), Middle(1, 1));

        Assert.False(steering.Arrive(Middle(2, 2)));
        Assert.Equal((1, 1), (steering.DestX, steering.DestY));
    }

    [Fact]
    public void A_held_drag_goes_on_to_one_candidate_each_half_second()
    {
        var drag = new DragCycle();
        drag.Drag(25, hasCandidates: true);

        List<int> steps = [];
        for (int i = 0; i < 12; i++)
        {
            Frame(); // a tenth of a second
            steps.Add(drag.Update(1));
        }

        Assert.Equal([0, 5, 10], steps.Index().Where(static step => step.Item == 1).Select(static step => step.Index));
        drag.End();
        Assert.Equal(0, drag.Update(1));
    }
}
