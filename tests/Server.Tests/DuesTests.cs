using Server.Calls;

namespace Server.Tests;

/// <summary>Days, weeks and seasons end while a player is away. Whatever was reached in them waits in the letterbox.</summary>
public class DuesTests : SeasonedTest
{
    // A Monday, on which the neighbours have left something of the world's first boss.
    public DuesTests() => Calendar.Now = new(2026, 6, 8, 7, 0, 0);

    /// <summary>How to earn what each letter brings, and one thing that lies in it. Whoever adds something that ends adds a line here.</summary>
    private Dictionary<string, (Action Earn, string Thing)> Earning => new()
    {
        ["BELFRY_SEASON"] = (() => Fight("vs/towermatch", $"'iname':'{Read<ReqVersusStatus.Response>(Ask("vs/status")).vstower_id}','deck_id':1"), "1 IT_LETTER"),
        ["GEM_BONUS_LEFT"] = (() => Ask("test/gems"), "1 IT_BREAD"),
        ["GUILD_RAID_PLACE"] = (HitTheGuildsBoss, "30000 gold"),
        ["MISSIONS_LEFT"] = (static () => { }, "3 IT_POSTCARD"), // this player has won quests today
        ["POINTS_LEFT"] = (() => Fight("btl/com", "'iname':'QE_PT_REGATTA_1','partyid':0", "'point_quest_param':{'action_num':1,'dead_num':0,'missions':[]},"), "2 IT_BREAD"),
        ["POINTS_PLACE"] = (static () => { }, "3 IT_BREAD"), // by the same battle
        ["RAID_SEASON"] = (BeatABoss, "50 IT_COIN_EVENT"),
        ["RANKED_MISSIONS"] = (() => Fight("vs/rankmatch", $"'iname':'{Read<ReqRankMatchStart.Response>(Ask("vs/rankmatch/start")).enabletime!.iname}','npc_id':1"), "10000 gold"),
        ["SEASON_LEFT"] = (static () => { }, "1 IT_BOOTS_GLASS"), // this player has reached some ranks
        ["TREASURES"] = (() => Array.ForEach(["MS_DAILY_LOGIN", "MS_DAILY_FIRST"], mission => Ask("trophy/reward", $"'trophyprogs':[{{'iname':'{mission}','pts':[1],'ymd':{Today},'rewarded_at':{Today}}}]")), "1000 gold"),
        ["WORLD_RAID"] = (HitAWorldBoss, "2 IT_LETTER"),
    };

    private int Today => Calendar.Now.ToYMD();

    /// <summary>One signs in every day and one stays away for two months: both get everything, once.</summary>
    [Theory]
    [InlineData(1, 30)]
    [InlineData(60, 60)]
    public void What_was_reached_comes_by_letter_once(int pause, int days)
    {
        Assert.Equal(Dues.Letters, Earning.Keys.Order(StringComparer.Ordinal));
        FormParties();
        foreach (var (earn, _) in Earning.Values) earn();
        Ask("login");
        Assert.Empty(Letters());

        for (int day = 0; day < days; day += pause)
        {
            Calendar.Ahead += TimeSpan.FromDays(pause);
            Ask("login");
        }
        Ask("login");
        var letters = Letters();
        Assert.Equal(Dues.Letters, letters.Select(static letter => letter.msg).Order(StringComparer.Ordinal));
        Assert.All(letters, letter => Assert.Contains(Earning[letter.msg].Thing, letter.gifts.Select(static gift => gift.gold > 0 ? $"{gift.gold} gold" : $"{gift.num} {gift.iname}")));
    }

    /// <summary>Whoever's clock was ahead plays the rest of the season when it has been put right.</summary>
    [Fact]
    public void A_place_that_a_clock_paid_too_early_is_not_paid_again()
    {
        foreach (bool isFirst in (bool[])[true, false])
        {
            foreach (string letter in (string[])["BELFRY_SEASON", "RANKED_MISSIONS"]) Earning[letter].Earn();
            Calendar.Ahead += TimeSpan.FromDays(40);
            Ask("login");
            Assert.Equal(isFirst, Read<ReqRankMatchReward.Response>(Ask("vs/rankmatch/reward")).schedule_id > 0);
            Assert.Single(Letters(["BELFRY_SEASON"]));
            if (isFirst) Calendar.Ahead -= TimeSpan.FromDays(40);
            Ask("login");
        }
    }

