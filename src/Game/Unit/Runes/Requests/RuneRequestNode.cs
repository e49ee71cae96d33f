using Vrn.Network.Encoding;
using static VIDA.Network;

namespace VIDA;

/// <summary>A request about runes. A window gives it its target and sends it; a graph may do the latter by its pins.</summary>
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_REFUSED, "Refused", PinTypes.Output)]
public abstract class RuneRequestNode : RequestNode<object>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101, PIN_OUT_REFUSED = 102;

    private Action? mOnSuccess, mOnRefused;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    /// <summary>The errors that the player is told of, and after which the game goes on.</summary>
    protected virtual EErrCode[] Refusals => [];

    public void Send(Action onSuccess, Action? onRefused = null)
    {
        (mOnSuccess, mOnRefused) = (onSuccess, onRefused);
        OnActivate(PIN_IN_REQUEST);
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

    protected override WebAPI? Ask()
    {
        SerializeCompressMethod = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        if (CreateRequest() is { } request) return request;
        Done(PIN_OUT_SUCCESS);
        return null;
    }

    protected override void Read(WWWResult www)
    {
        Require(Apply(www));
        GrowthAnswer.RefreshPurse();
    }

    protected override Action On(EErrCode code) => code == EErrCode.Rune_NotHaveRune ? OnFailed : !Refusals.Contains(code) ? OnRetry : () =>
    {
        UIUtility.SystemMessage(ErrorText, null, systemModal: true);
        var then = mOnRefused;
        Leave(PIN_OUT_REFUSED)();
        then?.Invoke();
    };

    // A graph may lead straight back here.
    protected override void Done(int pin)
    {
        var then = mOnSuccess;
        (mOnSuccess, mOnRefused) = (null, null);
        base.Done(pin);
        then?.Invoke();
    }
}
