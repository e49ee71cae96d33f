using Server.Calls;
using Server.Players;
using static VIDA.Network;
using Notes = Server.Players.PlayerState.HuntNotes;

namespace Server.Features;

// Calls for help. Neighbours answer the player's, and have bosses of their own that are too much for them.
internal static partial class Raids
{
    private const long Minute = 60, NeighbourWatch = 2 * Hour;
    private const int MinutesBetweenHelpers = 6, DamagePerLevel = 12, MostCalls = 30, MostComing = 5, RefreshWait = 10;

    [Answers("raidboss/rescue")]
    public static object Calls(Call call)
    {
        Own(call);
        Call.Check(call.Player.Data.Now.lv > World.Fix[0].raid_rescue_lv[0], EErrCode.Raid_CanNotRescuePlLvShort);
        CallFromNeighbours(call);
        int season = SeasonOf(call).id;
        var calls = from id in call.Commons.RaidBosses.All.Where(boss => boss.CalledAt > 0 && boss.Owner != call.Player.Id && RecordOf(boss).period_id == season && !IsOver(call, boss))
                        .Select(static boss => boss.Id).ToList()
                    let boss = BossAt(call, id)
                    let owner = call.As(boss.Owner).Player
                    let relation = RelationOf(call, owner)
                    where !IsDown(boss) && !boss.Left.Contains(call.Player.Id) && Reaches(call, boss, owner) && !Friends.AreEstranged(call.Player, owner)
                    orderby relation, boss.At descending
                    select new JSON_RaidRescueMember
                    {
                        uid = owner.Data.Now.fuid, name = owner.Data.Now.name, lv = owner.Data.Now.lv, member_type = (int)relation, unit = Supports.UnitOf(owner),
                        selected_award = owner.Data.Now.selected_award ?? "", lastlogin = (int)Guilds.SeenAt(call, owner), area_id = boss.Area, boss_id = boss.Boss, round = boss.Round,
                        current_hp = MostHealth(boss) - boss.Lost(), start_time = boss.At,
                    };
        return new ReqRaidRescue.Response { sos = [.. calls.Take(MostCalls)], refresh_wait_sec = RefreshWait };
    }

    [Answers("raidboss/rescue/send")]
    public static void CallForHelp(Call call)
    {
        var notes = Own(call);
        var boss = Call.Need(BossAt(call, notes.Own), EErrCode.Raid_NotRaidbossCurrent);
        Call.Check(!IsDown(boss) && !IsOver(call, boss), EErrCode.Raid_AlreadyBeat);
        if (boss.CalledAt > 0) return;
        (boss.CalledAt, boss.CallsGuild, boss.CallsFriends) = (call.Now, call.Number("is_send_guild") != 0, call.Number("is_send_friend") != 0);
        boss.Coming = [.. call.Locals.Select(neighbour => (neighbour, Relation: RelationOf(call, neighbour)))
            .Where(one => Reaches(call, boss, one.neighbour) && one.neighbour.Data.Now.lv > World.Fix[0].raid_rescue_lv[0] && !Friends.AreEstranged(call.Player, one.neighbour))
            .OrderBy(static one => one.Relation).ThenBy(one => (one.neighbour.Id * 31 + boss.Id * 17) % 97).Take(MostComing).Select(static one => one.neighbour.Id)];
    }

    /// <summary>What was done so far still pays, by mail, if the boss falls.</summary>
    [Answers("raidboss/rescue/cancel")]
    public static void GiveUp(Call call)
    {
        var notes = Own(call);
        BossAt(call, notes.Rescue)?.Left.Add(call.Player.Id);
        notes.Rescue = 0;
    }

    [Answers("raidboss/rescue/beatlist")]
    public static object Stamps(Call call)
    {
        var notes = Own(call);
        return new ReqRaidBeatList.Response { round = notes.StampRound, beat_stamp_index = [.. notes.Stamps] };
    }

    private static void CheckMayHelp(Call call, Notes notes, RaidBoss boss)
    {
        if (notes.Rescue == boss.Id) return;
        Call.Check(!boss.Left.Contains(call.Player.Id), EErrCode.Raid_AlredyRescueCancel);
        Call.Check(call.Player.Data.Now.lv > World.Fix[0].raid_rescue_lv[0], EErrCode.Raid_CanNotRescuePlLvShort);
        Call.Check(boss.Shares.Keys.Count(id => id != boss.Owner) < SeasonOf(call).rescue_member_max, EErrCode.Raid_OverRescue);
        Call.Check(notes.Rescue == 0, EErrCode.Raid_NotRescueBattle); // one at a time
    }

    private static RaidRescueMemberType RelationOf(Call call, PlayerState other) =>
        ShareGuild(call, other) ? RaidRescueMemberType.Guild : Friends.Are(call, other) ? RaidRescueMemberType.Friend : RaidRescueMemberType.Other;

    private static bool ShareGuild(Call call, PlayerState other) => Guilds.Of(call, call.Player) is { } guild && Guilds.Of(call, other)?.Id == guild.Id;

    /// <summary>A friend in the player's own guild hears either call.</summary>
    private static bool Reaches(Call call, RaidBoss boss, PlayerState other) => !boss.CallsGuild && !boss.CallsFriends
        || boss.CallsGuild && ShareGuild(call, other) || boss.CallsFriends && Friends.Are(call, other);

    /// <summary>Every two hours each neighbour has another boss, and one in three calls for help with it. Nothing of that is drawn, so it is the same whoever looks.</summary>
    private static void CallFromNeighbours(Call call)
    {
        var season = SeasonOf(call);
        var records = Array.FindAll(World.RaidBoss, boss => boss.period_id == season.id);
        foreach (var neighbour in call.Locals.ToList())
        {
            long shift = neighbour.Id * 977 % NeighbourWatch, watch = (call.Now - shift) / NeighbourWatch, at = watch * NeighbourWatch + shift;
            if ((neighbour.Id + watch * 5) % 3 != 0 || at < Guilds.SeasonTime(season.begin_at) || call.Commons.RaidBosses.All.Any(boss => boss.Owner == neighbour.Id && boss.At == at)) continue;
            var record = records[(neighbour.Id * 3 + watch) % records.Length];
            var area = Array.Find(World.RaidArea, area => area.area_boss_id == record.id) ?? World.RaidArea.First(area => area.period_id == season.id);
            call.Commons.RaidBosses.Add(new RaidBoss
            {
                Id = call.Commons.NextId(), Owner = neighbour.Id, At = at, CalledAt = at, Boss = record.id, Area = area.id, Stage = record.weight > 0 ? 1 : 0, Round = 1,
                Worn = (int)(record.hp * (20 + (neighbour.Id * 31 + watch * 17) % 50) / 100),
            });
        }
    }
}
