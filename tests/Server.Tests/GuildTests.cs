using static VIDA.Network;

namespace Server.Tests;

/// <summary>A member of a guild of neighbours, at noon on the tenth of a month: rights, the raid and the war.</summary>
public class GuildTests : ClientTest
{
    private readonly long[] units;

    public GuildTests()
    {
        Calendar.Now = new(2026, 6, 10, 12, 0, 0);
        SignIn();
        Ask("guild/apply/auto/join");
        units = [.. GameManager.Instance.Player.Units!.Select(static unit => unit.UniqueID)];
    }

    protected override bool IsSeasoned => true;

    [Fact]
    public void A_member_has_no_rights_of_the_leaders()
    {
        var guild = Read<FlowNode_ReqGuild.Json_ResGuild>(Ask("guild")).guild!;
        string other = guild.guild_member!.First(static member => member.role_id == (int)GuildMemberData.eRole.MEMBER).uid;
        Assert.NotEqual(EErrCode.Success, OutcomeOf("guild/appoint/submaster", $"'target_uid':'{other}'"));
        Assert.Equal(EErrCode.GvG_CanNotAuthorityInDeclare, OutcomeOf("gvg/node/declare", "'id':7"));
    }

    [Fact]
    public void Home_tells_who_has_not_called_in_today()
    {
        Calendar.Now = Calendar.Now.Date.AddDays(1).AddMinutes(1);
        Ask("login");
        Assert.Equal(1, Waits());
        Ask("guild/attend");
        Assert.Equal(0, Waits());
        Calendar.Now = Calendar.Now.AddDays(1);
        Ask("login");
        Assert.Equal(1, Waits());
        Ask("guild/leave");
        Assert.Equal(0, Waits());

        int Waits() => Read<JSON_HomeApiResponse>(Ask("home")).player!.guild_waits;
    }

    [Fact]
    public void Whoever_has_asked_at_a_gate_hears_the_yes_in_the_town()
    {
        Ask("guild/leave");
        Calendar.Now = Calendar.Now.AddMinutes(61);
        var asked = Read<GuildCommand.Json_ResRecommendGuild>(Ask("guild/recommend")).guild_recommend!.First(static guild => guild.guild_subscription_condition!.is_auto_approval == 0);
        Assert.Equal(EErrCode.Success, OutcomeOf("guild/apply/send", $"'gid':{asked.id}"));
        Assert.Null(Read<JSON_HomeApiResponse>(Ask("home")).joined_guild);
        Calendar.Now = Calendar.Now.AddMinutes(1);
        Assert.Equal(asked.name, Read<JSON_HomeApiResponse>(Ask("home")).joined_guild);
    }

    [Fact]
    public void What_the_guild_finishes_after_the_last_look_is_collected_on_the_day_after_and_begins_anew()
    {
        Ask("guild/trophy");
        Calendar.Now = Calendar.Now.Date.AddDays(1).AddMinutes(1);
        var (missions, visits) = (GameManager.Instance.Player.GuildTrophyData, GameManager.Instance.MasterParam.GetGuildTrophy("GM_CALL_IN")!);
        missions.OverwriteGuildTrophyProgress(Read<ReqGuildTrophy.Response>(Ask("guild/trophy")).guild_trophies, notify: false);
        Assert.True(missions.GetTrophyCounter(visits, daily_old_data: true).IsClaimable);
        Assert.Equal(EErrCode.Success, Claim());
        missions.MarkTrophiesEnded([visits]);
        missions.UpdateTrophyStates();
        Assert.Equal(Calendar.Now.ToYMD(), missions.GetTrophyCounter(visits, daily_old_data: true).StartYMD);
        Assert.Equal(EErrCode.Guild_NotAchieveTrophy, Claim());

        EErrCode Claim() => OutcomeOf("guild/trophy/reward", $"'guild_trophies':[{{'iname':'{visits.iname}','ymd':{Calendar.Now.ToYMD()}}}]");
    }

