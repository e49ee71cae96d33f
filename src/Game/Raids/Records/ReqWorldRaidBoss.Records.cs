/*
 * Shapes the answer about a single boss, with its selected units.
 */
namespace VIDA;

public partial class ReqWorldRaidBoss
{
    [Wire]
    public partial class Response
    {
        public JSON_WorldRaidBossDetailData boss;
    }
}
