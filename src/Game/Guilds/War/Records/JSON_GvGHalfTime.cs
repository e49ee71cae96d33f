namespace VIDA;

[Wire]
public partial class JSON_GvGHalfTime
{
    public int point;
    public int gid;
    [Words(OrTyped = true)] public string name;
}
