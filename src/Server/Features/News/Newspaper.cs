using Server.Calls;
using Server.Players;

namespace Server.Features;

/// <summary>The news, the newest first, and the two small presents that a phone's services lead to.</summary>
internal static class Newspaper
{
    public static Article[] Articles => Tables.World.Own<Article>("News");

    public static LoginNewsInfo.JSON_PubInfo? Latest =>
        Articles is [var first, ..] ? new() { id = first.id, token = first.id, category = "news", message = first.title ?? "" } : null;

    /// <summary>The street rests on Sundays.</summary>
    public static bool HasAreaGift(Call call) => call.Date.DayOfWeek != DayOfWeek.Sunday && call.Now >= call.Player.Collection.Now.NextAreaGift;

    /// <summary>Once a week every street has a present for those who live there, wherever that is.</summary>
    [Answers("mail/area")]
    public static void AreaGift(Call call)
    {
        Call.Check(call.Now >= call.Player.Collection.Now.NextAreaGift, Network.EErrCode.ReceivedGpsMail);
        Call.Check(HasAreaGift(call), Network.EErrCode.NotGpsMail);
        call.Player.Collection.Change().NextAreaGift = Shop.Turn(Restock.Week, call.Date).End;
        call.Post("STREET", dated: true, new Json_Gift { iname = "IT_BREAD", num = 2 });
    }

    [Answers("serial/register/greview")]
    public static object Thank(Call call)
    {
        Call.Check(!call.Player.Collection.Now.HasRated, Network.EErrCode.CountLimitForPlayer);
        call.Player.Collection.Change().HasRated = true;
        call.Post("RATED", dated: false, new Json_Gift { gold = 1000 });
        return new Json_GoogleReview();
    }

    /// <param name="menu">Where its link leads in the game, or what a link to the game says.</param>
    internal sealed record Article(string id, string? title, string text, string? menu, string? link);
}
