using Server.Calls;
using Server.Players;
using static VIDA.Network;
using Notes = Server.Players.PlayerState.HuntNotes;

namespace Server.Features;

// What bosses, areas, stamps and seasons pay.
internal static partial class Raids
{
    [Answers("raidboss/reward/beat")]
    public static object TakeReward(Call call)
    {
        var boss = AskedBoss(call, Own(call));
        Call.Check(IsDown(boss) && boss.Shares.GetValueOrDefault(call.Player.Id) is not { IsPaid: true }, EErrCode.Raid_NotRewardReady);
        var (beat, ratio, amount) = Close(call, boss);
        return new ReqRaidRewardBeat.Response
        {
            raid_beat_reward = Give(call, beat), raid_damage_ratio_reward = Give(call, ratio), raid_damage_amount_reward = Give(call, amount),
        };
    }

    [Answers("raidboss/reward/area_clear")]
    public static object TakeAreaReward(Call call)
    {
        var notes = Own(call);
        Call.Check(notes.IsAreaUnpaid, EErrCode.Raid_NotRewardReady);
        notes.IsAreaUnpaid = false;
        return new ReqRaidRewardAreaClear.Response { reward = Give(call, AreaRewards(notes)) };
    }

    /// <summary>A full card of stamps pays, and a new one begins.</summary>
    [Answers("raidboss/reward/rescue_complete")]
    public static object TakeStampReward(Call call)
    {
        var notes = Own(call);
        Call.Check(HasAllStamps(notes), EErrCode.Raid_NotComplete);
        string?[] earned = StampRewards(notes);
        (notes.StampRound, notes.Stamps) = (notes.StampRound + 1, []);
        return new ReqRaidRewardRescueComplete.Response { reward = Give(call, earned) };
    }

    /// <summary>Each card of a season pays like the highest step that it has reached.</summary>
    private static string?[] StampRewards(Notes notes)
    {
        int? id = Array.Find(World.RaidPeriod, season => season.id == notes.Season)?.complete_reward_id;
        return [Array.Find(World.RaidCompleteReward, table => table.id == id)?.rewards.Where(step => step.round <= notes.StampRound).MaxBy(static step => step.round)?.reward_id];
    }

    private static bool HasAllStamps(Notes notes) => World.RaidBoss.Where(boss => boss.period_id == notes.Season).All(boss => notes.Stamps.Contains(boss.stamp_index));

    private static string?[] AreaRewards(Notes notes) =>
        [ForRound(Array.Find(World.RaidAreaClearReward, table => table.id == AreaOf(notes).clear_reward_id)?.rewards, notes.Round, static step => step.round)?.reward_id];

    /// <summary>Rounds beyond a table pay like its last one.</summary>
    private static T? ForRound<T>(T[]? steps, int round, Func<T, int> roundOf) where T : class =>
        Array.Find(steps ?? [], step => roundOf(step) == round) ?? (steps ?? []).MaxBy(roundOf);

    /// <summary>The steps of damage that a player has reached, by share and by amount.</summary>
    private static (string[] Ratio, string[] Amount) Steps(RaidBoss boss, long player)
    {
        var (record, damage) = (RecordOf(boss), boss.Shares.GetValueOrDefault(player)?.Damage ?? 0);
        return (
            [.. (Array.Find(World.RaidDamageRatioReward, table => table.id == record.damage_ratio_reward_id)?.rewards ?? [])
                .Where(step => damage * 100L >= (long)step.damage_ratio * MostHealth(boss)).Select(static step => step.reward_id)],
            [.. (Array.Find(World.RaidDamageAmountReward, table => table.id == record.damage_amount_reward_id)?.rewards ?? [])
                .Where(step => damage >= step.damage_Amount).Select(static step => step.reward_id)]);
    }

