namespace VIDA;

[Wire]
public partial class JSON_GvGNPCPartyDetailParam
{
    public int order;
    public int unit1_id;
    public int unit2_id;
    public int unit3_id;
}