    /// <summary>Its letter is written first, and stars that it added to the new week would take the old one's place.</summary>
    [Fact]
    public void A_mission_left_on_a_Saturday_leaves_the_treasures_of_its_week_alone()
    {
        string[] missions = ["MS_DAILY_LOGIN", "MS_DAILY_FIRST", "MS_DAILY_WIN", "MS_DAILY_LEVEL", "MS_DAILY_SUMMON"];
        for (int day = 0; day < 5; day++)
        {
            Ask("login");
            Array.ForEach(missions, mission => Ask("trophy/reward", $"'trophyprogs':[{{'iname':'{mission}','pts':[9],'ymd':{Today},'rewarded_at':{Today}}}]"));
            Calendar.Ahead += TimeSpan.FromDays(1);
        }
        Ask("login");
        Ask("trophy/exec", $"'trophyprogs':[{{'iname':'MS_DAILY_SUMMON','pts':[1],'ymd':{Today}}}]");
        Calendar.Ahead += TimeSpan.FromDays(2);
        Ask("login");
        Assert.Contains(Letters(["TREASURES"]).SelectMany(static letter => letter.gifts), static gift => gift.iname == "IT_MEMOIR");
    }

    [Fact]
    public void What_was_left_of_a_day_is_paid_also_if_its_midnight_comes_twice()
    {
        Ask("login");
        foreach (double hours in (double[])[0, 17.5, -1, 1, 24]) // to half past midnight, and back for an hour
        {
            Calendar.Ahead += TimeSpan.FromHours(hours);
            Ask("trophy");
        }
        Assert.Single(Letters(["MISSIONS_LEFT"]));
    }

    /// <summary>The stars of the new day or week take the place of the old ones.</summary>
    [Fact]
    public void A_treasure_that_is_reached_before_a_second_midnight_is_paid_although_new_stars_come_first()
    {
        Ask("login");
        foreach (double hours in (double[])[17.5, -1, 1])
        {
            Calendar.Ahead += TimeSpan.FromHours(hours);
            Ask("trophy");
            if (hours < 17) Earning["TREASURES"].Earn();
        }
        Ask("login");
        Assert.Single(Letters(["TREASURES"]));
    }

    [Fact]
    public void Seasons_are_paid_also_before_one_that_a_clock_paid_months_ahead()
    {
        FormParties();
        Calendar.Ahead += TimeSpan.FromDays(90);
        HitTheGuildsBoss();
        Calendar.Ahead += TimeSpan.FromDays(30);
        Ask("login");
        Assert.Single(Letters(["GUILD_RAID_PLACE"]));
        Calendar.Ahead -= TimeSpan.FromDays(120);
        Ask("login");
        HitTheGuildsBoss();
        Calendar.Ahead += TimeSpan.FromDays(30);
        Ask("login");
        Assert.Equal(2, Letters(["GUILD_RAID_PLACE"]).Length);
    }

    [Fact]
    public void What_cannot_be_reckoned_keeps_nobody_from_the_rest()
    {
        string[] own = ["GEM_BONUS_LEFT", "RANKED_MISSIONS"];
        foreach (string letter in own) Earning[letter].Earn();
        Calendar.Ahead += TimeSpan.FromDays(30);
        Assert.Equal(VIDA.Network.EErrCode.Success, OutcomeOf("test/broken"));
        Assert.Equal(own, Letters(own).Select(static letter => letter.msg).Order(StringComparer.Ordinal));
        Assert.Contains(Errors, static line => line.Contains("RANKED_MISSIONS"));
    }

