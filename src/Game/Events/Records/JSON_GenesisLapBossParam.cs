/*
 * Wire record of a genesis lap boss, whose nested LapInfo rows each tie a round to a reward id.
 */
namespace VIDA;

[Wire]
public partial class JSON_GenesisLapBossParam
{
    public string iname;
    public int round_buff_max;
    public string boss_bid;
    public string other_bid;
    public LapInfo[] lap_info;

    [Wire]
    public partial class LapInfo
    {
        public int round;
        public string reward_id;
    }
}
