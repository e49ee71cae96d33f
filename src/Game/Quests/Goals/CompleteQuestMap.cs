/*
 * Tallies fully completed quests: LoadData passes every quest to Add, which raises the count for
 * its type and, where it has one, its chapter.
 */
namespace VIDA;

/// <summary>Counts quests of which every mission is done, by type and by chapter.</summary>
public partial class CompleteQuestMap
{
    public readonly Dictionary<QuestTypes, int> mQuestTypeMap = [];
    public readonly Dictionary<string, CompleteQuestData> mChapterMap = [];

    /// <summary>
    /// Adds to the counts already held, so a second call on the same map counts each quest again.
    /// </summary>
    public void LoadData()
    {
        foreach (var quest in GameManager.Instance.Quests) Add(quest);
    }

    public void Add(QuestParam? quest)
    {
        if (quest == null || !quest.IsMissionCompleteALL()) return;
        mQuestTypeMap[quest.type] = mQuestTypeMap.GetValueOrDefault(quest.type) + 1;
        if (quest.Chapter is not { } chapter) return;
        if (mChapterMap.TryGetValue(chapter.iname, out var known)) known.mCount++;
        else mChapterMap[chapter.iname] = new CompleteQuestData { mQuestType = quest.type, mCount = 1 };
    }

    public int GetAllCount() => mQuestTypeMap.Values.Sum();

    public partial class CompleteQuestData
    {
        /// <summary>
        /// Taken from the first completed quest counted for the chapter; later ones leave it as it
        /// is.
        /// </summary>
        public QuestTypes mQuestType;
        public int mCount;
    }
}