    [Fact]
    public void Whoever_leaves_gets_by_mail_what_the_guild_had_finished_and_not_again_in_the_next_one()
    {
        Calendar.Now = Calendar.Now.Date.AddHours(23);
        Assert.Contains("GM_CALL_IN", Due());
        Assert.Equal(EErrCode.Success, OutcomeOf("guild/leave"));
        Calendar.Now = Calendar.Now.AddDays(1).AddHours(-4);
        Assert.Single(Read<Json_MailPage>(Ask(new ReqMail(FlowNode_ReqAllMail.Everything, false, false, null!))).mails.list, static mail => mail.msg == "GUILD_MISSIONS" && mail.gifts!.Single(static gift => gift.gold > 0).gold >= 2000);
        Ask("guild/apply/auto/join");
        Assert.DoesNotContain("GM_CALL_IN", Due(yesterday: true));

        string[] Due(bool yesterday = false) => [.. Read<ReqGuildTrophy.Response>(Ask("guild/trophy")).guild_trophies
            .Where(mission => mission is { rewarded_at: 0, iname: "GM_CALL_IN", pts: [>= 3, ..] } && (mission.ymd != Calendar.Now.ToYMD()) == yesterday).Select(static mission => mission.iname)];
    }

    [Fact]
    public void A_clock_that_was_a_month_ahead_does_not_stop_the_guilds_day()
    {
        var today = Calendar.Now;
        Calendar.Now = today.AddDays(30);
        Ask("login");
        Assert.NotEmpty(Here());

        Calendar.Now = today;
        Ask("login");
        Calendar.Now = today.Date.AddDays(1).AddMinutes(5);
        Ask("login");
        var early = Here();
        Calendar.Now = today.Date.AddDays(1).AddHours(23);
        Assert.True(early.Length < Here().Length, "The neighbours come by during the day.");

        string[] Here() => Read<ReqGuildAttend.Response>(Ask("guild/attend")).attend_guild_member_uids;
    }

    [Fact]
    public void A_look_back_counts_the_days_in_the_guild()
    {
        Calendar.Now = Calendar.Now.AddDays(3);

        Assert.Contains("\"join_days\":4", Ask("gallery/highlight"));
    }

    [Fact]
    public void The_last_blow_moves_the_guild_on_pays_once_and_lets_the_party_go_on()
    {
        var before = Raid();
        Assert.True(before.current.round > 1 || before.boss_info.boss_id % 10 > 1, "The neighbours have beaten something by the tenth.");
        Fight(before, left: 0, turns: 7);
        var after = Raid();
        Assert.NotEqual(before.boss_info.boss_id, after.boss_info.boss_id);
        Assert.Equal(before.bp.defbp - 1, after.bp.defbp);
        Assert.Equal(EErrCode.GuildRaid_AlreadyBeat, OutcomeOf("guildraid/btl/req", Challenge(before)));
        Assert.Equal(7, Fight(after, left: after.boss_info.current_hp - 1, turns: 0).btlinfo!.turn);
        Assert.Equal(after.bp.defbp, Raid().bp.defbp);
        Assert.Equal(EErrCode.GuildRaid_ChallengeLimit, OutcomeOf("guildraid/btl/req", Challenge(after))); // the same units again

        var gift = Read<ReqGuildRaidMail.Response>(Ask("guildraid/mail")).mails.list.Single(static mail => mail.reward_type == (int)GuildRaidRewardType.LastAttack);
        Assert.Equal(EErrCode.Success, OutcomeOf("guildraid/mail/read", $"'mailids':[{gift.mid}]"));
        Assert.Equal(EErrCode.GuildRaid_AlreadyMailReceived, OutcomeOf("guildraid/mail/read", $"'mailids':[{gift.mid}]"));
    }

    [Fact]
    public void Practice_costs_nothing_and_harms_nobody_and_a_season_pays_once_whoever_fought_and_left()
    {
        var before = Raid();
        Fight(before, left: 0, turns: 3, GuildRaidBattleType.Mock);
        Assert.Equal((before.boss_info.current_hp, before.bp.defbp), (Raid().boss_info.current_hp, Raid().bp.defbp));
        Fight(before, left: before.boss_info.current_hp - 1, turns: 0);
        Assert.Equal(before.boss_info.boss_id, Read<ReqGuildRaidRankingPort.Response>(Ask("guildraid/ranking/port", "\"page\":1")).my_info.bosses.Single().boss_id);
        Calendar.Ahead += TimeSpan.FromDays(25);
        Ask("guild/leave");
        Assert.Equal(1, Read<ReqGuildRaidRankingReward.Response>(Ask("guildraid/reward")).status);
        Assert.Equal(0, Read<ReqGuildRaidRankingReward.Response>(Ask("guildraid/reward")).status);
    }

