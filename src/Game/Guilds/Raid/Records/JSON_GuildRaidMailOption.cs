namespace VIDA;

[Wire]
public partial class JSON_GuildRaidMailOption
{
    public int totalPage;
}
