/*
 * Answer to a claimed star reward: the new star state, the things paid, and progress rows for
 * ordinary and challenge missions.
 */
namespace VIDA;

public partial class ReqTrophyStarMissionGetReward
{
    [Wire]
    public partial class Response
    {
        public ReqTrophyStarMission.StarMission star_mission;
        public Json_PlayerData player;
        public Json_Item[] items;
        public Json_Unit[] units;
        public JSON_StarMissionConceptCard[] cards;
        public Json_Artifact[] artifacts;
        public JSON_TrophyProgress[] trophyprogs;
        public JSON_TrophyProgress[] bingoprogs;

        [Wire]
        public partial class JSON_StarMissionConceptCard
        {
            public string iname;
            public int num;
            public string get_unit;
            /// <summary>
            /// Marked on each card, where Json_TrophyConceptCards has two lists instead.
            /// </summary>
            public int is_mail;
        }
    }
}
