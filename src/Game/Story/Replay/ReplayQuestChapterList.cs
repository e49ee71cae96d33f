namespace VIDA;

/// <summary>The chapters with something to watch. Those of the story lie under its sections, of which one is unfolded.</summary>
public class ReplayQuestChapterList : Widget
{
    public GameObject SectionTemplate, ItemTemplate;

    private ReplayChapterParam[] mChapters = [];

    /// <summary>Called with the quests of the chapter that is shown.</summary>
    public Action<IEnumerable<QuestParam>>? OnItemSelect { get; set; }

    /// <summary>Begins with the chapter that was looked at last.</summary>
    public void Refresh(ReplayCategoryList.ReplayCategoryType category)
    {
        // A chapter that comes back elsewhere is told once.
        mChapters = [.. Player.AvailableQuests.Where(static quest => ReplayCategoryList.GetReplayCategoryType(quest) != ReplayCategoryList.ReplayCategoryType.Invalid)
            .GroupBy(static quest => quest.ChapterID, static (_, quests) => new ReplayChapterParam([.. quests]))
            .DistinctBy(static chapter => ReplayQuestListManager.ScenesOf(chapter.Quests[0]).First())
            .Where(chapter => ReplayCategoryList.GetReplayCategoryType(chapter.Quests[0]) == category)];
        if (mChapters.Length > 0) Select(Array.Find(mChapters, static chapter => chapter.iname == GlobalVars.ReplaySelectedChapter.Get()) ?? mChapters[0]);
        else Clear();
    }

    private void Clear()
    {
        SectionTemplate.ClearCopies();
        ItemTemplate.ClearCopies();
    }

    private void Select(ReplayChapterParam chosen)
    {
        GlobalVars.ReplaySelectedSection.Set(chosen.section);
        GlobalVars.ReplaySelectedChapter.Set(chosen.iname);
        Clear();
        var sections = mChapters.GroupBy(static chapter => chapter.section).ToArray();
        bool folds = sections.Length > 1 && ReplayCategoryList.GetReplayCategoryType(chosen.Quests[0]) == ReplayCategoryList.ReplayCategoryType.Story;
        foreach (var section in sections)
        {
            if (folds) Head(SectionTemplate.AddChoice(section, _ => Select(section.First())), section.First().chapterParam?.sectionParam?.name);
            if (folds && section.Key != chosen.section) continue;
            foreach (var chapter in section)
            {
                var row = ItemTemplate.AddChoice(chapter, _ => Select(chapter));
                DataSource.Bind(row, chapter.replayLimit ? chapter.chapterParam : null); // its row tells how long that lasts
                Head(row, chapter.Name);
                row.Transform.Find("Chosen")?.GameObject.SetActive(chapter == chosen);
            }
        }
        OnItemSelect?.Invoke(chosen.Quests);

        static void Head(GameObject row, string? name) => row.InChildren<Label>()!.Text = name ?? "";
    }

    /// <summary>A chapter, with those of its quests that have something to watch.</summary>
    private sealed class ReplayChapterParam(QuestParam[] quests)
    {
        public QuestParam[] Quests => quests;
        public string iname => quests[0].ChapterID;
        public ChapterParam? chapterParam => quests[0].Chapter;
        public string? section => chapterParam?.section;
        public string Name => chapterParam?.name ?? Master.FindUnitParam(iname)?.name ?? "";

        /// <summary>It can be watched only as long as the event lasts.</summary>
        public bool replayLimit => quests[0] is { replayLimit: true, end: > 0 };
    }
}
