using System.Collections;

namespace VIDA;

/// <summary>The stages of an event along a path, its boss at the end, and the rewards for its stars.</summary>
[Pin(PIN_INIT, "Initialize", PinTypes.Input, 1)]
[Pin(PIN_STAR_REWARD, "OpenStarReward", PinTypes.Output, 131)]
[Pin(PIN_ALL_STAR_REWARDS, "Collect all star rewards", PinTypes.Output, 132)]
[Pin(PIN_STAGE, "A stage is chosen", PinTypes.Output, 141)]
public abstract class QuestEventMap(MapEventManager manager, string lockText) : MapEventPage(manager)
{
    public const int PIN_INIT = 1, PIN_STAR_REWARD = 131, PIN_ALL_STAR_REWARDS = 132, PIN_STAGE = 141;

    public GameObject? mRefQuestSymbol, StarRewardIconTemplate;
    public Label? ChapterTitle, StarPointCurrent;
    public ScrollView? mRefScrollRect;
    public Button? CollectAllButton;
    public Slider? StarPointGauge;

    /// <summary>Copied for each reward, to where on the gauge it is earned.</summary>
    public RectTransform? StarMarkTemplate;

    /// <summary>Seconds in which a stage comes into view.</summary>
    public float mScrollTime = 0.5f;

    /// <summary>In the order of <see cref="QuestDifficulties"/>.</summary>
    public Toggle[] ButtonDifficulty = [];

    /// <summary>The stages of the difficulty and its boss, along the trail.</summary>
    private QuestParam[] mQuestList = [];

    /// <summary>The cursor stays with the stage that the player looked at last.</summary>
    private QuestParam? mCurrentSelect;

    private QuestDifficulties Difficulty => EventManager.StageDifficulty;

    public void CollectAllStarRewards()
    {
        if (IsEventOpen()) Fire(PIN_ALL_STAR_REWARDS);
    }

    protected override void Show(int pinID)
    {
        Refresh();
        if (pinID == PIN_INIT) SelectFirst();
    }

    /// <summary>A difficulty opens with its first quest, or once all of the one below is won.</summary>
    public bool IsAvailableDifficulty(QuestDifficulties difficulty) => GetDifficultyQuestList(difficulty) is { Count: > 0 } quests &&
        (quests.Exists(Player.IsQuestAvailable) || difficulty > QuestDifficulties.Normal &&
            GetDifficultyQuestList(difficulty - 1) is { Count: > 0 } below && below.TrueForAll(static quest => quest.state == QuestStates.Cleared));

    private List<QuestParam> GetDifficultyQuestList(QuestDifficulties difficulty) => EventParam?.GetQuestList(difficulty) ?? [];

    private List<QuestParam> GetAvailableQuest(QuestDifficulties difficulty) => GetDifficultyQuestList(difficulty).FindAll(Player.IsQuestAvailable);

    private void Refresh()
    {
        var shown = EventParam!;
        GlobalVars.SelectedChapter.Set(shown.AreaId);
        GameUtility.SetText(ChapterTitle, shown.Name);
        GameParameter.UpdateAll(Page!);
        RefreshDifficultyButton();

        var quests = GetDifficultyQuestList(Difficulty);
        mQuestList = shown.GetBossQuest(Difficulty) is { } boss ? [.. quests, boss] : [.. quests];
        mRefQuestSymbol.Choices(mQuestList, OnClickSymbolIcon);
        foreach (var (i, symbol) in mRefQuestSymbol.Copies().Index()) symbol.Get<QuestMapSymbol>()!.Init(mQuestList[i], top: i % 2 == 0);
        RefreshStars(shown, quests);
        SetSelectedQuest(mCurrentSelect);
    }

    private void RefreshDifficultyButton()
    {
        foreach (var (i, tab) in ButtonDifficulty.Index())
        {
            GameUtility.SetToggle(tab, Difficulty == (QuestDifficulties)i);
            tab.GameObject.SetActive(GetDifficultyQuestList((QuestDifficulties)i).Count > 0);
            tab.Interactable = IsAvailableDifficulty((QuestDifficulties)i);
        }
    }

    /// <summary>Moves the cursor and brings it into view; without one, the last stage that is open.</summary>
    private void SetSelectedQuest(QuestParam? quest)
    {
        mCurrentSelect = quest;
        foreach (var (i, symbol) in mRefQuestSymbol.Copies().Index()) symbol.Get<QuestMapSymbol>()!.SetSelected(mQuestList[i] == quest);
        int place = Array.IndexOf(mQuestList, quest);
        StartTask(ScrollTo(place >= 0 ? place : Array.FindLastIndex(mQuestList, MapEvents.IsOpen)));
    }

