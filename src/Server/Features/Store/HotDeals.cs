using Server.Calls;
using Server.Players;
using static VIDA.BuyCoinHotDealParam;

namespace Server.Features;

/// <summary>Offers that are made once, when the player has come far enough. Their time runs from when the player is told.</summary>
internal static class HotDeals
{
    private const int Hour = 60 * 60;

    /// <summary>Without those of wares that only another version sells.</summary>
    public static IEnumerable<Json_HotDealInfo> Running(Call call) => call.Player.Deals.All.Where(deal =>
        (deal.start_time == 0 || call.Now <= deal.end_time) && Array.Find(Ware.All, ware => ware.Id == deal.product_id)?.Left(call) is not (null or 0));

    /// <summary>Makes the offers that are due, and answers all that run.</summary>
    public static Json_HotDealInfo[] Offer(Call call)
    {
        foreach (var ware in Ware.All.Where(ware => ware.Deal is { } deal && call.Player.Deals.Find(ware.Id) == null && IsDue(call, deal))) Add(call, ware);
        return [.. Running(call)];
    }

    /// <summary>Such a player has seen all but the one for coming back.</summary>
    [When(Moment.Seasoned)]
    public static void Told(Call call)
    {
        foreach (var deal in Ware.All.Where(static ware => ware.Deal is { condition: not (int)Condition.ComeBack }).Select(ware => Add(call, ware)))
        {
            Begin(call, deal);
            deal.is_confirm = 1;
        }
    }

    [Answers("product/hotdeal/generate")]
    public static object Generate(Call call) => new ReqHotDealStart.Response { hot_deals = Offer(call) };

    [Answers("product/hotdeal/start")]
    public static object Start(Call call) => Change(call, deal => Begin(call, deal));

    [Answers("product/hotdeal/confirm")]
    public static object Confirm(Call call) => Change(call, static deal => deal.is_confirm = 1);

    private static Json_HotDealInfo Add(Call call, Ware ware) => call.Player.Deals.Add(new() { buy_coin_product_id = ware.Record!.iname, product_id = ware.Id });

    private static void Begin(Call call, Json_HotDealInfo deal)
    {
        if (deal.start_time == 0) (deal.start_time, deal.end_time) = (call.Now, call.Now + Ware.Named(deal.product_id).Deal!.appearance_time * Hour);
    }

    private static ReqHotDealStart.Response Change(Call call, Action<Json_HotDealInfo> change)
    {
        var named = call.Read<ReqHotDealStart.Response>().hot_deals ?? [];
        foreach (var deal in Running(call).ToArray())
            if (named.Any(entry => entry?.buy_coin_product_id == deal.buy_coin_product_id)) change(call.Player.Deals.Change(deal.product_id)!);
        return new() { hot_deals = [.. Running(call)] };
    }

    /// <summary>All that it names must be so, or as many of them as it says.</summary>
    private static bool IsDue(Call call, JSON_BuyCoinHotDealParam deal) =>
        deal.condition_params.Count(asked => IsSo(call, (Condition)deal.condition, asked.condition_str ?? "", asked.condition_num))
        >= (deal.condition_total_num > 0 ? deal.condition_total_num : deal.condition_params.Length);

    /// <param name="name">A unit, a quest and the like; where it may be empty, any will do.</param>
    private static bool IsSo(Call call, Condition condition, string name, int number)
    {
        var player = call.Player;
        return condition switch
        {
            Condition.Login => player.Visits.Now.Days >= number,
            Condition.ComeBack => player.Visits.Now.Away >= number,
            Condition.LvUp => player.Data.Now.lv >= number,
            Condition.QuestClear => player.Quests.Find(name) is { t: (int)QuestStates.Cleared },
            Condition.TowerClear => player.Climbs.Find(name) is { } climb && (climb.Round > 0 || climb.Floors >= number),
            Condition.UnitGet => Units().Any(),
            Condition.UnitLvOver => Units().Any(unit => unit.lv >= number),
            Condition.UnitTobiraOpen => Doors().Any(),
            Condition.UnitTobiraMaster => Doors().Any(static door => door.lv > Tables.World.Master.Fix[0].tobira_lv_cap),
            Condition.CombatOver => player.Powers.Find(name == "" ? "TOTAL" : name)?.power >= number,
            Condition.CardGet => player.Cards.All.Any(card => card.iname == name),
            Condition.GachaUnitRarety => LastSummoned("unit").Any(drop => Tables.World.Find<JSON_UnitParam>(drop.iname)?.rare >= number),
            Condition.GachaCardRarety => LastSummoned("concept_card").Any(drop => Tables.World.Find<JSON_ConceptCardParam>(drop.iname)?.rare >= number),
            Condition.DuelRanking => Duels.RankInSeason(call) is > 0 and int rank && rank <= number,
            Condition.DuelWinning => player.Duel.Now.Streak >= number,
            Condition.DuelLosing => player.Duel.Now.Losses >= number,
            Condition.RankMatch => player.Matches.Now.counts?.Sum(static count => count.win + count.lose) >= number,
            _ => throw new InvalidDataException($"An offer waits for {condition}, which nobody knows."),
        };

        IEnumerable<Json_Unit> Units() => player.Units.All.Where(unit => name == "" || unit.iname == name);

        IEnumerable<Json_Tobira> Doors() => Units().SelectMany(static unit => unit.doors ?? []).Where(door => number == 0 || door.category == number);

        IEnumerable<Json_GachaHistoryItem> LastSummoned(string type) => (player.Kiln.Now.Last?.drops ?? []).Where(drop => drop.itype == type);
    }
}
