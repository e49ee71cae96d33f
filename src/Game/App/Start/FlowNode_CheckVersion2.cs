using Jx;
using Vrn.App;

namespace VIDA;

/// <summary>Asks the game server which version of everything is current.</summary>
[NodeType("System/CheckVersion2", DefaultNodeColor)]
[Pin(100, "Start Online", PinTypes.Input, 0)]
[Pin(10, "Success Online", PinTypes.Output, 10)]
[Pin(11, "Success Offline", PinTypes.Output, 11)]
[Pin(12, "Reset to Title", PinTypes.Output, 12)]
[Pin(1000, "No Version", PinTypes.Output, 1000)]
[Pin(1001, "Different Assets", PinTypes.Output, 1001)]
public class FlowNode_CheckVersion2 : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 100) return;
        if (BootLoader.BootStates != BootState.SUCCESS)
        {
            Finish(10);
            return;
        }
        ExecRequest(new ReqCheckVersion2(Network.Version, CheckVersionResponseCallback));
        Enabled = true;
    }

    public void CheckVersionResponseCallback(WWWResult www)
    {
        if (Network.IsNoVersion)
        {
            Network.RemoveAPI();
            Network.ResetError();
            ActivateOutputLinks(1000);
        }
        else if (!HasCommonError(www))
        {
            OnSuccess(www);
        }
    }

    public override void OnSuccess(WWWResult www)
    {
        if (ReadBody<Json_VersionInfo>(www)?.environments?.tessaril is not { } current)
        {
            OnRetry();
            return;
        }
        Network.RemoveAPI();
        if (!string.IsNullOrEmpty(current.master_digest)) Network.MasterDigest = current.master_digest;
        if (!string.IsNullOrEmpty(current.quest_digest)) Network.QuestDigest = current.quest_digest;
        if (!string.IsNullOrEmpty(current.env_flg2)) Network.EnvFlg2 = Vrn.App.Environment.ProcessMsgPackEncryptionEnvFlags2(current.env_flg2);
        GameManager.Instance.InitAlterHash(Network.MasterDigest, Network.QuestDigest); // what is loaded next is compared with these
        Finish(FlowNode_VrncInit.TakeAssets(current.assets, current.assets_ex) ? 1001 : 10);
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
