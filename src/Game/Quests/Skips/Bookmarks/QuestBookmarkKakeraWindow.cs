/*
 * Lists the quests for one unit's shards and, once a quest is chosen, closes and leaves through
 * PIN_OUT_QUEST.
 */
namespace VIDA;

/// <summary>Quests in which one unit's shards are found.</summary>
[Pin(PIN_OUT_QUEST, "クエスト選択", PinTypes.Output)]
public class QuestBookmarkKakeraWindow : Popup
{
    public const string PATH = "UI/BookmarkShards";
    public const int PIN_OUT_QUEST = 100;

    public DropQuestList QuestList;

    public void Refresh(UnitParam unit, List<QuestParam> quests)
    {
        DataSource.Bind(GameObject, unit);
        GameParameter.UpdateAll(GameObject);
        QuestList.RefreshGainedQuests(quests);
    }

    protected override void Awake()
    {
        base.Awake();
        // Set in Awake, so that it stands ready before Refresh fills the list.
        QuestList.OnQuestChosen = () =>
        {
            Close();
            Fire(PIN_OUT_QUEST);
        };
    }
}
