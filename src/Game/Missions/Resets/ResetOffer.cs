/*
 * Works out what more tries cost and leads the player to the fitting question. ResetOffer joins a
 * cost table with the resets already done, on which the price depends, and those left. The Root
 * screen turns an offer into a pin for item, coin or error, and the Confirm screen writes the
 * price and its effect into labels. Both take their offer from a virtual property, so the Total
 * subclasses only swap the chosen quest for the shared count.
 */
using System.Globalization;

namespace VIDA;

/// <summary>More tries for a price: those of the chosen quest, or those that all extra story quests share.</summary>
public sealed record ResetOffer(ResetCostParam Cost, int Done, int Left)
{
    private static GameManager Hub => GameManager.Instance;

    public static ResetOffer? ForQuest() =>
        Hub.FindQuest(GlobalVars.SelectedQuestID) is { } quest ? Make(quest.ResetCost, quest.dailyReset, quest.GetRestResetCount()) : null;

    public static ResetOffer? ForTotal() =>
        Make(Hub.MasterParam.FixParam.StoryExRsetCost, Hub.Player.StoryExChallengeCount.Reset, Hub.Player.StoryExChallengeCount.RestResetCount);

    /// <summary>
    /// Null when the cost has no entry for items.
    /// </summary>
    public string? Item => Cost.GetResetCostInfo(eResetCostType.Item)?.Item;
    /// <summary>
    /// Read from the player at each call, so it follows changes made after the offer was built.
    /// </summary>
    public int ItemsOwned => Hub.Player.GetItemAmount(Item);

    /// <summary>Null if it can't be paid for in this way.</summary>
    public int? PriceIn(eResetCostType way) =>
        (way == eResetCostType.Coin ? Cost.IsEnableCoinCost() : way == eResetCostType.Item && Cost.IsEnableItemCost()) ? Cost.GetResetCostInfo(way)!.GetNeedNum(Done) : null;

    /// <summary>
    /// Null for a cost that has no name or isn't in the master data; callers take that as no offer.
    /// </summary>
    private static ResetOffer? Make(string? cost, int done, int left) =>
        !string.IsNullOrEmpty(cost) && Hub.MasterParam.FindResetCost(cost) is { } found ? new(found, done, left) : null;
}

/// <summary>Chooses the payment: the item if the player has enough of it, else gems.</summary>
[Pin(PIN_INPUT_START, "Start", PinTypes.Input, 10)]
[Pin(PIN_OUTPUT_RESET_ITEM, "Item", PinTypes.Output, 100)]
[Pin(PIN_OUTPUT_RESET_COIN, "Coin", PinTypes.Output, 200)]
[Pin(PIN_OUTPUT_ERROR, "Error", PinTypes.Output, 300)]
public class StoryExChallengeCountResetRoot : Screen
{
    public const int PIN_INPUT_START = 10, PIN_OUTPUT_RESET_ITEM = 100, PIN_OUTPUT_RESET_COIN = 200, PIN_OUTPUT_ERROR = 300;

    protected virtual ResetOffer? Offer => ResetOffer.ForQuest();

    public override void Activated(int pinID)
    {
        if (pinID != PIN_INPUT_START) return;
        // Each read of Offer looks everything up again, so one is kept for the whole decision.
        var offer = Offer;
        // Comparing with null gives false, so a missing offer or item price falls through. With an
        // item price of 3, owning 5 picks the item; owning 2 picks coins if they have a price,
        // else the error pin. The coins owned aren't compared here: FlowNode_CountReset has a pin
        // for too few.
        Fire(offer?.PriceIn(eResetCostType.Item) <= offer?.ItemsOwned ? PIN_OUTPUT_RESET_ITEM
            : offer?.PriceIn(eResetCostType.Coin) != null ? PIN_OUTPUT_RESET_COIN : PIN_OUTPUT_ERROR);
    }
}

public class StoryExTotalChallengeCountResetRoot : StoryExChallengeCountResetRoot
{
    protected override ResetOffer? Offer => ResetOffer.ForTotal();
}

/// <summary>Fills the question about one way to pay.</summary>
[Pin(PIN_INPUT_INIT_START, "Init", PinTypes.Input, 10)]
[Pin(PIN_OUTPUT_INIT_END, "Ready", PinTypes.Output, 100)]
public class StoryExChallengeCountResetConfirm : Screen
{
    public const int PIN_INPUT_INIT_START = 10, PIN_OUTPUT_INIT_END = 100;

    /// <summary>
    /// Decides which of the offer's prices is shown, so it must match the pin that led here.
    /// </summary>
    public eResetCostType mCostType;
    public Label? mConfirmText, mBeforeNum, mAfterNum, mRestResetCount;
    public GameObject? mItemIcon;

    protected virtual ResetOffer? Offer => ResetOffer.ForQuest();

    public override void Activated(int pinID)
    {
        if (pinID != PIN_INPUT_INIT_START) return;
        // Without an offer or a price the labels stay as they are, but the ready pin fires all the
        // same.
        if (Offer is { } offer && offer.PriceIn(mCostType) is { } price) Show(offer, price);
        Fire(PIN_OUTPUT_INIT_END);
    }

    private void Show(ResetOffer offer, int price)
    {
        Write(mRestResetCount, offer.Left);
        GameUtility.SetGameObjectActive(mItemIcon, mCostType == eResetCostType.Item);
        // Coins need only the price in the text; the labels for before and after are left
        // untouched.
        if (mCostType == eResetCostType.Coin)
        {
            GameUtility.SetText(mConfirmText, LocalizedText.Get("sys.STORY_EX_CHALLENGE_COUNT_RESET_CONFIRM_COIN", price));
            return;
        }
        GameUtility.SetText(mConfirmText, LocalizedText.Get("sys.STORY_EX_CHALLENGE_COUNT_RESET_CONFIRM_ITEM", offer.ItemsOwned, price, GameManager.Instance.MasterParam.GetItemParam(offer.Item)?.name));
        Write(mBeforeNum, offer.ItemsOwned);
        // Kept from going below zero: 5 owned at a price of 3 leaves 2, and 2 owned shows 0.
        Write(mAfterNum, Math.Max(offer.ItemsOwned - price, 0));
        if (!mItemIcon) return;
        // The item has to be bound before the update, which reads it from there.
        DataSource.Bind(mItemIcon!, GameManager.Instance.MasterParam.GetItemParam(offer.Item));
        GameParameter.UpdateAll(mItemIcon!);

        static void Write(Label? label, int number) => GameUtility.SetText(label, number);
    }
}

public class StoryExTotalChallengeCountResetConfirm : StoryExChallengeCountResetConfirm
{
    protected override ResetOffer? Offer => ResetOffer.ForTotal();
}
