/*
 * Wire record of one step: points and a reward's name.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestTotalRewardData
{
    public int point;
    public string reward;
}
