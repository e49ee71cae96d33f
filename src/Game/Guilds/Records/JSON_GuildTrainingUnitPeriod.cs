/*
 * Carries the begin and end of a training unit period as text.
 */
namespace VIDA;

[Wire]
public partial class JSON_GuildTrainingUnitPeriod
{
    public string begin_at;
    public string end_at;
}
