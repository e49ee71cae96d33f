/*
 * Gives the mission answer its rows, in the shape BondTop.SetBondMissionDatas takes.
 */
namespace VIDA;

public partial class ReqBondMission
{
    public partial class Response
    {
        public JSON_BondMissionData[] missions;
    }
}
