using Launch = VIDA.FlowNode_OnUrlSchemeLaunch;

namespace VIDA.Tests;

/// <summary>What goes to services outside, and what comes from them.</summary>
public class PlatformTests : GameTest
{
    private readonly Ledger ledger = new();

    public PlatformTests() => Attribution.Service = ledger;

    public override void Dispose()
    {
        Attribution.Service = new();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    [Theory]
    [InlineData(14, 41, "level_achieved", "player_level_15", "player_level_40")]
    [InlineData(40, 41, "level_achieved")]
    [InlineData(1, 2, "level_achieved", "funnel.tutorial.first_level_up")]
    public void A_new_level_reports_each_threshold_that_it_passed(int before, int now, params string[] events)
    {
        AnalyticsManager.TrackPlayerLevelUp(before, now);

        Assert.Equal(events, ledger.Events);
    }

    [Fact]
    public void A_step_of_the_tutorial_is_reported_once_and_none_after_its_end()
    {
        AnalyticsManager.TrackAnalyticsEvent("download_bg_start");
        AnalyticsManager.TrackAnalyticsEvent("download_bg_start");
        GameManager.Instance.Player.TutorialFlags = 1;
        AnalyticsManager.TrackAnalyticsEvent("movie_intro");

        Assert.Equal(["funnel.tutorial.download_start"], ledger.Events);
    }

    [Fact]
    public void The_service_runs_only_while_the_player_allows_it()
    {
        var reporter = new AnalyticsReporterAppsFlyer();
        reporter.StartupSetup("", false, false);
        reporter.PostLoginSetup("me", false);
        GameUtility.Config_ToggleAllowAFDataCollection.Value = true;
        reporter.RestartSDK();
        GameUtility.Config_ToggleAllowAFDataCollection.Value = false;
        reporter.StopSDK();

        Assert.Equal([false, true, false], ledger.Runs);
    }

    [Fact]
    public void A_second_start_hands_its_link_to_the_game_that_runs()
    {
        string link = Launch.LinkFor("qraccess=1&campaignid=3&serialid=POSTER");
        int calls = 0;
        using (LinkDoor.Open(() => calls++))
        {
            Assert.True(LinkDoor.HandIn("https://elsewhere.example/"));
            Assert.True(LinkDoor.HandIn(link));
            for (var limit = DateTime.UtcNow.AddSeconds(20); calls == 0 && DateTime.UtcNow < limit; Thread.Sleep(5)) Frame();
            Assert.Equal((1, link), (calls, UrlScheme.Instance.ParamString));
        }
        Assert.False(LinkDoor.HandIn(link));
    }

    [Fact]
    public void A_save_has_one_game_and_whoever_starts_another_calls_that_forward()
    {
        int calls = 0;
        string mine = Paths.Persistent;
        using (var first = SaveClaim.Make(""))
        using (LinkDoor.Open(() => calls++))
        {
            Assert.NotNull(first);
            Assert.Null(SaveClaim.Make(""));
            for (var limit = DateTime.UtcNow.AddSeconds(20); calls == 0 && DateTime.UtcNow < limit; Thread.Sleep(5)) Frame();
            Assert.Equal((1, null), (calls, UrlScheme.Instance.ParamString));

            Paths.Persistent = Path.Combine(mine, "friend");
            using var other = SaveClaim.Make("");
            Assert.NotNull(other);
            Paths.Persistent = mine;
        }
        using var next = SaveClaim.Make("");
        Assert.NotNull(next);
    }

    [Fact]
    public void A_link_is_found_in_the_message_that_brings_it()
    {
        string link = Launch.LinkFor("iname=QE_1&type=2&creatorFUID=F9&roomid=7");
        foreach (string message in new[] { link, $"Join me: {link}", $"“Join me: {link}”, she wrote.", $"{link}\nSent from home" }) Assert.Equal(link, Launch.FindLink(message));
        Assert.Null(Launch.FindLink("Join me: https://elsewhere.example/join?param=abc"));
    }

    [Theory]
    [InlineData("roomid=7&iname=QE_1&type=2&creatorFUID=F9", true)]
    [InlineData("iname=QE_1&type=2&creatorFUID=F9&roomid=seven", false)]
    [InlineData("iname=QE_1&type=2&creatorFUID=F9", false)]
    [InlineData("iname=QE_1&iname=QE_2&creatorFUID=F9&roomid=7", false)]
    [InlineData("iname=QE=1&type=2&creatorFUID=F9&roomid=7", false)]
    [InlineData("iname=QE_1&type=3&creatorFUID=F9&roomid=7", false)]
    public void An_invitation_needs_its_four_pairs(string pairs, bool readable) => Assert.Equal(
        readable ? new Launch.LINEParam { iname = "QE_1", roomType = (PhotonRoomData.RoomType)2, creatorFUID = "F9", roomid = 7 } : null,
        Launch.Analyze(Launch.LinkFor(pairs)));

    [Fact]
    public void A_page_keeps_its_links_and_cannot_write_tags_of_its_own()
    {
        var page = WebPage.Read("<head><title>no</title></head><p>a &lt;link=5&gt; <a href=\"page://browser?protocol=https&amp;url=x.test/?a=1&amp;b=2\">b</a></p>");

        Assert.Equal("a ‹link=5> <link=0><color=#2F56C2><b>b</b></color></link>", page.Text);
        Assert.Equal("https://x.test/?a=1&b=2", PageMessage.Parse(Assert.Single(page.Links))!.BrowserAddress);
    }

    [Fact]
    public void A_page_hands_its_ways_on_to_buttons_and_keeps_other_links_in_the_text()
    {
        var page = WebPage.Read("<p>a <a href=\"b\">b</a></p><nav> <a href=\"page://c?d=1&amp;e=2\">C &amp; D</a> <a href=\"f\">Egg</a></nav><p>g</p>");

        Assert.Equal([("C & D", "page://c?d=1&e=2"), ("Egg", "f")], page.Ways);
        Assert.Equal(["b"], page.Links);
        Assert.DoesNotContain("Egg", page.Text);
        Assert.EndsWith("g", page.Text);
    }

    [Fact]
    public void A_reminder_outlives_the_game_that_set_it()
    {
        MyLocalNotification.SetAutoRepeatQuestUlmy("The round is done.", 600);
        MyLocalNotification.SetAdventureQuest("They are back.", TimeManager.ServerTime.AddHours(2), "AD_MEADOW");
        Calendar.Ahead += TimeSpan.FromHours(1);
        zq5.LocalNotification.Resume(); // as the next game does

        Assert.Null(zq5.LocalNotification.TakeDue());
        Calendar.Ahead += TimeSpan.FromHours(2);
        Assert.Equal("They are back.", zq5.LocalNotification.TakeDue()?.message);
        Assert.Null(zq5.LocalNotification.TakeDue());
    }

    [Fact]
    public void Whoever_begins_a_new_crew_is_reminded_of_nothing_that_the_old_one_did()
    {
        MyLocalNotification.SetAdventureQuest("They are back.", TimeManager.ServerTime.AddHours(2), "AD_MEADOW");
        new MyGUID().ResetCache();
        zq5.LocalNotification.Resume();
        Assert.Empty(zq5.LocalNotification.Pending);
    }

    [Theory]
    [InlineData("Samsung SC-02E", "Android OS 4.3.1 / API-18", false)]
    [InlineData("samsung SC-02E", "Android OS 4.4 / API-19", true)]
    [InlineData("samsung SC-02F", "Android OS 4.3 / API-18", true)]
    [InlineData("X64", "Linux", true)]
    public void A_few_old_devices_stay_away_from_the_service_for_feats(string model, string system, bool fit) =>
        Assert.Equal(fit, GameCenterManager.isValidEnvironment(model, system));

    [Fact]
    public void A_picture_turns_clockwise_for_an_upright_screen()
    {
        var wide = new Texture2D(3, 2);
        wide[0, 1] = new(255, 0, 0, 255); // the upper left corner

        var tall = ScreenCapture.LandscapeToPortrait(wide);

        Assert.Equal((2, 3, wide[0, 1]), (tall.Width, tall.Height, tall[1, 2]));
    }

    private sealed class Ledger : Attribution
    {
        public List<string> Events { get; } = [];
        public List<bool> Runs { get; } = [];

        public override void SendEvent(string name, Dictionary<string, string?> facts) => Events.Add(name);

        public override void SetRunning(bool running) => Runs.Add(running);
    }
}
