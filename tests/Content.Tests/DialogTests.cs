/*
 * Opens windows through UIUtility and the Embed classes, and lets a Visitor tap, press the back
 * key and wait. The callbacks write into the answer field, which the asserts then read. The
 * constructor resets the loop, the critical sections and the settings, since these are static and
 * would carry over from one test to the next.
 */
using VIDA;

namespace Content.Tests;

/// <summary>Answers the game's own windows as a player does.</summary>
public sealed class DialogTests : IDisposable
{
    private readonly Visitor visitor;
    private string answer = "";

    public DialogTests()
    {
        GameLoop.Reset();
        Application.IsPlaying = true;
        CriticalSection.ForceReset();
        GameSettings.Reset();
        new GameObject("Events").Add<VIDA_TouchInputModule>();
        visitor = new Visitor();
    }

    public void Dispose() => GameLoop.Reset();

    [Fact]
    public void A_question_takes_a_tap_or_the_back_key_but_neither_while_a_screen_is_at_work()
    {
        Ask("Leave the hill?");
        CriticalSection.Enter(CriticalSections.Default);
        visitor.Tap("Leave");
        visitor.Back();
        // Frames pass before the check, so that an answer that comes late is caught as well.
        visitor.Frames(10);
        Assert.Equal("", answer);

        CriticalSection.Leave(CriticalSections.Default);
        visitor.Tap("Leave");
        // Both the canvas and the window's object must be gone, so that the next question does not
        // meet the first one.
        visitor.Until("The window goes", () => CanvasStack.Top is null && Objects.First<Win_Btn_DecideCancel_FL_C>() is null);
        Assert.Equal("yes", answer);

        Ask("And now?");
        visitor.Back();
        Assert.Equal("no", answer);
    }

    [Fact]
    public void The_end_of_a_question_says_what_its_buttons_do()
    {
        // The bracket at the end is cut from the text and names the buttons: the first calls the
        // yes callback, the second the no callback.
        UIUtility.ConfirmBox("Sell the bell? [Sell|Keep]", _ => answer = "sold", _ => answer = "kept");
        visitor.Rest();
        Assert.True(Visitor.Sees("Sell the bell?"));
        Assert.False(Visitor.Sees("["));
        visitor.Tap("Keep");
        Assert.Equal("kept", answer);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_back_key_does_nothing_while_the_guide_speaks(bool guideFirst)
    {
        // The guide may come before or after the question; neither order may let the back key
        // through.
        if (guideFirst) UlmyHighlightObject.CreateInstance();
        Ask("Leave the hill?");
        UlmyHighlightObject.CreateInstance();
        visitor.Frames(10);
        visitor.Back();
        visitor.Frames(10);
        Assert.Equal("", answer);
        Assert.NotNull(UlmyHighlightObject.Instance());
    }

    [Fact]
    public void Every_kind_of_window_opens_and_closes()
    {
        // The windows pile up, so they are answered from the last to the first and the letters
        // come out backwards.
        UIUtility.SystemMessage("The bell has stopped.", _ => answer += "a");
        UIUtility.SystemMessage("Belgard", "Noon rings four times.", _ => answer += "b");
        UIUtility.ConfirmBoxTitle("Kiln", "Fire it?", _ => answer += "c", null);
        UIUtility.ConfirmBox("Sweep?", "SWEEP", _ => answer += "d", null);
        EmbedSystemMessage.Create("Something came loose.", _ => answer += "e");
        EmbedWindowYesNo.Create("Mend it?", yes => answer += yes ? "f" : "");
        var choice = EmbedSystemMessageEx.Create("Which way?")!;
        choice.AddButton("Up", true, _ => answer += "g");
        for (int i = 0; i < 7; i++)
        {
            // Lets the window on top settle before the tap, which has to reach the next one down.
            visitor.Rest();
            visitor.Tap(i == 0 ? "Up" : "OK");
        }
        visitor.Rest();
        Assert.Equal("gfedcba", answer);
        Assert.Null(CanvasStack.Top);
    }

    private void Ask(string question)
    {
        // Cleared first, or an earlier answer could pass for a new one.
        answer = "";
        UIUtility.ConfirmBox(question, _ => answer = "yes", _ => answer = "no", yesText: "Leave", noText: "Stay");
        visitor.Rest();
    }
}
