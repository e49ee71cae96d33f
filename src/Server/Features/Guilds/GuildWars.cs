using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>A week's war over a map: guilds declare on places, beat their guards, and score for what they hold.</summary>
internal static partial class GuildWars
{
    private const int RefreshWait = 5, AutoRefreshWait = 120, MostLines = 50, GuardsPerPage = 5, MembersPerPage = 20;

    private static readonly Lazy<List<GvGPeriodParam>> AllSeasons = new(static () => [.. World.GvGPeriod.Select(static json =>
    {
        var season = new GvGPeriodParam();
        season.Deserialize(json);
        return season;
    })]);

    private static Json_QuestList World => Tables.World.Quests;
    private static List<GvGPeriodParam> Seasons => AllSeasons.Value;

    /// <summary>How the war's door stands for a guild: a number above 0 opens it.</summary>
    public static int EntryOf(Call call, Guild guild) => (int)(
        Seasons.Exists(season => season.IsPrepared(call.Date)) ? GuildManager.GvGEntryStatus.MATCHINGPROCESS
        : Seasons.Find(season => season.IsShown(call.Date)) is not { } shown ? GuildManager.GvGEntryStatus.RESTTIME
        : guild.GoesToWar && (call.Date < shown.EndAt || WarOf(call, guild) is not null) ? GuildManager.GvGEntryStatus.MATCHING_OK
        : GuildManager.GvGEntryStatus.NOT_MATCHING);

    /// <summary>Whether guilds can choose for or against the war. The choice stands from its preparation to its last day.</summary>
    public static bool MayChoose(Call call) => !Seasons.Exists(season => season.PrepareAt <= call.Date && call.Date < season.EndAt);

    /// <summary>Whether a member has sent somebody out today.</summary>
    public static bool HasFought(Call call, PlayerState member) => member.AtWar.Now is { Used.Count: > 0 } notes && notes.Day == call.Today;

    [Answers("gvg")]
    public static object Look(Call call)
    {
        var (war, side, period) = Own(call);
        var (notes, gear) = (Today(call), GearInUse(call, war));
        var guilds = war.Sides.Select(other => call.Commons.Guilds.Find(other.Guild)).OfType<Guild>().Select(guild => LeagueView(call, guild)).ToList();
        var answer = new ReqGvG.Response
        {
            nodes = NodesOf(war, side, period), matching_order = [.. guilds.Select(static guild => guild.id)], guilds = [.. guilds.Where(guild => guild.id != side.Guild)],
            my_guild = guilds.First(guild => guild.id == side.Guild), used_units = UsedUnits(call, war), declare_num = period.DeclareNum - side.Declared,
            refresh_wait_sec = RefreshWait, auto_refresh_wait_sec = AutoRefreshWait, declare_cool_time = NextDeclaration(side, period),
            used_artifacts = Told(gear.Artifacts), used_cards = Told(gear.Cards), used_runes = Told(gear.Runes), result_daily = notes.Daily!, result = notes.Season!, my_league = war.IsOver ? null! : notes.League!, // the new league is told of when its season begins
        };
        (notes.Daily, notes.Season, notes.League) = (null, null, war.IsOver ? notes.League : null);
        return answer;
    }

    [Answers("gvg/node/declare")]
    public static object Declare(Call call)
    {
        var (war, side, period) = Own(call);
        var place = Asked(call, war);
        Call.Check(Guilds.Leads(call.Player), EErrCode.GvG_CanNotAuthorityInDeclare);
        Call.Check(period.PhaseAt(call.Date).Phase == GvGManager.GvGStatus.Declaration, EErrCode.GvG_DeclareOutOfPeriod);
        Call.Check(side.Declared < period.DeclareNum, EErrCode.GvG_DeclareLimitOver);
        Call.Check(call.Now >= NextDeclaration(side, period), EErrCode.GvG_IsDeclareCoolTime);
        Call.Check(place.Attacker == 0, EErrCode.GvG_AlreadyDeclare);
        Call.Check(InReach(war, side).Contains(place), EErrCode.GvG_NotAdjacentNode);
        place.Attacker = side.Guild;
        place.DeclaredAt = call.Now;
        side.Declared += 1;
        side.DeclaredAt = call.Now;
        return new ReqGvGNodeDeclare.Response
        {
            nodes = NodesOf(war, side, period), declare_num = period.DeclareNum - side.Declared, refresh_wait_sec = RefreshWait, auto_refresh_wait_sec = AutoRefreshWait,
            declare_cool_time = NextDeclaration(side, period),
        };
    }

