using Server.Calls;
using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes;

namespace Server.Tests;

/// <summary>Mail and presents for coming, as the server keeps them.</summary>
public class PostTests : ClientTest
{
    public PostTests()
    {
        // The tenth of a month, so that there are days to miss.
        Calendar.Now = new(2026, 6, 10, 12, 0, 0);
        SignIn();
    }

    [Fact]
    public void A_mail_pays_once_even_when_it_is_named_twice()
    {
        var (mail, gold) = (Waiting()[0], Player().player.gold);
        Refused(EErrCode.MailReadable, new ReqMailRead([mail.mid, mail.mid], 0, 1, null!));
        Assert.Equal(gold, Player().player.gold);

        var answer = Read<FlowNode_ReadMail2.Json_MailRead>(Ask(new ReqMailRead([mail.mid], 0, 1, null!)));
        Assert.Equal((gold + 2000, 0), (answer.player.gold, answer.player.mail_count)); // the other wants a choice, and was seen
        Refused(EErrCode.MailReadable, new ReqMailRead([mail.mid], 0, 1, null!));
        Refused(EErrCode.NoMail, new ReqMailRead([7], 0, 1, null!));
    }

    /// <summary>Anything may send a parcel, so no request has to read the number itself.</summary>
    [Theory]
    [InlineData(ESerializeCompressMethod.JSON)]
    [InlineData(ESerializeCompressMethod.TYPED_MESSAGE_PACK)]
    [InlineData(ESerializeCompressMethod.TYPED_MESSAGE_PACK_LZ4)]
    public void The_number_on_the_letterbox_is_right_after_every_answer(ESerializeCompressMethod way)
    {
        Ask("login");
        var player = GameManager.Instance.Player;
        int before = player.UnreadMailCount;
        Assert.Equal(Player().player.mail_count, before);
        Assert.Equal(EErrCode.Success, OutcomeOf(new Plain("test/parcel", "") { serializeCompressMethod = way }));
        Assert.Equal((before + 1, true), (player.UnreadMailCount, player.UnreadMailPeriod));
    }

    [Theory]
    [InlineData(14)] // its last day
    [InlineData(180)]
    public void A_parcel_has_a_new_date_once_its_own_comes_and_can_always_be_opened(int days)
    {
        Ask("test/parcel");
        Calendar.Ahead += TimeSpan.FromDays(days); // without another sign-in
        var parcel = Read<Json_MailPage>(Ask(new ReqMail(1, true, false, null!))).mails.list.Single(static mail => mail.gifts is [{ coin: 1 }]);
        Assert.Equal(Calendar.Now.Date, TimeManager.FromUnixTime(parcel.post_at).Date);
        Assert.Equal(EErrCode.Success, OutcomeOf(new ReqMailRead([parcel.mid], 1, 1, null!)));
    }

    /// <summary>Screens open by themselves what only the post can bring.</summary>
    [Fact]
    public void What_has_no_room_stays_in_the_letterbox_until_there_is_some()
    {
        int gems = Player().player.coin.free;
        Ask("test/full");
        Assert.Equal(gems + 1, Open());
        Open();
        Assert.Equal("SEASON_RANK", Waiting()[^1].msg);
        Ask("test/room");
        Open();
        Assert.DoesNotContain(Waiting(), static mail => mail.msg == "SEASON_RANK");

        int Open()
        {
            GameManager.Instance.Deserialize(Player().artifacts);
            (RequestResult, Mode) = (RequestResults.Success, EConnectMode.Online);
            Run<FlowNode_ReqAllMail>(static _ => { }, 0);
            Run<FlowNode_ReadMail>(static node => node.Reward = "SEASON_RANK", FlowNode_ReadMail.ReadReward);
            return Player().player.coin.free;
        }

        void Run<T>(Action<T> prepare, int pin) where T : FlowNode
        {
            var node = new GameObject("Graph").Add<T>();
            prepare(node);
            node.OnActivate(pin);
            Until(() => !node.Enabled);
        }
    }

