/*
 * Shows an event's stages as a path with the boss last, the difficulty tabs, and the star rewards,
 * and also holds the pieces these are drawn with. Show redraws the whole page, and on the first
 * pin may open a stage at once; clicks and that automatic opening share OnClickSymbolIcon, so the
 * same tests guard both. The manager, reached through Place, keeps the difficulty, the chosen
 * reward and the two flags that say why the player came. A separate flow node looks at the
 * finished battle and fires a pin for points, for boss rewards, or for both.
 */
using System.Collections;

namespace VIDA;

/// <summary>The stages of an event along a path, its boss at the end, and the rewards for its stars.</summary>
[Pin(PIN_INIT, "Initialize", PinTypes.Input, 1)]
[Pin(PIN_STAR_REWARD, "OpenStarReward", PinTypes.Output, 131)]
[Pin(PIN_STAGE, "A stage is chosen", PinTypes.Output, 141)]
public abstract class QuestEventMap(MapEventManager place, string lockText) : MapEventPage(place)
{
    public const int PIN_INIT = 1, PIN_STAR_REWARD = 131, PIN_STAGE = 141;

    public GameObject? mRefQuestSymbol, StarRewardIconTemplate;
    public Label? ChapterTitle, StarPointCurrent;
    public ScrollView? mRefScrollRect;
    public Slider? StarPointGauge;

    /// <summary>In the order of <see cref="QuestDifficulties"/>.</summary>
    public Toggle[] ButtonDifficulty = [];

    /// <summary>
    /// Kept in the manager rather than here, so the page has no copy that could fall out of step.
    /// </summary>
    private QuestDifficulties Difficulty => Place.StageDifficulty;

    /// <summary>
    /// Other pins redraw without opening a stage.
    /// </summary>
    protected override void Show(int pinID)
    {
        Refresh();
        if (pinID == PIN_INIT) SelectFirst();
    }

    /// <summary>A difficulty opens with its first quest, or once all of the one below is won.</summary>
    public bool IsAvailableDifficulty(QuestDifficulties difficulty) => GetDifficultyQuestList(difficulty) is { Count: > 0 } quests &&
        (quests.Exists(Hub.Player.IsQuestAvailable) || difficulty > QuestDifficulties.Normal &&
            GetDifficultyQuestList(difficulty - 1) is { Count: > 0 } below && below.TrueForAll(static quest => quest.state == QuestStates.Cleared));

    /// <summary>
    /// Without an event the list is empty, which also makes every difficulty unavailable.
    /// </summary>
    private List<QuestParam> GetDifficultyQuestList(QuestDifficulties difficulty) => Event?.GetQuestList(difficulty) ?? [];

    private List<QuestParam> GetAvailableQuest(QuestDifficulties difficulty) => GetDifficultyQuestList(difficulty).FindAll(Hub.Player.IsQuestAvailable);

    /// <summary>
    /// Needs an event. Quests and path are kept apart: the boss belongs to the path but its stars
    /// are not counted.
    /// </summary>
    private void Refresh()
    {
        var shown = Event!;
        GlobalVars.SelectedChapter.Set(shown.AreaId);
        GameUtility.SetText(ChapterTitle, shown.Name);
        GameParameter.UpdateAll(Page!);
        RefreshDifficultyButton();

        var quests = GetDifficultyQuestList(Difficulty);
        QuestParam[] path = shown.GetBossQuest(Difficulty) is { } boss ? [.. quests, boss] : [.. quests];
        mRefQuestSymbol.Choices(path, OnClickSymbolIcon);
        // Symbols match the path by position, and even places sit above the middle: 0 up, 1 down,
        // 2 up.
        foreach (var (i, symbol) in mRefQuestSymbol.Copies().Index()) symbol.Get<QuestMapSymbol>()!.Init(path[i], top: i % 2 == 0);
        RefreshStars(shown, quests);
        // With no open stage the index is -1, which ScrollTo clamps to the start of the path.
        StartTask(ScrollTo(Array.FindLastIndex(path, MapEvents.IsOpen), path.Length));
    }

