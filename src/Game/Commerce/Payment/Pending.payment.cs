namespace VIDA;

// Stands in for parts that are still being written. Real ones take over by themselves; then this goes.
internal static class PendingForPayment
{
    extension(AnalyticsManager)
    {
        public static void TrackPurchase(string product, string currency, double price) => FlowNode_SendLogMessage.TrackPurchase(product, currency, price);
        public static void TrackPaidPremiumCurrencyObtain(long amount, string source) => AnalyticsManager.TrackAnalyticsEvent("currency.obtain");
        public static void TrackFreePremiumCurrencyObtain(long amount, string source) => AnalyticsManager.TrackAnalyticsEvent("currency.obtain");
    }
}
