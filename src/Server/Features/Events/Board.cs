using Server.Calls;
using UlmyS3;

namespace Server.Features;

/// <summary>The events on the notice board. They begin on each player's first day, but the rounds in the arena when the player finds them there after it has opened.</summary>
internal static class Board
{
    /// <summary>The missions of a player's first week in the arena.</summary>
    public const string Rounds = "ROUNDS";

    private const long Day = 86400, Decade = 3650 * Day, RoundsLast = 7 * Day;

    [Answers("event/board")]
    public static object List(Call call)
    {
        bool hasArena = Rivals.HasUnlocked(call.Player, UnlockTargets.Arena);
        if (hasArena && call.Player.Arena.Now.RoundsSince == 0) call.Player.Arena.Change().RoundsSince = call.Now;
        return new JSON_EventBoardParamResponse
        {
            event_board =
            [
                Event(1, EventBoardType.EventMilestones, "FIRST_WEEK", "it_kiln_ticket"),
                Event(2, EventBoardType.CumGemsSpent, "ELBOW_GREASE", UlmyS3ImageLoader.Mark + UlmyS3ImageLoader.Hash("ItemIcon/it_bread"), apart: true),
                Event(3, EventBoardType.BuyUseBonus, "CB_BOUGHT", "it_gem", guest: "UN_V2_WICK"),
                .. Rivals.HasUnlocked(call.Player, UnlockTargets.Rune) ? [Event(4, EventBoardType.EventQuest, "QE_EV_EMBER", "it_rune_dust", poster: "quarry")] : (JSON_EventBoardParam[])[],
                .. hasArena ? [Event(5, EventBoardType.ArenaChallenge, Rounds, "coin_arena", call.Player.Arena.Now.RoundsSince, RoundsLast)] : (JSON_EventBoardParam[])[],
            ],
        };

        JSON_EventBoardParam Event(int id, EventBoardType type, string category, string picture, long since = 0, long lasts = Decade, bool apart = false, string? guest = null, string? poster = null)
        {
            long began = FirstDay(Math.Min(since > 0 ? since : call.Player.Data.Now.newgame_at, call.Now)); // a clock may have been put back
            return new()
            {
                id = id, priority = -id, event_type = (int)type, event_category_id = category, start_date = began, end_date = began + lasts, display_days = lasts < Decade ? 1 : 0,
                unit_img = guest, banner2 = poster, banner1 = picture, banner1_type = (int)(apart ? EventBoardBannerType.S3 : EventBoardBannerType.DLC),
            };
        }
    }

    /// <summary>They have hung here, and don't any more.</summary>
    public static bool AreRoundsOver(Call call) => call.Player.Arena.Now.RoundsSince is > 0 and var since && FirstDay(since) + RoundsLast <= call.Now;

    private static long FirstDay(long since) => TimeManager.FromDateTime(TimeManager.FromUnixTime(since).Date);
}