    [Fact]
    public void Whoever_leaves_gets_by_letter_what_waited_in_the_guild()
    {
        Fight(Raid(), left: 0, turns: 0);
        War();
        Calendar.Ahead += TimeSpan.FromDays(1);

        Assert.Equal(EErrCode.Success, OutcomeOf("guild/leave"));

        var letters = Read<Json_MailPage>(Ask("mail", "\"page\":99,\"isPeriod\":0,\"isRead\":0")).mails.list;
        Assert.Equal(["GUILD_MISSIONS", "GUILD_RAID", "GUILD_WAR"], letters.Select(static mail => mail.msg).Where(static text => text.StartsWith("GUILD_", StringComparison.Ordinal)).Order());
        Assert.Equal(0, Read<ReqGvGReward.Response>(Ask("gvg/reward")).status);

        Calendar.Ahead += TimeSpan.FromHours(2);
        Ask("guild/apply/auto/join");
        Assert.Null(War().result_daily); // that was the other guild's
    }

    [Fact]
    public void Whoever_fought_for_a_guild_that_is_no_more_is_paid_for_the_next()
    {
        Ask("guild/leave");
        FoundAndFight("Early Birds");
        Ask("guild/dissolute");
        FoundAndFight("Night Owls");
        Calendar.Ahead += TimeSpan.FromDays(23);
        Assert.Equal("Night Owls", Read<ReqGuildRaidRankingReward.Response>(Ask("guildraid/reward")).my_guild_info?.guild.name);

        void FoundAndFight(string name)
        {
            Calendar.Ahead += TimeSpan.FromHours(2);
            Assert.Equal(EErrCode.Success, OutcomeOf("guild/create", $"'name':'{name}','award_id':'ge_trowel'"));
            var raid = Raid();
            Fight(raid, left: raid.boss_info.current_hp - 1, turns: 0);
            Calendar.Ahead += TimeSpan.FromDays(1);
        }
    }

    [Fact]
    public void A_place_falls_with_its_last_guard_and_pays_at_night()
    {
        int place = War().nodes.Single(static node => node.state == (int)GvGNodeState.DeclareSelf).id;
        string party = $"'id':{place},'party':[{{'unit_iid':{units[0]}}},{{'unit_iid':{units[1]}}}]";
        Assert.Equal(EErrCode.GvG_CanNotCapture, OutcomeOf("gvg/btl/capture", $"'id':{place}"));
        Assert.Equal(EErrCode.GvG_HasNotCapture, OutcomeOf("gvg/node/defense/entry", party));
        Assert.Equal(EErrCode.Success, OutcomeOf("gvg/node/offense/entry", party));
        foreach (var guard in Read<ReqGvGBattleEnemy.Response>(Ask("gvg/btl/enemy", $"\"id\":{place},\"page\":1")).defenses)
        {
            string win = $"'id':{place},'btlendparam':{{'result':'win','units':[{{'iid':{units[0]},'hp':5}}],'defense':{{'id':{guard.id},'win_num':0,'units':[]}}}}";
            Assert.Equal(EErrCode.Success, OutcomeOf("gvg/btl/exec", win));
            Assert.Equal(EErrCode.GvG_AlreadyBeat, OutcomeOf("gvg/btl/exec", win));
            Calendar.Ahead += TimeSpan.FromSeconds(20); // the party's rest
        }
        Assert.Equal(5, Read<ReqGvGBattle.Response>(Ask("gvg/btl", $"\"id\":{place}")).offense.Single().hp);
        Assert.Equal(EErrCode.Success, OutcomeOf("gvg/btl/capture", $"'id':{place}"));
        Assert.Equal(EErrCode.GvG_NotUsedUnit, OutcomeOf("gvg/node/defense/entry", party));

        Calendar.Ahead += TimeSpan.FromHours(14);
        Assert.Contains(place, War().result_daily.capture_nodes);
        Assert.NotEmpty(Read<ReqGvGReward.Response>(Ask("gvg/reward")).reward_ids);
        Assert.Equal(0, Read<ReqGvGReward.Response>(Ask("gvg/reward")).status);
    }

