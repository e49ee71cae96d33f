namespace VIDA;

/// <summary>A quest's place in its land. From here the player can go straight to it.</summary>
public class WorldMapStop : Widget
{
    /// <summary>The flow variable that tells the list of quests to open with the chosen one.</summary>
    public const string Chosen = "QUEST_CHOSEN_ON_MAP";

    public string QuestID = "";
    public Button? Button;

    /// <summary>The place itself, which is pale until the story has come this far.</summary>
    public Graphic? Picture;
    public GameObject? Here, Ahead;

    public void Choose()
    {
        GlobalVars.SelectedQuestID = QuestID;
        FlowNode_Variable.Set(Chosen, "1");
    }

    protected override void OnEnable()
    {
        if (Hub.FindQuest(QuestID) is not { } quest) return;
        bool open = quest.IsQuestCondition();
        GameUtility.SetButtonIntaractable(Button, open);
        Picture.OrNull()?.Color = Color.White with { A = open ? 1 : 0.45f };
        GameUtility.SetGameObjectActive(Here, open && quest.state != QuestStates.Cleared);
        GameUtility.SetGameObjectActive(Ahead, !open);
        DataSource.Bind(GameObject, quest);
        GameParameter.UpdateAll(GameObject);
    }
}
