namespace VIDA;

public partial class ReqGvG
{
    [Wire]
    public partial class Response
    {
        public JSON_GvGNodeData[] nodes;
        public int[] matching_order;
        public JSON_GvGLeagueViewGuild[] guilds;
        public JSON_GvGLeagueViewGuild my_guild;
        public JSON_GvGUsedUnitData[] used_units;
        public int declare_num;
        public int refresh_wait_sec;
        public int auto_refresh_wait_sec;
        public int declare_cool_time;
        public JSON_GvGResult result_daily;
        public JSON_GvGResult result;
        public JSON_GvGLeagueResult my_league;
        public int[] used_cards;
        public int[] used_artifacts;
        public int[] used_runes;
    }
}
