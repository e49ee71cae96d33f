namespace VIDA;

[Wire]
public partial class JSON_GuildRaidMail
{
    public JSON_GuildRaidMailListItem[] list;
    public JSON_GuildRaidMailOption option;
}
