using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Calls a path with parameters that are written already.</summary>
public class RequestAPI : WebAPI
{
    public RequestAPI(string url, ResponseCallback response, string? param = null) => (name, body, callback) = (url, GetRequestString(param), response);
}

public class ReqSetName(string? username, ResponseCallback response) : WebAPI("setname", response, ("name", username ?? ""));

public class ReqTutUpdate(long flags, ResponseCallback response) : WebAPI("tut/update", response, ("tut", flags));

public class ReqGetTipsAlreadyRead(ResponseCallback response) : WebAPI("tips", response);

public class ReqReadTips(string? tips_iname, string? trophyprog, string? bingoprog, ResponseCallback response)
    : WebAPI("tips/end", response, ("iname", tips_iname ?? ""), Ready(trophyprog), Ready(bingoprog));

public class ReqQRCodeAccess(int campaign_id, string? serial, ResponseCallback response)
    : WebAPI("qr/serial", response, ("campaign_id", campaign_id), ("code", serial ?? ""));

public class ReqDebugDataReset(ResponseCallback response) : WebAPI("debug/reset", response);

/// <summary>Asks which features are closed for now.</summary>
public class ReqBlockFeatureParam(ResponseCallback response) : WebAPI("block/features", response)
{
    [Serializable]
    public class Response
    {
        public string[] block_features;
    }
}

public partial class ReqCombatPowerUpdate(ReqCombatPowerUpdate.Request rp, ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("combat_power/update", response, method, rp)
{
    public static Request.CombatPowers CreateValue(long power, EElement element) => new()
    {
        power = power,
        type = element switch
        {
            EElement.None => "TOTAL",
            EElement.Fire => "FIRE",
            EElement.Water => "WATER",
            EElement.Wind => "WIND",
            EElement.Thunder => "THUNDER",
            EElement.Shine => "LIGHT",
            EElement.Dark => "DARK",
            _ => null!,
        },
    };

    [Serializable]
    public class Request
    {
        public CombatPowers[] combat_powers;
        public string trophyProgs;
        public string bingoProgs;

        [Serializable]
        public class CombatPowers
        {
            public string type;
            public long power;
        }
    }
}
