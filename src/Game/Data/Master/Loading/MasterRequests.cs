/*
 * Describes the requests for master data and its check: each gives WebAPI a path and a callback,
 * the two document requests add the packing method they expect, and ReqAlterCheck sends its hash
 * under the key md5.
 */
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public class ReqMasterParam : WebAPI
{
    public ReqMasterParam(Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, callback, serializeCompressMethod) = ("mst/10/master", response, method);
}

public class ReqQuestParam : WebAPI
{
    public ReqQuestParam(Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, callback, serializeCompressMethod) = ("mst/10/quest", response, method);
}

public class ReqSendAlterData(Network.ResponseCallback response) : WebAPI("master/log", response);

public class ReqAlterCheck(string hash, Network.ResponseCallback response) : WebAPI("master/md5", response, ("md5", hash));
