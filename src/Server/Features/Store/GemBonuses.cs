using Server.Calls;
using Server.Players;
using static VIDA.Network;
using Kind = VIDA.eCoinBuyUseBonusRewardType;

namespace Server.Features;

/// <summary>Presents for gems bought and spent.</summary>
internal static class GemBonuses
{
    private static JSON_MasterParam Master => Tables.World.Master;

    public static void Count(Call call, eCoinBuyUseBonusTrigger trigger, int gems)
    {
        foreach (var bonus in Running(call).Where(bonus => gems > 0 && bonus.trigger == (int)trigger)) Change(call, bonus).Total += gems;
    }

    public static JSON_PlayerCoinBuyUseBonusState[] Totals(Call call) =>
        [.. Running(call).Select(bonus => new JSON_PlayerCoinBuyUseBonusState { iname = bonus.iname, total = CountOf(call, bonus).Total })];

    public static JSON_PlayerCoinBuyUseBonusRewardState[] Claims(Call call) => [.. Running(call).SelectMany(bonus => Tiers(bonus).Select(tier =>
        new JSON_PlayerCoinBuyUseBonusRewardState { iname = bonus.iname, num = tier.num, rewarded_at = CountOf(call, bonus).Claimed.GetValueOrDefault(tier.num) }))];

    [Answers("coin_bonuse")]
    public static ReqCoinBuyUseBonusProgress.Response Progress(Call call) => new() { bonus_stats = Totals(call), bonus_rewards = Claims(call) };

    [Answers("coin_bonuse/details")]
    public static JSON_CoinBuyUseBonusDetails Details(Call call)
    {
        var bonus = Call.Need(Running(call).FirstOrDefault(bonus => bonus.iname == call.Text("iname")), EErrCode.CoinBuyUse_NoData);
        return new()
        {
            iname = bonus.iname, type = bonus.type, trigger = bonus.trigger, reward_set = new() { iname = bonus.reward_set, contents = Tiers(bonus) },
            reward = Array.FindAll(Master.CoinBuyUseBonusReward, reward => Tiers(bonus).Any(tier => tier.reward_iname == reward.iname)),
            begin_at = TimeManager.FromDateTime(MasterDate.Parse(bonus.begin_at)), end_at = TimeManager.FromDateTime(MasterDate.Parse(bonus.end_at)),
        };
    }

    [Answers("coin_bonuse/reward")]
    public static ReqCoinBuyUseBonusReward.Response Claim(Call call)
    {
        var bonus = Call.Need(Running(call).FirstOrDefault(bonus => bonus.iname == call.Text("iname")), EErrCode.CoinBuyUse_OutOfPeriod);
        var tier = Call.Need(Array.Find(Tiers(bonus), tier => tier.num == call.Number("num")), EErrCode.IllegalParam);
        var count = Change(call, bonus);
        // A tier that isn't reached may be one of yesterday.
        Call.Check(count.Total >= tier.num && count.Claimed.TryAdd(tier.num, call.Now), EErrCode.CoinBuyUse_OutOfPeriod);
        call.Post("GEM_BONUS", dated: false, GiftsOf(tier));
        return new() { bonus_rewards = Claims(call) };
    }

    /// <summary>A day's gems, or those of a time that has ended.</summary>
    [Owes("GEM_BONUS_LEFT")]
    public static IEnumerable<Json_Gift> Close(Call call)
    {
        List<Json_Gift> owed = [];
        foreach (var bonus in Master.CoinBuyUseBonus)
        {
            if (call.Player.GemCounts.Find(bonus.iname) is not { } count || Store.IsNow(call, bonus.begin_at, bonus.end_at) && count.Day == DayOf(call, bonus)) continue;
            foreach (var tier in Tiers(bonus).Where(tier => count.Total >= tier.num && !count.Claimed.ContainsKey(tier.num)))
            {
                call.Player.GemCounts.Change(bonus.iname)!.Claimed.Add(tier.num, call.Now);
                owed.AddRange(GiftsOf(tier));
            }
        }
        return owed;
    }

    private static Json_Gift[] GiftsOf(JSON_CoinBuyUseBonusContentParam tier) => Array.ConvertAll(Master.CoinBuyUseBonusReward.First(reward => reward.iname == tier.reward_iname).rewards,
        static good => Store.GiftOf(good.iname, good.num, good.type == (int)Kind.Gold, good.type == (int)Kind.Coin));

    private static IEnumerable<JSON_CoinBuyUseBonusParam> Running(Call call) => Master.CoinBuyUseBonus.Where(bonus => Store.IsNow(call, bonus.begin_at, bonus.end_at));

    private static JSON_CoinBuyUseBonusContentParam[] Tiers(JSON_CoinBuyUseBonusParam bonus) =>
        Master.CoinBuyUseBonusRewardSet.First(set => set.iname == bonus.reward_set).contents;

    private static long DayOf(Call call, JSON_CoinBuyUseBonusParam bonus) => bonus.type == (int)eCoinBuyUseBonusType.Daily ? call.Today : 0;

    private static PlayerState.GemCount CountOf(Call call, JSON_CoinBuyUseBonusParam bonus)
    {
        long day = DayOf(call, bonus);
        return call.Player.GemCounts.Find(bonus.iname) is { } count && count.Day == day ? count : new() { Bonus = bonus.iname, Day = day };
    }

    private static PlayerState.GemCount Change(Call call, JSON_CoinBuyUseBonusParam bonus)
    {
        var count = CountOf(call, bonus);
        call.Player.GemCounts.Remove(bonus.iname);
        return call.Player.GemCounts.Add(count);
    }
}
