/*
 * Keeps what login and title screens learn about the account and device, and flags for steps that
 * each session takes anew. The marked flags go back to their own defaults, some of which are true,
 * when ResetVarsWithAttribute runs.
 */
namespace VIDA;

// Login, account and title.
public static partial class GlobalVars
{
    public static int BanStatus;
    public static string? CustomerID = "";
    public static string? AppleUserID;
    public static bool IsTutorialEnd;

    /// <summary>Latitude and longitude of the device.</summary>
    public static System.Numerics.Vector2 Location;
    [ResetOnLogin] public static GlobalVar<bool> IsTitleStart = new();
    [ResetOnLogin] public static GlobalVar<bool> IsLoginInfoNotified = new();
    /// <summary>
    /// True until somebody sets it to false, and true again after a reset.
    /// </summary>
    [ResetOnLogin] public static GlobalVar<bool> IsHomeAPI = new(true);
    [ResetOnLogin] public static GlobalVar<bool> IsHomeAPIAddGuildRoleBonus = new(true);
    public static string? PubHash;
    public static string? UrgencyPubHash;
    public static string? SelectTips;
    public static string? RequestTips;
    public static string? SelectedArchiveID;

    /// <summary>Developers may want the opening again. The device remembers it.</summary>
    public static bool DebugIsPlayTutorial
    {
        // Only a stored 1 counts as true. As a property it isn't among the fields that
        // ResetVarsWithAttribute visits.
        get => PlayerPrefsUtility.GetInt(PlayerPrefsUtility.DEBUG_IS_PLAY_TUTORIAL) == 1;
        set => PlayerPrefsUtility.SetInt(PlayerPrefsUtility.DEBUG_IS_PLAY_TUTORIAL, value ? 1 : 0);
    }
}
