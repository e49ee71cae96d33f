using Server.Calls;

namespace Server.Features;

/// <summary>Where everything is and which data is current.</summary>
internal static class VersionCheck
{
    private const string EnvironmentName = "tessaril";

    [Answers("chkver2", Guest = true)]
    public static object Check(Call call)
    {
        Call.Check(call.Text("ver") == call.Options.ClientVersion, Network.EErrCode.NoVersion);
        return new { environments = new Dictionary<string, object> { [EnvironmentName] = Environment(call) } };
    }

    private static Dictionary<string, object> Environment(Call call)
    {
        var environment = Ways(call);
        if (call.Options.Journal is not null)
            foreach (var (name, service) in Http.Journal.Services) environment[name] = call.Host + Http.Journal.Prefix + service;
        return environment;
    }

    private static Dictionary<string, object> Ways(Call call) => new()
    {
        ["host_ap"] = call.Host,
        ["host_dl"] = call.Host + "dl/",
        ["host_site"] = call.Host + "site/",
        ["host_news"] = call.Host + "news/",
        ["assets"] = call.Options.AssetVersion,
        ["assets_ex"] = call.Options.AssetVersion,
        ["master_digest"] = call.Options.MasterDigest,
        ["quest_digest"] = call.Options.QuestDigest,
        ["pub"] = Newspaper.Latest?.token ?? "",
        ["pub_u"] = "",
        ["btl_ver"] = "1",
        ["env_flg"] = (int)Vrn.App.Environment.EnvironmentFlagBit.ENV_FLG_RANKMATCH,
        ["env_flg2"] = "ffffffff",
    };
}
