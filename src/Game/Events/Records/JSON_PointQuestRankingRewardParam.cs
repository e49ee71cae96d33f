/*
 * Wire record that groups ranking rewards under one name.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestRankingRewardParam
{
    public string iname;
    public JSON_PointQuestRankingRewardData[] rewards;
}
