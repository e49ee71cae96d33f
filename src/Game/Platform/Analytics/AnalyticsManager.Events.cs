/*
 * Translates what happens in the game into names and facts for the analytics reporters, and passes
 * them on through Tell. Premium currency runs through Gems and the rest through
 * TrackNonPremiumCurrencyTransaction; both drop amounts below 1. TrackOriginalCurrencyUse sits in
 * front of them and picks one by what a shop takes. Texts for enum values come from arrays read by
 * position, so array and enum must change together. Event names not listed here go on to the
 * tutorial funnel, which sends its steps back through Track.
 */
namespace VIDA;

// Levels, summons and money.
public static partial class AnalyticsManager
{
    private const string GemsUsed = "currency.use.gem", GemsObtained = "currency.obtain.gem";

    private static readonly int[] LevelUpThresholdReportingTriggers = [15, 40, 60];
    /// <summary>
    /// Read by the number of GachaCostType, so the order is fixed; two positions share "Zeni".
    /// </summary>
    private static readonly string[] CostTypeNames = ["None", "Gems", "Paid Gems", "Zeni", "Ticket", "Free Gems", "Zeni", "All"];
    private static readonly string[] GachaSummonType = ["None", "Rare", "Equipment", "Ticket", "Normal", "Special"];
    /// <summary>
    /// In the order of NonPremiumCurrencyType. The text ends up behind a prefix, as in
    /// "currency.use.ap".
    /// </summary>
    private static readonly string[] NonPremiumCurrencyString = ["zeni", "ticket", "ap", "item"];

    public enum NonPremiumCurrencyType
    {
        Zeni = 0,
        SummonTicket = 1,
        AP = 2,
        Item = 3,
    }

    /// <summary>Five names mean something of their own; any other is a step of the tutorial.</summary>
    public static void TrackAnalyticsEvent(string? inTrackingName)
    {
        switch (inTrackingName)
        {
            case "player_new": Tell(static reporter => reporter.RecordNewPlayerLogin(_lastKnownUserID)); break;
            case "player_guest": Tell(static reporter => reporter.RecordGuestLogin(_lastKnownUserID)); break;
            case "player_fb": Tell(static reporter => reporter.RecordFacebookLogin(_lastKnownUserID)); break;
            case "stamina_reward_video": Stamina("Video Ads"); break;
            case "stamina_reward_milestone": Stamina("Milestone Rewards"); break;
            // Null lands here too; the funnel warns about a name it doesn't know and sends
            // nothing.
            default: TrackTutorialEvent(inTrackingName); break;
        }

        // The amount comes from the last reward, so that must be set before the event is tracked.
        // No reward counts as 0, which is dropped further on.
        static void Stamina(string source) => TrackNonPremiumCurrencyObtain(NonPremiumCurrencyType.AP, GlobalVars.LastReward.Get()?.Stamina ?? 0, source);
    }

    /// <summary>
    /// Goes straight to Track, so unlike the funnel step of the same name it is passed on at each
    /// call.
    /// </summary>
    public static void TrackAnalyticsIDFAOptedIn(int optedIn) => Track("idfa_optin_out", new() { ["idfa_optin_out"] = optedIn });

    public static void TrackPlayerLevelUp(int inPreviousLevel, int inCurrentLevel)
    {
        Tell(reporter => reporter.TrackLevelUpEvent(inCurrentLevel));
        if (inCurrentLevel == 2) TrackTutorialEvent("first_level_up");
        // Takes each threshold crossed by this rise, the new level included: from 14 to 41 gives
        // 15 and 40, from 15 to 16 none.
        foreach (int level in LevelUpThresholdReportingTriggers.Where(level => inPreviousLevel < level && level <= inCurrentLevel))
            Track("player_level_" + level, new() { ["adcampaign_level_achieved"] = level });
    }

    public static void TrackSummonComplete(GachaCostType inCostType, GachaTabCategory inTabCategory, string? inGateID, bool inIsFree, int inSummonCost,
        int inNumberOfThingsSummoned, int inCurrentSummonStepIndex)
    {
        // The same currency gets another name when the summon is free: COIN is "Rare (Free)" or
        // "Rare (Paid)". Pairs not listed, such as a free COIN_P, give an empty kind, and the
        // summon is still reported.
        string kind = (inIsFree, inCostType) switch
        {
            (true, GachaCostType.COIN) => "Rare (Free)",
            (true, GachaCostType.GOLD) => "Normal (Free)",
            (false, GachaCostType.COIN) => "Rare (Paid)",
            (false, GachaCostType.GOLD) => "Normal (Zeni)",
            (false, GachaCostType.COIN_P) => "Rare (Discount)",
            _ => "",
        };
        Tell(reporter => reporter.TrackSummonData(GetGachaSummonTypeString(inTabCategory), kind, GetGachaSummonCostTypeString(inCostType), inSummonCost,
            inGateID, inCurrentSummonStepIndex, "", inNumberOfThingsSummoned));
    }

