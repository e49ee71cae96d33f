namespace VIDA;

/// <summary>Where the player is among the events in which victories earn points.</summary>
public static class PointQuestChapterManager
{
    /// <summary>That which the player chose or was led to, or the first, if possible of the kind that he looks at.</summary>
    public static ChapterParam? CurrentChapterParam => PointQuestManager.GetChapterList() is { Length: > 0 } all
        ? Array.Find(all, static chapter => chapter.iname == GlobalVars.SelectedChapter) ??
          Array.Find(all, static chapter => chapter.section == GlobalVars.SelectedPointQuestArea) ?? all[0]
        : null;

    public static QuestDifficulties StageDifficulty { get; set; }
}
