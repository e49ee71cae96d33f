namespace VIDA;

/// <summary>As much of a list as the server has sent, a page at a time.</summary>
public class GuildRaidPages<T> where T : class
{
    public List<T> List { get; } = [];

    /// <summary>The line of the player, or of the player's guild.</summary>
    public T? Self { get; private set; }

    /// <summary>The pages that have come, and all that there are; 0 before the first.</summary>
    public int Page { get; private set; }
    public int PageTotal { get; private set; }

    public bool IsLoaded => Page > 0;
    public bool HasMore => Page < PageTotal;

    public int Next(bool overwrite) => overwrite ? 1 : Page + 1;

    public void Take<TJson>(TJson[]? lines, Func<TJson, T?> read, int total, bool overwrite, T? self = null)
    {
        if (overwrite) List.Clear();
        List.AddRange((lines ?? []).Where(static line => line is not null).Select(read).OfType<T>());
        (Page, PageTotal, Self) = (Next(overwrite), total, self ?? Self);
    }
}
