using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Asks which pieces the player may hear, and which are on his list.</summary>
public partial class ReqJukeBox(Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("gallery/jukebox", response, method);

public partial class ReqJukeBoxPlaylistAdd(string[] bgms, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("gallery/jukebox/add", response, method, ("bgms", bgms));

public partial class ReqJukeBoxPlaylistDel(string[] bgms, Network.ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("gallery/jukebox/delete", response, method, ("bgms", bgms));
