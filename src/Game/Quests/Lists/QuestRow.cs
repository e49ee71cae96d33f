namespace VIDA;

/// <summary>A quest's number in the story, such as "1-2", and the mark of the one that the player looks at.</summary>
public class QuestRow : Component, IGameParameter
{
    public Label? Number;
    public GameObject? Chosen;
    public GameObject? NewMark;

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
        int limit = quest.GetChallangeLimit(), left = limit - quest.GetChallangeCount();
        GameUtility.SetGameObjectActive(Tries, limit > 0 && left > 0);
        GameUtility.SetText(Tries, LocalizedText.Get("sys.CHAPTER_TRIES_LEFT", left, limit));
        GameUtility.SetGameObjectActive(PlayedOut, limit > 0 && left <= 0);
        GameUtility.SetGameObjectActive(Ground, limit <= 0 && DataSource.FindDataOfClass<RankingQuestParam>(GameObject, null) is null);
    }
}
