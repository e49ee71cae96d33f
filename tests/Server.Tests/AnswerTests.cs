/*
 * Sends requests to a test server and checks three things: the RequestResult and ErrCode left in
 * the static Network state, the global events that tell the player, and whether the sender's
 * callback got an answer. The constructor records the events by name in the order they come. Most
 * tests queue a Plain request with RequestAPI and wait with Until for an answer, an event or a
 * changed result; Ask sends one and returns its answer, often to prove that the connection still
 * works.
 */
using System.Text;
using Microsoft.Data.Sqlite;
using Server.Calls;
using Vrn.App.NetworkHelper;
using Vrn.Network;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>What a request node does with every kind of answer, and what the player sees of it.</summary>
public class AnswerTests : ClientTest
{
    private readonly List<string> events = [];

    public AnswerTests()
    {
        // The listeners are in place before Boot, and many tests compare the whole list, so a boot
        // that raises one of these events would make them fail.
        foreach (string name in Enum.GetNames<FlowNode_Network.PredefinedGlobalEvents>()) GlobalEvent.AddListener(name, _ => events.Add(name));
        Boot();
    }

    [Theory]
    // A feature's own error is the node's business.
    [InlineData("test/error", 4001, RequestResults.Success, EErrCode.GachaCostShort, "")]
    [InlineData("test/error", 201, RequestResults.Success, EErrCode.ChatMaintenance, "")]
    [InlineData("test/error", 300, RequestResults.Success, EErrCode.IllegalParam, "")]
    // These are not.
    [InlineData("test/error", 1, RequestResults.Timeout, EErrCode.Unknown, "ERROR_NETWORK")]
    [InlineData("test/error", 2, RequestResults.VersionMismatch, EErrCode.Version, "VERSION_MISMATCH_NETWORK")]
    [InlineData("test/error", 100, RequestResults.InvalidSession, EErrCode.NoSID, "ERROR_NETWORK")]
    [InlineData("test/error", 200, RequestResults.Maintenance, EErrCode.Maintenance, "MAINTENANCE_NETWORK")]
    [InlineData("test/error", 501, RequestResults.ServerNotifyAndGoToHome, EErrCode.ServerNotifyAndGoToHome, "SERVER_NOTIFY")]
    [InlineData("test/crash", 0, RequestResults.Timeout, EErrCode.Unknown, "ERROR_NETWORK")]
    [InlineData("test/status", 404, RequestResults.Retry, EErrCode.Failed, "")]
    [InlineData("test/status", 503, RequestResults.Retry, EErrCode.Failed, "")]
    [InlineData("no/such/path", 0, RequestResults.Success, EErrCode.API, "")]
    public void Errors_take_their_way(string path, int code, RequestResults result, EErrCode error, string notice)
    {
        // The result is static and may hold an earlier outcome. It has to be Success here, since
        // the wait below takes any other value for the end of the request.
        RequestResult = RequestResults.Success;
        var request = new Plain(path, $"\"code\":{code}");
        RequestAPI(request);

        // An answer handed to the sender and a changed result are the two ways in which a request
        // can end; waiting for only one of them would hang on half the cases.
        Until(() => request.Answer is not null || RequestResult != RequestResults.Success);

        Assert.Equal((result, error), (RequestResult, ErrCode));
        Assert.Equal(notice, string.Join(",", events));
        // The sender hears of the answer in just those cases where the result stays Success.
        Assert.Equal(result == RequestResults.Success, request.Answer is not null);
        Assert.DoesNotContain(Log, static line => line.Contains("secret detail") && line.Contains("NetworkError"));
    }

    /// <summary>
    /// Both answers carry stat 4001. The 500 inside "1500 gold" must not count as a crash, while a
    /// message that reads like a server's status line turns the error into Unknown.
    /// </summary>
    [Theory]
    [InlineData("You need 1500 gold.", EErrCode.GachaCostShort)]
    [InlineData("500 Internal Server Error", EErrCode.Unknown)]
    public void Only_the_line_of_a_crash_counts_as_one(string message, EErrCode expected)
    {
        var answer = new WebResponse(Encoding.UTF8.GetBytes($"{{\"stat\":4001,\"stat_msg\":\"{message}\"}}"), ContentType.ApplicationJson, ContentEncoding.None);
        var met = EErrCode.Success;

        ConnectingResponse(answer, _ => met = ErrCode);

        Assert.Equal((expected, expected == EErrCode.Unknown ? "ERROR_NETWORK" : ""), (ErrCode, string.Join(",", events)));
        // The callback runs only if no event was raised. In the crash case met keeps its Success,
        // so both sides are false.
        Assert.Equal(events.Count == 0, met == expected);
    }

