/*
 * Wire record that groups the steps of points under one name.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestTotalRewardParam
{
    public string iname;
    public JSON_PointQuestTotalRewardData[] rewards;
}
