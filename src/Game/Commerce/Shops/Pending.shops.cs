/*
 * Reports spending and gains of currencies as two bare events. The methods here hand only an event
 * name to TrackAnalyticsEvent, so the amounts, sources and ids that callers give go no further.
 */
namespace VIDA;

// No service that counts spending is registered.
public static partial class AnalyticsManager
{
    public enum NonPremiumCurrencyType { Zeni, Item }

    public static void TrackOriginalCurrencyUse(ESaleType inSaleType, int inAmount, string inSinkSource) => TrackAnalyticsEvent("currency.use");

    public static void TrackNonPremiumCurrencyUse(NonPremiumCurrencyType inCurrencyType, long inAmount, string inSinkSource, string? inUniqueCurrencyID) =>
        TrackAnalyticsEvent("currency.use");

    public static void TrackNonPremiumCurrencyObtain(NonPremiumCurrencyType inCurrencyType, long inAmount, string inObtainSource, string? inUniqueCurrencyID) =>
        TrackAnalyticsEvent("currency.obtain");
}
