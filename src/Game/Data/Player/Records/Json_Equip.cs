namespace VIDA;

[Wire]
public partial class Json_Equip
{
    public long iid;
    public string iname;
    public int exp;
}
