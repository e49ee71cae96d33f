/*
 * Carries two range figures, lvrang and floorrange, for one floor.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusMatchCondParam
{
    public int floor;
    public int lvrang;
    public int floorrange;
}
