namespace VIDA;

public static partial class GameUtility
{
    public static bool FirebaseInitialized;

    /// <summary>Shows the keys of texts instead of the texts.</summary>
    public static bool ShowEnumOnly;

    public static bool ForceLanguageSelection;
    public static bool IsLowPerformance;
}
