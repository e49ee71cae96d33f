namespace VIDA;

public static partial class GlobalVars
{
    /// <summary>The event that leads back to the screen before.</summary>
    public static string? PreEventName;

    /// <summary>Changes the scene even to the one that is there.</summary>
    public static bool ForceSceneChange;

    /// <summary>The last text that the player confirmed in a watched field.</summary>
    public static string? EditPlayerName;

    public static string? SelectedQuestID;
    [ResetOnLogin] public static GlobalVar<string?> SelectedChapter = new();
    [ResetOnLogin] public static GlobalVar<string?> SelectedSection = new();
    public static int EventQuestMinimumLevel;

    public static GlobalVar<long> BtlID = new();
    public static GlobalVar<bool> PlayerLevelChanged = new();

    public static GlobalVar<long> SelectedMailUniqueID = new();
    public static MessageAction messageAction;

    public static string? SelectedProductID;
    public static string? SelectedProductIname;
    public static int SelectedSetUpIndex;
    public static int BeforeCoin;
    public static int AfterCoin;

    public static int EditedYear;
    public static int EditedMonth;
    public static int EditedDay;
    public static string? NewPlayerName;
    public static string? NewPlayerLevel;
}
