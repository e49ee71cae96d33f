using static VIDA.Network;

namespace Server.Tests;

/// <summary>The world raid's shared bosses, as the server keeps them.</summary>
public class WorldRaidTests : ClientTest
{
    private const string First = "QE_WR_01", Last = "QE_WR_04";

    public WorldRaidTests()
    {
        // Early on a Monday, when the neighbours have hardly begun, and none is about to strike.
        Calendar.Now = new(2026, 6, 15, 2, 10, 0);
        SignIn();
    }

    protected override bool IsSeasoned => true;

    [Fact]
    public void Damage_stays_and_units_fight_a_boss_once_a_day()
    {
        var (before, end) = Fight(1000);
        Assert.Equal((before - 1000, 1000, 2), (end.boss_info.current_hp, end.total_damage, end.reward.drop_lottery.Length));
        Assert.Equal(EErrCode.WorldRaid_AlreadyUsedUnit, Start(First));
        Assert.Equal(EErrCode.WorldRaid_NotAppearLastBoss, Start(Last));
    }

    [Fact]
    public void The_last_blow_pays_at_once_and_the_rank_after_the_week()
    {
        var (before, end) = Fight(1_000_000);
        Assert.True(before < 1_000_000);
        Assert.Equal((0, 1_000_000, 1), (end.boss_info.current_hp, end.total_damage, end.reward.last_attack?.Length));
        Assert.Equal(EErrCode.WorldRaid_AlreadyBeat, Start(First));
        Calendar.Ahead += TimeSpan.FromDays(7);
        Ask("login");
        Assert.Single(Pay());
    }

    [Fact]
    public void Who_plays_on_over_midnight_has_rested_units_and_keeps_the_last_weeks_pay()
    {
        Fight(1000);
        Calendar.Ahead += TimeSpan.FromDays(7);
        Fight(1000);
        Assert.Single(Pay());
    }

    [Fact]
    public void Who_stays_up_over_the_weeks_end_is_paid_and_told_once()
    {
        Fight(1000);
        Assert.False(Settle());
        Calendar.Ahead += TimeSpan.FromDays(7);
        Assert.True(Settle());
        Assert.False(Settle());
        Assert.Single(Pay());
    }

    [Fact]
    public void On_the_last_evening_the_bosses_rest_and_pay_comes_but_can_still_be_looked_at()
    {
        Fight(1000);
        Calendar.Now = new(2026, 6, 21, 22, 30, 0);
        Assert.Equal(EErrCode.WorldRaid_OutOfPeriod, Start(First));
        Assert.Equal(EErrCode.Success, OutcomeOf(new ReqWorldRaid(0, null!, Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod.JSON)));
        Assert.True(Settle());
    }

    /// <summary>Games show them one after the other, and remember the last.</summary>
    [Fact]
    public void The_latest_blows_come_in_their_order()
    {
        Calendar.Now = new(2026, 6, 20, 12, 0, 0);
        int[] blows = [.. Read<ReqWorldRaid.Response>(Ask("worldraid", "\"last_log_id\":0")).logs.Select(static blow => blow.log_id)];
        Assert.Equal(Enumerable.Range(blows[0], blows.Length), blows);
        Assert.True(blows.Length > 1);
    }

    private Json_Mail[] Pay() =>
    [
        .. Enumerable.Range(1, 3).SelectMany(page => Read<Json_MailPage>(Ask(new ReqMail(page, false, false, null!))).mails.list ?? [])
            .DistinctBy(static mail => mail.mid).Where(static mail => mail.msg == "WORLD_RAID"),
    ];

    /// <summary>Whether the answer says that something new was paid.</summary>
    private bool Settle() => Ask("worldraid/reward").Contains($"\"status\":{(int)ReqWorldRaidReward.RewardStatus.Granted}", StringComparison.Ordinal);

    private EErrCode Start(string boss) => OutcomeOf(new ReqWorldRaidBtlReq(boss, null!));

    private (long Before, ReqWorldRaidBtlEnd.Response End) Fight(long damage)
    {
        var battle = Read<Json_Battle>(Ask(new ReqWorldRaidBtlReq(First, null!)));
        long before = battle.btlinfo!.worldraid!.current_hp;
        string told = $"'btlid':{battle.btlid},'status':'lose','boss_info':{{'current_hp':{before - damage}}},'btlendparam':{{'damages':[400,90]}}";
        return (before, Read<ReqWorldRaidBtlEnd.Response>(Ask("worldraid/btl/end", told)));
    }
}