    [Answers("gvg/node/detail")]
    public static object Guards(Call call)
    {
        var place = Asked(call, Own(call).War);
        return new ReqGvGNodeDetail.Response { defenses = GuardsOf(call, place), totalPage = PagesOf(place), total_beat_num = place.Repelled };
    }

    [Answers("gvg/node/defense/entry")]
    public static object PostGuard(Call call)
    {
        var (war, side, period) = Own(call);
        var place = Asked(call, war);
        Call.Check(place.Holder == side.Guild, EErrCode.GvG_HasNotCapture);
        Call.Check(place.Guards.Count < NodeOf(place).defense_max, EErrCode.GvG_MaxDefense);
        var (party, missing) = Muster(call, war, period);
        Call.Check(party.Units.Length >= period.DefenseUnitMin, EErrCode.GvG_NotReachedDefenseUnitMinNum);
        if (missing.Length == 0)
        {
            place.Guards.Add(party);
            var notes = Today(call);
            SendOut(notes, party);
            if (notes.Party is { Wins: 0 }) notes.Party = null; // it hasn't fought, so its units were free to be posted
        }
        var gear = GearInUse(call, war);
        return new ReqGvGNodeDefenseEntry.Response
        {
            defenses = GuardsOf(call, place), used_units = UsedUnits(call, war), totalPage = PagesOf(place), total_beat_num = place.Repelled, unavailable_items = missing,
            used_artifacts = Told(gear.Artifacts), used_cards = Told(gear.Cards), used_runes = Told(gear.Runes),
        };
    }

    [Answers("gvg/ranking/group")]
    public static object Standings(Call call) => new ReqGvGRankingGroup.Response
    {
        update_at = call.Now,
        ranking = [.. Ranked(call, Own(call).War).Select((line, i) =>
        {
            var view = Guilds.View<JSON_GvGRankingData>(call, line.Guild);
            (view.rank, view.point) = (i + 1, line.Side.Points);
            return view;
        })],
    };

    [Answers("gvg/ranking/beat")]
    public static object BestAttackers(Call call)
    {
        var (lines, pages) = Best(call, Own(call).War.Attacks);
        return new ReqGvGBeatRanking.Response { ranking_beat = lines, totalPage = pages };
    }

    [Answers("gvg/ranking/defense_num")]
    public static object BestGuards(Call call)
    {
        var (lines, pages) = Best(call, Own(call).War.Defences);
        return new ReqGvGDefenseRanking.Response { ranking_defense_num = lines, totalPage = pages };
    }

    /// <summary>A league's guilds by their rate, or all guilds. Without a first rank it is the page around the one that is named.</summary>
    [Answers("gvg/league")]
    public static object League(Call call)
    {
        var members = LeagueTable(call, call.Text("league_id"));
        int limit = (int)Math.Clamp(call.Number("limit"), 1, MostLines), first = (int)call.Number("target_rank");
        if (first < 1) first = Math.Max(members.FindIndex(guild => guild.Id == call.Number("gid")) + 1 - limit / 2, 1);
        return new ReqGvGLeague.Response
        {
            guilds = [.. members.Index().Skip(first - 1).Take(limit).Select(line =>
            {
                var view = LeagueView(call, line.Item);
                view.league!.rank = line.Index + 1;
                return view;
            })],
            total_count = members.Count, my_league = LeagueView(call, Guilds.Own(call)).league,
        };
    }

    [Answers("gvg/reward")]
    public static object Reward(Call call)
    {
        string[] earned = Post(call);
        return earned.Length == 0 ? new ReqGvGReward.Response() : new ReqGvGReward.Response { status = (int)FlowNode_ReqGvGReward.GvGRewardStatus.HomeGift, reward_ids = earned };
    }

    /// <summary>Only members ask for their pay, so whoever leaves gets it unasked. How this guild has done is nothing to tell in the next one's room.</summary>
    public static void SendLeft(Call call)
    {
        CatchUpWithDays(call);
        Post(call);
        var notes = call.Player.AtWar.Change();
        (notes.Daily, notes.Season, notes.League) = (null, null, null);
    }

    private static string[] Post(Call call)
    {
        string[] earned = [.. call.Player.AtWar.Now.Rewards];
        if (earned.Length == 0) return [];
        call.Player.AtWar.Change().Rewards = [];
        Guilds.Send(call, "GUILD_WAR", earned.SelectMany(static id => World.GvGReward.First(set => set.id == id).rewards).Select(static reward => (reward.item_type, reward.item_iname, reward.item_num)));
        return earned;
    }

    private static JSON_GvGNodeParam NodeOf(GuildWar.Place place) => World.GvGNode.First(node => node.id == place.Id);

