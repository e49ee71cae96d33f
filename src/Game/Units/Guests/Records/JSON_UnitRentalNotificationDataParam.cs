/*
 * Carries several pers numbers that share one sys_id.
 */
namespace VIDA;

[Wire]
public partial class JSON_UnitRentalNotificationDataParam
{
    public int[] pers;
    public string sys_id;
}
