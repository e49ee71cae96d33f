namespace VIDA;

[Wire]
public partial class Json_MasterAbility
{
    public long iid;
    public string iname;
    public int exp;
}
