/*
 * Wire record that gives the gifts of one reward a name.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestEventRewardParam
{
    public string iname;
    public JSON_PointQuestEventRewardData[] rewards;
}
