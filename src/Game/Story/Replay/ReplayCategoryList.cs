namespace VIDA;

/// <summary>What can be watched again: its kinds, over the lists of chapters and of quests.</summary>
[Pin(PIN_ID_INIT, "Open", PinTypes.Input, 0)]
[Pin(PIN_ID_CHOSEN, "A quest is chosen", PinTypes.Output, 10)]
public class ReplayCategoryList : Screen
{
    public const int PIN_ID_INIT = 0, PIN_ID_CHOSEN = 10;

    /// <summary>In the order of <see cref="ReplayCategoryType"/>.</summary>
    public Toggle[] Categories = [];
    public ReplayQuestChapterList Chapters;
    public ReplayQuestList Quests;

    public enum ReplayCategoryType
    {
        Invalid = -1,
        Story = 0,
        Event = 1,
        Character = 2,
        Movie = 3,
    }

    /// <summary>Where a quest with scenes is listed: with its chapter, whose first quest decides. A scene between two battles is of another type than these.</summary>
    public static ReplayCategoryType GetReplayCategoryType(QuestParam quest) => string.IsNullOrEmpty(quest.ChapterID) || !ReplayQuestListManager.ScenesOf(quest).Any()
        ? ReplayCategoryType.Invalid
        : CategoryOf(Array.Find(Hub.Player.AvailableQuests, other => other.ChapterID == quest.ChapterID) ?? quest);

    private static ReplayCategoryType CategoryOf(QuestParam quest) => quest.type switch
    {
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
        var last = Hub.FindQuest(GlobalVars.ReplaySelectedQuestID.Get());
        int tab = Math.Max(last is null ? 0 : (int)GetReplayCategoryType(last), 0);
        if (Categories[tab].IsOn) Show((ReplayCategoryType)tab);
        else Categories[tab].IsOn = true;
    }

    protected override void Awake()
    {
        Chapters.OnItemSelect = Quests.Refresh;
        Quests.OnSelectItem = () => Fire(PIN_ID_CHOSEN);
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
        Quests.Refresh([]);
        Chapters.Refresh(category);
        if (category == ReplayCategoryType.Movie) Quests.ShowFilms();
    }
}
