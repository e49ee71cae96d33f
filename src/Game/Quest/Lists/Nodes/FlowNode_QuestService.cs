using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>A request around quests, of which one is under way at a time. What the server refuses is told, and the player stays where he was.</summary>
public abstract class FlowNode_QuestService : FlowNode_Network
{
    protected static GameManager Hub => GameManager.Instance;
    protected static PlayerData Player => Hub.Player;

    protected void Send(WebAPI request, ESerializeCompressMethod method = default)
    {
        if (Enabled) return;
        request.serializeCompressMethod = serializeCompressMethod = method;
        Enabled = true;
        ExecRequest(request);
    }

    protected void SendPacked(WebAPI request) => Send(request, ESerializeCompressMethod.TYPED_MESSAGE_PACK);

    /// <summary>Applies an answer and goes on by a pin.</summary>
    protected void Take<T>(T? body, int pin, Action<T> apply) where T : class
    {
        if (Network.IsError)
        {
            OnRefused(Network.ErrCode);
            return;
        }
        try
        {
            apply(body ?? throw new InvalidJSONException());
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            OnFailed();
            return;
        }
        Network.RemoveAPI();
        Finish(pin);
    }

    /// <summary>Goes on after an answer that says nothing but yes.</summary>
    protected void Take(int pin, Action apply) => Take(this, pin, _ => apply());

    protected virtual void OnRefused(Network.EErrCode code) => OnBack();

    /// <summary>Leaves a refusal to the graph.</summary>
    protected void Forget(int pin)
    {
        Network.RemoveAPI();
        Network.ResetError();
        Finish(pin);
    }
}
