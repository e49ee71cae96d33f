/*
 * Builds one message of everything the last battle opened and lets the graph go on when it is
 * closed. OnActivate gathers the lines from News, which each concrete node puts together from
 * quests noted under its own settings keys. The noted quests are looked up again and tested
 * against the present state, so the node must run after the result is in and before the settings
 * are deleted. Events with a map share their three checks in MapEventQuestOpenPopup, while point
 * events test availability through the player.
 */
namespace VIDA;

/// <summary>
/// Tells, when the player is back, what the last battle opened. The quests that might open something were noted before it, in settings
/// that the graph deletes afterwards.
/// </summary>
[Pin(PIN_IN, "In", PinTypes.Input, 1)]
[Pin(PIN_OUT, "Out", PinTypes.Output, 11)]
public abstract class QuestOpenPopup : FlowNode
{
    public const int PIN_IN = 1, PIN_OUT = 11;

    /// <summary>The names of the difficulties.</summary>
    public string[] DifficultyTextKey = ["sys.QUEST_MODE_NORMAL", "sys.QUEST_MODE_HARD", "sys.QUEST_MODE_EXTRA"];
    /// <summary>
    /// True while the message is open; another In is ignored until then.
    /// </summary>
    private bool mIsRunning;

    protected static GameManager Hub => GameManager.Instance;

    /// <summary>What waits for a quest elsewhere than next on its own path.</summary>
    public static IEnumerable<QuestParam> LedTo(QuestParam last) => Hub.mQuests.Where(quest => quest != last && quest.cond_quests?.Contains(last.iname) == true &&
        (quest.IsGenAdvBoss || last.IsGenAdvBoss || quest.ChapterID != last.ChapterID || quest.difficulty != last.difficulty));

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN || mIsRunning) return;
        // The same boss can be found both by its number and by naming the quest, so equal lines
        // are shown once. The array also makes the checks run only once.
        string[] news = [.. News().Distinct()];
        if (news.Length == 0)
        {
            // With no news the graph goes on at once, without a message.
            ActivateOutputLinks(PIN_OUT);
            return;
        }
        mIsRunning = true;
        UIUtility.SystemMessage(string.Join('\n', news), _ =>
        {
            // Cleared before the output fires, so that a graph leading back to In isn't turned
            // away.
            mIsRunning = false;
            ActivateOutputLinks(PIN_OUT);
        });
    }

    protected abstract IEnumerable<string> News();

    /// <summary>
    /// Null means that no such quest is known, and the callers then report nothing for that key.
    /// </summary>
    protected static QuestParam? Noted(string key) => Hub.FindQuest(PlayerPrefsUtility.GetString(key));

    /// <summary>
    /// The difficulty's number is the index, so the array needs an entry for each value in use;
    /// with three entries, a value of 3 would throw.
    /// </summary>
    protected string DifficultyOf(QuestParam quest) => LocalizedText.Get(DifficultyTextKey[(int)quest.difficulty]);
}

/// <summary>What a stage or a boss of an event with a map opened.</summary>
/// <param name="text">How the keys of its texts begin.</param>
public abstract class MapEventQuestOpenPopup(string text) : QuestOpenPopup
{
    /// <summary>The boss that a stage brought out by its number.</summary>
    protected IEnumerable<string> GetOpenedBossQuest(string noted)
    {
        // The boss is sought at the stage's own difficulty, and once IsBossLiberation says yes,
        // GetBossQuest is relied on to find it.
        if (Noted(noted) is { } stage && MapEvents.Of(stage) is { } place && place.IsBossLiberation(stage.difficulty))
            yield return BossIsOpen(place.GetBossQuest(stage.difficulty)!);
    }

