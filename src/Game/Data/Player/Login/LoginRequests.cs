/*
 * Describes three sign-in calls by handing path, callback, encoding and extra fields to WebAPI.
 * The first adds the device model and asset folder, the pack request adds whether this is a
 * relogin, and ReqReLogin adds nothing.
 */
using Vrn.Device;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public class ReqLogin(Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("login", response, method, ("device", DeviceInfo.DeviceModel), ("dlc", AssetFolder))
{
    private const string AssetFolder = "iOS"; // what desktops have always sent
}

/// <summary>Signs in again during a run.</summary>
public class ReqReLogin(Network.ResponseCallback response, ESerializeCompressMethod method) : WebAPI("login/span", response, method);

public class ReqLoginPack(Network.ResponseCallback response, ESerializeCompressMethod method, bool relogin)
    : WebAPI("login/param", response, method, ("relogin", relogin));
