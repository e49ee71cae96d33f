namespace VIDA;

[Wire]
public partial class JSON_GuildTrainingEnergyItem
{
    public string item_iname;
    public int add_eng_val;
}
