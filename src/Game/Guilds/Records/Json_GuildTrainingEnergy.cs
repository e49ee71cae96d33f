/*
 * Carries the training energy: amount, limit and the time it counts from.
 */
namespace VIDA;

[Wire]
public partial class Json_GuildTrainingEnergy
{
    public long base_time;
    public int num;
    public int limit;
}
