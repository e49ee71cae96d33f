namespace VIDA;

// The game that is being played, as the server last told it.
public partial class DrawCardParam
{
    /// <summary>The player may still pick.</summary>
    public static bool DrawCardActive { get; set; }

    /// <summary>From 1.</summary>
    public static int DrawCardStepCount { get; set; }
    public static int SelectDrawCardIndex { get; set; } = -1;
    public static List<CardData> SelectDrawCardList { get; private set; } = [];
    public static List<CardData> RewardDrawCardList { get; private set; } = [];
    public static CardData? ChoiceDrawCard { get; private set; }

    public static DrawCardParam? GetActiveDrawCardParam() => MasterParam.Current?.DrawCardDict.Values.FirstOrDefault(static game => game.IsWithinPeriod());

    public static int GetDrawCardType() => GetActiveDrawCardParam()?.type ?? 0;

    public static List<DrawCardRewardParam.Data>? GetCurrentDrawCardRewardList() =>
        GetActiveDrawCardParam()?.DrawCardList.ElementAtOrDefault(DrawCardStepCount - 1)?.DcReward?.RewardList;

    /// <summary>Takes over the card that was turned over.</summary>
    /// <returns>Whether it could be read; so with the two below.</returns>
    public static bool EntryChoiceDrawCard(ReqDrawCard.CardInfo? info) => (ChoiceDrawCard = CardData.Of(info?.draw_card_reward, info?.is_miss ?? 0)) is not null;

    /// <summary>The cards that lie on the table.</summary>
    public static bool EntrySelectDrawCards(ReqDrawCard.CardInfo[]? infos)
    {
        SelectDrawCardList = Whole((infos ?? []).Select(static info => CardData.Of(info?.draw_card_reward, info?.is_miss ?? 0))) ?? [];
        return SelectDrawCardList.Count > 0;
    }

    /// <summary>What the player has won so far.</summary>
    public static bool EntryRewardDrawCards(ReqDrawCard.CardInfo.Card[]? cards)
    {
        var won = Whole((cards ?? []).Select(static card => CardData.Of(card, 0)));
        RewardDrawCardList = won ?? [];
        return cards is not null && won is not null;
    }

    private static List<CardData>? Whole(IEnumerable<CardData?> cards)
    {
        CardData?[] all = [.. cards];
        return all.Contains(null) ? null : [.. all.OfType<CardData>()];
    }

    public sealed record CardData(int ItemType, string ItemIname, int ItemNum, bool IsMiss)
    {
        /// <summary>What a summon would call this kind of prize.</summary>
        public static string KindOf(int itemType) => itemType switch { 0 => "item", 1 => "gold", 2 => "coin", 4 => "unit", 5 => "concept_card", 6 => "artifact", _ => "" };

        public static CardData? Of(ReqDrawCard.CardInfo.Card? card, int miss) => card is null ? null : new(card.item_type, card.item_iname, card.item_num, miss != 0);

        public GachaDropData? ToDrop() =>
            IsMiss ? null : GachaDropData.ReadAll([new() { type = KindOf(ItemType), iname = ItemIname, num = ItemNum, rare = -1 }]).FirstOrDefault();
    }
}
