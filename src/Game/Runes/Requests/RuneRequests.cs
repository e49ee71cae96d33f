/*
 * Ties each rune request to its path on the server and passes callback, encoding and parameters to
 * WebAPI. The nodes create these objects in CreateRequest and get the answer through the callback
 * they hand in. Parameters come first in the constructors here but last in WebAPI's, and enlarging
 * the storage has none. The disassembly answer also gets a method that turns its grade from text
 * into an enum.
 */
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public partial class ReqRuneEquip(ReqRuneEquip.RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("unit/rune/set", response, method, rp);

public partial class ReqRuneEquip_OverWrite(ReqRuneEquip_OverWrite.RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("unit/rune/set_deck", response, method, rp);

public partial class ReqRuneEnhance(ReqRuneEnhance.RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("unit/rune/enforce", response, method, rp);

public partial class ReqRuneEvo(ReqRuneEvo.RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("unit/rune/evo", response, method, rp);

public partial class ReqRuneDisassembly(ReqRuneDisassembly.RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("unit/rune/disassemble", response, method, rp)
{
    public partial class Response
    {
        public enum Result { success, great, super }

        /// <summary>
        /// Only the exact lower-case words count: "great" gives great, while "Great", null or a
        /// word not known here gives success. An unexpected grade therefore never throws, but shows
        /// as the plainest one.
        /// </summary>
        public Result GetResult() => result switch { "great" => Result.great, "super" => Result.super, _ => Result.success };
    }
}

public partial class ReqRuneFavorite(ReqRuneFavorite.RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("unit/rune/favorite", response, method, rp);

public partial class ReqRuneResetParamBase(ReqRuneResetParamBase.RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("unit/rune/state/base/param/reset", response, method, rp);

public partial class ReqRuneResetStatusEvo(ReqRuneResetStatusEvo.RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("unit/rune/state/evo/reset", response, method, rp);

public partial class ReqRuneParamEnhEvo(ReqRuneParamEnhEvo.RequestParam rp, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("unit/rune/state/evo/param/enforce", response, method, rp);

public partial class ReqRuneStorageAdd(Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("unit/rune/storage/add", response, method);
