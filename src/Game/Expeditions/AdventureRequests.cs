/*
 * Builds the web calls for expeditions: each constructor passes a path, the callback, the
 * serialization method and any parameters on to WebAPI. A lone area name goes as a name and value
 * pair, while calls with several values fill a RequestParam object of their own. The same partial
 * classes also declare the Response records for the answers.
 */
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public partial class ReqAdventure(Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("adventure", response, method);

public partial class ReqAdventureBook(Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("adventure/book", response, method);

public partial class ReqAdventureReq(string area_iname, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("adventure/req", response, method, ("area_iname", area_iname));

public partial class ReqAdventureEnd(string area_iname, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("adventure/end", response, method, ("area_iname", area_iname));

public partial class ReqAdventureCancel(string area_iname, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("adventure/cancel", response, method, ("area_iname", area_iname));

public partial class ReqAdventureHistory(string area_iname, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("adventure/history", response, method, ("area_iname", area_iname));

public partial class ReqAdventureParty(string area, List<long>? ids, int power, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("adventure/party", response, method, new RequestParam { area_iname = area, units = [.. (ids ?? []).Select(static id => (int)id)], combat_power = power })
{
    // Filled by the constructor above. A null id list becomes an empty array, so units is never
    // left null there, and each long id is cast to int, the type that this record sends.
    public class RequestParam
    {
        public string area_iname;
        public int[] units;
        public int combat_power;
    }
}

public partial class ReqAdventureTimeReduce(string area, string item, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("adventure/time/reduce", response, method, new RequestParam { area_iname = area, item_iname = item })
{
    // Pairs the area with the item to spend on it, under the same area_iname key that the
    // single-value calls use.
    public class RequestParam
    {
        public string area_iname, item_iname;
    }
}
