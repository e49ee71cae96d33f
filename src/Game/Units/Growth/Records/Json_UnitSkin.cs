/*
 * Pairs the name of a unit with its current skin.
 */
namespace VIDA;

[Wire]
public partial class Json_UnitSkin
{
    public string iname;
    public string cur_skin;
}
