using static VIDA.Network;

namespace Server.Tests;

/// <summary>The ladder of matches, as the server keeps it.</summary>
public class BelfryTests : ClientTest
{
    public BelfryTests()
    {
        Calendar.Now = new(2026, 6, 10, 12, 0, 0);
        SignIn();
    }

    protected override bool IsSeasoned => true;

    [Fact]
    public void Wins_bring_keys_and_enough_of_them_lead_up()
    {
        Assert.True(Fight("win") is { key: 1, floor: 1, rankup: 0, win_bonus: 0 });
        Assert.True(Fight("draw") is { key: 1, floor: 1, wincnt: 1 });
        Assert.True(Fight("win") is { key: 0, floor: 2, rankup: 1, arravied: 1, win_bonus: 1 });
        Assert.True(Fight("cancel") is { key: 0, floor: 2, wincnt: 0 });
        Assert.True(Status() is { floor: 2, key: 0, end_at: > 0 });
    }

    [Fact]
    public void Whoever_falls_has_been_above()
    {
        while (Status().floor < 5) Fight("win");
        Fight("cancel");
        Assert.True(Status() is { floor: 4, top: 5 });
    }

    [Fact]
    public void A_season_is_paid_by_mail_and_the_next_begins_below()
    {
        for (int i = 0; i < 4; i++) Fight("win");
        Assert.Equal(3, Status().floor);
        Calendar.Ahead += TimeSpan.FromDays(30);
        SignIn();
        Assert.True(Status() is { floor: 1, key: 0, is_season_gift: 1 });
        var mails = Enumerable.Range(1, 3).SelectMany(page => Read<Json_MailPage>(Ask(new ReqMail(page, false, false, null!))).mails.list ?? []).DistinctBy(static mail => mail.mid);
        Assert.Single(mails, static mail => mail.msg == "BELFRY_SEASON");
        Ask("vs/towermatch/season");
        Assert.Equal(0, Status().is_season_gift);
    }

    private ReqVersusStatus.Response Status() => Read<ReqVersusStatus.Response>(Ask("vs/status"));

    private Json_BtlComEnd Fight(string result)
    {
        long battle = Read<Json_Battle>(Ask("vs/towermatch/req", $"\"iname\":\"{Status().vstower_id}\",\"deck_id\":1")).btlid;
        return Read<Json_BtlComEnd>(Ask("vs/towermatch/end", $"\"btlid\":{battle},\"btlendparam\":{{\"result\":\"{result}\"}}"));
    }
}
