/*
 * Shows one point event and leads on to its quests or its stall. Activated fills the heading,
 * corrects the remembered difficulty and calls ShowQuests, which draws the tabs and a card for
 * each quest of that difficulty. The tabs, wired in Awake, change
 * PointQuestChapterManager.StageDifficulty and call ShowQuests again. That static value is the
 * link between the tabs and the list, so it must be set before the list is drawn.
 */
namespace VIDA;

/// <summary>The quests of an event in which victories earn points: how well the player did in each, and what else is there.</summary>
[Pin(PIN_IN_INIT, "Initialize", PinTypes.Input, 1)]
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 11)]
[Pin(PIN_OUT_QUEST, "A quest is chosen", PinTypes.Output, 141)]
[Pin(PIN_OUT_SHOP, "The event's stall", PinTypes.Output, 151)]
public class PointQuestChapterTop : Screen, IWebHelp
{
    public const int PIN_IN_INIT = 1, PIN_IN_REFRESH = 11, PIN_OUT_QUEST = 141, PIN_OUT_SHOP = 151;

    public Label? About, Bonuses;

    /// <summary>How long the event runs, if it ends, and how many of its quests are won.</summary>
    public Label? Period, QuestCountCleared;

    /// <summary>Only the dragon god's events follow the year.</summary>
    public GameObject? Season;
    public GameObject? QuestTemplate;
    public Button? ShopButton;

    /// <summary>Tabs and their covers, in the order of <see cref="QuestDifficulties"/>.</summary>
    public Toggle[] ButtonDifficulty = [];
    public VIDA_Button[] DifficultyLockBtn = [];

    /// <summary>
    /// Both input pins do the same work. Without a current chapter, or event data under its name,
    /// the screen is left as it was.
    /// </summary>
    public override void Activated(int pinID)
    {
        if (PointQuestChapterManager.CurrentChapterParam is not { } chapter || PointQuestEventParam.GetPointQuestEventParam(chapter.iname) is not { } param) return;
        // CurrentChapterParam may have fallen back to another chapter than the one stored; storing
        // its answer makes later reads agree with what is shown.
        GlobalVars.SelectedChapter.Set(chapter.iname);
        GameUtility.SetText(About, chapter.expr);
        // Only units are named here: cards, and units that the master data doesn't know, become
        // null and are filtered out.
        GameUtility.SetText(Bonuses, string.Join("   ", from bonus in param.Bonuses
                                                        let unit = bonus.Type == PointQuestBonusPartyType.Unit ? Master.FindUnitParam(bonus.Iname) : null
                                                        where unit is not null
                                                        select $"{unit.name} +{bonus.Rate}{Written.PercentSign}"));
        GameUtility.SetText(QuestCountCleared, LocalizedText.Get("sys.POINTS_WON", chapter.quests.Count(static quest => quest.state == QuestStates.Cleared), chapter.quests.Count));
        // The first quest alone speaks for the whole event. If it has no time limit the text is
        // empty, which hides the label below; if it is open the time left is shown, and otherwise
        // a notice that the event rests.
        GameUtility.SetText(Period, chapter.quests is not [{ IsJigen: true } first, ..] ? ""
            : first.IsDateUnlock() ? LocalizedText.Get("sys.POINTS_ENDS", Written.Left(TimeSpan.FromSeconds(first.end - Network.GetServerTime())))
            : LocalizedText.Get("sys.POINTS_RESTS"));
        Period.OrNull()?.GameObject.SetActive(Period!.Text.Length > 0);
        GameUtility.SetGameObjectActive(Season, chapter.section == SectionParam.DRAGONGOD_SECTION_INAME);
        GameUtility.SetGameObjectActive(ShopButton, PointQuestManager.ShopInfo is not null);
        // The remembered difficulty may have no quests in this chapter, or its first quest may not
        // meet its conditions yet. Either way Normal takes its place before ShowQuests reads it.
        if (FirstOf(PointQuestChapterManager.StageDifficulty) is not { } start || !start.IsQuestCondition()) PointQuestChapterManager.StageDifficulty = QuestDifficulties.Normal;
        ShowQuests(chapter);
    }

