using System.Collections;

namespace VIDA;

/// <summary>The stages of an event along a path, its boss at the end, and the rewards for its stars.</summary>
[Pin(PIN_INIT, "Show the event", PinTypes.Input, 1)]
[Pin(PIN_BACK, "Back", PinTypes.Input, 3)]
[Pin(PIN_REFRESH, "Refresh", PinTypes.Input, 11)]
[Pin(PIN_CHOOSE, "An event is to be chosen", PinTypes.Output, 101)]
[Pin(PIN_LEFT, "Left", PinTypes.Output, 102)]
[Pin(PIN_STAR_REWARD, "A reward for stars is due", PinTypes.Output, 131)]
[Pin(PIN_STAGE, "A stage is chosen", PinTypes.Output, 141)]
[Pin(PIN_CLOSED, "The event is over", PinTypes.Output, 142)]
[Pin(PIN_BOSS, "The boss is chosen", PinTypes.Output, 151)]
[Pin(PIN_BOSS_LOCKED, "The boss doesn't come out yet", PinTypes.Output, 152)]
public abstract class QuestEventMap(MapEventManager place, string lockText) : Screen
{
    public const int PIN_INIT = 1, PIN_BACK = 3, PIN_REFRESH = 11;
    public const int PIN_CHOOSE = 101, PIN_LEFT = 102, PIN_STAR_REWARD = 131, PIN_STAGE = 141, PIN_CLOSED = 142, PIN_BOSS = 151, PIN_BOSS_LOCKED = 152;

    /// <summary>Hidden while the player chooses an event.</summary>
    public GameObject? Page;
    public GameObject? SymbolTemplate, StarRewardIconTemplate;
    public Label? Title, ChapterAbout, StarPoints;
    public ScrollView? Trail;

    /// <summary>Leads to the event's box of prizes, if it has one.</summary>
    public Button? BoxButton;
    public Slider? StarPointGauge;

    /// <summary>In the order of <see cref="QuestDifficulties"/>.</summary>
    public Toggle[] ButtonDifficulty = [];

    private List<QuestParam> Stages => Event?.GetQuestList(Difficulty) ?? [];

