using Server.Calls;

namespace Server.Features;

/// <summary>Kiln pennies lapse with the month. Shortly before that, gems are well spent on the last ones for somebody rare.</summary>
internal static partial class Summons
{
    private const int LastDays = 2, CheapestAtStall = 3;

    /// <summary>What brings a penny for the fewest gems, while those that are missing cost less than somebody as rare would, and the player can pay them all.</summary>
    private static Offer? PennySource(Call call)
    {
        if (!IsMonthEnding(call)) return null;
        Offer[] offers = [.. Offers(call)];
        var promise = Array.Find(offers, static offer => offer.TakesPennies)!;
        int missing = promise.Cost.item!.num - Pennies(call);
        var sources = Array.FindAll(offers, static offer => offer.IsPennySource);
        float price = missing * sources.Where(static offer => offer.IsRepeatable && offer.Cost.coin >= 0).Min(static offer => offer.Cost.coin / offer.About.num);
        int rarest = PoolOf(promise.Row).Min(static lot => lot.rare);
        float worth = Table.Value.offers.Where(row => row is { limit: 0, gacha.cost.coin: > 0 } && row.sure >= rarest).Min(static row => row.gacha.cost!.coin);
        return missing > 0 && price <= Math.Min(worth, call.Gems) ? sources.MinBy(static offer => offer.GemsForOne) : null;
    }

    /// <summary>The stall among the shops takes what is too little for anybody rare.</summary>
    private static bool DoPenniesLapse(Call call) =>
        IsMonthEnding(call) && Pennies(call) >= CheapestAtStall && Rivals.HasUnlocked(call.Player, UnlockTargets.EventShop);

    private static bool IsMonthEnding(Call call) => Shops.MonthsEnd(call) - call.Now <= LastDays * Day;

    private static int Pennies(Call call) => call.Player.Items.Find(GachaWindow.SummonCoinItem)?.num ?? 0;
}
