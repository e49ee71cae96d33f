using Server.Calls;
using Server.Players;

namespace Server.Features;

/// <summary>What wins against strangers bring beside coins: for the first of a day, and for several in a row.</summary>
internal static class MatchBonuses
{
    private static Json_QuestList World => Tables.World.Quests;

    [Answers("vs/status")]
    public static object Status(Call call)
    {
        var (notes, drafts) = (call.Player.MatchNotes.Now, Drafts.SeasonAt(call.Date));
        var (ground, until) = Rivals.GroundOf(call, "QE_VS_");
        var answer = new ReqVersusStatus.Response
        {
            daycnt = Math.Max(Tables.World.Master.Fix[0].multimax - call.Player.Data.Now.cnt_multi, 0), last_enemyuid = notes.LastOther, is_firstwin = notes.FirstWin == call.Today ? 1 : 0,
            streakwins = [.. Open(call).Select(time => time.judge == (int)STREAK_JUDGE.Now
                ? new ReqVersusStatus.StreakStatus { schedule_id = time.id, num = notes.Schedule == time.id ? notes.StreakNow : 0, best = notes.Schedule == time.id ? notes.BestNow : 0 }
                : new ReqVersusStatus.StreakStatus { schedule_id = time.id, num = notes.Streak, best = notes.Best })],
            enabletime = new() { expired = until, next = until, draft_type = drafts?.draft_type ?? 0, schedule_id = drafts?.id ?? 0, draft_id = drafts?.draft_id ?? 0, iname = ground },
            event_form = DraftCup.Standing(call),
        };
        Belfry.Describe(call, answer, ground);
        return answer;
    }

    /// <summary>How many times as many coins a win brings just now.</summary>
    public static int CoinRate(Call call) => Array.Find(World.versuscoincamp ?? [], campaign => Store.IsNow(call, campaign.begin_at, campaign.end_at))?.rate ?? 1;

    /// <summary>A draw ends no streak.</summary>
    public static void Count(Call call, string result)
    {
        if (result == "draw") return;
        var notes = call.Player.MatchNotes.Change();
        if (Open(call).FirstOrDefault(static time => time.judge == (int)STREAK_JUDGE.Now) is { } now && now.id != notes.Schedule) (notes.Schedule, notes.StreakNow, notes.BestNow) = (now.id, 0, 0);
        if (result != "win")
        {
            notes.Streak = notes.StreakNow = 0;
            return;
        }
        (notes.Best, notes.BestNow) = (Math.Max(notes.Best, ++notes.Streak), Math.Max(notes.BestNow, ++notes.StreakNow));
        foreach (var time in Open(call))
        {
            int inRow = time.judge == (int)STREAK_JUDGE.Now ? notes.StreakNow : notes.Streak;
            Give(call, Array.Find(World.versusstreakwinbonus, bonus => bonus.id == time.id && bonus.wincnt == inRow)?.rewards);
        }
        if (notes.FirstWin == call.Today) return;
        notes.FirstWin = call.Today;
        Give(call, Array.Find(World.versusfirstwinbonus, bonus => Store.IsNow(call, bonus.begin_at, bonus.end_at))?.rewards);
    }

    private static IEnumerable<JSON_VersusStreakWinSchedule> Open(Call call) => World.versusstreakwinschedule.Where(time => Store.IsNow(call, time.begin_at, time.end_at));

    private static void Give(Call call, JSON_VersusWinBonusReward[]? rewards)
    {
        foreach (var reward in rewards ?? []) call.Grant(((VERSUS_REWARD_TYPE)reward.item_type).AsReward(), reward.item_iname, reward.item_num);
    }
}
