/*
 * Whether a reached mission's reward is taken; BondTop.FindMission looks it up by Iname.
 */
namespace VIDA;

[Wire]
public partial class BondMissionData
{
    public string Iname { get; private set; }
    public bool IsReceived { get; private set; }
}
