using System.Security.Cryptography;
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// How cards grow. What goes beyond a card's limits is lost; presents for trust come by post.
internal static partial class Cards
{
    /// <summary>A copy also awakens the card, and brings its trust along with the presents that it has given for it.</summary>
    [Answers("unit/concept/mix")]
    public static object Merge(Call call)
    {
        var order = call.Read<Feeding>();
        var card = Own(call, order.base_id);
        Call.Check(order.mix_ids?.Contains(card.iid) == false, EErrCode.IllegalParam);
        long exp = 0, trust = 0;
        foreach (var material in Spend(call, order.mix_ids))
        {
            var about = About(material);
            call.SpendGold(about.en_cost, EErrCode.MaterialShort);
            (exp, trust) = (exp + Grown(material, about.en_exp, Rules.card_exp_mul), trust + about.en_trust);
            if (material.iname != card.iname) continue;
            trust += Rules.card_trust_en_bonus + material.trust;
            card.plus = Math.Min(card.plus + 1 + material.plus, MostAwakenings(about));
            card.trust_bonus = Math.Min(card.trust_bonus + material.trust_bonus, MostAwakenings(about) + 1);
        }
        var answer = Gain(call, card, exp, trust);
        answer.mix_ids = order.mix_ids;
        return answer;
    }

    [Answers("unit/concept/mixall")]
    public static object Feed(Call call)
    {
        var order = call.Read<Feeding>();
        var card = Own(call, order.base_id);
        long exp = 0, trust = 0;
        foreach (var use in Call.Need(order.use_item, EErrCode.IllegalParam))
        {
            var stack = Call.Need(call.Player.CardMaterials.All.FirstOrDefault(stack => stack.id == use?.unique_id), EErrCode.NotExistConceptCard);
            Call.Check(use!.use_num > 0 && use.use_num <= stack.num, EErrCode.MaterialShort);
            call.Player.CardMaterials.Change(stack.iname)!.num -= use.use_num;
            var about = About(new() { iname = stack.iname });
            call.SpendGold(about.en_cost * use.use_num, EErrCode.MaterialShort);
            (exp, trust) = (exp + (long)about.en_exp * use.use_num, trust + (long)about.en_trust * use.use_num);
        }
        return Gain(call, card, exp, trust);
    }

    [Answers("unit/concept/plus")]
    public static object Awaken(Call call)
    {
        var order = call.Read<Feeding>();
        var card = Own(call, order.base_id);
        foreach (var use in Call.Need(order.mats, EErrCode.IllegalParam))
        {
            var price = Call.Need(Master.ConceptLimitUpItem.FirstOrDefault(row => row.iname == use?.iname && Serves(row, card.iname)), EErrCode.IllegalParam);
            Call.Check(use!.num > 0 && use.num % price.num == 0 && use.num / price.num <= MostAwakenings(About(card)) - card.plus, EErrCode.IllegalParam);
            call.SpendItem(price.iname, use.num, EErrCode.MaterialShort);
            card.plus += use.num / price.num;
        }
        return Changed(call, card);
    }

    [Answers("unit/concept/trust/reward")]
    public static object ClaimPresent(Call call)
    {
        var card = Own(call, call.Number("concept_iid"));
        Call.Check(card.trust / Rules.card_trust_max > card.trust_bonus, EErrCode.IllegalParam);
        return Gain(call, card, 0, 0);
    }

    /// <summary>Main cards come to like whom they win battles with, though not every time. What was not fetched from one that trusts fully waits in the album.</summary>
    public static void Befriend(Call call, IEnumerable<long> crew, JSON_QuestCampaignChildParam[] campaigns)
    {
        foreach (long id in crew)
        {
            if (call.Player.Units.Find(id)?.concept_cards?.FirstOrDefault() is not { iid: not 0 } worn) continue;
            var (chance, gain) = campaigns.Trust(worn.iname, Rules.card_trust_lottery_rate, Rules.card_trust_qe_bonus);
            if (worn.trust < MostTrust(worn) && RandomNumberGenerator.GetInt32(100) < chance) Gain(call, Own(call, worn.iid), 0, gain);
        }
    }

    private static Json_ConceptCardMix Gain(Call call, JSON_ConceptCard card, long exp, long trust)
    {
        card.exp = (int)Math.Min(card.exp + exp, Levels(card).Sum());
        card.trust = (int)Math.Min(card.trust + trust, MostTrust(card));
        var present = Tables.World.Find<JSON_ConceptCardTrustRewardParam>(About(card).trust_reward)?.rewards?.FirstOrDefault();
        for (; present != null && card.trust_bonus < card.trust / Rules.card_trust_max; card.trust_bonus++)
        {
            call.Post("CARD_TRUST", dated: false, (eRewardType)present.reward_type switch
            {
                eRewardType.Gold => new Json_Gift { gold = present.reward_num },
                eRewardType.Coin => new Json_Gift { coin = present.reward_num },
                _ => new Json_Gift { iname = present.reward_iname, num = present.reward_num },
            });
        }
        return Changed(call, card);
    }

    private static int MostTrust(JSON_ConceptCard card) => Rules.card_trust_max * (card.plus + 1);

    private static bool Serves(JSON_ConceptLimitUpItem item, string card) => item.ignore?.Contains(card) != true && (item.all == 1
        || item.cards?.Contains(card) == true || item.cc_groups?.Any(group => Tables.World.Find<JSON_ConceptCardGroup>(group)?.cards.Contains(card) == true) == true);

    private static int MostAwakenings(JSON_ConceptCardParam about) => about.lvcap > 0 ? 0 : Master.Rarity[about.rare].card_awake_count;

    /// <summary>What each level that is open to a card asks for after the one before.</summary>
    private static IEnumerable<int> Levels(JSON_ConceptCard card)
    {
        var about = About(card);
        int[][] tables =
            [Master.ConceptCardLvTbl1, Master.ConceptCardLvTbl2, Master.ConceptCardLvTbl3, Master.ConceptCardLvTbl4, Master.ConceptCardLvTbl5, Master.ConceptCardLvTbl6];
        return tables[about.rare].Take(about.lvcap > 0 ? about.lvcap : Master.Rarity[about.rare].card_lvcap + card.plus * Rules.card_awake_unlock_lvcap);
    }

    /// <summary>A price or gain that grows with each level above the first.</summary>
    private static int Grown(JSON_ConceptCard card, int value, int percent)
    {
        int needed = 0, level = Levels(card).Count(step => (needed += step) <= card.exp);
        return value + value * (level - 1) * percent / 100;
    }

    private sealed record Feeding(long base_id, long[]? mix_ids, Stack?[]? use_item, Item?[]? mats);

    private sealed record Stack(long unique_id, int use_num);

    private sealed record Item(string? iname, int num);
}
