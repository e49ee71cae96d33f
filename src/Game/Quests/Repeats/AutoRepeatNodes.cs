/*
 * Steers flows by the player's auto repeat record in Player.AutoRepeatQuestProgress. The first
 * node lets the flow pass when there is no record, and otherwise opens the repeat window and
 * decides again once it is gone. The second waits until the record has been loaded and then
 * reports whether there is one. The third clears the record, or only its measuring flag.
 */
using System.Collections;

namespace VIDA;

/// <summary>Lets the player pass when no quest is repeating, and else shows the one that is.</summary>
[NodeType("AutoRepeatQuest/WindowRoot")]
[Pin(PIN_INPUT_CHECK, "Check", PinTypes.Input)]
[Pin(PIN_OUTPUT_OK, "None repeats", PinTypes.Output, 100)]
[Pin(PIN_OUTPUT_NG, "Stay", PinTypes.Output, 110)]
public class FlowNode_AutoRepeatQuestWindowRoot : FlowNode
{
    public const int PIN_INPUT_CHECK = 10, PIN_OUTPUT_OK = 100, PIN_OUTPUT_NG = 110;
    public const string Window = "UI/AutoRepeatQuest/AutoRepeatQuestWindowRoot";

    public string mTemplatePath = Window;
    public bool mConfirm = true, mInit = true;

    /// <summary>After the window the player stays, even if the run was collected in it.</summary>
    public bool mExit;

    private static AutoRepeatQuestData Run => GameManager.Instance.Player.AutoRepeatQuestProgress;

    public override void OnActivate(int pinID)
    {
        // IsExistRecord is also true for a run that has ended but was not yet cleared, so such a
        // run brings up the window too.
        if (!Run.IsExistRecord) Pass();
        else if (mConfirm) UIUtility.ConfirmBox(LocalizedText.Get("sys.AUTO_REPEAT_QUEST_PROGRESS_CONFIRM"), _ => Open(), _ => ActivateOutputLinks(PIN_OUTPUT_NG));
        else Open();
    }

    private void Open()
    {
        Enabled = true;
        StartTask(Show());
    }

    private IEnumerator Show()
    {
        // If the template can't be loaded, window is null, the wait below ends at once, and the
        // flow still leaves through an output.
        var window = AssetManager.Load<GameObject>(mTemplatePath) is { } template ? UIUtility.Instantiate(template) : null;
        if (window is null) DebugUtility.LogError($"Failed to load '{mTemplatePath}'");
        while (window) yield return null;
        Enabled = false;
        // Asked anew, because the record may have been cleared while the window was open. With
        // mExit the answer doesn't matter and the flow stays.
        if (Run.IsExistRecord || mExit) ActivateOutputLinks(PIN_OUTPUT_NG);
        else Pass();
    }

    private void Pass()
    {
        // Reset runs even when there was no record, since finds or a measuring flag may still be
        // left over from before.
        if (mInit) Run.Reset();
        ActivateOutputLinks(PIN_OUTPUT_OK);
    }
}

[NodeType("AutoRepeatQuest/Check")]
[Pin(PIN_INPUT_AUTOREPEAT_NOW, "Check", PinTypes.Input)]
[Pin(PIN_OUTPUT_AUTOREPEAT_NOW, "One repeats", PinTypes.Output, 100)]
[Pin(PIN_OUTPUT_AUTOREPEAT_NOT_NOW, "None repeats", PinTypes.Output, 110)]
public class FlowNode_CheckAutoRepeatQuest : FlowNode
{
    public const int PIN_INPUT_AUTOREPEAT_NOW = 10, PIN_OUTPUT_AUTOREPEAT_NOW = 100, PIN_OUTPUT_AUTOREPEAT_NOT_NOW = 110;

    /// <summary>
    /// Only starts the polling; Update gives the answer, at the earliest when it next runs.
    /// </summary>
    public override void OnActivate(int pinID) => Enabled = true;

    // The server tells of it when the player first comes home.
    protected override void Update()
    {
        // Deserialize sets IsInitialized even for a null reply, so a player without a run doesn't
        // wait here forever.
        if (GameManager.Instance.Player.AutoRepeatQuestProgress is not { IsInitialized: true } run) return;
        // Switched off before the output fires, so that one activation gives one answer.
        Enabled = false;
        ActivateOutputLinks(run.IsExistRecord ? PIN_OUTPUT_AUTOREPEAT_NOW : PIN_OUTPUT_AUTOREPEAT_NOT_NOW);
    }
}

[NodeType("AutoRepeatQuest/Reset")]
[Pin(PIN_IN_RESET, "Reset", PinTypes.Input)]
[Pin(PIN_OT_RESET, "Done", PinTypes.Output, 10)]
public class FlowNode_ResetAutoRepeatQuestData : FlowNode
{
    public const int PIN_IN_RESET = 0, PIN_OT_RESET = 10;

    public bool IsOnlyMeasuringReset;

    public override void OnActivate(int pinID)
    {
        var run = GameManager.Instance.Player.AutoRepeatQuestProgress;
        // Leaves the run, its finds and its times as they are, and ends only the timing of a
        // battle.
        if (IsOnlyMeasuringReset) run.ResetMeasuringFlag();
        else run.Reset();
        ActivateOutputLinks(PIN_OT_RESET);
    }
}