    [Theory]
    [InlineData(14, 17)] // over half time
    [InlineData(18, 25)] // over night
    public void A_place_without_guards_has_fallen_when_points_are_counted_though_nobody_comes_back_to_take_it(int hour, int later)
    {
        Ask("guild/leave");
        At(hour);
        Assert.Equal(EErrCode.Success, OutcomeOf("guild/create", "'name':'Early Birds','award_id':'ge_trowel'"));
        int place = War().nodes.Single(static node => node.state == (int)GvGNodeState.DeclareSelf).id;
        Assert.Equal(EErrCode.Success, OutcomeOf("gvg/node/offense/entry", $"'id':{place},'party':[{{'unit_iid':{units[0]}}}]"));
        foreach (var guard in Read<ReqGvGBattleEnemy.Response>(Ask("gvg/btl/enemy", $"\"id\":{place},\"page\":1")).defenses)
        {
            Assert.Equal(EErrCode.Success, OutcomeOf("gvg/btl/exec", $"'id':{place},'btlendparam':{{'result':'win','units':[{{'iid':{units[0]},'hp':5}}],'defense':{{'id':{guard.id},'win_num':0,'units':[]}}}}"));
            Calendar.Ahead += TimeSpan.FromSeconds(20);
        }
        At(later);
        var war = War();
        Assert.Equal(war.my_guild.id, war.nodes.Single(node => node.id == place).gid);

        void At(int hour) => Calendar.Ahead = TimeSpan.FromHours(hour - 12);
    }

    [Fact]
    public void What_stands_guard_is_not_worn_by_another_party()
    {
        int home = War().nodes.First(static node => node.state is (int)GvGNodeState.OccupySelf or (int)GvGNodeState.DeclaredEnemy).id;
        long card = Read<FlowNode_ReqConceptCard.Json_ConceptCardList>(Ask("unit/concept", "\"last_iid\":0")).cards![0].iid;
        Wear(units[0]);
        var posted = Post(0, 1, force: 0);
        Assert.Contains((int)card, posted.used_cards);
        Assert.All(posted.used_units, static unit => Assert.True(GvGUsedUnitData.From(unit).remainDay > 1)); // until the war is over
        Wear(units[2]);

        var refused = Post(2, 3, force: 0);
        Assert.Equal(((int)units[2], (int)card), (refused.unavailable_items.Single().uiid, refused.unavailable_items.Single().cards.Single()));
        Assert.DoesNotContain(refused.used_units, unit => unit.uiid == units[2]);
        Assert.DoesNotContain(Post(2, 3, force: 1).defenses.Last().units.SelectMany(static unit => unit.concept_cards ?? []).OfType<JSON_ConceptCard>(), worn => worn.iid == card);

        void Wear(long unit) => Assert.Equal(EErrCode.Success, OutcomeOf("unit/concept/set", $"'unit_iid':{unit},'concept_iids':[{card},0]"));

        ReqGvGNodeDefenseEntry.Response Post(int first, int second, int force) => Read<ReqGvGNodeDefenseEntry.Response>(Ask("gvg/node/defense/entry",
            $"\"id\":{home},\"page\":1,\"is_force\":{force},\"party\":[{{\"unit_iid\":{units[first]}}},{{\"unit_iid\":{units[second]}}}]"));
    }

