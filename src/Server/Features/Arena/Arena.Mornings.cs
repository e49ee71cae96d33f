using Server.Calls;
using Server.Players;
using VIDA;

namespace Server.Features;

// What happens in the arena overnight.
internal static partial class Arena
{
    private const int CoinsADefence = 15, MostPaidDefences = 10;

    [When(Moment.NewGame)]
    [When(Moment.Midnight)]
    public static void RenewChallenges(Call call) => call.Player.Data.Change().arena = new Json_Arena { num = Rules.arenamax };

    [When(Moment.NewDay)]
    public static void BeginDay(Call call)
    {
        if (call.Player.Arena.Now.Best == 0) return;
        int held = RankOf(call, call.Player);
        if (Ladder(call).Skip(held).FirstOrDefault(Neighbours.Has) is { } below)
            Settle(call, below, call.Player, Rivals.StrengthOf(below, PlayerPartyTypes.Arena) > Rivals.StrengthOf(call.Player, PlayerPartyTypes.ArenaDef));
        if (Dues.PaysPlace(call, $"arena {call.Today}")) Pay(call, held);
    }

    /// <summary>Tells of the last pay, once.</summary>
    [Answers("btl/colo/reward")]
    public static object TellPay(Call call)
    {
        var award = call.Player.Arena.Now.Award;
        call.Player.Arena.Change().Award = null;
        return award ?? new Json_ArenaAward();
    }

    // The answer that tells of the pay has no room for the player's purse, so it is paid with the day's first sign-in.
    private static void Pay(Call call, int rank)
    {
        var notes = call.Player.Arena.Change();
        var band = Tables.World.Master.ArenaRankResult.First(band => rank <= band.rank);
        (string Iname, int Num)[] things = [(band.item1, band.num1), (band.item2, band.num2), (band.item3, band.num3), (band.item4, band.num4), (band.item5, band.num5)];
        Json_Item[] items = [.. things.Where(static thing => thing.Num > 0).Select(static thing => new Json_Item { iname = thing.Iname, num = thing.Num })];
        var reward = new Json_ArenaReward
        {
            day = call.Now, rank = new() { gold = band.gold, coin = band.coin, arenacoin = band.ac, items = items },
            defense = new() { arenacoin = Math.Min(notes.Defences, MostPaidDefences) * CoinsADefence },
        };
        call.Grant(new Json_Gift { gold = band.gold, coin = band.coin, arenacoin = band.ac + reward.defense.arenacoin });
        foreach (var item in items) call.GrantItem(item.iname, item.num);
        notes.Award = new() { rank_day = call.Now, rank = rank, rank_best = notes.Best, defense_count = notes.Defences, reward = reward };
        notes.Defences = 0;
    }
}