    /// <summary>All places for gear are taken, and some more comes by post, beside gems.</summary>
    [Answers("test/full")]
    internal static object Fill(Call call)
    {
        string gear = Players.Tables.World.Master.Artifact[0].iname;
        call.Grant(RewardType.Artifact, gear, Players.Tables.World.Master.Fix[0].afcap - call.Player.Artifacts.Count);
        call.Post("SEASON_RANK", dated: false, new Json_Gift { coin = 1 });
        call.Post("SEASON_RANK", dated: false, new Json_Gift { iname = gear, num = 1 });
        return new ReqGvGReward.Response();
    }

    [Answers("test/room")]
    internal static object Clear(Call call)
    {
        foreach (var piece in call.Player.Artifacts.All.Take(9).ToArray()) call.Player.Artifacts.Remove(piece.iid);
        return new ReqGvGReward.Response();
    }

    /// <summary>The party's screen sends whoever has nothing left to read to the letterbox, which must be worth the way.</summary>
    [Theory]
    [InlineData(ESerializeCompressMethod.JSON)]
    [InlineData(ESerializeCompressMethod.TYPED_MESSAGE_PACK)]
    public void Whether_a_parcel_holds_something_to_read_is_known_until_it_is_collected(ESerializeCompressMethod way)
    {
        var player = GameManager.Instance.Player;
        Ask("test/parcel");
        Assert.False(player.MailTeaches);
        Assert.Equal(EErrCode.Success, OutcomeOf(new Plain("test/lesson", "") { serializeCompressMethod = way }));
        Assert.True(player.MailTeaches);
        Ask(new ReqMailRead([Waiting()[^1].mid], 0, 1, null!));
        Assert.False(player.MailTeaches);
    }

    /// <summary>Its answer says nothing of the player.</summary>
    [Answers("test/parcel")]
    internal static object Send(Call call)
    {
        call.Post("FOUND", dated: true, new Json_Gift { coin = 1 });
        return new ReqGvGReward.Response();
    }

    [Answers("test/lesson")]
    internal static object Teach(Call call)
    {
        call.Post("FOUND", dated: false, new Json_Gift { coin = 1 }, new Json_Gift { iname = "IT_POSTCARD", num = 1 });
        return new ReqGvGReward.Response();
    }

    [Fact]
    public void What_has_gone_by_in_an_unopened_letter_is_told_by_name()
    {
        Calendar.Ahead += TimeSpan.FromDays(10); // the festival begins
        Ask("login");
        var letter = Waiting().Single(static mail => mail.msg == "FESTIVAL");
        Calendar.Ahead += TimeSpan.FromDays(11);
        Assert.Equal((letter.gifts[0].iname, letter.gifts[0].num), Assert.Single(Player().expire_items.Select(static item => (item.iname, item.num))));
        Assert.DoesNotContain(Waiting(), static mail => mail.msg == "FESTIVAL");
    }

    [Fact]
    public void A_ticket_becomes_only_what_it_offers()
    {
        long ticket = Waiting()[1].mid;
        Refused(EErrCode.MailReadable, new ReqMailRead([ticket], 0, 1, null!));
        Refused(EErrCode.MailReadable, new ReqMailRead(ticket, 0, 1, "IT_KILN_TICKET", null!));
        var answer = Read<FlowNode_ReadMail2.Json_MailRead>(Ask(new ReqMailRead(ticket, 0, 1, "IT_GOLDTOOTH", null!)));
        Assert.Equal(("IT_GOLDTOOTH", 1), (Assert.Single(answer.items).iname, answer.items[0].num));
    }

    [Fact]
    public void A_letter_is_not_thrown_away_with_its_gift_and_gives_it_once()
    {
        const long withCoins = 2;
        Refused(EErrCode.MailReadable, new ReqInGameMessageDelete(withCoins, null!));
        int coins = Player().player.coin.free;
        Ask(new ReqInGameMessageClaim(withCoins, null!));
        Refused(EErrCode.MailReadable, new ReqInGameMessageClaim(withCoins, null!));
        Ask(new ReqInGameMessageDelete(withCoins, null!));
        Assert.Equal(coins + 300, Player().player.coin.free);
        Assert.Single(Read<Json_MessagePage>(Ask("message")).messages);
    }

