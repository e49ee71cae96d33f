using Vrn.Device;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public class ReqLogin : WebAPI
{
    private const string AssetFolder = "iOS"; // what desktops have always sent

    public ReqLogin(Network.ResponseCallback response, ESerializeCompressMethod method)
    {
        (name, callback, serializeCompressMethod) = ("login", response, method);
        body = GetRequestString($"{KeyValueToString("device", EscapeString(DeviceInfo.DeviceModel))},{KeyValueToString("dlc", AssetFolder)}");
    }
}

/// <summary>Signs in again during a run.</summary>
public class ReqReLogin : WebAPI
{
    public ReqReLogin(Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, callback, serializeCompressMethod, body) = ("login/span", response, method, GetRequestString(null));
}

public class ReqLoginPack : WebAPI
{
    public ReqLoginPack(Network.ResponseCallback response, ESerializeCompressMethod method, bool relogin) =>
        (name, callback, serializeCompressMethod, body) = ("login/param", response, method, GetRequestString(KeyValueToString("relogin", relogin)));
}
