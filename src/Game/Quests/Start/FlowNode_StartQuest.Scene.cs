/*
 * Takes a start from the server's answer to the woken battle scene. StartScene settles the quest,
 * publishes the battle's data, registers a listener and loads the scene; the listener calls
 * Launch, which hands the quest over. The SceneChange section is entered twice on the way, by the
 * activation and by StartScene, and Launch leaves it twice.
 */
using System.Collections;

namespace VIDA;

// The way into the battle's scene.
public partial class FlowNode_StartQuest
{
    private const string BattleScene = "Battle";

    /// <summary>Prepares what the battle asks for and loads its scene.</summary>
    protected IEnumerator StartScene(Json_Battle? json)
    {
        // The quest in the answer wins over the chosen one, since a boss or tower floor may lead
        // to another. For a resume it is the one that counts.
        mStartingQuest = json?.btlinfo?.GetQuestParam() ?? mStartingQuest;
        if (mStartingQuest is not { } quest)
        {
            DebugUtility.LogError($"There is no quest {json?.btlinfo?.qid ?? GlobalVars.SelectedQuestID}.");
            // Leaves the section once, which is right only before the second Enter below.
            GiveUp(PIN_OUT_FAILED);
            yield break;
        }
        if (HomeWindow.mInstance.OrNull() is { } home)
        {
            home.SendEventBeforeChangeScene();
            while (Hub.IsImportantJobRunning) yield return null;
        }
        StartTask(ProgressWindow.LoadAsyncPrefab(quest));
        while (!ProgressWindow.IsInstance) yield return null;

        mQuestData = json;
        if (json?.btlinfo is { } info)
        {
            DebugUtility.Log($"SEED:{info.seed}");
            BattleChoice.Granted(quest, info).Publish(info);
        }
        // A resumed battle doesn't start the measuring again, even if the server sends 1.
        if (json?.btlinfo is { auto_repeat_check: 1 } && !mResume)
            Hub.Player.Deserialize(new Json_AutoRepeatQuestData { auto_repeat_check = 1 }, true);
        else Hub.Player.AutoRepeatQuestProgress.ResetMeasuringFlag();
        GlobalVars.RankingQuestSelected = GlobalVars.ReqEventPageListType == GlobalVars.EventQuestListType.RankingQuest &&
            Hub.FindAvailableRankingQuest(quest.iname) is not null;

        CriticalSection.Enter(CriticalSections.SceneChange);
        // The restore point is dropped when bit 1 of the flags is missing: flags 2 drop it, flags
        // 3 keep it. The field stays false for later starts.
        if (SetRestorePoint && RestorePoint == RestorePoints.QuestList && (Hub.Player.TutorialFlags & 1) == 0) SetRestorePoint = false;
        ActivateOutputLinks(PIN_OUT_STARTED_RESTORE_SET);
        // An explicit restore point goes before the room that belongs to a resumed battle's kind.
        if (SetRestorePoint) HomeWindow.SetRestorePoint(RestorePoint);
        else if (mResume && !Hub.IsTutorial) HomeWindow.SetRestorePoint(BattleKind.Of(quest.type).Room);
        if (!Hub.AudienceMode) Hub.Player.OnQuestStart(quest.iname);

        // The node itself goes with its scene when that one is replaced.
        if (ReplaceScene) SceneAwakeObserver.AddListener(new QuestLauncher(quest, json).OnSceneAwake);
        else SceneAwakeObserver.AddListener(OnSceneAwake);
        AssetManager.LoadSceneImmediate(BattleScene, !ReplaceScene);
    }

    /// <summary>Hands the quest to the battle that just woke. False for any other scene.</summary>
    private static bool Launch(GameObject root, SceneAwakeObserver.SceneEvent listener, QuestParam quest, Json_Battle? battle)
    {
        // Other scenes may wake first; the listener then stays registered and waits on.
        if (root.Get<SceneBattle>() is not { } scene) return false;
        CriticalSection.Leave(CriticalSections.SceneChange);
        CriticalSection.Leave(CriticalSections.SceneChange);
        // Delegates are equal by target and method, so passing OnSceneAwake again finds the one
        // registered. Without this, a later battle scene would be started with this quest.
        SceneAwakeObserver.RemoveListener(listener);
        scene.StartQuest(quest.iname, battle);
        return true;
    }

    private void OnSceneAwake(GameObject root)
    {
        if (Launch(root, OnSceneAwake, mStartingQuest!, mQuestData)) Finish(PIN_OUT_STARTED);
    }

    /// <summary>Carries a start across the end of the node's own scene.</summary>
    private sealed class QuestLauncher(QuestParam quest, Json_Battle? initData)
    {
        /// <summary>
        /// Holds the quest and battle itself, so nothing is read from the node.
        /// </summary>
        public void OnSceneAwake(GameObject root) => Launch(root, OnSceneAwake, quest, initData);
    }
}
