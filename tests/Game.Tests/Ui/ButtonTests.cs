/*
 * Drives buttons, toggles and input fields by calling their pointer and selection handlers
 * directly, without a touch module, and compares what their listeners hear. The heard list
 * collects reports from different sources in order, so the asserts check both sequence and number.
 * Time passes only in the long press test, which steps the game loop itself.
 */
namespace VIDA.Tests.Ui;

public sealed class ButtonTests : GameTest
{
    private readonly PointerInfo pointer = new(PointerInfo.Left);
    private readonly List<string> heard = [];

    [Fact]
    public void A_busy_program_and_a_field_in_use_drop_taps()
    {
        var button = new GameObject("button").Add<VIDA_Button>();
        // The mask names the sections that block this button: the tap during Network is dropped,
        // while the one during SceneChange reaches both listeners.
        button.CSMask = CriticalSections.Network;
        button.AddListener(_ => heard.Add("own"));
        button.Clicked.Add(() => heard.Add("engine"));
        CriticalSection.Enter(CriticalSections.Network);
        button.OnPointerClick(pointer);
        CriticalSection.Leave(CriticalSections.Network);
        CriticalSection.Enter(CriticalSections.SceneChange);
        button.OnPointerClick(pointer);
        CriticalSection.Leave(CriticalSections.SceneChange);
        Assert.Equal(["own", "engine"], heard);

        var field = new GameObject("field").Add<VIDA_InputField>();
        // A selected field swallows taps on other buttons until it is deselected, so the count
        // stays at 2.
        field.OnSelect(pointer);
        button.OnPointerClick(pointer);
        field.OnDeselect(pointer);
        Assert.Equal(2, heard.Count);

        // Switching the button off silences Clicked, but a listener added with AddListener still
        // hears the tap.
        button.Interactable = false;
        button.OnPointerClick(pointer);
        Assert.Equal(["own", "engine", "own"], heard);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(34, 5)] // at 0, 0.5, 1, 1.5 and 1.6 seconds
    public void A_held_button_repeats_faster_and_faster(int frames, int expected)
    {
        var button = new GameObject("button").Add<ButtonLongPress>();
        int calls = 0;
        button.onLongPress.Add(() => calls++);
        button.OnPointerDown(pointer);
        // 34 steps of 0.05 make 1.7 seconds, just past the fifth call at 1.6.
        for (int i = 0; i < frames; i++) GameLoop.Step(0.05);
        button.OnPointerUp(pointer);
        button.OnPointerClick(pointer);
        // Another 1.5 seconds after the release must add no call, nor may the click that follows
        // the release.
        for (int i = 0; i < 30; i++) GameLoop.Step(0.05);
        Assert.Equal(expected, calls);
    }

    [Fact]
    public void A_toggle_set_silently_shows_its_objects_and_leaves_its_group_alone()
    {
        var group = new GameObject("group").Add<ToggleGroup>();
        var (on, off) = (new GameObject("on"), new GameObject("off"));
        var toggles = new VIDA_ToggleButtonObject[2];
        // The ref variable writes each new toggle into its array slot.
        foreach (ref var toggle in toggles.AsSpan())
        {
            toggle = new GameObject("toggle").Add<VIDA_ToggleButtonObject>();
            toggle.Group = group;
            toggle.Changed.Add(value => heard.Add($"{value}"));
        }
        (toggles[1].m_EnableIfON, toggles[1].m_EnableIfOFF) = (on, off);
        toggles[0].IsOn = true;
        // SetValueSilent bypasses the group, so both toggles are on at once, yet it still switches
        // the bound objects.
        toggles[1].SetValueSilent(true);
        Assert.Equal((true, true, true, false), (toggles[0].IsOn, toggles[1].IsOn, on.Active, off.Active));
        toggles[1].SetValueSilent(false);
        // SetIsOnSilent does obey the group and turns the first toggle off. That toggle's own
        // changes are the two reports heard; the silent one adds none.
        toggles[1].SetIsOnSilent();
        Assert.Equal((false, true), (toggles[0].IsOn, toggles[1].IsOn));
        Assert.Equal(["True", "False"], heard);
    }

    [Fact]
    public void A_forced_text_is_cut_and_reported()
    {
        var field = new GameObject("field").Add<VIDA_InputField>();
        (field.CharacterLimit, field.ContentType) = (10, FieldContent.Whole);
        field.Changed.Add(heard.Add);
        // The limit of 10 cuts the twelve letters, but the content type does not reject them, and
        // the listener gets the cut text.
        field.ForceSetText("abcdefghijkl");
        Assert.Equal(["abcdefghij"], heard);
    }
}
