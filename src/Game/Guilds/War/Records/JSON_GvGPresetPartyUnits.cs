namespace VIDA;

[Wire]
public partial class JSON_GvGPresetPartyUnits
{
    public int party_no;
    public long[] units;
    public string name;
}
