/*
 * Records one finished expedition on the wire, without naming its area.
 */
namespace VIDA;

[Wire]
public partial class JSON_AdventureHistory
{
    public int[] units;
    public int combat_power;
    public JSON_AdventureDrop[] drops;
    public string complete_time;
    public int level;
}
