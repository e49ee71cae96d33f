/*
 * The answer to asking for missions, in rows that BondTop.SetBondMissionDatas takes.
 */
namespace VIDA;

public partial class ReqBondMission
{
    [Wire]
    public partial class Response
    {
        public JSON_BondMissionData[] missions;
    }
}
