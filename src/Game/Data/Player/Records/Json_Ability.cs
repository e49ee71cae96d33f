namespace VIDA;

[Wire]
public partial class Json_Ability
{
    public long iid;
    public string iname;
    public int exp;
}
