namespace VIDA;

[Wire]
public partial class JSON_MultiSupport
{
    public string uid;
    public string fuid;
    public string name;
    public int lv;
    public Json_Unit[] units;
    public JSON_ViewGuild guild;
    public int isFriend;
    public int cost;
    public JSON_AdventureDataBase[] adventure_areas;
    public Json_BondData[] bonds;
}