    public static void TrackPurchase(string inProductID, string inCurrencyCode, double inPrice) =>
        Tell(reporter => reporter.TrackPurchaseEvent(inProductID, inCurrencyCode, inPrice));

    /// <summary>Spending in whatever a shop takes.</summary>
    public static void TrackOriginalCurrencyUse(ESaleType inSaleType, int inAmount, string inSinkSource)
    {
        switch (inSaleType)
        {
            case ESaleType.Gold: TrackNonPremiumCurrencyUse(NonPremiumCurrencyType.Zeni, inAmount, inSinkSource); break;
            case ESaleType.Coin: TrackFreePremiumCurrencyUse(inAmount, inSinkSource); break;
            case ESaleType.Coin_P: TrackPaidPremiumCurrencyUse(inAmount, inSinkSource); break;
            // A range by the numbers of ESaleType. These kinds all count as Item, so the sale
            // type's name goes along as the id that tells them apart.
            case >= ESaleType.TourCoin and <= ESaleType.EventCoin:
                TrackNonPremiumCurrencyUse(NonPremiumCurrencyType.Item, inAmount, inSinkSource, inSaleType.ToString());
                break;
            default:
                // Other sale types reach no reporter; the warning is their only trace.
                DebugUtility.LogWarning($"[Analytics]Currency not handled\n SaleType: {inSaleType}\ninAmount: {inAmount}\ninSinkSource: {inSinkSource}");
                break;
        }
    }

    public static void TrackNonPremiumCurrencyUse(NonPremiumCurrencyType inCurrencyType, long inAmount, string inSinkSource, string? inUniqueCurrencyID = null) =>
        TrackNonPremiumCurrencyTransaction("currency.use.", inCurrencyType, inAmount, inSinkSource, inUniqueCurrencyID);

    public static void TrackNonPremiumCurrencyObtain(NonPremiumCurrencyType inCurrencyType, long inAmount, string inObtainSource, string? inUniqueCurrencyID = null) =>
        TrackNonPremiumCurrencyTransaction("currency.obtain.", inCurrencyType, inAmount, inObtainSource, inUniqueCurrencyID);

    public static void TrackFreePremiumCurrencyUse(long inAmount, string inSinkSource) => Gems(GemsUsed, paid: false, inAmount, inSinkSource);

    public static void TrackPaidPremiumCurrencyUse(long inAmount, string inSinkSource) => Gems(GemsUsed, paid: true, inAmount, inSinkSource);

    public static void TrackFreePremiumCurrencyObtain(long inAmount, string inObtainSource) => Gems(GemsObtained, paid: false, inAmount, inObtainSource);

    public static void TrackPaidPremiumCurrencyObtain(long inAmount, string inObtainSource) => Gems(GemsObtained, paid: true, inAmount, inObtainSource);

    /// <summary>
    /// A number outside the array gives null, not an exception.
    /// </summary>
    private static string? GetGachaSummonCostTypeString(GachaCostType type) => CostTypeNames.ElementAtOrDefault((int)type);

    private static string? GetGachaSummonTypeString(GachaTabCategory category) => GachaSummonType.ElementAtOrDefault((int)category);

    private static string? GetNonPremiumCurrencyStringType(NonPremiumCurrencyType type) => NonPremiumCurrencyString.ElementAtOrDefault((int)type);

    private static void Track(string name, Dictionary<string, object> facts) => Tell(reporter => reporter.TrackEvent(name, facts));

    private static void Gems(string name, bool paid, long amount, string source)
    {
        // Zero and negative amounts end here, so callers needn't check whether anything was spent
        // or gained.
        if (amount < 1) return;
        if (paid) Tell(reporter => reporter.TrackPaidPremiumCurrencyTransaction(name, source, amount));
        else Tell(reporter => reporter.TrackFreePremiumCurrencyTransaction(name, source, amount));
    }

    private static void TrackNonPremiumCurrencyTransaction(string prefix, NonPremiumCurrencyType type, long amount, string source, string? id)
    {
        if (amount < 1) return;
        // Only tickets and items get a key for their id: spending Item with the id "EventCoin"
        // gives "currency.use.item" and "item_id". For Zeni and AP the key stays empty even when
        // an id is given.
        string key = string.IsNullOrEmpty(id) ? "" : type switch { NonPremiumCurrencyType.SummonTicket => "ticket_id", NonPremiumCurrencyType.Item => "item_id", _ => "" };
        Tell(reporter => reporter.TrackNonPremiumCurrencyTransaction(prefix + GetNonPremiumCurrencyStringType(type), source, key, id, amount));
    }
}
