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

public class ReqSendAlterData : WebAPI
{
    public ReqSendAlterData(Network.ResponseCallback response) => (name, callback, body) = ("master/log", response, GetRequestString(null));
}

public class ReqAlterCheck : WebAPI
{
    public ReqAlterCheck(string hash, Network.ResponseCallback response) =>
        (name, callback, body) = ("master/md5", response, GetRequestString(KeyValueToString("md5", hash)));
}
