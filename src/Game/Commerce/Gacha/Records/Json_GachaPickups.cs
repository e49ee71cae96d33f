/*
 * Names an item by iname and itype, with a number; both strings start empty, not null.
 */
namespace VIDA;

public partial class Json_GachaPickups
{
    public string iname = "";
    public string itype = "";
    public int num;
}
