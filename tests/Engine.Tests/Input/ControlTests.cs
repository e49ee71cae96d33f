/*
 * Drives toggles, sliders and buttons through simulated pointer input and checks their values,
 * events and tints. Controls are placed as boxes on the root canvas, so the click coordinates
 * decide which one is hit.
 */
namespace Engine.Tests.Input;

public class ControlTests : InputTest
{
    [Fact]
    public void Of_a_group_one_toggle_is_on()
    {
        var group = Root.GameObject.Add<ToggleGroup>();
        var toggles = Enumerable.Range(0, 3).Select(i => Box(Root, $"t{i}", i * 50, 0, 50, 50).GameObject.Add<Toggle>()).ToArray();
        foreach (var toggle in toggles)
        {
            toggle.Group = group;
            toggle.Changed.Add(on => Seen.Add($"{toggle.GameObject.Name} {on}"));
        }
        // The boxes are 50 wide and start at 0, 50 and 100, so x = 10 hits `t0` and x = 60 hits
        // `t1`. The old toggle reports its `False` before the new one reports `True`.
        Click(10, 10);
        Click(60, 10);
        Click(60, 10); // the last one stays on
        Assert.Equal(["t0 True", "t0 False", "t1 True"], Seen);
        group.AllowNone = true;
        Click(60, 10);
        Assert.Empty(group.ActiveToggles);

        // Out of the group and back in, a toggle can be set unheard.
        toggles[0].IsOn = true;
        // The toggle's own event is set aside along with its group, so neither listeners nor the
        // other toggles react. Rejoining does not switch `t0` off, which leaves two active.
        var (events, silent) = (toggles[2].Changed, new BoundEvent<bool>());
        (toggles[2].Group, toggles[2].Changed) = (null, silent);
        toggles[2].IsOn = true;
        (toggles[2].Group, toggles[2].Changed) = (group, events);
        Assert.Equal([toggles[0], toggles[2]], group.ActiveToggles);
    }

    [Theory]
    [InlineData(150, 0, 5)] // a press on the range moves the handle there
    [InlineData(105, 50, 5)] // the handle is dragged by the point where it was taken
    [InlineData(105, 500, 10)]
    public void A_slider_follows_the_pointer(float press, float drag, float expected)
    {
        var range = Box(Root, "range", 100, 0, 100, 20);
        var slider = range.GameObject.Add<Slider>();
        slider.HandleRect = (RectTransform)Box(range, "handle", 0, 0, 20, 20).Transform;
        slider.HandleRect.Pivot = new(0.5f, 0);
        slider.Max = 10;
        slider.WholeSteps = true;
        // The range covers x 100 to 200 for values 0 to 10. Taken at 105, the handle is held 5
        // beside its pivot, so at 155 it stands at 150, which is 5. At 605 the value stops at 10.
        Drag(new(press, 10), new(press + drag, 10));
        Assert.Equal(expected, slider.Value);
    }

    [Fact]
    public void Bounds_of_a_slider_may_come_in_any_order()
    {
        var slider = Box(Root, "slider", 0, 0, 100, 20).GameObject.Add<Slider>();
        (slider.Min, slider.Max, slider.Value) = (5, 10, 8);
        // Lowering the upper bound pulls the value from 8 to 6, which is then the far end: (6 - 5)
        // / (6 - 5) = 1.
        slider.Max = 6;
        Assert.Equal((6, 1), (slider.Value, slider.Normalized));
    }

    [Fact]
    public void Tints_show_the_state_and_leave_the_colour_alone()
    {
        var image = Box(Root, "button", 0, 0, 50, 50);
        image.Color = Color.Red;
        var button = image.GameObject.Add<Button>();
        button.Interactable = false;
        Frame(3);
        Assert.Equal((Color.Red, button.Colors.Disabled), (image.Color, image.Tint));
        button.Enabled = false;
        // Switching the component off resets the tint at once, without another frame.
        Assert.Equal(Color.White, image.Tint);
    }
}
