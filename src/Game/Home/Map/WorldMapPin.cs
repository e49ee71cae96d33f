namespace VIDA;

/// <summary>A chapter's place on the world map: how much of it is done, and whether the story goes on there.</summary>
public class WorldMapPin : Component
{
    public string ChapterID = "";
    public Label? Progress;

    /// <summary>Shown where the story goes on.</summary>
    public GameObject? Here;

    /// <summary>Shown while the story has not come this far.</summary>
    public GameObject? Ahead;

    /// <summary>Goes down to the chapter's land.</summary>
    public void Choose()
    {
        if (GameManager.Instance.FindArea(ChapterID) is not { } chapter) return;
        GlobalVars.SelectedSection.Set(chapter.section);
        GlobalVars.SelectedChapter.Set(chapter.iname);
        WorldMapController.Instance?.GotoArea(chapter.world);
    }

    protected override void OnEnable()
    {
        var game = GameManager.Instance;
        if (game.FindArea(ChapterID) is not { } chapter) return;
        var quests = game.mQuests.FindAll(quest => quest.ChapterID == ChapterID && quest is { difficulty: QuestDifficulties.Normal, IsScenario: false }); // as many as the land shows
        int done = quests.Count(static quest => quest.state == QuestStates.Cleared);
        GameUtility.SetText(Progress, Written.Of(done, quests.Count));
        GameUtility.SetGameObjectActive(Here, FlowNode_SelectLatestChapter.FindLatestQuest()?.ChapterID == ChapterID);
        GameUtility.SetGameObjectActive(Ahead, !quests.Exists(static quest => quest.IsQuestCondition()));
        DataSource.Bind(GameObject, chapter);
        GameParameter.UpdateAll(GameObject);
    }
}
