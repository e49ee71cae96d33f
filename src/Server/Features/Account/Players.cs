using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>What is asked before anybody signs in, and settings that the server keeps.</summary>
internal static class Players
{
    [Answers("player/chkplayer", Guest = true)]
    public static object Check(Call call)
    {
        Call.Check(call.Accounts.Check(call.Text("device_id"), call.Text("secret_key")) is not null, EErrCode.Authorize);
        return new { result = 1 };
    }

    [Answers("block/features", Guest = true)]
    public static object Blocked(Call call) => new JSON_BlockFeatureParamResponse { block_features = call.Options.BlockedFeatures };

    /// <summary>The device keeps its account and begins a new game.</summary>
    [Answers("debug/reset")]
    public static void Wipe(Call call)
    {
        Call.Check(call.Options.AllowsReset, EErrCode.API);
        foreach (var section in call.Player.Sections.Values) section.Clear();
    }

    [Answers("tips")]
    public static object ReadTips(Call call) => new Json_Tips { tips = [.. call.Player.Own.Now.Tips] };

    [Answers("tips/end")]
    public static object ReadTip(Call call)
    {
        string tip = Call.Need(Tables.World.Find<JSON_TipsParam>(call.Text("iname")), EErrCode.IllegalParam).iname;
        if (!call.Player.Own.Now.Tips.Contains(tip)) call.Player.Own.Change().Tips.Add(tip);
        return new Json_ReturnTips { tips = tip };
    }

    [Answers("setlanguage")]
    public static object SetLanguage(Call call)
    {
        string language = call.Text("lang");
        Call.Check(language is "en" or "ja" or "fr" or "de" or "es", EErrCode.IllegalParam);
        call.Player.Data.Change().language = language;
        return new Json_PlayerDataAll(); // without one the game would ask again
    }

    /// <summary>How the player is invited to play together.</summary>
    [Answers("setoption")]
    public static object SetOption(Call call)
    {
        const int longest = 40;
        string comment = Sayings.In(call, "multi_comment");
        Call.Check(comment.Length <= longest && Sayings.IsPlain(comment), EErrCode.IllegalComment);
        call.Player.Data.Change().multi = new Json_MultiOption { is_multi_push = call.Number("is_multi_push") == 0 ? 0 : 1, multi_comment = Sayings.ByPlayer(comment) };
        return new Json_PlayerDataAll();
    }
}
