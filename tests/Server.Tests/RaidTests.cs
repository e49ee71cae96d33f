using Server.Calls;
using Vrn.App;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>The raid of one's own, as the server keeps it: a season is a fortnight from Monday on.</summary>
public class RaidTests : ClientTest
{
    public RaidTests()
    {
        Calendar.Now = new(2026, 6, 10, 12, 0, 0);
        Join();
    }

    protected override bool IsSeasoned => true;

    private static GameManager Hub => GameManager.Instance;

    [Fact]
    public void An_area_goes_stage_by_stage_to_its_own_boss_and_pays_before_the_next()
    {
        int first = 0;
        for (int stage = 0; stage < 3; stage++)
        {
            var found = Find();
            if (stage == 0) first = found.boss_info.boss_id;
            else Assert.Equal(first, Read<ReqRaidInfo.Response>(Ask(new ReqRaidInfo(found.area_id, first, 1, ""))).raidboss.boss_info.boss_id); // those beaten can still be looked at
            Assert.Equal(stage == 2, found.boss_info.no == 0);
            Assert.Equal(EErrCode.Raid_AlreadyRaidbossSelected, OutcomeOf(new ReqRaidSelect()));
            Assert.Equal(EErrCode.Raid_NotRewardReady, OutcomeOf(Reward(found)));
            Fight(found, left: 0);
            var paid = Read<ReqRaidRewardBeat.Response>(Ask(Reward(found)));
            Assert.True(paid is { raid_beat_reward.Length: > 0, raid_damage_ratio_reward.Length: > 0 });
            Assert.NotEqual(EErrCode.Success, OutcomeOf(Reward(found)));
        }
        Assert.Equal(EErrCode.Raid_CanNotSelectAreaClear, OutcomeOf(new ReqRaidSelect()));
        Assert.Equal(EErrCode.Raid_CanNotNextAreaNotGetReward, OutcomeOf(new ReqRaidNextArea()));
        int area = Look().area_id;
        Assert.NotEmpty(Read<ReqRaidRewardAreaClear.Response>(Ask(new ReqRaidRewardAreaClear(area, 1))).reward);
        Assert.Equal(EErrCode.Success, OutcomeOf(new ReqRaidNextArea()));
        Assert.Equal((area + 1, 0), (Look().area_id, Look().raidboss_knock_down?.Length ?? 0));
    }

    [Fact]
    public void Attempts_come_back_by_the_hour_and_bosses_sleep_at_night()
    {
        Fight(Find(), left: 1500);
        Assert.Equal(4, Look().bp.pt);
        Calendar.Ahead += TimeSpan.FromHours(1);
        Assert.Equal(5, Look().bp.pt);
        Calendar.Ahead += TimeSpan.FromHours(12);
        Assert.Equal(EErrCode.Raid_OutOfOenTime, OutcomeOf(new ReqRaidSelect()));
    }

    [Fact]
    public void Helpers_come_after_a_call_and_finish_what_is_left()
    {
        var found = Find();
        Fight(found, left: 100);
        Assert.Equal(EErrCode.Success, OutcomeOf(new ReqRaidRescueSend(found.area_id, found.boss_info.boss_id, 1, false, false)));
        Calendar.Ahead += TimeSpan.FromMinutes(7);
        var now = Look().raidboss_current;
        Assert.Equal((0, 1, 1), (now.boss_info.current_hp, now.boss_info.is_reward, now.sos_member.Length));
        Assert.NotEmpty(Read<ReqRaidRewardBeat.Response>(Ask(Reward(now))).raid_beat_reward);
    }

    [Fact]
    public void A_friend_in_ones_own_guild_hears_a_call_to_friends()
    {
        Ask("guild/apply/auto/join");
        foreach (var mate in Read<FlowNode_ReqGuild.Json_ResGuild>(Ask("guild")).guild!.guild_member!) OutcomeOf("friend/req", $"'fuid':'{mate.uid}'");
        var found = Find();
        Ask(new ReqRaidRescueSend(found.area_id, found.boss_info.boss_id, 1, false, true));
        Calendar.Ahead += TimeSpan.FromMinutes(7);
        Assert.Equal((int)RaidRescueMemberType.Guild, Look().raidboss_current.sos_member[0].member_type);
    }

    [Fact]
    public void A_neighbour_is_helped_one_at_a_time_for_a_stamp_even_without_an_attempt()
    {
        var own = Find();
        for (int i = 0; i < 5; i++) Fight(own, left: 1500);
        Assert.Equal(EErrCode.Raid_CanNotSubBp, OutcomeOf(new ReqRaidBtlReq(own.area_id, own.boss_info.boss_id, 1, "", null!)));
        var calls = Read<ReqRaidRescue.Response>(Ask(new ReqRaidRescue())).sos;
        Assert.True(calls.Length > 1);
        Battle(calls[0].area_id, calls[0].boss_id, calls[0].round, calls[0].uid, left: 0);
        Assert.Equal(EErrCode.Raid_NotRescueBattle, OutcomeOf(new ReqRaidBtlReq(calls[1].area_id, calls[1].boss_id, calls[1].round, calls[1].uid, null!)));
        var helped = Look().rescue_current;
        Assert.Equal((calls[0].uid, 1), (helped.uid, helped.boss_info.is_reward));
        Ask(Reward(helped));
        Assert.Single(Read<ReqRaidBeatList.Response>(Ask(new ReqRaidBeatList())).beat_stamp_index);
        Assert.Null(Look().rescue_current);
    }

