/*
 * Ties an item to its reduction on the wire.
 */
namespace VIDA;

[Wire]
public partial class JSON_AdventureItemParam
{
    public string item_iname;
    public int reduce_min;
}
