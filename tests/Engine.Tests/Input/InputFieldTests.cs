/*
 * Covers text editing in `InputField`: typing, caret movement, clipboard, content rules, the
 * visible part and the end of editing. The constructor builds a field with a label whose size
 * makes the visible text predictable. Typed text and keys are queued on the scripted devices and
 * take effect in the next `Frame`, after a click has selected the field.
 */
namespace Engine.Tests.Input;

public class InputFieldTests : InputTest
{
    private readonly InputField field;
    private readonly Label label;

    public InputFieldTests()
    {
        field = Box(Root, "field", 0, 0, 100, 50).GameObject.Add<InputField>();
        label = Box(field, "text", 0, 0, 100, 50).GameObject.Add<Label>(); // letters are half as wide as high: ten a line
        label.Size = 20;
        field.Label = label;
    }

    [Fact]
    public void The_selected_field_takes_what_is_typed()
    {
        // Typed while no field is selected, so it must be gone by the time the click selects one.
        Devices.Type("lost");
        Frame();
        Click(50, 25);
        field.EditEnded.Add(text => Seen.Add(text));
        Devices.Type("ab\u00e9");
        Devices.Type(EditKey.Left);
        Devices.Type(EditKey.Backspace);
        Devices.Type("x");
        Devices.Type(EditKey.Enter);
        Frame();
        Assert.Equal(("ax\u00e9", "ax\u00e9", false), (field.Text, label.Text, field.Focused));
        Assert.Equal(["ax\u00e9"], Seen);

        Frame(5); // or it counts as a double click, which selects all
        Click(50, 25);
        Devices.Type("!");
        Frame();
        Click(500, 500); // a press elsewhere ends it too
        Assert.Equal("ax\u00e9!", Seen[^1]);
    }

    [Fact]
    public void Characters_are_never_cut_in_half_and_selections_go_whole()
    {
        // The emoji takes two chars. Left steps over b, and Backspace must remove both halves,
        // since a single one would leave a broken character.
        field.Text = "a\U0001F600b";
        Click(99, 25);
        Devices.Type(EditKey.Left);
        Devices.Type(EditKey.Backspace);
        Frame();
        Assert.Equal("ab", field.Text);
        Devices.Type(EditKey.Home);
        Devices.Type(EditKey.End, shift: true);
        Devices.Type(EditKey.Cut);
        // Pasting twice shows that the caret ends up behind the pasted text and that the clipboard
        // keeps it.
        Devices.Type(EditKey.Paste);
        Devices.Type(EditKey.Paste);
        Frame();
        Assert.Equal("abab", field.Text);
    }

    /// <summary>
    /// Characters that break a rule are dropped one by one and the rest is kept: a minus counts
    /// only in front, a second point or @ goes. The limit of 8 counts chars, so six digits and an
    /// emoji (6 + 2) fit, while after seven digits the emoji is left out whole.
    /// </summary>
    [Theory]
    [InlineData(FieldContent.Whole, "-1-2a.3", "-123")]
    [InlineData(FieldContent.Decimal, "1.5.2", "1.52")]
    [InlineData(FieldContent.Email, "a b@c@d", "ab@cd")]
    [InlineData(FieldContent.Standard, "123456789", "12345678")]
    [InlineData(FieldContent.Standard, "123456😀", "123456😀")]
    [InlineData(FieldContent.Standard, "1234567😀", "1234567")]
    public void Rules_and_limit_hold_for_typed_and_set_texts(FieldContent content, string typed, string expected)
    {
        field.CharacterLimit = 8;
        field.ContentType = content;
        field.Text = typed;
        Assert.Equal(expected, field.Text);
        field.Text = "";
        Click(50, 25);
        Devices.Type(typed);
        Frame();
        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void The_last_listener_decides_about_a_character()
    {
        // Both listeners run, but a multicast delegate returns only the result of the last, so
        // this `'\0'` has no effect.
        field.Validate += (_, _, _) => '\0';
        field.Validate += (_, _, c) => char.ToUpperInvariant(c);
        field.Text = "abc";
        Assert.Equal("ABC", field.Text);
    }

    [Fact]
    public void The_part_around_the_caret_shows()
    {
        field.Text = "0123456789abcdef";
        Assert.Equal(("0123456789", 10), (label.Text, field.DrawnEnd));
        Click(99, 25);
        Devices.Type(EditKey.End);
        Frame();
        // Sixteen letters with room for ten: with the caret at the end, the label shows those from
        // index 6 on.
        Assert.Equal("6789abcdef", label.Text);
        Devices.Type(EditKey.Home);
        Frame();
        Assert.Equal("0123456789", label.Text);
        field.ContentType = FieldContent.Password;
        Assert.Equal("**********", label.Text);

        field.ContentType = FieldContent.Standard;
        field.MultiLine = true;
        field.Text = "one\ntwo\nthree";
        // The caret was left at the start by Home. The first Down reaches line two, which is
        // already visible; the second reaches line three and moves the view by one line.
        Devices.Type(EditKey.Down);
        Frame();
        Assert.Equal("one\ntwo\n", label.Text); // two lines fit
        Devices.Type(EditKey.Down);
        Frame();
        Assert.Equal("two\nthree", label.Text);
    }

    [Fact]
    public void A_field_that_disappears_ends_its_editing()
    {
        field.EditEnded.Add(text => Seen.Add(text));
        Click(50, 25);
        Devices.Type("a");
        Frame();
        field.GameObject.SetActive(false);
        // No frame runs in between: deactivating the object must raise `EditEnded` and clear the
        // selection immediately.
        Assert.Equal(["a"], Seen);
        Assert.Equal((false, true), (field.Focused, Events.Selected == null));
    }

    [Fact]
    public void Escape_leaves_the_field_and_nothing_else()
    {
        Click(50, 25);
        Devices.Back = true;
        Frame();
        // The field uses up the back key in that frame, so whoever asks `DeviceInput.Back`
        // afterwards gets false.
        Assert.Equal((false, false), (field.Focused, DeviceInput.Back));
    }
}
