/*
 * Carries a mission's type as a number and its value as text.
 */
namespace VIDA;

public partial class Json_BtlPointMission
{
    public int type;
    public string val;
}
