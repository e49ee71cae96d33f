/*
 * Registers how paid products and bundles appear on screen. AddPaidProducts fills a value table
 * with entries that read the product or bundle bound to a parameter and set its text, image or
 * visibility. For some entries the parameter's Index picks a variant, and a negative one decides
 * visibility instead of writing text. The remaining methods work out the counts, remaining times
 * and text parts that these entries show.
 */
using static VIDA.ParameterTypes;
using static VIDA.PaymentManager;

namespace VIDA;

// Paid products and bundles.
public partial class GameParameter
{
    /// <summary>
    /// Shows only the largest unit, rounded down: 90000 seconds give 1 day, 7200 give 2 hours and
    /// 59 give 0 minutes. An end in the past is clamped to 0 minutes.
    /// </summary>
    internal static string TimeLeftOfWare(long end)
    {
        var left = TimeSpan.FromSeconds(Math.Max(0, end - Network.GetServerTime()));
        return left.Days > 0 ? LocalizedText.Get("sys.TROPHY_REMAINING_DAY", left.Days)
            : left.Hours > 0 ? LocalizedText.Get("sys.TROPHY_REMAINING_HOUR", left.Hours) : LocalizedText.Get("sys.TROPHY_REMAINING_MINUTE", left.Minutes);
    }

    /// <summary>
    /// Makes an empty text null, so that the entries have a single form for a missing value.
    /// </summary>
    private static string? UnlessEmpty(string? text) => text == "" ? null : text;

    private static void AddPaidProducts(ValueTable t)
    {
        t.Text(PRODUCT_NAME, static p => UnlessEmpty(p.Bound<Product>()?.name));
        t.Text(PRODUCT_PRICE, static p => UnlessEmpty(p.Bound<Product>()?.price));
        t.Text(PRODUCT_SHORTDESC, static p => UnlessEmpty(p.Bound<Product>()?.shortDesc));
        t.Text(PRODUCT_BUYCOINNAME, static p => UnlessEmpty(p.Bound<BuyCoinProductParam>()?.Title));
        t.Add(PRODUCT_DESC, static p => UnlessEmpty(p.Bound<Product>()?.desc), static (p, text) => p.ShowPartOfWareText(text));
        t.Add(PRODUCT_BUYCOINDESC, static p => UnlessEmpty(p.Bound<BuyCoinProductParam>()?.Description), static (p, text) => p.ShowPartOfWareText(text));
        // An ID with "sub" hides the whole parent. Otherwise -2 shows the object if there are
        // gems, -1 shows it if there is a count text, and any other index writes that text.
        Sold(PRODUCT_NUMX, static (p, product) =>
        {
            if (product.productID.Contains("sub")) p.ShowParentOfWare(false);
            else if (p.Index == -2) p.Show(GemsOfWare(product) > 0);
            else if (p.Index == -1) p.Show(CountOfWare(product) != "");
            else p.SetTextValue(CountOfWare(product));
        });
        // With 60 free and 300 paid gems, index 1 writes 60, index 2 writes 300 and any other
        // index writes 360.
        Sold(PRODUCT_COINNUM, static (p, product) => p.SetTextValue(product.IsVip || product.IsPremium ? "" : p.Index switch
        {
            2 => LocalizedText.Get("sys.NUM_PAID", product.numPaid),
            1 => LocalizedText.Get("sys.NUM_FREE", product.numFree),
            _ => LocalizedText.Get("sys.NUM_TOTAL", product.numFree + product.numPaid),
        }));
        Sold(PRODUCT_BUYCOINSTEPUPACTIVE, static (p, product) => p.Show(product.StepUpIndex >= 0));
        // StepUpIndex counts from 0, so the first step reads 1.
        Sold(PRODUCT_BUYCOINSTEPUPCOUNT, static (p, product) => p.SetTextValue(product.StepUpIndex + 1));
        Sold(PRODUCT_CAMPAIGN_REMAIN, static (p, product) => p.SetTextValue(product.IsVip || product.IsPremium ? 0 : product.CampaignRemainNum));
        Sold(PRODUCT_ONSALES, static (p, product) => p.Show(product.onSale));
        // The first match wins: a VIP product on sale still gets the VIP icon.
        Sold(PRODUCT_ICON, static (p, product) => p.Get<Image>()?.Sprite = AssetManager.Load<SpriteSheet>("EventShopCmn/ui_GemFirstPurchase")?.GetSprite(
            product.IsVip ? "GemVipPurchase" : product.IsPremium ? "GemPremiumPurchase" : product.onSale ? "GemFirstPurchase" : "GemNormalPurchase"));
        Sold(PRODUCT_REMAININGDAYS, static (p, product) =>
        {
            // Hidden by transparency and without input, while the object itself stays active.
            if (p.Get<CanvasGroup>() is { } mark) (mark.Alpha, mark.Interactable, mark.BlocksRaycasts) = product.remainingDays > 0 ? (1, true, true) : (0, false, false);
            GameUtility.SetText(p.InChildren<Label>(), LocalizedText.Get("sys.VIP_REMAIN_D", product.remainingDays));
        });

        // The name is itself a text key and is looked up here.
        t.Text(BUNDLE_NAME, static p => UnlessEmpty(BundleOf(p)?.Name) is { } name ? LocalizedText.Get(name) : null);
        t.Add(BUNDLE_DESC, static p => UnlessEmpty(BundleOf(p)?.Description), static (p, text) => p.ShowPartOfWareText(LocalizedText.Get(text)));
        // Without a bound Bundle the price falls back to the one BundleList stored on selection.
        // The confirmation window relies on this, as it binds a BundleParam.
        t.Add(BUNDLE_PRICE, static p => UnlessEmpty(p.Bound<Bundle>()?.price ?? GlobalVars.SelectedProductPrice), static (p, price) =>
        {
            if (p.Bound<Bundle>()?.isFree == true) p.ShowParentOfWare(false);
            else p.SetTextValue(price);
        });
        t.Add(BUNDLE_LIMIT, BundleOf, static (p, bundle) =>
        {
            if (bundle.HasMilestoneReward) p.ShowParentOfWare(false);
            else p.SetTextValue(bundle.PurchaseLimit);
        });
        // The order of the checks matters. Hidden days win over everything, and an EndDate of 0 or
        // less resets to the default. Past its end a bundle without milestones reads 0 days, and
        // before it a clock runs; one with milestones shows its purchase state instead of a time.
        t.Add(BUNDLE_ENDTIME, BundleOf, static (p, bundle) =>
        {
            if (bundle.IsHideDays) p.Show(false);
            else if (bundle.EndDate <= 0) p.ResetToDefault();
            else if (!bundle.HasMilestoneReward && bundle.EndDate < Network.GetServerTime()) p.SetTextValue(LocalizedText.Get("sys.TROPHY_REMAINING_DAY", 0));
            else if (!bundle.HasMilestoneReward) WareClock.Show(p.Get<Label>(), bundle.EndDate);
            else p.SetTextValue(LocalizedText.Get(bundle.Purchased ? "sys.BUNDLE_LVLUP_ACTIVE" : "sys.BUNDLE_LVLUP_AVAILABLE"));
        });
        t.Add(BUNDLE_ICON, static p => UnlessEmpty(BundleOf(p)?.IconImage ?? GlobalVars.SelectedProductIcon),
            static (p, icon) => p.GameObject.RequireComponent<IconLoader>().ResourcePath = AssetPath.BundleIcon(icon));
        // With no bundle the left side is null, which does not equal false, so the condition
        // fails.
        t.When(BUNDLE_SHOW_LIMIT, static p => BundleOf(p)?.HasMilestoneReward == false);
        t.When(BUNDLE_PRICEFREE, static p => BundleOf(p)?.IsFree == true);
        t.Add(BUNDLE_DISCOUNT, static p =>
        {
            p.SetTextValue($"{BundleOf(p)?.Discount}{Written.PercentSign}");
            // A missing bundle compares as false, so the parent is hidden then as well as at a
            // discount of 0.
            p.ShowParentOfWare(BundleOf(p)?.Discount > 0);
        });
        t.Add(BUNDLE_LOCKEDSTATUS, static p =>
        {
            GameUtility.SetText(p.InChildren<Label>(), LocalizedText.Get("sys.COINLIST_ARENA_LOCK", BundleOf(p)?.LevelToUnlock ?? 0));
            p.Show(BundleOf(p)?.IsLocked == true);
        });

        void Sold(ParameterTypes type, Action<GameParameter, Product> show) => t.Add(type, static p => p.Bound<Product>(), show);

        // Takes the master of a bound Bundle first and a bound BundleParam otherwise, so the same
        // entries serve both list rows and the confirmation window.
        static BundleParam? BundleOf(GameParameter p) => p.Bound<Bundle>()?.master ?? p.Bound<BundleParam>();
    }

