/*
 * Carries a tower's period and a separate one for its gifts.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusSchedule
{
    public string tower_iname;
    public string iname;
    public string begin_at;
    public string end_at;
    public string gift_begin_at;
    public string gift_end_at;
}
