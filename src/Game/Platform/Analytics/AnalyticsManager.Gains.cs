namespace VIDA;

// What the player is given and pays, in the words of the screens that see it.
public static partial class AnalyticsManager
{
    public static void TrackItemObtain(string iname, int num, string source)
    {
        if (GameManager.Instance.MasterParam.GetItemParam(iname, false) is not { } item) return;
        TrackNonPremiumCurrencyObtain(item.type == EItemType.Ticket ? NonPremiumCurrencyType.SummonTicket : NonPremiumCurrencyType.Item, num, source, iname);
    }

    public static void TrackGoldUse(int amount, string sink) => TrackNonPremiumCurrencyUse(NonPremiumCurrencyType.Zeni, amount, sink);
}
