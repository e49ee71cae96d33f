using static VIDA.Network;

namespace Server.Tests;

/// <summary>A node that spends gold, and leaves by 1, or by 7 if there is too little.</summary>
public class RequestNodeTests : ClientTest
{
    private readonly List<int> left = [];
    private readonly Spender node;

    public RequestNodeTests()
    {
        SignIn();
        Ask("test/gift");
        (RequestResult, Mode) = (RequestResults.Success, EConnectMode.Online);
        var screen = new GameObject("screen");
        node = screen.Add<Spender>();
        var exit = screen.Add<Exit>();
        exit.Left = left;
        node.OutputLinks = [.. new[] { 1, 7, node.OnRetryPinIndex, node.OnBackPinIndex }.Select(pin => new FlowNode.Link { Dest = exit, SrcPinID = pin, DestPinID = pin })];
        Frame();
    }

    [Theory]
    [InlineData(30, 1)]
    [InlineData(9_000_000, 7)]
    public void It_leaves_once_and_can_ask_again(int price, int pin)
    {
        node.Price = price;
        node.OnActivate(0);
        node.OnActivate(0); // a second click
        Until(() => left.Count > 0);
        Frame(5);
        Assert.Equal([pin], left);

        (node.Price, left[0]) = (10, 0);
        node.OnActivate(0);
        Until(() => left.Count > 1);
        Assert.Equal(Read(Ask("login")).player.gold, GameManager.Instance.Player.Gold);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)] // nobody has asked for it, so nobody is told
    public void A_refusal_is_told_and_leads_back_without_the_offer_to_try_again(bool isQuiet, int words)
    {
        var (hub, counted) = (GameManager.Instance, 0);
        (hub.mHasLoggedIn, hub.OnRecount) = (true, () => counted++);
        node.Request = new Plain("test/error", "\"code\":2901") { IsQuiet = isQuiet };
        node.OnActivate(0);
        Until(() => left.Count > 0);
        if (!isQuiet) Until(() => counted > 0 && !IsConnecting); // screens show anew what the player has

        Assert.Equal([node.OnBackPinIndex], left);
        Assert.Equal(words, Objects.All<Label>().Count(static label => label.Text == LocalizedText.Get("errorcode.2901_MESSAGE")));
        Assert.Empty(Objects.All<NetworkRetryWindow>());
        Assert.False(IsConnecting || IsError);
    }

    [Fact]
    public void What_the_game_asks_by_itself_goes_out_once_and_leaves_the_buttons_alone()
    {
        var request = new Plain("chat/channel", "") { IsQuiet = true };
        int ticket = TicketID;
        bool blocked = false;
        RequestAPI(request);
        Until(() =>
        {
            blocked |= CriticalSection.IsActive;
            return request.Answer is not null;
        });
        Frame(5);
        Assert.Equal((ticket + 1, false), (TicketID, blocked));
    }

    [Fact]
    public void Without_a_server_it_just_goes_on()
    {
        Mode = EConnectMode.Offline;
        node.OnActivate(0);

        Assert.Equal([1], left);
        Assert.False(IsConnecting);
    }

    [Fact]
    public void What_it_paid_for_arrives_though_its_screen_has_gone()
    {
        node.Price = 30;
        node.OnActivate(0);
        Objects.Destroy(node.GameObject);
        Until(() => !IsConnecting);

        Assert.Equal(Read(Ask("login")).player.gold, GameManager.Instance.Player.Gold);
    }

    [Fact]
    public void A_long_answer_takes_several_frames_and_a_screen_put_away_meanwhile_can_ask_again()
    {
        GameLoop.Enough = TimeSpan.Zero;
        node.Steps = 3;
        node.OnActivate(0);
        Until(() => node.Taken == 1);
        Assert.True(IsConnecting);
        node.GameObject.SetActive(false);
        node.GameObject.SetActive(true);
        Frame(5);
        Assert.Equal((0, 1, false), (left.Count, node.Taken, IsConnecting));

        node.OnActivate(0);
        Until(() => left.Count > 0);
        Assert.Equal(4, node.Taken);
    }

    private sealed class Spend(int gold) : WebAPI("test/spend", ("gold", gold), ("nothing", null));

    private sealed class Spender : RequestNode<Json_PlayerDataAll>
    {
        public int Price, Steps, Taken;
        public WebAPI? Request;

        protected override WebAPI Ask()
        {
            Request?.callback = ResponseCallback;
            return Request ?? new Spend(Price);
        }

        protected override void Take(Json_PlayerDataAll body)
        {
            base.Take(body);
            if (Steps > 0) Rest = Enumerable.Range(0, Steps).Select(_ => ++Taken).GetEnumerator();
        }

        protected override Action On(EErrCode code) => code == EErrCode.GoldOverSell ? Leave(7) : base.On(code);
    }

    private sealed class Exit : FlowNode
    {
        public List<int> Left = [];

        public override void OnActivate(int pinID) => Left.Add(pinID);
    }
}