    /// <summary>A season that is over pays for the places, and for what nobody has fetched.</summary>
    [Owes("RAID_SEASON")]
    public static IEnumerable<Json_Gift> CloseSeason(Call call)
    {
        ForgetUnknown(call);
        List<Json_Gift> owed = [.. PayPlaces(call)]; // of a season that an older game had left unpaid
        if (call.Player.Hunt.Now.Season == 0 || call.Player.Hunt.Now.Season == SeasonAt(call)?.id) return owed;
        var notes = call.Player.Hunt.Change();
        List<string?> left = [];
        foreach (long id in new[] { notes.Own, notes.Rescue })
            if (BossAt(call, id) is { } boss && Close(call, boss) is var (beat, ratio, amount)) left.AddRange([.. beat, .. ratio, .. amount]);
        if (notes.IsAreaUnpaid) left.AddRange(AreaRewards(notes));
        if (notes.Stamps.Count > 0 && HasAllStamps(notes)) left.AddRange(StampRewards(notes));
        owed.AddRange(left.SelectMany(RewardsOf).Select(GiftOf));
        bool isOver = Array.Exists(World.RaidPeriod, season => season.id == notes.Season && !Store.IsNow(call, null, season.end_at)); // or still to come, if the clock was ahead
        if (isOver && notes.Beaten + notes.Rescued > 0 && Dues.PaysPlace(call, $"hunt {notes.Season}"))
        {
            (notes.LastSeason, notes.IsLastPaid) = (notes.Season, false);
            (notes.LastBeaten, notes.LastRescued) = (notes.Beaten, notes.Rescued);
        }
        (notes.Season, notes.IsAreaUnpaid) = (0, false);
        (notes.Beaten, notes.Rescued) = (0, 0);
        owed.AddRange(PayPlaces(call));
        return owed;
    }

    /// <summary>The tables reach some years ahead. Whoever has played by a clock that was further has hunted in seasons that they don't know.</summary>
    private static void ForgetUnknown(Call call)
    {
        foreach (var boss in call.Commons.RaidBosses.All.Where(static boss => !Array.Exists(World.RaidBoss, record => record.id == boss.Boss)).ToList()) call.Commons.RaidBosses.Remove(boss.Id);
        if (!IsKnown(call.Player.Hunt.Now.Season) || !IsKnown(call.Player.Hunt.Now.LastSeason)) call.Player.Hunt.Clear();

        static bool IsKnown(int id) => id == 0 || Array.Exists(World.RaidPeriod, season => season.id == id);
    }

    /// <summary>Ends a player's part in a boss that is beaten or gone, and answers what they have earned.</summary>
    private static (string?[] Beat, string[] Ratio, string[] Amount) Close(Call call, RaidBoss boss)
    {
        var (notes, isDown, isOwn) = (call.Player.Hunt.Change(), IsDown(boss), boss.Owner == call.Player.Id);
        if (notes.Own == boss.Id) notes.Own = 0;
        if (notes.Rescue == boss.Id) notes.Rescue = 0;
        bool fought = boss.Shares.TryGetValue(call.Player.Id, out var share);
        if (share is { IsPaid: true } || !fought && !(isOwn && isDown)) return ([], [], []);
        var (ratio, amount) = Steps(boss, call.Player.Id);
        if (share is null) boss.Shares.Add(call.Player.Id, share = new());
        share.IsPaid = true;
        if (!isDown) return ([], ratio, amount);

        bool counts = RecordOf(boss).period_id == notes.Season;
        if (isOwn && counts)
        {
            notes.Beaten++;
            notes.Fallen[boss.Stage] = boss.Boss;
            notes.IsAreaUnpaid |= boss.Stage == 0;
        }
        else if (counts)
        {
            notes.Rescued++;
            notes.Stamps.Add(RecordOf(boss).stamp_index);
        }
        return ([ForRound(Array.Find(World.RaidBeatReward, table => table.id == RecordOf(boss).beat_reward_id)?.rewards, boss.Round, static step => step.round)?.reward_id], ratio, amount);
    }

    /// <summary>An old boss goes. Players who never came back for their share get it by mail.</summary>
    private static void Clear(Call call, RaidBoss boss)
    {
        foreach (long id in boss.Shares.Keys.Append(boss.Owner).Distinct().ToList())
            if (call.As(id) is var theirs && !Neighbours.Has(theirs.Player)) Send(theirs, Close(theirs, boss));
        call.Commons.RaidBosses.Remove(boss.Id);
    }

    private static void Send(Call call, (string?[] Beat, string[] Ratio, string[] Amount) earned) => Send(call, [.. earned.Beat, .. earned.Ratio, .. earned.Amount]);

    private static void Send(Call call, string?[] sets)
    {
        Json_Gift[] gifts = Dues.Summed(sets.SelectMany(RewardsOf).Select(GiftOf));
        if (gifts.Length > 0) call.Post("RAID_LEFT", dated: false, gifts);
    }

    private static Json_Gift[] Give(Call call, string?[] sets)
    {
        Json_Gift[] gifts = [.. sets.SelectMany(RewardsOf).Select(GiftOf)];
        foreach (var gift in gifts) call.Grant(gift);
        return gifts;
    }

    private static JSON_RaidReward[] RewardsOf(string? set) => Array.Find(World.RaidReward, table => table.id == set)?.rewards ?? [];

    private static Json_Gift GiftOf(JSON_RaidReward reward) => Store.GiftOf((RaidRewardType)reward.item_type, reward.item_iname, reward.item_num);
}
