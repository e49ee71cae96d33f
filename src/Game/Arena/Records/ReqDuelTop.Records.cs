/*
 * Shapes the answer for the duel's top screen. It repeats map_data and duel_enemies with the types
 * that ReqDuelEnemy.Response uses, so code that reads them can serve both answers.
 */
namespace VIDA;

public partial class ReqDuelTop
{
    [Wire]
    public partial class Response
    {
        public JSON_DuelMapData map_data;
        public JSON_DuelPlayerData[] duel_enemies;
        public JSON_DuelRankData my_rank;
        public int bp;
        public int win_streak;
        public long last_btl_at;
        public int seed;
        public int maxActionNum;
        public JSON_ShopListArray.Shops shop;
        public string shop_name_prefix;
        public string[] today_duel_fuids;
        public Json_InvalidSkill[] invalid_units;
    }
}
