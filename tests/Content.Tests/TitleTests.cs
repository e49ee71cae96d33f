/*
 * Starts at the boot scene and lets a visitor tap through the sample screens by their labels; each
 * step needs the screen that the step before it left open, so their order matters.
 */
namespace Content.Tests;

public sealed class TitleTests
{
    [Fact]
    public void The_title_leads_to_each_sample_screen_and_back()
    {
        Application.IsPlaying = true;
        SceneManager.Load("Boot");
        var visitor = new Visitor();

        visitor.Tap("Kitchen");
        visitor.Tap("Cancel");
        visitor.Tap("Crew");
        visitor.Until("The crew shows", static () => Objects.Find("Picker(Clone)").Exists());
        visitor.Back();
        visitor.Tap("Begin");
        visitor.Until("The meadow opens", static () => SceneManager.ActiveScene == "Hill");
        visitor.Tap("Back");
        visitor.Tap("Leave");
        visitor.Tap("Stay");
        visitor.Until("All screens are closed", static () => Objects.All<Canvas>().Length == 1);
    }
}
