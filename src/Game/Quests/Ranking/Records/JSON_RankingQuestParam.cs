/*
 * Carries a ranked quest's row as received, with type still a number.
 */
namespace VIDA;

[Wire]
public partial class JSON_RankingQuestParam
{
    public int schedule_id;
    public int type;
    public string iname;
    public int reward_id;
}
