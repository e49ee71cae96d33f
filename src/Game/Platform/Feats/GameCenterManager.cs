using Jx;

namespace VIDA;

/// <summary>Signs the player in to the <see cref="GamesService"/>, and reports the missions and titles that count as feats there.</summary>
public static class GameCenterManager
{
    private const int Whole = 100;

    private static List<AchievementParam>? mAchievementList;

    public static bool IsLogin => IsAuth();

    public static bool IsAuth() => GamesService.Service.IsSignedIn;

    public static bool isValidEnvironment() => isValidEnvironment(DeviceFacts.Model, DeviceFacts.System);

    /// <summary>A device whose texts can't be read gets the benefit of the doubt.</summary>
    public static bool isValidEnvironment(string model, string system)
    {
        if (model.Split(' ') is not [var maker, var name, ..] || system.Split(' ') is not [_, _, var version, ..]) return true;
        var unfit = new IgnoreDevice();
        unfit.SetDevices("samsung", ["SC-02E", "SGH-N025", "SC-03E", "SGH-N035", "SC-04E"], "4.3");
        return !unfit.checkIgnoreDevice(maker, name, string.Join('.', version.Split('.').Take(2)));
    }

    public static void Auth() => SignIn(silent: true);

    public static void ReAuth() => SignIn(silent: false);

    public static void ShowAchievement() => GamesService.Service.ShowAchievements();

    public static void ShowLeaderBoard() => GamesService.Service.ShowLeaderboards();

    public static void SendLeaderBoardScore(string leader_board_id, long score)
    {
        if (IsLogin) GamesService.Service.ReportScore(score, leader_board_id, sent => DebugUtility.Log($"[LeaderBoard]{leader_board_id} sent: {sent}"));
    }

    /// <summary>Null when the first look finds no list.</summary>
    public static List<AchievementParam>? GetAchievementData()
    {
        if (mAchievementList != null) return mAchievementList;
        mAchievementList = [];
        if (AssetManager.LoadTextData("GameCenter/acheivement") is not { Length: > 0 } text) return null;
        if (JSONParser.parseJSONArray<JSON_AchievementParam>(text) is not { } rows) return null;
        mAchievementList.AddRange(MasterRows.Accepted<AchievementParam, JSON_AchievementParam?>(rows, static (param, row) => param.Deserialize(row)));
        return mAchievementList;
    }

    public static AchievementParam? GetAchievementParam(string iname) => GetAchievementData()?.Find(feat => feat.iname == iname);

    public static void SendAchievementProgress(string iname)
    {
        if (IsLogin) SendAchievementProgress(GetAchievementParam(iname));
    }

    public static void SendAchievementProgress(AchievementParam? param)
    {
        if (param is { AchievementID: { Length: > 0 } id }) SendAchievementProgress(id, Whole);
    }

    public static void SendAchievementProgress(string achievement_id, long progress)
    {
        if (!IsLogin) return;
        GamesService.Service.ReportProgress(achievement_id, progress,
            sent => DebugUtility.Log($"[Achievement]Send {(sent ? "Success" : "Failed")}!(AchievementID:{achievement_id} Progress:{progress})"));
    }

    private static void SignIn(bool silent)
    {
        if (isValidEnvironment() && !IsAuth()) GamesService.Service.SignIn(silent, ProcessAuthGameCenter);
    }

    private static void ProcessAuthGameCenter(bool success) => DebugUtility.Log(success ? "[GameCenter]UserLogin Success!!" : "[GameCenter]UserLogin Failed!!");
}
