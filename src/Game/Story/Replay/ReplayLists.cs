namespace VIDA;

public static class ReplayQuestListManager
{
    /// <summary>The scenes of a quest that the player has been through.</summary>
    public static IEnumerable<string> ScenesOf(QuestParam quest)
    {
        if (quest.IsMulti || quest.type == QuestTypes.Beginner || quest.state == QuestStates.New || !quest.IsReplayDateUnlock()) yield break;
        if (!string.IsNullOrEmpty(quest.event_start)) yield return quest.event_start;
        if (!string.IsNullOrEmpty(quest.event_clear) && quest.state == QuestStates.Cleared) yield return quest.event_clear;
    }

    public static List<string> GetPlayableReplayScenario() => [.. GameManager.Instance.Player.AvailableQuests.SelectMany(ScenesOf).Distinct()];

    /// <summary>The films that these scenes showed, by the quest and the film's path.</summary>
    public static IEnumerable<(QuestParam Quest, string Path)> Films() =>
        from scene in GetPlayableReplayScenario()
        let path = GameManager.Instance.MasterParam.TranslateMoviePath(scene)
        where path != scene
        select (GameManager.Instance.Player.AvailableQuests.First(quest => ScenesOf(quest).Contains(scene)), path);
}

/// <summary>What can be watched again: by kind, then section of the story, chapter and quest.</summary>
[Pin(PIN_ID_INIT, "Open", PinTypes.Input, 0)]
[Pin(PIN_ID_CHOSEN, "A quest is chosen", PinTypes.Output, 10)]
public class ReplayCategoryList : Screen
{
    public const int PIN_ID_INIT = 0, PIN_ID_CHOSEN = 10;

    /// <summary>In the order of <see cref="ReplayCategoryType"/>.</summary>
    public Toggle[] Categories = [];
    public GameObject? SectionTemplate, ChapterTemplate, QuestTemplate, Nothing;
    private IGrouping<string?, QuestParam>[] mTold = [];

    public enum ReplayCategoryType
    {
        Invalid = -1,
        Story = 0,
        Event = 1,
        Character = 2,
        Movie = 3,
    }

    public static ReplayCategoryType GetReplayCategoryType(QuestParam quest) => quest.type switch
    {
        _ when string.IsNullOrEmpty(quest.ChapterID) || !ReplayQuestListManager.ScenesOf(quest).Any() => ReplayCategoryType.Invalid,
        QuestTypes.Story => ReplayCategoryType.Story,
        _ when quest.Chapter?.section is SectionParam.SEISEKI_SECTION_INAME or SectionParam.BABEL_SECTION_INAME => ReplayCategoryType.Story,
        QuestTypes.Event or QuestTypes.GenesisStory or QuestTypes.AdvanceStory or QuestTypes.UnitRental or QuestTypes.DragonGod or QuestTypes.PointEvent =>
            ReplayCategoryType.Event,
        QuestTypes.Character => ReplayCategoryType.Character,
        _ => ReplayCategoryType.Invalid,
    };

    /// <summary>Opens where the player last watched something.</summary>
    public override void Activated(int pinID)
    {
        if (pinID != PIN_ID_INIT) return;
        var last = GameManager.Instance.FindQuest(GlobalVars.ReplaySelectedQuestID.Get());
        int tab = Math.Max(last is null ? 0 : (int)GetReplayCategoryType(last), 0);
        if (Categories[tab].IsOn) Show((ReplayCategoryType)tab);
        else Categories[tab].IsOn = true;
    }

    protected override void Awake()
    {
        foreach (var (i, tab) in Categories.Index())
        {
            tab.Changed.Add(on =>
            {
                if (on) Show((ReplayCategoryType)i);
            });
        }
    }

    private void Show(ReplayCategoryType category)
    {
        // A chapter that comes back elsewhere is told once.
        mTold = [.. GameManager.Instance.Player.AvailableQuests.Where(static quest => GetReplayCategoryType(quest) != ReplayCategoryType.Invalid)
            .GroupBy(static quest => quest.ChapterID).DistinctBy(static chapter => ReplayQuestListManager.ScenesOf(chapter.First()).First())
            .Where(chapter => GetReplayCategoryType(chapter.First()) == category)];
        SectionTemplate.ClearCopies();
        ChapterTemplate.ClearCopies();
        QuestTemplate.ClearCopies();
        if (category == ReplayCategoryType.Movie) ShowFilms();
        else if (mTold.Length > 0) Open(Array.Find(mTold, static chapter => chapter.Key == GlobalVars.ReplaySelectedChapter.Get()) ?? mTold[0]);
        GameUtility.SetGameObjectActive(Nothing, QuestTemplate.Copies().Count == 0);
    }

    private static string? SectionOf(IGrouping<string?, QuestParam> chapter) => chapter.First().Chapter?.section;

    /// <summary>Shows a chapter's quests. Of the story's sections, only its own is unfolded.</summary>
    private void Open(IGrouping<string?, QuestParam> chosen)
    {
        GlobalVars.ReplaySelectedSection.Set(SectionOf(chosen));
        GlobalVars.ReplaySelectedChapter.Set(chosen.Key);
        SectionTemplate.ClearCopies();
        ChapterTemplate.ClearCopies();
        var sections = mTold.GroupBy(SectionOf).ToArray();
        bool folds = sections.Length > 1 && GetReplayCategoryType(chosen.First()) == ReplayCategoryType.Story;
        foreach (var section in sections)
        {
            if (folds) Head(SectionTemplate!.AddChoice(section, _ => Open(section.First())), section.First().First().Chapter?.sectionParam?.name);
            if (folds && section.Key != SectionOf(chosen)) continue;
            foreach (var chapter in section)
            {
                var row = ChapterTemplate!.AddChoice(chapter, _ => Open(chapter));
                Head(row, chapter.First().Chapter?.name ?? GameManager.Instance.MasterParam.GetUnitParam(chapter.Key!).name);
                row.Transform.Find("Chosen")?.GameObject.SetActive(chapter == chosen);
            }
        }
        QuestTemplate.Choices(chosen, quest =>
        {
            GlobalVars.ReplaySelectedQuestID.Set(quest.iname);
            Fire(PIN_ID_CHOSEN);
        });
        foreach (var (row, quest) in QuestTemplate.Copies().Zip(chosen)) row.InChildren<ChapterCard>()?.Show(quest);

        static void Head(GameObject row, string? name) => row.InChildren<Label>()!.Text = name ?? "";
    }

    private void ShowFilms()
    {
        var films = ReplayQuestListManager.Films().ToArray();
        QuestTemplate.Choices(films, static film =>
        {
            MySound.Instance.StopBGM(); // it has music of its own
            StreamingMovie.Instance.Play(film.Path, static _ => FlowNode_PlayBGM.PlayHomeBGM());
        });
        foreach (var (row, film) in QuestTemplate.Copies().Zip(films))
        {
            if (row.InChildren<ChapterCard>() is not { } card) continue;
            card.Show(film.Quest);
            GameUtility.SetText(card.Name, LocalizedText.Get("scene.FILM_" + Path.GetFileName(film.Path).ToUpperInvariant()));
            GameUtility.SetText(card.About, LocalizedText.Get("sys.REPLAY_FILM_OF", film.Quest.name));
        }
    }
}