    [Fact]
    public void Whoever_went_to_help_is_listed_though_the_battle_was_given_up()
    {
        var boss = Read<ReqRaidRescue.Response>(Ask(new ReqRaidRescue())).sos[0];
        var battle = Read<Json_Battle>(Ask(new ReqRaidBtlReq(boss.area_id, boss.boss_id, boss.round, boss.uid, null!)));
        End(battle, battle.btlinfo!.boss_info!.current_hp);
        Assert.Single(Look().rescue_current!.sos_member, static helper => helper.fuid == Hub.Player.FUID);
    }

    [Fact]
    public void A_season_that_ends_during_a_battle_pays_what_was_earned_and_its_places_once()
    {
        Beat();
        var own = new RaidRankingList(Read<ReqRaidRankingBeat.Response>(Ask(new ReqRaidRankingBeat())).beat).MyInfo;
        Assert.Equal((Hub.Player.Lv, 1), (own.Lv, own.Score));
        var open = Find();
        Fight(open, left: 500);
        var battle = Read<Json_Battle>(Ask(new ReqRaidBtlReq(open.area_id, open.boss_info.boss_id, 1, "", null!)));
        Calendar.Ahead += TimeSpan.FromDays(14);
        Assert.Equal(1, End(battle, 0).is_timeover);
        Assert.Equal((null, 5, 0), (Look().raidboss_current, Look().bp.pt, Look().raidboss_knock_down?.Length ?? 0));
        var places = Read<ReqRaidRankingReward.Response>(Ask(new ReqRaidRankingReward()));
        Assert.True(places is { status: 1, beat.my_info.rank: > 0, beat.reward_id.Length: > 0 });
        Assert.Equal((0, 1), (Read<ReqRaidRankingReward.Response>(Ask(new ReqRaidRankingReward())).status, Mails("RAID_SEASON")));
    }

    [Fact]
    public void A_full_card_that_nobody_has_handed_in_is_paid_when_the_season_ends()
    {
        Look();
        Ask("test/stamps");
        Calendar.Ahead += TimeSpan.FromDays(14);
        Look();
        Assert.Equal((1, 0), (Mails("RAID_SEASON"), Read<ReqRaidBeatList.Response>(Ask(new ReqRaidBeatList())).beat_stamp_index?.Length ?? 0));
    }

    [Fact]
    public void A_place_that_is_paid_already_stays_taken_for_those_who_ask_later()
    {
        var better = (Hub.DeviceId!, Hub.SecretKey!);
        Beat();
        Beat();
        Hub.ResetAuth();
        BootLoader.Reboot();
        Join();
        var worse = (Hub.DeviceId!, Hub.SecretKey!);
        Beat();
        Calendar.Ahead += TimeSpan.FromDays(14);
        int first = PlaceOf(better);
        Assert.Equal(first + 1, PlaceOf(worse));

        int PlaceOf((string Device, string Key) player)
        {
            Hub.SaveAuthWithKey(player.Device, player.Key);
            BootLoader.Reboot();
            return Read<ReqRaidRankingReward.Response>(Ask(new ReqRaidRankingReward())).beat.my_info.rank;
        }
    }

    /// <summary>The player has helped to beat each of the season's bosses.</summary>
    [Answers("test/stamps")]
    internal static void FillCard(Call call)
    {
        var notes = call.Player.Hunt.Change();
        notes.Stamps = [.. Players.Tables.World.Master.RaidBoss.Where(boss => boss.period_id == notes.Season).Select(static boss => boss.stamp_index)];
    }

    private void Join()
    {
        SignIn();
        Hub.Player.FindPartyOfType(PlayerPartyTypes.Raid).SetUnitUniqueID(0, Hub.Player.Units![0].UniqueID);
        Ask(new ReqParty(static _ => { }));
    }

    private void Beat()
    {
        var found = Find();
        Fight(found, left: 0);
        Ask(Reward(found));
    }

    private static ReqRaidRewardBeat Reward(JSON_RaidBossData boss) => new(boss.area_id, boss.boss_info.boss_id, boss.boss_info.round, boss.uid);

    private ReqRaid.Response Look() => Read<ReqRaid.Response>(Ask(new ReqRaid()));

    private JSON_RaidBossData Find() => Read<ReqRaidSelect.Response>(Ask(new ReqRaidSelect())).raidboss_current;

    private int Mails(string text) => Enumerable.Range(1, 3).SelectMany(page => Read<Json_MailPage>(Ask(new ReqMail(page, false, false, null!))).mails.list ?? [])
        .DistinctBy(static mail => mail.mid).Count(mail => mail.msg == text);

    private void Fight(JSON_RaidBossData boss, int left) => Battle(boss.area_id, boss.boss_info.boss_id, boss.boss_info.round, "", left);

    private void Battle(int area, int boss, int round, string uid, int left) =>
        Assert.Equal(0, End(Read<Json_Battle>(Ask(new ReqRaidBtlReq(area, boss, round, uid, null!))), left).is_timeover);

    private ReqRaidBtlEnd.Response End(Json_Battle battle, int left) => Read<ReqRaidBtlEnd.Response>(Ask("raidboss/btl/end",
        $"'btlid':{battle.btlid},'status':'lose','boss_info':{{'boss_id':{battle.btlinfo!.boss_id},'current_hp':{left}}},'btlendparam':{{'inputs':[]}}"));
}
