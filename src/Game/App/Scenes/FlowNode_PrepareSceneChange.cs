/*
 * Guards a scene change in two steps. OnActivate asks GameManager, and a refusal fires Cancel at
 * once; consent sets mStart, after which Update polls until no important job runs and fires Done.
 */
namespace VIDA;

/// <summary>Asks everybody whether the scene may change, and waits for work that must not break off.</summary>
[NodeType("Scene/PrepareSceneChange", DefaultNodeColor)]
[Pin(PIN_IN_START, "Start", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Done", PinTypes.Output)]
[Pin(PIN_OUT_CANCEL, "Cancel", PinTypes.Output)]
public class FlowNode_PrepareSceneChange : FlowNodePersistent
{
    public const int PIN_IN_START = 100, PIN_OUT_DONE = 0, PIN_OUT_CANCEL = 1;

    private bool mStart;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_START) return;
        if (GameManager.Instance.PrepareSceneChange()) mStart = true;
        else Cancel();
    }

    public void Cancel() => End(PIN_OUT_CANCEL);

    public void Done() => End(PIN_OUT_DONE);

    /// <summary>
    /// Drops the wait without firing a pin.
    /// </summary>
    public void Reset() => mStart = false;

    protected override void Update()
    {
        if (mStart && !GameManager.Instance.IsImportantJobRunning) Done();
    }

    private void End(int pin)
    {
        // Cleared before the pin fires, so a new start made by the linked nodes isn't wiped.
        mStart = false;
        ActivateOutputLinks(pin);
    }
}
