namespace VIDA;

public partial class ReqGvGBattleExec
{
    [Wire]
    public partial class Response
    {
        public int is_capture;
        public JSON_TrophyProgress[] guild_trophies;
    }
}
