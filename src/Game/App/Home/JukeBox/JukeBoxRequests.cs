/*
 * Builds the jukebox's three requests. The one for the whole state has only a path, while adding
 * and deleting share a base class that packs the pieces into the body and differ in nothing but
 * their path.
 */
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Asks which pieces the player may hear, and which are on his list.</summary>
public partial class ReqJukeBox(Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("gallery/jukebox", response, method);

public abstract class ReqJukeBoxPlaylist : WebAPI
{
    /// <summary>
    /// Sets the fields of WebAPI directly, since this request has a body to fill as well.
    /// </summary>
    protected ReqJukeBoxPlaylist(string path, string[] bgms, Network.ResponseCallback response, ESerializeCompressMethod method) =>
        (name, body, callback, serializeCompressMethod) = (path, GetRequestString(new RequestParam { bgms = bgms }), response, method);

    public class RequestParam
    {
        public string[] bgms;
    }
}

public partial class ReqJukeBoxPlaylistAdd(string[] bgms, Network.ResponseCallback response, ESerializeCompressMethod method)
    : ReqJukeBoxPlaylist("gallery/jukebox/add", bgms, response, method);

public partial class ReqJukeBoxPlaylistDel(string[] bgms, Network.ResponseCallback response, ESerializeCompressMethod method)
    : ReqJukeBoxPlaylist("gallery/jukebox/delete", bgms, response, method);
