namespace VIDA;

public partial class ReqGvGBattleEnemy
{
    [Wire]
    public partial class Response
    {
        public JSON_GvGParty[] defenses;
        public int refresh_wait_sec;
        public int totalCount;
        public int total_beat_defense_num;
        public int total_beat_offense_num;
        public int totalPage;
        public int auto_refresh_wait_sec;
    }
}
