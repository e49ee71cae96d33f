/*
 * Wire record of a guild's standing, shown by PointQuestRewardPortInfo when present.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestGuildInfoData
{
    public int id;
    [Words(OrTyped = true)] public string name;
    public string award_id;
    public int level;
    public int total_point;
    public int rank;
}
