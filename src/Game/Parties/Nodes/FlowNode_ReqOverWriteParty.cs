/*
 * Requests the party decks while a battle is to be resumed and gives them to the player. Ask
 * decides whether a request is needed, Take stores the answer, and On sends error codes to
 * OnFailed.
 */
using Vrn.Network.Encoding;

namespace VIDA;

/// <summary>Fetches what units carry in modes that have loadouts of their own.</summary>
[NodeType("System/Party/ReqOverWriteParty", DefaultNodeColor)]
[Pin(PIN_IN_FETCH, "取得開始", PinTypes.Input, 1)]
[Pin(PIN_OUT_FETCHED, "取得完了", PinTypes.Output, 101)]
public partial class FlowNode_ReqOverWriteParty : RequestNode<ReqOverWriteParty.Response>
{
    public const int PIN_IN_FETCH = 1, PIN_OUT_FETCHED = 101;

    /// <summary>Only then anything is fetched.</summary>
    public ExecConditions mExecConditions;

    protected override (int Input, int Output) Way => (PIN_IN_FETCH, PIN_OUT_FETCHED);

    protected override bool NeedsBody => false;

    /// <summary>
    /// Needs both the ResumeBattle flag and a battle id other than 0. Otherwise it skips to the pin
    /// of a finished fetch, so the flow needs no branch of its own.
    /// </summary>
    protected override WebAPI? Ask() => mExecConditions.HasFlag(ExecConditions.ResumeBattle) && GlobalVars.BtlID.Get() != 0
        ? new ReqOverWriteParty(ResponseCallback, EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK)
        : Skip(PIN_OUT_FETCHED);

    protected override void Take(ReqOverWriteParty.Response body) => Player.Deserialize(body.party_decks);

    protected override Action On(Network.EErrCode code) => OnFailed;

    [Flags]
    public enum ExecConditions
    {
        ResumeBattle = 1,
    }
}
