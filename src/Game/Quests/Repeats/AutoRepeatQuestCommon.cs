namespace VIDA;

/// <summary>On a button by which the crew repeats a quest: it tells the best time, and while the quest can't repeat, a tap says why.</summary>
public class AutoRepeatQuestCommon : Widget
{
    /// <summary>Lies over the button while that can't be used.</summary>
    public VIDA_Button? Mask;
    public GameObject? Best;
    public Label? BestTime;

    private QuestParam? mQuest;

    /// <summary>Whether the quest can still be played: its time has not passed, and there are tries left.</summary>
    public static bool IsAutoRepeatRetryAvailable(QuestParam? quest, bool checkCount) =>
        quest is not null && IsOpen(quest) && (!checkCount || quest.CheckEnableChallange());

    public static void TellPlayedOut() => Tell("sys.AUTO_REPEAT_QUEST_CAUTION_FAILED_START", "sys.AUTO_REPEAT_QUEST_CAUTION_FAILED_CHALLENGE_LIMIT", "sys.AUTO_REPEAT_QUEST_CAUTION_FAILED_END");

    public void CommonRefreshAutoRepeatQuestButton(QuestParam? quest)
    {
        mQuest = quest;
        bool isOffered = quest?.IsAutoRepeatQuestFlag == true && Player.CheckUnlock(UnlockTargets.AutoRepeatQuest);
        bool isFree = IsAutoRepeatRetryAvailable(quest, true) && Player.IsUseAutoRepeatQuest(quest);
        GameObject.SetActive(isOffered);
        GameUtility.SetButtonIntaractable(this.Get<VIDA_Button>(), isFree);
        GameUtility.SetGameObjectActive(Mask, !isFree);
        GameUtility.SetGameObjectActive(Best, quest is { best_clear_time: > 0 });
        GameUtility.SetText(BestTime, quest?.GetClearBestTime() ?? "");
    }

    public void TellWhyNot()
    {
        if (mQuest is null) return;
        if (!IsOpen(mQuest)) Tell("sys.QUEST_PERIOD_END");
        else if (Player.AutoRepeatQuestProgress is { IsExistRecord: true }) Tell("sys.AUTO_REPEAT_QUEST_CAUTION_BUSY");
        else TellPlayedOut();
    }

    private static bool IsOpen(QuestParam quest) => quest.IsAvailable() &&
        (Hub.FindArchiveByArea(quest.ChapterID) is not { } archive || (archive.IsAvailable() && Player.IsQuestArchiveOpenByArea(quest.ChapterID)));

    private static void Tell(params string[] keys) => UIUtility.SystemMessage(LocalizedText.Get("sys.AUTO_REPEAT_QUEST_TITLE"), string.Concat(keys.Select(static key => LocalizedText.Get(key))), null);
}
