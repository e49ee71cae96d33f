namespace Server.Tests;

/// <summary>What home tells of: posters, letters, and presents that come only once.</summary>
public class NewsTests : ClientTest
{
    private static PlayerData Player => GameManager.Instance.Player;

    [Fact]
    public void Each_poster_greets_the_player_once()
    {
        SignIn();
        var master = GameManager.Instance.MasterParam;
        Assert.Null(LoginInfoWindow.Choose(master.GetActiveLoginInfos())); // a new player has the guide instead
        Player.GainExp(100_000);

        List<string> seen = [];
        while (LoginInfoWindow.HasNew && seen.Count < 9) seen.Add(LoginInfoWindow.Choose(master.GetActiveLoginInfos())!.iname);

        Assert.Equal(["LI_STORM", "LI_STREET", "LI_ERRANDS", "LI_BARGAINS"], seen);
    }

    [Fact]
    public void A_letter_marks_the_letterbox_until_it_is_done_with()
    {
        SignIn();
        Assert.True(Waits());

        foreach (var letter in Player.MailPage!.mails) Ask("message/claim", $"\"msg_id\":{letter.mid}");

        Assert.False(Waits());

        bool Waits()
        {
            Run<FlowNode_CheckForUnreadMessages>(FlowNode_CheckForUnreadMessages.INPUT_ACTIVATE);
            return Player.UnreadMessage;
        }
    }

    [Fact]
    public void The_letterbox_without_pages_takes_all_that_is_unread()
    {
        SignIn();
        Run<FlowNode_ReqAllMail>(0);
        int gold = Player.Gold;
        var promised = FlowNode_ReadMail2.GiftDataToRewardData(Player.Mails.Where(static mail => mail.read == 0).SelectMany(static mail => mail.gifts));

        Run<FlowNode_ReadMail>(FlowNode_ReadMail.ReadAll);

        Assert.NotEqual(0, promised.Gold);
        Assert.Equal((gold + promised.Gold, promised.Gold), (Player.Gold, GlobalVars.LastReward.Get()?.Gold));
        Assert.All(Player.Mails.Where(static mail => mail.read == 0), static mail => Assert.True(mail.Contains(GiftTypes.SelectSummonTickets))); // those need a choice
    }

    [Fact]
    public void A_look_back_and_a_rating_are_thanked_for_once()
    {
        SignIn();
        int before = Waiting();

        Assert.Contains("\"is_mail_reward\":1", Ask("gallery/highlight"));
        Assert.DoesNotContain("\"is_mail_reward\":1", Ask("gallery/highlight"));
        Ask("serial/register/greview");

        Assert.Equal(VIDA.Network.EErrCode.CountLimitForPlayer, OutcomeOf("serial/register/greview"));
        Assert.Equal(before + 2, Waiting());

        int Waiting() => Read(Ask("login")).player.mail_count;
    }

    [Fact]
    public void The_street_sends_one_present_a_week_and_rests_on_Sundays()
    {
        SignIn();

        Run<FlowNode_GpsGift>(100);
        Assert.True(Player.UnreadMailPeriod);
        Assert.Equal(VIDA.Network.EErrCode.ReceivedGpsMail, OutcomeOf("mail/area"));

        Calendar.Ahead += TimeSpan.FromDays(11); // from a Wednesday
        Assert.Equal(VIDA.Network.EErrCode.NotGpsMail, OutcomeOf("mail/area"));
        Calendar.Ahead += TimeSpan.FromDays(1);
        Ask("login");
        Assert.Contains("\"areamail_enabled\":1", Ask("home"));
    }

    private void Run<T>(int pin) where T : FlowNode
    {
        VIDA.Network.Mode = VIDA.Network.EConnectMode.Online;
        var node = new GameObject("Graph").Add<T>();
        node.OnActivate(pin);
        Until(() => !node.Enabled);
    }
}
