namespace VIDA;

[Wire]
public partial class MultiPlayResumeAddedAbil
{
    public string aid;
    public int exp;
    public bool nct;
}
