/*
 * Pairs a quest's id with the best points for it.
 */
namespace VIDA;

public partial class JSON_PointQuestBestPointData
{
    public string qid;
    public int best_point;
}