    private void RefreshDifficultyButton()
    {
        foreach (var (i, tab) in ButtonDifficulty.Index())
        {
            // The tab's position is cast to the difficulty, so the array's order must follow the
            // enum. A tab without quests is hidden; one that is not yet open stays visible but
            // cannot be pressed.
            GameUtility.SetToggle(tab, Difficulty == (QuestDifficulties)i);
            tab.GameObject.SetActive(GetDifficultyQuestList((QuestDifficulties)i).Count > 0);
            tab.Interactable = IsAvailableDifficulty((QuestDifficulties)i);
        }
    }

    /// <summary>Brings the stage that the player stands at into view, once the trail has its length.</summary>
    private IEnumerator ScrollTo(int stage, int count)
    {
        yield return null;
        // The first stage lies at 0 and the last at 1: stage 3 of 7 gives 3 / 6 = 0.5. A path of
        // one is left alone, which also avoids dividing by zero.
        if (mRefScrollRect && count > 1) mRefScrollRect!.NormalizedPosition = new(Math.Clamp(stage / (float)(count - 1), 0, 1), 0);
    }

    /// <summary>Opens the stage that a first victory has opened, or the quest to which the player was led.</summary>
    private void SelectFirst()
    {
        // Being led here by a mission wins over returning from a stage. Both flags are cleared
        // before anything opens, so a later initialization does not open the stage again.
        var next = Place.JumpFromMission ? Hub.FindQuest(GlobalVars.SelectedQuestID)
            : Place.RestorePointIsStage ? QuestParam.GetLatestAvailableNewQuest(Hub.FindQuest(GlobalVars.LastPlayedQuest), GlobalVars.LastQuestState, GetAvailableQuest(Difficulty))
            : null;
        (Place.JumpFromMission, Place.RestorePointIsStage) = (false, false);
        if (next is not null) OnClickSymbolIcon(next);
    }

    private void OnClickSymbolIcon(QuestParam quest)
    {
        // The event may have ended while the page was open, so this comes before any choice.
        if (!IsEventOpen()) return;
        // A boss is passed on by difficulty before the test for open stages, so it never reaches
        // the lock message below.
        if (quest.IsGenAdvBoss)
        {
            ChooseBoss(quest.difficulty);
        }
        else if (MapEvents.IsOpen(quest))
        {
            GlobalVars.SelectedQuestID = quest.iname;
            // Keeps the state from before the battle. On the way back SelectFirst hands it over
            // with the last quest to find what the victory newly opened.
            GlobalVars.LastQuestState.Set(quest.state);
            Fire(PIN_STAGE);
        }
        else
        {
            UIUtility.SystemMessage(LocalizedText.Get(lockText, quest.NamesBefore), null);
        }
    }

    private void OnClickStarRewardIcon(int index)
    {
        if (!IsEventOpen()) return;
        // Must be stored before the pin fires, since the claim is sent with an index read from the
        // manager.
        Place.SelectedStarRewardIndex = index;
        Fire(PIN_STAR_REWARD);
    }

    private void RefreshStars(IMapEvent shown, List<QuestParam> quests)
    {
        // Counts the stars of the shown difficulty alone.
        var (stars, most) = (shown.GetNowStarNum(quests), shown.GetMaxStarNum(quests));
        GameUtility.SetText(StarPointCurrent, Written.Of(stars, most));
        // The divisor is at least 1, so quests without stars give an empty gauge; 12 of 30 stars
        // give 0.4.
        if (StarPointGauge) StarPointGauge!.Value = stars / (float)Math.Max(1, most);
        StarRewardIconTemplate.ClearCopies();
        // The position in this list is what marks a reward as received and what a click stores as
        // the chosen index, so the order must not be changed for display.
        foreach (var (i, (need, gifts)) in shown.Mode(Difficulty).StarRewards().Index())
        {
            bool received = Place.IsGetStarMissionReward(i);
            // A reward is due when it has not been received and the stars reach its need, equality
            // included.
            StarRewardIconTemplate!.AddChoice(need, _ => OnClickStarRewardIcon(i)).Get<EventRewardStep>()!
                .Show(LocalizedText.Get("sys.EVENT_MAP_STARS", need), gifts, !received && stars >= need, received);
        }
    }
}

