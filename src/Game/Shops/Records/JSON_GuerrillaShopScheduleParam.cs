/*
 * Carries one schedule: its times stay text, its coefficients nest in advent.
 */
namespace VIDA;

[Wire]
public partial class JSON_GuerrillaShopScheduleParam
{
    public int id;
    public string begin_at;
    public string end_at;
    public int accum_ap;
    public string open_time;
    public string cool_time;
    public JSON_GuerrillaShopScheduleAdventParam[] advent;
}
