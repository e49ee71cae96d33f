namespace VIDA;

[Wire]
public partial class Json_CollaboAbility
{
    public long iid;
    public string iname;
    public int exp;
    public Json_CollaboSkill[] skills;
}
