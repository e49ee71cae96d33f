/*
 * Wire record tying a ranking number to a reward's name.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestRankingRewardData
{
    public int ranking;
    public string reward;
}
