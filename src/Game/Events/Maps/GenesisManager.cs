namespace VIDA;

/// <summary>The same as <see cref="AdvanceManager"/> for the chapters that all open together.</summary>
public static class GenesisManager
{
    private static ReqBtlCom.GenesisStar[] mStarMissionInfo = [];

    public static void SetStarMissionInfo(ReqBtlCom.GenesisStar[]? genesis_stars) => mStarMissionInfo = genesis_stars ?? mStarMissionInfo;

    public static bool IsGetStarMissionReward(string? area_id, QuestDifficulties difficulty, int star_idx) =>
        Array.Find(mStarMissionInfo, area => area.area_id == area_id)?.mode?.ElementAtOrDefault((int)difficulty)?.is_reward?.ElementAtOrDefault(star_idx) is not (null or 0);
}
