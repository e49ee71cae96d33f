/*
 * One mission's progress, in the same fields that ReqTrophyReward sends.
 */
namespace VIDA;

[Wire]
public partial class JSON_TrophyProgress
{
    public string iname;
    public int[] pts;
    public int ymd;
    public int rewarded_at;
}
