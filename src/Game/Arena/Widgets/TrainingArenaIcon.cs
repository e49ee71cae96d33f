namespace VIDA;

/// <summary>Shows while a beginner has lessons left.</summary>
[Pin(0, "Refresh", PinTypes.Input, 0)]
[Pin(1, "Enabled", PinTypes.Output, 1)]
[Pin(2, "Disabled", PinTypes.Output, 2)]
public class TrainingArenaIcon : Screen
{
    public const int PLAYER_MAX_LEVEL = 20;

    public override void Activated(int pinID)
    {
        if (pinID == 0) Refresh();
    }

    public void Refresh()
    {
        var hub = GameManager.Instance;
        bool done = GlobalVars.AllBeginnerQuestCompleted = hub.Player.Lv >= PLAYER_MAX_LEVEL ||
            !hub.Quests.Any(static quest => quest.iname.Contains("QE_EV_BEGINNER") && quest.state != QuestStates.Cleared);
        Fire(done ? 2 : 1);
        GameObject.SetActive(!done);
    }
}
