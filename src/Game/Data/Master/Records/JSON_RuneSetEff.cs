namespace VIDA;

[Wire]
public partial class JSON_RuneSetEff
{
    public int seteff_type;
    public string name;
    public int icon_index;
    public int cost;
    public JSON_RuneSetEffState[] state;
}
