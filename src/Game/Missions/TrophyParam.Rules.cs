namespace VIDA;

// When a mission is seen, counted and paid.
public partial class TrophyParam
{
    public virtual TrophyState GetTrophyCounter() => GameManager.Instance.Player.TrophyData.GetTrophyCounter(this);

    /// <summary>A mission for one VIP rank is hidden from all others.</summary>
    public bool IsInvisibleVip()
    {
        int rank = Math.Max(GameManager.Instance.Player.VipRank, 1);
        foreach (var objective in Objectives.Reverse())
        {
            if (objective.type != TrophyConditionTypes.vip || objective.sval_base != "lv") return false;
            if (objective.ival != rank) return true;
        }
        return false;
    }

    /// <summary>What the paid card brings is hidden until it is there.</summary>
    public bool IsInvisibleCard()
    {
        if (Objectives.Length == 0 || Objectives[^1].type != TrophyConditionTypes.card) return false;
        var state = GameManager.Instance.Player.TrophyData.TrophyStatesList.FindLast(state => state.iname == iname);
        return state != null ? !state.IsCompleted : ContainsOnly(TrophyConditionTypes.card);
    }

    /// <summary>A gift of the hour is hidden at other hours. The window reads like "12:14".</summary>
    public bool IsInvisibleStamina()
    {
        int hour = TimeManager.ServerTime.Hour;
        foreach (var objective in Objectives.Reverse())
        {
            if (objective.type != TrophyConditionTypes.stamina || StaminaWindow(objective) is not { } window) return false;
            if (window.Start <= hour && hour < window.End) return false;
        }
        return Objectives.Length > 0;
    }

    public bool IsShowBadge(TrophyState? state)
    {
        if (state is not { IsEnded: false, IsCompleted: true } || IsChallengeMission || IsVideoAd()) return false;
        if (IsBeginner && !GameManager.Instance.Player.IsBeginner()) return false;
        if (IsInvisibleVip() || IsInvisibleCard() || IsInvisibleStamina()) return false;
        if (state.Param?.DispType is TrophyDispType.Hide or TrophyDispType.Award) return false;
        if (RequiredTrophies.Length > 0 && !CheckRequiredTrophies(true, true)) return false;
        return IsAvailablePeriod(TimeManager.ServerTime, true) && !IsHidden;
    }

    /// <summary>Whether the missions before this one are paid, and whether a beginners' mission is still open to the player.</summary>
    public bool CheckRequiredTrophies(bool is_end_check, bool is_beginner_check) =>
        CheckRequiredTrophies(GameManager.Instance, this, is_end_check, is_beginner_check);

    public static bool CheckRequiredTrophies(GameManager gm, TrophyParam trophy, bool is_end_check, bool is_beginner_check)
    {
        if (is_beginner_check && trophy.IsBeginner && !gm.Player.IsBeginner() && !trophy.GetTrophyCounter().IsCompleted) return false;
        return !is_end_check || trophy.RequiredTrophies.All(iname =>
            string.IsNullOrEmpty(iname) || gm.MasterParam.GetTrophy(iname) is not { } required || required.GetTrophyCounter().IsEnded);
    }

    /// <summary>Whether all missions under this one are paid.</summary>
    public bool IsChallengeMissionCompleted()
    {
        var children = Array.FindAll(GameManager.Instance.MasterParam.Trophies ?? [],
            trophy => trophy.IsChallengeMission && trophy.Category == Category && trophy.ParentTrophy == iname);
        return children.Length > 0 && children.All(child => child.GetTrophyCounter().IsEnded);
    }

    public bool IsRewardUnit() => Array.Exists(Items, static item => GameManager.Instance.MasterParam.GetItemParam(item.iname, false)?.type == EItemType.Unit);

    public bool IsRewardUnitConceptCard() =>
        Array.Exists(ConceptCards, static card => !string.IsNullOrEmpty(GameManager.Instance.MasterParam.GetConceptCardParam(card.iname)?.first_get_unit));

    public bool IsVideoAd() => iname.Contains("DAILY_GLAPVIDEO");

    /// <summary>The hours in which a mission for stamina can be fulfilled: from the first, before the second.</summary>
    public static (int Start, int End)? StaminaWindow(TrophyObjective objective) =>
        objective.sval_base is { Length: >= 5 } text && int.TryParse(text[..2], out int start) && int.TryParse(text[3..5], out int end)
            ? (start, end)
            : null;

    private bool ContainsOnly(TrophyConditionTypes type) => Array.TrueForAll(Objectives, objective => objective.type == type);

    /// <summary>It can't be claimed any more.</summary>
    public bool IsOutdated => IsInvisibleStamina() || !IsAvailablePeriod(TimeManager.ServerTime, true);
}
