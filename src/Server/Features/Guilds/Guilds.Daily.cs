using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// What each day in a guild brings: calling in, thanks for leading it, and missions that all work on together.
internal static partial class Guilds
{
    /// <summary>Counts something that the caller did towards the missions of the caller's guild, if there is one.</summary>
    /// <param name="quest">The quest that was won, for missions that name quests, chapters or difficulties.</param>
    public static void Count(Call call, GuildTrophyConditionTypes deed, JSON_QuestParam? quest = null, int by = 1)
    {
        if (Of(call, call.Player) is null) return;
        var guild = Own(call);
        Count(guild, deed, quest, by);
        MirrorMissions(call, guild);
    }

    /// <summary>Gives a reward of the kinds that guilds and their contests pay.</summary>
    public static void Pay(Call call, int type, string? iname, int num)
    {
        iname ??= "";
        switch ((RaidRewardType)type)
        {
            case RaidRewardType.Award: call.Player.Titles.Add(new(iname)); break;
            case RaidRewardType.GuildEmblem:
                if (Of(call, call.Player) is not null && Array.Find(World.GuildEmblem, emblem => iname == emblem.iname || iname == emblem.image) is { } earned && !Own(call).Awards.Contains(earned.iname))
                    Own(call).Awards.Add(earned.iname);
                break;
            case var kind: call.Grant(Enum.Parse<RewardType>(kind.ToString()), iname, num); break;
        }
    }

    /// <summary>The same by letter.</summary>
    public static void Send(Call call, string why, IEnumerable<(int Type, string Iname, int Num)> rewards) => call.Post(why, false, [.. ForLetter(call, rewards)]);

    /// <summary>What a letter can hold of such rewards, with things of one kind added up. The rest is given at once.</summary>
    public static List<Json_Gift> ForLetter(Call call, IEnumerable<(int Type, string Iname, int Num)> rewards)
    {
        List<Json_Gift> gifts = [];
        foreach (var same in rewards.GroupBy(static reward => (reward.Type, reward.Iname), static reward => reward.Num))
        {
            var ((type, iname), num) = (same.Key, same.Sum());
            switch ((RaidRewardType)type)
            {
                case RaidRewardType.Gold: gifts.Add(new() { gold = num }); break;
                case RaidRewardType.Coin: gifts.Add(new() { coin = num }); break;
                case RaidRewardType.Item: gifts.Add(new() { iname = iname, num = num }); break;
                default: Pay(call, type, iname, num); break;
            }
        }
        return gifts;
    }

    /// <summary>The first call of a day pays for how many came the day before; later ones only tell who is here.</summary>
    [Answers("guild/attend")]
    public static object Attend(Call call)
    {
        var guild = Own(call);
        var period = Call.Need(Array.Find(World.GuildAttend, period => IsNow(call, period.start_at, period.end_at)), EErrCode.Guild_OutOfAttendPeriod);
        var status = AttendanceOf(call);
        Call.Check(status != GuildManager.GuildAttendStatus.CAN_NOT_ATTENDED, EErrCode.Guild_NotAttendJoinDay);
        JSON_GuildAttendReward[] rewards = [];
        if (status == GuildManager.GuildAttendStatus.UNATTENDED)
        {
            call.Player.InGuild.Change().AttendedDay = call.Today;
            guild.Present.Add(call.Player.Id);
            Count(call, GuildTrophyConditionTypes.guild_attend);
            string? tier = period.rewards.Where(tier => tier.member_cnt <= guild.PresentYesterday).MaxBy(static tier => tier.member_cnt)?.reward_id;
            rewards = Array.Find(World.GuildAttendReward, set => set.id == tier)?.rewards ?? [];
            foreach (var reward in rewards) Pay(call, reward.item_type, reward.item_iname, reward.item_num);
        }
        return new ReqGuildAttend.Response
        {
            yesterday_attendance = guild.PresentYesterday, status = (int)status, rewards = rewards,
            attend_guild_member_uids = [.. guild.Present.Intersect(guild.Members).Select(id => call.As(id).Player.Data.Now.fuid)],
        };
    }

