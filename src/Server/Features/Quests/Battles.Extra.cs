using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// The extra quests of the story share their tries of a day.
internal static partial class Battles
{
    /// <summary>Buys a new day's tries once they are used up.</summary>
    [Answers("btl/com/story_ex_reset")]
    public static object BuyExtraTries(Call call)
    {
        var (rules, today) = (Tables.World.Master.Fix[0], call.Player.ExtraTries.Now);
        Call.Check(ExtraTriesLeft(call) <= 0 && today.reset < rules.story_ex_total_limit_reset_num, EErrCode.CanNotResetQuest);
        Pay(call, Tables.World.Find<JSON_ResetCostParam>(rules.story_ex_total_limit_reset_cost)?.cost ?? [], today.reset);
        (call.Player.ExtraTries.Change().num, today.reset) = (0, today.reset + 1);
        return new ReqStoryExChallengeCountReset.Response { player = call.Player.Data.Now };
    }

    [When(Moment.Midnight)]
    public static void RenewExtraTries(Call call)
    {
        if (call.Player.ExtraTries.Now is { num: > 0 } or { reset: > 0 }) call.Player.ExtraTries.Clear();
    }

    private static int ExtraTriesLeft(Call call) => Tables.World.Master.Fix[0].story_ex_total_limit is > 0 and var limit
        ? limit + Store.Effective(call, ExpansionPurchaseParam.eExpansionType.ExtraCount).Sum(static comfort => comfort.value) - call.Player.ExtraTries.Now.num : int.MaxValue;

    /// <summary>Takes the price of more tries in the way that the player chose. It rises with the times that were bought today.</summary>
    private static void Pay(Call call, JSON_ResetCostInfoParam[] prices, int bought)
    {
        long currency = call.Number("cost_type");
        var price = Call.Need(Array.Find(prices, price => price.type == currency && price.costs is { Length: > 0 }), EErrCode.CanNotResetQuest);
        int amount = price.costs[Math.Min(bought, price.costs.Length - 1)];
        if (currency == (int)eResetCostType.Coin) call.SpendCoin(amount, EErrCode.QuestResetNotEnoughCoin);
        else call.SpendItem(price.item_iname ?? "", amount, EErrCode.NotEnoughItemToReset);
    }
}
