namespace VIDA;

/// <summary>A quest, and how many times it is to be skipped.</summary>
public sealed record BookmarkBulkQuestParam(string Iname, int Count, int UseAp, string useTicket, int PlayerExp, int UnitExp);

/// <summary>So many of an item.</summary>
public sealed record BookmarkBulkParam(string Iname, int Count);

/// <summary>Quests that are skipped in one go, and what that takes.</summary>
public sealed class BulkSkipPlan(IEnumerable<BookmarkBulkQuestParam> targets)
{
    public IReadOnlyList<BookmarkBulkQuestParam> Targets { get; } = [.. targets];

    public int Runs => Targets.Sum(static target => target.Count);
    public int Ap => Targets.Sum(static target => target.Count * target.UseAp);
    public int PlayerExp => Targets.Sum(static target => target.Count * target.PlayerExp);
    public int UnitExp => Targets.Sum(static target => target.Count * target.UnitExp);

    public IEnumerable<BookmarkBulkParam> Tickets =>
        Targets.GroupBy(static target => target.useTicket, static (ticket, users) => new BookmarkBulkParam(ticket, users.Sum(static user => user.Count)));

    /// <summary>The beginning of the plan, as far as so much stamina goes.</summary>
    public BulkSkipPlan Squeezed(int limitAp)
    {
        List<BookmarkBulkQuestParam> kept = [];
        foreach (var target in Targets)
        {
            int runs = target.UseAp > 0 ? Math.Min(target.Count, limitAp / target.UseAp) : target.Count;
            if (runs > 0) kept.Add(target with { Count = runs });
            limitAp -= runs * target.UseAp;
            if (runs < target.Count || limitAp == 0) break;
        }
        return new(kept);
    }
}