public class AdvanceQuestEventMap() : QuestEventMap(AdvanceEventManager.Instance, "sys.ADVANCE_QUEST_MAPSYMBOL_LOCK");

public class GenesisQuestEventMap() : QuestEventMap(GenesisChapterManager.Instance, "sys.GENESIS_QUEST_MAPSYMBOL_LOCK");

/// <summary>A stage on the path, above or below its middle.</summary>
public class QuestMapSymbol : Component
{
    /// <summary>How far the path swings up and down.</summary>
    public float Swing;
    public RectTransform? Body;
    public ChapterCard? Card;
    public GameObject? Lock, Next, BossMark;
    public GameObject[] Stars = [];

    public enum eQuestState { INVALID, LOCK, PLAYABLE, CLEARED }

    public void Init(QuestParam quest, bool top)
    {
        Body!.AnchoredPosition = new(0, top ? Swing : -Swing);
        Card!.Show(quest);
        GameUtility.SetGameObjectActive(BossMark, quest.IsGenAdvBoss);
        // The lock is tested first, so a cleared stage that is not open now shows as locked.
        SetState(!MapEvents.IsOpen(quest) ? eQuestState.LOCK : quest.state == QuestStates.Cleared ? eQuestState.CLEARED : eQuestState.PLAYABLE);
        SetMissionStar(quest);
    }

    /// <summary>
    /// A cleared stage shows neither mark.
    /// </summary>
    private void SetState(eQuestState state)
    {
        GameUtility.SetGameObjectActive(Lock, state == eQuestState.LOCK);
        GameUtility.SetGameObjectActive(Next, state == eQuestState.PLAYABLE);
    }

    private void SetMissionStar(QuestParam quest)
    {
        // Star objects beyond the quest's missions are switched off, and the count is tested first
        // so that IsMissionClear is not asked about a mission that does not exist.
        foreach (var (i, star) in Stars.Index()) star.SetActive(i < quest.MissionNum && quest.IsMissionClear(i));
    }
}

/// <summary>A reward that so many stars or points earn.</summary>
public class EventRewardStep : Component
{
    public Label? Need;
    public GameObject? GiftTemplate, Due, Received;

    public void Show(string need, IEnumerable<GiftRecieveItemData> gifts, bool due, bool received)
    {
        // Once the reward is due, the claim text takes the place of the requirement.
        GameUtility.SetText(Need, due ? LocalizedText.Get("sys.TROPHY_BTN_CLEAR") : need);
        GiftTemplate.Repeat(gifts);
        GameUtility.SetGameObjectActive(Due, due);
        GameUtility.SetGameObjectActive(Received, received);
    }
}

/// <summary>Tells which window the battle's result needs on top of the usual one.</summary>
[NodeType("Battle/EventResult", DefaultNodeColor)]
[Pin(0, "In", PinTypes.Input, 0)]
[Pin(PIN_SPOILS, "A boss left something", PinTypes.Output, 1)]
[Pin(PIN_POINTS, "Points were earned", PinTypes.Output, 2)]
public class FlowNode_EventResult : FlowNode
{
    public const int PIN_SPOILS = 1, PIN_POINTS = 2;

    /// <summary>
    /// Without a battle scene or a quest record no pin fires. Points come first and do not end the
    /// method, so both pins can fire for one battle.
    /// </summary>
    public override void OnActivate(int pinID)
    {
        if (SceneBattle.Instance.OrNull() is not { } scene || scene.Battle?.GetQuestRecord() is not { } record) return;
        if (scene.PointQuestResult is not null) ActivateOutputLinks(PIN_POINTS);
        if ((record.mAdvanceBossResultRewards ?? record.mGenesisBossResultRewards) is not { } gifts) return;
        // Filled before the pin fires, so the window behind it finds the gifts.
        GlobalVars.LastReward.Set(MapEvents.Bundle(gifts));
        ActivateOutputLinks(PIN_SPOILS);
    }
}
