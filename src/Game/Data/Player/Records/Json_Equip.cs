namespace VIDA;

public partial class Json_Equip
{
    public long iid;
    public string iname;
    public int exp;
}
