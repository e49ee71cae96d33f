namespace VIDA;

[Wire]
public partial class JSON_GuildRaidDeck
{
    public Json_Unit[] units;
}
