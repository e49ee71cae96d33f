namespace VIDA;

/// <summary>A request node whose inputs each begin an operation of their own, one at a time.</summary>
public abstract class FlowNode_Operations : FlowNode_SocialRequest
{
    private ApiBase? m_Api;

    public sealed override void OnActivate(int pinID)
    {
        if (m_Api is not null) DebugUtility.LogError("同時に複数の通信が入ると駄目！");
        else OperationOf(pinID)?.Start(this);
    }

    public sealed override void OnSuccess(WWWResult www)
    {
        // Free before any output fires, so that the graph may lead straight back here.
        (var api, m_Api) = (m_Api, null);
        api?.Complete(www);
    }

    protected abstract ApiBase? OperationOf(int pinID);

    protected abstract class ApiBase(int success, int failure)
    {
        protected FlowNode_Operations m_Node = null!;

        protected virtual string url => "";
        protected virtual string? req => null;

        public void Start(FlowNode_Operations node)
        {
            m_Node = node;
            if (Outcome() is { } known) node.Finish(known ? success : failure);
            else
            {
                node.m_Api = this;
                node.Send(Request(node.ResponseCallback));
            }
        }

        public void Complete(WWWResult www)
        {
            if (Network.IsError)
            {
                OnError();
                return;
            }
            bool taken;
            try
            {
                taken = Take(www);
            }
            finally
            {
                Network.RemoveAPI();
            }
            m_Node.Finish(taken ? success : failure);
        }

        /// <summary>How it ends without the server being asked; null to ask.</summary>
        protected virtual bool? Outcome() => IsOffline ? false : null;

        protected virtual WebAPI Request(Network.ResponseCallback response) => new RequestAPI(url, response, req);

        protected abstract bool Take(WWWResult www);

        protected virtual void OnError() => m_Node.OnFailed();

        protected void Failed()
        {
            m_Node.Drop();
            m_Node.Finish(failure);
        }
    }
}
