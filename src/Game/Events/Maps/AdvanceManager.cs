namespace VIDA;

/// <summary>Which rewards for stars the player has had, as the server last told. It always tells of all events of a kind.</summary>
public static class AdvanceManager
{
    private static ReqBtlCom.AdvanceStar[] mStarMissionInfo = [];

    public static void SetStarMissionInfo(ReqBtlCom.AdvanceStar[]? advance_stars) => mStarMissionInfo = advance_stars ?? mStarMissionInfo;

    public static bool IsGetStarMissionReward(string? area_id, QuestDifficulties difficulty, int star_idx) =>
        Array.Find(mStarMissionInfo, area => area.area_id == area_id)?.mode?.ElementAtOrDefault((int)difficulty)?.is_reward?.ElementAtOrDefault(star_idx) is not (null or 0);
}
