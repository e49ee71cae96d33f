namespace VIDA;

// The wish to go to another room, and the way back to the room that was left for a battle.
public partial class HomeWindow
{
    private static RestorePoints mRestorePoint;
    private static string mSentFrom = "";

    public static RestorePoints GetRestorePoint() => mRestorePoint;
    public static void SetRestorePoint(RestorePoints restorePoint) => mRestorePoint = restorePoint;

    /// <summary>Whoever signs in next comes from no room.</summary>
    public static void ForgetRooms() => (mRestorePoint, mSentFrom) = (RestorePoints.Home, "");

    /// <summary>Whether the room that the player comes back to has music of its own.</summary>
    public static bool IsNotHomeBGM() => mRestorePoint
        is RestorePoints.QuestList or RestorePoints.Tower or RestorePoints.EventQuestList or RestorePoints.MultiTower or RestorePoints.Ordeal
        or RestorePoints.Raid or RestorePoints.GenesisStage or RestorePoints.GenesisBoss or RestorePoints.AdvanceStage
        or RestorePoints.AdvanceBoss or RestorePoints.GuildRaid or RestorePoints.JukeBox or RestorePoints.GVG or RestorePoints.WorldRaid
        or RestorePoints.PointQuest;

    /// <summary>Gives the room a chance to save before it goes.</summary>
    public void SendEventBeforeChangeScene()
    {
        if (mCurrentSceneParentObject) FlowNode_TriggerLocalEvent.TriggerLocalEvent(mCurrentSceneParentObject!.Transform, PredefinedLocalEvents.HOME_PREPARE_UNLOAD_MENU.ToString());
    }

    private void ChangeScene(int pinID)
    {
        bool home = pinID == PIN_HOME;
        GlobalVars.IsPVPScreen = pinID is 121 or 127;
        var game = GameManager.Instance;
        ReportAchievements();
        game.Player.OnPlayerLevelChange(1);
        if (mDesirdSceneSet) return;
        (bool forced, GlobalVars.ForceSceneChange) = (GlobalVars.ForceSceneChange, false);
        bool isFirst = mLastSceneName.Length == 0; // since the game was opened, or since a battle
        bool returns = home && mSentFrom.Length > 0 && !forced && !isFirst;
        if (returns) (home, pinID, mSentFrom) = (false, PIN_SCENE + Array.IndexOf(SceneNames, mSentFrom), "");

        string name = home ? HomeUnitController.GetHomeWorld()?.home ?? "" : SceneNames.ElementAtOrDefault(pinID - PIN_SCENE) ?? "";
        if (name.Length == 0 || !forced && !IgnoreSameSceneCheck.Contains(name) && name == mLastSceneName)
        {
            if (Objects.Find("EventQuest")) GlobalEvent.Invoke("UPDATE_EVENT_LIST", this);
            return;
        }
        if (IsClosed(name))
        {
            UIUtility.SystemMessage(LocalizedText.Get("sys.BLOCKED_ROOM"), null);
            return;
        }
        if (LocksOf(name).Any(needs => LevelLock.ShowLockMessage(game.Player.Lv, game.Player.VipRank, needs))) return;
        mNetworkIndicator.OrNull()?.ShowLoadingScreen(name);
        if (!game.PrepareSceneChange())
        {
            mNetworkIndicator.OrNull()?.HideLoadingScreen();
            return;
        }
        SendSceneChangeLog(mDesiredSceneName, name);
        if (game.IsTutorial && !home && !(name == BeginnerRoom && TutorialLeadsToBeginnerRoom))
        {
            mNetworkIndicator.OrNull()?.HideLoadingScreen();
            return;
        }
        IsBack = returns || name == mLastSceneName;
        if (name != mLastSceneName && (home || !isFirst)) mSentFrom = !home && !returns && SendingRooms.Contains(mLastSceneName) ? mLastSceneName : ""; // a room that loads again keeps it
        mDesirdSceneSet = true;
        mDesiredSceneName = name;
        mDesiredSceneIsHome = home;
        mIgnorePopups = !home;
        BuyCoinManager.Instance.OrNull()?.CloseMe();
        GlobalVars.SetDropTableGeneratedTime();
    }

    private bool IsClosed(string scene) => Array.Exists(ClosingScenes, closing => closing.Name == scene && GameManager.Instance.CheckBlockedFeature(closing.Feature));

    private IEnumerable<UnlockTargets> LocksOf(string scene) => LockedScenes.Where(locked => locked.Name == scene).Select(static locked => locked.Needs);

    private static void ReportAchievements()
    {
        if (!GameCenterManager.IsAuth()) return;
        foreach (var state in GameManager.Instance.Player.TrophyData.TrophyStatesList)
            if (state.IsCompleted) GameCenterManager.SendAchievementProgress(state.iname);
    }

    private void Restore()
    {
        if (RestoreScenes is null) return;
        GlobalVars.IsTutorialEnd = true;
        if (mRestorePoint != RestorePoints.Home && !IsNotHomeBGM()) PlayHomeMusic();
        int entry = Array.FindIndex(RestoreScenes, scene => scene.Type == mRestorePoint);
        if (entry >= 0 && SceneNames[RestoreScenes[entry].Index] is var room && (IsClosed(room) || !LocksOf(room).All(GameManager.Instance.Player.CheckUnlock)))
            entry = -1; // closed during the battle, or never open
        Activated(mRestorePoint == RestorePoints.Home || entry < 0 ? PIN_HOME : PIN_SCENE + RestoreScenes[entry].Index);
    }

    private void Reload()
    {
        int index = mLastSceneName.Length == 0 ? -1 : Array.IndexOf(SceneNames, mLastSceneName);
        if (mDesiredSceneIsHome) Activated(PIN_HOME);
        else if (index >= 0) Activated(PIN_SCENE + index);
        else DebugUtility.LogError("リロードするシーンが存在しません");
    }

    private static void PlayHomeMusic() => FlowNode_PlayBGM.PlayHomeBGM();

    private static void SendSceneChangeLog(string before, string after)
    {
        if (after == "EventQuestList") after += "-" + GlobalVars.ReqEventPageListType;
        FlowNode_SendLogMessage.SceneChangeEvent("scene", before.Length == 0 ? "Start" : before, after);
    }
}
