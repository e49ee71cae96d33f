/*
 * Carries what a facility grants at one level, such as limits and buffs.
 */
namespace VIDA;

[Wire]
public partial class JSON_GuildFacilityEffectParam
{
    public int lv;
    public int training_limit;
    public string[] buff;
    public int mem_cnt;
    public int sub_mas;
    public int shop_cnt;
}
