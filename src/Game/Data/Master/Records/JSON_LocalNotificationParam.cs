namespace VIDA;

[Wire]
public partial class JSON_LocalNotificationParam
{
    [Words] public string msg_stamina;
    [Words] public string iOSAct_stamina;
    public int limitSec_stamina;
}
