/*
 * Decides whether master data is asked of the server, loaded from packed files, or left as it
 * stands, and leaves by the pin that tells the outcome. OnActivate makes the choice; a request
 * comes back through OnSuccess, which reads the answer with MasterAnswer and hands it to
 * GameManager. Both ways end in Success or Failure, and nowTime carries the moment of the request
 * over to the answer.
 */
using Vrn.Network.Encoding;

namespace VIDA;

/// <summary>Asks the server for master data where settings say so, and loads the packed files otherwise.</summary>
[NodeType("System/Master/ReqMasterParam")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output, 2)]
public partial class FlowNode_ReqMasterParam : FlowNode_Network
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_FAILED = 2;

    private DateTime nowTime;

    private static bool WantsServerData => !GameUtility.Config_UseLocalData || GameUtility.Config_UseServerData;

    /// <summary>
    /// Being offline counts as having files even where server data is set.
    /// </summary>
    private static bool HasFiles => Network.Mode == Network.EConnectMode.Offline ||
        (GameUtility.Config_UseAssetBundles && !GameUtility.Config_UseServerData);

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST) return;
        if (WantsServerData && !HasFiles)
        {
            nowTime = TimeManager.ServerTime;
            SerializeCompressMethod = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK_LZ4;
            ExecRequest(new ReqMasterParam(ResponseCallback, SerializeCompressMethod));
            Enabled = true;
            return;
        }
        // Where server data is wanted but files stand in for it, nothing is loaded here and the
        // node goes straight to Success.
        if (!WantsServerData && !LoadFiles()) Failure();
        else Success();
    }

    public override void OnSuccess(WWWResult www)
    {
        if (MasterAnswer.Read(this, www, static (MP_MasterParam answer) => answer.body) is not { } master) return;
        Network.RemoveAPI();
        var hub = GameManager.Instance;
        // The time must be in the store before Deserialize, because trophies are judged by
        // mDeserializeTime while they are filled.
        if (hub.mMasterParam is { } store) store.mDeserializeTime = nowTime;
        if (!hub.Deserialize(master))
        {
            Failure();
            return;
        }
        hub.mMasterParam.DumpLoadedLog();
        Success();
    }

    public void Success() => Finish(PIN_OUT_SUCCESS);

    public void Failure() => Finish(PIN_OUT_FAILED);

    private static bool LoadFiles()
    {
        bool serialized = GameUtility.Config_UseSerializedParams, encrypted = GameUtility.Config_UseEncryption;
        // With neither setting there is nothing packed to load, which counts as success.
        if (!serialized && !encrypted) return true;
        var files = new GameManager.MasterDataInBinary().Load(serialized, encrypted);
        var result = GameManager.Instance.ReloadMasterDataWithLanguage(GameUtility.Config_Language, files);
        GameManager.HandleAnyLoadMasterDataErrors(result, flowNodeWillDisplayAnyErrorMessages: false);
        return result.Result == GameManager.ELoadMasterDataResult.SUCCESS;
    }
}
