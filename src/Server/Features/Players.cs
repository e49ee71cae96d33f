using Server.Calls;
using static VIDA.Network;

namespace Server.Features;

/// <summary>A player's beginning, and what is asked before anybody signs in.</summary>
internal static class Players
{
    [Answers("playnew")]
    public static object Begin(Call call)
    {
        if (call.Player.Data.Now.newgame_at == 0)
        {
            var data = call.Player.Data.Change();
            data.name = "";
            data.lv = 1;
            data.cuid = data.fuid = call.Who.Player.ToString("D9");
            data.newgame_at = (int)call.Now;
            data.coin = new Json_Coin();
            data.stamina = new Json_Stamina { pt = 10, max = 10, at = call.Now };
        }
        call.SendsAll = true;
        return new Json_PlayerDataAll { cuid = call.Player.Data.Now.cuid };
    }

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
}
