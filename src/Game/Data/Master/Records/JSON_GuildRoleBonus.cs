namespace VIDA;

[Wire]
public partial class JSON_GuildRoleBonus
{
    public int id;
    public int role;
    public string start_at;
    public string end_at;
    public JSON_GuildRoleBonusDetail[] rewards;
}
