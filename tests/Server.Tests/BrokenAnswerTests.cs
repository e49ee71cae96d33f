using static VIDA.Network;

namespace Server.Tests;

/// <summary>An answer that arrives whole, but that whoever asked can't apply.</summary>
public class BrokenAnswerTests : ClientTest
{
    private static Exception Broken => new InvalidOperationException("can't be applied");

    [Fact]
    public void A_node_that_fails_ends_and_the_next_request_is_answered()
    {
        SignIn();
        (RequestResult, Mode) = (RequestResults.Success, EConnectMode.Online);
        var holder = new GameObject("node");
        var node = holder.Add<Request>();
        Frame();
        node.OnActivate(0);

        Until(() => RequestResult != RequestResults.Success);

        Assert.False(node.Enabled);
        Assert.Contains("\"stat\":0", Ask("test/gift"));
    }

    [Fact]
    public void So_does_a_callback_of_no_node()
    {
        SignIn();
        int answers = 0;
        RequestAPI(new Plain("test/words", "") { callback = _ => throw (answers++, Broken).Broken });

        Until(() => answers > 0);

        Assert.Contains("\"stat\":0", Ask("test/gift"));
        Assert.Equal(1, answers);
    }

    [Theory]
    [InlineData(typeof(Needy), false)]
    [InlineData(typeof(Content), true)]
    public void An_answer_without_a_body_is_good_only_for_whom_needs_none(Type kind, bool isGood)
    {
        SignIn();
        (RequestResult, Mode) = (RequestResults.Success, EConnectMode.Online);
        var node = (FlowNode)new GameObject("node").Add(kind);
        Frame();
        node.OnActivate(0);

        Until(() => !node.Enabled);

        Assert.Equal(isGood, RequestResult == RequestResults.Success);
    }

    [Theory]
    [InlineData("test/words", true, null)]
    [InlineData("tut/update", false, null)]
    [InlineData("test/error", false, EErrCode.GachaCostShort)]
    public void A_screen_without_a_node_takes_an_answer_by_the_same_rules(string path, bool isTaken, EErrCode? refusal)
    {
        SignIn();
        (RequestResult, Mode) = (RequestResults.Success, EConnectMode.Online);
        var (taken, answered, refused) = (false, false, (EErrCode?)null);
        RequestAPI(new Plain(path, $"\"tut\":1,\"code\":{(int)EErrCode.GachaCostShort}")
        {
            callback = www =>
            {
                taken = Answer.Take<Json_PlayerDataAll>(www, static _ => { }, code => refused = code) is not null;
                answered = true;
            },
        });

        Until(() => answered);

        Assert.Equal((isTaken, refusal), (taken, refused));
        Assert.Equal(isTaken ? RequestResults.Success : refusal is null ? RequestResults.Retry : RequestResults.Back, RequestResult);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_list_of_summons_has_a_way_out_of_its_own(bool hasBody)
    {
        SignIn();
        (RequestResult, Mode) = (RequestResults.Success, EConnectMode.Online);
        var screen = new GameObject("kiln");
        var (node, room) = (screen.Add<Summons>(), screen.Add<Room>());
        node.HasBody = hasBody;
        node.OutputLinks = [new() { SrcPinID = 2, Dest = room }];
        Frame();
        node.OnActivate(0);

        Until(() => !node.Enabled);

        Assert.Equal((true, RequestResults.Success, false), (room.IsOpen, RequestResult, IsConnecting));
    }

    private sealed class Summons : FlowNode_ReqGachaList
    {
        public bool HasBody;

        protected override WebAPI Ask() => HasBody ? new RequestAPI("test/words", ResponseCallback, null) : new ReqTutUpdate(1, ResponseCallback);

        protected override void Take(Json_GachaList body) => throw Broken;
    }

    private sealed class Room : FlowNode
    {
        public bool IsOpen;

        public override void OnActivate(int pinID) => IsOpen = true;
    }

    private sealed class Needy : RequestNode<Json_PlayerDataAll>
    {
        protected override WebAPI Ask() => new ReqTutUpdate(1, ResponseCallback);
    }

    private sealed class Content : RequestNode<object>
    {
        protected override WebAPI Ask() => new ReqTutUpdate(1, ResponseCallback);
    }

    private sealed class Request : RequestNode<Json_PlayerDataAll>
    {
        protected override WebAPI Ask() => new RequestAPI("test/words", ResponseCallback, null);

        protected override void Take(Json_PlayerDataAll body) => throw Broken;
    }
}
