/*
 * Drives a badge from pins: an input pin asks about the reward, the ranked season or both, and
 * output pins answer with show or hide. The base class holds this flow and the season test, while
 * subclasses supply HasReward and their own names for the reward pins. A refresh is different: it
 * switches the Badge object directly through ShowBadge.
 */
namespace VIDA;

/// <summary>Marks the way to a contest while a reward waits there or a ranked season runs.</summary>
[Pin(PIN_IN_REFRESH, "更新", PinTypes.Input, 0)]
[Pin(PIN_IN_CHECKRANK, "Check Rank", PinTypes.Input, 20)]
[Pin(PIN_IN_CHECKALL, "Check All", PinTypes.Input, 30)]
[Pin(PIN_OUT_RANKBADGESHOW, "Show Rank Badge", PinTypes.Output, 201)]
[Pin(PIN_OUT_RANKBADGEHIDE, "Hide Rank Badge", PinTypes.Output, 202)]
public abstract class ContestBadge : Screen
{
    public const int PIN_IN_REFRESH = 0, PIN_IN_CHECKRANK = 20, PIN_IN_CHECKALL = 30, PIN_OUT_RANKBADGESHOW = 201, PIN_OUT_RANKBADGEHIDE = 202;
    /// <summary>
    /// The reward pins have the same numbers in the subclasses, so the base can test and fire them
    /// without knowing the contest.
    /// </summary>
    protected const int CheckReward = 10, ShowReward = 101, HideReward = 102;

    public GameObject? Badge;

    protected static bool IsRankSeason => GameManager.Instance.RankMatchScheduleId > 0;
    protected abstract bool HasReward { get; }

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_REFRESH) ShowBadge();
        // Both hide pins fire first, so a show pin follows only for what was asked and holds. Pin
        // 20 during a season gives 102, 202, 201.
        Fire(HideReward);
        Fire(PIN_OUT_RANKBADGEHIDE);
        if (pinID is CheckReward or PIN_IN_CHECKALL && HasReward) Fire(ShowReward);
        if (pinID is PIN_IN_CHECKRANK or PIN_IN_CHECKALL && IsRankSeason) Fire(PIN_OUT_RANKBADGESHOW);
    }

    protected void ShowBadge() => GameUtility.SetGameObjectActive(Badge, HasReward && IsRankSeason);
}

[Pin(PIN_IN_CHECKARENA, "Check Arena", PinTypes.Input, 10)]
[Pin(PIN_OUT_ARENABADGESHOW, "Show Arena Badge", PinTypes.Output, 101)]
[Pin(PIN_OUT_ARENABADGEHIDE, "Hide Arena Badge", PinTypes.Output, 102)]
public class ArenaIcon : ContestBadge
{
    public const int PIN_IN_CHECKARENA = CheckReward, PIN_OUT_ARENABADGESHOW = ShowReward, PIN_OUT_ARENABADGEHIDE = HideReward;

    public enum CheckState { ARENA = 1, RANK = 2 }

    protected override bool HasReward => GameManager.Instance.Player.HasArenaReward;

    public bool CheckBadge(CheckState state) => state == CheckState.RANK ? IsRankSeason : state == CheckState.ARENA && HasReward;

    public override void Activated(int pinID)
    {
        // A refresh ends here without firing a pin. DuelRewardBadge keeps the base method, where a
        // refresh also fires both hide pins.
        if (pinID == PIN_IN_REFRESH) ShowBadge();
        else base.Activated(pinID);
    }
}

[Pin(PIN_IN_CHECKDUEL, "Check Duel", PinTypes.Input, 10)]
[Pin(PIN_OUT_DUELBADGESHOW, "Show Duel Badge", PinTypes.Output, 101)]
[Pin(PIN_OUT_DUELBADGEHIDE, "Hide Duel Badge", PinTypes.Output, 102)]
public class DuelRewardBadge : ContestBadge
{
    public const int PIN_IN_CHECKDUEL = CheckReward, PIN_OUT_DUELBADGESHOW = ShowReward, PIN_OUT_DUELBADGEHIDE = HideReward;

    public enum CheckState { DUEL = 1, RANK = 2 }

    protected override bool HasReward => GameManager.Instance.Player.HasDuelReward;

    public bool CheckBadge(CheckState state) => state == CheckState.RANK ? IsRankSeason : state == CheckState.DUEL && HasReward;
}
