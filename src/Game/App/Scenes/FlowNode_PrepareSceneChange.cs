namespace VIDA;

/// <summary>Asks everybody whether the scene may change, and waits for work that must not break off.</summary>
[NodeType("Scene/PrepareSceneChange", DefaultNodeColor)]
[Pin(100, "Start", PinTypes.Input)]
[Pin(0, "Done", PinTypes.Output)]
[Pin(1, "Cancel", PinTypes.Output)]
public class FlowNode_PrepareSceneChange : FlowNodePersistent
{
    private bool mStart;

    public override void OnActivate(int pinID)
    {
        if (pinID != 100) return;
        if (GameManager.Instance.PrepareSceneChange()) mStart = true;
        else Cancel();
    }

    public void Cancel() => End(1);

    public void Done() => End(0);

    public void Reset() => mStart = false;

    protected override void Update()
    {
        if (mStart && !GameManager.Instance.IsImportantJobRunning) Done();
    }

    private void End(int pin)
    {
        mStart = false;
        ActivateOutputLinks(pin);
    }
}
