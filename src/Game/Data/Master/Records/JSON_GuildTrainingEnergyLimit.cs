namespace VIDA;

[Wire]
public partial class JSON_GuildTrainingEnergyLimit
{
    public int mem_num;
    public int eng_tank_limit;
}
