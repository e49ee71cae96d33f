namespace VIDA;

[Wire]
public partial class JSON_WeatherDetailParam
{
    public string[] buff_ids;
    public string[] cond_ids;
    public int fhit;
    public int fhit_del;
    public int target;
    public int[] atk_types;
    public int[] atk_dets;
    public int[] atk_elems;
    public string[] custom_target_inames;
}
