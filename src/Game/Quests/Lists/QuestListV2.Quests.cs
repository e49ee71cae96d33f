namespace VIDA;

// Which quests the list holds.
public partial class QuestListV2
{
    private bool RefreshQuests()
    {
        mCurrentChapter = Hub.FindArea(GlobalVars.SelectedChapter);
        bool isGps = mCurrentChapter?.IsGpsQuest() == true;
        mQuests = [.. Hub.Player.AvailableQuests.Where(quest => !quest.IsMulti && (ShowAllQuests || quest.ChapterID == mCurrentChapter?.iname) &&
            (isGps ? quest is { gps_enable: true, IsGps: true } : !quest.IsGps) && IsOpen(quest))];
        RefreshChapterTimer();
        if (mCurrentChapter?.IsKeyQuest() == true && mQuests.Count > 1)
            DebugUtility.LogError("キークエストの設定に問題があります（キークエストを設定する際は1エリアに対して1クエストで設定してください）");
        return mQuests.Count > 0;
    }

    private bool RefreshRankingQuests()
    {
        mQuests = [.. Hub.AvailableRankingQuesstParams.Select(static ranking => Hub.FindQuest(ranking.iname)).OfType<QuestParam>().Distinct()
            .Where(static quest => quest is { IsMulti: false, IsGps: false } && IsInTime(quest) && quest.IsQuestCondition())];
        RefreshChapterTimer();
        return mQuests.Count > 0;
    }

    private static bool IsOpen(QuestParam quest) => quest.Chapter is { IsArchiveQuest: true }
        ? !quest.hidden && Hub.Player.IsQuestArchiveOpenByArea(quest.ChapterID)
        : IsInTime(quest);

    private static bool IsInTime(QuestParam quest) => quest.IsDragonGodQuest ? DragonGodParam.IsOpenDragonGod() : quest.IsDateUnlock(Network.GetServerTime());
}