    [Fact]
    public void A_unit_stands_in_one_team_and_goes_out_in_what_it_is_given_there()
    {
        int home = War().nodes.First(static node => node.state is (int)GvGNodeState.OccupySelf or (int)GvGNodeState.DeclaredEnemy).id;
        long card = Read<FlowNode_ReqConceptCard.Json_ConceptCardList>(Ask("unit/concept", "\"last_iid\":0")).cards![0].iid;
        Set(1, units[0], units[1], 0);
        Assert.Equal([units[0], units[1], 0], Set(1, units[0], units[1], 0)[0].units);
        Assert.Equal([[0, units[1], 0], [units[0], units[2]]], Set(2, units[0], units[2]).Select(static team => team.units));
        Assert.Equal(EErrCode.IllegalParty, OutcomeOf("gvg/party/set", $"'party_no':1,'units':[{units[1]},{units[1]}]"));
        Assert.Equal(EErrCode.IllegalParty, OutcomeOf("gvg/party/set", "'party_no':0,'units':[]"));
        Assert.Equal(EErrCode.Success, OutcomeOf("gvg/party/set_name", "'party_no':2,'party_name':' Owls '"));
        Assert.Equal(["", "Owls"], Read<ReqGvGParty.Response>(Ask("gvg/party")).parties.Select(static team => team.name));

        Assert.Equal(EErrCode.Success, OutcomeOf("unit/concept/set_deck", $"'ptype':'gvg','unit_iid':{units[0]},'concept_iids':[{card},0]"));
        Assert.Equal(EErrCode.GVG_NotUsedItem, OutcomeOf("gvg/node/defense/entry", $"'id':{home},'page':1,'is_force':0,'party':[{{'unit_iid':{units[0]},'job_iid':1}},{{'unit_iid':{units[2]}}}]"));
        var guard = Read<ReqGvGNodeDefenseEntry.Response>(Ask("gvg/node/defense/entry",
            $"\"id\":{home},\"page\":1,\"is_force\":0,\"party\":[{{\"unit_iid\":{units[0]}}},{{\"unit_iid\":{units[2]}}}]")).defenses.Last();
        Assert.Equal(card, guard.units[0].concept_cards[0].iid);
        Assert.DoesNotContain(GameManager.Instance.Player.FindUnitDataByUniqueID(units[0])!.ConceptCards!, worn => worn?.UniqueID == card);

        JSON_GvGPresetPartyUnits[] Set(int number, params long[] members) =>
            Read<ReqGvGPartySet.Response>(Ask("gvg/party/set", $"\"party_no\":{number},\"units\":[{string.Join(',', members)}]")).parties;
    }

    [Fact]
    public void A_party_leaves_alone_in_the_war_what_the_player_told_it_to()
    {
        const eOverWritePartyType type = eOverWritePartyType.GvGTemp;
        int home = War().nodes.First(static node => node.state is (int)GvGNodeState.OccupySelf or (int)GvGNodeState.DeclaredEnemy).id;
        GameManager.Instance.Player.Deserialize(Array.Empty<JSON_PartyOverWrite>());
        UnitOverWriteUtility.CreateTempParty(type, 3);
        UnitOverWriteUtility.CopyTempParty(type, [.. units.Take(2).Select(GameManager.Instance.Player.FindUnitDataByUniqueID), null]);
        UnitOverWriteUtility.EditGvGTempPartyInvalidSkill(units[0], [new() { mSkilIname = InvalidSkillData.SYS_USE_INVALIDSKILL_KEY, mItemType = EInvalidSkillType.SETTING, mApplyType = EInvalidSkillApplyType.GvG }]);
        string party = string.Join(',', GvGManager.ConvertOverWriteUnits(UnitOverWriteUtility.PartiesOf(type)[0].Units).Select(RecordJson.Write));
        Assert.Equal(EErrCode.Success, OutcomeOf("gvg/node/defense/entry", $"'id':{home},'page':1,'is_force':0,'party':[{party}]"));

        Assert.False(GameManager.Instance.Player.FindUnitDataByUniqueID(units[0])!.InvalidSkill.IsEnableInvalidSkillSetting(QuestTypes.GvG));
        var posted = GvGParty.From(Read<ReqGvGNodeDetail.Response>(Ask("gvg/node/detail", $"\"id\":{home},\"page\":1")).defenses.Last());
        Assert.Equal([true, false], posted.Units.Select(static unit => unit.InvalidSkill.IsEnableInvalidSkillSetting(QuestTypes.GvG)));
    }

    [Fact]
    public void A_unit_trains_as_long_as_the_game_reads_in_the_table()
    {
        var pell = Players.Tables.World.Find<JSON_GuildTrainingUnit>("UN_V2_PELL")!;
        long unit = GameManager.Instance.Player.FindUnitDataByUnitID(pell.iname)!.UniqueID;
        string usual = pell.training_time;
        try
        {
            foreach (string time in new[] { usual, "1:30", "x:15", "3" })
            {
                pell.training_time = time;
                var known = new GuildTrainingUnit();
                known.Deserialize(pell);
                Ask("guild_training/set", "\"no\":1,\"unit_iid\":0");
                var slot = Read<ReqGuildTrainingSet.Response>(Ask("guild_training/set", $"\"no\":1,\"unit_iid\":{unit}")).training_slots.Single();
                Assert.Equal(known.TrainingTime.TotalMinutes, Math.Round((TimeManager.FromUnixTime(slot.end_time) - Calendar.Now).TotalMinutes));
            }
        }
        finally
        {
            pell.training_time = usual;
        }
    }

