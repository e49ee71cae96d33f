namespace VIDA;

[Wire]
public partial class JSON_LocalNotificationParam
{
    public string msg_stamina;
    public string iOSAct_stamina;
    public int limitSec_stamina;
}
