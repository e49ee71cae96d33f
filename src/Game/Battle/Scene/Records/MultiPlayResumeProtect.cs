namespace VIDA;

[Wire]
public partial class MultiPlayResumeProtect
{
    public int target;
    public int value;
    public string skillIname;
}
