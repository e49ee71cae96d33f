/*
 * Shapes the world raid's overview: bosses, logs, and separate waits in seconds for refreshes and
 * automatic refreshes.
 */
namespace VIDA;

public partial class ReqWorldRaid
{
    [Wire]
    public partial class Response
    {
        public JSON_WorldRaidBossChallengedData[] bosses;
        public int total_challenge;
        public JSON_WorldRaidLogData[] logs;
        public int refresh_wait_sec;
        public int auto_refresh_wait_sec;
    }
}
