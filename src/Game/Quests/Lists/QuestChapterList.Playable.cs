namespace VIDA;

/// <summary>The chapters of a section, and those below a chapter.</summary>
public partial class QuestChapterList
{
    /// <summary>A chapter with others below counts as playable when one of those is.</summary>
    public static bool ChapterContainsPlayableQuest(ChapterParam chapter, ChapterParam[] allChapters, QuestParam[] availableQuests, long currentTime)
    {
        var below = Array.FindAll(allChapters, other => other.parent == chapter);
        return below.Length > 0
            ? below.Any(child => ChapterContainsPlayableQuest(child, allChapters, availableQuests, currentTime))
            : Array.Exists(availableQuests, quest => quest.ChapterID == chapter.iname && !quest.IsMulti && quest.IsDateUnlock(currentTime));
    }
}
