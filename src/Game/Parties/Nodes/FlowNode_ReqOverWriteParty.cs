using Vrn.Network.Encoding;

namespace VIDA;

/// <summary>Fetches what units carry in modes that have loadouts of their own.</summary>
[NodeType("System/Party/ReqOverWriteParty", DefaultNodeColor)]
[Pin(1, "取得開始", PinTypes.Input, 1)]
[Pin(101, "取得完了", PinTypes.Output, 101)]
public partial class FlowNode_ReqOverWriteParty : RequestNode<ReqOverWriteParty.Response>
{
    /// <summary>Only then anything is fetched.</summary>
    public ExecConditions mExecConditions;

    protected override (int Input, int Output) Way => (1, 101);

    protected override bool NeedsBody => false;

    protected override WebAPI? Ask() => mExecConditions.HasFlag(ExecConditions.ResumeBattle) && GlobalVars.BtlID.Get() != 0
        ? new ReqOverWriteParty(ResponseCallback, EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK)
        : Skip(101);

    protected override void Take(ReqOverWriteParty.Response body) => Player.Deserialize(body.party_decks);

    protected override Action On(Network.EErrCode code) => OnFailed;

    [Flags]
    public enum ExecConditions
    {
        ResumeBattle = 1,
    }
}
