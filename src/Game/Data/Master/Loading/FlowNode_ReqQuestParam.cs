using Vrn.Network.Encoding;

namespace VIDA;

/// <summary>Asks the server for the quest document where settings say so.</summary>
[NodeType("System/Master/ReqQuestParam")]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(2, "Failed", PinTypes.Output, 2)]
public partial class FlowNode_ReqQuestParam : FlowNode_Network
{
    private static bool HasFiles => Network.Mode == Network.EConnectMode.Offline ||
        ((GameUtility.Config_UseAssetBundles || GameUtility.Config_UseLocalData) && !GameUtility.Config_UseServerData);

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (HasFiles)
        {
            Success();
            return;
        }
        SerializeCompressMethod = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK_LZ4;
        ExecRequest(new ReqQuestParam(ResponseCallback, SerializeCompressMethod));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        if (MasterAnswer.Read(this, www, static (MP_QuestParam answer) => answer.body) is not { } quests) return;
        Network.RemoveAPI();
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

    public void Success() => Finish(1);
    public void Failure() => Finish(2);
}
