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
}

/// <summary>What can be watched again: by kind, then chapter, then quest.</summary>
[Pin(PIN_ID_INIT, "Open", PinTypes.Input, 0)]
[Pin(PIN_ID_CHOSEN, "A quest is chosen", PinTypes.Output, 10)]
public class ReplayCategoryList : Screen
{
    public const int PIN_ID_INIT = 0, PIN_ID_CHOSEN = 10;

    /// <summary>In the order of <see cref="ReplayCategoryType"/>.</summary>
    public Toggle[] Categories = [];
    public GameObject? ChapterTemplate, QuestTemplate, Nothing;
    private readonly RowCopies mChapters = new(), mQuests = new();

    public enum ReplayCategoryType
    {
        Invalid = -1,
        Story = 0,
        Event = 1,
        Character = 2,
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

    public override void Activated(int pinID)
    {
        if (pinID == PIN_ID_INIT) Show(ReplayCategoryType.Story);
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
        var chapters = GameManager.Instance.Player.AvailableQuests.Where(quest => GetReplayCategoryType(quest) == category)
            .GroupBy(static quest => quest.ChapterID).ToArray();
        mChapters.Show(ChapterTemplate, chapters, Choose);
        foreach (var (row, chapter) in mChapters.All.Zip(chapters))
            row.InChildren<Label>()!.Text = chapter.First().Chapter?.name ?? GameManager.Instance.MasterParam.GetUnitParam(chapter.Key).name;
        GameUtility.SetGameObjectActive(Nothing, chapters.Length == 0);
        mQuests.Clear();
        if (chapters.Length > 0) Choose(chapters[0]);

        void Choose(IGrouping<string?, QuestParam> chapter)
        {
            GlobalVars.ReplaySelectedChapter.Set(chapter.Key);
            foreach (var (row, other) in mChapters.All.Zip(chapters)) row.Transform.Find("Chosen")?.GameObject.SetActive(other == chapter);
            mQuests.Show(QuestTemplate, chapter, quest =>
            {
                GlobalVars.ReplaySelectedQuestID.Set(quest.iname);
                Fire(PIN_ID_CHOSEN);
            });
            foreach (var (row, quest) in mQuests.All.Zip(chapter)) row.InChildren<ChapterCard>()?.Show(quest);
        }
    }
}
