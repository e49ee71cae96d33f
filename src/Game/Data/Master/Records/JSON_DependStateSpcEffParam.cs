namespace VIDA;

[Wire]
public partial class JSON_DependStateSpcEffParam
{
    public string iname;
    public int is_and;
    public int[] buff_ids;
    public int[] buff_types;
    public int[] cond_ids;
    public int inv_tkrate;
    public int is_inv_t_buff;
    public int is_inv_t_cond;
    public int is_inv_s_buff;
    public int is_inv_s_cond;
}
