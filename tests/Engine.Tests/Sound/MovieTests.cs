/*
 * Plays film descriptions through MoviePlayer and checks the events and the status they lead to.
 * Events land in Seen by name, except subtitle changes, which land as the text shown. Time comes
 * from Frame at 0.1 seconds each.
 */
namespace Engine.Tests;

public sealed class MovieTests : EngineTest
{
    private readonly TempData data = new();

    public override void Dispose()
    {
        base.Dispose();
        data.Dispose();
    }

    [Fact]
    public void A_film_tells_its_story_and_ends_although_everything_in_it_is_missing()
    {
        // Neither the pictures nor the music exist, yet the two shots must still last 0.7 seconds
        // together.
        data.Write("Movies/opening.film", """
            {"music": "NONE/NONE", "shots": [{"picture": "a", "seconds": 0.35, "caption": "Once"}, {"picture": "b", "seconds": 0.35, "caption": "upon"}]}
            """u8);
        var player = new GameObject("Movie").Add<MoviePlayer>();
        player.Happened += (p, what, _) => Seen.Add(what == MovieEvent.SubtitleChange ? p.Subtitle : what.ToString());

        // Only the file name counts, without folder, ending or case, so this address leads to
        // opening.film.
        Assert.True(player.Open("https://films.example/demo/Opening.mp4", autoStart: false));
        Frame(3);
        Assert.Equal(["MetaDataReady", "ReadyToPlay"], Seen);
        Seen.Clear();
        player.Play();
        Frame(7);
        Assert.Equal(["Started", "FirstFrameReady", "Once", "upon"], Seen);
        Frame();
        Assert.Equal("FinishedPlaying", Seen[^1]);
        Assert.Equal(MovieStatus.Ended, player.Status);
        Frame();
        player.Close();
        Assert.Equal("Closing", Seen[^1]);
        // The four events of playing, the end and the closing; the extra frame after the end must
        // not report it again.
        Assert.Equal(6, Seen.Count);
    }

    [Fact]
    public void Skipping_leads_to_the_end_and_an_unknown_film_does_not_open()
    {
        data.Write("Movies/a.film", """{"shots": [{"picture": "a", "seconds": 60}]}"""u8);
        var player = new GameObject("Movie").Add<MoviePlayer>();
        Assert.False(player.Open("other.mp4", true));
        Assert.True(player.Open("a.mp4", true));
        Frame();
        player.Pause();
        // The player is paused, so only the seek can bring it to the end.
        player.Seek(player.DurationMs);
        Frame();
        Assert.Equal(MovieStatus.Ended, player.Status);
    }
}
