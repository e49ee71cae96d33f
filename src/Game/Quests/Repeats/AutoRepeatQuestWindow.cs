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
        if (pinID == PIN_INPUT_INIT) mDropTemplate.Repeat(Finds());
        else Fire(PIN_OUTPUT_CONFIRM_SUSPEND);
    }

    /// <summary>Each kind of thing once. What is still wrapped lies apart.</summary>
    private static IEnumerable<QuestResult.DropItemData> Finds()
    {
        var run = Player.AutoRepeatQuestProgress;
        foreach (var same in run.GetDropItem().Zip(run.GetDropItemData()).GroupBy(static find => (find.First.is_secret, find.First.Iname)))
        {
            var find = same.First().Second;
            find.mIsSecret = same.Key.is_secret;
            find.SetNum(same.Sum(static one => one.First.num));
            yield return find;
        }
    }
}
