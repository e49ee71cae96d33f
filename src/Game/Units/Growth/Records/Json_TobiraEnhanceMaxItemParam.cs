/*
 * Gives an item and a count, with a unit group.
 */
namespace VIDA;

[Wire]
public partial class Json_TobiraEnhanceMaxItemParam
{
    public string iname;
    public int num;
    public string unit_group;
    public string url;
}
