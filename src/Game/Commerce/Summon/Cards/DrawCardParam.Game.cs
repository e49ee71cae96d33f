/*
 * Keeps the state of the running card game in static members, so every screen and flow node reads
 * the same one. Enter replaces the step, the active flag and both card lists from a server answer,
 * while EntryChoiceDrawCard separately records the card just turned. Read turns each server card
 * into a CardData and rejects missing ones. The master data is consulted only by the lookups for
 * the active game, its type and its rewards.
 */
namespace VIDA;

// The game that is being played, as the server last told it.
public partial class DrawCardParam
{
    /// <summary>The player may still pick.</summary>
    public static bool DrawCardActive { get; private set; }

    /// <summary>From 1.</summary>
    public static int DrawCardStepCount { get; private set; }
    /// <summary>
    /// Negative means that nothing is picked, and the exec node then sends no request. Enter leaves
    /// the value as it was.
    /// </summary>
    public static int SelectDrawCardIndex { get; set; } = -1;
    public static List<CardData> SelectDrawCardList { get; private set; } = [];
    public static List<CardData> RewardDrawCardList { get; private set; } = [];
    public static CardData? ChoiceDrawCard { get; private set; }

    public static DrawCardParam? GetActiveDrawCardParam() => MasterParam.Current?.DrawCardDict.Values.FirstOrDefault(static game => game.IsWithinPeriod());

    public static int GetDrawCardType() => GetActiveDrawCardParam()?.type ?? 0;

    /// <summary>
    /// Steps count from 1 and the list from 0, so step 1 reads element 0. Step 0, before any
    /// answer, asks for index -1, which ElementAtOrDefault turns into null like any step past the
    /// end.
    /// </summary>
    public static List<DrawCardRewardParam.Data>? GetCurrentDrawCardRewardList() =>
        GetActiveDrawCardParam()?.DrawCardList.ElementAtOrDefault(DrawCardStepCount - 1)?.DcReward?.RewardList;

    public static void EntryChoiceDrawCard(ReqDrawCard.CardInfo? info) => ChoiceDrawCard = Read(info?.draw_card_reward, info?.is_miss, "choice");

    /// <summary>
    /// The check comes before the first assignment, so an answer without cards on the table throws
    /// and keeps the previous state. Missing rewards are legal and mean that nothing is won yet.
    /// </summary>
    public static void Enter(ReqDrawCard.Response.Status? status, ReqDrawCard.CardInfo.Card[]? rewards)
    {
        if (status is not { draw_infos.Length: > 0 }) throw new InvalidDataException("ReqDrawCard: illegal DrawCard data!");
        (DrawCardStepCount, DrawCardActive) = (status.step, status.is_finish == 0);
        EntrySelectDrawCards(status.draw_infos);
        EntryRewardDrawCards(rewards ?? []);
    }

    /// <summary>The cards that lie on the table.</summary>
    private static void EntrySelectDrawCards(ReqDrawCard.CardInfo[] infos) =>
        SelectDrawCardList = [.. infos.Select(static info => Read(info?.draw_card_reward, info?.is_miss, "select"))];

    /// <summary>What the player has won so far.</summary>
    private static void EntryRewardDrawCards(ReqDrawCard.CardInfo.Card[] cards) => RewardDrawCardList = [.. cards.Select(static card => Read(card, 0, "reward"))];

    /// <summary>
    /// A null info also arrives here as a null card, so both throw, with the role telling which
    /// list was bad. Any miss value but 0 marks a miss; rewards pass 0.
    /// </summary>
    private static CardData Read(ReqDrawCard.CardInfo.Card? card, int? miss, string role) => card == null
        ? throw new InvalidDataException($"ReqDrawCard: illegal {role} DrawCard information!") : new(card.item_type, card.item_iname, card.item_num, miss != 0);

    public sealed record CardData(int ItemType, string ItemIname, int ItemNum, bool IsMiss)
    {
        /// <summary>What a summon would call this kind of prize.</summary>
        public static string KindOf(int itemType) => itemType switch { 0 => "item", 1 => "gold", 2 => "coin", 4 => "unit", 5 => "concept_card", 6 => "artifact", _ => "" };

        /// <summary>
        /// Gives null for a miss, or when ReadAll returns no drop. For example, item type 4 is read
        /// as a "unit" drop.
        /// </summary>
        public GachaDropData? ToDrop() =>
            IsMiss ? null : GachaDropData.ReadAll([new() { type = KindOf(ItemType), iname = ItemIname, num = ItemNum, rare = -1 }]).FirstOrDefault();
    }
}
