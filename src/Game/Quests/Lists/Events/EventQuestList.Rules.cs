/*
 * Decides which chapters belong to a list and how key chapters rank in it. GetAvailableChapters
 * filters by section, by place in the tree, by kind through IsOfKind, and by having a playable
 * quest. GetQuestTypeFromSelectedChapter works the other way, from a chapter to the kind of list
 * that shows it. The rules keep no state of their own, but several read the player, the master
 * data or the server time.
 */
namespace VIDA;

// Which chapters are listed, and in which order.
public partial class EventQuestList
{
    /// <summary>
    /// The numbers are the sort order of the key list, lowest first.
    /// </summary>
    public enum KeyQuestSortNum
    {
        OPEN = 0,
        RELEASE_POSSIBLE = 1,
        RELEASE_IMPOSSIBLE = 2,
        LOCK = 3,
        NONE = 4,
    }

    public static bool ChapterContainsPlayableQuest(ChapterParam chapter, ChapterParam[] allChapters, QuestParam[] availableQuests, long currentTime) =>
        QuestChapterList.ChapterContainsPlayableQuest(chapter, allChapters, availableQuests, currentTime);

    /// <param name="currentChapter">The chapter whose children are listed.</param>
    public static List<ChapterParam> GetAvailableChapters(
        EventQuestTypes type, ChapterParam[] allChapters, QuestParam[] questsAvailable, string? selectedSection, string? selectedChapter, long currentTime,
        out ChapterParam? currentChapter)
    {
        // A flat list ignores the selected chapter and takes whatever has a parent. Otherwise null
        // and "" both mean the top level, where chapters without a parent match.
        bool isFlat = selectedSection == SectionParam.SEISEKI_SECTION_INAME;
        currentChapter = isFlat ? null : Array.FindLast(allChapters, chapter => chapter.iname == selectedChapter);
        isFlat |= currentChapter?.IsSeiseki() == true;
        return [.. allChapters.Where(chapter => chapter.section == selectedSection &&
            (isFlat ? chapter.parent is not null : (chapter.parent?.iname ?? "") == (selectedChapter ?? "")) &&
            IsOfKind(chapter, type) && ChapterContainsPlayableQuest(chapter, allChapters, questsAvailable, currentTime))];
    }

    /// <summary>
    /// An unknown or empty name gives Normal. The GPS test comes first, so a GPS chapter that also
    /// needs a key is Gps.
    /// </summary>
    public static EventQuestTypes GetQuestTypeFromSelectedChapter(string? chapterName) => Hub.FindArea(chapterName) is not { } chapter ? EventQuestTypes.Normal
        : chapter.IsGpsQuest() ? EventQuestTypes.Gps
        : chapter.IsArchiveQuest && !chapter.IsBeginnerQuest() ? EventQuestTypes.Archive
        : PlainKindOf(chapter);

    public static bool IsTowerOpened() => OpenTowers().Any() || OpenMultiTowers().Any();

    /// <summary>Some chapters wait for a new player's lessons.</summary>
    public static bool IsBeginnerQuestIncomplete() =>
        Hub.Player.Lv < Hub.MasterParam.FixParam.NonBeginnerLevel && Hub.Player.IsBeginnerEventQuestLocked() &&
        Hub.mQuests.Exists(static quest => quest.iname.Contains("QE_EV_BEGINNER", StringComparison.Ordinal) && quest.state != QuestStates.Cleared);

    /// <summary>
    /// The first test that holds decides, so an unlocked chapter is OPEN whatever keys the player
    /// has.
    /// </summary>
    public static KeyQuestSortNum SortKeyQuest(ChapterParam? chapter) =>
        chapter is null ? KeyQuestSortNum.NONE
        : chapter.IsKeyUnlock(Network.GetServerTime()) ? KeyQuestSortNum.OPEN
        : chapter.CheckHasKeyItem() ? KeyQuestSortNum.RELEASE_POSSIBLE
        : chapter.CheckHasKey() ? KeyQuestSortNum.RELEASE_IMPOSSIBLE
        : KeyQuestSortNum.LOCK;

    private static EventQuestTypes PlainKindOf(ChapterParam chapter) =>
        chapter.IsKeyQuest() ? EventQuestTypes.Key
        : chapter.IsBeginnerQuest() ? EventQuestTypes.Beginner
        : chapter.IsCombatPowerQuest() ? EventQuestTypes.CombatPower
        : EventQuestTypes.Normal;

    /// <summary>
    /// Normal narrows NormalAndGps further. Tower matches no chapter, since AddTowers builds those
    /// entries from OpenTowers and OpenMultiTowers. Archive and Ranking have no arm and let every
    /// chapter through; Listed then empties the Ranking list.
    /// </summary>
    private static bool IsOfKind(ChapterParam chapter, EventQuestTypes type) => type switch
    {
        EventQuestTypes.Normal =>
            IsOfKind(chapter, EventQuestTypes.NormalAndGps) && !chapter.IsGpsQuest() && !chapter.IsArchiveQuest && !chapter.IsCombatPowerQuest(),
        EventQuestTypes.NormalAndGps => !chapter.IsKeyQuest() && !chapter.IsTowerQuest() && !chapter.IsBeginnerQuest(),
        EventQuestTypes.Key => chapter.IsKeyQuest(),
        EventQuestTypes.Gps => chapter.IsGpsQuest() && chapter.HasGpsQuest(),
        EventQuestTypes.Tower => false,
        EventQuestTypes.Beginner => chapter.IsBeginnerQuest(),
        EventQuestTypes.CombatPower => chapter.IsCombatPowerQuest(),
        _ => true,
    };

    /// <summary>
    /// A tower is open when an available tower quest of the same iname is within its dates.
    /// </summary>
    private static IEnumerable<TowerParam> OpenTowers() => Hub.Towers.Where(static tower =>
        Array.Exists(Hub.Player.AvailableQuests, quest => quest.IsTower && quest.iname == tower.iname && quest.IsDateUnlock()));

    private static IEnumerable<QuestParam> OpenMultiTowers() => Hub.Player.AvailableQuests.Where(static quest => quest.IsMultiTower && quest.IsDateUnlock());
}
