/*
 * Pairs an item's iname with a number of it.
 */
namespace VIDA;

public partial class JSON_BookmarkDropItem
{
    public string iname;
    public int num;
}
