using Vrn.Network.Encoding;

namespace VIDA;

/// <summary>Asks the server for master data where settings say so, and loads the packed files otherwise.</summary>
[NodeType("System/Master/ReqMasterParam")]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(2, "Failed", PinTypes.Output, 2)]
public partial class FlowNode_ReqMasterParam : FlowNode_Network
{
    private DateTime nowTime;

    private static bool WantsServerData => !GameUtility.Config_UseLocalData || GameUtility.Config_UseServerData;

    private static bool HasFiles => Network.Mode == Network.EConnectMode.Offline ||
        (GameUtility.Config_UseAssetBundles && !GameUtility.Config_UseServerData);

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (WantsServerData && !HasFiles)
        {
            nowTime = TimeManager.ServerTime;
            SerializeCompressMethod = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK_LZ4;
            ExecRequest(new ReqMasterParam(ResponseCallback, SerializeCompressMethod));
            Enabled = true;
            return;
        }
        if (!WantsServerData && !LoadFiles()) Failure();
        else Success();
    }

    public override void OnSuccess(WWWResult www)
    {
        if (MasterAnswer.Read(this, www, static (MP_MasterParam answer) => answer.body) is not { } master) return;
        Network.RemoveAPI();
        var hub = GameManager.Instance;
        if (hub.mMasterParam is { } store) store.mDeserializeTime = nowTime;
        if (!hub.Deserialize(master))
        {
            Failure();
            return;
        }
        hub.mMasterParam.DumpLoadedLog();
        Success();
    }

    public void Success() => Finish(1);

    public void Failure() => Finish(2);

    private static bool LoadFiles()
    {
        bool serialized = GameUtility.Config_UseSerializedParams, encrypted = GameUtility.Config_UseEncryption;
        if (!serialized && !encrypted) return true;
        var files = new GameManager.MasterDataInBinary().Load(serialized, encrypted);
        var result = GameManager.Instance.ReloadMasterDataWithLanguage(GameUtility.Config_Language, files);
        GameManager.HandleAnyLoadMasterDataErrors(result, flowNodeWillDisplayAnyErrorMessages: false);
        return result.Result == GameManager.ELoadMasterDataResult.SUCCESS;
    }
}