    private static GuildWar.Place Asked(Call call, GuildWar war) => Call.Need(war.Places.Find(place => place.Id == call.Number("id")), EErrCode.GvG_NotDeclareNode);

    private static int NextDeclaration(GuildWar.Side side, GvGPeriodParam period) => (int)side.DeclaredAt + period.DeclarationCoolMinites * 60;

    private static List<GuildWar.Place> InReach(GuildWar war, GuildWar.Side side)
    {
        int[] held = [.. war.Places.Where(place => place.Holder == side.Guild).Select(static place => place.Id)];
        return war.Places.FindAll(place => place.Attacker == 0 && place.Holder != side.Guild && GvGDay.IsInReach(NodeOf(place).rank, NodeOf(place).adjacent_node, held));
    }

    /// <summary>When the place can be attacked: its holder is warned first.</summary>
    private static long OpensAt(GuildWar.Place place, GvGPeriodParam period) => place.Attacker == 0 ? 0 : place.DeclaredAt + period.DeclaredCoolMinutes * 60;

    private static JSON_GvGNodeData[] NodesOf(GuildWar war, GuildWar.Side side, GvGPeriodParam period) => [.. war.Places.Select(place => new JSON_GvGNodeData
    {
        iid = place.Id, id = place.Id, gid = (int)place.Holder, declared_gid = (int)place.Attacker, capture_time = place.Since, defense_party_num = place.Guards.Count,
        attack_enable_time = OpensAt(place, period),
        state = (int)(place.Holder == side.Guild ? place.Attacker == 0 ? GvGNodeState.OccupySelf : GvGNodeState.DeclaredEnemy
            : place.Attacker == side.Guild ? GvGNodeState.DeclareSelf : place.Attacker != 0 ? GvGNodeState.DeclareOther
            : place.Holder == 0 ? GvGNodeState.Npc : GvGNodeState.OccupyOther),
    })];

    private static int PagesOf(GuildWar.Place place) => Math.Max((place.Guards.Count + GuardsPerPage - 1) / GuardsPerPage, 1);

    /// <summary>The page that the request names, or the last one if there are no longer so many.</summary>
    private static JSON_GvGParty[] GuardsOf(Call call, GuildWar.Place place) => [.. place.Guards.Chunk(GuardsPerPage).ElementAtOrDefault((int)Math.Min(call.Number("page"), PagesOf(place)) - 1)?.Select(party => new JSON_GvGParty
    {
        id = party.Id, win_num = party.Wins, beat_num = party.Wins, is_npc = party.IsNpc ? 1 : 0, units = party.IsNpc ? [] : party.Units,
        npc_units = party.IsNpc ? Array.ConvertAll(party.Units, static unit => new JSON_GvGPartyNPC { iid = (int)unit.iid, hp = unit.hp }) : [],
        name = call.FindPlayer(party.Player)?.Data.Now.name ?? "Wardens", role = call.FindPlayer(party.Player)?.Membership.Now.role_id ?? 0,
    }) ?? []];

    private static PlayerState.WarNotes Today(Call call)
    {
        var notes = call.Player.AtWar.Change();
        if (notes.Day != call.Today) (notes.Day, notes.Used, notes.Gear, notes.Party) = (call.Today, [], new(), null);
        return notes;
    }

