/*
 * Carries a mission's received state as a number; BondTop reads above zero as taken.
 */
namespace VIDA;

public partial class JSON_BondMissionData
{
    public string iname;
    public int is_received;
}
