using Server.Calls;
using Server.Players;
using static VIDA.Network;
using Notes = Server.Players.PlayerState.HuntNotes;

namespace Server.Features;

/// <summary>Bosses that players find for themselves, area by area, and wear down attempt by attempt. Whoever is too weak calls for help.</summary>
internal static partial class Raids
{
    private const long Hour = 3600, Day = 24 * Hour;

    private static JSON_MasterParam World => Tables.World.Master;

    [Answers("raidboss")]
    public static object Look(Call call)
    {
        var notes = Own(call);
        return new ReqRaid.Response
        {
            period_id = notes.Season, round = notes.Round, area_id = AreaOf(notes).id, is_area_reward = notes.IsAreaUnpaid ? 1 : 0, is_raid_complete_reward = HasAllStamps(notes) ? 1 : 0,
            bp = TriesOf(notes), raidboss_current = Describe(call, BossAt(call, notes.Own))!, rescue_current = Describe(call, BossAt(call, notes.Rescue))!,
            raidboss_knock_down = [.. notes.Fallen.Select(fallen => new JSON_RaidBossInfo { no = fallen.Key, boss_id = fallen.Value, round = notes.Round })],
        };
    }

    /// <summary>Whether whoever leaves their guild now takes something of its season with them.</summary>
    [Answers("raidboss/withdraw_status")]
    public static object IsOn(Call call) => new ReqRaidActive.Response { status = Array.Exists(World.RaidPeriod, season => Store.IsNow(call, season.begin_at, season.end_at)) ? 0 : 1 };

    /// <summary>A boss up close. One whose time is up leaves what it owes in the letterbox.</summary>
    [Answers("raidboss/info")]
    public static object LookAtBoss(Call call)
    {
        var notes = Own(call);
        if (IsOwn(call) && notes.Fallen.ContainsValue((int)call.Number("boss_id")) && BossAt(call, notes.Own)?.Boss != call.Number("boss_id")) return new ReqRaidInfo.Response { raidboss = Trophy(call, notes) };
        var boss = AskedBoss(call, notes);
        bool isDown = IsDown(boss), joined = boss.Id == notes.Own || boss.Id == notes.Rescue;
        if (isDown && !joined) throw new GameError(EErrCode.Raid_AlreadyBeat);
        var answer = new ReqRaidInfo.Response { raidboss = Describe(call, boss)! };
        if (!joined || !isDown && !IsOver(call, boss)) return answer;
        bool helped = boss.Owner != call.Player.Id, idle = helped && !boss.Shares.ContainsKey(call.Player.Id);
        if (idle && isDown) answer.raidboss.boss_info.is_rescue_damage_zero = 1;
        else if (helped && isDown) answer.raidboss.boss_info.is_beat_resucue = 1;
        if (idle || !isDown) Send(call, Close(call, boss));
        return answer;
    }

    /// <summary>The wheel: a boss comes out on a stage that is still free, and the area's own once all have been beaten.</summary>
    [Answers("raidboss/select")]
    public static object Select(Call call)
    {
        var notes = Own(call);
        CheckIsOpen(call);
        Call.Check(notes.Own == 0, EErrCode.Raid_AlreadyRaidbossSelected);
        Call.Check(!notes.Fallen.ContainsKey(0), EErrCode.Raid_CanNotSelectAreaClear);
        var area = AreaOf(notes);
        int[] free = [.. Enumerable.Range(1, area.boss_count).Where(stage => !notes.Fallen.ContainsKey(stage))];
        var hunted = Array.FindAll(World.RaidBoss, boss => boss.period_id == notes.Season && boss.weight > 0);
        var unmet = Array.FindAll(hunted, boss => !notes.Fallen.ContainsValue(boss.id));
        int drawn = free.Length == 0 ? area.area_boss_id : Call.Draw(unmet.Length > 0 ? unmet : hunted, static boss => boss.weight).id;
        var found = call.Commons.RaidBosses.Add(new RaidBoss
        {
            Id = call.Commons.NextId(), Owner = call.Player.Id, At = call.Now, Boss = drawn, Stage = free.Length == 0 ? 0 : Call.Draw(free, static _ => 1), Area = area.id, Round = notes.Round,
        });
        notes.Own = found.Id;
        return new ReqRaidSelect.Response { raidboss_current = Describe(call, found)! };
    }

    [Answers("raidboss/next_area")]
    public static void GoOn(Call call)
    {
        var notes = Own(call);
        Call.Check(notes.Fallen.ContainsKey(0), EErrCode.Raid_CanNotNextAreaBossNotBeat);
        Call.Check(!notes.IsAreaUnpaid, EErrCode.Raid_CanNotNextAreaNotGetReward);
        Call.Check(notes.Area < AreasIn(notes), EErrCode.Raid_CanNotNextAreaCurrentAreaIsLast);
        (notes.Area, notes.Fallen) = (notes.Area + 1, []);
    }

