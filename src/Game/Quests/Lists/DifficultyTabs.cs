namespace VIDA;

/// <summary>A tab for each difficulty of a list of quests. One whose quests are all closed says so and gives way again; one for which the chapter has none can't be chosen.</summary>
public class DifficultyTabs : Component, IGameParameter
{
    public QuestListV2 List;
    public Toggle[] Tabs = [];

    public void UpdateValue()
    {
        var chapter = GameManager.Instance.FindArea(GlobalVars.SelectedChapter);
        foreach (var (i, tab) in Tabs.Index()) tab.Interactable = chapter is null || chapter.quests.Exists(quest => quest.difficulty == (QuestDifficulties)i);
        if (Tabs.ElementAtOrDefault((int)GlobalVars.QuestDifficulty) is { } shown) shown.IsOn = true;
    }

    protected override void Start()
    {
        foreach (var (i, tab) in Tabs.Index())
            tab.Changed.Add(on =>
            {
                if (on && (QuestDifficulties)i != GlobalVars.QuestDifficulty) Choose((QuestDifficulties)i);
            });
    }

    private void Choose(QuestDifficulties difficulty)
    {
        if (List.ExistsQuest(difficulty)) List.Refresh(difficulty);
        else UIUtility.SystemMessage(LocalizedText.Get(difficulty == QuestDifficulties.Extra ? "sys.EXTRA_UNAVAILABLE" : "sys.EQUEST_UNAVAILABLE"), _ => UpdateValue());
    }
}
