/*
 * Holds one mission entry of Json_BtlPointResult, a numeric type with a text value.
 */
namespace VIDA;

[Wire]
public partial class Json_BtlPointMission
{
    public int type;
    public string val;
}
