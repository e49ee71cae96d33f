namespace VIDA;

/// <summary>What downloads ask of parts that are still being written. Real members take over by themselves; then the line here goes.</summary>
internal static class Pending
{
    public static bool IsVersusMode(this GameManager hub) => false;
    public static QuestParam? GetQuestParam(this TowerFloorParam floor) => null;
}
