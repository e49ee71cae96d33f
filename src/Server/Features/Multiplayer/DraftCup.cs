using Server.Calls;
using Server.Players;

namespace Server.Features;

/// <summary>Each season's drafts are fought for a cup: who wins three before losing three gets it by mail.</summary>
internal static class DraftCup
{
    private const int Enough = 3;
    private const string Page = "guide/dealers-cup";

    private static readonly Json_Gift[] Cup = [new() { iname = "IT_KILN_TICKET", num = 1 }, new() { coin = 100 }];

    public static ReqVersusStatus.Draft4thAnniversaryFormData? Standing(Call call)
    {
        if (Drafts.SeasonAt(call.Date) is not { } season) return null;
        var notes = call.Player.MatchNotes.Now;
        var (wins, losses) = notes.Cup == NumberOf(season) ? (notes.CupWins, notes.CupLosses) : (0, 0);
        return new()
        {
            win = wins, remain = Enough - losses, enable = wins >= Enough ? 1 : 0, is_defeat = losses >= Enough ? 1 : 0, url = Page, begin_at = season.begin_at, end_at = season.end_at,
        };
    }

    public static void Count(Call call, string result)
    {
        if (result == "draw" || Drafts.SeasonAt(call.Date) is not { } season) return;
        var notes = call.Player.MatchNotes.Change();
        if (notes.Cup != NumberOf(season)) (notes.Cup, notes.CupWins, notes.CupLosses) = (NumberOf(season), 0, 0);
        if (notes.CupWins >= Enough || notes.CupLosses >= Enough) return;
        if (result != "win") notes.CupLosses++;
        else if (++notes.CupWins == Enough) call.Post("DRAFT_CUP", dated: false, Cup);
    }

    /// <summary>By which saves know a cup. The drafts were numbered from 61 on before they were from 1001 on.</summary>
    private static int NumberOf(JSON_VersusEnableTimeParam season) => season.id - 1001 + 61;
}