    /// <summary>Somebody else is paid, too, who has reached a class that there isn't.</summary>
    [Answers("test/broken")]
    internal static void PayBroken(Call call)
    {
        var other = call.As(99_999);
        var notes = other.Player.Ranked.Change();
        (notes.Season, notes.Class, notes.Wins) = (Players.Tables.World.Quests.VersusRank[0].id, 99, 1);
        Dues.Pay(other);
    }

    [Fact]
    public void Whoever_dissolves_a_guild_is_paid_for_the_place_that_it_had()
    {
        GameManager.Instance.Player.FindPartyOfType(PlayerPartyTypes.GuildRaid).SetUnitUniqueID(0, GameManager.Instance.Player.Units![0].UniqueID);
        Ask(new ReqParty(static _ => { }));
        Ask("guild/create", "'name':'Brief Encounter','award_id':'ge_trowel'");
        HitTheGuildsBoss();
        Calendar.Ahead += TimeSpan.FromDays(1);
        Ask("login");
        Assert.Equal(VIDA.Network.EErrCode.Success, OutcomeOf("guild/dissolute"));
        Calendar.Ahead += TimeSpan.FromDays(30);
        Ask("login");
        Assert.Single(Letters(["GUILD_RAID_PLACE"]));
    }

    /// <summary>Whom or what to choose is asked once in a game.</summary>
    [Fact]
    public void Letters_that_hold_a_choice_wait_for_whoever_stays_away()
    {
        Ask("login");
        foreach (int _ in (int[])[0, 1])
        {
            Calendar.Ahead += TimeSpan.FromDays(40);
            Ask("login");
            Assert.Equal(["FERRULE", "INVITATION"], Letters(["FERRULE", "INVITATION"]).Select(static letter => letter.msg).Order(StringComparer.Ordinal));
        }
    }

    [Fact]
    public void Whoever_joins_a_guild_gets_nothing_for_what_it_had_done_before()
    {
        Earning["POINTS_LEFT"].Earn();
        Calendar.Ahead += TimeSpan.FromDays(30);
        Ask("login");
        Ask("test/winners");
        Calendar.Ahead += TimeSpan.FromDays(1);
        Ask("login");
        Assert.Single(Letters(["POINTS_LEFT"]));
    }

    [Answers("test/winners")]
    internal static void JoinWinners(Call call)
    {
        var winner = call.As(99_999).Player;
        winner.Sagas.Change().Scores = [new() { Quest = "QE_PT_REGATTA_1", Round = call.Player.Sagas.Now.Scores[0].Round, Total = 99_999 }];
        var guild = call.Commons.Guilds.Add(new() { Id = call.Commons.NextId(), Members = [winner.Id, call.Player.Id] });
        (call.Player.Membership.Change().gid, call.Player.Membership.Now.joined_at) = ((int)guild.Id, call.Now);
    }

    /// <summary>The handbook's end brings the pass for good, but not for the seasons before.</summary>
    [Fact]
    public void The_handbook_brings_the_second_row_of_its_own_season_and_of_no_earlier_one()
    {
        Ask("login");
        Calendar.Ahead += TimeSpan.FromDays(30);
        Ask("login");
        Ask("test/handbook");
        Ask("login");
        Assert.Empty(Cards());

        Calendar.Ahead += TimeSpan.FromDays(30);
        Ask("login");
        Assert.Equal("CC_TILERS_ROW", Assert.Single(Cards()).iname);

        IEnumerable<Json_GiftConceptCard> Cards() => Letters(["SEASON_LEFT"]).SelectMany(static letter => letter.gifts).Select(static gift => gift.concept_card).Where(static card => card is { num: > 0 });
    }

    /// <summary>Its seasons are further away than the tables reach.</summary>
    [Fact]
    public void Whoever_played_by_a_clock_that_was_years_ahead_gets_home_and_into_every_room()
    {
        FormParties();
        BeatABoss();
        Ask(new ReqRaidSelect());
        HitTheGuildsBoss();
        Ask("gvg");
        Ask("test/years");
        Ask(new ReqRaidSelect());
        Assert.NotNull(Read<ReqRaid.Response>(Ask("raidboss")).raidboss_current);
        Ask("test/years");
        Calendar.Ahead += TimeSpan.FromDays(1);
        foreach (string path in (string[])["login", "raidboss", "guildraid", "gvg"]) Assert.Equal((path, VIDA.Network.EErrCode.Success), (path, OutcomeOf(path)));
    }

