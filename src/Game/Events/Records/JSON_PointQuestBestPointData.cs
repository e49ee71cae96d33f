/*
 * Wire record pairing a quest's id with its best points.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestBestPointData
{
    public string qid;
    public int best_point;
}
