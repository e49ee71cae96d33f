/*
 * Decides on the refresh pin whether beginner training is over, stores the answer in GlobalVars,
 * fires the matching pin and then shows or hides its own object.
 */
namespace VIDA;

/// <summary>Shows while a beginner has lessons left.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 0)]
[Pin(PIN_OUT_ENABLED, "Enabled", PinTypes.Output, 1)]
[Pin(PIN_OUT_DISABLED, "Disabled", PinTypes.Output, 2)]
public class TrainingArenaIcon : Screen
{
    public const int PIN_IN_REFRESH = 0, PIN_OUT_ENABLED = 1, PIN_OUT_DISABLED = 2;
    public const int PLAYER_MAX_LEVEL = 20;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_REFRESH) Refresh();
    }

    public void Refresh()
    {
        var hub = GameManager.Instance;
        // Level 20 is enough whatever the quests say. Below it, one uncleared beginner quest keeps
        // the icon, and having no such quest counts as done.
        bool done = GlobalVars.AllBeginnerQuestCompleted = hub.Player.Lv >= PLAYER_MAX_LEVEL ||
            !hub.Quests.Any(static quest => quest.iname.Contains("QE_EV_BEGINNER") && quest.state != QuestStates.Cleared);
        Fire(done ? PIN_OUT_DISABLED : PIN_OUT_ENABLED);
        GameObject.SetActive(!done);
    }
}
