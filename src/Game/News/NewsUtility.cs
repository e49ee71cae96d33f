/*
 * Holds a hash for normal and one for urgent news in GlobalVars, where a filled hash means unseen
 * news. setNewsState fills them after comparing with the hashes saved in UserInfoManager, and
 * getNewsTypes reads them back.
 */
namespace VIDA;

/// <summary>Whether the news page holds something that this device hasn't shown yet.</summary>
public static partial class NewsUtility
{
    private const string PubKey = "PubHash", UrgencyKey = "UrgencyPubHash";

    public enum NewsTypes
    {
        None = 0,
        Normal = 1,
        Urgency = 2,
    }

    public static bool isNewsDisplay => getNewsTypes() != NewsTypes.None;

    /// <summary>Takes the marks of the current pages from the server's environment.</summary>
    public static void setNewsState(string? pubHash, string? urgencyPubHash, bool forceDisplay)
    {
        if (IsNew(PubKey, pubHash, forceDisplay)) GlobalVars.PubHash = pubHash;
        if (IsNew(UrgencyKey, urgencyPubHash, false)) GlobalVars.UrgencyPubHash = urgencyPubHash;
    }

    /// <summary>
    /// Urgent news win if both hashes are set. After clearNewsType the normal hash still counts, so
    /// the answer may fall from Urgency to Normal.
    /// </summary>
    public static NewsTypes getNewsTypes() =>
        !string.IsNullOrEmpty(GlobalVars.UrgencyPubHash) ? NewsTypes.Urgency
        : !string.IsNullOrEmpty(GlobalVars.PubHash) ? NewsTypes.Normal
        : NewsTypes.None;

    public static void clearNewsType() => GlobalVars.UrgencyPubHash = "";

    /// <summary>
    /// Saves the hash as soon as it counts as new, so the same hash gives false next time unless
    /// always is set. An empty hash is not new even then.
    /// </summary>
    private static bool IsNew(string key, string? hash, bool always)
    {
        if (string.IsNullOrEmpty(hash)) return false;
        if (!always && UserInfoManager.Instance.GetValue(key) as string == hash) return false;
        UserInfoManager.Instance.SetValue(key, hash, isSave: true);
        return true;
    }
}
