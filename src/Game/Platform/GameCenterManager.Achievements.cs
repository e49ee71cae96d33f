using Jx;

namespace VIDA;

// Which missions count as feats on the platform's service.
public static partial class GameCenterManager
{
    private static List<AchievementParam>? achievements;

    /// <summary>Null when the first look finds no list.</summary>
    public static List<AchievementParam>? GetAchievementData()
    {
        if (achievements != null) return achievements;
        achievements = [];
        if (AssetManager.LoadTextData("GameCenter/acheivement") is not { Length: > 0 } text) return null;
        if (JSONParser.parseJSONArray<JSON_AchievementParam>(text) is not { } rows) return null;
        achievements.AddRange(MasterRows.Accepted<AchievementParam, JSON_AchievementParam?>(rows, static (param, row) => param.Deserialize(row)));
        return achievements;
    }

    /// <summary>Only somebody who is signed in can be told about, so nothing leaves a desktop.</summary>
    public static void SendAchievementProgress(AchievementParam achievement)
    {
    }
}
