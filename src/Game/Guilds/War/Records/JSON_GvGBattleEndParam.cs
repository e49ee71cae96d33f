namespace VIDA;

[Wire]
public partial class JSON_GvGBattleEndParam
{
    public string result;
    public JSON_GvGPartyUnit[] units;
    public JSON_GvGParty defense;
}
