/*
 * Gives the answer to one draw: the card drawn, the status and rewards in the shapes of
 * ReqDrawCard, and the player's data, goods and trophy progress.
 */
namespace VIDA;

public partial class ReqDrawCardExec
{
    [Wire]
    public partial class Response
    {
        public ReqDrawCard.CardInfo draw_info;
        public ReqDrawCard.Response.Status drawcard_current_status;
        public ReqDrawCard.CardInfo.Card[] rewards;
        public Json_PlayerData player;
        public Json_Item[] items;
        public Json_Unit[] units;
        public JSON_ConceptCard[] cards;
        public Json_Artifact[] artifacts;
        public JSON_TrophyProgress[] trophyprogs;
        public JSON_TrophyProgress[] bingoprogs;
    }
}
