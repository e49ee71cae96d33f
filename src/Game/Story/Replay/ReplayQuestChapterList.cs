namespace VIDA;

/// <summary>The chapters with something to watch. Those of the story lie under its sections, of which one is unfolded.</summary>
public class ReplayQuestChapterList : Widget
{
    public GameObject SectionTemplate, ItemTemplate;

    private IGrouping<string?, QuestParam>[] mChapters = [];

    /// <summary>Called with the quests of the chapter that is shown.</summary>
    public Action<IEnumerable<QuestParam>>? OnItemSelect { get; set; }

    /// <summary>Begins with the chapter that was looked at last.</summary>
    public void Refresh(ReplayCategoryList.ReplayCategoryType category)
    {
        // A chapter that comes back elsewhere is told once.
        mChapters = [.. Player.AvailableQuests.Where(static quest => ReplayCategoryList.GetReplayCategoryType(quest) != ReplayCategoryList.ReplayCategoryType.Invalid)
            .GroupBy(static quest => quest.ChapterID).DistinctBy(static chapter => ReplayQuestListManager.ScenesOf(chapter.First()).First())
            .Where(chapter => ReplayCategoryList.GetReplayCategoryType(chapter.First()) == category)];
        if (mChapters.Length > 0) Select(Array.Find(mChapters, static chapter => chapter.Key == GlobalVars.ReplaySelectedChapter.Get()) ?? mChapters[0]);
        else Clear();
    }

    private static string? SectionOf(IGrouping<string?, QuestParam> chapter) => chapter.First().Chapter?.section;

    private void Clear()
    {
        SectionTemplate.ClearCopies();
        ItemTemplate.ClearCopies();
    }

    private void Select(IGrouping<string?, QuestParam> chosen)
    {
        GlobalVars.ReplaySelectedSection.Set(SectionOf(chosen));
        GlobalVars.ReplaySelectedChapter.Set(chosen.Key);
        Clear();
        var sections = mChapters.GroupBy(SectionOf).ToArray();
        bool folds = sections.Length > 1 && ReplayCategoryList.GetReplayCategoryType(chosen.First()) == ReplayCategoryList.ReplayCategoryType.Story;
        foreach (var section in sections)
        {
            if (folds) Head(SectionTemplate.AddChoice(section, _ => Select(section.First())), section.First().First().Chapter?.sectionParam?.name);
            if (folds && section.Key != SectionOf(chosen)) continue;
            foreach (var chapter in section)
            {
                var row = ItemTemplate.AddChoice(chapter, _ => Select(chapter));
                Head(row, chapter.First().Chapter?.name ?? Master.GetUnitParam(chapter.Key!).name);
                row.Transform.Find("Chosen")?.GameObject.SetActive(chapter == chosen);
            }
        }
        OnItemSelect?.Invoke(chosen);

        static void Head(GameObject row, string? name) => row.InChildren<Label>()!.Text = name ?? "";
    }
}
