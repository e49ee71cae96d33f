/*
 * Declares the answer to claiming guild trophies: their progress, and the player, units, items,
 * cards and artifacts that come with it.
 */
namespace VIDA;

public partial class ReqGuildTrophyReward
{
    [Wire]
    public partial class Response
    {
        public JSON_TrophyProgress[] guild_trophies;
        public Json_TrophyPlayerData player;
        public Json_Unit[] units;
        public Json_Item[] items;
        public Json_TrophyConceptCards cards;
        public Json_Artifact[] artifacts;
    }
}
