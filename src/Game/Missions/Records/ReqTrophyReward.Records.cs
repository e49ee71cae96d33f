/*
 * Answer to a mission claim. FlowNode_ReqTrophyReward.Take hands each of its parts on to
 * TakePayment, so a new part must be added there too.
 */
namespace VIDA;

public partial class ReqTrophyReward
{
    [Wire]
    public partial class Response
    {
        public Json_TrophyPlayerData player;
        public Json_Unit[] units;
        public Json_Item[] items;
        public Json_TrophyConceptCards concept_cards;
        public ReqTrophyStarMission.StarMission star_mission;
        public Json_HotDealInfo[] hot_deals;
    }
}
