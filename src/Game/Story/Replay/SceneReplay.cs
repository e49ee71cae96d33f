using System.Collections;
using System.Runtime.CompilerServices;

namespace VIDA;

/// <summary>Plays the chosen quest's scenes one after the other, and offers the next quest's.</summary>
[Pin(PIN_ID_SKIP, "Skip", PinTypes.Input, 0)]
[Pin(PIN_ID_SKIP_CANVAS_CREATED, "The button for skipping is there", PinTypes.Input, 1)]
[Pin(PIN_ID_CONTINUE, "Play the next", PinTypes.Input, 11)]
[Pin(PIN_ID_OUT_DIALOG_CONTINUE, "There is a next", PinTypes.Output, 101)]
[Pin(PIN_ID_OUT_END, "Over", PinTypes.Output, 111)]
public partial class SceneReplay : Screen
{
    public const int PIN_ID_CONTINUE = 11, PIN_ID_OUT_DIALOG_CONTINUE = 101, PIN_ID_OUT_END = 111;

    /// <summary>Hidden while a scene plays.</summary>
    public GameObject? Lists;
    private bool mIsPlaying;

    /// <summary>The player would rather not have the quest's files.</summary>
    private bool isDownloadError;

    /// <summary>Whether lines go on by themselves, which the player chooses for all scenes.</summary>
    private readonly StrongBox<bool> mAutoReplay = new();

    /// <summary>The first quest further on in the same chapter that has something to watch.</summary>
    public static QuestParam? GetNextSceneQuest(QuestParam current)
    {
        var seen = new HashSet<QuestParam> { current };
        while (GameManager.Instance.Quests.FirstOrDefault(quest => quest.ChapterID == current.ChapterID && quest.cond_quests?.Contains(current.iname) == true)
            is { } next && seen.Add(next))
        {
            if (ReplayQuestListManager.ScenesOf(current = next).Any()) return next;
        }
        return null;
    }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_ID_SKIP:
                skip = true;
                break;
            case PIN_ID_SKIP_CANVAS_CREATED:
                canvasCreating = false;
                break;
            case PIN_ID_CONTINUE when GameManager.Instance.FindQuest(GlobalVars.ReplaySelectedNextQuestID.Get()) is { } next:
                GlobalVars.ReplaySelectedChapter.Set(next.ChapterID);
                GlobalVars.ReplaySelectedSection.Set(next.world);
                StartQuest(next.iname);
                break;
            case PIN_ID_CONTINUE:
                Fire(PIN_ID_OUT_END);
                break;
        }
    }

    public void StartQuest(string? questID)
    {
        if (!mIsPlaying && GameManager.Instance.FindQuest(questID) is { } quest) this.StartTask(Play(quest));
    }

    private IEnumerator Play(QuestParam quest)
    {
        mIsPlaying = true;
        GlobalVars.ReplaySelectedQuestID.Set(quest.iname);
        isDownloadError = false;
        CriticalSection.Enter(CriticalSections.SceneChange); // whoever left now would leave the picture behind
        ProgressWindow.OpenQuestLoadScreen(quest);
        if (GameUtility.Config_UseAssetBundles) yield return DownloadQuestAsync(quest);
        if (isDownloadError)
        {
            ProgressWindow.Close();
            CriticalSection.Leave(CriticalSections.SceneChange);
            GoOn(quest);
            yield break;
        }
        yield return ProgressWindow.CloseInTheDark();
        CriticalSection.Leave(CriticalSections.SceneChange);
        GameUtility.SetGameObjectActive(Lists, false);
        foreach (string scene in ReplayQuestListManager.ScenesOf(quest))
            yield return EventScript.Play(scene, auto: mAutoReplay, beside: scene.EndsWith(StagedSuffix, StringComparison.Ordinal) ? PlayOnStage : null);
        GameUtility.SetGameObjectActive(Lists, true);
        FadeController.Instance.ResetSceneFade(0);
        GameUtility.FadeIn(0.3f);
        FlowNode_PlayBGM.PlayHomeBGM();
        GoOn(quest);
    }

    /// <summary>Offers the next quest of the chapter, if there is one.</summary>
    private void GoOn(QuestParam quest)
    {
        mIsPlaying = false;
        var next = GetNextSceneQuest(quest);
        GlobalVars.ReplaySelectedNextQuestID.Set(next?.iname);
        Fire(next is null ? PIN_ID_OUT_END : PIN_ID_OUT_DIALOG_CONTINUE);
    }

    /// <summary>What the scenes show first, for what they stream is written in them.</summary>
    private IEnumerator DownloadQuestAsync(QuestParam quest)
    {
        while (!AssetDownloader.isDone) yield return null;
        DownloadUtility.DownloadQuestBase(quest);
        DownloadUtility.DownloadQuestMaps(quest, false); // figures of its maps may be on the stage
        AssetDownloader.StartDownload(false, cancelEventListener: () => isDownloadError = true);
        while (!AssetDownloader.isDone) yield return null;
        if (isDownloadError) yield break;
        yield return DownloadUtility.PrepareStoryStreams(quest);
        AssetDownloader.StartDownloadUnmanagedData();
        while (!AssetDownloader.isDone) yield return null;
    }
}
