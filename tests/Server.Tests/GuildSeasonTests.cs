using Server.Calls;
using Vrn;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>How a guild goes from one season into the next, wherever the computer stands.</summary>
public class GuildSeasonTests : ClientTest
{
    private static readonly DateTime Saturday = new(2026, 6, 13, 12, 0, 0), Monday = new(2026, 6, 15);

    protected override bool IsSeasoned => true;

    private JSON_Guild Guild => Read<FlowNode_ReqGuild.Json_ResGuild>(Ask("guild")).guild!;

    [Theory]
    [InlineData("Etc/UTC")]
    [InlineData("Asia/Tokyo")]
    [InlineData("America/Los_Angeles")]
    public void Client_and_server_agree_on_every_hour_between_two_wars(string zone)
    {
        using var _ = new Zone(zone);
        Calendar.Now = Saturday;
        SignIn();
        Assert.Equal(EErrCode.Success, OutcomeOf("guild/create", "'name':'Early Birds','award_id':'ge_trowel'"));
        Ask("gvg");
        for (; Calendar.Now < Monday.AddHours(2); Calendar.Ahead += TimeSpan.FromHours(1))
        {
            var status = (GuildManager.GvGEntryStatus)Math.Min(Read<FlowNode_ReqGuild.Json_ResGuild>(Ask("guild")).gvg_group_id, 1);
            var (running, prepared) = (GvGPeriodParam.GetGvGPeriod() is not null, GvGPeriodParam.IsGvGPrepare());
            Assert.Equal(GvGPeriodParam.GetGvGExitPeriod() is null ? GuildManager.GvGEntryStatus.RESTTIME
                : prepared ? GuildManager.GvGEntryStatus.MATCHINGPROCESS : GuildManager.GvGEntryStatus.MATCHING_OK, status);
            Assert.Equal(status == GuildManager.GvGEntryStatus.MATCHING_OK ? EErrCode.Success : EErrCode.GvG_OutOfPeriod, OutcomeOf("gvg"));
            Assert.Equal(running || prepared ? EErrCode.GVG_InPreparePeriod : EErrCode.Success, OutcomeOf("guild/info/update", "'gvg_join_status':2"));
            OutcomeOf("guild/info/update", "'gvg_join_status':1");
        }
    }

    [Fact]
    public void A_neighbours_guild_is_found_by_the_name_that_players_read_and_a_players_own_may_take_that_name()
    {
        Calendar.Now = Saturday;
        SignIn();
        Assert.Contains("Second Firing", Ask("guild/search", "\"search_name\":\"brand\"")); // "Zweiter Brand"
        Assert.Equal(EErrCode.Success, OutcomeOf("guild/create", "'name':'The Loose Tiles','award_id':'ge_trowel'"));
        Assert.Equal(EErrCode.Success, OutcomeOf("guild/info/update", "'name':'Lockere Kacheln'"));
        Assert.Contains("Lockere Kacheln", Ask("guild"));
    }

    [Fact]
    public void No_two_players_guilds_have_one_name()
    {
        SignIn();
        Ask("test/guild");
        Assert.Equal(EErrCode.Guild_InputNgWord, OutcomeOf("guild/create", "'name':'luna','award_id':'ge_trowel'"));
        Assert.Equal(EErrCode.Success, OutcomeOf("guild/create", "'name':'Sol','award_id':'ge_trowel'"));
        Assert.Equal(EErrCode.Guild_InputNgWord, OutcomeOf("guild/info/update", "'name':'Luna'"));
        Assert.Equal(EErrCode.Success, OutcomeOf("guild/info/update", "'name':'SOL'"));
    }

    /// <summary>Somebody else has founded one.</summary>
    [Answers("test/guild")]
    internal static void FoundAnother(Call call) => call.Commons.Guilds.Add(new() { Id = call.Commons.NextId(), Name = "Luna" });

    [Fact]
    public void A_war_that_is_over_is_told_once_and_its_league_when_the_next_begins()
    {
        Calendar.Now = Saturday;
        SignIn();
        Ask("guild/apply/auto/join");
        Ask("gvg");
        Calendar.Now = Monday.AddHours(-16);
        var over = Read<ReqGvG.Response>(Ask("gvg"));
        Assert.NotNull(over.result);
        Assert.Null(over.my_league);
        Assert.Null(Read<ReqGvG.Response>(Ask("gvg")).result);
        Assert.Equal(EErrCode.GvG_BtlOutOfPeriod, OutcomeOf("gvg/btl", "'id':1"));
        int held = over.nodes.First(static node => node.state == (int)GvGNodeState.OccupySelf).id;
        string guard = string.Join(',', GameManager.Instance.Player.Units!.Take(3).Select(static unit => $"{{'unit_iid':{unit.UniqueID}}}"));
        Assert.Equal(EErrCode.GvG_BtlOutOfPeriod, OutcomeOf("gvg/node/defense/entry", $"'id':{held},'party':[{guard}]"));
        Calendar.Now = Monday.AddHours(9);
        var next = Read<ReqGvG.Response>(Ask("gvg"));
        Assert.NotNull(next.my_league);
        Assert.Null(next.result);
    }

