/*
 * Wire record that groups point missions under one name.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestMissionParam
{
    public string iname;
    public JSON_PointQuestMissionData[] missions;
}
