/*
 * Describes the server calls for summons, one class for each path. All but ReqGacha hand their
 * path and named values to the WebAPI constructor; ReqGacha sets the fields itself and serialises
 * a RequestParam. The classes with a response parameter report back through it, and
 * FlowNode_ExecGacha2, FlowNode_ReqGachaList and FlowNode_ReqGachaPending pass theirs.
 */
namespace VIDA;

public class ReqGacha : WebAPI
{
    public ReqGacha(RequestParam param, Network.ResponseCallback response) => (name, body, callback) = ("gacha", GetRequestString(param), response);

    public class RequestParam
    {
        /// <summary>
        /// 1 or 0; FlowNode_ReqGachaList takes it from IsSetGachaOption.
        /// </summary>
        public int is_option;
    }
}

public class ReqLittleKiln() : WebAPI("gacha/little");

public class ReqGachaExec : WebAPI
{
    public ReqGachaExec(string gachaid, Network.ResponseCallback response) : base("gacha/exec", response, ("gachaid", gachaid))
    {
    }

    /// <summary>
    /// Serves draws and decisions alike. free is passed on as given, while is_decision becomes 1 or
    /// null. Keeping a pending summon that is known by name only comes with free 0, num 0 and
    /// is_decision 1.
    /// </summary>
    public ReqGachaExec(string iname, Network.ResponseCallback response, int free, int num, int is_decision, int cost_type, int execute_num)
        : base("gacha/exec", response, ("gachaid", iname), ("free", free), ("ticketnum", IfAny(num)), ("is_decision", is_decision != 0 ? 1 : null),
            ("cost_type", IfAny(cost_type)), ("execute_num", IfAny(execute_num)))
    {
    }
}

public class ReqGachaPending(Network.ResponseCallback response) : WebAPI("gacha/pending", response);

public class ReqGachaHistory() : WebAPI("gacha/history");

public class ReqGachaRate(string gachaid) : WebAPI("gacha/slot_info", ("gachaid", gachaid));

public partial class ReqGachaPickup(string gachaid) : WebAPI("gacha/pickup", ("gachaid", gachaid));

public class ReqGachaSetPickup(ReqGachaSetPickup.RequestParam param) : WebAPI("gacha/pickup/set", ("gachaid", param.gachaid), ("pickups", param.pickups))
{
    public class RequestParam
    {
        public string gachaid;
        public PickupData[]? pickups;
    }

    public class PickupData
    {
        public string itype;
        public string iname;
    }
}

public partial class ReqGachaOptionSet(Json_GachaOption options) : WebAPI("gacha/option/set", ("options", options))
{
    public class RequestParam
    {
        public Json_GachaOption? options;
    }
}

/// <summary>
/// discount_iname may be null, unlike the other two.
/// </summary>
public class ReqGachaDiscount(string gachaid, string groupid, string? discount_iname)
    : WebAPI("gacha/discount/apply", ("gachaid", gachaid), ("groupid", groupid), ("discount_iname", discount_iname))
{
    public class Response
    {
        public Json_Item[]? items;
        public Json_GachaParam[]? gachas;
    }
}
