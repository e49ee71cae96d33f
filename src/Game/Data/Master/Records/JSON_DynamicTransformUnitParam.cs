namespace VIDA;

[Wire]
public partial class JSON_DynamicTransformUnitParam
{
    public string iname;
    public string name;
    public string tr_unit_id;
    public int turn;
    public string upper_to_abid;
    public string lower_to_abid;
    public string react_to_abid;
    public int is_no_wa;
    public int is_no_va;
    public int is_no_item;
    public string ct_eff;
    public int ct_dis_ms;
    public int ct_app_ms;
    public int is_tr_hpf;
    public int is_cc_hpf;
    public int is_inh_skin;
    public int is_cancel_unit_base;
    public int is_ct_nochg;
    public int is_move_nochg;
}