    /// <summary>
    /// Returns false when there is no page to show, but both out values are still set, to empty
    /// strings at worst.
    /// </summary>
    public bool GetHelpURL(out string url, out string title)
    {
        var param = PointQuestEventParam.GetPointQuestEventParam(PointQuestChapterManager.CurrentChapterParam?.iname);
        (url, title) = (param?.WebviewUrl ?? "", param?.WebviewTitle ?? "");
        return url != "";
    }

    public void OnShopButton()
    {
        if (EventShopList.Choose(PointQuestManager.ShopInfo)) Fire(PIN_OUT_SHOP);
    }

    protected override void Awake()
    {
        foreach (var (i, tab) in ButtonDifficulty.Index())
        {
            tab.Changed.Add(on =>
            {
                // A tab also reports being switched off; only the one switched on may set the
                // difficulty, or the list would follow the tab just left.
                if (!on || PointQuestChapterManager.CurrentChapterParam is not { } chapter) return;
                PointQuestChapterManager.StageDifficulty = (QuestDifficulties)i;
                ShowQuests(chapter);
            });
            // There may be fewer covers than tabs; a tab without one simply gets no listener.
            if (DifficultyLockBtn.ElementAtOrDefault(i) is { } cover) cover.AddListener(_ => OnClickLockImage((QuestDifficulties)i));
        }
    }

    private static bool IsOpen(QuestParam quest) => quest.IsDateUnlock() && Player.IsQuestAvailable(quest);

    /// <summary>
    /// First means first in the chapter's list; that quest stands for its difficulty when it is
    /// checked or explained.
    /// </summary>
    private static QuestParam? FirstOf(QuestDifficulties difficulty) => PointQuestChapterManager.CurrentChapterParam?.quests.Find(quest => quest.difficulty == difficulty);

    /// <summary>Tells what opens a difficulty.</summary>
    private static void OnClickLockImage(QuestDifficulties difficulty)
    {
        if (FirstOf(difficulty) is { } first) UIUtility.SystemMessage(first.WhyClosed(), null);
    }

    private void ShowQuests(ChapterParam chapter)
    {
        foreach (var (i, tab) in ButtonDifficulty.Index())
        {
            GameUtility.SetToggle(tab, PointQuestChapterManager.StageDifficulty == (QuestDifficulties)i);
            var first = chapter.quests.Find(quest => quest.difficulty == (QuestDifficulties)i);
            tab.GameObject.SetActive(first is not null);
            // Comparing with false matters: a difficulty without quests gives null, which is not
            // false, so its cover stays hidden along with its tab.
            GameUtility.SetGameObjectActive(DifficultyLockBtn.ElementAtOrDefault(i), first?.IsQuestCondition() == false);
        }
        var quests = chapter.quests.FindAll(static quest => quest.difficulty == PointQuestChapterManager.StageDifficulty);
        QuestTemplate.Choices(quests, Choose);
        foreach (var (card, quest) in QuestTemplate.Copies().Select(static row => row.Get<ChapterCard>()!).Zip(quests))
        {
            card.Show(quest);
            // The lock is only a picture. A locked card can still be tapped, and Choose then
            // explains why it is closed.
            GameUtility.SetGameObjectActive(card.Lock, !IsOpen(quest));
            // Null means that the server sent no best for this quest, which gets its own text; a
            // best of 0 is shown as a number.
            int? best = Array.Find(PointQuestManager.BestPointList, best => best.QuestName == quest.iname)?.BestPoint;
            GameUtility.SetText(card.Tries, best is null ? LocalizedText.Get("sys.POINTS_BEST_NONE") : LocalizedText.Get("sys.POINTS_BEST", best));
        }
    }

    private void Choose(QuestParam quest)
    {
        // Checked again at the tap, because a quest's dates may have opened or closed it since the
        // cards were drawn.
        if (!IsOpen(quest))
        {
            // If earlier quests are named, they are what is missing; otherwise the general notice
            // is given.
            string before = quest.NamesBefore;
            UIUtility.SystemMessage(before.Length > 0 ? LocalizedText.Get("sys.EVENT_MAP_LOCKED", before) : LocalizedText.Get("sys.POINTS_BETWEEN"), null);
            return;
        }
        // Set before the pin fires, because BattlePointQuestConfirm reads this ID to list the
        // missions before a battle.
        GlobalVars.SelectedQuestID = quest.iname;
        Fire(PIN_OUT_QUEST);
    }
}
