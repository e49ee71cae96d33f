/*
 * Describes the requests about repeating quests: each constructor sets the server path, the body
 * and the callback, and sends nothing itself. The flow nodes create these objects and pass them to
 * Send or SendPacked. Bodies are built either from a parameter object or from single keys and
 * values.
 */
namespace VIDA;

public partial class ReqAutoRepeatQuestStart : WebAPI
{
    public ReqAutoRepeatQuestStart(RequestParam param, Network.ResponseCallback response) =>
        (name, body, callback) = ("btl/auto_repeat/req", GetRequestString(param), response);

    public class RequestParam
    {
        public string quest_iname;
        /// <summary>
        /// The three flags are numbers here, filled with 1 for yes and 0 for no by the start node.
        /// </summary>
        public int lap_num, is_full_box, is_use_drip, is_push;
        public Location? location;
    }

    public class Location
    {
        public float lat, lng;
    }
}

public class ReqAutoRepeatQuestSet : WebAPI
{
    /// <summary>
    /// Joins three pairs with commas by hand, so a further option needs its own comma.
    /// </summary>
    public ReqAutoRepeatQuestSet(bool isFullBox, bool isDrip, bool isPush, Network.ResponseCallback response) =>
        (name, callback, body) = ("btl/auto_repeat/option/set", response,
            GetRequestString($"{KeyValueToString("is_full_box", isFullBox)},{KeyValueToString("is_use_drip", isDrip)},{KeyValueToString("is_push", isPush)}"));
}

public partial class ReqAutoRepeatQuestProgress : WebAPI
{
    /// <summary>
    /// Takes the last lap the client knows, so that the server can tell what is new.
    /// </summary>
    public ReqAutoRepeatQuestProgress(int lap, Network.ResponseCallback response) =>
        (name, body, callback) = ("btl/auto_repeat/progress", GetRequestString(KeyValueToString("current_lap_num", lap)), response);
}

public partial class ReqAutoRepeatQuestEnd : WebAPI
{
    public ReqAutoRepeatQuestEnd(Network.ResponseCallback response) =>
        (name, body, callback) = ("btl/auto_repeat/end", GetRequestString(KeyValueToString("start_index", 0)), response);
}

public partial class ReqAutoRepeatQuestSetApItemPriority : WebAPI
{
    public ReqAutoRepeatQuestSetApItemPriority(string[] food, Network.ResponseCallback response) =>
        (name, body, callback) = ("btl/auto_repeat/drip/set", GetRequestString(new RequestParam { drip_priority = food }), response);

    public class RequestParam
    {
        /// <summary>
        /// The place in the array carries the priority, so it mustn't be sorted on the way.
        /// </summary>
        public string[] drip_priority;
    }
}

public partial class ReqAutoRepeatQuestBox : WebAPI
{
    public ReqAutoRepeatQuestBox(Network.ResponseCallback response) => (name, body, callback) = ("btl/auto_repeat/box", GetRequestString(""), response);
}

public partial class ReqAutoRepeatQuestBoxAdd : WebAPI
{
    public ReqAutoRepeatQuestBoxAdd(Network.ResponseCallback response) => (name, body, callback) = ("btl/auto_repeat/box/add", GetRequestString(""), response);
}