    /// <summary>
    /// French is shown only if the player has chosen it and the text is not empty; otherwise the
    /// English text stands in.
    /// </summary>
    [Theory]
    [InlineData("french", "", "Back at noon.")]
    [InlineData("french", "À midi.", "À midi.")]
    [InlineData("english", "À midi.", "Back at noon.")]
    public void A_closed_server_is_told_in_a_language_that_it_speaks(string language, string french, string expected)
    {
        using var answer = Vrn.DOM.Json.Document.Parse("{\"multi_msg\":{\"en\":\"Back at noon.\"}}");
        MultiMessage = new MultiLanguage_Message(answer) { French = french };
        GameUtility.Config_Language = language;
        // The text has to be kept at this moment, because the message is cleared before the window
        // opens.
        FlowNode_Network.Maintenance();
        (MultiMessage, ErrCode) = (null, EErrCode.Success); // another answer comes before the window
        var window = new GameObject("window").Add<NetworkErrorWindow>();
        window.Message = new GameObject("text").Add<Label>();

        Frame(2);

        Assert.Equal(expected, window.Message.Text);
    }

    /// <summary>
    /// A Plain request gets error 300 handed to its callback with the result Success. A
    /// FlowNode_Network passes it to ResponseCallback, which turns it into Back and disables the
    /// node. The gift afterwards shows that the failed request does not block the next one.
    /// </summary>
    [Fact]
    public void What_the_server_can_never_grant_leads_back()
    {
        var node = new GameObject("node").Add<Asker>();
        Frame();
        node.OnActivate(0);

        Until(() => events.Count > 0);

        Assert.Equal((RequestResults.Back, "BACK_NETWORK", false), (RequestResult, string.Join(",", events), node.Enabled));
        Assert.Contains("\"stat\":0", Ask("test/gift"));
    }

    /// <summary>
    /// Status 503 and a crash would change the result for an ordinary request. With IsPoll set, the
    /// sender gets its answer, the result stays Success and no event is raised.
    /// </summary>
    [Theory]
    [InlineData("test/status", 503)]
    [InlineData("test/crash", 0)]
    [InlineData("test/error", 300)]
    public void A_poll_that_fails_tells_nobody_but_its_sender(string path, int code)
    {
        Ask("test/gift");
        RequestResult = RequestResults.Success;
        var request = new Plain(path, $"\"code\":{code}") { IsPoll = true };
        RequestAPI(request);

        Until(() => request.Answer is not null);

        Assert.Equal((RequestResults.Success, 0), (RequestResult, events.Count));
        Assert.Contains("\"stat\":0", Ask("test/gift"));
    }

