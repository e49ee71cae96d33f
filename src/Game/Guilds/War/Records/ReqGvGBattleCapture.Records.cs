namespace VIDA;

public partial class ReqGvGBattleCapture
{
    [Wire]
    public partial class Response
    {
        public JSON_GvGNodeData[] nodes;
        public JSON_GvGUsedUnitData[] used_units;
        public int refresh_wait_sec;
        public int auto_refresh_wait_sec;
    }
}
