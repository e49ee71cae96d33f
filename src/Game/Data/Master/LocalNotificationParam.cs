namespace VIDA;

/// <summary>When the device tells that stamina is full.</summary>
public partial class LocalNotificationParam
{
    public string msg_stamina = "null";
    public string iOSAct_stamina = "null";
    public int limitSec_stamina = 10;
}
