/*
 * State of the daily and weekly star missions. Claim answers reuse StarMission, so a changed field
 * reaches ReqTrophyReward and ReqTrophyStarMissionGetReward as well.
 */
namespace VIDA;

public partial class ReqTrophyStarMission
{
    [Wire]
    public partial class Response
    {
        public StarMission star_mission;
    }

    [Wire]
    public partial class StarMission
    {
        public Info daily;
        public Info weekly;

        [Wire]
        public partial class Info
        {
            public string iname;
            public int ymd;
            public int star_num;
            public int[] rewards;
        }
    }
}
