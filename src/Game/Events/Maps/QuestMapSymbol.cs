namespace VIDA;

/// <summary>A stage on the path, above or below its middle.</summary>
public class QuestMapSymbol : Component
{
    /// <summary>How far the path swings up and down.</summary>
    public float Swing;
    public RectTransform? Body;
    public ChapterCard? Card;
    public GameObject? Lock, Next, BossMark, Cursor;

    /// <summary>Says that the boss's stars aren't among those that are counted for presents.</summary>
    public GameObject? BossNote;

    /// <summary>Empty and earned, one for each of the quest's missions.</summary>
    public ImageArray[] Stars = [];

    public enum eQuestState { INVALID, LOCK, PLAYABLE, CLEARED }

    public void Init(QuestParam quest, bool top)
    {
        Body!.AnchoredPosition = new(0, top ? Swing : -Swing);
        Card!.Show(quest);
        GameUtility.SetGameObjectActive(BossMark, quest.IsGenAdvBoss);
        GameUtility.SetGameObjectActive(BossNote, quest.IsGenAdvBoss && quest.MissionNum > 0);
        SetState(!MapEvents.IsOpen(quest) ? eQuestState.LOCK : quest.state == QuestStates.Cleared ? eQuestState.CLEARED : eQuestState.PLAYABLE);
        SetMissionStar(quest);
    }

    public void SetSelected(bool isSelected) => GameUtility.SetGameObjectActive(Cursor, isSelected);

    private void SetState(eQuestState state)
    {
        GameUtility.SetGameObjectActive(Lock, state == eQuestState.LOCK);
        GameUtility.SetGameObjectActive(Next, state == eQuestState.PLAYABLE);
    }

    private void SetMissionStar(QuestParam quest)
    {
        foreach (var (i, star) in Stars.Index())
        {
            star.GameObject.SetActive(i < quest.MissionNum);
            star.ImageIndex = quest.IsMissionClear(i) ? 1 : 0;
        }
    }
}
