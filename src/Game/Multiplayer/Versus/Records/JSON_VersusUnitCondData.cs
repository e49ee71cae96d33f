/*
 * Carries one set of unit conditions as separate lists.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusUnitCondData
{
    public string[] group;
    public int[] sex;
    public int[] elem;
    public int[] birth;
    public string[] unit;
}
