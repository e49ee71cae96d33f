namespace VIDA;

/// <summary>A request node that applies the body of its answer and then fires the pin that it sent the request for.</summary>
public abstract class FlowNode_JsonRequest<TBody> : FlowNode_Network where TBody : class
{
    private int mOutPutPinId;

    public override void OnSuccess(WWWResult www)
    {
        if (Read(www) is not { } body)
        {
            OnRefused();
            return;
        }
        Network.RemoveAPI();
        try
        {
            Apply(body, www);
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            OnFailed();
            return;
        }
        Done(mOutPutPinId);
    }

    protected void Send(WebAPI request, int donePin)
    {
        (mOutPutPinId, Enabled) = (donePin, true);
        ExecRequest(request);
    }

    protected abstract void Apply(TBody body, WWWResult www);

    protected virtual TBody? Read(WWWResult www) => ReadBody<TBody>(www);

    protected virtual void OnRefused() => OnRetry();

    protected virtual void Done(int pin) => Finish(pin);
}
