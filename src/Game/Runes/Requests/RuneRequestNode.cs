using Vrn.Network.Encoding;
using static VIDA.Network;

namespace VIDA;

/// <summary>A request about runes. A window says what it is about, and its graph sends it.</summary>
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
public abstract class RuneRequestNode : RequestNode<object>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    /// <summary>The errors that the player is told of, and after which the graph goes on by an output of their own.</summary>
    protected virtual (EErrCode Code, int Pin)[] Refusals => [];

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
        return CreateRequest() ?? Skip(PIN_OUT_SUCCESS);
    }

    protected override void Read(WWWResult www)
    {
        Require(Apply(www));
        GrowthAnswer.RefreshPurse();
    }

    protected override Action On(EErrCode code) =>
        code == EErrCode.Rune_NotHaveRune ? OnFailed : Array.Find(Refusals, refusal => refusal.Code == code) is { Pin: > 0 } known ? Tell(known.Pin) : Refuse;
}
