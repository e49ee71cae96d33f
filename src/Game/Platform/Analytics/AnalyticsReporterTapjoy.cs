/*
 * Shapes game events into rows of parts and writes them to the log, if the debug flag given at
 * startup is set. The Track and login methods choose a category and the order of the parts, and
 * TrackTapjoyEvent is the one exit for them all. Logins also record a user attribute through a
 * second log method. Handlers for placement flows are kept in a delegate that others can read but
 * only this class can change.
 */
namespace VIDA;

/// <summary>The place of a service for offers. It is connected to none: in the debug mode it writes down what that would get.</summary>
public class AnalyticsReporterTapjoy : AnalyticsReporterBase
{
    private const string Prefix = "[Analytics][Tapjoy] ";

    /// <summary>
    /// False until StartupSetup sets it, so events that come earlier leave no trace.
    /// </summary>
    private bool _isAnalyticsDebugMode;

    /// <summary>Who wants to hear when an offer leads to a screen.</summary>
    public Action<string>? PlacementWantedFlowChangeHandler { get; private set; }

    public override void StartupSetup(string inGCMID, bool inIsAnalyticsDebugMode, bool inIsAnalyticsReportToDev)
    {
        _isAnalyticsDebugMode = inIsAnalyticsDebugMode;
        DebugUtility.LogWarning(Prefix + "Initial set up for the startup " + Mode(inIsAnalyticsDebugMode, inIsAnalyticsReportToDev));
    }

    /// <summary>
    /// A handler added twice is called twice, and each removal takes away one of the two. The
    /// delegate is null again once the last is gone.
    /// </summary>
    public override void AddPlacementFlow(Action<string> handler) => PlacementWantedFlowChangeHandler += handler;

    public override void RemovePlacementFlow(Action<string> handler) => PlacementWantedFlowChangeHandler -= handler;

    public override void RecordNewPlayerLogin(string? inUserID) => Login("user.new", inUserID, "Start_Version", MyApplicationPlugin.version);

    public override void RecordGuestLogin(string? inUserID) => Login("user.account.guest", inUserID, "Account_Type", "guest");

    public override void RecordFacebookLogin(string? inUserID) => Login("user.account.facebook", GlobalVars.CustomerID, "Account_Type", "facebook");

    public override void TrackLevelUpEvent(int inCurrentLevel) => TrackTapjoyEvent("level_achieved", inCurrentLevel);

    public override void TrackPurchaseEvent(string inProductID, string inCurrencyCode, double inPrice)
    {
        // This method only reads the key. While it is absent, the two first-payment events are
        // written ahead of the purchase itself.
        if (!PlayerPrefsUtility.HasKey("FIRST_PURCHASE"))
            foreach (string first in (string[])["user.paying.first", "revenue.paying.first"]) TrackTapjoyEvent(first, null, 0);
        // The cast cuts the price to its whole part, so 4.99 is written as 4.
        TrackTapjoyEvent("", "IAPPurchase", inProductID, inCurrencyCode, $", {(long)inPrice}");
    }

    public override void TrackFreePremiumCurrencyTransaction(string inTransactionName, string inTransactionSource, long inAmount) =>
        TrackTapjoyEvent("economy", inTransactionName, inTransactionSource, "Free Gem", $", {inAmount}");

    public override void TrackPaidPremiumCurrencyTransaction(string inTransactionName, string inTransactionSource, long inAmount) =>
        TrackTapjoyEvent("economy", inTransactionName, inTransactionSource, "Paid Gem", $", {inAmount}");

    public override void TrackNonPremiumCurrencyTransaction(string inTransactionEventName, string inTransactionSource, string inUniqueCurrencyKey,
        string? inUniqueCurrencyID, long inAmount)
    {
        // Without both a key and an ID the currency can't be named, so the shorter form carries
        // just the amount.
        if (inUniqueCurrencyKey == "" || string.IsNullOrEmpty(inUniqueCurrencyID)) TrackTapjoyEvent("economy", inTransactionEventName, inTransactionSource, inAmount);
        else TrackTapjoyEvent("economy", inTransactionEventName, inTransactionSource, inUniqueCurrencyKey, $"{inUniqueCurrencyID}, {inAmount}");
    }

    public override void TrackSummonData(string? inSummonMainType, string inSummonSubType, string? inCurrencyUsed, int inCurrencyAmount, string? inGateID,
        int inStepID, string inStepRewardID, int inStepRewardAmount) =>
        TrackTapjoyEvent("summon", inSummonMainType, inGateID, inCurrencyUsed, $"currency_amount, {inCurrencyAmount}", $"currency_used, {inStepRewardAmount}",
            $"step_id, {inStepID}");

    public override void TrackEvent(string inEventName, Dictionary<string, object> inTrackInfo)
    {
        // Last would throw on an empty dictionary.
        if (inTrackInfo.Count == 0)
        {
            DebugUtility.LogError($"[Analytics][Tapjoy]Exception\n{inEventName}empty info.");
            return;
        }
        // The test for currency comes first and is case-sensitive: a name with both words counts
        // as "economy", and one with neither gets an empty category.
        string category = inEventName.Contains("currency") ? "economy" : inEventName.Contains("tutorial") ? "tutorial" : "";
        // Only the last pair in enumeration order is reported; the others are dropped.
        var (key, value) = inTrackInfo.Last();
        // Matches a boxed long only. A long 5 under "amount" is written as "amount, 5", while an
        // int 5 takes the other branch and loses its key.
        if (value is long) TrackTapjoyEvent(category, inEventName, "", "", $"{key}, {value}");
        else TrackTapjoyEvent(category, inEventName, value, 0);
    }

    private void Login(string name, string? id, string attribute, string value)
    {
        TrackTapjoyEvent("login", name, id, 0);
        RecordTapjoyUserAttribute(attribute, value);
    }

    private void RecordTapjoyUserAttribute(string inAttributeKey, string inAttributeValue)
    {
        if (_isAnalyticsDebugMode) DebugUtility.LogWarning($"{Prefix}Recording Tag\n{inAttributeKey},{inAttributeValue}");
    }

    private void TrackTapjoyEvent(params object?[] parts)
    {
        // Puts each part in braces on its own line: "level_achieved" and 5 become {level_achieved}
        // and {5}, and a null becomes {}.
        if (_isAnalyticsDebugMode) DebugUtility.LogWarning(Prefix + "Reporting\n" + string.Concat(parts.Select(static part => $"{{{part}}}\n")));
    }
}
