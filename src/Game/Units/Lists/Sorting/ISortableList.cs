namespace VIDA;

/// <summary>A list that a <see cref="SortMenuButton"/> drives.</summary>
public interface ISortableList
{
    /// <param name="filters">The keys of the filters that are on; none when all are.</param>
    void SetSortMethod(string? method, bool ascending, string[]? filters);
}

/// <summary>Shows the direction of a list, and whether it is narrowed.</summary>
public class SortFilterMode : Component, ISortableList
{
    public GameObject? Ascending, Descending, FilterOn, FilterOff;

    public void SetSortMethod(string? method, bool ascending, string[]? filters)
    {
        GameUtility.SetGameObjectActive(Ascending, ascending);
        GameUtility.SetGameObjectActive(Descending, !ascending);
        GameUtility.SetGameObjectActive(FilterOn, filters is { Length: > 0 });
        GameUtility.SetGameObjectActive(FilterOff, filters is not { Length: > 0 });
    }
}

/// <summary>Lets one menu drive several lists.</summary>
public class FilterDispatcher : Component, ISortableList
{
    public GameObject?[] Targets = [];

    public void SetSortMethod(string? method, bool ascending, string[]? filters)
    {
        foreach (var target in Targets) target.OrNull()?.Get<ISortableList>()?.SetSortMethod(method, ascending, filters);
    }
}
