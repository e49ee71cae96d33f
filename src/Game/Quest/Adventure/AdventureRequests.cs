/*
 * Builds the expedition requests: each class fixes a server path and the text of its body, and the
 * shared base stores them with the callback and the compress method. Requests about a single area
 * get their body from About, those without parameters pass null, and the party and time requests
 * fill a RequestParam of their own. The nodes create them with their current compress method and
 * send them.
 */
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>
/// Fills the fields of WebAPI in one place, so a new request needs only its path and its body.
/// </summary>
public abstract class AdventureRequest : WebAPI
{
    protected AdventureRequest(string path, string text, Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = (path, text, response, method);

    /// <summary>
    /// Static, because the subclasses call it for a base constructor argument, before the instance
    /// exists.
    /// </summary>
    protected static string About(string area_iname) => GetRequestString(new AreaParam { area_iname = area_iname });

    /// <summary>
    /// The body for requests that name nothing but an area.
    /// </summary>
    public class AreaParam
    {
        public string area_iname;
    }
}

public partial class ReqAdventure(Network.ResponseCallback response, ESerializeCompressMethod method)
    : AdventureRequest("adventure", GetRequestString(null), response, method);

public partial class ReqAdventureBook(Network.ResponseCallback response, ESerializeCompressMethod method)
    : AdventureRequest("adventure/book", GetRequestString(null), response, method);

public partial class ReqAdventureReq(string area_iname, Network.ResponseCallback response, ESerializeCompressMethod method)
    : AdventureRequest("adventure/req", About(area_iname), response, method);

public partial class ReqAdventureEnd(string area_iname, Network.ResponseCallback response, ESerializeCompressMethod method)
    : AdventureRequest("adventure/end", About(area_iname), response, method);

public partial class ReqAdventureCancel(string area_iname, Network.ResponseCallback response, ESerializeCompressMethod method)
    : AdventureRequest("adventure/cancel", About(area_iname), response, method);

public partial class ReqAdventureHistory(string area_iname, Network.ResponseCallback response, ESerializeCompressMethod method)
    : AdventureRequest("adventure/history", About(area_iname), response, method);

public partial class ReqAdventureParty(string area, List<long>? ids, int power, Network.ResponseCallback response, ESerializeCompressMethod method) : AdventureRequest(
    "adventure/party", GetRequestString(new RequestParam { area_iname = area, units = [.. (ids ?? []).Select(static id => (int)id)], combat_power = power }), response, method)
{
    public class RequestParam
    {
        public string area_iname;
        /// <summary>
        /// Keeps the order of the IDs given, and a null list becomes an empty array: {12, 7} gives
        /// [12, 7], null gives [].
        /// </summary>
        public int[] units;
        public int combat_power;
    }
}

public partial class ReqAdventureTimeReduce(string area, string item, Network.ResponseCallback response, ESerializeCompressMethod method)
    : AdventureRequest("adventure/time/reduce", GetRequestString(new RequestParam { area_iname = area, item_iname = item }), response, method)
{
    // Names the area to shorten and the item that is used for it.
    public class RequestParam
    {
        public string area_iname, item_iname;
    }
}
