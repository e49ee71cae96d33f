/*
 * Season pass figures for the home screen, all plain integers, even active and status.
 */
namespace VIDA;

public partial class FlowNode_ReqSeasonPassHome
{
    public class Json_SeasonPassHomeInfo
    {
        public int active;
        public int remaining_days;
        public int status;
        public int unclaimed_milestones;
        public int unclaimed_rewards;
        public int rank;
    }
}