    [Fact]
    public void When_the_letters_do_not_come_no_parcels_stand_in_their_place()
    {
        var player = GameManager.Instance.Player;
        player.Deserialize(Read<Json_MailPage>(Ask(new ReqMail(1, false, false, null!))).mails);
        Assert.NotEmpty(player.MailPage!.mails);
        (RequestResult, Mode, GlobalVars.CurrentMailWindowTab) = (RequestResults.Success, EConnectMode.Online, MailWindow.TabType.Message);
        var letters = new GameObject("letters").Add<LostLetters>();
        Frame();
        letters.OnActivate(0);

        Until(() => player.MailPage.mails.Count == 0);
    }

    [Fact]
    public void Only_the_first_visit_of_a_day_brings_presents_and_days_away_are_not_counted()
    {
        var again = Player();
        Assert.Equal((0, 1), (again.notify.bonus, again.notify.logbotables[0].count));

        Calendar.Ahead += TimeSpan.FromDays(3);
        var later = Player();
        Assert.Equal((32, 2), (later.notify.bonus, later.notify.logbotables[0].count));
        Assert.Equal([10, 13], later.notify.logbotables[1].login_days);
        Assert.Equal(Bread(again) + 2, Bread(later));
        Assert.Equal(Bread(later), Bread(Player()));

        static int Bread(Json_PlayerDataAll player) => player.items.Single(static item => item.iname == "IT_BREAD").num;
    }

    [Fact]
    public void Three_missed_days_of_this_month_can_be_made_up()
    {
        string month = Player().notify.logbotables[1].type;
        Refused(EErrCode.MonthlyLoginBonus_OutOfPeriod, Recover("MONTH_13", 1));
        Refused(EErrCode.MonthlyLoginBonus_OutOfPeriod, Recover(month, 0));
        Refused(EErrCode.MonthlyLoginBonus_CanNotRecoverFuture, Recover(month, 11));
        Refused(EErrCode.MonthlyLoginBonus_AlreadyReceived, Recover(month, 10));
        foreach (int day in (int[])[1, 2, 3]) Ask(Recover(month, day));
        Refused(EErrCode.MonthlyLoginBonus_RemainRecoverShort, Recover(month, 4));
        Assert.Equal(3000, Waiting()[2].gifts[0].gold);

        Calendar.Ahead += TimeSpan.FromDays(1);
        Assert.Equal(EErrCode.ReturnForceTitle, OutcomeOf(Recover(month, 11))); // nobody has missed it: it comes with the sign-in
    }

    [Fact]
    public void The_best_of_the_missed_days_are_marked_as_many_as_can_be_made_up()
    {
        var days = LoginBonusTables.Describe(LoginBonusTables.ReadFiles(), Player().notify.logbotables[1].type)!.premium_bonuses;
        Assert.Equal([14, 7, 21], LoginBonusWindowMonthly.BestMissed(days, today: 25, visited: [10, 25], left: 3)); // a doorstep and two tickets
        Assert.Equal([18], LoginBonusWindowMonthly.BestMissed(days, today: 25, visited: [7, 10, 14, 21, 25], left: 1));
    }

    [Fact]
    public void A_card_comes_as_a_card_so_that_the_letterbox_knows_its_name()
    {
        Calendar.Ahead += TimeSpan.FromDays(14);
        Ask(Recover(Player().notify.logbotables.Single(static table => table.type.StartsWith("MONTH_", StringComparison.Ordinal)).type, 23));
        var gift = Assert.Single(Waiting().SelectMany(static mail => mail.gifts), static gift => gift.concept_card is not null);
        Assert.Equal((1, ""), (gift.concept_card.num, gift.iname));
    }

    private static WebAPI Recover(string table, int day) => new Plain("loginbonus/monthly/recover", $"\"iname\":\"{table}\",\"day\":{day}");

    private void Refused(EErrCode why, WebAPI request) => Assert.Contains($"\"stat\":{(int)why},", Ask(request));

    private Json_Mail[] Waiting() => Read<Json_MailPage>(Ask(new ReqMail(1, false, false, null!))).mails.list;

    private Json_PlayerDataAll Player() => Read(Ask("login"));

    private sealed class LostLetters : FlowNode_ReqMail
    {
        protected override WebAPI Ask() => new ReqInGameMessageClaim(7, ResponseCallback);
    }
}
