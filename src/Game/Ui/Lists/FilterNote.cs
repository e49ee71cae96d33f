using static VIDA.Showing;

namespace VIDA;

/// <summary>
/// Tells beside a list what the player's filter has left of it. Filters stay on from room to room, so whoever misses something must see why.
/// </summary>
public class FilterNote : Component
{
    /// <summary>Stands in place of the rows.</summary>
    public Label Empty;

    [Words] public string Nothing = "", FilteredOut = "";

    /// <param name="all">So many would be there without the filter.</param>
    public void Tell(int left, int all)
    {
        Reveal(this, left != all);
        Put(GameObject.Get<Label>(), Words("sys.UNITLIST_FILTERED", left, all));
        Put(Empty, all > 0 ? FilteredOut : Nothing);
    }
}
