/*
 * Wire record of one set of numbers for counting points.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestVariables
{
    public int id;
    public int constant;
    public int coefficient;
    public int min;
    public int max;
    public int[] element;
}
