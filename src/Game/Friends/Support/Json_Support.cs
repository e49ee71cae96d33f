namespace VIDA;

/// <summary>Another player with the unit that they lend.</summary>
public partial class Json_Support
{
    public string fuid;
    public string name;
    public int lv;
    public int cost;
    public Json_Unit? unit;
    public int isFriend;
    public JSON_AdventureDataBase[]? adventure_areas;
    public Json_BondData[]? bonds;
}
