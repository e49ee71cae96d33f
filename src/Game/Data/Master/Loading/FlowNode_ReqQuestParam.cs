/*
 * Fetches the quest document and hands it to GameManager, or passes straight on to Success without
 * loading anything where files are in use. OnActivate chooses; the answer arrives in OnSuccess,
 * which reads it through MasterAnswer.
 */
using Vrn.Network.Encoding;

namespace VIDA;

/// <summary>Asks the server for the quest document where settings say so.</summary>
[NodeType("System/Master/ReqQuestParam")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output, 2)]
public partial class FlowNode_ReqQuestParam : FlowNode_Network
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_FAILED = 2;

    /// <summary>
    /// Local data counts as files too, but the server setting overrules both unless the game is
    /// offline.
    /// </summary>
    private static bool HasFiles => Network.Mode == Network.EConnectMode.Offline ||
        ((GameUtility.Config_UseAssetBundles || GameUtility.Config_UseLocalData) && !GameUtility.Config_UseServerData);

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST) return;
        if (HasFiles)
        {
            Success();
            return;
        }
        // The node keeps the method as well, since MasterAnswer.Read chooses the decoding by it.
        SerializeCompressMethod = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK_LZ4;
        ExecRequest(new ReqQuestParam(ResponseCallback, SerializeCompressMethod));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        if (MasterAnswer.Read(this, www, static (MP_QuestParam answer) => answer.body) is not { } quests) return;
        Network.RemoveAPI();
        // An exception from Deserialize is logged and becomes the failed pin, so the flow still
        // goes on.
        try
        {
            GameManager.Instance.Deserialize(quests);
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            Failure();
            return;
        }
        Success();
    }

    public void Success() => Finish(PIN_OUT_SUCCESS);
    public void Failure() => Finish(PIN_OUT_FAILED);
}