    private IMapEvent? Event => place.CurrentEventParam;
    private QuestDifficulties Difficulty => place.StageDifficulty;
    private bool IsOver => Event is null || Hub.FindArea(Event.AreaId)?.IsDateUnlock(Network.GetServerTime()) != true;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_BACK)
        {
            GlobalVars.SelectedQuestID = "";
            Fire(Page!.Active ? PIN_CHOOSE : PIN_LEFT);
            Page.SetActive(false);
            return;
        }
        if (IsOver)
        {
            Close();
            return;
        }
        Page!.SetActive(true);
        Refresh();
        if (pinID == PIN_INIT) LeadOn();
    }

    public bool IsAvailableDifficulty(QuestDifficulties difficulty) => Event?.GetQuestList(difficulty) is { Count: > 0 } quests &&
        (quests.Exists(Hub.Player.IsQuestAvailable) || difficulty > QuestDifficulties.Normal &&
            Event.GetQuestList(difficulty - 1) is { Count: > 0 } below && below.TrueForAll(static quest => quest.state == QuestStates.Cleared));

    private void Close()
    {
        Page!.SetActive(false);
        Fire(PIN_CLOSED);
    }

    private void Refresh()
    {
        var shown = Event!;
        GlobalVars.SelectedChapter.Set(shown.AreaId);
        GameUtility.SetText(Title, shown.Name);
        GameUtility.SetText(ChapterAbout, Hub.FindArea(shown.AreaId)?.expr ?? "");
        GameParameter.UpdateAll(Page!);
        GameUtility.SetGameObjectActive(BoxButton, !string.IsNullOrEmpty(shown.BoxIname));
        foreach (var (i, tab) in ButtonDifficulty.Index())
        {
            GameUtility.SetToggle(tab, Difficulty == (QuestDifficulties)i);
            tab.GameObject.SetActive(shown.GetQuestList((QuestDifficulties)i).Count > 0);
            tab.Interactable = IsAvailableDifficulty((QuestDifficulties)i);
        }

        QuestParam[] path = shown.GetBossQuest(Difficulty) is { } boss ? [.. Stages, boss] : [.. Stages];
        SymbolTemplate.Choices(path, OnClickSymbolIcon);
        foreach (var (i, symbol) in SymbolTemplate.Copies().Index()) symbol.Get<QuestMapSymbol>()!.Init(path[i], top: i % 2 == 0, MapEvents.IsOpen(path[i]));
        RefreshStars(shown);
        StartTask(ShowNext(path));
    }

    /// <summary>Brings the stage that the player stands at into view, once the trail has its length.</summary>
    private IEnumerator ShowNext(QuestParam[] path)
    {
        yield return null;
        int next = Array.FindLastIndex(path, MapEvents.IsOpen);
        if (Trail && path.Length > 1) Trail!.NormalizedPosition = new(Math.Clamp(next / (float)(path.Length - 1), 0, 1), 0);
    }

    /// <summary>Opens the stage that a first victory has opened, or the quest to which the player was led.</summary>
    private void LeadOn()
    {
        var next = place.JumpFromMission ? Hub.FindQuest(GlobalVars.SelectedQuestID)
            : place.RestorePointIsStage ? QuestParam.GetLatestAvailableNewQuest(Hub.FindQuest(GlobalVars.LastPlayedQuest), GlobalVars.LastQuestState, Stages.Where(MapEvents.IsOpen))
            : null;
        (place.JumpFromMission, place.RestorePointIsStage) = (false, false);
        if (next is not null) OnClickSymbolIcon(next);
    }

    private void OnClickSymbolIcon(QuestParam quest)
    {
        if (IsOver)
        {
            Close();
            return;
        }
        if (!MapEvents.IsOpen(quest))
        {
            if (quest.IsGenAdvBoss) Fire(PIN_BOSS_LOCKED);
            else UIUtility.SystemMessage(LocalizedText.Get(lockText, quest.NamesBefore), null);
            return;
        }
        GlobalVars.SelectedQuestID = quest.iname;
        GlobalVars.LastQuestState.Set(quest.state);
        Fire(quest.IsGenAdvBoss ? PIN_BOSS : PIN_STAGE);
    }

    private void RefreshStars(IMapEvent shown)
    {
        var (stars, most) = (shown.GetNowStarNum(Stages), shown.GetMaxStarNum(Stages));
        GameUtility.SetText(StarPoints, Written.Of(stars, most));
        if (StarPointGauge) StarPointGauge!.Value = stars / (float)Math.Max(1, most);
        StarRewardIconTemplate.ClearCopies();
        foreach (var (i, (need, gifts)) in shown.Mode(Difficulty).StarRewards().Index())
        {
            bool received = place.IsGetStarMissionReward(i), due = !received && stars >= need;
            var icon = StarRewardIconTemplate!.AddChoice(need, _ =>
            {
                place.SelectedStarRewardIndex = i;
                if (due) Fire(PIN_STAR_REWARD);
            });
            icon.Get<EventRewardStep>()!.Show(LocalizedText.Get("sys.EVENT_MAP_STARS", need), gifts, due, received);
        }
    }
}

public class AdvanceQuestEventMap() : QuestEventMap(AdvanceEventManager.Instance, "sys.ADVANCE_QUEST_MAPSYMBOL_LOCK");

public class GenesisQuestEventMap() : QuestEventMap(GenesisChapterManager.Instance, "sys.GENESIS_QUEST_MAPSYMBOL_LOCK");

public class QuestMapSymbol : Component
{
    /// <summary>How far the path swings up and down.</summary>
    public float Swing;
    public RectTransform? Body;
    public ChapterCard? Card;
    public GameObject? Lock, Next, BossMark;
    public GameObject[] Stars = [];

    public void Init(QuestParam quest, bool top, bool open)
    {
        Body!.AnchoredPosition = new(0, top ? Swing : -Swing);
        Card!.Show(quest);
        GameUtility.SetGameObjectActive(Lock, !open);
        GameUtility.SetGameObjectActive(Next, open && quest.state != QuestStates.Cleared);
        GameUtility.SetGameObjectActive(BossMark, quest.IsGenAdvBoss);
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

    public override void OnActivate(int pinID)
    {
        if (SceneBattle.Instance.OrNull() is not { } scene || scene.Battle?.GetQuestRecord() is not { } record) return;
        if (scene.PointQuestResult is not null) ActivateOutputLinks(PIN_POINTS);
        if ((record.mAdvanceBossResultRewards ?? record.mGenesisBossResultRewards) is not { } gifts) return;
        GlobalVars.LastReward.Set(MapEvents.Bundle(gifts));
        ActivateOutputLinks(PIN_SPOILS);
    }
}
