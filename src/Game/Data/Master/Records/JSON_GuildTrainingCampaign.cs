namespace VIDA;

[Wire]
public partial class JSON_GuildTrainingCampaign
{
    public int id;
    public string begin_at;
    public string end_at;
    public int time_rate;
    public int drop_rate;
    public string[] unit_group_inames;
    public string[] unit_inames;
}
