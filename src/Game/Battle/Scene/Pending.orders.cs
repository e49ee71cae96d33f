namespace VIDA;

// Stands in for what others are building; their own members win.
internal static class PendingForOrders
{
    public static bool IsTutorial(this GameManager hub) => (hub.Player.TutorialFlags & 1) == 0;

    public static string? GetNextTutorialStep(this GameManager hub) => null;

    public static void Reset(this AutoRepeatQuestData run)
    {
    }

    public static void CompleteTutorialStep(this GameManager hub)
    {
    }
}

public partial class SceneBattle
{

}
