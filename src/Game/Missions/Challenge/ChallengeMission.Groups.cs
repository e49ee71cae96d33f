namespace VIDA;

// Challenges come in categories, and there in pages: a root with its children. The player works through one page at a time.
public partial class ChallengeMission
{
    public static TrophyParam[] GetTropies() => Hub.Trophies;

    public static TrophyParam? GetTrophy(string iname) => Hub.MasterParam.GetTrophy(iname);

    public static TrophyState GetTrophyCounter(TrophyParam trophy) => Hub.Player.TrophyData.GetTrophyCounter(trophy);

    public static bool IsCategoryOpening(ChallengeCategoryParam category) => category.IsAvailablePeriod(TimeManager.ServerTime);

    public static ChallengeCategoryParam[] GetOpeningCategory() =>
        [.. (Hub.MasterParam.mChallengeCategory ?? []).Where(IsCategoryOpening).OrderByDescending(static category => category.prio)];

    public static TrophyParam[] GetRootTropies(string category) => Array.FindAll(GetTropies(), trophy => trophy.IsChallengeMissionRoot && trophy.Category == category);

    public static TrophyParam[] GetRootTropies()
    {
        var open = GetOpeningCategory();
        return Array.FindAll(GetTropies(), trophy => trophy.IsChallengeMissionRoot && Array.Exists(open, category => category.iname == trophy.Category));
    }

    public static TrophyParam[] GetChildeTrophies(TrophyParam root) =>
        Array.FindAll(GetTropies(), trophy => trophy.IsChallengeMission && trophy.Category == root.Category && trophy.ParentTrophy == root.iname);

    public static TrophyParam? GetCurrentRootTrophy(string category) => Array.Find(GetRootTropies(category), IsUnpaid);

    /// <summary>A finished category stays on its last page.</summary>
    public static int GetCurrentActiveTrophyIndex(TrophyParam[]? roots) => roots is null ? -1 : Math.Min(roots.Count(static root => !IsUnpaid(root)), roots.Length - 1);

    public static TrophyParam? GetTopMostPriorityTrophy() => GetTopMostPriorityTrophy(GetOpeningCategory());

    /// <summary>What to put before the player: a finished page, else something to claim, else something to do.</summary>
    public static TrophyParam? GetTopMostPriorityTrophy(ChallengeCategoryParam[] categories)
    {
        TrophyParam? reached = null, open = null;
        foreach (var root in categories.Select(static category => GetCurrentRootTrophy(category.iname)).OfType<TrophyParam>())
        {
            var left = Array.FindAll(GetChildeTrophies(root), IsUnpaid);
            if (left.Length == 0) return root;
            reached ??= left.Append(root).FirstOrDefault(IsClaimable);
            open ??= Array.Find(left, static child => child.CheckRequiredTrophies(true, true)) ?? root;
        }
        return reached ?? open;
    }

    public static string? GetTopMostPriorityCategory(ChallengeCategoryParam[] categories) => GetTopMostPriorityTrophy(categories)?.Category;

    public static TrophyParam[]? GetTrophiesSortedByPriority(TrophyParam[]? trophies)
    {
        var open = GetOpeningCategory();
        if (open.Length == 0 || trophies is not { Length: > 0 }) return null;
        return [.. trophies.OrderByDescending(trophy => Array.Find(open, category => category.iname == trophy.Category)?.prio ?? 0)];
    }

    public static TrophyParam[]? GetRootTrophiesSortedByPriority() => GetTrophiesSortedByPriority(GetRootTropies());

    public static string HankakuToZenkakuNumber(int n) => ((char)('０' + (n is >= 0 and <= 9 ? n : 0))).ToString();

    /// <summary>Whether the current page of the category has something to claim, or is finished.</summary>
    public static bool HasReward(ChallengeCategoryParam category) =>
        GetCurrentRootTrophy(category.iname) is { } root && GetChildeTrophies(root) is var children && (children.Any(IsClaimable) || !children.Any(IsUnpaid));

    internal static bool IsUnpaid(TrophyParam trophy) => !GetTrophyCounter(trophy).IsEnded;

    internal static bool IsClaimable(TrophyParam trophy) => GetTrophyCounter(trophy).IsClaimable;
}
