namespace VIDA;

[Wire]
public partial class JSON_RuneMaterial
{
    public int rarity;
    public string[] enh_cost;
    public string[] evo_cost;
    public int disassembly_zeny;
    public JSON_RuneDisassembly[] disassembly;
    public int[] enhance_probability;
    public int[] magnification;
    public string[] reset_base_param_costs;
    public string[] reset_evo_status_costs;
    public string[] param_enh_evo_costs;
}