    /// <summary>Passes and comforts count in days instead.</summary>
    private static int GemsOfWare(Product product) => product.IsVip || product.Record?.IsExpansionShop() == true ? 0 : product.numPaid + product.numFree;

    /// <summary>The days that a pass has left, or else the gems that a product brings.</summary>
    private static string CountOfWare(Product product)
    {
        if (product.IsVip)
        {
            var end = Player.VipExpiredAt;
            // Whole days are rounded down: 2 days and 5 hours read 2. Under one day the hour and
            // minute of expiry are shown instead, and without an enabled card the text is empty.
            return !Player.CheckEnableVipCard() ? "" : (end - TimeManager.ServerTime).Days is > 0 and int days
                ? LocalizedText.Get("sys.VIP_REMAIN_D", days) : LocalizedText.Get("sys.VIP_EXPIRE_HHMM", end.Hour, end.Minute);
        }
        if (product.Record is not { } record || !record.IsExpansionShop())
            return GemsOfWare(product) is > 0 and int gems ? LocalizedText.Get("sys.CROSS_NUM", gems) : "";
        long left = Player.GetExpansionGroupExpiredAt(record) - Network.GetServerTime();
        // Rounded up, unlike the VIP days: 90000 seconds read 2 days, and the last started day
        // still reads 1.
        return left > 0 ? LocalizedText.Get("sys.VIP_REMAIN_D", (int)Math.Ceiling(TimeSpan.FromSeconds(left).TotalDays)) : "";
    }

    /// <summary>
    /// An object without a parent is left as it is.
    /// </summary>
    private void ShowParentOfWare(bool shown) => Transform.Parent?.GameObject.SetActive(shown);

    /// <summary>Bars divide a text into parts. The index names one, or asks, if it is negative, whether there is that one.</summary>
    private void ShowPartOfWareText(string text)
    {
        // For "a|b|c", index 0 writes the whole text with its bars, 2 writes "b" and 4 writes an
        // empty text; -3 shows the object and -4 hides it.
        string[] parts = text.Split('|');
        if (Index < 0) Show(parts.Length >= -Index);
        else SetTextValue(Index == 0 ? text : parts.ElementAtOrDefault(Index - 1) ?? "");
    }
}
