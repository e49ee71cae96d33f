/*
 * Carries one named group of units as plain data.
 */
namespace VIDA;

[Wire]
public partial class JSON_UnitGroupParam
{
    public string iname;
    [Words] public string name;
    public string[] units;
}
