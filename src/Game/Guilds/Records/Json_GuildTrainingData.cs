/*
 * Carries one training slot: its number, its unit and its end time.
 */
namespace VIDA;

[Wire]
public partial class Json_GuildTrainingData
{
    public int no;
    public long unit_iid;
    public long end_time;
}
