/*
 * Holds an item and its count as server answers list them.
 */
namespace VIDA;

[Wire]
public partial class Json_Item
{
    public long iid;
    public string iname;
    public int num;
    public string detail;
}
