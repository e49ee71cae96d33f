namespace VIDA;

public partial class LocalNotificationParam
{
}
