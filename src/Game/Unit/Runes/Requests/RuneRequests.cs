/*
 * Describes the server calls about runes. Each constructor fills the WebAPI fields with an
 * endpoint, the parameters as a string, the callback and the compression method, and sends nothing
 * itself. For the growth nodes, CreateRequest builds such an object and the base node's Ask
 * returns it. The method argument comes from the node, which sets it before it creates the
 * request.
 */
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public partial class ReqRuneEquip : WebAPI
{
    /// <summary>
    /// GetRequestString runs here, so unit_id and rune_ids must be filled in before the constructor
    /// is called.
    /// </summary>
    public ReqRuneEquip(RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = ("unit/rune/set", GetRequestString(rp), response, method);
}

public partial class ReqRuneEquip_OverWrite : WebAPI
{
    /// <summary>
    /// A separate type with its own endpoint, so setting runes in a deck does not go to the call
    /// that sets them on the unit.
    /// </summary>
    public ReqRuneEquip_OverWrite(RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = ("unit/rune/set_deck", GetRequestString(rp), response, method);
}

public partial class ReqRuneEnhance : WebAPI
{
    /// <summary>
    /// The endpoint says "enforce" where the class says Enhance; both mean the same action.
    /// </summary>
    public ReqRuneEnhance(RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = ("unit/rune/enforce", GetRequestString(rp), response, method);
}

public partial class ReqRuneEvo : WebAPI
{
    public ReqRuneEvo(RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = ("unit/rune/evo", GetRequestString(rp), response, method);
}

public partial class ReqRuneDisassembly : WebAPI
{
    public ReqRuneDisassembly(RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = ("unit/rune/disassemble", GetRequestString(rp), response, method);

    public partial class Response
    {
        public enum Result { success, great, super }

        /// <summary>
        /// The match is exact and minds the case: "great" gives great and "super" gives super,
        /// while null or any other text counts as success.
        /// </summary>
        public Result GetResult() => result switch { "great" => Result.great, "super" => Result.super, _ => Result.success };
    }
}

public partial class ReqRuneFavorite : WebAPI
{
    /// <summary>
    /// The flag inside the parameters is an int, not a bool.
    /// </summary>
    public ReqRuneFavorite(RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = ("unit/rune/favorite", GetRequestString(rp), response, method);
}

public partial class ReqRuneResetParamBase : WebAPI
{
    /// <summary>
    /// Works on the rune's base state, so unlike the two evo calls below it takes no evo slot.
    /// </summary>
    public ReqRuneResetParamBase(RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = ("unit/rune/state/base/param/reset", GetRequestString(rp), response, method);
}

public partial class ReqRuneResetStatusEvo : WebAPI
{
    /// <summary>
    /// Resets the evo state in one slot; the next call keeps that state and strengthens its value.
    /// </summary>
    public ReqRuneResetStatusEvo(RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = ("unit/rune/state/evo/reset", GetRequestString(rp), response, method);
}

public partial class ReqRuneParamEnhEvo : WebAPI
{
    public ReqRuneParamEnhEvo(RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = ("unit/rune/state/evo/param/enforce", GetRequestString(rp), response, method);
}

public partial class ReqRuneStorageAdd : WebAPI
{
    /// <summary>
    /// There are no parameters to send. The cast gives the null a type, so that the compiler can
    /// settle on a GetRequestString to call.
    /// </summary>
    public ReqRuneStorageAdd(Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = ("unit/rune/storage/add", GetRequestString((string?)null), response, method);
}
