namespace VIDA;

[Wire]
public partial class JSON_GuildRaidScoreParam : JSON_GuildRaidMasterParam
{
    public int id;
    public JSON_GuildRaidScoreDataParam[] score;
}
