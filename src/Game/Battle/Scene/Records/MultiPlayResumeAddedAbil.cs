namespace VIDA;

public partial class MultiPlayResumeAddedAbil
{
    public string aid;
    public int exp;
    public bool nct;
}
