/*
 * Shapes the answer to adventure/req: the areas, along with the player, items and trophy progress
 * in the same answer.
 */
namespace VIDA;

public partial class ReqAdventureReq
{
    [Wire]
    public partial class Response
    {
        public JSON_AdventureData[] adventure_areas;
        public Json_PlayerData player;
        public Json_Item[] items;
        public JSON_TrophyProgress[] trophyprogs;
        public JSON_TrophyProgress[] bingoprogs;
        public JSON_TrophyProgress[] guild_trophies;
    }
}
