using Vrn.Network.Encoding;
using static VIDA.Network;

namespace VIDA;

/// <summary>A request about runes. A window gives it its target and sends it; a graph may do the latter by its pins.</summary>
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_REFUSED, "Refused", PinTypes.Output)]
public abstract class RuneRequestNode : FlowNode_Network
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101, PIN_OUT_REFUSED = 102;

    private Action? mOnSuccess, mOnRefused;

    protected static GameManager Hub => GameManager.Instance;

    /// <summary>The errors that the player is told of, and after which the game goes on.</summary>
    protected virtual EErrCode[] Refusals => [];

    public void Send(Action onSuccess, Action? onRefused = null)
    {
        (mOnSuccess, mOnRefused) = (onSuccess, onRefused);
        OnActivate(PIN_IN_REQUEST);
    }

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST) return;
        SerializeCompressMethod = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        if (CreateRequest() is not { } request)
        {
            End(PIN_OUT_SUCCESS, mOnSuccess);
            return;
        }
        Enabled = true;
        ExecRequest(request);
    }

    public override void OnSuccess(WWWResult www)
    {
        if (TryApply(www))
        {
            RemoveAPI();
            GrowthAnswer.RefreshPurse();
            End(PIN_OUT_SUCCESS, mOnSuccess);
        }
        else if (!IsError || ErrCode == EErrCode.Rune_NotHaveRune) OnFailed();
        else if (!Refusals.Contains(ErrCode)) OnRetry();
        else
        {
            UIUtility.SystemMessage(ErrMsg ?? "", null, systemModal: true);
            GrowthAnswer.Swallow(ErrCode);
            End(PIN_OUT_REFUSED, mOnRefused);
        }
    }

    /// <summary>None if all is done without the server.</summary>
    protected abstract WebAPI? CreateRequest();

    /// <returns>Whether there was a body to apply.</returns>
    protected abstract bool Apply(WWWResult www);

    protected static bool Take<T>(T? body, Action<T> apply) where T : class
    {
        if (body is not null) apply(body);
        return body is not null;
    }

    protected static void Merge(Json_RuneData[]? runes, Json_Item[]? items, Json_PlayerData? player)
    {
        Hub.Player.Deserialize(runes, is_data_override: false);
        if (items != null) Hub.Deserialize(items);
        if (player != null) Hub.Deserialize(player);
    }

    private bool TryApply(WWWResult www)
    {
        try
        {
            return Apply(www);
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            return false;
        }
    }

    private void End(int pin, Action? then)
    {
        (mOnSuccess, mOnRefused) = (null, null);
        Finish(pin);
        then?.Invoke();
    }
}
