namespace VIDA;

[Wire]
public partial class JSON_JobGroupParam
{
    public string iname;
    [Words] public string name;
    public string[] jobs;
}
