namespace VIDA;

[Wire]
public partial class JSON_JobGroupParam
{
    public string iname;
    public string name;
    public string[] jobs;
}
