/*
 * Requests whose path is given by the caller, not fixed in the class. Their constructors only fill
 * in the fields inherited from WebAPI; sending is left to whoever receives the object.
 */
using Vrn.Network.Encoding;

namespace VIDA;

/// <summary>Calls a path without parameters.</summary>
public class ReqGeneric : WebAPI
{
    public ReqGeneric(string api, Network.ResponseCallback response) => (name, body, callback) = (api, GetRequestString(""), response);
}

/// <summary>Calls a path that a graph names.</summary>
public partial class ReqCustomApi : WebAPI
{
    /// <summary>
    /// The private constructor runs first, so serializeCompressMethod is set before
    /// GetRequestString builds the text. The parameter hides the field, hence "this.body".
    /// </summary>
    public ReqCustomApi(string api, string body, Network.ResponseCallback response, EncodingTypes.ESerializeCompressMethod method)
        : this(api, response, method) => this.body = GetRequestString(body);

    /// <summary>
    /// Wraps the values in an object, so they travel under the name req_values.
    /// </summary>
    public ReqCustomApi(string api, string[] values, Network.ResponseCallback response, EncodingTypes.ESerializeCompressMethod method)
        : this(api, response, method) => body = GetRequestString(new RequestParam { req_values = values });

    private ReqCustomApi(string api, Network.ResponseCallback response, EncodingTypes.ESerializeCompressMethod method) =>
        (name, callback, serializeCompressMethod) = (api, response, method);

    [Serializable]
    public class RequestParam
    {
        public string[] req_values;
    }
}
