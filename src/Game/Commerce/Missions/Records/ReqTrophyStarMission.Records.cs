/*
 * Shapes the star mission answer: one Info for the daily track and one for the weekly, with day,
 * stars and rewards.
 */
namespace VIDA;

public partial class ReqTrophyStarMission
{
    public partial class Response
    {
        public StarMission star_mission;
    }

    public partial class StarMission
    {
        public Info daily;
        public Info weekly;

        public partial class Info
        {
            public string iname;
            public int ymd;
            public int star_num;
            public int[] rewards;
        }
    }
}
