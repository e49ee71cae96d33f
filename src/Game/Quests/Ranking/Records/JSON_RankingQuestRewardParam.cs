/*
 * Carries a reward row as received, with type still a name.
 */
namespace VIDA;

[Wire]
public partial class JSON_RankingQuestRewardParam
{
    public int id;
    public string type;
    public string iname;
    public int num;
}
