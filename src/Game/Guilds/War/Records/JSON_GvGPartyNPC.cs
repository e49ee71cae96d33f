namespace VIDA;

[Wire]
public partial class JSON_GvGPartyNPC
{
    public int iid;
    public int hp;
}