    private IEnumerator ScrollTo(int place)
    {
        yield return null; // the trail has its length then
        if (mRefScrollRect.OrNull() is not { } scroll || mQuestList.Length < 2) yield break;
        var (from, to) = (scroll.HorizontalPosition, Math.Clamp(place / (mQuestList.Length - 1f), 0, 1));
        for (float time = 0; time < mScrollTime; time += Clock.Delta)
        {
            scroll.HorizontalPosition = float.Lerp(from, to, Ease.Out.At(time / mScrollTime));
            yield return null;
        }
        scroll.HorizontalPosition = to;
    }

    /// <summary>
    /// Opens the quest to which the player was led, or tells why he can't play it yet; or the stage that a first victory has opened. Else that
    /// where he fought, ready for the next try.
    /// </summary>
    private void SelectFirst()
    {
        var (isLed, isBack) = (EventManager.JumpFromMission, EventManager.RestorePointIsStage);
        (EventManager.JumpFromMission, EventManager.RestorePointIsStage) = (false, false);
        var open = GetAvailableQuest(Difficulty);
        var last = isBack ? open.Find(static quest => quest.iname == GlobalVars.LastPlayedQuest) : null;
        var next = isLed ? Array.Find(mQuestList, static quest => quest.iname == GlobalVars.SelectedQuestID) : QuestParam.GetLatestAvailableNewQuest(last, GlobalVars.LastQuestState, open);
        bool isNews = last is { state: QuestStates.Cleared } && GlobalVars.LastQuestState != QuestStates.Cleared; // which is told in a window of its own
        if (next is null && isNews) SetSelectedQuest(last!);
        else if ((next ?? last) is { } shown) OnClickSymbolIcon(shown);
    }

    private void OnClickSymbolIcon(QuestParam quest)
    {
        if (!IsEventOpen()) return;
        if (quest.IsGenAdvBoss)
        {
            ChooseBoss(quest.difficulty);
        }
        else if (MapEvents.IsOpen(quest))
        {
            SetSelectedQuest(quest);
            GlobalVars.SelectedQuestID = quest.iname;
            GlobalVars.LastQuestState.Set(quest.state);
            Fire(PIN_STAGE);
        }
        else
        {
            OnClickLockedIcon(quest);
        }
    }

    private void OnClickLockedIcon(QuestParam quest) =>
        UIUtility.SystemMessage(quest.NamesBefore is { Length: > 0 } before ? LocalizedText.Get(lockText, before) : quest.WhyClosed(), null);

    private void OnClickStarRewardIcon(int index)
    {
        if (!IsEventOpen()) return;
        EventManager.SelectedStarRewardIndex = index;
        Fire(PIN_STAR_REWARD);
    }

    private void RefreshStars(IMapEvent shown, List<QuestParam> quests)
    {
        var (stars, most) = (shown.GetNowStarNum(quests), shown.GetMaxStarNum(quests));
        GameUtility.SetText(StarPointCurrent, Written.Of(stars, most));
        if (StarPointGauge) StarPointGauge!.Value = stars / (float)Math.Max(1, most);
        StarMarkTemplate.Repeat(shown.Mode(Difficulty).StarRewards().Select(static reward => reward.Need),
            (mark, need) => mark.AnchorMin = mark.AnchorMax = new(Math.Min(1, need / (float)Math.Max(1, most)), 0.5f));
        int[] due = [.. EventManager.DueStarRewards];
        GameUtility.SetButtonIntaractable(CollectAllButton, due.Length > 0);
        StarRewardIconTemplate.ClearCopies();
        foreach (var (i, (need, gifts)) in shown.Mode(Difficulty).StarRewards().Index())
        {
            StarRewardIconTemplate!.AddChoice(need, _ => OnClickStarRewardIcon(i)).Get<EventRewardStep>()!
                .Show(LocalizedText.Get("sys.EVENT_MAP_STARS", need), gifts, due.Contains(i), EventManager.IsGetStarMissionReward(i));
        }
    }
}

public class AdvanceQuestEventMap() : QuestEventMap(AdvanceEventManager.Instance, "sys.ADVANCE_QUEST_MAPSYMBOL_LOCK");

public class GenesisQuestEventMap() : QuestEventMap(GenesisChapterManager.Instance, "sys.GENESIS_QUEST_MAPSYMBOL_LOCK");
