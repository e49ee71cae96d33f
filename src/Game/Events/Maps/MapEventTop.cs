namespace VIDA;

/// <summary>What an event is about: the way to its stages, and a boss for each difficulty.</summary>
[Pin(PIN_IN_INIT, "Initialize", PinTypes.Input, 1)]
[Pin(PIN_STAGES, "To the stages", PinTypes.Output, 21)]
public abstract class MapEventTop(MapEventManager manager) : MapEventPage(manager), IWebHelp
{
    public const int PIN_IN_INIT = 1, PIN_STAGES = 21;

    public Label? Title, About;

    /// <summary>Copied for each difficulty that has a boss.</summary>
    public GameObject? BossButtonTemplate;

    /// <summary>Leads to the event's box of prizes, if it has one.</summary>
    public Button? BoxButton;

    public bool GetHelpURL(out string url, out string title)
    {
        (url, title) = (EventParam?.DetailUrl ?? "", EventParam?.Name ?? "");
        return url != "";
    }

    public void OpenStages()
    {
        if (!IsEventOpen()) return;
        Page!.SetActive(false);
        Fire(PIN_STAGES);
    }

    protected override void Show(int pinID)
    {
        var shown = EventParam!;
        GlobalVars.SelectedQuestID = "";
        GlobalVars.SelectedChapter.Set(shown.AreaId);
        GameUtility.SetText(Title, shown.Name);
        GameUtility.SetText(About, Hub.FindArea(shown.AreaId)?.expr ?? "");
        GameUtility.SetGameObjectActive(BoxButton, !string.IsNullOrEmpty(shown.BoxIname));
        QuestDifficulties[] difficulties = [.. new[] { QuestDifficulties.Normal, QuestDifficulties.Elite, QuestDifficulties.Extra }.Where(difficulty => shown.GetBossQuest(difficulty) is not null)];
        BossButtonTemplate.Choices(difficulties, ChooseBoss);
        foreach (var (button, difficulty) in BossButtonTemplate.Copies().Zip(difficulties)) button.Get<MapEventBossButton>()!.SetupBossButton(shown, difficulty);
        GameParameter.UpdateAll(Page!);
    }
}

public class AdvanceEventTop() : MapEventTop(AdvanceEventManager.Instance);

public class GenesisChapterTop() : MapEventTop(GenesisChapterManager.Instance);

/// <summary>The boss of one difficulty, with what it leaves, and what a try costs once it is out.</summary>
public class MapEventBossButton : Component
{
    public ChapterCard? Card;
    public Label? Difficulty, Tickets;
    public GameObject? Lock, RewardTemplate;

    public void SetupBossButton(IMapEvent shown, QuestDifficulties difficulty)
    {
        Card!.Show(shown.GetBossQuest(difficulty)!);
        GameUtility.SetText(Difficulty, GuildTrophyObjective.GetQuestDifficultName(difficulty));
        // Each round brings something else, and only the server knows which one a boss has reached that was beaten before.
        bool isLater = shown.Mode(difficulty).HasRounds() && shown.GetBossQuest(difficulty)!.state == QuestStates.Cleared;
        RewardTemplate.Repeat(isLater ? [] : shown.Mode(difficulty).BossRewards(1));
        bool isOut = shown.IsBossLiberation(difficulty);
        GameUtility.SetGameObjectActive(Lock, !isOut);
        GameUtility.SetText(Tickets, isOut ? MapEvents.CostOf(shown.Mode(difficulty)) : "");
    }
}