    [Fact]
    public void What_was_learned_in_a_larger_guild_counts_in_a_smaller_one()
    {
        long unit = GameManager.Instance.Player.FindUnitDataByUnitID("UN_V2_PELL")!.UniqueID;
        Assert.Equal(EErrCode.Success, OutcomeOf("guild_training/set", $"'no':3,'unit_iid':{unit}"));
        Calendar.Ahead += TimeSpan.FromHours(7);
        Ask("guild/leave");
        Calendar.Ahead += TimeSpan.FromHours(2);
        Assert.Equal(EErrCode.Success, OutcomeOf("guild/create", "'name':'Early Birds','award_id':'ge_trowel'"));

        var ground = Read<ReqGuildTraining.Response>(Ask("guild_training"));

        Assert.Equal(("UN_V2_PELL", 2), (ground.remove_units.Single(), ground.rewards.Single().num));
    }

    [Fact]
    public void Half_time_is_told_as_it_stood()
    {
        War();
        Calendar.Now = Calendar.Now.Date.AddHours(16.1);
        var points = Read<ReqGvGHalfTime.Response>(Ask("gvg/btl/half_time")).half_times;
        Assert.True(points[0].point > 0);
        Calendar.Now = Calendar.Now.Date.AddHours(24.1);
        Assert.Equal(points.Select(static side => side.point), Read<ReqGvGHalfTime.Response>(Ask("gvg/btl/half_time")).half_times.Select(static side => side.point));
        Assert.True(Read<ReqGvGRankingGroup.Response>(Ask("gvg/ranking/group")).ranking[0].point > points[0].point);
    }

    [Fact]
    public void A_master_declares_within_reach_before_morning()
    {
        Ask("guild/leave");
        Calendar.Ahead += TimeSpan.FromHours(38);
        Assert.Equal(EErrCode.Success, OutcomeOf("guild/create", "'name':'Early Birds','award_id':'ge_trowel'"));
        int home = War().nodes.Single(static node => node.state == (int)GvGNodeState.OccupySelf).id;
        Assert.Equal(EErrCode.GvG_NotAdjacentNode, OutcomeOf("gvg/node/declare", "'id':13"));
        Assert.Equal(EErrCode.Success, OutcomeOf("gvg/node/declare", $"'id':{home + 6}"));
        Assert.Equal(EErrCode.GvG_BtlOutOfPeriod, OutcomeOf("gvg/btl", $"'id':{home + 6}"));
        Calendar.Ahead += TimeSpan.FromHours(8);
        Assert.Equal(EErrCode.GvG_DeclareOutOfPeriod, OutcomeOf("gvg/node/declare", "'id':6"));
        Assert.Equal(EErrCode.Success, OutcomeOf("gvg/btl", $"'id':{home + 6}"));
    }

    private static string Challenge(ReqGuildRaid.Response raid, GuildRaidBattleType type = GuildRaidBattleType.Main) =>
        $"\"round\":{raid.current.round},\"boss_id\":{raid.boss_info.boss_id},\"battle_type\":{(int)type},\"unit_strength_total\":1";

    private ReqGuildRaid.Response Raid() => Read<ReqGuildRaid.Response>(Ask("guildraid"));

    private ReqGvG.Response War() => Read<ReqGvG.Response>(Ask("gvg"));

    private Json_Battle Fight(ReqGuildRaid.Response raid, int left, int turns, GuildRaidBattleType type = GuildRaidBattleType.Main)
    {
        GameManager.Instance.Player.FindPartyOfType(PlayerPartyTypes.GuildRaid).SetUnitUniqueID(0, units[0]);
        Ask(new ReqParty(static _ => { }));
        var battle = Read<Json_Battle>(Ask("guildraid/btl/req", Challenge(raid, type)));
        Assert.Equal(EErrCode.Success, OutcomeOf("guildraid/btl/end",
            $"'btlid':{battle.btlid},'boss_info':{{'boss_id':{raid.boss_info.boss_id},'current_hp':{left}}},'btlendparam':{{'turn':{turns}}}"));
        return battle;
    }
}
