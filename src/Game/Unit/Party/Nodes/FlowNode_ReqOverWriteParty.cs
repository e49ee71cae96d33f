/*
 * Asks the server for party overwrites when a battle is being resumed, and otherwise goes straight
 * on. OnActivate decides and sends, and OnSuccess hands the decks to the player. Pin 101 therefore
 * means "go on", not that something was fetched.
 */
using Vrn.Network.Encoding;

namespace VIDA;

/// <summary>Fetches what units carry in modes that have loadouts of their own.</summary>
[NodeType("System/Party/ReqOverWriteParty", DefaultNodeColor)]
[Pin(1, "取得開始", PinTypes.Input, 1)]
[Pin(101, "取得完了", PinTypes.Output, 101)]
public partial class FlowNode_ReqOverWriteParty : FlowNode_Network
{
    /// <summary>Only then anything is fetched.</summary>
    public ExecConditions mExecConditions;

    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        // With no flag set or no battle id there is nothing to resume, so no request is sent.
        if (!mExecConditions.HasFlag(ExecConditions.ResumeBattle) || GlobalVars.BtlID.Get() == 0)
        {
            ActivateOutputLinks(101);
            return;
        }
        // Must be set before the request is built, since it is passed to the constructor.
        SerializeCompressMethod = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        ExecRequest(new ReqOverWriteParty(ResponseCallback, SerializeCompressMethod));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        var body = ReadBody<ReqOverWriteParty.Response, MP_OverWritePartyResponse>(www, static answer => answer.body);
        if (Network.IsError)
        {
            Failed();
            return;
        }
        Network.RemoveAPI();
        try
        {
            // A null body leaves the player as it was and still finishes through 101.
            if (body != null) GameManager.Instance.Player.Deserialize(body.party_decks);
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            Failed();
            return;
        }
        Finish(101);
    }

    [Flags]
    public enum ExecConditions
    {
        ResumeBattle = 1,
    }
}
