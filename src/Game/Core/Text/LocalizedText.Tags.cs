/*
 * Replaces tags such as "<after_coin>" with values read from the game's state at that moment.
 * ReplaceTag passes the text by reference through a fixed row of steps, each of which swaps every
 * occurrence of its tag. Each step works on the result of those before it, so a value put in early
 * may bring in tags that are handled later, but not the other way round.
 */
using System.Globalization;

namespace VIDA;

public static partial class LocalizedText
{
    /// <summary>Puts live values in the place of the tags in a text.</summary>
    public static string ReplaceTag(string text)
    {
        // Without a '<' there can be no tag, which spares the searches below.
        if (string.IsNullOrEmpty(text) || !text.Contains('<')) return text;
        Put(ref text, "<fix:continue_cost>", static () => Fix.ContinueCoinCost);
        Put(ref text, "<fix:continue_cost_multi>", static () => Fix.ContinueCoinCostMulti);
        Put(ref text, "<fix:abilupcoin>", static () => Fix.AbilityRankUpCountCoin);
        PutProduct(ref text); // before the rest, which its description may name
        Put(ref text, "<before_coin>", static () => GlobalVars.BeforeCoin);
        Put(ref text, "<after_coin>", static () => GlobalVars.AfterCoin);
        Put(ref text, "<birthday>", static () =>
            Get("sys.BIRTHDAY_FORMAT", GlobalVars.EditedYear, GlobalVars.EditedMonth, GlobalVars.EditedDay));
        Put(ref text, "<photon_err>", static () => SceneBattle.Instance.OrNull()?.PhotonErrorString ?? "0");
        Put(ref text, "<mp_first_contact>", static () => SceneBattle.Instance.OrNull()?.FirstContact ?? 0);
        Put(ref text, "<fb_load>", static () => Get("sys.FB_DATAFOUND_MESSAGE", GlobalVars.NewPlayerLevel, GlobalVars.NewPlayerName));
        Put(ref text, "<unlock_level>", static () => GlobalVars.EventQuestMinimumLevel);
        Put(ref text, "<apple_load>", static () =>
            Get("sys.APPLE_SIGNIN_DATAFOUND_MESSAGE", GlobalVars.NewPlayerLevel, GlobalVars.NewPlayerName));
        return text;
    }

    /// <summary>What the player is about to buy.</summary>
    private static BuyCoinProductParam? Product =>
        GameManager.Instance.MasterParam.GetBuyCoinProductParam(GlobalVars.SelectedProductIname, GlobalVars.SelectedSetUpIndex);

    private static FixParam Fix => GameManager.Instance.MasterParam.FixParam;

    private static void PutProduct(ref string text)
    {
        // This stem is common to "<selected_product>" and "<selecter_desc>"; without it neither
        // product is looked up.
        if (!text.Contains("<selecte", StringComparison.Ordinal)) return;
        // The table goes first and so takes precedence: a tag it has filled is gone when the sold
        // product's words are tried.
        if (Product is { } product) Name(ref text, product.Title, product.Description);
        if (PaymentManager.Instance.GetProduct(GlobalVars.SelectedProductID) is { } sold) Name(ref text, sold.name, sold.desc); // the server may say what the table doesn't
    }

    // What has no word here leaves its tag to the next.
    private static void Name(ref string text, string? name, string? description)
    {
        if (!string.IsNullOrEmpty(name)) Put(ref text, "<selected_product>", () => name);
        if (!string.IsNullOrEmpty(description)) Put(ref text, "<selecter_desc>", () => description);
    }

    /// <summary>
    /// The value comes as a delegate so that the battle scene or the master data is touched only
    /// when the tag occurs. Numbers are written in the invariant culture, 1200 as "1200", and a
    /// null value removes the tag.
    /// </summary>
    private static void Put(ref string text, string tag, Func<object?> value)
    {
        if (text.Contains(tag, StringComparison.Ordinal))
            text = text.Replace(tag, Convert.ToString(value(), CultureInfo.InvariantCulture), StringComparison.Ordinal);
    }
}
