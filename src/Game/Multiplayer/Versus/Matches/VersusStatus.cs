/*
 * Fetches the player's standing in matches and spreads it over Hub, the player and the selected
 * quest, where other screens find it. The node asks on activation and Take copies the answer;
 * VersusStanding later reads coins, first win and season back from Hub. The draft quest stored
 * here is what the start and room requests use in draft mode, so the status has to be fetched
 * before them.
 */
using static VIDA.GlobalVars;

namespace VIDA;

/// <summary>How the player stands in matches, and which decks are dealt in drafts.</summary>
public class FlowNode_MP_API_VersusStatus : VersusRequestNode
{
    public override void OnActivate(int pinID)
    {
        Hub.IsVSCpuBattle = false;
        Ask(new ReqVersusStatus());
    }

    protected override bool Take(WWWResult www)
    {
        if (ReadBody<ReqVersusStatus.Response>(www) is not { } answer) return false;
        Hub.Player.SetTowerMatchInfo(answer.floor, answer.key, answer.wincnt, answer.is_give_season_gift != 0);
        (Hub.VersusTowerMatchBegin, Hub.VersusTowerMatchReceipt) = (!string.IsNullOrEmpty(answer.vstower_id), answer.is_season_gift != 0);
        (Hub.VersusTowerMatchName, Hub.VersusTowerMatchEndAt, Hub.VersusTowerTopFloor) = (answer.tower_iname, answer.end_at, answer.top);
        (Hub.VersusCoinRemainCnt, Hub.VersusLastUid, Hub.IsVSFirstWinRewardRecived) = (answer.daycnt, answer.last_enemyuid, answer.is_firstwin != 0);
        // FlowNode_MP_API_VersusStart leaves this quest in place unless the match is of kind
        // Friend or Free.
        SelectedQuestID = answer.vstower_id;
        // No list counts as an empty one. The schedule's judge type decides which pair of counters
        // a streak fills; streaks of other types are passed over.
        foreach (var streak in answer.streakwins ?? [])
        {
            var judge = Hub.SearchVersusJudgeType(streak.schedule_id);
            if (judge == STREAK_JUDGE.AllPriod) (Hub.VS_StreakWinCnt_NowAllPriod, Hub.VS_StreakWinCnt_BestAllPriod) = (streak.num, streak.best);
            else if (judge == STREAK_JUDGE.Now) (Hub.VS_StreakWinCnt_Now, Hub.VS_StreakWinCnt_Best) = (streak.num, streak.best);
        }
        // Without a timetable in the answer, the times, draft type and draft quest from before
        // stay in Hub.
        if (answer.enabletime is { } time)
        {
            (Hub.VSFreeExpiredTime, Hub.VSFreeNextTime, Hub.VSDraftType) = (time.expired, time.next, (VersusDraftType)time.draft_type);
            (Hub.mVersusEnableId, Hub.VSDraftId, Hub.VSDraftQuestId) = (time.schedule_id, time.draft_id, time.iname);
        }
        Hub.Player.UpdateVersusTowerTrophyStates(answer.tower_iname, answer.floor);
        VersusDraft4thAnniversary.Setup(answer.event_form);
        return true;
    }
}

/// <summary>Says what the next wins bring beside coins.</summary>
public class VersusStanding : Widget, IGameParameter
{
    public Label? Coins;

    /// <summary>The day's first win is still to come.</summary>
    public GameObject? FirstWin;

    /// <summary>The way to ranked matches, while a season runs.</summary>
    public GameObject? Season;

    public void UpdateValue()
    {
        GameUtility.SetText(Coins, LocalizedText.Get("sys.VERSUS_COINS_LEFT", Hub.VersusCoinRemainCnt));
        GameUtility.SetGameObjectActive(Season, Hub.CheckRankMatchBegin());
        // Shown while the win is still open and a bonus is set for it; either one missing hides
        // it.
        GameUtility.SetGameObjectActive(FirstWin, !Hub.IsVSFirstWinRewardRecived && Hub.GetVSFirstWinBonus() is not null);
    }
}