    [Answers("test/years")]
    internal static void MoveSeasons(Call call)
    {
        const int far = 10_000;
        call.Player.Hunt.Change().Season += far;
        foreach (var boss in call.Commons.RaidBosses.All.ToList()) call.Commons.RaidBosses.Change(boss.Id)!.Boss += far;
        foreach (var war in call.Commons.GuildWars.All.ToList()) call.Commons.GuildWars.Change(war.Id)!.Period += far;
        foreach (var raid in call.Commons.GuildRaids.All.ToList())
        {
            call.Commons.GuildRaids.Remove(Players.GuildRaid.KeyOf(raid.Guild, raid.Period));
            raid.Period += far;
            call.Commons.GuildRaids.Add(raid);
        }
    }

    [Answers("test/handbook")]
    internal static void FinishHandbook(Call call)
    {
        foreach (var page in Players.Tables.World.Master.Challenge!) call.Player.Challenges.Add(new() { iname = page.iname, pts = [1], ymd = call.Date.ToYMD(), rewarded_at = call.Date.ToYMD() });
    }

    [Answers("test/gems")]
    internal static void Spend(Call call) => call.SpendCoin(50, VIDA.Network.EErrCode.Unknown);

    private Json_Mail[] Letters() => Letters(Dues.Letters);

    private Json_Mail[] Letters(IEnumerable<string> wanted) => [.. Read<Json_MailPage>(Ask("mail", $"'page':{FlowNode_ReqAllMail.Everything},'isPeriod':0,'isRead':0")).mails.list.Where(mail => wanted.Contains(mail.msg))];

    private void FormParties()
    {
        foreach (var kind in (PlayerPartyTypes[])[PlayerPartyTypes.Raid, PlayerPartyTypes.GuildRaid]) GameManager.Instance.Player.FindPartyOfType(kind).SetUnitUniqueID(0, GameManager.Instance.Player.Units![0].UniqueID);
        Ask(new ReqParty(static _ => { }));
    }

    private void BeatABoss()
    {
        var found = Read<ReqRaidSelect.Response>(Ask(new ReqRaidSelect())).raidboss_current;
        End("raidboss/btl/end", Read<Json_Battle>(Ask(new ReqRaidBtlReq(found.area_id, found.boss_info.boss_id, 1, "", null!))).btlid, $"'boss_info':{{'boss_id':{found.boss_info.boss_id},'current_hp':0}},");
        Ask(new ReqRaidRewardBeat(found.area_id, found.boss_info.boss_id, 1, found.uid));
    }

    private void HitTheGuildsBoss()
    {
        Ask("guild/apply/auto/join");
        var raid = Read<ReqGuildRaid.Response>(Ask("guildraid"));
        Fight("guildraid/btl", $"'round':{raid.current.round},'boss_id':{raid.boss_info.boss_id},'battle_type':1,'unit_strength_total':1", $"'boss_info':{{'boss_id':{raid.boss_info.boss_id},'current_hp':1}},");
    }

    private void HitAWorldBoss()
    {
        var battle = Read<Json_Battle>(Ask(new ReqWorldRaidBtlReq("QE_WR_01", null!)));
        End("worldraid/btl/end", battle.btlid, $"'status':'lose','boss_info':{{'current_hp':{battle.btlinfo!.worldraid!.current_hp - 100}}},");
    }

    private void Fight(string path, string begin, string told = "") => End(path + "/end", Read<Json_Battle>(Ask(path + "/req", begin)).btlid, told);

    private void End(string path, long battle, string told) =>
        Ask(path, $"'btlid':{battle},{told}'btlendparam':{{'result':'win','missions':[1,1,1],'turn':0,'inputs':[],'damages':[]}}");
}
