namespace VIDA;

/// <summary>A link that notices when others destroy its copy.</summary>
public abstract class FlowNode_WatchedLink : FlowNode_ExternalLink
{
    private const int DestroyPin = 101;

    private DestroyEventListener? mListener;

    protected void Watch()
    {
        mListener = mInstance!.RequireComponent<DestroyEventListener>();
        mListener.Listeners += OnInstanceDestroyTrigger;
    }

    protected void Unsubscribe()
    {
        if (mListener) mListener!.Listeners -= OnInstanceDestroyTrigger;
        mListener = null;
    }

    protected override void OnInstanceDestroy()
    {
        Unsubscribe();
        base.OnInstanceDestroy();
    }

    protected override void OnDestroy()
    {
        if (NoAutoDestruct) Unsubscribe();
        base.OnDestroy();
    }

    protected override void OnAppQuit() => mInstance = null;

    private void OnInstanceDestroyTrigger(GameObject o)
    {
        if (Instance is not null) Activate(DestroyPin);
    }
}
