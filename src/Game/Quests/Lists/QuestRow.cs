namespace VIDA;

/// <summary>A quest's number in the story, such as "1-2", and the mark of the one that the player looks at.</summary>
public class QuestRow : Component, IGameParameter
{
    public Label? Number;
    public GameObject? Chosen;
    public GameObject? NewMark;

    /// <summary>What stands at the end of the row, and the padlock in its place while the quest asks for a key, a unit or a strong crew.</summary>
    public GameObject? End, Locked;

    /// <summary>Where it is fought. Gives way to the mark of a ranking, which may share its line with others.</summary>
    public GameObject? Ground;

    /// <summary>How often it can still be tried today, and the mark of one that can't.</summary>
    public Label? Tries;
    public GameObject? PlayedOut;

    public static string NumberOf(QuestParam quest)
    {
        if (quest.Chapter is not { } chapter) return "";
        int number = chapter.quests.FindAll(other => other.difficulty == quest.difficulty).IndexOf(quest) + 1;
        if (!quest.IsStoryAll) return $"{number}";
        int place = GameManager.Instance.mAreas.FindAll(other => other.section == chapter.section && other.parent == chapter.parent).IndexOf(chapter);
        return $"{place + 1}-{number}";
    }

    public void UpdateValue()
    {
        if (DataSource.FindDataOfClass<QuestParam>(GameObject, null) is not { } quest) return;
        GameUtility.SetText(Number, NumberOf(quest));
        GameUtility.SetGameObjectActive(Chosen, quest.iname == GlobalVars.SelectedQuestID);
        GameUtility.SetGameObjectActive(NewMark, quest.state == QuestStates.New);
        var tries = quest.TriesLeft();
        GameUtility.SetGameObjectActive(Tries, tries is { Left: > 0 });
        GameUtility.SetText(Tries, tries?.Words ?? "");
        GameUtility.SetGameObjectActive(PlayedOut, tries is { Left: 0 });
        if (quest.IsCounted) GameUtility.SetText(PlayedOut.OrNull()?.InChildren<Label>(inactive: true), LocalizedText.Get("sys.KEY_USED_UP"));
        bool isOpen = quest.CanEnter();
        GameUtility.SetGameObjectActive(End, isOpen);
        GameUtility.SetGameObjectActive(Locked, !isOpen);
        GameUtility.SetGameObjectActive(Ground, tries is null && DataSource.FindDataOfClass<RankingQuestParam>(GameObject, null) is null);
    }
}
