/*
 * Lists an area's book entries on the wire, with integer open and new flags.
 */
namespace VIDA;

[Wire]
public partial class JSON_AdventureBook
{
    public string area_iname;
    public Item[] book_items;

    [Wire]
    public partial class Item
    {
        public int itype;
        public string iname;
        public int is_open;
        public int is_new;
    }
}