    [Answers("guild/role/reward")]
    public static object Thank(Call call)
    {
        var guild = Own(call);
        Call.Check(Leads(call.Player), EErrCode.Guild_MasterOnly);
        var bonus = Call.Need(
            Array.Find(World.GuildRoleBonus, bonus => bonus.role == RoleOf(call.Player) && IsNow(call, bonus.start_at, bonus.end_at)), EErrCode.Guild_OutOfMasterRewarPeriod);
        string? tier = bonus.rewards.Where(tier => tier.lv <= LevelOf(guild)).MaxBy(static tier => tier.lv)?.reward_id;
        var rewards = Array.Find(World.GuildRoleBonusReward, set => set.id == tier)?.rewards ?? [];
        if (call.Player.InGuild.Now.ThankedDay == call.Today) return Answer(GuildRoleBonusRewardReceive.eReceiveStatus.ALREADY_RECEIVED);
        call.Player.InGuild.Change().ThankedDay = call.Today;
        foreach (var reward in rewards) Pay(call, reward.item_type, reward.item_iname, reward.item_num);
        return Answer(GuildRoleBonusRewardReceive.eReceiveStatus.NOT_RECEIVED);

        ReqGuildRoleBonus.Response Answer(GuildRoleBonusRewardReceive.eReceiveStatus status) => new() { rewards = rewards, status = (int)status };
    }

    [Answers("guild/trophy")]
    public static object Progress(Call call)
    {
        MirrorMissions(call, Own(call));
        return new ReqGuildTrophy.Response { guild_trophies = [.. call.Player.LateGuildMissions.All, .. call.Player.GuildMissions.All] };
    }

    /// <summary>Clients name the day on which they claim. What is left of yesterday is paid before what was done today.</summary>
    [Answers("guild/trophy/reward")]
    public static object Claim(Call call)
    {
        MirrorMissions(call, Own(call));
        foreach (var claim in call.Read<ReqGuildTrophyReward.RequestParam>().guild_trophies ?? [])
        {
            var row = Call.Need(Array.Find(World.GuildTrophy, row => row.iname == claim?.iname), EErrCode.Guild_NotAchieveTrophy);
            Call.Check(claim.ymd >= Missions.Yesterday(call), EErrCode.Guild_PastTrophy);
            if (!call.Player.LateGuildMissions.Remove(row.iname))
            {
                var state = call.Player.GuildMissions.Change(row.iname)!;
                Call.Check(state.rewarded_at == 0, EErrCode.Guild_ReceivedTrophyReward);
                Call.Check(state.pts[0] >= row.ival, EErrCode.Guild_NotAchieveTrophy);
                state.rewarded_at = state.ymd;
            }
            foreach (var gift in GiftsOf(row)) call.Grant(gift);
        }
        var data = call.Player.Data.Now;
        return new ReqGuildTrophyReward.Response { player = new() { exp = data.exp, gold = data.gold, coin = data.coin, stamina = call.Energy() } };
    }

    /// <summary>Only members can collect, so what the guild has finished goes to the letterbox of whoever leaves. It doesn't pay again in another guild today.</summary>
    private static void SendFinished(Call call, Guild guild)
    {
        MirrorMissions(call, guild);
        List<Json_Gift> due = [];
        foreach (var row in World.GuildTrophy)
        {
            if (call.Player.LateGuildMissions.Remove(row.iname)) due.AddRange(GiftsOf(row));
            if (call.Player.GuildMissions.Find(row.iname) is not { rewarded_at: 0 } today || today.pts[0] < row.ival) continue;
            call.Player.GuildMissions.Change(row.iname)!.rewarded_at = today.ymd;
            due.AddRange(GiftsOf(row));
        }
        if (due.Count > 0) call.Post("GUILD_MISSIONS", dated: false, Dues.Summed(due));
    }