    /// <summary>Bosses and difficulties that name the quest.</summary>
    protected IEnumerable<string> GetOpenedDiffQuest(string noted) => Noted(noted) is not { } last ? []
        : LedTo(last).Where(static quest => MapEvents.Of(quest) is not null && MapEvents.IsOpen(quest)).Select(quest =>
            quest.IsGenAdvBoss ? BossIsOpen(quest) : LocalizedText.Get(text + "DIFFICULTY", MapEvents.Of(quest)!.Name, DifficultyOf(quest)));

    /// <summary>
    /// Skipping counts as opened when the noted boss has all its missions complete and is itself
    /// open.
    /// </summary>
    protected IEnumerable<string> GetOpenedSkipQuest(string noted)
    {
        if (Noted(noted) is { } boss && boss.IsMissionCompleteALL() && MapEvents.IsOpen(boss)) yield return LocalizedText.Get(text + "SKIP", boss.name);
    }

    private string BossIsOpen(QuestParam boss) => LocalizedText.Get(text + "BOSS", MapEvents.Of(boss)!.Name, boss.name);
}

[NodeType("Advance/QuestOpenPopup", DefaultNodeColor)]
public class FlowNode_AdvanceQuestOpenPopup() : MapEventQuestOpenPopup("sys.ADVANCE_QUEST_OPEN_")
{
    /// <summary>
    /// The order here is the order of the lines in the message: the boss by number, then what names
    /// the quest, then skipping.
    /// </summary>
    protected override IEnumerable<string> News() =>
    [
        .. GetOpenedBossQuest(PlayerPrefsUtility.PREFS_KEY_ADVANCE_BOSS_OPEN_QUEST_CACHE),
        .. GetOpenedDiffQuest(PlayerPrefsUtility.PREFS_KEY_ADVANCE_DIFF_OPEN_QUEST_CACHE),
        .. GetOpenedSkipQuest(PlayerPrefsUtility.PREFS_KEY_ADVANCE_SKIP_OPEN_QUEST_CACHE),
    ];
}

[NodeType("Genesis/QuestOpenPopup", DefaultNodeColor)]
public class FlowNode_GenesisQuestOpenPopup() : MapEventQuestOpenPopup("sys.GENESIS_QUEST_OPEN_")
{
    /// <summary>
    /// Unlike the advance node, this one puts what names the quest before the boss by number.
    /// </summary>
    protected override IEnumerable<string> News() =>
    [
        .. GetOpenedDiffQuest(PlayerPrefsUtility.PREFS_KEY_GENESIS_DIFF_OPEN_QUEST_CACHE),
        .. GetOpenedBossQuest(PlayerPrefsUtility.PREFS_KEY_GENESIS_BOSS_OPEN_QUEST_CACHE),
        .. GetOpenedSkipQuest(PlayerPrefsUtility.PREFS_KEY_GENESIS_SKIP_OPEN_QUEST_CACHE),
    ];
}

[NodeType("PointQuest/QuestOpenPopup", DefaultNodeColor)]
public class FlowNode_PointQuestOpenPopup : QuestOpenPopup
{
    /// <summary>
    /// Quests led to are kept only if they are point quests that the player can enter now. The skip
    /// line needs the noted quest to be available with every mission complete.
    /// </summary>
    protected override IEnumerable<string> News()
    {
        if (Noted(PlayerPrefsUtility.PREFS_KEY_DRAGOON_DIFF_OPEN_QUEST_CACHE) is { } last)
            foreach (var quest in LedTo(last).Where(static quest => quest.IsPointQuest && Hub.Player.IsQuestAvailable(quest)))
                yield return LocalizedText.Get("sys.POINTQUEST_OPEN_DIFFICULTY", quest.name, DifficultyOf(quest));
        if (Noted(PlayerPrefsUtility.PREFS_KEY_DRAGOON_SKIP_OPEN_QUEST_CACHE) is { } mastered && mastered.IsMissionCompleteALL() && Hub.Player.IsQuestAvailable(mastered))
            yield return LocalizedText.Get("sys.GENESIS_QUEST_OPEN_SKIP", mastered.name);
    }
}