    /// <summary>From the last area back to the first, where the bosses have grown.</summary>
    [Answers("raidboss/round")]
    public static void BeginAgain(Call call)
    {
        var notes = Own(call);
        Call.Check(notes.Fallen.ContainsKey(0), EErrCode.Raid_CanNotRoundBossNotBeat);
        Call.Check(!notes.IsAreaUnpaid, EErrCode.Raid_CanNotRoundNotGetReward);
        Call.Check(notes.Area == AreasIn(notes), EErrCode.Raid_CanNotRoundCurrentAreaIsNotLast);
        (notes.Round, notes.Area, notes.Fallen) = (notes.Round + 1, 1, []);
    }

    [Answers("raidboss/reset/bp")]
    public static object BuyTries(Call call)
    {
        var (notes, season) = (Own(call), SeasonOf(call));
        Call.Check(notes.Tries == 0, EErrCode.Raid_CanNotSubBp);
        call.SpendCoin(season.bp_by_coin * season.max_bp, EErrCode.Raid_CanNotSubBp);
        notes.Tries = season.max_bp;
        return new ReqRaidResetBp.Response { bp = TriesOf(notes) };
    }

    /// <summary>What nobody has fetched within a day comes by mail.</summary>
    [When(Moment.NewDay)]
    public static void BeginDay(Call call)
    {
        if (SeasonAt(call) is not null && Rivals.HasUnlocked(call.Player, UnlockTargets.Raid)) Own(call);
    }

    private static JSON_RaidPeriodParam? SeasonAt(Call call) => Array.Find(World.RaidPeriod, season => Store.IsNow(call, season.begin_at, season.end_at));

    private static JSON_RaidPeriodParam SeasonOf(Call call) => Call.Need(SeasonAt(call), EErrCode.Raid_OutOfPeriod);

    private static void CheckIsOpen(Call call) => Call.Check(IsOpen(call, SeasonOf(call)), EErrCode.Raid_OutOfOenTime);

    private static bool IsOpen(Call call, JSON_RaidPeriodParam season)
    {
        var days = Array.Find(World.RaidPeriodTime, days => days.period_id == season.id && Store.IsNow(call, days.begin_at, days.end_at));
        return days is null || Array.Exists(days.schedule, slot => call.Date.TimeOfDay - RaidManager.GetTimeSpan(slot.begin_time) is { Ticks: >= 0 } since
            && since <= RaidManager.GetTimeSpan(slot.open_time));
    }

    /// <summary>The player's hunt, brought up to now.</summary>
    private static Notes Own(Call call)
    {
        Call.Check(Rivals.HasUnlocked(call.Player, UnlockTargets.Raid), EErrCode.Raid_OutOfPeriod);
        ForgetUnknown(call);
        var (season, notes) = (SeasonOf(call), call.Player.Hunt.Change());
        foreach (var old in call.Commons.RaidBosses.All.Where(boss => EndOf(boss) + Day < call.Now).ToList()) Clear(call, old);
        if (notes.Season != season.id)
        {
            Dues.Pay(call);
            Begin(call, notes, season);
        }
        long every = EveryOf(season), back = Math.Max(call.Now - notes.TriesAt, 0) / every;
        if (notes.Tries >= season.max_bp) notes.TriesAt = call.Now;
        else (notes.Tries, notes.TriesAt) = ((int)Math.Min(notes.Tries + back, season.max_bp), notes.TriesAt + back * every);
        return notes;
    }

    /// <summary>In so many seconds an attempt comes back.</summary>
    private static long EveryOf(JSON_RaidPeriodParam season) => (long)RaidManager.GetTimeSpan(season.add_bp_time).TotalSeconds;

    private static void Begin(Call call, Notes notes, JSON_RaidPeriodParam season)
    {
        notes.Season = season.id;
        notes.Round = 1;
        notes.Area = 1;
        notes.Fallen = [];
        notes.Tries = season.max_bp;
        notes.TriesAt = call.Now;
        notes.StampRound = 1;
        notes.Stamps = [];
    }

    private static Json_RaidBP TriesOf(Notes notes) => new() { pt = notes.Tries, max = World.RaidPeriod.First(season => season.id == notes.Season).max_bp, at = notes.TriesAt };

    private static JSON_RaidAreaParam AreaOf(Notes notes) => World.RaidArea.First(area => area.period_id == notes.Season && area.order == notes.Area);

    private static int AreasIn(Notes notes) => World.RaidArea.Count(area => area.period_id == notes.Season);
}
