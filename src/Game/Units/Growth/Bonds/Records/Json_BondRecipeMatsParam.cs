/*
 * An item and how many of it a recipe takes.
 */
namespace VIDA;

[Wire]
public partial class Json_BondRecipeMatsParam
{
    public string item_iname;
    public int num;
}
