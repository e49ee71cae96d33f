namespace VIDA;

[Wire]
public partial class MultiPlayResumeShield
{
    public string inm;
    public int nhp;
    public int mhp;
    public int ntu;
    public int mtu;
    public int drt;
    public int dvl;
}
