namespace VIDA;

public partial class ReqGvGLeague
{
    [Wire]
    public partial class Response
    {
        public JSON_GvGLeagueViewGuild[] guilds;
        public int total_count;
        public JSON_GvGLeagueData my_league;
    }
}
