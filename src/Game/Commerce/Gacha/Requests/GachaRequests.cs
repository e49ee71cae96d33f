/*
 * Describes the calls to the server about summoning. Each constructor fills in the address, the
 * body and the callback of WebAPI, and the nodes that create them hand them to ExecRequest. Bodies
 * come either from a RequestParam object or from members joined by hand; the requests that take an
 * encoding method also store it for sending.
 */
using Vrn.Network.Encoding;

namespace VIDA;

public class ReqGacha : WebAPI
{
    public ReqGacha(RequestParam param, Network.ResponseCallback response) => (name, body, callback) = ("gacha", GetRequestString(param), response);

    public class RequestParam
    {
        /// <summary>
        /// 1 asks for the player's options along with the list, 0 for the list alone.
        /// </summary>
        public int is_option;
    }
}

public class ReqGachaExec : WebAPI
{
    /// <summary>
    /// The short form sends the id and nothing else. It is escaped so that a quote in it can't end
    /// the string early.
    /// </summary>
    public ReqGachaExec(string gachaid, Network.ResponseCallback response) =>
        (name, body, callback) = ("gacha/exec", GetRequestString(KeyValueToString("gachaid", EscapeString(gachaid))), response);

    /// <summary>
    /// The id and free are always sent; the others only if they say something. With free 0, num 0,
    /// is_decision 1, cost_type 2 and execute_num 0 the body has gachaid, free, is_decision and
    /// cost_type.
    /// </summary>
    public ReqGachaExec(string iname, Network.ResponseCallback response, int free, int num, int is_decision, int cost_type, int execute_num)
    {
        List<string> members = [KeyValueToString("gachaid", EscapeString(iname)), KeyValueToString("free", free)];
        if (num > 0) members.Add(KeyValueToString("ticketnum", num));
        // Whatever isn't 0 is sent as 1.
        if (is_decision != 0) members.Add(KeyValueToString("is_decision", 1));
        if (cost_type > 0) members.Add(KeyValueToString("cost_type", cost_type));
        if (execute_num > 0) members.Add(KeyValueToString("execute_num", execute_num));
        (name, body, callback) = ("gacha/exec", GetRequestString(string.Join(',', members)), response);
    }
}

public class ReqGachaPending : WebAPI
{
    /// <summary>
    /// Needs no parameters, so the body is built from an empty string.
    /// </summary>
    public ReqGachaPending(Network.ResponseCallback response) => (name, body, callback) = ("gacha/pending", GetRequestString(""), response);
}

public class ReqGachaHistory : WebAPI
{
    public ReqGachaHistory(Network.ResponseCallback response) => (name, body, callback) = ("gacha/history", GetRequestString(""), response);
}

public class ReqGachaRate : WebAPI
{
    public ReqGachaRate(string gachaid, Network.ResponseCallback response) =>
        (name, body, callback) = ("gacha/slot_info", GetRequestString(KeyValueToString("gachaid", EscapeString(gachaid))), response);
}

public partial class ReqGachaPickup : WebAPI
{
    /// <summary>
    /// The method must be the one that the calling node keeps in SerializeCompressMethod, because
    /// the node reads the answer by that.
    /// </summary>
    public ReqGachaPickup(RequestParam param, Network.ResponseCallback response, EncodingTypes.ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = ("gacha/pickup", GetRequestString(param), response, method);

    public class RequestParam
    {
        public string gachaid;
    }
}

public class ReqGachaSetPickup : WebAPI
{
    public ReqGachaSetPickup(RequestParam param, Network.ResponseCallback response, EncodingTypes.ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = ("gacha/pickup/set", GetRequestString(param), response, method);

    public class RequestParam
    {
        public string gachaid;
        /// <summary>
        /// One entry for each pick; FlowNode_ReqGachaSetPickup checks their number before it builds
        /// this.
        /// </summary>
        public PickupData[]? pickups;
    }

    public class PickupData
    {
        public string itype;
        public string iname;
    }
}

public partial class ReqGachaOptionSet : WebAPI
{
    /// <summary>
    /// Takes the encoding method from the node, as ReqGachaPickup does.
    /// </summary>
    public ReqGachaOptionSet(RequestParam param, Network.ResponseCallback response, EncodingTypes.ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = ("gacha/option/set", GetRequestString(param), response, method);

    public class RequestParam
    {
        public Json_GachaOption? options;
    }
}

public class ReqGachaDiscount : WebAPI
{
    public ReqGachaDiscount(RequestParam param, Network.ResponseCallback response) =>
        (name, body, callback) = ("gacha/discount/apply", GetRequestString(param), response);

    public class RequestParam
    {
        public string gachaid;
        public string groupid;
        /// <summary>
        /// Filled from a flow variable, so it can be null, unlike the two ids.
        /// </summary>
        public string? discount_iname;
    }

    /// <summary>
    /// FlowNode_ReqGachaDiscount applies the items first, then the summons as a diff.
    /// </summary>
    public class Response
    {
        public Json_Item[]? items;
        public Json_GachaParam[]? gachas;
    }
}
