namespace VIDA;

[Wire]
public partial class Json_RuneData
{
    public long iid;
    public string iname;
    public int unit_id;
    public int slot;
    public int enforce;
    public int evo;
    public int favorite;
    public Json_RuneStateData state;
}
