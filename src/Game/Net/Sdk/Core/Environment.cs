/*
 * Receives the server's version answer one key at a time and keeps it as a plain struct. EnvLoader
 * calls SetValue for each text or whole number it finds; SetValue trims addresses, parses numbers
 * and ignores unknown keys. SetEnvironment closes the circle by giving the builder the address
 * from which that answer is fetched. The struct is copied on assignment, so a value set on one
 * copy doesn't show in another.
 */
using System.Globalization;
using VIDA;

namespace Vrn.App;

/// <summary>What the server told about itself when it was asked for its version. The keys are those of its answer.</summary>
public struct Environment : Configuration.IEnvironment
{
    [Flags]
    public enum EnvironmentFlagBit
    {
        ENV_FLG_NONE = 0,
        ENV_FLG_DLC_DOWNLOAD_OLD = 1,
        ENV_FLG_FORCE_SERIALIZATION = 2,
        ENV_FLG_FORCE_ENCRYPTION = 4,
        ENV_FLG_RANKMATCH = 32,
        ENV_FLG_DLC_CHECKBOX_OFF = 64,
        ENV_FLG_PHOTONVERSION_OFF = 128,
    }

    public const string AUTH_API_PREFIX = "/orvauth";
    public const string PURCHASE_API_PREFIX = "/charge";
    public const string BUNDLE_PURCHASE_API_PREFIX = "/bundle";

    /// <summary>
    /// Only SetValue fills these, so they are null until their key has come.
    /// </summary>
    public string? ServerUrl { get; private set; }
    public string? CorebeaconUrl { get; private set; }
    public string? LogCollectionUrl { get; private set; }
    public string? LogCollectionActionLogUrl { get; private set; }
    public string? LogCollectionCorebeaconLogUrl { get; private set; }
    public string? ClientErrorApi { get; private set; }
    public string? AuthApiPrefix { get; private set; }
    public string? PurchaseApiPrefix { get; private set; }
    public string? BundlePurchaseApiPrefix { get; private set; }
    public string? DLHost, SiteHost, NewsHost;
    public string? Assets, AssetsEx, MasterDigest, QuestDigest, EnvFlg2, Pub, PubU;
    public VIDA.Network.EErrCode Stat;
    public string? StatMsg, StatCode;
    public long ServerTime;
    public string? BattleVersion;
    public EnvironmentFlagBit EnvironmentFlag;

    /// <summary>
    /// True only if all the bits asked for are set: with 36 (32 + 4), asking for 4 gives true, but
    /// asking for 5 (1 + 4) gives false. ENV_FLG_NONE therefore always gives true.
    /// </summary>
    public readonly bool IsEnvironmentFlag(EnvironmentFlagBit flag) => (EnvironmentFlag & flag) == flag;

    public void SetValue(string? key, string value)
    {
        // These four don't come from the server. They are set on each call, whatever the key, so a
        // struct that never saw SetValue has null prefixes.
        ClientErrorApi = null;
        AuthApiPrefix = AUTH_API_PREFIX;
        PurchaseApiPrefix = PURCHASE_API_PREFIX;
        BundlePurchaseApiPrefix = BUNDLE_PURCHASE_API_PREFIX;
        switch (key)
        {
            case "host_ap":
                ServerUrl = EndsSlashDelete(value);
                // If the server's address differs from the configured host, the flag that
                // WebQueueListener raises for a maintenance check is taken back.
                if (ServerUrl != VIDA.Network.GetDefaultHostConfigured()) VIDA.Network.MenteCheckFlag = false;
                break;
            case "corebeacon_url": CorebeaconUrl = EndsSlashDelete(value); break;
            case "logcollection_url": LogCollectionUrl = EndsSlashDelete(value); break;
            case "clientlogs_action_url": LogCollectionActionLogUrl = EndsSlashDelete(value); break;
            case "clientlogs_corebeacon_url": LogCollectionCorebeaconLogUrl = EndsSlashDelete(value); break;
            // Stored as they come, final slash included, unlike the addresses above.
            case "host_dl": DLHost = value; break;
            case "host_site": SiteHost = value; break;
            case "host_news": NewsHost = value; break;
            case "assets": Assets = value; break;
            case "assets_ex": AssetsEx = value; break;
            case "master_digest": MasterDigest = value; break;
            case "quest_digest": QuestDigest = value; break;
            // The result has no leading zeros: "ffffff00" becomes "ff". Text that isn't
            // hexadecimal or needs more than 32 bits throws.
            case "env_flg2": EnvFlg2 = ProcessMsgPackEncryptionEnvFlags2(value); break;
            case "pub": Pub = value; break;
            case "pub_u": PubU = value; break;
            // Throws if the text isn't a whole number that fits an int. Without this key Stat
            // stays at the enum's zero value.
            case "stat": Stat = (VIDA.Network.EErrCode)int.Parse(value, CultureInfo.InvariantCulture); break;
            case "stat_msg": StatMsg = value; break;
            case "stat_code": StatCode = value; break;
            case "time": ServerTime = long.Parse(value, CultureInfo.InvariantCulture); break;
            case "btl_ver": BattleVersion = value; break;
            case "env_flg": EnvironmentFlag = (EnvironmentFlagBit)int.Parse(value, CultureInfo.InvariantCulture); break;
        }
    }

    /// <summary>A text without one final slash.</summary>
    public static string EndsSlashDelete(string? value) => value is null ? "" : value.EndsWith('/') ? value[..^1] : value;

    /// <summary>The complement of a hexadecimal number, which is the id of the picture that holds the second key.</summary>
    public static string ProcessMsgPackEncryptionEnvFlags2(string value) =>
        (~uint.Parse(value, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture)).ToString("x", CultureInfo.InvariantCulture);

    /// <summary>
    /// The configured host may end in a slash or not; trimming it first avoids a double slash
    /// before the path.
    /// </summary>
    public static Configuration.Builder<Environment> SetEnvironment(Configuration.Builder<Environment> builder) =>
        builder.SetEnvironment(EndsSlashDelete(VIDA.Network.GetDefaultHostConfigured()) + "/chkver2");
}
