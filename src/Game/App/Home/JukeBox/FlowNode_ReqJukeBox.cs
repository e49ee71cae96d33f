/*
 * Fetches the jukebox's data and changes the player's list, passing each answer to JukeBoxWindow.
 * Each node sends its request in OnActivate and gets the answer in OnSuccess, which ends in a
 * retry, a failure or pin 101. Adding and deleting share all of this in FlowNode_ReqJukeBoxMylist;
 * the two subclasses only supply the request and the way to read its answer.
 */
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Tells the open jukebox what the server knows. It comes before the window is set up.</summary>
[NodeType("JukeBox/Req", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(101, "Success", PinTypes.Output, 101)]
[PackedAnswer<ReqJukeBox.Response>]
public partial class FlowNode_ReqJukeBox : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        // Set before the request is made, which takes it as an argument.
        SerializeCompressMethod = ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        ExecRequest(new ReqJukeBox(ResponseCallback, SerializeCompressMethod));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        var answer = ReadBody<ReqJukeBox.Response>(www);
        if (Network.IsError)
        {
            OnRetry();
            return;
        }
        // The unlock data goes first: if the window refuses it, the playlists are left untouched
        // and the node fails.
        if (answer is null || !JukeBoxWindow.ReflectJukeboxUnlockData(answer.bgms))
        {
            // A missing answer fails without this message, which is only for data that was
            // refused.
            if (answer is not null) DebugUtility.LogError("ReqJukeBox: illegal UnlockData!");
            OnFailed();
            return;
        }
        JukeBoxWindow.SetJukeboxPlayListData(answer.playlists);
        Network.RemoveAPI();
        Finish(101);
    }
}

/// <summary>Puts the piece that plays on the player's list, or takes it off.</summary>
public abstract class FlowNode_ReqJukeBoxMylist : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        // With no current piece there is nothing to send, so the node fails without asking the
        // server.
        if (JukeBoxWindow.GetCurrentJukeBoxData() is not { } track)
        {
            OnFailed();
            return;
        }
        SerializeCompressMethod = ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        // The server takes a list of pieces; this one always holds a single Iname.
        ExecRequest(Request([track.param.Iname]));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        var playLists = Read(www);
        if (Network.IsError)
        {
            // The jukebox's own errors, from NotHaveBgm to AlreadyAddPlayList with both ends
            // included, fail at once. Any other error goes to OnRetry.
            if (Network.ErrCode is >= Network.EErrCode.Gallery_JukeBox_NotHaveBgm and <= Network.EErrCode.Gallery_JukeBox_AlreadyAddPlayList) OnFailed();
            else OnRetry();
            return;
        }
        JukeBoxWindow.SetJukeboxPlayListData(playLists);
        Network.RemoveAPI();
        Finish(101);
    }

    /// <summary>
    /// Called after SerializeCompressMethod is set, since the subclasses pass that on to their
    /// requests.
    /// </summary>
    protected abstract WebAPI Request(string[] bgms);

    /// <summary>
    /// Gives null when the answer or its body is missing.
    /// </summary>
    protected abstract JukeBoxWindow.ResPlayList[]? Read(WWWResult www);
}

[NodeType("JukeBox/Req/PlayListAdd", DefaultNodeColor)]
[Pin(1, "Add Request", PinTypes.Input, 1)]
[Pin(101, "Success", PinTypes.Output, 101)]
public partial class FlowNode_ReqJukeBoxMylistAdd : FlowNode_ReqJukeBoxMylist
{
    protected override WebAPI Request(string[] bgms) => new ReqJukeBoxPlaylistAdd(bgms, ResponseCallback, SerializeCompressMethod);

    protected override JukeBoxWindow.ResPlayList[]? Read(WWWResult www) =>
        ReadBody<ReqJukeBoxPlaylistAdd.Response, MP_Add_Response>(www, static packed => packed.body)?.playlists;
}

[NodeType("JukeBox/Req/PlayListDel", DefaultNodeColor)]
[Pin(1, "Del Request", PinTypes.Input, 1)]
[Pin(101, "Success", PinTypes.Output, 101)]
public partial class FlowNode_ReqJukeBoxMylistDel : FlowNode_ReqJukeBoxMylist
{
    protected override WebAPI Request(string[] bgms) => new ReqJukeBoxPlaylistDel(bgms, ResponseCallback, SerializeCompressMethod);

    protected override JukeBoxWindow.ResPlayList[]? Read(WWWResult www) =>
        ReadBody<ReqJukeBoxPlaylistDel.Response, MP_Del_Response>(www, static packed => packed.body)?.playlists;
}
