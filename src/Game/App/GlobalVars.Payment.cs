/*
 * Hands the chosen product, the paid currency and the summoning selection to the screens that
 * follow. These are plain fields, so a change tells nobody.
 */
namespace VIDA;

// Payment, paid currency and summoning.
public static partial class GlobalVars
{
    public static string? SelectedProductPrice;
    public static string? SelectedProductIcon;
    public static PurchaseType SelectedPurchaseType;
    public static int SelectedRankItem;
    public static bool SelectedRankVIP;
    public static bool IAPBan;
    public static int PaidGems;
    public static int LocalSummonCoin;
    public static string? SummonCoinIName = "";
    /// <summary>
    /// Null until assigned. Assigning this object to OldSummonCoinInfo would share it, and later
    /// edits would show in both.
    /// </summary>
    public static SummonCoinInfo NewSummonCoinInfo;
    public static SummonCoinInfo OldSummonCoinInfo;
    public static bool GPPPopupEnabled;
    public static string? SelectedGachaTableId;
    public static string? SelectedGachaId;
    public static string? SelectedGachaType;
}
