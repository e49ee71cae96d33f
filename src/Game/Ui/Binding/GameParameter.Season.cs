/*
 * Fills the table entries for the season pass: days left, rank, points, milestones and the button
 * over a reward. Town values go through InTown, which needs a running season, and values that
 * change while shown go through Polled. Both rely on SetUpdateInterval, whose timer ends unless
 * each refresh asks for the next one. The remaining entries read data bound to the widget and
 * refresh only when asked.
 */
using static VIDA.ParameterTypes;

namespace VIDA;

// The season pass, in town and on its board.
public partial class GameParameter
{
    /// <summary>
    /// Seconds between refreshes, so four a second.
    /// </summary>
    private const float SeasonPoll = 0.25f;

    private static SeasonPassInfo? RunningSeason => Player.IsSeasonActive() ? Player.SeasonPassInfo : null;

    private static void AddSeason(ValueTable t)
    {
        InTown(SEASON_PASS_TOWN_REMAINING_DAYS, static (p, season) => p.SetTextValue(season.remainingDays), static p => p.ResetToDefault());
        InTown(SEASON_PASS_TOWN_PLAYER_RANK, static (p, season) => p.SetTextValue(season.rank), static p => p.ResetToDefault());
        InTown(SEASON_PASS_TOWN_TEXT, static (p, season) => p.SetTextValue(LocalizedText.Get("sys.SEASONPASS_TOWN_TIMELEFT", season.remainingDays)),
            static p => p.SetTextValue(LocalizedText.Get("sys.RANK_MATCH_IN_REWARDING")));
        // Only the graphic is switched, since an inactive object is refused a new interval and
        // would stop polling.
        Polled(SEASON_PASS_TOWN_UNCLAIMED, static p => GameUtility.ToggleGraphic(p.GameObject, RunningSeason is { showBadge: true }));
        Polled(SEASON_PASS_REMAINING_TIME, static p =>
        {
            // Without season data the text stays as it is, but Polled keeps asking.
            if (Player.SeasonPassData?.EndTime - TimeManager.ServerTime is { } left)
                p.SetTextValue(LocalizedText.Get("sys.SEASONPASS_REMAININGTIME", left.Days, left.Hours, left.Minutes, left.Seconds));
        });
        Polled(SEASON_PASS_RANK_EXP, static p =>
        {
            if (Player.SeasonPassData is not { } season) return;
            p.SetTextValue(season.NextRankPts);
            // The text counts down while the slider fills: with 100 required and 30 still to go it
            // writes 30 and sets the slider to 70 of 100.
            p.SetSliderValue(season.NextRankReq - season.NextRankPts, season.NextRankReq);
        });
        t.Add(SEASON_PASS_REWARDPTS, static p => p.Bound<RewardData>(), static (p, reward) => p.SetTextValue(reward.SeasonPts));
        // Giving null when no season runs sends this to the last lambda, so the whole row hides
        // just as it does for 0 points.
        t.Add(SEASON_PASS_QUESTRESULT_PTS, static p => RunningSeason is null ? null : p.Bound<BattleCore.Record>(), static (p, won) =>
        {
            if (won.seasonPts > 0) p.SetTextValue(won.seasonPts);
            else p.HideParent();
        }, static p => p.HideParent());
        t.Add(SEASON_PASS_REWARDBTN, static p => p.ShowSeasonRewardButton());
        t.Add(SEASON_PASS_RANKREWARD_AMOUNT, static p =>
        {
            // Matches a list of exactly one item with an amount of at least 1; no items, or
            // several, hide the parent.
            if (p.Bound<SeasonPassReward>() is { RewardItems: [{ num: >= 1 } only] }) p.SetTextValue(only.num);
            else p.HideParent();
        });
        t.Add(SEASON_PASS_MILESTONE_PROG, static p => p.GetIndexedCondition(), static (p, goal) => p.ShowCount(
            new(GameManager.Instance.GetSPMilestone(goal.Param.iname)?.prog ?? 0, goal.RequiredCount, IsTrust(goal))), static _ => { });
        // Missing season data counts as not having the VIP pass. With no trophy bound, visibility
        // is left alone.
        t.Add(SEASON_PASS_VIP_MILESTONE, static p => p.Bound<TrophyParam>(), static (p, trophy) =>
            p.Show(GameManager.Instance.GetSPMilestone(trophy.iname) is { IsPremium: true } && Player.SeasonPassData is not { IsVIP: true }), static _ => { });

        void Polled(ParameterTypes type, Action<GameParameter> show) => t.Add(type, p =>
        {
            show(p);
            p.SetUpdateInterval(SeasonPoll);
        });

        // Polls only while no season runs, to notice when one starts. Once it does, interval 0
        // stops the timer, and the days change only at the next ordinary refresh.
        void InTown(ParameterTypes type, Action<GameParameter, SeasonPassInfo> show, Action<GameParameter> without) => t.Add(type, p =>
        {
            p.SetUpdateInterval(RunningSeason == null ? SeasonPoll : 0);
            if (RunningSeason is { } season) show(p, season);
            else without(p);
        });
    }

    /// <summary>This button lies over the one that claims, and says why that can't be done.</summary>
    private void ShowSeasonRewardButton()
    {
        // A reward that can be claimed now must leave the claiming button below uncovered, so this
        // one hides, as it does when the reward, label or button is missing.
        if (Bound<SeasonPassReward>() is not { } reward || this.InChildren<Label>() is not { } label || this.Get<Button>() is not { } button ||
            reward is { IsClaimable: true, IsClaimed: false })
        {
            Show(false);
            return;
        }
        bool lacksPass = reward is { IsClaimable: false, NeedsPass: true } && Player.SeasonPassData is not { IsVIP: true };
        // Claimable here means already claimed, because claimable and unclaimed returned above.
        // What is left lacks either the pass or the rank.
        label.Text = LocalizedText.Get(reward.IsClaimable ? "sys.MAILBOX_RECEIVED" : lacksPass ? "sys.SEASONPASS_PASSLOCKED" : "sys.SEASONPASS_INSUFFICIENTRANK");
        // For a missing pass the button keeps the state it had, so it can still take a press.
        if (!lacksPass) button.Interactable = false;
    }
}