    private static IEnumerable<Json_Gift> GiftsOf(JSON_TrophyParam row)
    {
        var mission = new GuildTrophyParam();
        mission.Deserialize(row);
        if (mission.Gold + mission.Coin > 0) yield return new() { gold = mission.Gold, coin = mission.Coin };
        foreach (var (iname, num) in mission.Items) yield return new() { iname = iname, num = num };
    }

    /// <summary>Whether a player has been in the guild since before today.</summary>
    public static bool IsSettledIn(Call call, PlayerState player) => TimeManager.FromUnixTime(player.Membership.Now.joined_at) < call.Date.Date;

    private static GuildManager.GuildAttendStatus AttendanceOf(Call call) =>
        !IsSettledIn(call, call.Player) ? GuildManager.GuildAttendStatus.CAN_NOT_ATTENDED
        : call.Player.InGuild.Now.AttendedDay == call.Today ? GuildManager.GuildAttendStatus.ATTENDED
        : GuildManager.GuildAttendStatus.UNATTENDED;

    /// <summary>Seasons begin and end by the game's clock, wherever the computer stands.</summary>
    public static long SeasonTime(string date) => TimeManager.FromDateTime(MasterDate.Parse(date));

    private static bool IsNow(Call call, string from, string until) => MasterDate.ToUnixSec(from) <= call.Now && call.Now < MasterDate.ToUnixSec(until);

    private static void Count(Guild guild, GuildTrophyConditionTypes deed, JSON_QuestParam? quest, int by)
    {
        foreach (var mission in World.GuildTrophy.Where(mission => Counts(mission, deed, quest)))
            guild.Deeds[mission.iname] = Math.Min(guild.Deeds.GetValueOrDefault(mission.iname) + by, mission.ival);
    }

    private static bool Counts(JSON_TrophyParam mission, GuildTrophyConditionTypes deed, JSON_QuestParam? quest)
    {
        var asked = (GuildTrophyConditionTypes)mission.type;
        if (deed != GuildTrophyConditionTypes.winquest) return asked == deed;
        return asked switch
        {
            GuildTrophyConditionTypes.winquest => Names(name => name == quest?.iname),
            GuildTrophyConditionTypes.winquest_by_area => Names(name => name == quest?.area),
            GuildTrophyConditionTypes.winquest_by_mode => Names(name => (int)QuestParam.GetQuestDifficulties(name) == quest?.mode),
            GuildTrophyConditionTypes.winevent => quest?.type == (int)QuestTypes.Event,
            _ => false,
        };

        bool Names(Func<string, bool> fits) => mission.sval is not { Length: > 0 } || mission.sval.Any(fits);
    }

    /// <summary>What changes in the player's copy goes out with whatever answer has room for it.</summary>
    private static void MirrorMissions(Call call, Guild guild)
    {
        var (missions, late, yesterday) = (call.Player.GuildMissions, call.Player.LateGuildMissions, Missions.Yesterday(call));
        foreach (var old in late.All.Where(old => old.ymd != yesterday).ToList()) late.Remove(old.iname);
        foreach (var mission in World.GuildTrophy)
        {
            var seen = missions.Find(mission.iname);
            if (seen is { rewarded_at: 0 } && seen.ymd == yesterday && CountYesterday(seen) >= mission.ival)
                late.Add(new() { iname = mission.iname, ymd = seen.ymd, pts = [mission.ival] });
            if (seen?.ymd != call.Date.ToYMD()) seen = null;
            int count = guild.Deeds.GetValueOrDefault(mission.iname);
            if (seen?.pts[0] != count) missions.Add(new() { iname = mission.iname, ymd = call.Date.ToYMD(), pts = [count], rewarded_at = seen?.rewarded_at ?? 0 });
        }

        // The guild may have gone on after the player last looked.
        int CountYesterday(JSON_TrophyProgress seen) => Math.Max(seen.pts[0], IsSettledIn(call, call.Player) ? guild.DeedsYesterday.GetValueOrDefault(seen.iname) : 0);
    }
}
