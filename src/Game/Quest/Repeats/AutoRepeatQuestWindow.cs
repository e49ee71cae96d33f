namespace VIDA;

/// <summary>What the crew has found so far. Whoever doesn't want to wait for the rest is asked first.</summary>
[Pin(PIN_INPUT_INIT, "Initialize", PinTypes.Input, 10)]
[Pin(PIN_INPUT_FINISH, "Finish", PinTypes.Input, 20)]
[Pin(PIN_OUTPUT_CONFIRM_SUSPEND, "Call them back?", PinTypes.Output, 100)]
public class AutoRepeatQuestWindow : Screen
{
    public const int PIN_INPUT_INIT = 10, PIN_INPUT_FINISH = 20, PIN_OUTPUT_CONFIRM_SUSPEND = 100;

    public GameObject? mDropTemplate;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_INIT) mDropTemplate.Repeat(RaidResultWindow.MergeDropItems(Player.AutoRepeatQuestProgress.GetDropItemData()));
        else Fire(PIN_OUTPUT_CONFIRM_SUSPEND);
    }
}