    /// <summary>
    /// Who was sent out today rests for the day. Who stands guard since an earlier day is taken until the party is beaten or the war is over, but
    /// doesn't count against today's number.
    /// </summary>
    private static JSON_GvGUsedUnitData[] UsedUnits(Call call, GuildWar war)
    {
        var (today, posted) = (Today(call).Used, war.Places.SelectMany(static place => place.Guards).Where(party => party.Player == call.Player.Id));
        var guards = posted.SelectMany(static party => party.Units).Select(static unit => unit.iid).ToHashSet();
        var lastDay = Own(call).Period.EndAt.AddTicks(-1);
        return [.. today.Union(guards).Select(id => new JSON_GvGUsedUnitData
        {
            uiid = (int)id, limit = DayOf(guards.Contains(id) && lastDay > call.Date ? lastDay : call.Date), used = DayOf(call.Date.AddDays(today.Contains(id) ? 0 : -1)),
        })];

        static string DayOf(DateTime date) => date.ToString("yyyy-MM-dd", System.Globalization.CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// The party that the request names, if the day's rule lets it out. Where it wears what is in use, the player is asked first; who
    /// insists goes without.
    /// </summary>
    private static (GuildWar.Party Party, JSON_GvGUsedItems[] Missing) Muster(Call call, GuildWar war, GvGPeriodParam period)
    {
        List<JSON_GvGUnitOverWriteData> wishes = [.. (call.Read<PartyRequest>().party ?? []).OfType<JSON_GvGUnitOverWriteData>().DistinctBy(static member => member.unit_iid)];
        long[] ids = [.. wishes.Select(static member => member.unit_iid)];
        var rule = World.GvGRule.First(rule => rule.iname == period.RuleAt(call.Date));
        var phase = period.PhaseAt(call.Date).Phase;
        int most = phase.IsOffence() || phase == GvGManager.GvGStatus.OffenseCoolTime ? rule.unit_cnt : rule.def_unit_cnt;
        Call.Check(phase != GvGManager.GvGStatus.Finished, EErrCode.GvG_BtlOutOfPeriod);
        Call.Check(ids.Length is > 0 and <= PartySize, EErrCode.GvG_NotMatchUnit);
        Call.Check(!Array.Exists(UsedUnits(call, war), used => ids.Contains(used.uiid)), EErrCode.GvG_NotUsedUnit);
        Call.Check(most == 0 || Today(call).Used.Count + ids.Length <= most, EErrCode.GvG_ExceedUnitUsedCount);
        Call.Check(rule.cnds_birth is not { Length: > 0 } lands || Array.TrueForAll(ids, id => lands.Contains(Tables.World.Find<JSON_UnitParam>(call.Player.Units.Find(id)?.iname)?.birth_id ?? 0)), EErrCode.GvG_NotMatchUnit);
        var (party, gear) = (PartyOf(call, call.Player.Id, wishes.Select(wish => Dressed(call, wish))), GearInUse(call, war));
        var missing = Unavailable(party, gear);
        if (missing.Length == 0 || call.Number("is_force") == 0) return (party, missing);
        TakeOff(party, gear);
        return (party, []);
    }

    private static void SendOut(PlayerState.WarNotes notes, GuildWar.Party party)
    {
        notes.Used = [.. notes.Used.Union(party.Units.Select(static unit => unit.iid))];
        notes.Gear = notes.Gear.With(party.Units);
    }

    private static JSON_GvGLeagueParam LeagueOf(Guild guild) => World.GvGLeague.Last(league => league.min_rate <= guild.Rate);

    private static List<Guild> LeagueTable(Call call, string league) =>
        [.. call.Commons.Guilds.All.Where(guild => league.Length == 0 || LeagueOf(guild).id == league).OrderByDescending(static guild => guild.Rate)];

    private static JSON_GvGLeagueData LeagueData(Call call, Guild guild) =>
        new() { id = LeagueOf(guild).id, rate = guild.Rate, rank = LeagueTable(call, LeagueOf(guild).id).FindIndex(other => other.Id == guild.Id) + 1 };

    private static JSON_GvGLeagueViewGuild LeagueView(Call call, Guild guild)
    {
        var view = Guilds.View<JSON_GvGLeagueViewGuild>(call, guild);
        view.league = LeagueData(call, guild);
        return view;
    }

    /// <summary>Guilds that were dissolved meanwhile are left out.</summary>
    private static List<(GuildWar.Side Side, Guild Guild)> Ranked(Call call, GuildWar war) => [.. war.Sides.OrderByDescending(static side => side.Points)
        .Select(side => (side, Guild: call.Commons.Guilds.Find(side.Guild)!)).Where(static line => line.Guild is not null)];

    /// <summary>The page that the request names. Who has beaten as many has the same place.</summary>
    private static (JSON_GvGScoreRanking[] Lines, int Pages) Best(Call call, Dictionary<long, int> beaten)
    {
        var page = beaten.OrderByDescending(static line => line.Value).Chunk(MembersPerPage).ElementAtOrDefault((int)Math.Max(call.Number("page"), 1) - 1) ?? [];
        var lines = page.Select(line =>
        {
            var member = call.As(line.Key).Player;
            var place = member.Membership.Now;
            var leader = Guilds.LeaderOf(member);
            return new JSON_GvGScoreRanking
            {
                rank = 1 + beaten.Values.Count(score => score > line.Value), score = line.Value, name = member.Data.Now.name, level = member.Data.Now.lv, unit = leader.iname,
                skin = Array.Find(leader.jobs ?? [], job => job.iid == leader.select?.job)?.cur_skin ?? "", role = place.role_id, gid = (int)place.gid,
            };
        });
        return ([.. lines], Math.Max((beaten.Count + MembersPerPage - 1) / MembersPerPage, 1));
    }

    private sealed record PartyRequest(JSON_GvGUnitOverWriteData[]? party);
}
