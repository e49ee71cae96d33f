/*
 * Checks positions, rotations and parent changes of transforms against values worked out by hand.
 * Results are compared through Near or an angle, since sines and square roots leave small errors
 * in floats.
 */
namespace Engine.Tests;

public sealed class TransformTests : EngineTest
{
    [Fact]
    public void A_move_to_another_parent_keeps_the_place_in_the_world_when_asked()
    {
        var parent = new GameObject("parent").Transform;
        parent.Position = new Vector3(5, 0, 0);
        parent.EulerAngles = new Vector3(0, 90, 0);
        parent.LocalScale = new Vector3(2);
        var child = new GameObject("child").Transform;
        child.Position = new Vector3(1, 2, 3);

        child.SetParent(parent);
        Near(new Vector3(1, 2, 3), child.Position);

        // Letting go with the world place kept makes the local position (1, 2, 3) again. The next
        // call keeps those numbers and reads them in the parent: doubled to (2, 4, 6), turned to
        // (6, 4, -2), moved to (11, 4, -2).
        child.SetParent(null);
        child.SetParent(parent, keepWorld: false);
        Near(parent.ToWorld(new Vector3(1, 2, 3)), child.Position);
        Near(new Vector3(5, 0, -2), parent.ToWorld(Vector3.UnitX)); // left-handed: turning right by 90° takes x to -z
    }

    [Theory]
    [InlineData(10, 20, 30)]
    [InlineData(270, 0, 0)]
    [InlineData(350, 200, 90)]
    public void Euler_angles_survive_the_way_through_a_rotation(float x, float y, float z)
    {
        // Compares rotations and not the angles, because different angles can mean the same
        // rotation, as 270 and -90 do.
        var back = Angles.Euler(Angles.OfRotation(Angles.Euler(x, y, z)));
        Assert.True(Angles.Between(Angles.Euler(x, y, z), back) < 0.1f);
    }

    [Fact]
    public void Looking_along_a_direction_brings_forward_there()
    {
        // Normalised because a rotation keeps lengths: UnitZ can only land on a vector of length
        // one.
        var direction = Vector3.Normalize(new Vector3(1, -2, 3));
        Near(direction, Vector3.Transform(Vector3.UnitZ, Angles.Look(direction)));
    }

    [Fact]
    public void An_object_that_gets_its_first_canvas_part_stays_where_it_is_and_keeps_its_children()
    {
        var (top, child) = (new GameObject(), new GameObject());
        top.Transform.Position = new Vector3(5, 3, 0);
        child.Transform.SetParent(top.Transform, keepWorld: false);
        Near(new Vector3(5, 3, 0), child.Transform.Position);

        top.Add<Image>();
        Near(new Vector3(5, 3, 0), top.Transform.Position);
        // The child's local position is zero, so it follows to (7, 0, 0) only if it still hangs on
        // the transform that top has now.
        top.Transform.LocalPosition = new Vector3(7, 0, 0);
        Near(new Vector3(7, 0, 0), child.Transform.Position);
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"expected {expected}, got {actual}");
}
