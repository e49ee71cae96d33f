namespace VIDA;

[Wire]
public partial class JSON_PlayerParam
{
    public int pt;
    public int ucap;
    public int icap;
    public int ecap;
    public int fcap;
}
