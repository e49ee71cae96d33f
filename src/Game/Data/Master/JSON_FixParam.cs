namespace VIDA;

// Read with the tables, but never packed.
public partial class JSON_FixParam
{
    public int[] raid_rescue_lv;
}
