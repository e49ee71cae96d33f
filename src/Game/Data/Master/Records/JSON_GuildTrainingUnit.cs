namespace VIDA;

[Wire]
public partial class JSON_GuildTrainingUnit
{
    public string iname;
    public string training_time;
    public JSON_GuildTrainingUnitPeriod[] period;
}
