namespace VIDA;

/// <summary>Creates one free-standing object and tells when it is there and when it is gone.</summary>
[NodeType("Common/Create Object", DefaultNodeColor)]
[Pin(PIN_CREATE, "Create", PinTypes.Input)]
[Pin(PIN_DESTROY, "Destroy", PinTypes.Input)]
[Pin(PIN_CREATED, "Created", PinTypes.Output)]
[Pin(PIN_DESTROYED, "Destroyed", PinTypes.Output)]
public class FlowNode_InstantiatePrefab : FlowNode_WatchedLink
{
    public const int PIN_CREATE = 100;
    public const int PIN_DESTROY = 101;
    public const int PIN_CREATED = 200;
    public const int PIN_DESTROYED = 201;

    public string ResourcePath = "";

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_CREATE) OnCreatePinActivate();
        else if (pinID == PIN_DESTROY) Close();
        else base.OnActivate(pinID);
    }

    protected virtual void OnCreatePinActivate()
    {
        if (Instance is not null) return;
        bool loads = !Target;
        if (loads) Target = AssetManager.Load<GameObject>(ResourcePath);
        if (!Target)
        {
            EngineLog.Error($"Failed to load '{ResourcePath}'");
            return;
        }
        CreateInstance();
        ActivateOutputLinks(PIN_CREATED);
        if (loads) Target = null;
    }

    protected override void OnInstanceCreate()
    {
        base.OnInstanceCreate();
        mInstance!.Transform.SetParent(null, keepWorld: false);
        Watch();
    }

    private void Close()
    {
        Unsubscribe();
        if (Instance is null) return;
        Enabled = false;
        DestroyInstance();
        ActivateOutputLinks(PIN_DESTROYED);
    }
}
