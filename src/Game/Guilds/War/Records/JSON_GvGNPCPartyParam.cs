namespace VIDA;

[Wire]
public partial class JSON_GvGNPCPartyParam : JSON_GvGMasterParam
{
    public int id;
    public JSON_GvGNPCPartyDetailParam[] party;
}