    [Fact]
    public void A_place_is_warned_before_its_attack_and_wardens_are_known_to_every_game()
    {
        Calendar.Now = new(2026, 6, 10, 8, 5, 0);
        SignIn();
        Ask("guild/apply/auto/join");
        var nodes = Read<ReqGvG.Response>(Ask("gvg")).nodes;
        int target = nodes.Single(static node => node.state == (int)GvGNodeState.DeclareSelf).id;
        Assert.Equal(EErrCode.GvG_CanNotAttack, OutcomeOf("gvg/btl", $"'id':{target}"));
        Calendar.Ahead += TimeSpan.FromMinutes(5);
        Assert.Equal(EErrCode.Success, OutcomeOf("gvg/btl", $"'id':{target}"));
        foreach (var wild in nodes.Where(static node => node.gid == 0))
        {
            var guards = Read<ReqGvGNodeDetail.Response>(Ask("gvg/node/detail", $"\"id\":{wild.id},\"page\":1")).defenses.Select(GvGParty.From).ToList();
            Assert.Equal(GvGNodeParam.GetNode(wild.id)!.Rank, guards.Count);
            Assert.All(guards, static party => Assert.Equal(3, party.Units.Count));
        }
    }

    [Fact]
    public void Neighbours_have_fought_since_Monday_and_a_newcomer_is_paid_from_the_first_day_on()
    {
        Calendar.Now = new(2026, 6, 11, 12, 0, 0);
        SignIn();
        Ask("guild/apply/auto/join");
        Assert.Null(Read<ReqGvG.Response>(Ask("gvg")).result_daily);
        Assert.All(Read<ReqGvGRankingGroup.Response>(Ask("gvg/ranking/group")).ranking, static guild => Assert.True(guild.point > 0));
        Assert.Equal(0, Read<ReqGvGReward.Response>(Ask("gvg/reward")).status);
        Calendar.Ahead += TimeSpan.FromDays(1);
        Assert.NotNull(Read<ReqGvG.Response>(Ask("gvg")).result_daily);
        Assert.Equal(1, Read<ReqGvGReward.Response>(Ask("gvg/reward")).status);
    }

    /// <summary>A clock that was ahead for some hours, or for longer than the season lasts.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(12)]
    public void A_day_of_the_war_is_paid_once_whatever_the_clock_does(int ahead)
    {
        Calendar.Now = new(2026, 6, 10, 12, 0, 0);
        SignIn();
        Ask("guild/apply/auto/join");
        Ask("gvg");
        Calendar.Ahead += TimeSpan.FromDays(1);
        Ask("gvg");
        Assert.Equal(1, Read<ReqGvGReward.Response>(Ask("gvg/reward")).status);
        int points = Points();
        Calendar.Ahead += TimeSpan.FromDays(ahead - 1);
        Ask("gvg");
        Calendar.Ahead -= TimeSpan.FromDays(ahead);
        Ask("gvg");
        Ask("gvg/reward");
        Calendar.Ahead += TimeSpan.FromDays(1);
        Ask("gvg");
        Assert.Equal(0, Read<ReqGvGReward.Response>(Ask("gvg/reward")).status);
        if (ahead == 1) Assert.Equal(points, Points());

        int Points() => Read<ReqGvGRankingGroup.Response>(Ask("gvg/ranking/group")).ranking.Sum(static guild => guild.point);
    }

    [Fact]
    public void A_guild_that_comes_at_night_still_chooses_for_the_next_day()
    {
        Calendar.Now = new(2026, 6, 10, 23, 56, 0);
        SignIn();
        Assert.Equal(EErrCode.Success, OutcomeOf("guild/create", "'name':'Night Owls','award_id':'ge_trowel'"));
        Assert.DoesNotContain(Read<ReqGvG.Response>(Ask("gvg")).nodes, static node => node.state == (int)GvGNodeState.DeclareSelf);
        Calendar.Ahead += TimeSpan.FromMinutes(10);
        Assert.Equal(2, Read<ReqGvG.Response>(Ask("gvg")).declare_num);
    }

