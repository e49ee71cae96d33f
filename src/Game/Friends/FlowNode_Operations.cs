namespace VIDA;

/// <summary>A request node whose inputs each begin an operation of their own, one at a time.</summary>
public abstract class FlowNode_Operations : RequestNode<object>
{
    private ApiBase? m_Api;

    public sealed override void OnActivate(int pinID)
    {
        if (Enabled)
        {
            Interrupted();
            return;
        }
        if (OperationOf(pinID) is not { } api) return;
        m_Api = api;
        if (api.Known() is { } known) Finish(known ? api.Success : api.Failure);
        else Send(() => api.Request(ResponseCallback), api.Success);
    }

    protected abstract ApiBase? OperationOf(int pinID);

    /// <summary>Somebody asks while an answer is awaited, and gets none.</summary>
    protected virtual void Interrupted() => DebugUtility.LogError("同時に複数の通信が入ると駄目！");

    protected sealed override void Read(WWWResult www)
    {
        if (!m_Api!.Take(www)) Outcome = m_Api.Failure;
    }

    protected sealed override Action On(Network.EErrCode code) => m_Api!.Refused(code) switch
    {
        Refusal.Back => Refuse,
        Refusal.Failure => Leave(m_Api.Failure),
        Refusal.Told => Tell(m_Api.Failure),
        _ => OnFailed,
    };

    protected enum Refusal { Error, Back, Failure, Told }

    protected abstract class ApiBase(int success, int failure)
    {
        public int Success => success;
        public int Failure => failure;

        /// <summary>What a refusal leads to.</summary>
        public virtual Refusal Refused(Network.EErrCode code) => Refusal.Error;

        protected virtual string url => "";
        protected virtual string? req => null;

        /// <summary>How it ends without the server being asked; null to ask.</summary>
        public virtual bool? Known() => IsOffline ? false : null;

        public virtual WebAPI Request(Network.ResponseCallback response) => new RequestAPI(url, response, req);

        /// <summary>Whether the answer was any good.</summary>
        public abstract bool Take(WWWResult www);
    }
}
