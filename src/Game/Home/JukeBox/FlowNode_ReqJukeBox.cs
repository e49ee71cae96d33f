using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Tells the open jukebox what the server knows. It comes before the window is set up.</summary>
[NodeType("JukeBox/Req", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(101, "Success", PinTypes.Output, 101)]
[PackedAnswer<ReqJukeBox.Response>]
public partial class FlowNode_ReqJukeBox : RequestNode<ReqJukeBox.Response>
{
    protected override (int Input, int Output) Way => (1, 101);

    protected override WebAPI Ask() => new ReqJukeBox(ResponseCallback, ESerializeCompressMethod.TYPED_MESSAGE_PACK);

    protected override void Take(ReqJukeBox.Response body)
    {
        Require(JukeBoxWindow.ReflectJukeboxUnlockData(body.bgms));
        JukeBoxWindow.SetJukeboxPlayListData(body.playlists);
    }
}

/// <summary>Puts the piece that plays on the player's list, or takes it off.</summary>
public abstract class FlowNode_ReqJukeBoxMylist<TAnswer> : RequestNode<TAnswer> where TAnswer : class, new()
{
    protected override (int Input, int Output) Way => (1, 101);

    protected abstract WebAPI Request(string[] bgms, ESerializeCompressMethod method);

    protected override WebAPI? Ask() =>
        JukeBoxWindow.GetCurrentJukeBoxData() is { } track ? Request([track.param.Iname], ESerializeCompressMethod.TYPED_MESSAGE_PACK) : Skip(OnFailedPinIndex);

    protected override Action On(Network.EErrCode code) =>
        code is >= Network.EErrCode.Gallery_JukeBox_NotHaveBgm and <= Network.EErrCode.Gallery_JukeBox_AlreadyAddPlayList ? OnFailed : Refuse;
}

[NodeType("JukeBox/Req/PlayListAdd", DefaultNodeColor)]
[Pin(1, "Add Request", PinTypes.Input, 1)]
[Pin(101, "Success", PinTypes.Output, 101)]
public partial class FlowNode_ReqJukeBoxMylistAdd : FlowNode_ReqJukeBoxMylist<ReqJukeBoxPlaylistAdd.Response>
{
    protected override WebAPI Request(string[] bgms, ESerializeCompressMethod method) => new ReqJukeBoxPlaylistAdd(bgms, ResponseCallback, method);

    protected override void Take(ReqJukeBoxPlaylistAdd.Response body) => JukeBoxWindow.SetJukeboxPlayListData(body.playlists);
}

[NodeType("JukeBox/Req/PlayListDel", DefaultNodeColor)]
[Pin(1, "Del Request", PinTypes.Input, 1)]
[Pin(101, "Success", PinTypes.Output, 101)]
public partial class FlowNode_ReqJukeBoxMylistDel : FlowNode_ReqJukeBoxMylist<ReqJukeBoxPlaylistDel.Response>
{
    protected override WebAPI Request(string[] bgms, ESerializeCompressMethod method) => new ReqJukeBoxPlaylistDel(bgms, ResponseCallback, method);

    protected override void Take(ReqJukeBoxPlaylistDel.Response body) => JukeBoxWindow.SetJukeboxPlayListData(body.playlists);
}
