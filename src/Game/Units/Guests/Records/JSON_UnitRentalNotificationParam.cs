/*
 * Groups notification entries under one iname, as they come over the wire.
 */
namespace VIDA;

[Wire]
public partial class JSON_UnitRentalNotificationParam
{
    public string iname;
    public JSON_UnitRentalNotificationDataParam[] noti_infos;
}
