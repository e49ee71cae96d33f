using Server.Calls;

namespace Server.Tests;

/// <summary>Things that keep for a month: they are warned of by the day, and the first sign-in after their time takes them away and says so.</summary>
public class PerishableTests : ClientTest
{
    [Fact]
    public void What_goes_by_is_warned_of_taken_away_and_told()
    {
        SignIn();
        Calendar.Ahead += TimeSpan.FromDays(10); // the festival begins
        Read(Ask("login"));
        var mail = Read<Json_MailPage>(Ask(new ReqMail(1, false, false, null!))).mails.list.First(static mail => mail.msg == "FESTIVAL");
        string card = mail.gifts[0].iname;
        GrowthAnswer.Apply(new Json_PlayerDataAll { items = Read<FlowNode_ReadMail2.Json_MailRead>(Ask(new ReqMailRead([mail.mid], 0, 1, null!))).items });

        Calendar.Ahead += TimeSpan.FromDays(8);
        Assert.DoesNotContain(Read(Ask("login")).expire_items ?? [], item => item.iname == card);
        Assert.Equal([(0, false), (1, false), (2, true), (3, false)],
            Enumerable.Range(0, 4).Select(days => (days, FlowNode_ExpireItemNotify.EndingIn(days).Exists(item => item.ItemID == card))));

        Calendar.Ahead += TimeSpan.FromDays(3);
        var july = Read(Ask("login"));
        Assert.Equal((card, mail.gifts[0].num), Assert.Single(july.expire_items.Select(static item => (item.iname, item.num))));
        Assert.DoesNotContain(july.items, item => item.iname == card);
        Assert.Empty(Read(Ask("login")).expire_items ?? []);

        // Nobody was told in between: the next notice names both.
        FlowNode_ExpireItemNotify.Deserialize(july.expire_items);
        FlowNode_ExpireItemNotify.Deserialize([new() { iname = "IT_BREAD", num = 2 }]);
        Assert.Equal([card, "IT_BREAD"], FlowNode_ExpireItemNotify.GetExpireItem()!.items.Select(static item => item.iname));
        FlowNode_ExpireItemNotify.ClearPrefs();
        Assert.Null(FlowNode_ExpireItemNotify.GetExpireItem());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(31)]
    [InlineData(365)]
    public void What_ran_out_by_a_clock_that_was_ahead_comes_back(int daysAhead)
    {
        SignIn();
        Calendar.Ahead += TimeSpan.FromDays(10); // the festival begins
        Read(Ask("login"));
        var mail = Letters(dated: false).First(static mail => mail.msg == "FESTIVAL");
        string card = mail.gifts[0].iname;
        Read<FlowNode_ReadMail2.Json_MailRead>(Ask(new ReqMailRead([mail.mid], 0, 1, null!)));
        Calendar.Ahead += TimeSpan.FromDays(10); // and ends today
        Ask("mail/area");
        int things = Read(Ask("login")).items.Single(item => item.iname == card).num;
        long[] letters = [.. Letters(dated: true).Select(static mail => mail.mid)];
        Assert.NotEmpty(letters);

        Calendar.Ahead += TimeSpan.FromDays(daysAhead);
        Assert.DoesNotContain(Read(Ask("login")).items, item => item.iname == card);
        Calendar.Ahead -= TimeSpan.FromDays(daysAhead);

        Assert.Equal(things, Read(Ask("login")).items.Single(item => item.iname == card).num);
        Assert.Subset(Letters(dated: true).Select(static mail => mail.mid).ToHashSet(), letters.ToHashSet());

        // Once its time has really come it is gone, and stays so.
        Calendar.Ahead += TimeSpan.FromDays(40);
        Read(Ask("login"));
        Assert.DoesNotContain(Read(Ask("login")).items, item => item.iname == card);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void Coins_that_became_gems_by_a_clock_that_was_ahead_are_coins_again(int spent)
    {
        SignIn();
        Ask("test/grow"); // 9 coins, for which there are 5 gems
        int gems = Gems();
        Calendar.Ahead += TimeSpan.FromDays(40);
        Assert.Equal((0, gems + 5), (Coins(), Gems()));
        if (spent > 0) Ask("test/poor", $"\"gems\":{spent - 1}");

        Calendar.Ahead -= TimeSpan.FromDays(40);

        Assert.Equal(spent == 0 ? (9, gems) : (3, 0), (Coins(), Gems()));
        Assert.Equal(0, Read<FlowNode_ReqCoinConvert.JSON_ConvertedCoin>(Ask("shop/event/coinconvert")).oldcoin!.coin);
        Calendar.Ahead += TimeSpan.FromDays(40);
        Assert.Equal(0, Coins());

        int Coins() => Read(Ask("login")).items.Single(static item => item.iname == GachaWindow.SummonCoinItem).num;
        int Gems() => Read(Ask("login")).player.coin!.free;
    }

    [Answers("test/poor")]
    internal static void SpendNearlyAll(Call call) => call.Player.Data.Change().coin!.free = (int)call.Number("gems");

    private Json_Mail[] Letters(bool dated) => Read<Json_MailPage>(Ask(new ReqMail(1, dated, false, null!))).mails.list ?? [];

    [Fact]
    public void Whoever_puts_the_clock_back_in_the_festival_can_still_sign_in()
    {
        SignIn();
        foreach (int day in (int[])[10, 11, 12, 13, 14, 10, 11])
        {
            Calendar.Ahead = TimeSpan.FromDays(day);
            Assert.Equal(VIDA.Network.EErrCode.Success, OutcomeOf("login", ""));
        }
    }
}
