/*
 * Hands flow nodes made-up server answers and checks which pins they fire and what they leave in
 * Player. Answer activates a node and then plays the part of the network by calling OnSuccess
 * itself. The fired pins land in Recorder.Seen, which Pins reads back in order. That record is
 * shared, so the constructor empties it after the master data is loaded, and Dispose resets
 * Network before the base cleans up.
 */
using VIDA.Tests.Data;

namespace VIDA.Tests;

/// <summary>What the town makes of the server's answers, also of short ones.</summary>
public sealed class StatusNodeTests : DataTest
{
    public StatusNodeTests()
    {
        LoadMaster();
        Recorder.Seen.Clear();
    }

    public override void Dispose()
    {
        Network.Reset();
        base.Dispose();
    }

    [Theory]
    [InlineData("", "1000 1011 100")] // no review, and no present that waits
    [InlineData(""","body":{"highlight_status":2,"is_highlight_rewarded":0}""", "1002 1010 100")]
    [InlineData(""","body":{"highlight_status":3,"is_highlight_rewarded":1}""", "1011 100")]
    public void The_gallery_says_how_the_review_stands_before_it_goes_on(string body, string expected)
    {
        // With two dollar signs only {{body}} is a hole. The body brings its own leading comma, so
        // an empty one leaves {"stat":0}.
        Answer(Graphs.Node<FlowNode_ReqGallery>(100, 1000, 1001, 1002, 1010, 1011), 0, $$"""{"stat":0{{body}}}""");
        Assert.Equal(expected, Pins());
    }

    [Fact]
    public void An_empty_answer_takes_the_marks_away_and_opens_the_town()
    {
        (Player.HasArenaReward, Player.HasGuildReward, Player.ValidFriendPresent, Player.GuildLeagueRate) = (true, true, true, 1200);
        // The four marks were set beforehand, so the values checked next can come only from the
        // answer.
        Answer(Graphs.Node<FlowNode_HomeApi>(FlowNode_HomeApi.PIN_SUCCESS), 100, """{"stat":0}""");
        Assert.Equal((false, false, false, 0), (Player.HasArenaReward, Player.HasGuildReward, Player.ValidFriendPresent, Player.GuildLeagueRate));
        Assert.Equal("20", Pins());
    }

    [Fact]
    public void Who_has_no_record_of_first_purchases_has_made_none()
    {
        Answer(Graphs.Node<FlowNode_ReqFirstChargeState>(10, 11), 0, """{"stat":0}""");
        Assert.Equal((0, "10"), (Player.FirstChargeStatus, Pins()));
    }

    private static void Answer(FlowNode_Network node, int pinID, string answer)
    {
        node.OnActivate(pinID);
        node.OnSuccess(new WWWResult(answer));
    }

    private static string Pins() => string.Join(' ', Recorder.Seen.Select(static seen => seen.Split(':')[0]));
}