    [Fact]
    public void A_closed_server_says_why_and_no_more_when_it_is_open()
    {
        Server.Options.Maintenance = "Back at noon.";
        RequestAPI(new Plain("setlanguage", "\"lang\":\"en\""));

        Until(() => events.Count > 0);

        Assert.Equal(("MAINTENANCE_NETWORK", "Back at noon."), (events[0], MultiMessage?.English));
        Server.Options.Maintenance = null;
        Vrn.App.BootLoader.Reboot();
        // Error 100 raises an event of its own, and by then the text of the closed server must be
        // gone, or it would be shown with an unrelated error.
        RequestAPI(new Plain("test/error", "\"code\":100"));
        Until(() => events.Count > 1);
        Assert.Null(MultiMessage);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_failed_request_goes_out_again_when_the_player_wants_it(bool isDiskFull)
    {
        RequestResult = RequestResults.Success;
        Faults.Hindrance = isDiskFull ? new SqliteException("database or disk is full", 13) : new Refusal(503);
        var request = new Plain("test/hindered", "");
        RequestAPI(request);
        Until(() => RequestResult == RequestResults.Retry);
        Frame(3);
        // While the question is open, the error stands and the critical section stays held.
        Assert.True(IsError && CriticalSection.IsActive);

        // The hindrance must go before the retry, or the request sent again would fail in the same
        // way. The same request object then receives the answer.
        Faults.Hindrance = null;
        FlowNode_Network.RetryEvent(retry: true);
        Until(() => request.Answer is not null);
        Frame(2);

        Assert.False(IsError || IsConnecting || CriticalSection.IsActive);
    }

    [Fact]
    public void An_answer_without_sense_is_asked_for_again_only_when_the_player_wants_it()
    {
        int answers = 0;
        RequestAPI(new Plain("test/gift", "")
        {
            callback = _ =>
        {
            if (++answers == 1) FlowNode_Network.Retry();
            else RemoveAPI();
        }
        });
        Until(() => answers > 0);
        // Ten frames without a second answer show that Retry only asks the player; the request
        // goes out again after RetryEvent.
        Frame(10);
        Assert.Equal((1, EErrCode.Failed), (answers, ErrCode));

        FlowNode_Network.RetryEvent(retry: true);
        Until(() => answers > 1);
        Frame(2);
        Assert.False(IsError || IsConnecting);
    }

    [Theory]
    [InlineData("3000", null, EErrCode.Version, "VERSION_MISMATCH_NETWORK")]
    [InlineData(null, "of yesterday", EErrCode.AssetVersion, "ERROR_NETWORK")]
    public void A_game_older_than_its_server_cannot_play_on(string? server, string? files, EErrCode error, string notice)
    {
        // The first request passes while both versions still agree. Null in the data leaves that
        // side as it is, so each case changes only one of the two.
        Ask("test/gift");
        Server.Options.ClientVersion = server ?? Server.Options.ClientVersion;
        AssetVersion = files ?? AssetVersion;
        RequestAPI(new Plain("test/gift", ""));

        Until(() => events.Count > 0);

        Assert.Equal((error, notice), (ErrCode, events[0]));
    }

    [Fact]
    public void A_silent_server_ends_in_a_question()
    {
        Ask("test/gift");
        int patience = Vrn.Network.WebInternalTask.TimeoutSeconds;
        // The time limit is static, so it is put back in the finally block, where Silence is also
        // set, whether or not the asserts hold.
        Vrn.Network.WebInternalTask.TimeoutSeconds = 1;
        try
        {
            RequestResult = RequestResults.Success;
            var request = new Plain("test/slow", "");
            RequestAPI(request);
            Until(() => request.Answer is not null || RequestResult != RequestResults.Success);
            Assert.Equal((RequestResults.Retry, null), (RequestResult, request.Answer));
        }
        finally
        {
            Vrn.Network.WebInternalTask.TimeoutSeconds = patience;
            Faults.Silence.Set();
        }
    }

    [Fact]
    public void No_secret_gets_into_the_log()
    {
        Ask("playnew", "\"permanent_id\":\"x\"");
        OutcomeOf("test/crash");
        var session = Vrn.Auth.Session.DefaultSession!;
        // An empty log would pass the next check without proving anything.
        Assert.NotEmpty(Log);
        Assert.DoesNotContain(Log, line => line.Contains(session.SecretKey!) || line.Contains(session.AccessToken!));
    }

    [Fact]
    public void An_expired_token_is_renewed_unseen()
    {
        Ask("test/gift");
        // The client still holds a token that the server no longer knows. The call succeeds all
        // the same and no event betrays the renewal.
        Server.ForgetTokens();

        Assert.Contains("\"stat\":0", Ask("test/gift"));
        Assert.Empty(events);
    }

    [Fact]
    public void Coins_and_items_add_up()
    {
        string answer = Ask("test/words");

        Assert.Contains("\"coin\":{\"free\":0,\"paid\":4,\"com\":0}", answer);
        Assert.Contains("\"iname\":\"IT_HERB\",\"num\":2", answer);
    }

    [Fact]
    public void A_failed_call_changes_nothing()
    {
        Ask("test/gift");
        RequestAPI(new Plain("test/error", "\"code\":4001"));
        // One gift less 30 is 70; any change kept from the failed call in between would show in
        // this number.
        string answer = Ask("test/spend", "\"gold\":30");

        Assert.Contains("\"gold\":70", answer);
    }

    private sealed class Asker : FlowNode_Network
    {
        public override void OnActivate(int pinID)
        {
            // Enabled first, so that the false found by the test proves that the failure switched
            // the node off.
            Enabled = true;
            ExecRequest(new Plain("test/error", "\"code\":300") { callback = ResponseCallback });
        }

        public override void OnSuccess(WWWResult www) => throw new InvalidOperationException("This is no success.");
    }
}
