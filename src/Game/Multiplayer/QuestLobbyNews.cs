namespace VIDA;

/// <summary>A short notice on a button of the quest lobby, for a time.</summary>
public class QuestLobbyNews
{
    public const string TEXT_CATEGORY_NAME_BASE = "sys.QUEST_LOBBY_NEWS_CATEGORY_NAME_";
    public const string TEXT_SHOW_TYPE_BASE = "sys.QUEST_LOBBY_NEWS_TYPE_";

    private QuestLobbyCategory mCategory;
    private DateTime mBeginAt;
    private DateTime mEndAt;
    private int mShowType;

    public enum QuestLobbyCategory
    {
        storyRoot, eventRoot, challengeRoot, multi, mainStory, seiseki, babel, character, eventQuest, dailyAndEnhance,
        key, tower, ordeal, arena, draft, archive, genesis, advance, combatpower, DragonGod,
    }

    public static QuestLobbyNews? FindQuestLobbyNews(QuestLobbyCategory category) =>
        QuestRows.Hub?.mQuestLobbyNews.Find(news => news.mCategory == category && news.isShow());

    /// <summary>A notice without readable dates is left out.</summary>
    public bool Deserialize(JSON_QuestLobbyNewsParam json)
    {
        (mCategory, mShowType) = ((QuestLobbyCategory)json.category, json.show_type);
        return MasterDate.TryParse(json.begin_at, out mBeginAt) && MasterDate.TryParse(json.end_at, out mEndAt);
    }

    public bool isShow() => mBeginAt <= TimeManager.ServerTime && TimeManager.ServerTime <= mEndAt;

    public string GetShowText() => mShowType == 0
        ? LocalizedText.Get(TEXT_SHOW_TYPE_BASE + mShowType, LocalizedText.Get(TEXT_CATEGORY_NAME_BASE + (int)mCategory))
        : LocalizedText.Get(TEXT_SHOW_TYPE_BASE + mShowType);
}
