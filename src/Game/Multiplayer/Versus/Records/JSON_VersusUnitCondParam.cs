/*
 * Groups sets of unit conditions under an id and mode.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusUnitCondParam
{
    public string id;
    public int mode;
    public JSON_VersusUnitCondData[] condition;
}
