using Server.Calls;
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

    /// <summary>No account of another service can be linked here.</summary>
    [Answers("player/chkbind", Guest = true)]
    public static object Links(Call call) => new { facebook_id = "0", apple_id = "0" };

    [Answers("setlanguage")]
    public static void SetLanguage(Call call)
    {
        string language = call.Text("lang");
        Call.Check(language is "en" or "ja" or "fr" or "de" or "es", EErrCode.IllegalParam);
        call.Player.Data.Change().language = language;
    }

    /// <summary>How the player is invited to play together.</summary>
    [Answers("setoption")]
    public static object SetOption(Call call)
    {
        const int longest = 40;
        string comment = call.Text("multi_comment");
        Call.Check(comment.Length <= longest, EErrCode.IllegalComment);
        call.Player.Data.Change().multi = new Json_MultiOption { is_multi_push = call.Number("is_multi_push") == 0 ? 0 : 1, multi_comment = comment };
        return new Json_PlayerDataAll();
    }
}
