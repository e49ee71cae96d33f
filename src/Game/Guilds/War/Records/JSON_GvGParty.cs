namespace VIDA;

[Wire]
public partial class JSON_GvGParty
{
    public int id;
    public int win_num;
    public int beat_num;
    public int is_npc;
    public int role;
    public string name;
    public JSON_GvGPartyUnit[] units;
    public JSON_GvGPartyNPC[] npc_units;
    public JSON_AdventureDataBase[] adventure_areas;
    public Json_BondData[] bonds;
}
