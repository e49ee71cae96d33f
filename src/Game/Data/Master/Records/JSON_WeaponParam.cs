namespace VIDA;

[Wire]
public partial class JSON_WeaponParam
{
    public string iname;
    public int atk;
    public int formula;
}
