/*
 * Turns a server answer into its body, choosing the decoding by the method that the node kept when
 * it sent the request. An error goes to the node's OnFailed and gives null, so callers just stop
 * on null.
 */
using Jx;
using Vrn.Network.Encoding;

namespace VIDA;

/// <summary>Reads the answers that carry master data, which come as text or packed.</summary>
internal static class MasterAnswer
{
    /// <summary>None after an error, which is dealt with then.</summary>
    public static TBody? Read<TPacked, TBody>(FlowNode_Network node, WWWResult www, Func<TPacked, TBody> body) where TPacked : WebAPI.JSON_BaseResponse where TBody : class
    {
        if (node.SerializeCompressMethod == EncodingTypes.ESerializeCompressMethod.JSON)
        {
            if (Failed()) return null;
            var json = JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<TBody>>(www.text ?? "");
            DebugUtility.Assert(json != null, "jsonRes == null");
            return json.body;
        }
        var packed = SerializerCompressorHelper.Decode<TPacked?>(
            www.rawResult!, true, EncodingTypes.GetCompressModeFromSerializeCompressMethod(node.SerializeCompressMethod));
        DebugUtility.Assert(packed != null, "mpRes == null");
        // A packed answer carries its own status, which must reach Network before Failed looks
        // there; text is checked before it is parsed.
        if (packed.stat != 0) Network.SetServerMetaDataAsError((Network.EErrCode)packed.stat, packed.stat_msg);
        return Failed() ? null : body(packed);

        // Reports the error to the node as a side effect, so each path calls it once.
        bool Failed()
        {
            if (Network.IsError) node.OnFailed();
            return Network.IsError;
        }
    }
}
