/*
 * Gives the boss reply its payload, a single JSON_WorldRaidBossDetailData.
 */
namespace VIDA;

public partial class ReqWorldRaidBoss
{
    public partial class Response
    {
        public JSON_WorldRaidBossDetailData boss;
    }
}
