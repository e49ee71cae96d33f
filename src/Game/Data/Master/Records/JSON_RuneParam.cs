namespace VIDA;

[Wire]
public partial class JSON_RuneParam
{
    public string iname;
    public string item_iname;
    public int slot;
    public int seteff_type;
    public string base_state;
    public string evo_state;
}
