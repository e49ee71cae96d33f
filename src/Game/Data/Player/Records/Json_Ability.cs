namespace VIDA;

public partial class Json_Ability
{
    public long iid;
    public string iname;
    public int exp;
}
