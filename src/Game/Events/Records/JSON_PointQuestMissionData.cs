/*
 * Wire record of one mission, its value carried as a string.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestMissionData
{
    public int type;
    public string val;
    public int point;
}
