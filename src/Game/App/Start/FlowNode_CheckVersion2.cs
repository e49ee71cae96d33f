/*
 * Asks for the current versions once the SDK has booted, and stores the answer in Network for
 * later loading. OnActivate sends the request, the callback sorts out an outdated program and
 * common errors, and OnSuccess takes over digests, flags and asset paths. The asset step is shared
 * with FlowNode_VrncInit, which also decides whether the graph must look for new files.
 */
using Jx;
using Vrn.App;

namespace VIDA;

/// <summary>Asks the game server which version of everything is current.</summary>
[NodeType("System/CheckVersion2", DefaultNodeColor)]
[Pin(PIN_IN_START, "Start Online", PinTypes.Input, 0)]
[Pin(PIN_OUT_ONLINE, "Success Online", PinTypes.Output, 10)]
[Pin(PIN_OUT_OFFLINE, "Success Offline", PinTypes.Output, 11)]
[Pin(PIN_OUT_RESET_TO_TITLE, "Reset to Title", PinTypes.Output, 12)]
[Pin(PIN_OUT_NO_VERSION, "No Version", PinTypes.Output, 1000)]
[Pin(PIN_OUT_DIFFERENT_ASSETS, "Different Assets", PinTypes.Output, 1001)]
public class FlowNode_CheckVersion2 : FlowNode_Network
{
    public const int PIN_IN_START = 100;
    public const int PIN_OUT_ONLINE = 10, PIN_OUT_OFFLINE = 11, PIN_OUT_RESET_TO_TITLE = 12, PIN_OUT_NO_VERSION = 1000;
    public const int PIN_OUT_DIFFERENT_ASSETS = 1001;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_START) return;
        // Unless the boot has succeeded, nothing is asked and the flow goes on as online.
        if (BootLoader.BootStates != BootState.SUCCESS)
        {
            Finish(PIN_OUT_ONLINE);
            return;
        }
        ExecRequest(new ReqCheckVersion2(Network.Version, CheckVersionResponseCallback));
        Enabled = true;
    }

    public void CheckVersionResponseCallback(WWWResult www)
    {
        // Tested before the common errors, so that an outdated program leaves by its own pin.
        if (Network.IsNoVersion)
        {
            Network.RemoveAPI();
            Network.ResetError();
            ActivateOutputLinks(PIN_OUT_NO_VERSION);
        }
        else if (!HasCommonError(www))
        {
            OnSuccess(www);
        }
    }

    public override void OnSuccess(WWWResult www)
    {
        // A reply that lacks any level down to tessaril is retried, before the request is removed
        // or any value is changed.
        if (ReadBody<Json_VersionInfo>(www)?.environments?.tessaril is not { } current)
        {
            OnRetry();
            return;
        }
        Network.RemoveAPI();
        // An empty value in the reply leaves the one already held, here and in the next two lines.
        if (!string.IsNullOrEmpty(current.master_digest)) Network.MasterDigest = current.master_digest;
        if (!string.IsNullOrEmpty(current.quest_digest)) Network.QuestDigest = current.quest_digest;
        if (!string.IsNullOrEmpty(current.env_flg2)) Network.EnvFlg2 = Vrn.App.Environment.ProcessMsgPackEncryptionEnvFlags2(current.env_flg2);
        // Takes the digests from Network and not from the reply, so one that the reply left out
        // still counts.
        GameManager.Instance.InitAlterHash(Network.MasterDigest, Network.QuestDigest); // what is loaded next is compared with these
        Finish(FlowNode_VrncInit.TakeAssets(current.assets, current.assets_ex) ? PIN_OUT_DIFFERENT_ASSETS : PIN_OUT_ONLINE);
    }

    public class Json_VersionInfo
    {
        public Json_Environment environments;
    }

    public class Json_Environment
    {
        public Json_Tessaril tessaril;
    }

    public class Json_Tessaril
    {
        public string assets;
        public string assets_ex;
        public string master_digest;
        public string quest_digest;
        public int env_flg;
        public string env_flg2;
    }
}