    [Fact]
    public void On_Saturday_only_units_from_inland_go_out()
    {
        Calendar.Now = Saturday;
        SignIn();
        Ask("guild/apply/auto/join");
        int target = Read<ReqGvG.Response>(Ask("gvg")).nodes.Single(static node => node.state == (int)GvGNodeState.DeclareSelf).id;
        var (rule, units) = (GameManager.Instance.mGvGRuleParam!.Single(static rule => rule.IsExistConditions), GameManager.Instance.Player.Units!);
        Assert.NotEmpty(rule.GetEnableUnits(units));
        Assert.NotEmpty(rule.GetDisableUnits(units));
        foreach (var unit in units)
            Assert.Equal(rule.IsEnableUnit(unit) ? EErrCode.Success : EErrCode.GvG_NotMatchUnit, OutcomeOf("gvg/node/offense/entry", $"'id':{target},'party':[{{'unit_iid':{unit.UniqueID}}}]"));
    }

    [Fact]
    public void Bosses_rest_in_the_middle_of_a_month_and_at_its_end()
    {
        Calendar.Now = new(2026, 6, 14, 12, 0, 0);
        SignIn();
        Ask("guild/apply/auto/join");
        for (; Calendar.Now.Month == 6; Calendar.Ahead += TimeSpan.FromDays(1))
        {
            var raid = Read<ReqGuildRaid.Response>(Ask("guildraid")); // tells the client the time
            bool isOpen = GameManager.Instance.GetGuildRaidPeriodScheduleType() is GuildRaidManager.GuildRaidScheduleType.Open or GuildRaidManager.GuildRaidScheduleType.OpenSchedule;
            Assert.Equal(Calendar.Now.Day is not (15 or > 26), isOpen);
            var outcome = OutcomeOf("guildraid/btl/req", $"'round':{raid.current.round},'boss_id':{raid.boss_info.boss_id},'battle_type':1,'unit_strength_total':1");
            Assert.Equal(isOpen, outcome != EErrCode.GuildRaid_EnableTimeOutOfPeriod);
        }
    }

    [Fact]
    public void A_season_with_daily_hours_is_open_for_game_and_server_alike()
    {
        Calendar.Now = new(2026, 6, 10, 0, 15, 0);
        SignIn();
        Ask("guild/apply/auto/join");
        var raid = Read<ReqGuildRaid.Response>(Ask("guildraid"));
        var season = Players.Tables.World.Quests.GuildRaidPeriod.Single(season => season.id == raid.current.period_id);
        season.schedule = [new() { begin_time = "6:00", open_time = "2:30" }, new() { begin_time = "22:00", open_time = "4:00" }];
        try
        {
            var known = GameManager.Instance.GetGuildRaidPeriodParam(season.id)!;
            known.Deserialize(season);
            List<int> open = [];
            for (; Calendar.Now.Day == 10; Calendar.Ahead += TimeSpan.FromHours(1))
            {
                raid = Read<ReqGuildRaid.Response>(Ask("guildraid"));
                bool isOpen = OutcomeOf("guildraid/btl/req", $"'round':{raid.current.round},'boss_id':{raid.boss_info.boss_id},'battle_type':1,'unit_strength_total':1")
                    != EErrCode.GuildRaid_EnableTimeOutOfPeriod;
                Assert.Equal(known.ConfirmScheduleType() == GuildRaidManager.GuildRaidScheduleType.OpenSchedule, isOpen);
                if (isOpen) open.Add(Calendar.Now.Hour);
            }
            Assert.Equal([6, 7, 8, 22, 23], open);
        }
        finally
        {
            season.schedule = null!;
        }
    }

    /// <summary>A deputy takes over before whoever came first, and neither before the master has been away for a fortnight.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_guild_whose_master_stays_away_gets_another(bool hasDeputy)
    {
        Calendar.Now = Monday;
        string master = Enter("guild/create", "'name':'Late Risers','award_id':'ge_trowel','is_auto_approval':1");
        long guild = Guild.id;
        Calendar.Now = Monday.AddDays(12);
        string first = Enter("guild/apply/send", $"'gid':{guild}"), second = Enter("guild/apply/send", $"'gid':{guild}");
        if (hasDeputy) Ask("test/deputy");

        Calendar.Now = Monday.AddDays(13.9);
        Assert.Equal(master, Leader());
        Calendar.Now = Monday.AddDays(14.1);
        Assert.Equal(hasDeputy ? second : first, Leader());
        Assert.Equal((int)GuildMemberData.eRole.MEMBER, Guild.guild_member!.Single(member => member.uid == master).role_id);

        string Enter(string path, string parameters)
        {
            if (GameManager.Instance.IsDeviceId) Vrn.App.BootLoader.GetAccountManager().Remove(""); // the next player begins on another device
            SDK.Initialized = false;
            SDK.Configuration = default;
            Vrn.App.BootLoader.OnBoot();
            SignIn();
            Assert.Equal(EErrCode.Success, OutcomeOf(path, parameters));
            return GameManager.Instance.Player.FUID;
        }

        string Leader() => Guild.guild_member!.Single(static member => member.role_id == (int)GuildMemberData.eRole.MASTAER).uid;
    }
}
